namespace Ink;

/// <summary>Follows a pointer that moves while pressed. A drag that begins takes the press away from whatever was pressed inside.</summary>
public interface IDrag
{
    /// <summary>Whether this drag is for it; otherwise an ancestor is asked.</summary>
    bool Follows(Pointer pointer) => true;

    /// <summary>Something inside was pressed; a drag may follow.</summary>
    void OnTouch(Pointer pointer) { }

    void OnDragStart(Pointer pointer) { }
    void OnDrag(Pointer pointer);
    void OnDragEnd(Pointer pointer) { }
}
