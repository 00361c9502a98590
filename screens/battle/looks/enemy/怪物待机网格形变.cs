/*
 * Bends a monster's image by rebuilding its quad as eight stacked strips. OnUpdate advances the
 * breathing phase and a damped spring, or copies phase and lean from 本体; on a beat it asks for a
 * repaint if the top right corner has moved enough. Change then places the strip corners through
 * 移. 推 feeds speed into the spring, and 冻住 stops updates and pushes while keeping the current
 * pose.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>怪物活着：呼吸、摇晃，被推一把就晃几下。脚始终踩在原地。</summary>
public sealed class 怪物待机网格形变 : Behaviour, IMeshEffect
{
    /// <summary>横着只是平移和伸缩，不必细分。</summary>
    const int 纵向细分 = 8;

    const float 呼吸周期 = 2.4f, 呼吸幅度 = 0.018f, 横向摆动幅度 = 0.018f;
    const float 弹性 = 420, 阻尼 = 16, 最多歪 = 0.16f;

    /// <summary>呼吸一百下，摇晃也正好回到原处，就从头数起：挂上许多天，相位大了，一帧的一小步会丢掉。</summary>
    const float 一轮 = 100 * MathF.Tau;

    static readonly float 倾斜 = MathF.Tan(1.2f * MathF.PI / 180);

    float 随机相位 = Dice.Looks.Float(0, MathF.Tau);
    float 歪, 歪的速度;
    Vector2 画时;

    /// <summary>一动不动，推也推不动。</summary>
    public bool 冻住 { get; set; }

    /// <summary>影子照着它动，一起一伏都一样；没有就自己动。</summary>
    public 怪物待机网格形变? 本体 { get; set; }

    /// <summary>往右推，负的往左。</summary>
    public void 推(float 力)
    {
        if (!冻住) 歪的速度 += 力;
    }

    protected override void OnUpdate()
    {
        if (!Screen.Watched || 冻住) return;
        if (本体 != null) 同步形变参数(本体);
        else 晃动((float)Clock.Delta);
        if (!Clock.Beat) return;
        // 动得最多的右上角也没动半个像素，就不用重画
        Vector2 现在 = 移(Vector2.One, Node.Size) * MathF.Sqrt(Math.Abs(Node.World.GetDeterminant()));
        if (Vector2.Distance(现在, 画时) < 0.5f) return;
        画时 = 现在;
        Node.Get<Image>()!.Repaint();
    }

    void 同步形变参数(怪物待机网格形变 来源) => (随机相位, 歪) = (来源.随机相位, 来源.歪);

    void 晃动(float 秒)
    {
        随机相位 = (随机相位 + (秒 * MathF.Tau / 呼吸周期)) % 一轮;
        // Spring and damping pull 歪 back to 0; the step is capped at 0.03 s so that one long frame
        // can't blow the speed up.
        歪的速度 -= ((弹性 * 歪) + (阻尼 * 歪的速度)) * Math.Min(秒, 0.03f);
        歪 = Math.Clamp(歪 + (歪的速度 * 秒), -最多歪, 最多歪);
    }

    public void Change(Mesh 网格)
    {
        (Vertex 左下, Vertex 右上) = (网格.Vertices[0], 网格.Vertices[2]);
        Vector2 大小 = 右上.Position - 左下.Position;
        // The corners had to be read before this, as the strips are built from them.
        网格.Clear();
        for (int 行 = 0; 行 < 纵向细分; 行++) 网格.AddQuad(点(0, 行), 点(0, 行 + 1), 点(1, 行 + 1), 点(1, 行));

        Vertex 点(int 列, int 行)
        {
            var 处 = new Vector2(列, (float)行 / 纵向细分);
            return new(左下.Position + (大小 * 处) + 移(处, 大小), 左下.Color, 处);
        }
    }

    /// <summary>身上这一处离开原地多远；越往上动得越多。</summary>
    Vector2 移(Vector2 处, Vector2 大小)
    {
        // At the top edge a full breath lifts a 500 high body by 500 * 0.018 = 9; the height term
        // is 0 at the feet.
        float 呼吸 = MathF.Sin(随机相位) * 呼吸幅度, 摇摆 = MathF.Sin((0.73f * 随机相位) + 1.1f), 重 = 缓动.缓(处.Y);
        return new(
            (重 * (处.X - 0.5f) * 大小.X * 呼吸) + (重 * 重 * 大小.X * ((摇摆 * 横向摆动幅度) + 歪)) + (倾斜 * 大小.Y * 摇摆 * 处.Y),
            大小.Y * 呼吸 * 处.Y);
    }
}
