using System.Runtime.InteropServices;
using NVorbis;
using SDL;
using static SDL.SDL3;

namespace Ink;

/// <summary>A piece of music or a short effect, from a .wav or .ogg file. It is decoded beside the game and can be played at once; a long piece while it is heard.</summary>
public sealed unsafe class Sound
{
    /// <summary>What every sound is turned into: 16 bits, two channels.</summary>
    internal const int Rate = 44100;

    /// <summary>Bytes of a file that is decoded as a whole: two minutes of music would take as much room as all pictures.</summary>
    const int LongestWhole = 1 << 18;

    static readonly Dictionary<string, Sound?> known = [];
    readonly string file;
    readonly Task<short[]> decoding;
    bool isLong;

    Sound(string path, string file)
    {
        Path = path;
        this.file = file;
        decoding = Task.Run(Decode);
    }

    public string Path { get; }

    /// <summary>Left and right in turn; empty until they are decoded, when the file is damaged, and for a long piece.</summary>
    short[] Samples => decoding.IsCompletedSuccessfully ? decoding.Result : [];
    internal bool Ready => decoding.IsCompleted;
    internal void Wait() => decoding.Wait();

    /// <summary>All samples from the beginning, left and right in turn, a stretch at a time.</summary>
    internal IEnumerator<ArraySegment<short>> Play()
    {
        if (!isLong)
        {
            yield return Samples;
            yield break;
        }
        using var reader = new VorbisReader(file);
        var bit = new float[4096];
        var samples = new short[bit.Length];
        while (reader.ReadSamples(bit, 0, bit.Length) is > 0 and int read)
        {
            Narrow(bit.AsSpan(0, read), samples);
            yield return new(samples, 0, read);
        }
    }

    /// <summary>By its path without ending, such as "音乐/音效/掉落音效". None when there is no such file.</summary>
    public static Sound? Load(string path)
    {
        if (known.TryGetValue(path, out Sound? sound)) return sound;
        string? file = new[] { ".ogg", ".wav" }.Select(ending => System.IO.Path.Combine(Resources.Root, path + ending)).FirstOrDefault(File.Exists);
        if (file == null) Log.Warning("Missing sound {0}", path);
        return known[path] = file == null ? null : new Sound(path, file);
    }

    internal static void Forget() => known.Clear();

    short[] Decode()
    {
        try { return file.EndsWith(".ogg") ? DecodeOgg() : DecodeWav(file); }
        catch (Exception error)
        {
            Log.Error("{0} cannot be played: {1}", file, error.Message);
            return [];
        }
    }

    short[] DecodeOgg()
    {
        using var reader = new VorbisReader(file);
        isLong = reader.SampleRate == Rate && reader.Channels == 2 && new FileInfo(file).Length > LongestWhole;
        if (isLong) return [];
        // Bit by bit: a long piece as a whole would take five times its room for a while.
        var samples = new short[reader.TotalSamples * reader.Channels];
        var bit = new float[4096];
        int count = 0;
        for (; reader.ReadSamples(bit, 0, Math.Min(bit.Length, samples.Length - count)) is > 0 and int read; count += read)
            Narrow(bit.AsSpan(0, read), samples.AsSpan(count));
        if (reader.SampleRate == Rate && reader.Channels == 2) return samples;
        fixed (short* data = samples)
            return Convert(new() { format = SDL_AUDIO_S16, channels = reader.Channels, freq = reader.SampleRate }, (byte*)data, count * sizeof(short));
    }

    static void Narrow(ReadOnlySpan<float> from, Span<short> to)
    {
        for (int i = 0; i < from.Length; i++) to[i] = (short)Math.Clamp(from[i] * short.MaxValue, short.MinValue, short.MaxValue);
    }

    static short[] DecodeWav(string file)
    {
        SDL_AudioSpec format;
        byte* data;
        uint length;
        if (!SDL_LoadWAV(file, &format, &data, &length)) throw new InvalidDataException(SDL_GetError());
        try { return Convert(format, data, (int)length); }
        finally { SDL_free(data); }
    }

    static short[] Convert(SDL_AudioSpec from, byte* data, int length)
    {
        SDL_AudioSpec to = new() { format = SDL_AUDIO_S16, channels = 2, freq = Rate };
        byte* converted;
        int size;
        if (!SDL_ConvertAudioSamples(&from, data, length, &to, &converted, &size)) throw new InvalidDataException(SDL_GetError());
        try { return MemoryMarshal.Cast<byte, short>(new ReadOnlySpan<byte>(converted, size)).ToArray(); }
        finally { SDL_free(converted); }
    }
}
