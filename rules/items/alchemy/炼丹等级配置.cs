namespace 青砚山;

/// <summary>炼丹的一级：经验攒到多少，铜币与异宝碎片的收益各加多少。</summary>
public sealed record 炼丹等级配置(int 等级, int 经验, float 铜币加成, float 异宝碎片加成);
