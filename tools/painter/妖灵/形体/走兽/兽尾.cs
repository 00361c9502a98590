namespace 青砚山.画师;

public enum 兽尾 { 无, 蓬, 垂, 细, 短, 牛, 马, 鼠 }
