/*
 * Lists a 战斗角色's attributes in rows up to three levels deep: attribute, components, sources. 打开
 * hands over the enemy, or null for a preview of the hero, and OnFirstFrame picks the data from
 * that. 各行 then yields the rows that _展开着的 leaves visible, 填写 fills a node with each, and a click
 * goes to 切换容器, which changes the set and lays the list out again.
 */
using Ink;

namespace 青砚山;

/// <summary>一个战斗角色的全部属性。点开一行，看它由什么合成；再点开，看各处养成加了多少。</summary>
public sealed class 角色属性面板控制器 : Behaviour
{
    const float 基础暴击伤害 = 0.5f;

    /// <param name="层级">零到二，越深越细</param>
    /// <param name="展开">点它展开什么；为空就点不开</param>
    readonly record struct 行(int 层级, string 名称, string 数值 = "", object? 展开 = null);

    /// <summary>
    /// Holds both 属性项 and boxed 属性列表 values; boxed enums compare by value, so a newly boxed one
    /// still finds its entry.
    /// </summary>
    readonly HashSet<object> _展开着的 = [];
    战斗角色? _外部角色数据;
    战斗角色 _角色数据 = null!;
    Dictionary<string, Dictionary<属性列表, double>> _来源汇总 = [];

    public Text 标题 { get; set; } = null!;
    /// <summary>样板里三层各有一种样子。</summary>
    public Node 属性列表 { get; set; } = null!;

    /// <summary>不给敌人就看主角。</summary>
    public static void 打开(战斗角色? 敌人 = null) => UI管理器.创建叠加点击关闭面板("预制体/角色/角色属性面板")?.Get<角色属性面板控制器>()?._外部角色数据 = 敌人;

    protected override void OnFirstFrame()
    {
        // Decided on the first frame and not in OnCreated, because 打开 assigns the enemy after the
        // panel has been created.
        if (_外部角色数据 != null) (标题.Value, _角色数据) = ("敌人属性", _外部角色数据);
        else (_角色数据, _来源汇总) = (预览主角(), 战斗角色.获取养成属性来源汇总());
        刷新();
    }

    /// <summary>刚进战斗时的主角：养成和灵兽的固定加成都在，Buff 还没有。</summary>
    static 战斗角色 预览主角()
    {
        var 主角 = new 战斗角色("属性预览");
        主角.计算所有养成属性加成();
        foreach ((属性列表 种类, float 数值) in 灵兽技能基类.获取出战灵兽固定属性加成汇总()) 主角.增加养成属性(种类, 数值);
        return 主角;
    }

    void 刷新() => 属性列表.铺开([.. 各行()], 填写);

    IEnumerable<行> 各行()
    {
        foreach (属性项 项 in 属性项.全部)
        {
            yield return new(0, 项.名称, 格式化(项.总值(_角色数据), 项.总值百分比), 项);
            if (!_展开着的.Contains(项)) continue;
            foreach (属性列表 种类 in 项.分项)
            {
                bool 百分比 = 项.是否百分比(种类);
                // An enemy has no breakdown by source, so its whole total stands on the first
                // component and the others show zero.
                double 总值 = _外部角色数据 != null ? 种类 == 项.分项[0] ? 项.总值(_角色数据) : 0 : 获取分项总值(种类);
                yield return new(1, 百分比 ? $"{种类}" : $"基础{种类}", 格式化(总值, 百分比), 种类);
                if (!_展开着的.Contains(种类)) continue;
                foreach (行 来源 in 各来源(种类, 百分比)) yield return 来源;
            }
        }
    }

    /// <summary>
    /// Critical damage has a base of 0.5 that belongs to no source: sources adding 0.2 give 0.7.
    /// The enum is written with its namespace because the property 属性列表 hides the name here.
    /// </summary>
    double 获取分项总值(属性列表 种类) =>
        _来源汇总.Values.Sum(来源 => 来源.GetValueOrDefault(种类)) + (种类 is 青砚山.属性列表.物理暴击伤害 or 青砚山.属性列表.法术暴击伤害 ? 基础暴击伤害 : 0);

    IEnumerable<行> 各来源(属性列表 种类, bool 百分比)
    {
        if (_外部角色数据 != null) return [new(2, "敌人无养成来源")];
        行[] 来源 = [.. _来源汇总.Where(来源 => 来源.Value.ContainsKey(种类)).Select(来源 => new 行(2, 来源.Key, 格式化带符号(来源.Value[种类], 百分比)))];
        // The fallback row has no 展开, so it cannot be clicked.
        return 来源.Length > 0 ? 来源 : [new(2, "暂无养成来源")];
    }

    void 填写(Node 节点, 行 行)
    {
        // A child's position is its level, so the template must keep its three looks in the order
        // 0, 1, 2.
        foreach ((int 层级, Node 样子) in 节点.Children.Index()) 样子.Active = 层级 == 行.层级;
        Node 这层 = 节点.Children[行.层级];
        节点.Size = 节点.Size with { Y = 这层.Size.Y };
        这层.Find<Text>("名称")!.Value = 行.名称;
        这层.Find<Text>("数值")!.Value = 行.数值;
        if (这层.Find<Text>("记号") is { } 记号) 记号.Value = _展开着的.Contains(行.展开!) ? "－" : "＋";
        Button 按钮 = 节点.Get<Button>()!;
        按钮.Interactable = 行.展开 != null;
        // Assigned, not added, so filling the same node again replaces its old handler.
        按钮.Clicked = () => 切换容器(行.展开!);
    }

    void 切换容器(object 展开)
    {
        // Remove returns false when the row was closed, and then it is opened. Closing a parent
        // leaves its children in the set, so they come back open with it.
        if (!_展开着的.Remove(展开))
        {
            _展开着的.Add(展开);
            if (_外部角色数据 == null && 属性项.全部[0].Equals(展开)) 新手任务系统.上报(新手任务条件.查看生命来源);
        }
        刷新();
    }

    /// <summary>加零是为了不写出「-0」。</summary>
    static string 格式化(double 数值, bool 百分比) => 百分比 ? $"{Math.Round(数值 * 100, 2) + 0:0.##}%" : 数值显示工具.格式化(数值);

    static string 格式化带符号(double 数值, bool 百分比) => (数值 >= 0 ? "+" : "") + 格式化(数值, 百分比);
}
