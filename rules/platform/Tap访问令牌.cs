namespace 青砚山;

/// <summary>商店平台的访问令牌，游戏只转交给自家服务器。</summary>
public sealed record Tap访问令牌(string kid, string macKey, string macAlgorithm);
