namespace Ink;

/// <summary>Hears when the pointer comes over it and when it leaves; a finger leaves when it is lifted.</summary>
public interface IHover
{
    void OnEnter(Pointer pointer) { }
    void OnLeave(Pointer pointer) { }
}
