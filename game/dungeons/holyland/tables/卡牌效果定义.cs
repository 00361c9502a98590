namespace 青砚山;

/// <summary>一张牌。编号写进存档；图案是牌面图片的名字，同一路的牌共用一张。</summary>
public sealed record 卡牌效果定义(int 卡牌ID, float 权重, string 图案, string 描述, Action<妖族圣地副本系统> 应用)
{
    /// <summary>这两张一选就走，选之前要问清楚。</summary>
    public const int 下一秘境 = 32, 传送阵 = 33;
}
