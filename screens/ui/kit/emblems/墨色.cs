namespace 青砚山.界面;

/// <summary>图形的墨色；每种从上到下由亮转深。</summary>
public enum 墨色 { 纸, 铜, 金, 朱, 玉, 青, 紫, 肤, 发, 墨, 光 }
