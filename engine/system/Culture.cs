using System.Globalization;

namespace Ink;

/// <summary>One way to write numbers, whatever the desktop's language: 1,234.5 and 15%.</summary>
public static class Culture
{
    /// <summary>Holds for the whole program from now on.</summary>
    public static void Set()
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.PercentPositivePattern = 1;
        culture.NumberFormat.PercentNegativePattern = 1;
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = culture;
    }
}
