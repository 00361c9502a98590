namespace Ink;

/// <summary>A value that changes along the way from 0 to 1, straight from key to key.</summary>
public sealed class Curve(params (float At, float Value)[] keys)
{
    public float this[float at]
    {
        get
        {
            if (keys.Length == 0) return 1;
            if (at <= keys[0].At) return keys[0].Value;
            for (int i = 1; i < keys.Length; i++)
                if (at <= keys[i].At)
                {
                    (float from, float before) = keys[i - 1];
                    (float to, float after) = keys[i];
                    return to <= from ? after : before + ((after - before) * (at - from) / (to - from));
                }
            return keys[^1].Value;
        }
    }
}
