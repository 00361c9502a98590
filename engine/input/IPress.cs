namespace Ink;

/// <summary>Hears when it is pressed and let go.</summary>
public interface IPress
{
    void OnPress(Pointer pointer) { }

    /// <summary>Comes to whoever was pressed, wherever the pointer is by then; <see cref="Pointer.Clicks"/> tells whether a click follows.</summary>
    void OnRelease(Pointer pointer) { }
}
