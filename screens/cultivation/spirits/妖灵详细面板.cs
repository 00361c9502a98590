/*
 * Fills a detail overlay for one 妖灵 through the static 打开, which creates the panel and then calls
 * 初始化; a null at any step of that chain ends it quietly.
 */
using Ink;

namespace 青砚山;

/// <summary>一种妖灵的样子、品质和来历。</summary>
public sealed class 妖灵详细面板 : Behaviour
{
    public 物品按钮 妖灵背景图 { get; set; } = null!;
    public Text 妖灵名称文本 { get; set; } = null!;
    public Text 妖灵品质文本 { get; set; } = null!;
    public Text 妖灵介绍文本 { get; set; } = null!;

    public static void 打开(锁妖塔类 妖灵) => UI管理器.创建叠加点击关闭面板("预制体/物品/妖灵详细面板预制体")?.Get<妖灵详细面板>()?.初始化(妖灵);

    void 初始化(锁妖塔类 妖灵)
    {
        妖灵背景图.显示(游戏图标.获取妖灵图标(妖灵.id), 游戏图标.获取品质背景(妖灵.品质));
        妖灵名称文本.Value = 妖灵.名称;
        妖灵品质文本.Value = $"{妖灵.品质}";
        妖灵名称文本.Color = 妖灵品质文本.Color = 品质字色.返回品质字体颜色(妖灵.品质);
        妖灵介绍文本.Value = 妖灵.介绍 == "" ? "暂无妖灵介绍" : 妖灵.介绍;
    }
}
