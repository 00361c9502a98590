/*
 * Take receives one SDL event at a time and hands it to Input. Mouse and finger positions first go
 * through WindowPicture.ToWorld, which scales window units to pixels and counts y from the bottom.
 * Buttons and keys go through lookups that give null for whatever has no counterpart, and such
 * events match no case and are dropped. StartTyping goes the other way: it turns a world rectangle
 * into window units and switches on the text events that Take then passes along.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Ink;

/// <summary>Turns what the window hears into the game's input.</summary>
sealed unsafe class WindowInput(SDL_Window* window, WindowPicture picture)
{
    /// <summary>
    /// Made once for this object, so that a mouse motion only switches between two existing
    /// cursors.
    /// </summary>
    readonly SDL_Cursor* arrow = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT), hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);

    public void Take(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.PointerMove(picture.ToWorld(happened.motion.x, happened.motion.y));
                // Comes after PointerMove, so the cursor is chosen once Input has been told the
                // new position.
                SDL_SetCursor(Input.PointsAtControl ? hand : arrow);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when ButtonOf(happened.button) is { } button:
                // While captured, the mouse still reports motion and release outside the window,
                // so a drag that leaves it can be followed to its end.
                SDL_CaptureMouse(true);
                Input.PointerDown(picture.ToWorld(happened.button.x, happened.button.y), button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when ButtonOf(happened.button) is { } button:
                SDL_CaptureMouse(false);
                Input.PointerUp(picture.ToWorld(happened.button.x, happened.button.y), button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                SDL_MouseWheelEvent wheel = happened.wheel;
                Input.Wheel(picture.ToWorld(wheel.mouse_x, wheel.mouse_y), new(wheel.x, wheel.y));
                break;

            // The mask of held buttons must be 0: a pointer that leaves in the middle of a drag is
            // still captured and must not be reported lost.
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE when SDL_GetMouseState(null, null) == 0:
                Input.PointerLost();
                break;

            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Input.PointerDown(PointOf(happened.tfinger), id: IdOf(happened.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Input.PointerMove(PointOf(happened.tfinger), IdOf(happened.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                Input.PointerUp(PointOf(happened.tfinger), id: IdOf(happened.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Input.PointerLost(IdOf(happened.tfinger));
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(happened.key.key) is { } key:
                Input.KeyDown(key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when KeyOf(happened.key.key) is { } key:
                Input.KeyUp(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.Text(happened.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                // An empty text is passed on too, since that is how SDL tells that the composition
                // has been cleared.
                Input.Composition(happened.edit.GetText() ?? "");
                break;
        }
    }

    /// <summary>
    /// Null makes the guards in Take fail, so an extra side button neither captures the mouse nor
    /// reaches Input.
    /// </summary>
    static PointerButton? ButtonOf(in SDL_MouseButtonEvent mouse) => mouse.Button switch
    {
        SDLButton.SDL_BUTTON_LEFT => PointerButton.Primary,
        SDLButton.SDL_BUTTON_RIGHT => PointerButton.Secondary,
        SDLButton.SDL_BUTTON_MIDDLE => PointerButton.Middle,
        _ => null,
    };

    // The mouse has 0, and the system may number its fingers from there.
    static long IdOf(in SDL_TouchFingerEvent finger) => (long)finger.fingerID + 1;

    /// <summary>Fingers are told as shares of the window.</summary>
    Vector2 PointOf(in SDL_TouchFingerEvent finger)
    {
        // The size is taken in window units, not pixels, because ToWorld multiplies by the density
        // itself. At density 2, a share of 0.5 in a window 400 wide gives 200, then 400 pixels.
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        return picture.ToWorld(finger.x * width, finger.y * height);
    }

    /// <summary>
    /// The Command keys count as Control on macOS only; elsewhere they fall through to null.
    /// Letters are mapped by distance, C being Key.A + 2, so the letters in Key must stay
    /// consecutive and in alphabetical order.
    /// </summary>
    static Key? KeyOf(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift,
        SDL_Keycode.SDLK_LGUI or SDL_Keycode.SDLK_RGUI when OperatingSystem.IsMacOS() => Key.Control,
        SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL => Key.Control,
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (int)(key - SDL_Keycode.SDLK_A),
        _ => null,
    };

    /// <summary>The input method opens beside the caret.</summary>
    public void StartTyping(Vector2 caret, Vector2 size)
    {
        // The area is renewed at each call, so it can follow a moving caret, while text input is
        // started only if it is not already active.
        SDL_Rect place = picture.ToWindow(caret, size);
        SDL_SetTextInputArea(window, &place, 0);
        if (!SDL_TextInputActive(window)) SDL_StartTextInput(window);
    }
}
