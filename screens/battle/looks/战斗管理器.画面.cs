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
        string 怎样 =
            时间到了 ? "敌人还没有倒下"
            : 出战灵兽.殊死一搏 is { } 搏命 ? $"灵兽的「{搏命.技能名称}」让你只剩1点生命"
            : new 战斗结果(战斗结束类型.失败, 角色脚本.数据, 敌人脚本.数据).输在防御 ? "攻击减防御就是伤害，先练防御"
            : "重整旗鼓";
        横幅.播放($"<size=190>{(时间到了 ? "时间到" : "战  败")}</size>\n{怎样}", 字色: new(0.75f, 0.84f, 0.9f), 边色: new(0.05f, 0.1f, 0.16f), 搏动: 1);
    }
}
