namespace 青砚山;

/// <summary>一处圣地：怪物有主线哪一关那么强，一共几层秘境。</summary>
public sealed record 妖族圣地难度(int 难度, string 难度名称, int 主线关卡, int 总层数, string 难度介绍);
