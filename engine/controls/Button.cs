namespace Ink;

public class Button : Control, IClick
{
    /// <summary>Add with +=, remove with -=, replace all with =.</summary>
    public Action? Clicked { get; set; }

    public void OnClick(Pointer pointer)
    {
        if (TakesClick(pointer)) Tell(Clicked);
    }
}
