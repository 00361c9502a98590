/*
 * Runs the word-guessing page: input, result text, the similarity list and the player ranking.
 * OnShown resets the state and starts two routines, one following the server and one redrawing the
 * clocks. Submitting a guess sends its own request, then sets flags that tell the following
 * routine what to fetch again. 正在请求 is shared with that routine, which waits while a guess is
 * under way.
 */
using Ink;

namespace 青砚山;

/// <summary>猜词：看着谜面和提示，猜一个词，看它离谜底多近。题目、提示和时间都是服务器的，页面只是跟着。</summary>
public sealed partial class 猜词小游戏面板 : Behaviour
{
    const string 请输入答案 = "请输入答案";
    /// <summary>
    /// Seconds a result stays readable before the question is fetched again.
    /// </summary>
    const double 看一眼 = 0.3;

    bool 正在请求;
    限速 连点 = 限速.防连点;

    public Text 倒计时文本 { get; set; } = null!;
    public Button 小游戏积分商店按钮 { get; set; } = null!;

    public Text 轮次状态文本 { get; set; } = null!;
    public Text 题目主提示文本 { get; set; } = null!;
    public Text 题目副提示文本 { get; set; } = null!;
    public Text 我的战绩文本 { get; set; } = null!;
    public Node 猜中印 { get; set; } = null!;
    public Node 提示列表 { get; set; } = null!;

    public TextField 答案输入框 { get; set; } = null!;
    public Button 提交答案按钮 { get; set; } = null!;
    public Text 答案结果文本 { get; set; } = null!;

    public Node 相似度排行榜 { get; set; } = null!;
    /// <summary>不看猜过的词时，就在这里看别人。</summary>
    public Node 玩家榜 { get; set; } = null!;
    public Node 玩家排行榜 { get; set; } = null!;
    public Toggle 猜过按钮 { get; set; } = null!;
    public Toggle 日榜按钮 { get; set; } = null!;
    public Button 手动刷新按钮 { get; set; } = null!;

    protected override void OnCreated()
    {
        提交答案按钮.Clicked = 点击提交答案;
        答案输入框.Confirms = 提交答案按钮;
        手动刷新按钮.Clicked = () => 全部重取();
        小游戏积分商店按钮.Clicked = 小游戏积分商店.打开;
        猜过按钮.Changed = 开 => 玩家榜.Active = !开;
        日榜按钮.Changed = _ => 刷新玩家榜显示();
        sse = Node.GetOrAdd<猜词小游戏SSE客户端>();
        sse.收到事件 = 处理SSE事件;
        // Just raises a flag; the following routine does the fetching, so the event client starts
        // no request of its own here.
        sse.需要完整校准 = () => 要题 = true;
    }

    protected override void OnShown()
    {
        (题, 正在请求, 要状态, 等服务器出题, 已解锁提示数量) = (null, false, false, false, 0);
        // Without this reset, times left from an earlier showing could trigger a fetch or show a
        // stale countdown.
        换题时刻 = 提示时刻 = 没有定时;
        全部重取();
        设置交互(false);
        设置结果("正在连接服务器...");
        刷新题目显示();
        刷新相似度榜([]);
        刷新玩家榜显示();
        Run(跟着服务器());
        Run(走时());
    }

    protected override void OnPause(bool paused)
    {
        // The event stream stops during a pause, so events may be missed; on return the whole
        // question is fetched again.
        if (paused) sse.停止();
        else 要题 = true;
    }

    void 设置交互(bool 可用) => 提交答案按钮.Interactable = 手动刷新按钮.Interactable = 答案输入框.Interactable = 可用;

    void 设置结果(string 话) => 答案结果文本.Value = 话;

    void 点击提交答案()
    {
        if (正在请求) return;
        答案输入框.Edit();
        if (!连点.放行()) return; // 答复来得快，按第二下时格子已经空了
        string 答案 = 答案输入框.Value.Trim();
        // Round 0 is sent when no question has been loaded yet.
        if (答案 == "") 设置结果(请输入答案);
        else Run(提交答案(题?.round_id ?? 0, 答案));
    }

    IEnumerator<Wait> 提交答案(int 轮次, string 答案)
    {
        正在请求 = true;
        设置交互(false);
        设置结果("正在提交...");
        猜词响应? 结果 = null;
        string? 错误 = null;
        yield return Wait.For(云存档Api客户端.确保登录(原因 => 错误 = 原因));
        // Skipped when login gave an error, which then becomes the result text.
        if (错误 == null) yield return Wait.For(猜词小游戏Api客户端.提交猜词(轮次, 答案, (答, 原因) => (结果, 错误) = (答, 原因)));
        正在请求 = false;
        设置交互(true);
        // Cleared on a reply only, so after a failure the player can resend the same word.
        if (结果 != null) 答案输入框.Value = "";
        答案输入框.Edit();
        if (结果 == null)
        {
            设置结果(错误 ?? "提交失败");
            // With the session gone, asking for everything sends the following routine through
            // login again.
            if (云存档Api客户端.会话 == null) 全部重取();
            yield break;
        }
        刷新相似度榜(结果.top_guesses);
        设置结果(生成猜词结果文本(结果));
        // The delay matters because a successful fetch replaces the result text with the input
        // prompt.
        if (结果.correct || 结果.round_changed) 全部重取(看一眼);
        if (!结果.correct) yield break;
        // A correct guess also asks for the status, whose award text is written to the result
        // line.
        要状态 = true;
        按钮音效服务.播放翻牌音效();
    }

    static string 生成猜词结果文本(猜词响应 结果) => 结果 switch
    {
        { message.Length: > 0 } => 结果.message,
        { correct: true } => $"猜中了！答案：{结果.guess}\n" + (结果.points_awarded > 0 ? $"{new 本轮积分奖励(结果.round_rank, 结果.points_awarded)}" : "本轮已结算"),
        _ => $"{结果.guess}{(结果.known ? "" : "（未收录）")} 相似度：{结果.similarity_percent:0.0}%",
    };

    void 刷新相似度榜(猜词排行项[]? 各词)
    {
        // Every row is redrawn; rows beyond the list, or a null list, get null and show as blank.
        foreach ((int 第几, Node 行) in 相似度排行榜.Children.Index()) 行.Get<猜词榜行>()!.显示(第几, 各词?.ElementAtOrDefault(第几));
    }

    void 刷新玩家榜显示()
    {
        玩家排行项[]? 各人 = (日榜按钮.On ? 日榜缓存 : 总榜缓存)?.items;
        foreach ((int 第几, Node 行) in 玩家排行榜.Children.Index()) 行.Get<猜词榜行>()!.显示(第几, 各人?.ElementAtOrDefault(第几));
    }
}
