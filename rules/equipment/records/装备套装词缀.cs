namespace 青砚山;

/// <summary>装备属于哪一套、第几阶。</summary>
public record struct 装备套装词缀(套装类型 套装类型, int 套装阶级);
