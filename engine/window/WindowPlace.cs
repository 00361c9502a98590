using System.Globalization;
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Ink;

/// <summary>Where the window opens: as the player left it, unless that is no longer on a screen.</summary>
static unsafe class WindowPlace
{
    const string Key = "window";
    const string Maximized = "maximized";
    const float LargestShareOfScreen = 0.9f;

    public static SDL_Window* Open(string title, Vector2 lowest, Vector2 highest, bool asLeft)
    {
        SDL_Rect place = (asLeft ? Kept() : null) ?? First(lowest, highest);
        SDL_Window* window = SDL_CreateWindow(title, place.w, place.h, SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window == null) return null;
        SDL_SetWindowMinimumSize(window, (int)lowest.X / 6, (int)lowest.Y / 6);
        SDL_SetWindowPosition(window, place.x, place.y);
        if (asLeft && Preferences.Text(Key) == Maximized) SDL_MaximizeWindow(window);
        SDL_ShowWindow(window);
        return window;
    }

    /// <summary>Writes down where the window is now, when that has changed. Full screen is no place of its own: the next one would open that large, its title out of reach.</summary>
    public static void Keep(SDL_Window* window)
    {
        SDL_WindowFlags state = SDL_GetWindowFlags(window);
        if ((state & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN)) != 0) return;
        SDL_Rect place;
        SDL_GetWindowPosition(window, &place.x, &place.y);
        SDL_GetWindowSize(window, &place.w, &place.h);
        string now = (state & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0 ? Maximized : string.Create(CultureInfo.InvariantCulture, $"{place.x} {place.y} {place.w} {place.h}");
        if (Preferences.Text(Key) == now) return;
        Preferences.Set(Key, now);
        Preferences.Save();
    }

    /// <summary>What no longer lies on a screen goes to the middle of the nearest; what is larger than that, begins anew.</summary>
    static SDL_Rect? Kept()
    {
        int[] numbers = [.. Preferences.Text(Key).Split(' ').Select(static text => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0)];
        if (numbers is not [int x, int y, > 0 and int width, > 0 and int height]) return null;
        SDL_Rect place = new() { x = x, y = y, w = width, h = height }, screen;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForRect(&place), &screen) || width > screen.w || height > screen.h) return null;
        bool visible = x >= screen.x && y >= screen.y && x + width <= screen.x + screen.w && y + height <= screen.y + screen.h;
        if (visible) return place;
        if (height > screen.h * LargestShareOfScreen) return null; // In the middle its title would be above the screen.
        (place.x, place.y) = (screen.x + ((screen.w - width) / 2), screen.y + ((screen.h - height) / 2));
        return place;
    }

    /// <summary>As wide as the lowest shape may be, then as high as there is room: whoever has a wide screen reads larger letters.</summary>
    static SDL_Rect First(Vector2 lowest, Vector2 highest)
    {
        var place = new SDL_Rect { x = (int)SDL_WINDOWPOS_CENTERED, y = (int)SDL_WINDOWPOS_CENTERED, w = (int)lowest.X / 3, h = (int)lowest.Y / 3 };
        SDL_Rect screen;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &screen)) return place;
        Vector2 room = new Vector2(screen.w, screen.h) * LargestShareOfScreen;
        float scale = Math.Min(1, Math.Min(room.X / lowest.X, room.Y / lowest.Y));
        (place.w, place.h) = ((int)(lowest.X * scale), (int)Math.Min(room.Y, highest.Y * scale));
        return place;
    }
}
