namespace 青砚山.界面;

/// <summary>主要、次要、危险、不可用。</summary>
public enum 按钮样 { 主, 次, 危, 禁 }
