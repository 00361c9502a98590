/*
 * Finds owned skills and adds copies. A valid add changes the list, marks its code stale, flags
 * the save as changed and then checks the achievement; a bad count or unknown number changes
 * nothing and returns null.
 */
using Ink;

namespace 青砚山;

public sealed partial class 技能数据
{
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

        // Three copies of an owned skill add 3 to its count; three of a new one give the skill
        // itself and a count of 2.
        if (获取技能(技能ID) is { } 技能) 技能.增加技能数量(添加数量);
        else 已拥有.Add(技能 = new(技能ID, 初始等级: 1, 添加数量 - 1));

        // Has to follow the change: otherwise the stored code still belongs to the old list and
        // the integrity check fails.
        更新集合认证码();
        快捷_存档.标记数据变动();
        上层接口.检查成就(成就条件类型.拥有所有技能品质);
        return 技能;
    }

    /// <summary>读档后和存盘前修正不可能的等级与数量。</summary>
    public void 刷新技能文本缓存() => 已拥有.ForEach(技能 => 技能.修正无效存档数据());
}
