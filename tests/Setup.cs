using System.Runtime.CompilerServices;
using Ink;

namespace 青砚山.检查;

file static class Setup
{
    /// <summary>No check touches the player's own files. Two assemblies of checks hold this: the later one must not move the folder under a running game.</summary>
    [ModuleInitializer]
    internal static void Begin()
    {
        if (AppContext.GetData(nameof(Setup)) != null) return;
        AppContext.SetData(nameof(Setup), true);
        Culture.Set();
        string data = Directory.CreateTempSubdirectory("ink-").FullName;
        Folders.Data = data;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(data, recursive: true);
    }
}
