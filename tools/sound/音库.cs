/*
 * Encodes a finished sound as Ogg Vorbis under resources. 存 writes three header packets, then
 * feeds the samples to the encoder in blocks; 写包 moves finished packets into the stream and 写页
 * moves finished pages into the file. The order is fixed by the format: headers, audio, end of
 * stream.
 */
using System.Runtime.CompilerServices;
using OggVorbisEncoder;

namespace 青砚山.乐师;

/// <summary>把声音压成 Ogg，放到 resources 里游戏要的路径。</summary>
public static class 音库
{
    /// <summary>长曲子压得紧些，几声短响本来就小。</summary>
    const float 长曲音质 = .2f, 短音音质 = .5f;
    const int 一段 = 4096;
    /// <summary>编码器要先吞下半块才出声。</summary>
    const int 预热 = 1024;

    public static void 存(string 路径, 声 音)
    {
        string 文件 = Path.Combine(资源(), 路径 + ".ogg");
        Directory.CreateDirectory(Path.GetDirectoryName(文件)!);
        // 正在放着它的游戏继续放旧的
        File.Delete(文件);
        using var 出 = File.Create(文件);
        var 信息 = VorbisInfo.InitVariableBitRate(2, 声.采样率, 音.长 > 10 * 声.采样率 ? 长曲音质 : 短音音质);
        var 流 = new OggStream(1);
        流.PacketIn(HeaderPacketBuilder.BuildInfoPacket(信息));
        流.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        流.PacketIn(HeaderPacketBuilder.BuildBooksPacket(信息));
        // Forcing the headers out makes the audio start on a fresh page, as Ogg Vorbis requires.
        写页(流, 出, true);
        var 编 = ProcessingState.Create(信息);
        // 预热用结尾的声音：循环时正好接上，短音的结尾则是静的
        float[] 左 = [.. 音.左[^预热..], .. 音.左], 右 = [.. 音.右[^预热..], .. 音.右];
        // The sound must hold at least 预热 samples, about 23 ms, for the lead-in above to be sliced
        // from its end.
        for (int 起 = 0; 起 < 左.Length; 起 += 一段)
        {
            int 末 = Math.Min(起 + 一段, 左.Length);
            编.WriteData([左[起..末], 右[起..末]], 末 - 起);
            写包(编, 流, 出);
        }
        // The encoder still holds samples here; marking the end releases the last packets, and the
        // forced page write after them saves the part-filled page.
        编.WriteEndOfStream();
        写包(编, 流, 出);
        写页(流, 出, true);
    }

    static void 写包(ProcessingState 编, OggStream 流, Stream 出)
    {
        // One block of input may yield no packet or several, so this drains until none is left.
        while (编.PacketOut(out var 包))
        {
            流.PacketIn(包);
            写页(流, 出, false);
        }
    }

    static void 写页(OggStream 流, Stream 出, bool 全写)
    {
        while (流.PageOut(out var 页, 全写))
        {
            出.Write(页.Header);
            出.Write(页.Body);
        }
    }

    /// <summary>
    /// The compiler fills in this source file's path. The first ".." removes the file name, the
    /// next two climb from tools/sound to the root.
    /// </summary>
    static string 资源([CallerFilePath] string 此处 = "") => Path.GetFullPath(Path.Combine(此处, "../../../resources"));
}
