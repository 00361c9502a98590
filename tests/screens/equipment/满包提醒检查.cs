/*
 * Checks the reminder about drops lost to a full bag: losses add up while another page is open,
 * and the dialog waits for the battle view. Dispose is also the closing check, on errors and on
 * the save.
 */
using Ink;

namespace 青砚山.检查;

public sealed class 满包提醒检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public void Dispose()
    {
        Assert.Empty(环境.错误);
        存档核对.完好();
        环境.Dispose();
    }

    void 掉落(int 件数) => 环境.存档.装备.处理掉落装备([.. Enumerable.Range(0, 件数).Select(static _ => 装备生成器.生成指定品质掉落装备(关卡: 60, 装备品质.仙品))]);

    static string? 问的 => Scene.Find<确认弹窗>()?.消息文本!.Value;

    [Fact]
    public void 回到战斗画面才说_件数接着数_说过就等到丢得更多()
    {
        环境.按(界面环境.底栏 + "1");
        掉落(装备数据.装备背包容量 + 2);
        环境.经过(2);
        Assert.Null(问的);

        环境.按(界面环境.底栏 + "3");
        环境.经过(1.1);
        Assert.StartsWith("有2件", 问的);
        掉落(3);
        环境.经过(1.1);
        Assert.StartsWith("有5件", 问的);

        环境.确定();
        Assert.NotNull(Scene.Find<装备分解面板>());
        Assert.True(UI管理器.是否已打开UI("角色界面"));
        环境.按空处();
        环境.按(界面环境.底栏 + "3");
        环境.经过(1.1);
        // Once answered at 5 lost, 20 more stay silent and the next 20 ask again.
        掉落(20);
        环境.经过(1.1);
        Assert.Null(问的);
        掉落(20);
        环境.经过(1.1);
        Assert.NotNull(问的);
    }
}
