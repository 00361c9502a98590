/*
 * Fits a list's children to its data, reusing those present and copying child 0, the template, for
 * the rest.
 */
using Ink;

namespace 青砚山;

/// <summary>列表的第一个孩子是藏着的样板，每一项照它做一个。</summary>
public static class 样板列表
{
    /// <summary>原有的接着用，滚到的地方和选中的都不变。页面也许在这一下里关掉了，就不用再填。</summary>
    public static void 铺开<T>(this Node 列表, IReadOnlyList<T> 各项, Action<Node, T> 填写)
    {
        if (列表.Destroyed) return;
        // Keeps the template plus one child for each item; the copy allows destroying while
        // looping.
        foreach (Node 多的 in 列表.Children.Skip(各项.Count + 1).ToArray()) 多的.Destroy();
        for (int i = 0; i < 各项.Count; i++)
            填写(列表.Children.ElementAtOrDefault(i + 1) ?? 列表.Children[0].Copy(列表), 各项[i]);
    }
}
