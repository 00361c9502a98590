/*
 * Checks health after each hit and revives once; the flag belongs to one application, not to the
 * shared record.
 */
namespace 青砚山;

/// <summary>倒下之前站起来一次，生命回到一半。</summary>
public sealed record 复活效果 : 技能效果接口
{
    public void 应用效果(战斗角色 我方)
    {
        bool 已复活 = false;
        我方.受伤回调 += _ =>
        {
            if (已复活 || 我方.当前生命 > 0) return;
            已复活 = true;
            我方.当前生命 = 战斗数值.量化(我方.返回当前核心属性(属性.最大生命值) * 0.5);
            我方.治疗回调?.Invoke(我方.当前生命);
        };
    }
}
