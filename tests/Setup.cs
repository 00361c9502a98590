/*
 * Runs as a module initializer, before the checks: sets the culture, points the game's data folder
 * at a fresh temporary one and deletes that when the process exits.
 */
using System.Runtime.CompilerServices;
using Ink;

namespace 青砚山.检查;

file static class Setup
{
    /// <summary>No check touches the player's own files.</summary>
    [ModuleInitializer]
    internal static void Begin()
    {
        Culture.Set();
        string data = Directory.CreateTempSubdirectory("ink-").FullName;
        Folders.Data = data;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(data, recursive: true);
    }
}
