using Ink;

namespace 青砚山;

/// <summary>把一串奖励一格格摆在自己下面，第一格是藏着的样板。</summary>
public sealed class 奖励格组 : Behaviour
{
    public void 显示(IEnumerable<奖励数据> 奖励列表) => Node.铺开([.. 奖励列表], static (格, 数据) => 奖励脚本.填充奖励格子(格.Get<物品按钮>()!, 数据));

    public 物品按钮 添加() => Node.Children[0].Copy(Node).Get<物品按钮>()!;
}
