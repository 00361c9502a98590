/*
 * Lets the player pick a battle slot for one skill. 初始化 walks the slots, shows what each holds and
 * enables those that take this kind of skill. A press goes through 更换到格子, which on success
 * refreshes the open list and closes the panel.
 */
using Ink;

namespace 青砚山;

/// <summary>把一门技能放进战斗环：点一格就放下，原来在别格的就换位置。</summary>
public sealed class 更换技能脚本 : Behaviour
{
    int 要更换的技能;

    public Node 技能格子面板 { get; set; } = null!;
    public Image 技能图标 { get; set; } = null!;
    public Text 技能名称文本 { get; set; } = null!;

    public static void 打开(int 技能ID) =>
        UI管理器.创建点击关闭面板("预制体/技能/技能更换总面板")?.Get<更换技能脚本>()?.初始化(技能ID);

    public void 初始化(int 技能ID)
    {
        if (技能表.查找(要更换的技能 = 技能ID) is not { } 技能) return;
        技能图标.Sprite = 游戏图标.获取技能图标(技能);
        技能名称文本.Value = 技能.技能名称;
        foreach (技能格 格子 in 技能格子面板.GetAllBelow<技能格>())
        {
            // The node name is the slot number, so a slot named with anything but an integer
            // throws here.
            int 格子编号 = int.Parse(格子.Node.Name);
            bool 放得下 = 游戏数据.获取技能栏下标(格子编号, 技能.是否是特殊技能) >= 0;
            格子.显示(技能表.查找(快捷_存档.存档.获取携带技能(格子编号)));
            格子.冷却进度 = 放得下 ? 0 : 1;
            Button 按钮 = 格子.Node.Get<Button>()!;
            按钮.Interactable = 放得下;
            按钮.ClickedDisabled = () => UI管理器.文本提示(技能.是否是特殊技能 ? "特殊技能只放最上和最下两格" : "最上和最下两格只放特殊技能");
            按钮.Clicked = () => 更换到格子(格子编号);
        }
    }

    void 更换到格子(int 格子编号)
    {
        // A refused placement leaves the panel open and the list untouched.
        if (技能表.查找(要更换的技能) is not { } 技能 || !快捷_存档.存档.携带技能(技能, 格子编号)) return;
        技能列表面板.刷新打开的列表();
        点击关闭.关上(Node);
    }
}
