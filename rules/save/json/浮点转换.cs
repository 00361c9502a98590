/*
 * Reads and writes the float and double values of the save. Write forwards to the static 写出, which
 * 装备写法 also calls directly, so both routes give the same text.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;
using Ink;

namespace 青砚山;

/// <summary>
/// 浮点数写成读回来分毫不差的最短形式，整数带 ".0"。
/// 无穷和非数写不进 JSON，记下并以 0 代替：一个坏数不该挡住整份存档。
/// </summary>
sealed class 浮点转换<T> : JsonConverter<T> where T : struct, IBinaryFloatingPointIeee754<T>
{
    /// <summary>绝对值不超过它的整数，单精度也存得一位不差，直接当整数写，快得多。</summary>
    const int 最大小整数 = 1 << 24;

    public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.Number ? T.Parse(reader.ValueSpan, CultureInfo.InvariantCulture) : throw new JsonException();

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => 写出(writer, value);

    public static void 写出(Utf8JsonWriter 文, T 值)
    {
        if (!T.IsFinite(值))
        {
            Log.Error("存档里有一个无效的数 {0}，已存为 0", 值);
            值 = T.Zero;
        }

        Span<byte> 数字 = stackalloc byte[40];
        int 长度;
        int 整数 = int.CreateSaturating(值);
        // For 3 the integer converts back equal and is written as 3.0; 2.5 becomes 2, differs, and
        // takes the general formatter. Zero is left out because an integer would lose the sign of
        // -0.
        bool 是小整数 = 整数 is >= -最大小整数 and <= 最大小整数 and not 0 && T.CreateTruncating(整数) == 值;
        if (是小整数) 整数.TryFormat(数字, out 长度, provider: CultureInfo.InvariantCulture);
        else 值.TryFormat(数字, out 长度, default, CultureInfo.InvariantCulture);

        // A double of 20000000 comes out without a point and gains one, while 1E+20 is left alone,
        // since .0 after an exponent is not valid JSON.
        if (是小整数 || 数字[..长度].IndexOfAny(".E"u8) < 0)
        {
            ".0"u8.CopyTo(数字[长度..]);
            长度 += 2;
        }
        文.WriteRawValue(数字[..长度], skipInputValidation: true);
    }
}
