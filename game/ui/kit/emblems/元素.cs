namespace 青砚山.界面;

/// <summary>技能和物品的属性，决定印字的颜色和底纹。</summary>
public enum 元素 { 刃, 火, 冰, 水, 雷, 风, 土, 木, 毒, 血, 影, 光 }
