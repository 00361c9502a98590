/*
 * Puts a dot on a button's corner, creating it the first time it must be lit and afterwards just
 * switching it on or off.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>按钮右上角的红点。</summary>
public static class 红点UI工具
{
    /// <summary>亮起来时招呼几下，以后静静地在那里：到了后来，满屏的红点都在跳就谁也不显眼了。</summary>
    const int 招呼几下 = 3;

    /// <summary>头一次要亮才装上。</summary>
    /// <param name="轻">可做可不做的：暗金色，也不招呼。</param>
    public static void 显示(Node 按钮, bool 亮, float 尺寸 = 40, Vector2? 偏移 = null, bool 轻 = false)
    {
        Node? 红点 = 亮 ? 获取或创建(按钮, 尺寸, 偏移 ?? new(-6, -6), 轻) : 按钮.Find("红点");
        红点?.Active = 亮;
    }

    static Node 获取或创建(Node 按钮, float 尺寸, Vector2 偏移, bool 轻)
    {
        // An existing dot is returned unchanged, so size, offset and 轻 count only on the first
        // call.
        if (按钮.Find("红点") is { } 已有) return 已有;
        var 红点 = new Node("红点", 按钮);
        红点.Anchor(1, 1);
        (红点.Position, 红点.Size) = (偏移, new(尺寸));
        // The dot lets clicks through to the button under it.
        Skin 图 = 红点.Add<Skin>();
        (图.Look, 图.CatchesInput) = (轻 ? "金点" : "红点", false);
        if (!轻) 红点.Add<呼吸效果>().几下 = 招呼几下;
        return 红点;
    }
}
