/*
 * Offers small helpers for building the text that gets signed.
 */
using System.Text;

namespace 青砚山;

/// <summary>拼写认证内容的共用写法。这些文本是存档格式的一部分，一个字符也不能改。</summary>
static class 认证文本
{
    public static char 数位(this bool 值) => 值 ? '1' : '0';

    /// <summary>
    /// The bit pattern avoids decimal formatting, so 1.0f is written as 1065353216 whatever the
    /// culture.
    /// </summary>
    public static int 位型(this float 值) => BitConverter.SingleToInt32Bits(值);

    public static long 位型(this double 值) => BitConverter.DoubleToInt64Bits(值);

    /// <summary>先写个数（没有列表写 -1），再逐项写。</summary>
    public static StringBuilder 添加列表<T>(this StringBuilder 文, List<T>? 列表, char 分隔, string 缺项, Action<StringBuilder, T> 添加)
    {
        // A missing list writes -1 and an empty one 0, so the two sign differently.
        文.Append(列表?.Count ?? -1).Append(分隔);
        foreach (T 项 in 列表 ?? [])
        {
            if (项 is null) 文.Append(缺项);
            else 添加(文, 项);
        }
        return 文;
    }
}
