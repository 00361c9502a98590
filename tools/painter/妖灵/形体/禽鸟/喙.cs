namespace 青砚山.画师;

public enum 喙 { 短, 长, 钩 }
