using System.Numerics;
using Ink;

namespace 青砚山;

/// <summary>飘起来的一句话，一会儿就散。</summary>
public sealed class 文本提示 : Behaviour
{
    const double 停留 = 1.5;
    const float 每秒变淡 = 0.3f;

    public Text? tmp { get; set; }
    public CanvasGroup? 整体 { get; set; }

    /// <summary>每秒上升多少。</summary>
    public float 速度 { get; set; } = 1;

    public void 开始飘字(string 文字内容, Vector2 位置 = default)
    {
        if (tmp != null) tmp.Value = 文字内容;
        Node.Position += 位置;
        After(停留, Node.Destroy);
    }

    protected override void OnUpdate()
    {
        Node.Position += new Vector2(0, (float)(速度 * Clock.Delta));
        if (整体 != null) 整体.Alpha = Math.Max(0, 整体.Alpha - (每秒变淡 * (float)Clock.Delta));
    }
}
