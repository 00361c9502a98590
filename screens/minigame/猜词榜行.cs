/*
 * Draws one ranking row, for either a player's points or a guessed word's similarity. Both 显示
 * overloads go through 写, and a null entry leaves the rank with "--".
 */
using Ink;
using SkiaSharp;
using 青砚山.界面;

namespace 青砚山;

/// <summary>榜上的一行；没有人的名次空着。</summary>
public sealed class 猜词榜行 : Behaviour
{
    const int 最长名字 = 24;

    public Text 名称文本 { get; set; } = null!;
    public Text 数值文本 { get; set; } = null!;
    /// <summary>
    /// Needed by the guessed-word overload only; player rows can leave it null.
    /// </summary>
    public Slider? 相似度条 { get; set; }

    /// <summary>名字是别人取的：多长、分几行，都只写得下一行。</summary>
    void 写(int 第几, string? 名字, string? 数值)
    {
        名字 = 名字?.ReplaceLineEndings(" ");
        // The index starts at 0, so 0 shows #1; a 30-character name is cut to 24.
        名称文本.Value = $"#{第几 + 1}  {(名字?.Length > 最长名字 ? 名字[..最长名字] : 名字) ?? "--"}";
        数值文本.Value = 数值 ?? "--";
    }

    public void 显示(int 第几, 玩家排行项? 项) => 写(第几, 项?.player_name, 项 == null ? null : $"{项.score_points} 分");

    public void 显示(int 第几, 猜词排行项? 项)
    {
        写(第几, 项?.guess, 项 == null ? null : $"{项.similarity_percent:0.0}%");
        float 相似度 = 项?.similarity_percent ?? 0;
        数值文本.Color = 冷热(相似度);
        (相似度条!.Node.Active, 相似度条.Value) = (项 != null, 相似度 / 100);
    }

    /// <summary>越近越烫。</summary>
    static SKColorF 冷热(float 相似度) => 相似度 >= 60 ? 色板.朱亮 : 相似度 >= 35 ? 色板.金字 : 色板.次字;
}
