/*
 * Runs the settings panel's sliders, dropdowns and redeem code. OnFirstFrame fills the controls,
 * attaches their handlers, then sets up cloud saves and privacy and starts two syncs. Volumes go
 * straight to 音频设置, while the dropdowns go through 改设置 into the loaded save. 初始化UI组件值 runs again
 * after an import or swap, because these settings live in the save.
 */
using Ink;

namespace 青砚山;

/// <summary>设置面板：音量、战斗策略、帧数和兑换码；云存档和隐私各在自己的文件里。</summary>
public sealed partial class 设置脚本 : Behaviour
{
    public Slider 音乐滑动条 { get; set; } = null!;
    public Slider 音效滑动条 { get; set; } = null!;
    public Dropdown 战斗策略下拉框 { get; set; } = null!;
    public Dropdown 失败策略下拉框 { get; set; } = null!;
    public Dropdown 游戏帧数下拉框 { get; set; } = null!;
    public TextField 兑换码输入框 { get; set; } = null!;
    public Button 兑换按钮 { get; set; } = null!;

    protected override void OnFirstFrame()
    {
        初始化UI组件值();
        音乐滑动条.Changed = static 音量 => 音频设置.音乐音量 = (float)音量;
        音效滑动条.Changed = static 音量 => 音频设置.音效音量 = (float)音量;
        战斗策略下拉框.Changed = static 索引 => 改设置(设置 => 设置.战斗策略 = 索引 != 0);
        失败策略下拉框.Changed = static 索引 => 改设置(设置 => 设置.失败策略 = 索引 != 0);
        // Changes the stored value and the running frame rate together; without a loaded save,
        // neither changes.
        游戏帧数下拉框.Changed = static 索引 => 改设置(设置 => Clock.TargetFrameRate = 设置.游戏帧数 = 设置数据.各帧数[索引]);
        兑换按钮.Clicked = 当兑换按钮点击;
        兑换码输入框.Confirms = 兑换按钮;
        接上云存档();
        接上隐私();
        自建CDK客户端.同步待领取();
        账号权益客户端.同步();
    }

    void 初始化UI组件值()
    {
        音乐滑动条.SetSilently(音频设置.音乐音量);
        音效滑动条.SetSilently(音频设置.音效音量);
        // With no save loaded, a fresh settings object supplies the values to show.
        设置数据 设置 = 存档系统.实例?.数据?.设置 ?? new();
        战斗策略下拉框.SetSilently(设置.战斗策略 ? 1 : 0);
        失败策略下拉框.SetSilently(设置.失败策略 ? 1 : 0);
        // A stored rate missing from the list shows the default's position; the stored value stays
        // as it is.
        游戏帧数下拉框.SetSilently(设置数据.各帧数.IndexOf(设置.游戏帧数) is >= 0 and var 第几 ? 第几 : 设置数据.各帧数.IndexOf(设置数据.默认帧数));
        换回进度按钮.Node.Active = 存档系统.实例?.收起的进度 != null;
    }

    static void 改设置(Action<设置数据> 改)
    {
        if (存档系统.实例?.数据 is not { } 数据)
        {
            Log.Warning("设置脚本：存档系统未就绪，设置变更未写入");
            return;
        }
        改(数据.设置);
        // The edit is made in memory, and this mark tells the save side that there is something to
        // write.
        快捷_存档.标记数据变动();
    }

    void 当兑换按钮点击()
    {
        // Drops a repeated request while an earlier one is still waiting for its answer.
        if (!兑换按钮.Interactable) return;
        string 兑换码 = 兑换码输入框.Value.Trim();
        if (兑换码 == "")
        {
            UI管理器.文本提示("请输入兑换码");
            return;
        }
        兑换按钮.Interactable = false;
        UI管理器.文本提示("正在兑换...");
        自建CDK客户端.兑换(兑换码, (成功, 消息) =>
        {
            兑换按钮.Interactable = true;
            // A used code is cleared, while a refused one stays in the field to be corrected.
            if (成功) 兑换码输入框.Value = "";
            else 兑换码输入框.Edit();
            UI管理器.文本提示(消息);
        });
    }
}
