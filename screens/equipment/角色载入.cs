/*
 * Fills the six equipment slots of the character page and rebuilds them when 装备改动 reports a change
 * in the equipment data. Each rebuild stores the worn ID per slot and the set index, which the
 * next rebuild compares against to decide which cards flash.
 */
using Ink;

namespace 青砚山;

/// <summary>角色页：身上的六件，点一件看详情。换上新的一件，它闪一闪。</summary>
public sealed class 角色载入 : Behaviour
{
    static readonly (string 槽位, 装备类型 部位)[] 装备槽位 = [
        ("头盔栏", 装备类型.头盔), ("衣服栏", 装备类型.衣服), ("武器栏", 装备类型.武器),
        ("鞋子栏", 装备类型.鞋子), ("戒指栏", 装备类型.戒指), ("项链栏", 装备类型.项链)];

    readonly Dictionary<装备类型, string?> 穿着 = [];
    int 套索引 = -1;
    改动哨 装备改动;

    public Button 分解设置按钮 { get; set; } = null!;
    public Button 人物属性 { get; set; } = null!;

    protected override void OnFirstFrame()
    {
        人物属性.Clicked = static () => 角色属性面板控制器.打开();
        分解设置按钮.Clicked = 装备分解面板.打开;
    }

    protected override void OnUpdate()
    {
        if (装备改动.变了(快捷_装备.当前数据)) 装备初始化();
    }

    void 装备初始化()
    {
        int 现在的套 = 快捷_装备.当前数据?.当前使用的装备套索引 ?? -1;
        foreach ((string 槽位, 装备类型 部位) in 装备槽位)
        {
            Node 槽 = Node.Find(槽位)!;
            装备卡 卡 = 槽.GetBelow<装备卡>()!;
            装备实例? 件 = 快捷_装备.获取装备By类型(部位);
            槽.Find("空位")!.Active = 件 == null;
            卡.Node.Active = 件 != null;
            if (件 != null)
            {
                卡.显示(件);
                卡.Node.Get<Button>()!.Clicked = () => 显示装备属性面板.打开(件.装备ID);
                // Flashes only for a swap inside the same set, since switching sets changes many
                // slots at once. The set test comes first: while 套索引 is still -1, a real index
                // fails it and 穿着 is not read before it has entries.
                if (现在的套 == 套索引 && 穿着[部位] != 件.装备ID) 闪烁.闪(卡.Node);
            }
            穿着[部位] = 件?.装备ID;
        }
        套索引 = 现在的套;
    }
}
