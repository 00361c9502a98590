using System.Globalization;
using System.Numerics;
using System.Reflection;
using SkiaSharp;

namespace Ink;

/// <summary>Values as they are written in panel files.</summary>
static class Values
{
    public static object? Read(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text.Replace("\\n", "\n");
        if (type == typeof(Vector2)) return Vector(text);
        if (type == typeof(SKColorF)) return (SKColorF)Color(text);
        if (type == typeof(SKColor)) return Color(text);
        if (type.IsEnum) return Enum.Parse(type, text, ignoreCase: true);
        if (type.IsPrimitive) return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        // Anything else tells itself how it is written: a static Parse(string).
        MethodInfo parse = type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)])
            ?? throw new FormatException($"a {type.Name} cannot be written in a panel file");
        return parse.Invoke(null, [text]);
    }

    public static SKColor Color(string text) => SKColor.Parse(text);

    public static Vector2 Vector(string text)
    {
        float[] numbers = Floats(text, 2);
        return new(numbers[0], numbers[1]);
    }

    /// <summary>Numbers with commas between them, as many as one of the counts says.</summary>
    public static float[] Floats(string text, params int[] counts)
    {
        float[] numbers = [.. text.Split(',').Select(static part => float.Parse(part, CultureInfo.InvariantCulture))];
        return counts.Contains(numbers.Length) ? numbers : throw new FormatException($"\"{text}\" should hold {string.Join(" or ", counts)} numbers");
    }
}
