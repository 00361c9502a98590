/*
 * Holds an enemy's name, image path and scale; 抽取妖灵 gives null when no matching spirit is found.
 */
namespace 青砚山;

/// <summary>敌人叫什么，画在哪里，比平常大多少。</summary>
public readonly record struct 敌人样貌(string 名称, string 图像, float 放大 = 1)
{
    public static 敌人样貌? 抽取妖灵(战斗流程输入 输入) =>
        主线怪物名称配置.随机获取妖灵(输入.战斗层级, 输入.怪物类型 == 怪物类型.Boss) is { } 妖灵
            ? new(妖灵.名称, $"图标/锁妖塔/{妖灵.名称}_{妖灵.id}")
            : null;
}
