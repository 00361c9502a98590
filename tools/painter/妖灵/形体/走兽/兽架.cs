namespace 青砚山.画师;

/// <summary>一种姿势下身体各处在哪里。肩总在 (400, 500)，面朝左。</summary>
public readonly record struct 兽架(float 臀X, float 臀Y, float 地)
{
    const float 肩X = 400, 肩Y = 500;

    /// <summary>身子绕后脚扬起的角度。</summary>
    public float 扬 { get; init; }
    /// <summary>尾巴离开平时位置的转角。</summary>
    public float 尾角 { get; init; }
    /// <summary>颈比平时多抬多少，头多仰多少。</summary>
    public float 昂首 { get; init; }
    public float 仰 { get; init; }

    public static 兽架 立(兽骨 骨, 兽姿 姿)
    {
        float 地 = 肩Y + 骨.腿长, 坐 = 地 - 骨.臀 * 1.02f;
        return 姿 switch
        {
            兽姿.踞 => new(肩X + 骨.身长 * .66f, 坐, 地) { 尾角 = -96, 昂首 = 14 },
            兽姿.啸 => new(肩X + 骨.身长 * .66f, 坐, 地) { 尾角 = -96, 昂首 = 42, 仰 = 46 },
            兽姿.立 => new(肩X + 骨.身长 * .34f, 肩Y + 骨.身长 * .95f, 肩Y + 骨.身长 * .95f + MathF.Max(骨.腿长 * .62f, 骨.臀 * 1.9f)) { 尾角 = -58, 昂首 = 26, 仰 = 4 },
            兽姿.扑 => new(肩X + 骨.身长, 肩Y + 骨.背斜, 地) { 扬 = 骨.足 == 兽足.柱 ? 13 : 24, 尾角 = -40, 昂首 = -10, 仰 = -14 },
            _ => new(肩X + 骨.身长, 肩Y + 骨.背斜, 地),
        };
    }

    /// <summary>脊线上的一处：从肩到臀走了几分，再往前、往背上移多少。</summary>
    public 节 处(float 分, float 前, float 上, float r)
    {
        float dx = 肩X - 臀X, dy = 肩Y - 臀Y, 长 = MathF.Sqrt(dx * dx + dy * dy);
        (dx, dy) = (dx / 长, dy / 长);
        return (肩X + (臀X - 肩X) * 分 + dx * 前 - dy * 上, 肩Y + (臀Y - 肩Y) * 分 + dy * 前 + dx * 上, r);
    }
}
