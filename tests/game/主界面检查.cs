/*
 * Starts at the entry scene, presses the bottom tab named 5, writes a picture and expects no
 * errors.
 */
using Ink;

namespace 青砚山.检查;

public class 主界面检查
{
    [Fact]
    public void 试()
    {
        using var 戏 = new Windowless(typeof(UI管理器).Assembly, 场景.入口);
        戏.Pass(1);
        Input.Press(Scene.Find("UI场景/顶层/底部切换栏背景图/5")!);
        戏.Pass(0.2);
        戏.Picture("/tmp/menu.png");
        Assert.Empty(戏.Errors);
    }
}
