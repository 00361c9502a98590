namespace 青砚山.界面;

/// <summary>主要、次要、危险、不可用；素的用在纸上，一行行都有也不抢眼。</summary>
public enum 按钮样 { 主, 次, 危, 禁, 素 }
