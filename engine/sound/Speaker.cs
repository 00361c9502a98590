using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Ink;

/// <summary>Lets the player hear what the mixer adds up. Without a sound device the game runs silent until there is one.</summary>
static unsafe partial class Speaker
{
    const double SecondsBetweenLooks = 10, Hangs = 5;

    static readonly float[] block = new float[4096];
    static SDL_AudioStream* stream;
    static bool heard;
    static double nextLook;

    public static void Open()
    {
        if (OperatingSystem.IsLinux()) QuietLinux();
        Begin();
        if (stream == null) Log.Warning("没有可用的声音设备，插上之前没有声音（{0}）", SDL_GetError());
    }

    /// <summary>
    /// Once it is heard, the sound follows the player from one device to the next by itself. But the first device may be plugged in
    /// hours after the start, and when Linux starts its sound server anew, nobody tells of it.
    /// </summary>
    public static void LookAgain()
    {
        if (RealTime.Seconds < nextLook) return;
        nextLook = RealTime.Seconds + SecondsBetweenLooks;
        int devices;
        SDL_free(SDL_GetAudioPlaybackDevices(&devices));
        if (devices > 0 ? stream != null : !heard || !OperatingSystem.IsLinux()) return;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        Begin();
    }

    static void Begin()
    {
        double before = RealTime.Seconds;
        SDL_AudioSpec format = new() { format = SDL_AUDIO_F32, channels = 2, freq = Sound.Rate };
        stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, 0) : null;
        // A sound server that hangs holds the game up for half a minute: once is enough.
        if (RealTime.Seconds > before + Hangs) nextLook = double.PositiveInfinity;
        if (stream == null) return;
        heard = true;
        Mixer.LeavePast();
        SDL_ResumeAudioStreamDevice(stream);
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
