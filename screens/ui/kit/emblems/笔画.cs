namespace 青砚山.界面;

/// <summary>一笔：线宽为 0 是填色，否则是勾线。坐标在 100 × 100 的格里。</summary>
public readonly record struct 笔画(墨色 色, string 路径, float 线宽 = 0);
