/*
 * Checks the battle ring under different window shapes. One test plays the same 20 seconds in a
 * tall and a wide window and compares both sides' life and the hero's position; the other lists
 * the ring's visible pieces and looks for overlapping pairs.
 */
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山.检查;

/// <summary>战斗环随窗口扁下来：打法不变，也不碰着旁边的东西。</summary>
public class 战斗环检查
{
    [Fact]
    public void 在哪个窗口里都打得一样()
    {
        Assert.Equal(打一阵(new(720, 1560)), 打一阵(new(1920, 1010)));

        static (long, long, Vector2) 打一阵(Vector2 窗口)
        {
            using var 环境 = new 界面环境();
            Screen.Size = 窗口;
            环境.经过(20);
            return (环境.战场.敌人脚本.数据.当前生命, 环境.战场.角色脚本.数据.当前生命, 环境.战场.人物移动脚本.Node.Position);
        }
    }

    [Theory]
    [InlineData(720, 1560)]
    [InlineData(720, 1280)]
    [InlineData(720, 1080)]
    public void 格子_按钮_血条_新手任务互不相碰(float 宽, float 高)
    {
        using var 环境 = new 界面环境();
        Screen.Size = new(宽, 高);
        环境.经过(0.5);
        Node 界面 = UI管理器.UI场景!;
        Node[] 各样 = [
            .. 环境.战场.人物移动脚本.技能格子预制体.GetAllBelow<技能格>().SelectMany(static 格 => new[] { 格.技能图标.Node, 格.技能名称文本.Node }),
            .. 界面.Find("中层/按钮")!.Children.SelectMany(static 钮 => new[] { 钮, 钮.Find("文本")! }),
            .. 界面.GetAllBelow<生命条>().Select(static 条 => 条.Node),
            .. Scene.Find<新手任务面板>()!.任务面板.Children,
            界面.Find(界面环境.底栏 + "3/图标")!, 界面.Find("中层/关卡/怪物名称文本")!];
        // Each pair is tested once. Siblings are skipped, and so is a child listed after its
        // parent, since a label may lie on its own button.
        IEnumerable<string> 相碰 = from 甲 in Enumerable.Range(0, 各样.Length) from 乙 in Enumerable.Range(甲 + 1, 各样.Length - 甲 - 1)
            where 各样[甲].Parent != 各样[乙].Parent && 各样[乙].Parent != 各样[甲] && 看得见的(各样[甲]).IntersectsWith(看得见的(各样[乙]))
            select $"{各样[甲].Path} × {各样[乙].Path}";
        Assert.Empty(相碰);

        // 字只算有笔画的那一块
        static SKRect 看得见的(Node 节点)
        {
            // A text node's box can be larger than its words, so text is measured by its preferred
            // width and font size, centred in the node.
            Vector2 大小 = 节点.Get<Text>() is { } 字 ? new(字.PreferredSize(float.PositiveInfinity).X, 字.FontSize) : 节点.Size;
            Vector2 心 = 节点.Corner + (节点.Size / 2), 左下 = 节点.ToWorld(心 - (大小 / 2)), 右上 = 节点.ToWorld(心 + (大小 / 2));
            return new(左下.X, 左下.Y, 右上.X, 右上.Y);
        }
    }
}
