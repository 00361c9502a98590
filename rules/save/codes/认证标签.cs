/*
 * Lists the labels that enter the signature ahead of a module's content. 加密工具 joins label, zero
 * byte and content, so equal contents under different labels get different codes. A new module
 * therefore needs a label not yet in this list; with a shared one, the codes of two modules would
 * be interchangeable whenever their contents match. Only the string is signed, so a constant's
 * name may change while its value may not.
 */
namespace 青砚山;

/// <summary>每份认证码的标签。它们是存档格式的一部分：定下后不可更改，否则旧档全部作废。</summary>
static class 认证标签
{
    public const string 携带技能 = "carried.skills.v1";
    public const string 登录奖励 = "login.rewards.v1";
    public const string 最快通关 = "best.times.v1";
    public const string 活动签到 = "activity.signin.v1";
    public const string 每日特权 = "daily.privilege.v1";
    public const string 限购商店 = "limited.shop.v1";
    public const string 商店 = "demon.market.v1";
    public const string 经脉 = "owned.meridians.v1";
    public const string 装备 = "owned.equipment.v1";
    public const string 锁妖塔 = "owned.spirits.v1";
    public const string 异宝 = "owned.treasures.v1";
    public const string 物品 = "owned.items.v1";
    public const string 丹药 = "taken.pills.v1";
    public const string 人物技能 = "owned.skills.v1";
    public const string 灵兽 = "owned.beasts.v1";
    public const string 灵兽技能列表 = "beast.skill.list.v1";
    public const string 灵兽技能书 = "beast.skill.books.v1";
    public const string 太虚古妖 = "ancient.demon.v1";
    public const string 试炼之地 = "trial.land.v1";
    public const string 已达成成就 = "achieved.achievements.v1";
    public const string 已合成物品 = "crafted.outputs.v1";
    public const string 兑换码补发 = "reissue.queue.v1";
    public const string 兑换码待补发 = "reissue.pending.v1";
    public const string 自建CDK = "gift.code.grants.v1";
    public const string 小游戏积分商店 = "points.shop.purchases.v1";
    public const string 账号绑定 = "account.binding.v1";
}
