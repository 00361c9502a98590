using System.Runtime.InteropServices;
using NVorbis;
using SDL;
using static SDL.SDL3;

namespace Ink;

/// <summary>A piece of music or a short effect, from a .wav or .ogg file. It is decoded beside the game and can be played at once.</summary>
public sealed unsafe class Sound
{
    /// <summary>What every sound is turned into: 16 bits, two channels.</summary>
    internal const int Rate = 44100;

    static readonly Dictionary<string, Sound?> known = [];
    readonly Task<short[]> decoding;

    Sound(string path, string file)
    {
        Path = path;
        decoding = Task.Run(() => Decode(file));
    }

    public string Path { get; }

    /// <summary>Samples for left and right in turn; empty until they are decoded, or when the file is damaged.</summary>
    internal short[] Samples => decoding.IsCompletedSuccessfully ? decoding.Result : [];
    internal bool Ready => decoding.IsCompleted;
    internal void Wait() => decoding.Wait();

    /// <summary>By its path without ending, such as "音乐/音效/掉落音效". None when there is no such file.</summary>
    public static Sound? Load(string path)
    {
        if (known.TryGetValue(path, out Sound? sound)) return sound;
        string? file = new[] { ".ogg", ".wav" }.Select(ending => System.IO.Path.Combine(Resources.Root, path + ending)).FirstOrDefault(File.Exists);
        if (file == null) Log.Warning("Missing sound {0}", path);
        return known[path] = file == null ? null : new Sound(path, file);
    }

    internal static void Forget() => known.Clear();

    static short[] Decode(string file)
    {
        try { return file.EndsWith(".ogg") ? DecodeOgg(file) : DecodeWav(file); }
        catch (Exception error)
        {
            Log.Error("{0} cannot be played: {1}", file, error.Message);
            return [];
        }
    }

    static short[] DecodeOgg(string file)
    {
        using var reader = new VorbisReader(file);
        // Bit by bit: a long piece as a whole would take five times its room for a while.
        var samples = new short[reader.TotalSamples * reader.Channels];
        var bit = new float[4096];
        int count = 0;
        while (reader.ReadSamples(bit, 0, Math.Min(bit.Length, samples.Length - count)) is > 0 and int read)
            for (int i = 0; i < read; i++) samples[count++] = (short)Math.Clamp(bit[i] * short.MaxValue, short.MinValue, short.MaxValue);
        if (reader.SampleRate == Rate && reader.Channels == 2) return samples;
        fixed (short* data = samples)
            return Convert(new() { format = SDL_AUDIO_S16, channels = reader.Channels, freq = reader.SampleRate }, (byte*)data, count * sizeof(short));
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
