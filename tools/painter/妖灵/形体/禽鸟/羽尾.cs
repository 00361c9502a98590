namespace 青砚山.画师;

public enum 羽尾 { 扇, 长, 凤 }
