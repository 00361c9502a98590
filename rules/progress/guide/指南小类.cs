/*
 * Holds one encyclopedia entry and finds or highlights a search word in it without disturbing the
 * colour markup.
 */
using System.Text.RegularExpressions;

namespace 青砚山;

/// <summary>百科里的一条。内容可以标颜色。</summary>
public sealed partial record 指南小类(string 标题, string 内容)
{
    /// <summary>
    /// The line break keeps a word from matching across the end of the title and the start of the
    /// content.
    /// </summary>
    public bool 提到(string 关键词) => $"{标题}\n{颜色标记().Replace(内容, "")}".Contains(关键词, StringComparison.OrdinalIgnoreCase);

    /// <summary>一字不差的才标；原有的颜色标记不动。</summary>
    public string 标出(string 关键词)
    {
        string 词 = 关键词.Replace("<", "").Replace(">", "");
        // The tag alternative comes first, so a whole tag is consumed and put back unchanged;
        // searching for "color" does not break the markup.
        return 词 == "" ? 内容 : Regex.Replace(内容, "<[^>]*>|" + Regex.Escape(词), static 处 => 处.Value.StartsWith('<') ? 处.Value : $"<color=#00AA00>{处.Value}</color>");
    }

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex 颜色标记();
}
