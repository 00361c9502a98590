namespace 青砚山;

public static partial class VIP
{
    /// <summary>离线收益最多攒这么久。</summary>
    public static long 获取最大离线秒数() => VIP等级 switch { 1 => 4, 2 => 8, 3 => 10, _ => 12 } * 3600;
}
