using Ink;

namespace 青砚山.检查;

/// <summary>像玩家那样猜一题，再把积分花掉。服务器就是游戏自带的那一台。</summary>
public sealed class 猜词界面检查 : IDisposable
{
    readonly 界面环境 环境 = new();
    Func<HttpCall, HttpReply?> 抢答 = static _ => null;

    public 猜词界面检查()
    {
        Http.Script!.On(本机服务器.地址, 问 => 抢答(问) ?? 本机服务器.回答(问));
        打开();
    }

    public void Dispose() => 环境.Dispose();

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
    void 猜(string 词)
    {
        Input.Type(页.答案输入框.Node, 词);
        环境.经过(0.5);
    }

    [Fact]
    public void 猜错_重复_猜中_花掉积分()
    {
        本机词 谜底 = 本机词库.全部.Single(static 词 => 词.谜面 == 页.题目主提示文本.Value.Replace("\n", ""));
        string 错的 = 本机词库.全部.First(词 => 词.小类 == 谜底.小类 && 词 != 谜底).文;

        猜("  ");
        Assert.Equal("请输入答案", 页.答案结果文本.Value);
        猜("<b>不</b>");
        Assert.StartsWith("<b>不</b>（未收录） 相似度：", 页.答案结果文本.Value);
        猜(错的);
        Assert.Equal($"{错的} 相似度：{本机词库.相似度(错的, 谜底):0.0}%", 页.答案结果文本.Value);
        猜(错的);
        Assert.StartsWith($"「{错的}」猜过了", 页.答案结果文本.Value);
        Assert.Equal([$"#1  {错的}", "#2  <b>不</b>", "#3  --"], 页.相似度排行榜.Children.Take(3).Select(static 行 => 行.Get<猜词榜行>()!.名称文本.Value));

        环境.经过(1);
        猜(谜底.文);
        Assert.Equal($"猜中了！答案：{谜底.文}\n本轮第 1 名，获得 30 小游戏积分", 页.答案结果文本.Value);
        Assert.Equal(("答案：" + 谜底.文, true, "30 分"), (页.题目主提示文本.Value, 页.猜中印.Active, 页.玩家排行榜.Children[0].Get<猜词榜行>()!.数值文本.Value));

        环境.按(界面环境.底栏 + "3");
        打开();
        Assert.Equal("本轮第 1 名，获得 30 小游戏积分", 页.答案结果文本.Value);

        环境.按(页.小游戏积分商店按钮.Node);
        环境.经过(0.2);
        环境.按(商店.商品容器.Children[1]);
        Input.Type(Scene.Find<商品详情脚本>()!.购买数量.数量输入框.Node, "20");
        环境.按(Scene.Find<商品详情脚本>()!.购买按钮.Node);
        环境.确定();
        环境.经过(0.2);
        Assert.NotNull(Scene.Find<奖励脚本>());
        Assert.Equal((600L, "小游戏积分：10", "兑换成功：内力精华"), (快捷_货币.内力精华, 商店.余额文本.Value, 商店.状态文本.Value));
        Assert.Empty(环境.游戏.Errors);
        存档核对.完好();
    }

    [Fact]
    public void 一时取不到题_过一会儿自己再取()
    {
        环境.按(界面环境.底栏 + "3");
        抢答 = static 问 => 问.Address.AbsolutePath.EndsWith("/current") ? new(500, "<html>") : null;
        打开();
        Assert.Equal(("加载中...", "请求失败：500"), (页.题目主提示文本.Value, 页.答案结果文本.Value));
        int 问过 = 问题次数();
        环境.经过(3);
        Assert.Equal(问过, 问题次数());

        抢答 = static _ => null;
        环境.经过(3);
        Assert.Equal("请输入答案", 页.答案结果文本.Value);
        Assert.NotEqual("加载中...", 页.题目主提示文本.Value);

        static int 问题次数() => Http.Script!.Calls.Count(static 问 => 问.Address.AbsolutePath.EndsWith("/current"));
    }
}
