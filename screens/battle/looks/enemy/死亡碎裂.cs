/*
 * Breaks an image into 126 triangles, 7 by 9 cells with two each, and flies them apart. OnShown
 * empties 碎片 and resets the time; the next Change cuts the quad through 切开 and keeps the pieces,
 * so later repaints move the same ones. OnUpdate drives the fade and the repaint on a beat; 飞
 * works out a piece from its starting shape and 已过, not from the last frame.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>图像碎成一片片三角，飞散、翻转、落下、淡去。关着的时候什么也不做。</summary>
public sealed class 死亡碎裂 : Behaviour, IMeshEffect
{
    const int 死亡碎裂横向切片数 = 7, 死亡碎裂纵向切片数 = 9;
    const float 死亡碎裂不规则度 = 0.38f, 死亡碎裂爆散强度 = 520, 死亡碎裂下坠强度 = 900, 死亡碎裂旋转强度 = 240, 死亡碎裂缩放终值 = 0.55f;

    readonly record struct 死亡碎片数据(Vertex 甲, Vertex 乙, Vertex 丙, Vector2 初速度, float 角速度, float 延迟)
    {
        public Vector2 心 => (甲.Position + 乙.Position + 丙.Position) / 3;
    }

    readonly List<死亡碎片数据> 碎片 = [];
    float 已过;

    Image 图像 => Node.Get<Image>()!;

    protected override void OnShown()
    {
        碎片.Clear();
        已过 = 0;
    }

    protected override void OnUpdate()
    {
        已过 += (float)Clock.Delta;
        if (!Clock.Beat) return;
        // The eased input stays at or below 0 for the first 45% of the time and reaches 1 at its
        // end.
        图像.Alpha = 1 - 缓动.缓(((已过 / 敌人.死亡碎裂时长) - 0.45f) / 0.55f);
        图像.Repaint();
    }

    protected override void OnHidden() => 图像.Alpha = 1;

    public void Change(Mesh 网格)
    {
        // The corners must be read before Clear, and one cutting must last: new random pieces per
        // repaint would flicker.
        if (碎片.Count == 0) 切开(网格.Vertices[0], 网格.Vertices[2]);
        网格.Clear();
        foreach (死亡碎片数据 片 in 碎片) 飞(片, 网格);
    }

    void 飞(死亡碎片数据 片, Mesh 网格)
    {
        float 时 = Math.Max(0, 已过 - 片.延迟), 程 = Math.Min(1, 时 / 敌人.死亡碎裂时长);
        Vector2 心 = 片.心, 到 = 心 + (片.初速度 * 时) - new Vector2(0, 死亡碎裂下坠强度 / 2 * 时 * 时);
        // Order matters: centre to the origin, turn, shrink, then move out; otherwise the piece
        // would circle the origin.
        Matrix3x2 变 = Matrix3x2.CreateTranslation(-心) * Matrix3x2.CreateRotation(片.角速度 * 程)
            * Matrix3x2.CreateScale(1 + ((死亡碎裂缩放终值 - 1) * 程)) * Matrix3x2.CreateTranslation(到);
        网格.AddTriangle(移(片.甲), 移(片.乙), 移(片.丙));

        Vertex 移(Vertex 角) => 角 with { Position = Vector2.Transform(角.Position, 变) };
    }

    void 切开(Vertex 左下, Vertex 右上)
    {
        Dice 骰 = Dice.Looks;
        Vector2 大小 = 右上.Position - 左下.Position;
        var 点 = new Vertex[死亡碎裂横向切片数 + 1, 死亡碎裂纵向切片数 + 1];
        for (int 列 = 0; 列 <= 死亡碎裂横向切片数; 列++)
            for (int 行 = 0; 行 <= 死亡碎裂纵向切片数; 行++)
            {
                // 边上的点不动
                float 偏X = 列 is 0 or 死亡碎裂横向切片数 ? 0 : 骰.Float(-死亡碎裂不规则度, 死亡碎裂不规则度), 偏Y = 行 is 0 or 死亡碎裂纵向切片数 ? 0 : 骰.Float(-死亡碎裂不规则度, 死亡碎裂不规则度);
                // A shift of at most 0.38 cell leaves neighbouring points at least 0.24 apart
                // along a row or column, so they keep their order.
                var 处 = new Vector2((列 + 偏X) / 死亡碎裂横向切片数, (行 + 偏Y) / 死亡碎裂纵向切片数);
                点[列, 行] = new(左下.Position + (大小 * 处), 左下.Color, 处);
            }

        for (int 列 = 0; 列 < 死亡碎裂横向切片数; 列++)
            for (int 行 = 0; 行 < 死亡碎裂纵向切片数; 行++)
            {
                (Vertex 甲, Vertex 乙, Vertex 丙, Vertex 丁) = (点[列, 行], 点[列, 行 + 1], 点[列 + 1, 行 + 1], 点[列 + 1, 行]);
                // Shifting the names by one cuts the cell along its other diagonal.
                if (骰.Chance(0.5f)) (甲, 乙, 丙, 丁) = (乙, 丙, 丁, 甲);
                抛出(甲, 乙, 丙);
                抛出(丙, 丁, 甲);
            }

        void 抛出(Vertex 甲, Vertex 乙, Vertex 丙)
        {
            Vector2 往外 = ((甲.Uv + 乙.Uv + 丙.Uv) / 3) - new Vector2(0.5f);
            Vector2 方向 = Vector2.Normalize(往外 + new Vector2(骰.Float(-0.35f, 0.35f), 骰.Float(0.02f, 0.4f)));
            碎片.Add(new(甲, 乙, 丙, 方向 * 骰.Float(0.45f, 1.1f) * 死亡碎裂爆散强度, 骰.Float(-死亡碎裂旋转强度, 死亡碎裂旋转强度) * MathF.PI / 180, 骰.Float(0, 0.1f)));
        }
    }
}
