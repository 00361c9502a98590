/*
 * Keeps the current run and authenticates its JSON; no run is valid, otherwise difficulty and
 * floor must be in range.
 */
using System.Text.Json;

namespace 青砚山;

/// <summary>正在走的一趟妖族圣地。</summary>
public sealed class 妖族圣地存档数据() : 数据认证记录(认证标签.妖族圣地)
{
    /// <summary>没有进圣地时为空。</summary>
    public 妖族圣地副本系统? 副本 { get; set; }

    public override string 生成认证内容() => JsonSerializer.Serialize(副本, 存档Json.紧凑格式);

    public override bool 验证数据结构() => 副本 is null or { 当前难度: >= 1 and <= 成就存档数据.妖族圣地难度数, 当前层数: >= 1 };
}
