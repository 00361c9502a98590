/*
 * Builds the fighter's skill instances from carried IDs and the owned list, then serves them by
 * ring position. 初始化战斗技能 replaces both arrays, so countdowns start afresh.
 */
namespace 青砚山;

/// <summary>带进战斗环的技能：十格里第一和第六格是特殊技能，其余八格是普通技能。</summary>
public sealed partial class 战斗角色
{
    战斗技能实例?[] 普通技能槽 = new 战斗技能实例?[游戏数据.普通技能格数];
    战斗技能实例?[] 特殊技能槽 = new 战斗技能实例?[游戏数据.特殊技能格数];

    /// <summary>没有拥有的编号留成空格。</summary>
    public void 初始化战斗技能(技能数据 技能数据源, IReadOnlyList<int> 普通技能ID, IReadOnlyList<int> 特殊技能ID)
    {
        普通技能槽 = 初始化技能槽数组(普通技能ID, 游戏数据.普通技能格数);
        特殊技能槽 = 初始化技能槽数组(特殊技能ID, 游戏数据.特殊技能格数);

        战斗技能实例?[] 初始化技能槽数组(IReadOnlyList<int> 编号, int 格数) =>
            [.. Enumerable.Range(0, 格数).Select(格 => 创建战斗技能实例(编号.ElementAtOrDefault(格)))];

        // A short ID list supplies 0, which no owned skill matches, so the slot stays null. An
        // owned skill that 技能表 cannot find does the same.
        战斗技能实例? 创建战斗技能实例(int 技能ID) =>
            技能数据源.获取技能(技能ID) is { } 拥有 && 拥有.获取技能() is { } 技能
                ? new(技能, 拥有.技能等级)
                : null;
    }

    /// <summary>第几格从零数起。</summary>
    public 战斗技能实例? 获取格子技能(int 格子索引) => 格子索引 switch
    {
        0 => 特殊技能槽[0],
        >= 1 and <= 4 => 普通技能槽[格子索引 - 1],
        5 => 特殊技能槽[1],
        >= 6 and <= 9 => 普通技能槽[格子索引 - 2],
        _ => null,
    };

    /// <summary>
    /// Special skills come first, then normal ones; OfType drops the empty slots.
    /// </summary>
    public IEnumerable<战斗技能实例> 获取全部装备技能() => 特殊技能槽.Concat(普通技能槽).OfType<战斗技能实例>();

    public int 获取普通技能空位数量() => 普通技能槽.Count(技能 => 技能 is null);
}
