using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Ink;

/// <summary>When Windows shuts down it tells every window so, and ends the program as soon as that has answered.</summary>
static unsafe partial class SessionEnd
{
    const int WindowProcedure = -4;
    const uint SessionEnds = 0x16;

    static Action? end;
    static nint former;

    /// <summary>What is to be done before the answer, on the window's own thread.</summary>
    public static void Hear(SDL_Window* window, Action end)
    {
        if (!OperatingSystem.IsWindows()) return;
        SessionEnd.end = end;
        nint handle = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
        former = SetWindow(handle, WindowProcedure, (nint)(delegate* unmanaged[Stdcall]<nint, uint, nint, nint, nint>)&Take);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    static nint Take(nint window, uint message, nint sure, nint reason)
    {
        if (message != SessionEnds || sure == 0) return Call(former, window, message, sure, reason);
        end?.Invoke();
        return 0;
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindow(nint window, int what, nint value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint Call(nint procedure, nint window, uint message, nint wide, nint large);
}
