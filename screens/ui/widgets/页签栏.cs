/*
 * Runs an action when a toggle goes on; the version for a bar passes each child's position,
 * counted from 0.
 */
using Ink;

namespace 青砚山;

public static class 页签栏
{
    /// <summary>放下时什么也不做。</summary>
    public static void 打开时(this Toggle 页签, Action 做) => 页签.Changed = 打开 =>
    {
        if (打开) 做();
    };

    /// <summary>一排页签，打开第几个就做什么。</summary>
    public static void 打开时(this Node 栏, Action<int> 做)
    {
        foreach ((int 第几个, Node 页签) in 栏.Children.Index()) 页签.Get<Toggle>()!.打开时(() => 做(第几个));
    }
}
