/*
 * Checks login through HYKB: the SDK names a user, the age answer is read, the game server issues
 * a session, and later messages can end it. 假快爆 raises its events on another thread, so tests let
 * game time pass before looking at the result. 服务器 answers the login request and can be replaced
 * during a test.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>好游快爆：登录、换人、防沉迷。</summary>
public sealed class 快爆登录检查 : IDisposable
{
    const string 开始 = "入口/游戏面板/开始游戏按钮", 登录按钮 = "入口/快爆登录/登录按钮";

    readonly 假快爆 商店 = new();
    readonly HttpScript 网络 = new();
    readonly 入口环境 环境;
    /// <summary>
    /// Puts the length of the request into the token, so the text of the request shapes the session
    /// that comes back.
    /// </summary>
    Func<HttpCall, HttpReply> 服务器 = static 请求 => new(200, $$"""{"ok":true,"session_token":"会话{{请求.Text.Length}}","player_id":7,"player_name":"某人"}""");

    public 快爆登录检查()
    {
        // Has to be in place before the environment is created, because opening the entrance is
        // what looks for the SDK.
        好游快爆SDK.当前 = 商店;
        网络.On(程序设置.游戏服务器 + "/guessword/api/v1/auth/hykb/login", 请求 => 服务器(请求)).On(程序设置.游戏服务器 + "/guessword/api/v1/auth/logout", new HttpReply());
        环境 = new(网络: 网络);
    }

    public void Dispose()
    {
        环境.Dispose();
        好游快爆SDK.当前 = null;
    }

    void 登录(string 用户ID)
    {
        商店.登录着(用户ID);
        环境.游戏.Pass(0.5);
    }

    [Fact]
    public void 登录了也还不能进游戏()
    {
        // The server session is complete and the start button shows, yet pressing it stays at the
        // entrance with a message: this login alone does not open the game.
        登录("甲");
        Assert.Equal((true, "甲", "昵称甲", 7), (环境.看得见(开始), 服务器会话状态.ProviderUserId, 游戏账户状态.昵称, 服务器会话状态.PlayerId));
        环境.按(开始);
        Assert.Equal((场景.入口, "请先完成 Tap 登录和合规验证"), (Scene.Name, 环境.提示[^1]));
    }

    [Fact]
    public void 换了人_前一个人的会话和名字都不留下()
    {
        登录("甲");
        服务器 = static _ => new(503);
        登录("乙");
        // The request for 乙 must not carry the session of 甲, and when it fails nothing of 甲 may
        // remain.
        Assert.DoesNotContain("X-Session-Token", 网络.Calls[^1].Headers.Keys);
        Assert.Equal((false, null, null, "账号验证失败，请稍后重试"), (环境.看得见(开始), 服务器会话状态.SessionToken, 游戏账户状态.昵称, 环境.提示[^1]));
    }

    [Fact]
    public void 验证途中换了人_只认后来的()
    {
        Func<HttpCall, HttpReply> 平常 = 服务器;
        // Leaves 甲 unanswered while 乙 is served as usual. The twelve seconds give the old request
        // time to come to an end, and whatever comes of it must not replace 乙.
        服务器 = 请求 => 请求.Text.Contains("令牌甲") ? HttpReply.Silence : 平常(请求);
        登录("甲");
        登录("乙");
        环境.游戏.Pass(12);
        Assert.Equal(("乙", "昵称乙", true), (服务器会话状态.ProviderUserId, 游戏账户状态.昵称, 环境.看得见(开始)));
    }

    [Theory]
    [InlineData(12, 200, "防沉迷信息获取失败，请重新登录")]
    [InlineData(8, 401, "账号验证失败，请稍后重试")]
    public void 验证不过_还能再登录(int 年龄段, int 状态, string 提示)
    {
        // Answer 12 fails at the age step in spite of an OK status, while 8 gets past it and fails
        // on the server's 401. Both must bring the login button back.
        商店.年龄段 = () => 年龄段;
        服务器 = _ => new(状态);
        登录("甲");
        Assert.Equal((false, true, 提示), (环境.看得见(开始), 环境.看得见(登录按钮), 环境.提示[^1]));
    }

    [Theory]
    [InlineData(1102, "", "根据防沉迷要求退出游戏")]
    [InlineData(2005, "宵禁了", "宵禁了")]
    public void 防沉迷要求退出_注销一次再退(int 码, string 说明, string 告别)
    {
        登录("甲");
        商店.说(new(快爆事.防沉迷, 码, 说明));
        // The repeated demand and the expired login come while the exit is already under way, and
        // may cause neither a second logout nor a new login.
        商店.说(new(快爆事.防沉迷, 码, 说明));
        商店.说(new(快爆事.防沉迷, HYKB防沉迷守护.登录失效));
        环境.游戏.Pass(0.5);
        // A text sent along with the demand is shown as it is; an empty one is replaced by the
        // game's own sentence.
        Assert.Equal((告别, null, false), (环境.提示[^1], 服务器会话状态.ProviderUserId, HYKB防沉迷守护.已允许进入游戏));
        环境.游戏.Pass(1);
        Assert.False(App.Running);
        Assert.Equal(["注销"], 商店.经过);
        Assert.Equal(HttpMethod.Post.Method + "/guessword/api/v1/auth/logout", 网络.Calls[^1].Method + 网络.Calls[^1].Address.AbsolutePath);
    }

    [Fact]
    public void 登录失效_在入口就重新登录()
    {
        登录("甲");
        // Unlike the codes above, 2006 at the entrance asks for a new login and keeps the game
        // running.
        商店.说(new(快爆事.防沉迷, 2006));
        环境.游戏.Pass(0.1);
        Assert.Equal((false, true), (环境.看得见(开始), App.Running));
        Assert.Equal(["登录"], 商店.经过);
    }
}
