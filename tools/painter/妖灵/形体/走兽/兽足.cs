namespace 青砚山.画师;

public enum 兽足 { 爪, 蹄, 柱 }
