using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Ink;

/// <summary>Lets the player hear what the mixer adds up. Without a sound device the game runs silent.</summary>
static unsafe partial class Speaker
{
    static readonly float[] block = new float[4096];

    public static void Open()
    {
        if (OperatingSystem.IsLinux()) QuietLinux();
        SDL_AudioSpec format = new() { format = SDL_AUDIO_F32, channels = 2, freq = Sound.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            && SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, 0) is var stream && stream != null)
            SDL_ResumeAudioStreamDevice(stream);
        else
            Log.Warning("没有可用的声音设备，游戏将静音运行（{0}）", SDL_GetError());
    }

    /// <summary>Linux's sound libraries would tell the terminal a dozen lines about everything they do not find.</summary>
    static void QuietLinux()
    {
        SDL_setenv_unsafe("PIPEWIRE_DEBUG", "0", 0);
        try { SetAlsaErrorHandler(&Ignore); }
        catch (DllNotFoundException) { }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetAlsaErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* text) { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint _, SDL_AudioStream* stream, int needed, int total)
    {
        for (int left = needed / sizeof(float); left > 0; left -= block.Length)
        {
            Span<float> part = block.AsSpan(0, Math.Min(left, block.Length));
            Mixer.Mix(part);
            fixed (float* data = part) SDL_PutAudioStreamData(stream, (nint)data, part.Length * sizeof(float));
        }
    }
}
