namespace 青砚山;

/// <summary>灯下的一张牌写什么、画什么，选了它做什么。</summary>
public sealed record 牌面(string 标题, string 说明, string 图, Action 选它);
