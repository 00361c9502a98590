using System.Runtime.InteropServices;
using NVorbis;
using SDL;
using static SDL.SDL3;

namespace Ink;

/// <summary>A piece of music or a short effect, from a .wav or .ogg file. It is opened beside the game and can be played at once.</summary>
public sealed unsafe class Sound
{
    /// <summary>What every sound is turned into: two channels at this rate.</summary>
    internal const int Rate = 44100;

    /// <summary>Longer music stays on the disk and is decoded while it is heard; as a whole it would take a hundred megabytes.</summary>
    const double LongSeconds = 20;

    static readonly Dictionary<string, Sound?> known = [];
    readonly string file;
    readonly Task<float[]?> opening;

    Sound(string path, string file)
    {
        (Path, this.file) = (path, file);
        opening = Task.Run(Open);
    }

    public string Path { get; }

    internal bool Ready => opening.IsCompleted;
    internal void Wait() => opening.Wait();

    /// <summary>By its path without ending, such as "音乐/音效/掉落音效". None when there is no such file.</summary>
    public static Sound? Load(string path)
    {
        if (known.TryGetValue(path, out Sound? sound)) return sound;
        string? file = new[] { ".ogg", ".wav" }.Select(ending => System.IO.Path.Combine(Resources.Root, path + ending)).FirstOrDefault(File.Exists);
        if (file == null) Log.Warning("Missing sound {0}", path);
        return known[path] = file == null ? null : new Sound(path, file);
    }

    internal static void Forget() => known.Clear();

    /// <summary>The samples bit by bit, left and right in turn; none when the file is damaged. A bit holds until the next one is asked for.</summary>
    internal IEnumerable<ArraySegment<float>> Bits()
    {
        if (opening.Result is { } whole)
        {
            if (whole.Length > 0) yield return whole;
            yield break;
        }
        var bit = new float[2048];
        VorbisReader? reader = null;
        try
        {
            while (Read(ref reader, bit) is > 0 and int count) yield return new(bit, 0, count);
        }
        finally { reader?.Dispose(); }
    }

    /// <summary>All samples of a short sound; null for a long one.</summary>
    float[]? Open()
    {
        try { return file.EndsWith(".ogg") ? OpenOgg() : DecodeWav(); }
        catch (Exception error) { return Damaged(error); }
    }

    /// <summary>Nothing may be thrown at the loudspeaker that asks for more.</summary>
    int Read(ref VorbisReader? reader, float[] bit)
    {
        try { return (reader ??= new(file)).ReadSamples(bit, 0, bit.Length); }
        catch (Exception error) { return Damaged(error).Length; }
    }

    float[] Damaged(Exception error)
    {
        Log.Error("{0} cannot be played: {1}", file, error.Message);
        return [];
    }

    float[]? OpenOgg()
    {
        using var reader = new VorbisReader(file);
        bool usual = reader.SampleRate == Rate && reader.Channels == 2;
        if (usual && reader.TotalTime.TotalSeconds > LongSeconds) return null;
        var samples = new float[reader.TotalSamples * reader.Channels];
        int count = 0;
        while (reader.ReadSamples(samples, count, samples.Length - count) is > 0 and int read) count += read;
        if (usual) return samples;
        fixed (float* data = samples)
            return Convert(new() { format = SDL_AUDIO_F32, channels = reader.Channels, freq = reader.SampleRate }, (byte*)data, count * sizeof(float));
    }

    float[] DecodeWav()
    {
        SDL_AudioSpec format;
        byte* data;
        uint length;
        if (!SDL_LoadWAV(file, &format, &data, &length)) throw new InvalidDataException(SDL_GetError());
        try { return Convert(format, data, (int)length); }
        finally { SDL_free(data); }
    }

    static float[] Convert(SDL_AudioSpec from, byte* data, int length)
    {
        SDL_AudioSpec to = new() { format = SDL_AUDIO_F32, channels = 2, freq = Rate };
        byte* converted;
        int size;
        if (!SDL_ConvertAudioSamples(&from, data, length, &to, &converted, &size)) throw new InvalidDataException(SDL_GetError());
        try { return MemoryMarshal.Cast<byte, float>(new ReadOnlySpan<byte>(converted, size)).ToArray(); }
        finally { SDL_free(converted); }
    }
}
