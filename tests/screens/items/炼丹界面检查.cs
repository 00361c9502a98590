/*
 * Brews one kind of pill from the menu to the achievement panel, and checks after each step that
 * stock, experience and row texts agree. Material is stocked so that one row can be made and its
 * neighbour cannot.
 */
using Ink;
using static 青砚山.物品编号;

namespace 青砚山.检查;

/// <summary>像玩家那样从菜单进去，炼几枚丹。</summary>
public sealed class 炼丹界面检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    static string 文(Node 节点, string 路径) => 节点.Find<Text>(路径)!.Value;

    [Fact]
    public void 炼三炉地魄丹()
    {
        环境.存档.通关到(150);
        foreach (int 材料 in (int[])[凝露花, 厚土参]) 快捷_物品.添加物品(材料, 10);
        快捷_物品.添加物品(强化石, 5000);
        快捷_货币.铜币 = 100_000_000;

        环境.从菜单打开("合成按钮");
        物品合成UI 界面 = Scene.Find<物品合成UI>()!;
        Assert.Equal("当前经验：0/5", 界面.炼丹经验文本.Value);
        // The first child of the container is left out, so 行[1] is the third child.
        Node[] 行 = [.. 界面.内容容器.Children.Skip(1)];
        Assert.Equal((31, "材料不足", "可做3份"), (行.Length, 文(行[0], "可做文本"), 文(行[1], "可做文本")));

        环境.按(行[1].Find("炼制按钮")!);
        合成详情面板 详情 = Scene.Find<合成详情面板>()!;
        详情.数量控制.数量滑动条.Value = 3;
        Assert.Equal(("3", "/ 3"), (详情.数量控制.数量输入框.Value, 详情.数量控制.上限文本.Value));
        环境.按(详情.炼制按钮.Node);
        环境.经过(0.1);
        // Three pills take the herb from 10 to 1, three per pill, which is why the row offered
        // three portions.
        Assert.Equal((3, 3, 1), (快捷_物品.获取物品数量(地魄丹), 快捷_丹药.获取炼丹经验(), 快捷_物品.获取物品数量(凝露花)));
        Assert.Equal(("当前经验：3/5", "材料不足"), (界面.炼丹经验文本.Value, 文(行[1], "可做文本")));

        环境.按(界面.炼丹造化.Node);
        Node 地魄 = Scene.Find<炼丹造化面板UI>()!.内容容器.Children[2];
        // Progress is capped at each tier's goal: three brews read 1/1 in the first tier and 3/10
        // in the next.
        Assert.Equal(("炼制1次（1/1）", "炼制10次（3/10）"), (文(地魄, "各档/炼制1次/炼制次数文本"), 文(地魄, "各档/炼制10次/炼制次数文本")));
        Assert.Empty(环境.游戏.Errors);
        存档核对.完好();
    }
}
