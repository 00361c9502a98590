namespace 青砚山.画师;

/// <summary>一门技能的属性，决定图的底色。</summary>
public enum 技能属性 { 刃, 火, 冰, 水, 雷, 风, 土, 木, 毒, 血, 影, 光 }
