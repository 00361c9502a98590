/*
 * Accepts an activity list only for this channel, with at most 20 entries, all of them 有效 and with
 * distinct ids; 检查内容 returns null when it is accepted.
 */
namespace 青砚山;

/// <summary>商店渠道正在办的活动。有一项不对，整份都不用。</summary>
public sealed record 渠道活动配置 : 远程配置
{
    const int 最大返回活动数 = 20;

    public string? channel { get; init; }
    public List<渠道活动数据?>? activities { get; init; }

    protected override string? 检查内容() =>
        channel == 渠道存储.渠道标识 && activities is { Count: <= 最大返回活动数 }
        && activities.All(static 活动 => 活动 is { 有效: true }) && activities.互不重复(static 活动 => 活动!.id)
            ? null : "活动列表无效";
}
