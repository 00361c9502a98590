namespace 青砚山;

public sealed partial class 战斗管理器
{
    public 技能名提示 技能名提示 { get; set; } = null!;

    partial void 播放格子触发反馈(技能格 格子, 战斗技能实例? 技能, bool 已动作)
    {
        if (!战斗画面.有人看) return;
        if (已动作) 格子.跳动(0.22f, 1.14f, 亮: 0.5f);
        else 格子.跳动(0.2f, 1.08f, 亮: 0.2f);
        if (!已动作 || 技能 is not { 技能配置: var 配置 }) return;
        技能名提示.显示(配置.技能名称, 配置.是否是特殊技能);
        法相.显出(配置);
        出招.收招(配置);
    }
}
