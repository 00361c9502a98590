/*
 * Covers the game when a save won't load and offers ways on: retry, a listed backup, the cloud
 * copy, a new game or a diagnostic package. The save system's event calls 显示, which builds the
 * screen if none is alive, hands it the save system and refreshes it. Buttons start direct calls
 * or coroutines; a successful recovery ends in 关闭, while a failure leaves the screen up with a
 * message. 存档 is assigned after the screen is built, so handlers read it when pressed, not when
 * wired.
 */
using Ink;

namespace 青砚山;

/// <summary>存档打不开时盖住整个游戏：说明白出了什么事，领玩家走到还能得到的最好一步。坏掉的文件从不丢掉。</summary>
public sealed class 存档恢复中心 : Behaviour
{
    /// <summary>盖住整个游戏，只有说的话还在它上面。</summary>
    public const int 层次 = 32000;

    /// <summary>
    /// 关闭 destroys the screen without clearing this, so 显示 tests IsAlive rather than null alone.
    /// </summary>
    static 存档恢复中心? 实例;
    存档系统 存档 = null!;
    /// <summary>
    /// Set by the first press of the new-game button and not reset while this screen lives, so a
    /// later press goes ahead even if other buttons were tried in between.
    /// </summary>
    bool 要从头开始;

    public Text 玩家ID文本 { get; set; } = null!;
    public Text 状态文本 { get; set; } = null!;
    public Text 办法文本 { get; set; } = null!;
    public Text 云恢复状态文本 { get; set; } = null!;
    public ScrollView 备份列表 { get; set; } = null!;
    public TextField 云恢复指令输入框 { get; set; } = null!;
    public Button 再试按钮 { get; set; } = null!;
    public Button 云恢复按钮 { get; set; } = null!;
    public Button 新局按钮 { get; set; } = null!;
    public Button 文件夹按钮 { get; set; } = null!;
    public Button 导出按钮 { get; set; } = null!;
    public Button 分享按钮 { get; set; } = null!;

    public Node 列表 => 备份列表.Content!;

    /// <summary>真的那台服务器后面有客服，指令由他们给；住在程序里的这一台，谁都可以取自己的。</summary>
    static bool 要客服指令 => 程序设置.游戏服务器 != 程序设置.本机地址;

    [BeforeFirstScene]
    static void 听存档()
    {
        实例 = null;
        存档系统.需要恢复 += 显示;
        存档系统.已开局 += static _ =>
        {
            if (存档系统.实例?.换上的备份 is { } 存于) UI管理器.显示确认弹窗($"主存档坏了，已经换上最近的一份备份。\n它是 {存于:yyyy-MM-dd HH:mm} 存下的，那以后的进度没能留住。", null, 标题: "用了备份");
        };
    }

    public static void 显示(存档系统 存档)
    {
        // A second report reuses the living screen. 搭起 gives null when the prefab or its component
        // can't be had, hence the check below.
        if (!实例.IsAlive()) 实例 = 搭起();
        if (实例 == null) return;
        实例.存档 = 存档;
        实例.刷新();
    }

    static 存档恢复中心? 搭起()
    {
        Node 台 = Scene.Keep(new Node("存档恢复中心"));
        台.Add(new Canvas { Layer = "最前", Order = 层次 });
        台.Add<UI内容等比适配>();
        return Panels.Instantiate("预制体/通用/存档恢复中心", 台)?.Get<存档恢复中心>();
    }

    protected override void OnCreated()
    {
        再试按钮.Clicked = 再试一次;
        云恢复按钮.Clicked = 验证并下载云存档;
        云恢复指令输入框.Confirms = 云恢复按钮;
        新局按钮.Clicked = 开始新的一局;
        // The path is looked up inside the press because 存档 is assigned after 搭起 returns. With no
        // save directory, the data folder is shown instead.
        文件夹按钮.Clicked = () => 打开文件夹("存档在这里：", 存档.存档目录 ?? Folders.Data);
        导出按钮.Clicked = () => Run(导出诊断文件());
        分享按钮.Clicked = 分享诊断包;
    }

    /// <summary>
    /// Redraws texts, list and buttons from the save system's present state. It overwrites 状态文本 but
    /// leaves the message written by 说 alone.
    /// </summary>
    public void 刷新()
    {
        状态文本.Value = 存档.加载失败原因 is { Length: > 0 } 原因 ? 原因 : "存档无法加载。请选择可用备份，或导出诊断包联系客服。";
        玩家ID文本.Value = "玩家ID：" + (云存档Api客户端.PlayerId is > 0 and var 编号 ? $"{编号}" : 玩家身份工具.获取显示ID());

        // Makes one row per file name: the first valid candidate of that name, or the first of
        // them if none is valid. Valid rows then move to the front, and the stable sort keeps the
        // rest in order: A bad, B bad, A good becomes A good, B bad.
        存档候选信息[] 各份 = [.. 存档.存档候选列表.GroupBy(static 候选 => 候选.文件名).Select(static 同名 => 同名.FirstOrDefault(static 候选 => 候选.有效) ?? 同名.First()).OrderByDescending(static 候选 => 候选.有效)];
        bool 有文件 = 备份列表.Node.Active = 各份.Any(static 候选 => 候选.存在);

        // 毛病不在存档：换什么都换不上，先处理好再说。
        bool 先处理 = 存档.写入失败原因 != null || 各份.Length == 0;
        // The first matching case wins, so a needed update hides a write failure. By the third
        // case no write failure is left, so 先处理 can there only mean an empty candidate list.
        办法文本.Value = 存档.要先更新游戏 ? "存档都还在，没有动过。\n更新游戏以后再打开，就能接着玩。"
            : 存档.写入失败原因 is { } 为什么 ? $"{为什么}。{(有文件 ? "存档都还在，没有动过。" : "")}\n处理好以后，点「再试一次」就能玩。"
            : 先处理 ? "存档都还在，没有动过。\n多半是游戏自己的文件不全：重新安装一次，再打开就好。"
            : 各份.Any(static 候选 => 候选.有效) ? "坏掉的文件都还留着，没有动过。\n下面标着「可用」的，点一下就能接着玩。"
            : "坏掉的文件都还留着，没有动过。\n先试「取回云存档」。自己留过一份的，放回存档文件夹，再打开游戏。都没有，就开始新的一局。";
        再试按钮.Node.Active = 先处理;
        // Replacing the save is offered only when the save itself is the trouble; otherwise a
        // restored one would meet the same obstacle.
        云恢复按钮.Node.Active = 新局按钮.Node.Active = !先处理 && !存档.要先更新游戏;
        // Hides the holder of the retry button, which overrules the button's own flag set above.
        再试按钮.Node.Parent!.Active = !存档.要先更新游戏;
        // The package is itself a file to be written, so it isn't offered while writing fails.
        导出按钮.Node.Active = 存档.写入失败原因 == null;
        云恢复指令输入框.Node.Active = !先处理 && 要客服指令;

        列表.铺开(各份, (行, 候选) =>
        {
            行.GetBelow<Text>()!.Value = 描述(候选);
            Button 钮 = 行.Get<Button>()!;
            钮.Interactable = 候选.有效;
            钮.Clicked = () => 恢复(候选.文件名);
        });
    }

    /// <summary>列表多高看有几份，别的占剩下多少；再多就自己滚。</summary>
    protected override void OnUpdate()
    {
        const float 四周 = 200, 最矮 = 200;
        Node 框 = 备份列表.Node;
        // Takes the margin and whatever the parent holds besides the list from the screen height,
        // so the list's own present height cancels out. With a height of 1920, a parent of 1000
        // and a list of 300, that leaves 1920 - 200 - 700 = 1020. Content of 500 then gets 508,
        // and content of 2000 gets 1020 and scrolls.
        float 空着 = UI内容等比适配.大小.Y - 四周 - (框.Parent!.Size.Y - 框.Size.Y);
        框.Get<LayoutItem>()!.PreferredHeight = Math.Min(列表.Size.Y + 8, Math.Max(最矮, 空着));
    }

    static string 描述(存档候选信息 候选)
    {
        // The digits in the file name become the backup number: "game_save3.dat" gives "备份存档 3". A
        // name without digits is either the tucked-away progress or the main save.
        string 序号 = string.Concat(候选.文件名.Where(char.IsAsciiDigit));
        return $"""
            {(序号 != "" ? $"备份存档 {序号}" : 候选.是收起的 ? "换进别的存档以前的进度" : "主存档")}
            文件大小：{(候选.文件大小 > 0 ? $"{候选.文件大小 / 1024.0:F1} KB" : "不存在")}
            最后修改：{候选.修改时间}
            状态：{(候选.有效 ? $"可用　{Text.Unbroken(候选.数据?.简介 ?? "")}" : "无效：" + 候选.错误)}
            """;
    }

    /// <summary>
    /// Writes to a text of its own, since 刷新 overwrites 状态文本 and the result would be lost with it.
    /// </summary>
    void 说(string 结果)
    {
        云恢复状态文本.Value = 结果;
        云恢复状态文本.Node.Parent!.Active = true;
    }

    // 诊断包

    IEnumerator<Wait> 导出诊断文件()
    {
        // Nothing to add on null: 打包 has already told the player why.
        if (打包() is not { } 包) yield break;
        Task<string?> 选择 = Device.Current.ChooseFile(Path.GetFileName(包));
        yield return Wait.For(选择);
        // The null test below is repeated instead of a plain else, so that a failed move keeps the
        // message from 移到. Without a chosen place, the temporary package is deleted.
        if (选择.Result is { } 去处 && 移到(包, 去处)) 说("诊断包已导出：\n" + 去处);
        else if (选择.Result == null)
        {
            File.Delete(包);
            说("没有导出");
        }
    }

    /// <summary>桌面上没有系统分享：放进导出目录，打开给玩家看。</summary>
    void 分享诊断包()
    {
        if (打包() is { } 包 && 移到(包, Path.Combine(Folders.Exports, Path.GetFileName(包)))) 打开文件夹("诊断包放在这里：", Folders.Exports);
    }

    /// <summary>打不开也说得出在哪里。</summary>
    void 打开文件夹(string 这是什么, string 文件夹) => 说(这是什么 + "\n" + 文件夹 + (Device.Current.Open(文件夹) ? "" : "\n文件夹没能自己打开，请照这个地址去找。"));

    /// <summary>
    /// Disk and permission failures become a message and null; other exceptions pass through to the
    /// caller.
    /// </summary>
    string? 打包()
    {
        try { return 存档诊断导出器.创建诊断包(存档); }
        catch (Exception 错误) when (错误 is IOException or UnauthorizedAccessException)
        {
            说("导出失败：\n" + DiskTrouble.Of(错误));
            return null;
        }
    }

    /// <summary>
    /// Replaces a file already at the destination. On failure the temporary package is deleted too,
    /// so another attempt has to pack again.
    /// </summary>
    bool 移到(string 包, string 去处)
    {
        try
        {
            File.Move(包, 去处, overwrite: true);
            return true;
        }
        catch (Exception 错误) when (错误 is IOException or UnauthorizedAccessException)
        {
            File.Delete(包);
            说("导出失败：\n" + DiskTrouble.Of(错误));
            return false;
        }
    }

    // 恢复

    void 再试一次()
    {
        // The write failure is named first, as in 刷新, and the load failure only when there is
        // none.
        if (存档.再试一次()) 关闭();
        else 说($"还是不行：{存档.写入失败原因 ?? 存档.加载失败原因}");
    }

    /// <summary>再按一次才算：弹窗都在这一屏的下面。</summary>
    void 开始新的一局()
    {
        if (!要从头开始)
        {
            要从头开始 = true;
            新局按钮.Label!.Value = "真的从头开始";
            说("坏掉的存档会收在它自己的文件夹里，不会丢。\n真要从头开始，就再点一次。");
        }
        else if (存档.另开新局()) 关闭();
        else 说($"新的一局没能开始：{存档.写入失败原因 ?? 存档.加载失败原因}");
    }

    void 验证并下载云存档()
    {
        // A wrong command ends here, before any login; with the local server no command is
        // compared.
        if (!要客服指令 || 云恢复指令输入框.Value == 程序设置.云恢复固定指令) Run(下载云存档());
        else 状态文本.Value = "指令错误：请联系客服获取正确指令";
    }

    IEnumerator<Wait> 下载云存档()
    {
        云恢复按钮.Interactable = false;
        状态文本.Value = "正在登录云存档...";
        string? 错误 = null;
        yield return Wait.For(云存档Api客户端.确保登录(答 => 错误 = 答));
        // 换上 runs inside the callback, so a failed download and a failed import end up in the same
        // variable.
        if (错误 == null) yield return Wait.For(云存档Api客户端.读取存档((响应, 答) => 错误 = 答 ?? 换上(响应)));
        // On success 换上 has already destroyed this screen, so its controls must not be touched any
        // more.
        if (错误 == null) yield break;
        // Refreshing first replaces the "logging in" text with the real state; the error then goes
        // to the separate message.
        刷新();
        说(错误);
        云恢复按钮.Interactable = true;
    }

    /// <summary>换不上时给出原因。</summary>
    string? 换上(云存档响应? 响应)
    {
        if (响应 is not { exists: true, save_data: { } 内容 }) return "云端暂无可用存档";
        if (!存档.导入恢复云存档Json(内容.ToJsonString(), out string? 原因)) return "云存档恢复失败：\n" + 原因;
        // Confirmed only after the import has succeeded, so a failed one doesn't mark this version
        // as taken in.
        云存档Api客户端.确认已导入版本(响应.server_revision);
        UI管理器.文本提示("云存档恢复成功");
        关闭();
        return null;
    }

    /// <summary>用列表里一个可用的备份换掉主存档。</summary>
    public void 恢复(string 文件名)
    {
        if (存档.恢复备份(文件名, out string? 原因)) 关闭();
        else 状态文本.Value = "恢复失败：" + 原因;
    }

    /// <summary>
    /// Destroys from the root, so that the canvas 搭起 put around the prefab goes too.
    /// </summary>
    void 关闭() => Node.Root.Destroy();
}
