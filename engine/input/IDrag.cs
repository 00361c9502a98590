namespace Ink;

/// <summary>Follows a pointer that moves while pressed. A drag that begins takes the press away from whatever was pressed inside.</summary>
public interface IDrag
{
    /// <summary>Whether this drag is for it; otherwise an ancestor is asked.</summary>
    bool Follows(Pointer pointer) => true;

    /// <summary>It is touched, and a drag may follow. Returns whether the touch is all its own, so that nothing inside is pressed.</summary>
    bool OnTouch(Pointer pointer) => false;

    void OnDragStart(Pointer pointer) { }
    void OnDrag(Pointer pointer);
    void OnDragEnd(Pointer pointer) { }
}
