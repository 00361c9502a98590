/*
 * Lets skills act on the running fight through 战斗角色.现场 without knowing the class behind it.
 */
namespace 青砚山;

/// <summary>技能对正在打的这一场还能做的事；由战斗管理器担当，绑定主角时交给他。</summary>
public interface 战斗现场
{
    bool 当前敌人是否Boss { get; }
    bool 仙品溢出连斩进行中 { get; }

    /// <summary>溢出的伤害接着打后面的敌人，每次降低一些，直到有一个没死。</summary>
    void 启动仙品溢出连斩(long 初始溢出伤害, float 每次降低比例, float 最低伤害系数, int 最大连斩次数);

    /// <summary>主角往前跳几格，经过的每一格都触发。</summary>
    void 瞬移并触发经过格子固定(int 格子数);
}
