/*
 * Manages a child node named “红点” on a button. 显示 looks it up by name and has 获取或创建 build it when
 * first lit, while 设置 only switches a dot the caller already holds.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>按钮右上角的红点。</summary>
public static class 红点UI工具
{
    /// <summary>取按钮上的红点，没有就装一个；先藏着。</summary>
    public static Node? 获取或创建(Node? 父节点, float 尺寸, Vector2? 偏移 = null)
    {
        if (!父节点.IsAlive()) return null;
        // Finding it by name keeps repeated calls from stacking dots, but each call lays the dot
        // out again and hides it.
        Node 红点 = 父节点.Find("红点") ?? new Node("红点", 父节点);
        红点.Anchor(1, 1);
        红点.Position = 偏移 ?? new(-6, -6);
        红点.Size = new(尺寸);
        Skin 图 = 红点.GetOrAdd<Skin>();
        (图.Look, 图.CatchesInput) = ("红点", false);
        红点.GetOrAdd<呼吸效果>();
        红点.Active = false;
        return 红点;
    }

    /// <summary>头一次要亮才装上。</summary>
    public static void 显示(Node 按钮, bool 亮, float 尺寸 = 40, Vector2? 偏移 = null)
    {
        Node? 红点 = 按钮.Find("红点");
        // An existing dot skips creation, so a different size or offset passed later has no effect
        // on it.
        if (亮) 红点 ??= 获取或创建(按钮, 尺寸, 偏移);
        红点?.Active = 亮;
    }

    public static void 设置(Node? 红点, bool 显示)
    {
        if (红点.IsAlive()) 红点.Active = 显示;
    }
}
