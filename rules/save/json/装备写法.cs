/*
 * Writes one equipment item as a JSON object by hand, with keys encoded once into static fields.
 * Write puts out the plain values, then the two affix lists, then the enchant and set affixes,
 * using the 写出 overload that fits each affix type. The general converter reads the result back, so
 * keys and value forms must match the properties of the item and its affixes. A property added to
 * those types reaches the save only when it is also written here.
 */
using System.Runtime.CompilerServices;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace 青砚山;

/// <summary>装备占了存档的九成，逐项直接写出比通用写法快一倍。只管写；读入用通用写法。</summary>
sealed class 装备写法 : JsonConverter<装备实例>
{
    static readonly JsonEncodedText
        装备ID = 键(), 类型 = 键(), 当前等级 = 键(), 品质 = 键(), 已锁定 = 键(),
        强化次数 = 键(), 剩余强化次数 = 键(), 洗练次数 = 键(), 基础属性倍率 = 键(),
        不可洗练词缀 = 键(), 可洗练词缀 = 键(), 附魔词缀 = 键(), 套装词缀 = 键(),
        属性类型 = 键(), 数值 = 键(), 词缀等级 = 键(), 套装类型 = 键(), 套装阶级 = 键();

    /// <summary>
    /// The compiler passes the name of the field being initialised, so 装备ID = 键() encodes the key
    /// 装备ID. Renaming a field therefore changes the saved key.
    /// </summary>
    static JsonEncodedText 键([CallerMemberName] string 名 = "") => JsonEncodedText.Encode(名, JavaScriptEncoder.UnsafeRelaxedJsonEscaping);

    public override void Write(Utf8JsonWriter 文, 装备实例 装备, JsonSerializerOptions _)
    {
        文.WriteStartObject();
        文.WriteString(装备ID, 装备.装备ID);
        // Enums are stored by number, so renumbering their members changes the meaning of existing
        // saves.
        文.WriteNumber(类型, (int)装备.类型);
        文.WriteNumber(当前等级, 装备.当前等级);
        文.WriteNumber(品质, (int)装备.品质);
        文.WriteBoolean(已锁定, 装备.已锁定);
        文.WriteNumber(强化次数, 装备.强化次数);
        文.WriteNumber(剩余强化次数, 装备.剩余强化次数);
        文.WriteNumber(洗练次数, 装备.洗练次数);
        文.WritePropertyName(基础属性倍率);
        浮点转换<float>.写出(文, 装备.基础属性倍率);

        文.WriteStartArray(不可洗练词缀);
        // A null list is written as an empty array.
        foreach (词缀数据 词缀 in 装备.不可洗练词缀 ?? []) 写出(文, 词缀);
        文.WriteEndArray();

        文.WriteStartArray(可洗练词缀);
        // Elements here may be null and are written as null, so the remaining affixes keep their
        // positions.
        foreach (词缀数据? 词缀 in 装备.可洗练词缀 ?? []) 写出(文, 词缀);
        文.WriteEndArray();

        文.WritePropertyName(附魔词缀);
        写出(文, 装备.附魔词缀);
        文.WritePropertyName(套装词缀);
        写出(文, 装备.套装词缀);
        文.WriteEndObject();
    }

    static void 写出(Utf8JsonWriter 文, 词缀数据? 词缀)
    {
        if (词缀 is not { } 有)
        {
            文.WriteNullValue();
            return;
        }
        文.WriteStartObject();
        文.WriteNumber(属性类型, (int)有.属性类型);
        文.WritePropertyName(数值);
        浮点转换<float>.写出(文, 有.数值);
        文.WriteNumber(词缀等级, (int)有.词缀等级);
        文.WriteEndObject();
    }

    static void 写出(Utf8JsonWriter 文, 装备套装词缀? 词缀)
    {
        if (词缀 is not { } 有)
        {
            文.WriteNullValue();
            return;
        }
        文.WriteStartObject();
        文.WriteNumber(套装类型, (int)有.套装类型);
        文.WriteNumber(套装阶级, 有.套装阶级);
        文.WriteEndObject();
    }

    public override 装备实例 Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => throw new NotSupportedException();
}
