using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Ink;

/// <summary>A word to the player when the game itself cannot open: he may have started it from an icon, with no terminal to read.</summary>
public static partial class Notice
{
    const string Page = "notice";
    const uint ErrorSign = 0x10;
    static readonly Vector2 size = new(1000, 460);

    /// <summary>Returns when he has closed it; at once where there is no display.</summary>
    public static void Show(string title, string text)
    {
        Terminal.Tell(text);
        try
        {
            using var window = new Window(title, size, size, keepsPlace: false);
            window.Run(typeof(Notice).Assembly, Define(text));
        }
        catch (Exception) { ShowBox(title, text); }
    }

    /// <summary>The system's own needs nothing of the game, but not every system has letters for it.</summary>
    static unsafe void ShowBox(string title, string text)
    {
        try { SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null); }
        catch (DllNotFoundException) // The window library itself is what is missing, as when the game is started from within its archive.
        {
            if (OperatingSystem.IsWindows()) _ = ShowBoxOfWindows(0, text, title, ErrorSign);
        }
    }

    static string Define(string text)
    {
        Scene.Define(Page, () =>
        {
            Node page = Scene.Add(new Node(Page));
            page.Stretch();
            page.Add(new Image { Sprite = Sprite.White, Color = new SKColor(0x16, 0x1F, 0x24) });
            page.Add<Button>().Clicked = App.Quit;
            var words = new Node("text", page);
            words.Stretch(40, 20, 40, 20);
            words.Add(new Text { Value = text + "\n\n按一下关闭", Color = new SKColor(0xF3, 0xE9, 0xD2), FontSize = 28, MinFontSize = 12, CatchesInput = false });
        });
        return Page;
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowBoxOfWindows(nint window, string text, string title, uint kind);
}
