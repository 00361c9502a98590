/*
 * Adds, removes and queries owned skills on the save record. Bad requests are logged and return
 * null or false before anything changes; successful ones alter the list first and then call 记下改动.
 * Random gains pick a catalogue entry and go through the same adding path.
 */
using Ink;

namespace 青砚山;

public sealed partial class 技能数据
{
    public static event Action? 已得到技能;

    public 存档技能类? 获取技能(int 技能ID) => 已拥有.Find(技能 => 技能.技能ID == 技能ID);

    /// <summary>第一本成为技能本身，其余是多出来的技能书。</summary>
    public 存档技能类? 添加指定技能(int 技能ID, int 添加数量)
    {
        if (添加数量 <= 0)
        {
            Log.Warning("添加指定技能失败：添加数量必须大于0，当前为{0}", 添加数量);
            return null;
        }
        if (技能名录.查找(技能ID) == null)
        {
            Log.Warning("添加指定技能失败：技能ID {0} 不存在", 技能ID);
            return null;
        }

        // Three books of an unowned skill give level 1 with 2 spares; three of an owned one give 3
        // more spares. Either branch assigns 技能.
        if (获取技能(技能ID) is { } 技能) 技能.增加技能数量(添加数量);
        else 已拥有.Add(技能 = new(技能ID, 初始等级: 1, 添加数量 - 1));

        记下改动();
        // Raised after the change is recorded, so listeners see the new list.
        已得到技能?.Invoke();
        return 技能;
    }

    public 存档技能类? 随机添加技能(品质 目标品质)
    {
        if (技能名录.随机一门(目标品质) is { } 条目) return 添加指定技能(条目.技能ID, 1);
        Log.Warning("随机添加技能失败：没有品质为 {0} 的技能", 目标品质);
        return null;
    }

    /// <summary>只拿走多出来的技能书，技能本身留着。</summary>
    public bool 删除指定技能(int 技能ID, int 删除数量)
    {
        if (删除数量 <= 0)
        {
            Log.Warning("删除指定技能失败：删除数量必须大于0，当前为{0}", 删除数量);
            return false;
        }
        if (获取技能(技能ID) is not { } 技能)
        {
            Log.Warning("删除指定技能失败：未拥有技能ID {0}", 技能ID);
            return false;
        }
        // 技能数量 leaves out the skill itself, so an owned skill with no spares cannot be reduced.
        if (技能.技能数量 < 删除数量)
        {
            Log.Warning("删除指定技能失败：技能ID {0} 的可分解数量不足，当前{1}，需{2}", 技能ID, 技能.技能数量, 删除数量);
            return false;
        }
        技能.减少技能数量(删除数量);
        记下改动();
        return true;
    }

    /// <summary>返回原有几个；带在战斗环上的编号不动。</summary>
    public int 清空所有技能()
    {
        int 数量 = 已拥有.Count;
        已拥有.Clear();
        记下改动();
        return 数量;
    }

    /// <summary>
    /// A null skill fails the pattern and gives false.
    /// </summary>
    public static bool 可从随机技能书获得(技能基类? 技能) => 技能 is { 技能ID: not 商店专属神速技能ID };

    public static bool 存在可升级技能() => 存档系统.实例?.数据?.技能.已拥有.Exists(技能 => 技能.是否可升级()) ?? false;

    /// <summary>读档后和存盘前修正不可能的等级与数量；改了就重新签名，不然下次读档会拒绝。</summary>
    public void 刷新技能文本缓存()
    {
        bool 改了 = false;
        // |= still evaluates its right side once 改了 is true, so every skill gets repaired; ||
        // would stop at the first change.
        foreach (存档技能类 技能 in 已拥有) 改了 |= 技能.修正无效存档数据();
        if (改了) 更新集合认证码();
    }
}
