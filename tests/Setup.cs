using System.Runtime.CompilerServices;
using Ink;

namespace 青砚山.检查;

static class Setup
{
    const string Done = "checks are set up";

    /// <summary>
    /// No check touches the player's own files. The checks of the rules are loaded when another check first needs them,
    /// perhaps in the middle of a game: by then the folder is chosen and stays.
    /// </summary>
    [ModuleInitializer]
    internal static void Begin()
    {
        if (AppContext.GetData(Done) != null) return;
        AppContext.SetData(Done, true);
        Culture.Set();
        string data = Directory.CreateTempSubdirectory("ink-").FullName;
        Folders.Data = data;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(data, recursive: true);
    }
}
