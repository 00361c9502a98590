/*
 * Sets the image's Light to a low-alpha gold while equipped, and otherwise to the fully
 * transparent default.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>带在战斗环上的技能，图标泛着金光。</summary>
public sealed class 技能边框控制 : Behaviour
{
    static readonly SKColorF 金光 = new(1, 0.65f, 0.15f, 0.14f);

    public void SetEquipped(bool equipped) => Node.Get<Image>()!.Light = equipped ? 金光 : default;
}
