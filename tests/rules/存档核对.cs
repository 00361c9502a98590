/*
 * Writes the tree to JSON, reads it back and compares the two texts, then runs validation and the
 * equipment check on the copy.
 */
using System.Text;

namespace 青砚山.检查;

/// <summary>任何操作之后都可以问：数据树每一块的认证码是否有效，存下再读回是否分毫不差。</summary>
static class 存档核对
{
    public static void 完好() => 完好(存档系统.实例!.数据!);

    public static void 完好(游戏数据 树)
    {
        byte[] 存下 = 存档Json.写出(树);
        游戏数据 读回 = 存档Json.读入(存下)!;

        Assert.Equal(Encoding.UTF8.GetString(存下), Encoding.UTF8.GetString(存档Json.写出(读回)));
        Assert.Null(存档系统.规范化并校验(读回, 样例存档.今天, out _));
        Assert.True(读回.装备.验证集合完整性());
    }
}
