/*
 * Plays the word-guessing panel the way a player does: type an answer, press, let game time pass,
 * read the texts on screen. The constructor routes requests to the built-in server but lets 抢答
 * answer first; a test swaps that delegate to fake failures, silence or a hand-made question, and
 * a null from it falls through to the real answer. 打开 reaches the panel through the bottom bar and
 * the menu. Tests that replace the first answer press bar item 3 before installing it and open
 * again, since the constructor has already opened the panel once.
 */
using System.Text.Json;
using Ink;

namespace 青砚山.检查;

/// <summary>像玩家那样猜一题，再把积分花掉。服务器就是游戏自带的那一台。</summary>
public sealed class 猜词界面检查 : IDisposable
{
    readonly 界面环境 环境 = new();
    /// <summary>
    /// Read again on each request, so replacing it halfway through a test changes the next answer
    /// without registering anything anew.
    /// </summary>
    Func<HttpCall, HttpReply?> 抢答 = static _ => null;

    public 猜词界面检查()
    {
        Http.Script!.On(本机服务器.地址, 问 => 抢答(问) ?? 本机服务器.回答(问));
        打开();
    }

    public void Dispose() => 环境.Dispose();

    /// <summary>
    /// Looked up on each use instead of kept, because the tests leave the panel and open it again.
    /// </summary>
    static 猜词小游戏面板 页 => Scene.Find<猜词小游戏面板>()!;
    static 小游戏积分商店 商店 => Scene.Find<小游戏积分商店>()!;

    void 打开()
    {
        环境.按(界面环境.底栏 + "5");
        环境.经过(0.5);
        环境.按(Scene.Find<菜单栏按钮>()!.Node.Find("功能菜单/小游戏按钮")!);
        环境.经过(0.5);
    }

    /// <summary>写完按回车。</summary>
    void 猜(string 词, double 等 = 0.6)
    {
        Input.Type(页.答案输入框.Node, 词);
        环境.经过(等);
    }

    static string[] 各条提示 => [.. 页.提示列表.Children.Select(static 格 => 格.GetBelow<Text>()!.Value)];
    static int 问过几次(string 路径) => Http.Script!.Calls.Count(问 => 问.Address.AbsolutePath.EndsWith(路径));

    [Fact]
    public void 猜错_重复_猜中_花掉积分()
    {
        // The panel breaks the riddle into lines, so the breaks are removed before looking it up;
        // Single throws unless exactly one entry carries that riddle.
        本机词 谜底 = 本机词库.全部.Single(static 词 => 词.谜面 == 页.题目主提示文本.Value.Replace("\n", ""));
        // Any other word of the same 小类 is a wrong answer that the word list still knows, so its
        // similarity can be computed and compared below.
        string 错的 = 本机词库.全部.First(词 => 词.小类 == 谜底.小类 && 词 != 谜底).文;

        猜("  ");
        Assert.Equal("请输入答案", 页.答案结果文本.Value);
        猜("<b>不</b>");
        Assert.StartsWith("<b>不</b>（未收录） 相似度：", 页.答案结果文本.Value);
        // Only 0.12 seconds pass before the button is pressed too, so the second press follows
        // hard on the first; the plain similarity text expected below proves it was not counted as
        // a repeated guess.
        猜(错的, 等: 0.12);
        环境.按(页.提交答案按钮.Node); // 按了两下
        Assert.True(页.答案输入框.Editing);
        环境.经过(0.5);
        Assert.Equal($"{错的} 相似度：{本机词库.相似度(错的, 谜底):0.0}%", 页.答案结果文本.Value);
        猜(错的);
        Assert.StartsWith($"「{错的}」猜过了", 页.答案结果文本.Value);
        // Rows go by similarity and not by time: the later guess stands first. The tags in the
        // unlisted word appear as typed, and an unused row keeps its dashes.
        Assert.Equal([$"#1  {错的}", "#2  <b>不</b>", "#3  --"], 页.相似度排行榜.Children.Take(3).Select(static 行 => 行.Get<猜词榜行>()!.名称文本.Value));

        环境.经过(1);
        // A short wait catches the first message; 0.7 seconds later the answer has moved into the
        // title and the result line holds only rank and points.
        猜(谜底.文, 等: 0.1);
        Assert.Equal($"猜中了！答案：{谜底.文}\n本轮第 1 名，获得 30 小游戏积分", 页.答案结果文本.Value);
        环境.经过(0.7);
        Assert.Equal(("答案：" + 谜底.文, "下一题即将开始", "本轮第 1 名，获得 30 小游戏积分", true), (页.题目主提示文本.Value, 页.题目副提示文本.Value, 页.答案结果文本.Value, 页.猜中印.Active));
        Assert.Equal("30 分", 页.玩家排行榜.Children[0].Get<猜词榜行>()!.数值文本.Value);

        环境.按(界面环境.底栏 + "3");
        打开();

        环境.按(页.小游戏积分商店按钮.Node);
        环境.经过(0.2);
        环境.按(商店.商品容器.Children[1]);
        // Twenty portions out of 30 points leave 10, and 600 内力精华 arrive, 30 for each portion. The
        // quantity box then falls from 20 to 10, the most that the remaining points can buy.
        Input.Type(Scene.Find<商品详情脚本>()!.购买数量.数量输入框.Node, "20");
        环境.按(Scene.Find<商品详情脚本>()!.购买按钮.Node);
        环境.确定();
        环境.经过(0.2);
        Assert.NotNull(Scene.Find<奖励脚本>());
        Assert.Equal(10, Scene.Find<商品详情脚本>()!.购买数量.数量); // 还能接着挑，余下的积分够十份
        Assert.Equal((600L, "小游戏积分：10", "兑换成功：内力精华"), (快捷_货币.内力精华, 商店.余额文本.Value, 商店.状态文本.Value));

        // 写着结果的那一行盖着，买不到也要听到
        环境.按空处();
        // The first round is refused with 429 and the second gets no reply, so that purchase stays
        // open and one more press can only report that buying is in progress.
        foreach (HttpReply 答复 in (HttpReply[])[new(429), HttpReply.Silence])
        {
            抢答 = 问 => 问.Address.AbsolutePath.EndsWith("/purchases") ? 答复 : null;
            环境.经过(0.5);
            环境.按(Scene.Find<商品详情脚本>()!.购买按钮.Node);
            环境.确定();
        }
        环境.按(Scene.Find<商品详情脚本>()!.购买按钮.Node);
        Assert.Equal(["操作太频繁，请稍后再试", "正在向服务器购买..."], 环境.提示);
        Assert.Empty(环境.游戏.Errors);
        存档核对.完好();
    }

    /// <summary>
    /// Builds a /current reply holding the given number of revealed hints; 下条 and 换题 are the
    /// seconds until the next hint and the next question, and null means that no time is given.
    /// </summary>
    static HttpReply 一题(int 题号, int 提示数, int? 下条, int? 换题) => new(200, JsonSerializer.Serialize(new 当前题响应(题号, "active", false, null, 换题, 0, 0, "甲",
        new([.. Enumerable.Range(1, 提示数).Select(static 第几 => new 提示项($"第{第几}条"))], 提示数, 下条), [], null)));

    [Fact]
    public void 六条提示各有一格_到时候换题_没有新题就等着()
    {
        环境.按(界面环境.底栏 + "3");
        int 题号 = 5;
        // The lambda captures 题号 itself, so raising it to 6 later makes the same delegate serve a
        // new question with no change time.
        抢答 = 问 => 问.Address.AbsolutePath.EndsWith("/current") ? 一题(题号, 2, 下条: 75, 换题: 题号 == 5 ? 80 : null) : null;
        打开();
        环境.经过(0.2);
        Assert.Equal(["第1条", "第2条", "1分15秒后揭晓", "--", "--", "--"], 各条提示);
        // 75 seconds less 16 leaves 59, which also moves the text from minutes to seconds. Another
        // 58 and then 7 pass the 80-second mark while /current is failing.
        环境.经过(16);
        Assert.Equal("59秒后揭晓", 各条提示[2]);
        环境.经过(58);
        Func<HttpCall, HttpReply?> 原来 = 抢答;
        抢答 = static 问 => 问.Address.AbsolutePath.EndsWith("/current") ? new(500) : null;
        环境.经过(7);
        Assert.Equal("正在换题", 页.倒计时文本.Value);
        抢答 = 原来;
        // The server answers again but still with question 5, so the panel has to keep waiting
        // instead of starting another 80-second countdown on the old question.
        环境.经过(20);
        Assert.Equal("等待服务器出题", 页.倒计时文本.Value);
        题号 = 6;
        环境.经过(2);
        Assert.Equal(("当前题进行中", "第 6 题 · 进行中"), (页.倒计时文本.Value, 页.轮次状态文本.Value));
    }

    [Fact]
    public void 还没有题就猜_也有答复()
    {
        环境.按(界面环境.底栏 + "3");
        // Only /current fails, and its readable body is shown as it is. The guess still goes to
        // the built-in server, which answers although the panel has no question.
        抢答 = static 问 => 问.Address.AbsolutePath.EndsWith("/current") ? new(500, "服务器正在打瞌睡") : null;
        打开();
        Assert.Equal("服务器正在打瞌睡", 页.答案结果文本.Value);
        猜("灯", 等: 0.1);
        Assert.Equal("已经换题了", 页.答案结果文本.Value);
    }

    /// <summary>登录得了，可是哪里也不认它：越问越少。</summary>
    [Fact]
    public void 会话总被拒绝_不会一直去登录()
    {
        环境.按(界面环境.底栏 + "3");
        抢答 = static 问 => 问.Address.AbsolutePath.Contains("/game/") ? new(401) : null;
        int 原来 = 问过几次("/auth/tap");
        打开();
        环境.经过(600);
        // The count starts before opening. Over 600 seconds the upper bound catches a login loop,
        // and the lower bound catches giving up for good.
        Assert.InRange(问过几次("/auth/tap") - 原来, 5, 10);
    }

    [Fact]
    public void 一时取不到题_过一会儿自己再取()
    {
        环境.按(界面环境.底栏 + "3");
        // A body that is markup must not reach the player, so the status number is shown in its
        // place.
        抢答 = static 问 => 问.Address.AbsolutePath.EndsWith("/current") ? new(500, "<html>") : null;
        打开();
        Assert.Equal(("加载中...", "请求失败：500"), (页.题目主提示文本.Value, 页.答案结果文本.Value));
        int 问过 = 问过几次("/current");
        环境.经过(3);
        // No new request within three seconds, yet the question is there after three more: the
        // panel retries by itself, but not at once.
        Assert.Equal(问过, 问过几次("/current"));

        抢答 = static _ => null;
        环境.经过(3);
        Assert.Equal("请输入答案", 页.答案结果文本.Value);
        Assert.NotEqual("加载中...", 页.题目主提示文本.Value);
    }
}
