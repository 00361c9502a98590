using System.Buffers.Binary;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Ink;
using SkiaSharp;

namespace 青砚山.检查;

/// <summary>An X server that shows its screen to nobody, with a real pointer and keyboard in it.</summary>
sealed partial class VirtualScreen : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("ink-").FullName;
    readonly Process server;

    public VirtualScreen()
    {
        server = Start("Xvfb", "-displayfd", "1", "-screen", "0", "1000x1000x24", "-fbdir", folder);
        Name = ":" + server.StandardOutput.ReadLine();
    }

    /// <summary>What a program finds in DISPLAY.</summary>
    public string Name { get; }

    /// <summary>Where the programs on this screen keep their data.</summary>
    public string Data => Path.Combine(folder, "data");

    public Process Start(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = Name;
        start.Environment[Folders.Variable] = Data;
        return Process.Start(start)!;
    }

    /// <summary>Moves the pointer, clicks, types; tells what the tool answers.</summary>
    public string Do(string commands)
    {
        using Process tool = Start("xdotool", commands.Split(' '));
        string answer = tool.StandardOutput.ReadToEnd().Trim();
        tool.WaitForExit();
        return answer;
    }

    /// <summary>What the screen shows now.</summary>
    public SKBitmap Picture()
    {
        // The server keeps its screen in a file: numbers of 4 bytes, then colours, then the pixels.
        byte[] file = File.ReadAllBytes(Path.Combine(folder, "Xvfb_screen0"));
        int Number(int index) => BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(index * 4));
        int width = Number(4), height = Number(5), pitch = Number(12), start = Number(0) + (Number(19) * 12);
        for (int i = start + 3; i < start + (height * pitch); i += 4) file[i] = byte.MaxValue;
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        for (int y = 0; y < height; y++) Marshal.Copy(file, start + (y * pitch), picture.GetPixels() + (y * picture.RowBytes), width * 4);
        return picture;
    }

    /// <summary>What a window manager sends when the player presses the window's close button.</summary>
    public void PressCloseButton(nint window)
    {
        const int ClientMessage = 33;
        nint display = XOpenDisplay(Name);
        nint[] message = new nint[24];
        message[0] = ClientMessage;
        message[4] = window;
        message[5] = XInternAtom(display, "WM_PROTOCOLS", false);
        message[6] = 32;
        message[7] = XInternAtom(display, "WM_DELETE_WINDOW", false);
        XSendEvent(display, window, false, 0, message);
        XCloseDisplay(display);
    }

    /// <summary>Another program asks for the clipboard, and is gone before it is answered. Tells whether anybody has something in it.</summary>
    public bool AskForClipboardAndGo()
    {
        const int SelectionRequest = 30, Gone = 2;
        nint display = XOpenDisplay(Name), clipboard = XInternAtom(display, "CLIPBOARD", false), owner = XGetSelectionOwner(display, clipboard);
        nint[] message = new nint[24];
        message[0] = SelectionRequest;
        message[4] = owner;
        message[5] = Gone;
        message[6] = clipboard;
        message[7] = message[8] = XInternAtom(display, "UTF8_STRING", false);
        if (owner != 0) XSendEvent(display, owner, false, 0, message);
        XCloseDisplay(display);
        return owner != 0;
    }

    /// <summary>As when the player logs out: whatever is still open loses its screen.</summary>
    public void End()
    {
        server.Kill();
        server.WaitForExit();
    }

    public void Dispose()
    {
        End();
        Directory.Delete(folder, recursive: true);
    }

    const string X = "libX11.so.6";

    [LibraryImport(X, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport(X, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, [MarshalAs(UnmanagedType.Bool)] bool onlyIfExists);

    [LibraryImport(X)]
    private static partial nint XGetSelectionOwner(nint display, nint selection);

    [LibraryImport(X)]
    private static partial int XSendEvent(nint display, nint window, [MarshalAs(UnmanagedType.Bool)] bool propagate, nint mask, nint[] message);

    [LibraryImport(X)]
    private static partial int XCloseDisplay(nint display);
}
