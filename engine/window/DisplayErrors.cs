using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Ink;

/// <summary>
/// X11 ends the program when its server refuses something. It refuses a picture that no longer fits into a window that is just changing its size:
/// here that costs the picture only. And it refuses the answer to another program that has asked for the clipboard and is gone by now.
/// </summary>
static unsafe partial class DisplayErrors
{
    const byte BadValue = 2, BadWindow = 3, ChangeProperty = 18, SendEvent = 25;

    [StructLayout(LayoutKind.Sequential)]
    readonly struct Error
    {
        readonly int type;
        readonly nint display;
        readonly nuint resource, serial;
        public readonly byte Code, Request;
    }

    static delegate* unmanaged[Cdecl]<nint, Error*, int> former;
    static bool pictureRefused;

    public static void Hear() => former = SetErrorHandler(&Take);

    /// <summary>Whether a picture was refused since the last time.</summary>
    public static bool PictureRefused() => Interlocked.Exchange(ref pictureRefused, false);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Take(nint display, Error* error)
    {
        if (*error is { Code: BadWindow, Request: ChangeProperty or SendEvent }) return 0;
        if (error->Code != BadValue) return former(display, error);
        pictureRefused = true;
        return 0;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial delegate* unmanaged[Cdecl]<nint, Error*, int> SetErrorHandler(delegate* unmanaged[Cdecl]<nint, Error*, int> handler);
}
