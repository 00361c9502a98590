/*
 * Builds the panels listed in Panels.All at two window heights and checks that they are wired up
 * and their text fits. 个个都好 creates one panel at a time, steps a frame, lets 查 collect the
 * findings and destroys it, then adds suspicious log lines. 写坏的字 is public because the random
 * pressing test uses it on the live screen too.
 */
using System.Numerics;
using System.Reflection;
using Ink;

namespace 青砚山.检查;

/// <summary>每一个面板文件都搭得起来：名字都认得，节点都接上，字写得下，也不写到框外。</summary>
public sealed class 面板检查 : IDisposable
{
    /// <summary>字不能伸出这些底。</summary>
    static readonly string[] 托字的底 = ["面板", "宣纸", "题匾", "凹槽", "漆条", "墨条", "小红牌", "主按钮", "次按钮", "危按钮", "页签", "输入框", "下拉框", "朱印"];

    readonly 界面环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    [Theory]
    [InlineData(720, 1560)]
    [InlineData(720, 1080)]
    public void 个个都好(float 宽, float 高)
    {
        Screen.Size = new(宽, 高);
        List<string> 毛病 = [];
        foreach (string 路径 in Panels.All)
        {
            Node? 面板 = Panels.Instantiate(路径, UI管理器.UI场景!);
            环境.游戏.Step();
            // A panel may remove itself in its first frame; there is nothing left to check then.
            if (!面板.IsAlive()) continue;
            毛病.AddRange(查(面板).Select(病 => $"{路径}: {病}"));
            面板.Destroy();
        }
        毛病.AddRange(环境.游戏.Log.Where(static 行 => 行.StartsWith("预制体/") || 行.StartsWith("Missing")));
        Assert.True(毛病.Count == 0, string.Join("\n", 毛病));
    }

    static IEnumerable<string> 查(Node 面板)
    {
        foreach (Behaviour 部件 in 面板.GetAllBelow<Behaviour>())
        {
            // Reported are public writable properties that hold a node or component, are declared
            // non-nullable and are still null. Inherited ones are not looked at.
            foreach (string 名 in 没接上的(部件)) yield return $"{部件} 的 {名} 没有接上";
            if (部件 is Skin 皮肤 && !Skins.Has(皮肤.Look)) yield return $"{部件}：没有叫「{皮肤.Look}」的画法";
        }
        foreach (string 病 in 写坏的字(面板)) yield return 病;
    }

    /// <summary>玩家正看着的字里，写不下的和伸出底外的。</summary>
    public static IEnumerable<string> 写坏的字(Node 画面)
    {
        foreach (Text 字 in 画面.GetAllBelow<Text>())
        {
            // Clipped text is left out, since being cut is what it is set up for.
            if (字 is not { Shown: true, Clip: false, Value.Length: > 0 }) continue;
            if (字.CutOff) yield return $"{字}：「{字.Value}」写不下";
            if (托着它的(字.Node.Parent) is { } 底 && !在里面(字, 底)) yield return $"{字}：「{字.Value}」伸出了 {底.Path}";
        }
    }

    /// <summary>说好了不会空的属性，却是空的。</summary>
    static IEnumerable<string> 没接上的(Behaviour 部件) =>
        from 属性 in 部件.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
        where 属性.CanWrite && (属性.PropertyType == typeof(Node) || 属性.PropertyType.IsSubclassOf(typeof(Behaviour)))
        where new NullabilityInfoContext().Create(属性).ReadState == NullabilityState.NotNull && 属性.GetValue(部件) == null
        select 属性.Name;

    /// <summary>列表里滚出去的不算伸出。</summary>
    static Node? 托着它的(Node? 节点)
    {
        while (节点 != null && !托字的底.Contains(节点.Get<Skin>()?.Look)) 节点 = 节点.Get<Mask>() == null ? 节点.Parent : null;
        // The nearest listed skin wins, even on a node that also has a Mask. Null means that a
        // Mask or the top of the tree came first, and the text is then not checked.
        return 节点;
    }

    /// <summary>只看写着字的那一块：放字的地方可以更大。</summary>
    static bool 在里面(Text 字, Node 底)
    {
        Vector2 地方 = 字.Node.Size, 大小 = Vector2.Min(字.PreferredSize(地方.X), 地方), 余 = 地方 - 大小;
        Vector2 角 = 字.Node.Corner + new Vector2(余.X * (int)字.Align / 2, 余.Y * (2 - (int)字.VerticalAlign) / 2);
        // Both corners are moved into the base's coordinates, the first measured from its lower
        // left and the second from its upper right. On a base 100 wide, text ending at 102 gives
        // 2, which is over the tolerance of 1.
        Vector2 左下 = 底.ToLocal(字.Node.ToWorld(角)) - 底.Corner, 右上 = 底.ToLocal(字.Node.ToWorld(角 + 大小)) - 底.Corner - 底.Size;
        return Math.Min(左下.X, 左下.Y) >= -1 && Math.Max(右上.X, 右上.Y) <= 1;
    }
}
