/*
 * Replaces the image's quad with a grid of 6 by 8 and bends it. OnUpdate advances the breathing
 * phase and a damped spring, then asks for a repaint; Change reads both to place the points, and 推
 * only adds speed to the spring.
 */
using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>怪物活着：呼吸、摇晃，被推一把就晃几下。脚始终踩在原地。</summary>
public sealed class 怪物待机网格形变 : Behaviour, IMeshEffect
{
    const int 横向细分 = 6, 纵向细分 = 8;
    const float 呼吸周期 = 2.4f, 呼吸幅度 = 0.018f, 横向摆动幅度 = 0.018f;
    const float 弹性 = 420, 阻尼 = 16, 最多歪 = 0.16f;

    static readonly float 倾斜 = MathF.Tan(1.2f * MathF.PI / 180);

    float _相位 = Dice.Looks.Float(0, MathF.Tau);
    float _歪, _歪的速度;

    /// <summary>往右推，负的往左。</summary>
    public void 推(float 力) => _歪的速度 += 力;

    protected override void OnUpdate()
    {
        if (!Screen.Watched) return;
        晃动((float)Clock.Delta);
        Node.Get<Image>()!.Repaint();
    }

    void 晃动(float 秒)
    {
        _相位 += 秒 * MathF.Tau / 呼吸周期;
        // The capped time step keeps one long frame from giving the spring a huge kick.
        _歪的速度 -= ((弹性 * _歪) + (阻尼 * _歪的速度)) * Math.Min(秒, 0.03f);
        _歪 = Math.Clamp(_歪 + (_歪的速度 * 秒), -最多歪, 最多歪);
    }

    public void Change(Mesh 网格)
    {
        (Vertex 左下, Vertex 右上) = (网格.Vertices[0], 网格.Vertices[2]);
        Vector2 大小 = 右上.Position - 左下.Position;
        float 呼吸 = MathF.Sin(_相位) * 呼吸幅度, 摇摆 = MathF.Sin((0.73f * _相位) + 1.1f);
        // Clearing must wait until the corners are read, as the new points are built from them.
        网格.Clear();
        for (int 行 = 0; 行 < 纵向细分; 行++)
            for (int 列 = 0; 列 < 横向细分; 列++)
                网格.AddQuad(点(列, 行), 点(列, 行 + 1), 点(列 + 1, 行 + 1), 点(列 + 1, 行));

        Vertex 点(int 列, int 行)
        {
            var 处 = new Vector2((float)列 / 横向细分, (float)行 / 纵向细分);
            // 越往上动得越多
            float 重 = 处.Y * 处.Y * (3 - (2 * 处.Y));
            // Each term has a factor that is 0 at height 0, so the bottom row stays put.
            var 移 = new Vector2(
                (重 * (处.X - 0.5f) * 大小.X * 呼吸) + (重 * 重 * 大小.X * ((摇摆 * 横向摆动幅度) + _歪)) + (倾斜 * 大小.Y * 摇摆 * 处.Y),
                大小.Y * 呼吸 * 处.Y);
            return new(左下.Position + (大小 * 处) + 移, 左下.Color, 处);
        }
    }
}
