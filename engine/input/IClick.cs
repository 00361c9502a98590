namespace Ink;

/// <summary>Hears when it is pressed and let go over itself, without a drag in between.</summary>
public interface IClick
{
    void OnClick(Pointer pointer);
}
