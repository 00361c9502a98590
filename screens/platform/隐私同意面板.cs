/*
 * Keeps the entrance node hidden behind the privacy notice until consent is stored, and on later
 * starts passes straight through in OnCreated.
 */
using Ink;

namespace 青砚山;

/// <summary>第一次打开游戏时先看隐私说明。同意以前不登录，也不联网。</summary>
public sealed class 隐私同意面板 : Behaviour
{
    public Button 同意按钮 { get; set; } = null!;
    public Button 不同意按钮 { get; set; } = null!;

    /// <summary>同意以后才露面的那些。</summary>
    public Node 入口 { get; set; } = null!;

    protected override void OnCreated()
    {
        同意按钮.Clicked = () =>
        {
            隐私同意状态.已同意 = true;
            放行();
        };
        不同意按钮.Clicked = App.Quit;
        if (隐私同意状态.已同意) 放行();
    }

    void 放行()
    {
        Node.Active = false;
        入口.Active = true;
    }
}
