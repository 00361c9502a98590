using System.Text.Json;

namespace 青砚山;

/// <summary>编号和数量照收到的样子留着：校验用的哈希就是照它算的。</summary>
public sealed record CDK奖励项(string? type, JsonElement id, JsonElement amount);
