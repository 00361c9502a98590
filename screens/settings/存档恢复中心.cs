using Ink;

namespace 青砚山;

/// <summary>存档打不开时盖住整个游戏：看得见查过哪些文件，能导出诊断包，凭客服指令取回云存档。</summary>
public sealed class 存档恢复中心 : Behaviour
{
    static 存档恢复中心? 实例;
    存档系统 存档 = null!;

    public Text 玩家ID文本 { get; set; } = null!;
    public Text 状态文本 { get; set; } = null!;
    public Text 云恢复状态文本 { get; set; } = null!;
    /// <summary>里面藏着的第一个是一行的样板。</summary>
    public Node 列表 { get; set; } = null!;
    public TextField 云恢复指令输入框 { get; set; } = null!;
    public Button 云恢复按钮 { get; set; } = null!;
    public Button 导出按钮 { get; set; } = null!;
    public Button 分享按钮 { get; set; } = null!;

    [BeforeFirstScene]
    static void 听存档()
    {
        实例 = null;
        存档系统.需要恢复 += 显示;
    }

    public static void 显示(存档系统 存档)
    {
        if (!实例.IsAlive()) 实例 = 搭起();
        if (实例 == null) return;
        实例.存档 = 存档;
        实例.刷新();
    }

    static 存档恢复中心? 搭起()
    {
        Node 台 = Scene.Keep(new Node("存档恢复中心"));
        台.Add(new Canvas { Layer = "最前", Order = 32000 });
        台.Add<UI内容等比适配>();
        return Panels.Instantiate("预制体/通用/存档恢复中心", 台)?.Get<存档恢复中心>();
    }

    protected override void OnCreated()
    {
        云恢复按钮.Clicked = 验证并下载云存档;
        云恢复指令输入框.Confirms = 云恢复按钮;
        导出按钮.Clicked = () => Run(导出诊断文件());
        分享按钮.Clicked = 分享诊断包;
    }

    public void 刷新()
    {
        状态文本.Value = 存档.加载失败原因 is { Length: > 0 } 原因 ? 原因 : "存档无法加载。请导出诊断包联系客服。";
        玩家ID文本.Value = "玩家ID：" + 玩家身份工具.获取显示ID();
        列表.铺开([.. 存档.存档候选列表.DistinctBy(static 候选 => 候选.文件名)], static (行, 候选) => 行.GetBelow<Text>()!.Value = 描述(候选));
    }

    static string 描述(存档候选信息 候选)
    {
        string 序号 = string.Concat(候选.文件名.Where(char.IsAsciiDigit));
        return $"""
            {(序号 == "" ? "主存档" : $"备份存档 {序号}")}
            文件大小：{(候选.文件大小 > 0 ? $"{候选.文件大小 / 1024.0:F1} KB" : "不存在")}
            最后修改：{候选.修改时间}
            状态：{(候选.有效 ? "可用" : "无效：" + 候选.错误)}
            """;
    }

    void 说(string 结果)
    {
        云恢复状态文本.Value = 结果;
        云恢复状态文本.Node.Parent!.Active = true;
    }

    // 诊断包

    IEnumerator<Wait> 导出诊断文件()
    {
        if (打包() is not { } 包) yield break;
        Task<string?> 选择 = Device.Current.ChooseFile(Path.GetFileName(包));
        yield return Wait.For(选择);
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
        if (打包() is not { } 包 || !移到(包, Path.Combine(Folders.Exports, Path.GetFileName(包)))) return;
        Device.Current.Open(new Uri(Folders.Exports).AbsoluteUri);
        说("诊断包在打开的文件夹里：\n" + Folders.Exports);
    }

    string? 打包()
    {
        try { return 存档诊断导出器.创建诊断包(存档); }
        catch (Exception 错误) when (错误 is IOException or UnauthorizedAccessException)
        {
            说("导出失败：\n" + 错误.Message);
            return null;
        }
    }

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
            说("导出失败：\n" + 错误.Message);
            return false;
        }
    }

    // 恢复

    void 验证并下载云存档()
    {
        if (云恢复指令输入框.Value == 程序设置.云恢复固定指令) Run(下载云存档());
        else 状态文本.Value = "指令错误：请联系客服获取正确指令";
    }

    IEnumerator<Wait> 下载云存档()
    {
        云恢复按钮.Interactable = false;
        状态文本.Value = "正在登录云存档...";
        string? 错误 = null;
        yield return Wait.For(云存档Api客户端.确保登录(答 => 错误 = 答));
        if (云存档Api客户端.PlayerId > 0) 玩家ID文本.Value = $"玩家ID：{云存档Api客户端.PlayerId}";
        if (错误 == null) yield return Wait.For(云存档Api客户端.读取存档((响应, 答) => 错误 = 答 ?? 换上(响应)));
        状态文本.Value = 存档.加载失败原因 ?? "";
        if (错误 != null) 说(错误);
        云恢复按钮.Interactable = true;
    }

    /// <summary>换不上时给出原因。</summary>
    string? 换上(云存档响应? 响应)
    {
        if (响应 is not { exists: true, save_data: { } 内容 }) return "云端暂无可用存档";
        if (!存档.导入恢复云存档Json(内容.ToJsonString(), out string? 原因)) return "云存档恢复失败：\n" + 原因;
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

    void 关闭() => Node.Root.Destroy();
}
