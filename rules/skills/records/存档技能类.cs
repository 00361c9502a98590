/*
 * Stores an owned skill as bare numbers and fetches its behaviour from 技能表 on each call, so an ID
 * with no loaded skill yields null or placeholder text.
 */
namespace 青砚山;

/// <summary>一个已拥有的技能：等级，和多出来的技能书。</summary>
public sealed partial class 存档技能类
{
    public 存档技能类() { }

    public 存档技能类(int 技能ID, int 初始等级, int 初始数量) =>
        (this.技能ID, 技能等级, 技能数量) = (技能ID, 初始等级, 初始数量);

    public int 技能ID { get; set; }
    public int 技能等级 { get; set; }
    public int 技能数量 { get; set; }

    public 技能基类? 获取技能() => 技能表.查找(技能ID);

    public string 获取技能名称() => 获取技能()?.技能名称 ?? "未知技能";

    public string 获取技能描述() => 获取技能()?.获取完整技能描述(技能等级) ?? "未知技能描述";
}
