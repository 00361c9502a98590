using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Ink;

/// <summary>
/// X11 ends the program when its server refuses something, and some things are refused in passing: a picture that no longer fits into a window
/// that is just changing its size, the clipboard for another program that is gone by now, a question about a screen that was unplugged.
/// Here that costs no more than what was refused. Only without its window the program ends, and with its server, as when the player logs out.
/// </summary>
static unsafe partial class DisplayErrors
{
    const byte BadValue = 2, BadWindow = 3, BadDrawable = 9;

    [StructLayout(LayoutKind.Sequential)]
    readonly struct Error
    {
        readonly int type;
        readonly nint display;
        public readonly nint Resource;
        readonly nuint serial;
        public readonly byte Code;
    }

    static delegate* unmanaged[Cdecl]<nint, Error*, int> former;
    static nint window;
    static bool pictureRefused;
    static Action? end;

    /// <summary>What is to be done when the server is gone, on the window's own thread: after that X11 ends the program.</summary>
    public static void Hear(SDL_Window* window, Action end)
    {
        DisplayErrors.end = end;
        DisplayErrors.window = (nint)SDL_GetNumberProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        former = SetErrorHandler(&Take);
        SetEndHandler(&End);
    }

    /// <summary>Whether a picture was refused since the last time.</summary>
    public static bool PictureRefused() => Interlocked.Exchange(ref pictureRefused, false);

    /// <summary>Whether Wayland has gone down under the window. Whoever asks SDL for events after that may wait for ever.</summary>
    public static bool WaylandGone(SDL_Window* window)
    {
        nint display = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WAYLAND_DISPLAY_POINTER, 0);
        return display != 0 && ErrorOfWayland(display) != 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Take(nint display, Error* error)
    {
        if (error->Code is BadWindow or BadDrawable && error->Resource == window) return former(display, error);
        if (error->Code == BadValue) pictureRefused = true;
        return 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int End(nint display)
    {
        Interlocked.Exchange(ref end, null)?.Invoke();
        return 0;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial delegate* unmanaged[Cdecl]<nint, Error*, int> SetErrorHandler(delegate* unmanaged[Cdecl]<nint, Error*, int> handler);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")]
    private static partial nint SetEndHandler(delegate* unmanaged[Cdecl]<nint, int> handler);

    [LibraryImport("libwayland-client.so.0", EntryPoint = "wl_display_get_error")]
    private static partial int ErrorOfWayland(nint display);
}
