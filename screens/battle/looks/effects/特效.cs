/*
 * Places effect prefabs in the world and removes them when their time is up. 冒出 goes through 放,
 * which names the node by 短名; 冒出 looks for that same name to avoid a second copy on one body.
 * OnUpdate counts 已过 and destroys the node once a positive 秒数 is reached.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>一场特效，是「预制体/特效」里的一个文件。演完自己消失。</summary>
public sealed class 特效 : Behaviour
{
    public const string 文件夹 = "预制体/特效/";

    /// <summary>所有特效的名字。</summary>
    public static IReadOnlyList<string> 全部 { get; } =
        [.. Panels.All.Where(static 路径 => 路径.StartsWith(文件夹, StringComparison.Ordinal)).Select(static 路径 => 路径[文件夹.Length..])];

    float 已过;

    /// <summary>演多久；零：一直留着。</summary>
    public float 秒数 { get; set; }

    /// <summary>它照在别处的颜色：剑光、敌人身上。</summary>
    public SKColorF 光色 { get; set; } = SKColors.White;

    /// <summary>在世界里的一点开演；文件里写的位置是离这一点多远。</summary>
    public static Node? 放(string 名称, Node 上级, Vector2 处)
    {
        if (Panels.Instantiate(文件夹 + 名称, 上级) is not { } 节点) return null;
        节点.Name = 短名(名称);
        // Read before WorldPosition overwrites it, then added back in the parent's own units.
        Vector2 偏移 = 节点.Position;
        节点.WorldPosition = 处;
        节点.Position += 偏移;
        return 节点;
    }

    /// <summary>从谁身上冒出来，跟着他走；同一种还没散，就不再添。</summary>
    public static void 冒出(string 名称, Node 谁, float 多高, float 放大 = 1)
    {
        if (!战斗画面.有人看 || 谁.Find(短名(名称)) != null) return;
        if (放(名称, 谁, 谁.ToWorld(new(0, 谁.Size.Y * 多高))) is { } 节点) 节点.Scale = new(放大);
    }

    /// <summary>
    /// "加身/护盾" gives "护盾"; without a slash LastIndexOf is -1 and the whole name stays.
    /// </summary>
    static string 短名(string 名称) => 名称[(名称.LastIndexOf('/') + 1)..];

    protected override void OnUpdate()
    {
        已过 += (float)Clock.Delta;
        if (秒数 > 0 && 已过 >= 秒数) Node.Destroy();
    }
}
