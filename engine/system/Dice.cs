namespace Ink;

/// <summary>A random source whose state can be kept and put back. One throws for the rules, another for the looks; a check may script it.</summary>
public class Dice(ulong seed)
{
    /// <summary>Decides what happens: drops, blows, rolls.</summary>
    public static Dice Rules { get; set; } = new((ulong)Environment.TickCount64 * 0x9E3779B97F4A7C15);

    /// <summary>Decides only how things look.</summary>
    public static Dice Looks { get; } = new(20);

    public ulong State { get; set; } = seed;

    ulong Next()
    {
        ulong mixed = State += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }

    /// <summary>From 0 to 1, both ends possible.</summary>
    public virtual float Float() => (Next() >> 40) / (float)0xFFFFFF;

    public float Float(float from, float to) => from + ((to - from) * Float());

    /// <summary>True this often: never at 0, always at 1.</summary>
    public bool Chance(float chance)
    {
        float drawn = Float();
        return chance >= 1 || drawn < chance;
    }

    /// <summary>A whole number from the first up to, but not including, the second.</summary>
    public virtual int Int(int from, int to) => to <= from ? from : from + (int)(Next() % (ulong)((long)to - from));
}
