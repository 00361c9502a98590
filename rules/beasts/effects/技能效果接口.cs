namespace 青砚山;

/// <summary>灵兽技能对主角做什么。效果只有常数，各只灵兽、各场战斗共用；战斗中要记住的，都在挂到主角身上的回调里。</summary>
public interface 技能效果接口
{
    /// <summary>对手是谁，到出手时才看主角的 当前灵兽技能敌方目标。</summary>
    void 应用效果(战斗角色 我方);
}
