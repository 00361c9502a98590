namespace 青砚山.检查;

/// <summary>A check that needs a virtual screen. Only Linux has one.</summary>
sealed class LinuxFactAttribute : FactAttribute
{
    public LinuxFactAttribute() => Skip =
        !OperatingSystem.IsLinux() ? "needs an X server"
        : Installed("Xvfb") && Installed("xdotool") ? null
        : "needs Xvfb and xdotool: ./test installs them";

    static bool Installed(string tool) => Environment.GetEnvironmentVariable("PATH")!.Split(Path.PathSeparator).Any(folder => File.Exists(Path.Combine(folder, tool)));
}
