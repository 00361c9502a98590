using Ink;

namespace 青砚山;

public sealed partial class 物品格
{
    /// <summary>放一种物品，点开看详情；从背包点开的还能使用。没有数量的不写。</summary>
    public void 显示物品(物品类 物品, long? 数量 = null, bool 从背包 = false) =>
        显示(游戏图标.获取物品图标(物品.id), 游戏图标.获取品质背景(物品.品质), 物品.名称, 综合数据管理.返回品质字体颜色(物品.品质),
            数量 is { } 有 ? 数值显示工具.格式化(有) : "", 按下: () => 物品详细面板.打开(物品, 从背包));
}
