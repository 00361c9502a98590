using System.Diagnostics;
using System.Numerics;
using System.Reflection;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Ink;

/// <summary>The game in a window of the desktop.</summary>
public sealed unsafe class Window : Device, IDisposable
{
    const double SecondsBetweenPlaces = 2;
    const int SecondsToEnd = 20;

    readonly SDL_Window* window;
    readonly WindowPicture picture;
    readonly WindowInput input;
    readonly Pace pace = new();
    readonly PosixSignalRegistration[] signals;
    readonly ManualResetEventSlim ended = new();
    volatile bool closing;
    readonly bool keepsPlace;
    double placeKept;
    bool left;
    double slept = RealTime.Slept;

    /// <summary>Opens a window where the last one was; the first one as large as the screen allows, between two shapes of the same width. Without a display it throws, and says so in plain words.</summary>
    public Window(string title, Vector2 lowest, Vector2 highest, bool keepsPlace = true)
    {
        // Looking through the computer's fonts takes as long as all this: it goes on beside it.
        Task.Run(static () => SKFontManager.Default);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        // Coming from another window, the first click already counts; on a Mac it only wakes the window, as everywhere there.
        if (!OperatingSystem.IsMacOS()) SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0"u8);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
        // By the newer way X11 tells each click twice, for the mouse and for the pointer that it moves: a very short one would count as two.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);
        // Without its folder Wayland cannot be there, and would say so on the terminal.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") == null) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);
        SDL_SetAppMetadata(title, App.Version, title);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new PlatformNotSupportedException($"没有可用的显示器（{SDL_GetError()}）");
        bool x11 = SDL_GetCurrentVideoDriver() == "x11";
        // X11 takes pictures straight from memory; the way over OpenGL is longer, and as good as its driver.
        if (x11) SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);

        this.keepsPlace = keepsPlace;
        window = WindowPlace.Open(title, lowest, highest, keepsPlace);
        if (window == null) throw new PlatformNotSupportedException($"窗口打不开（{SDL_GetError()}）");
        if (x11) DisplayErrors.Hear(window, EndWithSession);
        picture = new(window);
        input = new(window, picture);
        Current = this;
        SessionEnd.Hear(window, EndWithSession);

        // A terminal's Ctrl+C and the end of the desktop session wait for no answer.
        signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(signal => PosixSignalRegistration.Create(signal, Close))];
    }

    void Close(PosixSignalContext signal)
    {
        signal.Cancel = closing = true;
        // When a Wayland desktop goes down, its library may never come back to the game.
        if (!ended.Wait(TimeSpan.FromSeconds(SecondsToEnd))) Process.GetCurrentProcess().Kill();
    }

    /// <summary>The picture that stands for the game in the task bar, by its path.</summary>
    public string? Icon { get; init; }

    void ShowIcon()
    {
        if (Icon == null || Resources.Bytes(Icon + ".webp") is not { } file) return;
        using SKBitmap icon = SKBitmap.Decode(file, new SKImageInfo(256, 256, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        SDL_Surface* surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PIXELFORMAT_RGBA32, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Runs the game until it ends; whoever has something to save has done so when this returns.</summary>
    public void Run(Assembly game, string firstScene, Action? firstPictureShown = null)
    {
        _ = SkiaSharpVersion.Native; // Without the drawing library it throws here, not at every picture.
        picture.Fit();
        double beginning = RealTime.Seconds;
        Clock.RealSource = () => RealTime.Seconds - beginning;
        App.Start(game, firstScene);
        for (bool first = true; App.Running; first = false)
        {
            Frame(pace.Next());
            if (!first) continue;
            firstPictureShown?.Invoke();
            ShowIcon();
            Speaker.Open();
        }
        End();
        Clock.RealSource = null;
    }

    void End()
    {
        if (keepsPlace) WindowPlace.Keep(window);
        App.End();
        ended.Set();
    }

    void EndWithSession()
    {
        End();
        Preferences.Settle();
        LogFile.Flush();
    }

    /// <summary>Whatever goes wrong in a frame: the game goes on, and closing the window still saves.</summary>
    void Frame(double passed)
    {
        try
        {
            Listen();
            TellOfSleep();
            KeepPlace();
            Speaker.LookAgain();
            Screen.Watched = !Hidden;
            App.Step(passed);
            if (Screen.Watched) picture.Show();
        }
        catch (Exception error) { Log.Error("{0}", error); }
    }

    bool Hidden => (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) != 0;

    void Listen()
    {
        // With it has gone whoever could answer a question.
        if (DisplayErrors.WaylandGone(window)) closing = true;
        SDL_Event happened;
        while (!closing && SDL_PollEvent(&happened))
        {
            switch (happened.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                    App.Leave();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                    picture.Fit();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                    left = true;
                    Input.PointerLost(); // Whoever lets go elsewhere isn't heard here.
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED when left:
                    left = false;
                    App.Return();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                    picture.Forget();
                    break;
                default:
                    input.Take(happened);
                    break;
            }
        }
        if (closing) App.Quit();
    }

    /// <summary>Also for the next start after a power cut.</summary>
    void KeepPlace()
    {
        if (!keepsPlace || RealTime.Seconds < placeKept + SecondsBetweenPlaces) return;
        placeKept = RealTime.Seconds;
        WindowPlace.Keep(window);
    }

    /// <summary>A computer that has slept had suspended the game.</summary>
    void TellOfSleep()
    {
        double now = RealTime.Slept;
        if (now - slept > 1)
        {
            App.Pause(true);
            App.Pause(false);
        }
        slept = now;
    }

    // What the game asks of the machine

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override bool StaysAwake
    {
        get => !SDL_ScreenSaverEnabled();
        set
        {
            if (value) SDL_DisableScreenSaver();
            else SDL_EnableScreenSaver();
        }
    }

    public override bool Open(string address)
    {
        // A folder goes plain to the system; only macOS wants an address for it.
        if (OperatingSystem.IsMacOS() && Path.IsPathRooted(address)) address = new Uri(address).AbsoluteUri;
        if (SDL_OpenURL(address)) return base.Open(address);
        Log.Warning("{0} cannot be opened: {1}", address, SDL_GetError());
        return false;
    }

    public override Task<string?> ChooseFile(string name) => SaveDialog.Ask(window, name, Path.Combine(Folders.Exports, name));

    public override void StartTyping(Vector2 caret, Vector2 size) => input.StartTyping(caret, size);
    public override void StopTyping() => SDL_StopTextInput(window);

    public void Dispose()
    {
        Current = new();
        foreach (PosixSignalRegistration signal in signals) signal.Dispose();
        picture.Dispose();
        SDL_DestroyWindow(window);
        // On Linux the sound ends with the program: to close it by itself would wait for a sound server that hangs, unseen and for ever.
        if (OperatingSystem.IsLinux()) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        else SDL_Quit();
    }
}
