/*
 * Links the battle manager to its visual parts and shows a defeat through the banner, adding a
 * fallen figure of the hero unless time ran out.
 */
namespace 青砚山;

public sealed partial class 战斗管理器
{
    public 战斗飘字 飘字 { get; set; } = null!;
    public 大字横幅 横幅 { get; set; } = null!;
    public 残影 残影 { get; set; } = null!;
    public 出招 出招 { get; set; } = null!;
    public 法相 法相 { get; set; } = null!;

    partial void 显示战败(bool 时间到了)
    {
        if (!战斗画面.有人看) return;
        if (!时间到了) 残影.倒在(角色脚本.身形);
        横幅.播放($"<size=190>{(时间到了 ? "时间到" : "战  败")}</size>\n<size=68>{败因}</size>", 字色: new(0.75f, 0.84f, 0.9f), 边色: new(0.05f, 0.1f, 0.16f), 搏动: 1);
    }
}
