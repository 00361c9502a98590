/*
 * Walks the entrance from first launch to the main scene: consent, recovering a save, store login
 * with its age check, and update notices. 入口环境 opens the game, and 假商店 plays the store where a
 * test passes it in. The start button is the common sign: it shows only once nothing stands in the
 * way any more. Results from the store arrive through 说, and their order matters, since a refusal
 * is final while a pause can be lifted.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>从打开游戏到进入主场景。</summary>
public sealed class 入口检查
{
    const string 开始 = "入口/游戏面板/开始游戏按钮", 登录 = "入口/Tap登录/登录面板/登录按钮";

    /// <summary>
    /// Already signed in as 甲, so opening the entrance goes straight to the age check without
    /// pressing login.
    /// </summary>
    readonly 假商店 商店 = new() { 登录着 = new("甲", "o", "夜行客", null) };

    [Fact]
    public void 第一次先问隐私_以后按一下就进游戏()
    {
        using var 环境 = new 入口环境(已同意: false);
        // Before consent not even the local account file may exist.
        Assert.Equal((true, false, false), (环境.看得见("隐私同意"), 环境.看得见(开始), File.Exists(Path.Combine(Folders.Data, "account.json"))));
        环境.按("隐私同意/面板/按钮/同意");
        环境.按(开始);
        Assert.Equal((场景.主场景, true), (Scene.Name, 存档系统.实例!.绑定账号指纹 == 账号存档上下文.账号指纹));

        环境.游戏.Restart();
        环境.游戏.Pass(0.2);
        Assert.Equal((false, true), (环境.看得见("隐私同意"), 环境.看得见(开始)));
        Assert.Empty(环境.提示);
        Assert.Empty(环境.游戏.Errors);
    }

    [Fact]
    public void 账号丢了_认出自己的存档接着玩()
    {
        using var 环境 = new 入口环境();
        环境.按(开始);
        string? 指纹 = 存档系统.实例!.绑定账号指纹;
        // Removes the account records, backups by that name in subfolders included, but leaves the
        // saves alone.
        foreach (string 记录 in Directory.GetFiles(Folders.Data, "account*.json", SearchOption.AllDirectories)) File.Delete(记录);

        环境.游戏.Restart();
        环境.游戏.Pass(0.2);
        // Without an account the game cannot tell whose save to use, so starting is blocked until
        // the player picks one.
        Assert.False(环境.看得见(开始));
        Input.Press(Scene.Find<选择存档面板>()!.列表.Children[1]);
        环境.游戏.Pass(0.2);
        环境.按(开始);
        // The same fingerprint as before shows that the old save was taken up again instead of a
        // new one being created.
        Assert.Equal((指纹, 存档加载状态.已加载), (存档系统.实例!.绑定账号指纹, 存档系统.实例.加载状态));
    }

    [Fact]
    public void 不同意就退出_什么也没留下()
    {
        using var 环境 = new 入口环境(已同意: false);
        环境.按("隐私同意/面板/按钮/不同意");
        Assert.Equal((false, false), (App.Running, 隐私同意状态.已同意));
    }

    [Fact]
    public void 商店的账号先过认证_到点了就等_再通过才能进()
    {
        using var 环境 = new 入口环境(商店);
        Assert.Equal(["认证甲"], 商店.经过);
        Assert.False(Tap账户临时数据.已登录);
        // 1050 and 1030 only hold the player back: the button goes and a later 500 brings it back.
        foreach ((int 结果, bool 能进) in new[] { (1050, false), (500, true), (1030, false), (500, true) })
        {
            商店.说(结果);
            Assert.Equal(能进, 环境.看得见(开始));
        }
        环境.按(开始);
        Assert.Equal((场景.主场景, "夜行客"), (Scene.Name, 游戏账户状态.昵称));

        // 主场景里的时长由商店自己管。
        商店.说(1001);
        // At the entrance 1001 ends the login, as the next test shows; in the main scene it must
        // leave the login alone.
        Assert.True(Tap账户临时数据.已登录);
    }

    [Theory]
    [InlineData(1001, false, "账号已切换，请重新启动游戏后登录")]
    [InlineData(1001, true, "账号已切换，请重新启动游戏后登录")]
    [InlineData(1100, false, "您的年龄不符合本游戏的适龄要求")]
    [InlineData(9002, false, "实名认证未完成，请重新启动游戏后重试")]
    [InlineData(7, false, "合规验证未完成，请重新启动游戏后重试")]
    public void 认证不过或换了账号_退出登录再退出游戏(int 结果, bool 已经通过, string 告别)
    {
        using var 环境 = new 入口环境(商店);
        if (已经通过) 商店.说(500);
        商店.说(结果);
        商店.说(500); // 迟到的也不算
        // The game is still running here so that the farewell can be read; it closes within the
        // next 1.2 seconds.
        Assert.Equal((false, false, true), (环境.看得见(开始), Tap账户临时数据.已登录, App.Running));
        Assert.Equal(告别, 环境.提示[^1]);
        // Both exits are called once, the age check before the login, even with a late 500 after
        // the refusal.
        Assert.Equal(["认证甲", "退出认证", "退出登录"], 商店.经过);
        环境.游戏.Pass(1.2);
        Assert.False(App.Running);
    }

    [Fact]
    public void 没登录成_可以再按()
    {
        商店.登录着 = null;
        using var 环境 = new 入口环境(商店);
        环境.按(登录);
        Assert.Equal(["登录失败，请重试"], 环境.提示);
        商店.登录着 = new("乙", "o", "乙", null);
        环境.按(登录);
        // The failed attempt never reached the age check, so only 乙 is recorded.
        Assert.Equal(["认证乙"], 商店.经过);
    }

    [Fact]
    public void 有新版_可以下次再说_非更新不可的关不掉()
    {
        const string 面板 = "强制更新", 下次再说 = 面板 + "/背景图/按钮/下次再说按钮";
        (int 修订号, int 最低) = (1, 1);
        // The revision and the lowest supported build are read on each request, so changing the
        // variables changes the next notice.
        var 网络 = new HttpScript().On(程序设置.游戏服务器 + "/game-config/app-update/android", _ => new(200, $$"""
            {"schemaVersion":1,"configRevision":{{修订号}},"platform":"android","packageName":"{{程序设置.包名}}","enabled":true,
            "latestVersionName":"1.1","latestVersionCode":{{程序设置.构建号 + 1}},"minimumSupportedVersionCode":{{最低}},"updateContent":"新的山，新的妖",
            "tapTapUpdateUrl":"https://a.test/","hykbUpdateUrl":"https://a.test/"}
            """) { Headers = { ["Content-Type"] = "application/json" } });
        using var 环境 = new 入口环境(网络: 网络);
        环境.按(下次再说);
        // The same revision stays dismissed when asked again; revision 2 brings the notice back
        // even though the offered version is unchanged.
        再问();
        Assert.False(环境.看得见(面板));

        修订号 = 2;
        再问();
        Assert.True(环境.看得见(下次再说));

        (修订号, 最低) = (3, 程序设置.构建号 + 1);
        // The lowest supported build is now one above this one, so the notice appears without its
        // button for later.
        再问();
        Assert.Equal((true, false), (环境.看得见(面板), 环境.看得见(下次再说)));

        void 再问()
        {
            游戏更新配置服务.刷新远程配置();
            环境.游戏.Pass(0.2);
        }
    }
}
