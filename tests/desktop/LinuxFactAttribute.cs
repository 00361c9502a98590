namespace 青砚山.检查;

/// <summary>A check that needs a virtual screen, which only Linux has.</summary>
sealed class LinuxFactAttribute : FactAttribute
{
    public LinuxFactAttribute() => Skip = OperatingSystem.IsLinux() ? null : "needs an X server";
}
