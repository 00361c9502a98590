/*
 * Checks the rules tying a login, the save context and the server session together. A login comes
 * first, the context is then fixed to that account, and another account is refused until the first
 * is cleared. All of this state is static, so it is reset both before and after each test.
 */
namespace 青砚山.检查;

public sealed class 账号存档上下文检查 : IDisposable
{
    public 账号存档上下文检查() => Dispose();

    public void Dispose()
    {
        账号存档上下文.重置();
        Tap账户临时数据.重置();
        服务器会话状态.重置();
        游戏账户状态.清除();
    }

    static bool 登录(string? unionId, out string? 错误) => Tap账户临时数据.尝试保存(new(unionId, "o", "名字", "头像"), out 错误);

    [Fact]
    public void 指纹认提供方和账号_不认首尾空白()
    {
        string 指纹 = 账号存档上下文.计算账号指纹("tap", "u1");

        Assert.Equal("1a86ca4d", 指纹[..8]);
        Assert.Matches("^[0-9a-f]{64}$", 指纹);
        // Spaces and line breaks around either part are dropped before hashing, so " tap " and
        // "u1\n" give the same fingerprint.
        Assert.Equal(指纹, 账号存档上下文.计算账号指纹(" tap ", "u1\n"));
        Assert.NotEqual(指纹, 账号存档上下文.计算账号指纹("hykb", "u1"));
        Assert.Throws<ArgumentException>(() => 账号存档上下文.计算账号指纹("tap", " "));
    }

    [Fact]
    public void 先登录才能建立_建立后不许换账号()
    {
        Assert.False(账号存档上下文.尝试确保当前账号(out string? 错误));
        Assert.Equal("请先完成 Tap 账号登录", 错误);
        Assert.False(登录(" ", out 错误));
        Assert.Equal("Tap账号信息无效", 错误);

        Assert.True(登录("甲", out _));
        // Logging in does not fix the context; that takes the call on the next line.
        Assert.False(账号存档上下文.当前账号匹配);
        Assert.True(账号存档上下文.尝试确保当前账号(out _));
        Assert.True(账号存档上下文.当前账号匹配);
        Assert.Equal("名字", 游戏账户状态.昵称);

        Assert.False(登录("乙", out 错误));
        Assert.Equal("检测到渠道账号已发生变化，当前游戏将退出以保护存档", 错误);
        // The refused login must leave the first account in place.
        Assert.Equal("甲", Tap账户临时数据.unionId);
        Assert.False(服务器会话状态.设置("s", 1, "甲", out _));

        // Clearing the account also removes the context, which is why 乙 is accepted afterwards.
        Tap账户临时数据.清除();
        Assert.False(账号存档上下文.已建立);
        Assert.True(登录("乙", out _));
    }

    [Fact]
    public void 服务器会话()
    {
        Assert.False(服务器会话状态.设置("s", 0, "u", out string? 错误));
        Assert.Equal("好游快爆服务器登录信息无效", 错误);
        Assert.True(服务器会话状态.设置("s", 7, "u", out _));

        // A token other than the current "s" clears nothing, so a late failure from an old session
        // cannot log out the new one.
        Assert.False(服务器会话状态.清除服务器授权("旧的"));
        Assert.True(服务器会话状态.已登录);
        Assert.True(服务器会话状态.清除服务器授权(""));
        // The authorisation and player number are gone, but the provider's user ID stays.
        Assert.Equal((false, "u", 0), (服务器会话状态.已登录, 服务器会话状态.ProviderUserId, 服务器会话状态.PlayerId));
    }
}
