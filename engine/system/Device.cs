using System.Numerics;
using System.Runtime.InteropServices;

namespace Ink;

/// <summary>What the game asks of the machine around it. This one has no window: it only remembers what it was asked.</summary>
public class Device
{
    /// <summary>The window's machine, or the quiet one where there is no window.</summary>
    public static Device Current { get; internal set; } = new();

    /// <summary>Such as "Debian GNU/Linux 12 (bookworm) X64".</summary>
    public static string System { get; } = $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";

    public virtual string Clipboard { get; set; } = "";

    /// <summary>Whether the screen stays on although nobody touches anything.</summary>
    public virtual bool StaysAwake { get; set; }

    /// <summary>The web address that was opened last.</summary>
    public string OpenedAddress { get; private set; } = "";

    /// <summary>Shows a web page in the player's browser, or a folder by its path. False when nothing opened.</summary>
    public virtual bool Open(string address)
    {
        OpenedAddress = address;
        return true;
    }

    /// <summary>Asks the player where a new file shall go; none when he changes his mind.</summary>
    public virtual Task<string?> ChooseFile(string name) => Task.FromResult<string?>(Path.Combine(Folders.Exports, name));

    /// <summary>A text field begins to take text: lower left corner and size of its caret in world units, beside which the input method shows its candidates. Call it again when the caret moves.</summary>
    public virtual void StartTyping(Vector2 caret, Vector2 size) { }

    /// <summary>No text field takes text any more.</summary>
    public virtual void StopTyping() { }
}
