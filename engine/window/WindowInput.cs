using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Ink;

/// <summary>Turns what the window hears into the game's input.</summary>
sealed unsafe class WindowInput(SDL_Window* window, WindowPicture picture)
{
    public void Take(in SDL_Event happened)
    {
    }

    public void StartTyping(Vector2 caret, Vector2 size)
    {
    }
}
