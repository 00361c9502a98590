/*
 * Finds the blocks on the root by reflection and gives the root its own repair, check and signing
 * steps. A property whose type derives from 存档块 is picked up without registration: 各块 yields it
 * ahead of the root, and 补上缺的块 creates it when it is null. The root's 校验 also reads other blocks,
 * such as the owned skills.
 */
using System.Reflection;

namespace 青砚山;

/// <summary>根上带着各块，自己也是一块：携带技能、登录奖励和最快通关直接记在这里。</summary>
public sealed partial class 游戏数据
{
    /// <summary>
    /// Must stay above 取各块, which is built from it, because static initialisers run in textual
    /// order.
    /// </summary>
    static readonly PropertyInfo[] 放着块的属性 = [.. typeof(游戏数据).GetProperties().Where(static 属性 => 属性.PropertyType.IsSubclassOf(typeof(存档块)))];

    // 每存一次都要走一遍：直接调，不经反射
    static readonly Func<游戏数据, 存档块>[] 取各块 = [.. 放着块的属性.Select(static 属性 => 属性.GetMethod!.CreateDelegate<Func<游戏数据, 存档块>>())];

    /// <summary>根在最后：它的内容要对着各块看。</summary>
    internal IEnumerable<存档块> 各块 => [.. 取各块.Select(取 => 取(this)), this];

    /// <summary>存档比一个块更早，就没有它。</summary>
    internal void 补上缺的块()
    {
        foreach (PropertyInfo 属性 in 放着块的属性)
            if (属性.GetValue(this) is null) 属性.SetValue(this, Activator.CreateInstance(属性.PropertyType));
    }

    protected override void 补全()
    {
        携带的普通技能ID = 存档系统.规范化固定数组(携带的普通技能ID, 普通技能格数);
        携带的特殊技能ID = 存档系统.规范化固定数组(携带的特殊技能ID, 特殊技能格数);
        登录奖励已领取 = 存档系统.规范化固定数组(登录奖励已领取, 登录奖励天数);
        登录奖励广告已领取 = 存档系统.规范化固定数组(登录奖励广告已领取, 登录奖励天数);
        大关卡最快通关时长 ??= [];
        if (!已迁移最快通关时长完整性) 清理异常最快通关时长();
    }

    protected override string? 校验()
    {
        if (!验证携带技能完整性()) return "携带技能记录完整性校验失败";
        if (!确保登录奖励完整性已迁移()) return "登录奖励记录完整性校验失败";
        if (已迁移最快通关时长完整性 && !验证最快通关时长完整性()) return "最快通关时长完整性校验失败";
        // These two run only after the existing codes have been checked, so a mismatched record is
        // refused before anything is brought up to date.
        确保验证通关进度已迁移();
        确保最快通关时长完整性已迁移();
        // A time of 0 passes; stage 0, a negative time, NaN or infinity refuses the save.
        if (大关卡最快通关时长.Any(项 => 项.Key < 1 || !(float.IsFinite(项.Value) && 项.Value >= 0))) return "大关卡最快通关数据无效";

        通用.已领取通关奖励大关卡 = 存档系统.最高节点(通关奖励系统.获取所有奖励节点().Select(节点 => 节点.关卡), 最高已通关大关卡, 通用.已领取通关奖励大关卡);
        HashSet<int> 已拥有 = [.. 技能.已拥有.Select(static 技能 => 技能.技能ID)];
        存档系统.清理无效携带技能(携带的普通技能ID, 已拥有);
        存档系统.清理无效携带技能(携带的特殊技能ID, 已拥有);
        // The cleaning above may have changed the signed slots, so the code is renewed to fit
        // them.
        更新携带技能认证码();
        return null;
    }

    internal override void 作废认证()
    {
        携带技能认证码 = "";
        // With the flags down, the next 校验 treats these records as not yet signed and does not
        // hold them to an old code.
        已迁移携带技能完整性 = 已迁移登录奖励完整性 = 已迁移最快通关时长完整性 = false;
    }

    /// <summary>登录奖励的认证内容含有日期和登录天数。</summary>
    internal override void 新的一天(string 今天, bool 首次) => 更新登录奖励认证码();

    protected override void 重新签名()
    {
        更新携带技能认证码();
        更新登录奖励认证码();
        更新最快通关时长认证码();
    }
}
