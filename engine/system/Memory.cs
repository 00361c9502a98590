using System.Runtime.InteropServices;

namespace Ink;

/// <summary>What the program holds of the computer's memory.</summary>
public static partial class Memory
{
    /// <summary>Gives back whatever is not used. It takes a moment: the time for it is when nobody looks.</summary>
    public static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (!OperatingSystem.IsLinux()) return;
        // Linux keeps the room of pictures that were thrown away, unless it is told.
        try { Trim(0); }
        catch (EntryPointNotFoundException) { }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
