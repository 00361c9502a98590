namespace 青砚山.画师;

/// <summary>走、蹲坐、人立、扑跃、仰天长啸。</summary>
public enum 兽姿 { 走, 踞, 立, 扑, 啸 }
