/*
 * Holds one authentication version per module, each 0 until set, and yields them together for a
 * caller to go through. A property added here must be added to 各模块 too, or such a pass misses it.
 */
namespace 青砚山;

/// <summary>各模块认证码的版本：0 尚未建立，1 是现在的写法，更大的来自更新的客户端。</summary>
public sealed class 存档模块认证版本
{
    public int 携带技能 { get; set; }
    public int 登录奖励 { get; set; }
    public int 活动签到 { get; set; }
    public int 每日特权 { get; set; }
    public int 限购商店 { get; set; }
    public int 最快通关 { get; set; }
    public int 商店 { get; set; }
    public int 经脉 { get; set; }
    public int 装备 { get; set; }
    public int 锁妖塔 { get; set; }
    public int 异宝 { get; set; }
    public int 物品 { get; set; }
    public int 丹药 { get; set; }
    public int 人物技能 { get; set; }
    public int 灵兽 { get; set; }
    public int 灵兽技能书 { get; set; }
    public int 太虚古妖 { get; set; }
    public int 试炼之地 { get; set; }
    public int 已达成成就 { get; set; }
    public int 已合成物品 { get; set; }
    public int 兑换码补发 { get; set; }
    public int 自建CDK { get; set; }

    /// <summary>
    /// Internal, so the JSON serializer leaves it out and only the single properties are saved.
    /// </summary>
    internal IEnumerable<int> 各模块 =>
    [
        携带技能, 登录奖励, 活动签到, 每日特权, 限购商店, 最快通关, 商店, 经脉, 装备, 锁妖塔, 异宝,
        物品, 丹药, 人物技能, 灵兽, 灵兽技能书, 太虚古妖, 试炼之地, 已达成成就, 已合成物品, 兑换码补发, 自建CDK,
    ];
}
