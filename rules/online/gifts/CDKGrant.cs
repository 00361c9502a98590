/*
 * Holds one grant as the server sends it, either client rewards for the save or an entitlement
 * kept on the server.
 */
namespace 青砚山;

/// <summary>服务器给账号的一次发放。字段名是服务器的。</summary>
public sealed record CDKGrant
{
    public const string 服务端权益 = "server_entitlement";

    public bool ok { get; init; }
    /// <summary>同一个编号只发一次。</summary>
    public string? grant_id { get; init; }
    public string? grant_kind { get; init; }
    public List<CDK奖励项?>? rewards { get; init; }
    public string? rewards_hash { get; init; }
    public int grant_version { get; init; }
}
