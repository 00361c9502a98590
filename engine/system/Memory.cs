using System.Runtime.InteropServices;

namespace Ink;

/// <summary>What the program holds of the computer's memory.</summary>
public static partial class Memory
{
    /// <summary>
    /// Before anything else: Linux gives every thread a room of its own for pictures, and keeps what was thrown away.
    /// In one room, from which large pictures stay out, a third less lies idle.
    /// </summary>
    public static void Spare()
    {
        const int MostRooms = -8, LeastOutside = -3;
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(MostRooms, 1);
            _ = SetOption(LeastOutside, 1 << 20);
        }
        catch (EntryPointNotFoundException) { }
    }

    /// <summary>Hands back what lies idle between what is in use. It takes some milliseconds, beside the game.</summary>
    public static void GiveBack()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = Trim(0); }
        catch (EntryPointNotFoundException) { }
    }

    /// <summary>
    /// A page or a scene has gone: what is left of it is cleared away at once, which takes a millisecond or two.
    /// Of a dozen pages together it would hold the game up for two frames, at any time.
    /// </summary>
    public static void ClearAway() => GC.Collect(1, GCCollectionMode.Forced, blocking: true);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
