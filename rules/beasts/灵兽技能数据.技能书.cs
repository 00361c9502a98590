/*
 * Keeps the owned skill books as one record per skill id: adding creates a missing record,
 * removing drops it at zero, and successful changes end in 记下改动.
 */
using Ink;

namespace 青砚山;

public sealed partial class 灵兽技能数据
{
    public 存档灵兽技能类? 获取技能书(int 技能ID) => 已拥有.Find(书 => 书.技能ID == 技能ID);

    /// <summary>返回这种书的记录；没有这种技能或数量不对时为空。</summary>
    public 存档灵兽技能类? 添加灵兽技能书(int 技能ID, int 数量)
    {
        if (数量 <= 0 || 灵兽技能名录.根据ID获得技能数据(技能ID) == null)
        {
            Log.Warning(数量 <= 0 ? $"添加灵兽技能书失败：数量必须大于0，当前为{数量}" : $"添加灵兽技能书失败：技能ID {技能ID} 不存在");
            return null;
        }
        存档灵兽技能类? 书 = 获取技能书(技能ID);
        if (书 == null) 已拥有.Add(书 = new() { 技能ID = 技能ID });
        书.技能数量 = 战斗数值.饱和相加(书.技能数量, 数量);
        记下改动();
        return 书;
    }

    public 存档灵兽技能类? 随机添加灵兽技能书(灵兽技能品质 目标品质)
    {
        灵兽技能基类[] 候选 = [.. 灵兽技能名录.全部.Where(技能 => 技能.技能品质 == 目标品质)];
        // 候选 must hold at least one skill of this quality, because the index is drawn from its
        // length.
        return 添加灵兽技能书(候选[Dice.Rules.Int(0, 候选.Length)].技能ID, 1);
    }

    /// <summary>不够就一本也不动。</summary>
    public bool 删除灵兽技能书(int 技能ID, int 数量)
    {
        if (数量 <= 0 || 获取技能书(技能ID) is not { } 书 || 书.技能数量 < 数量) return false;
        书.技能数量 -= 数量;
        // With 3 books, removing 3 deletes the record, while asking for 4 has already returned
        // false above.
        if (书.技能数量 == 0) 已拥有.Remove(书);
        记下改动();
        return true;
    }

    /// <summary>返回清掉了几种。</summary>
    public int 清空所有灵兽技能书()
    {
        int 几种 = 已拥有.Count;
        已拥有.Clear();
        记下改动();
        return 几种;
    }
}
