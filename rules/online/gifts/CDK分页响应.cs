namespace 青砚山;

/// <summary>一页还没确认的，或者从前领过的发放。</summary>
sealed record CDK分页响应(bool ok, List<CDKGrant?>? items, bool has_more, string? next_cursor);
