namespace 青砚山.界面;

/// <summary>字的衬底：纸上不衬，漆面上衬影，画面上衬边。</summary>
public enum 衬 { 无, 影, 边 }
