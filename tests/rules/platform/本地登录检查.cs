using Ink;

namespace 青砚山.检查;

public sealed class 本地登录检查 : IDisposable
{
    readonly string 原目录 = Folders.Data;

    public 本地登录检查() => Folders.Data = Directory.CreateTempSubdirectory("ink-").FullName;

    public void Dispose()
    {
        Directory.Delete(Folders.Data, recursive: true);
        Folders.Data = 原目录;
    }

    static string? 登录() => new 本地登录服务().登录().Result.unionId;

    [Fact]
    public void 账号不变_坏了一份用另一份_全坏了也不另造一个()
    {
        var 编号 = 登录();
        var 文件 = Directory.GetFiles(Folders.Data);
        Assert.Equal(2, 文件.Length);
        foreach (var 一份 in 文件)
        {
            File.WriteAllText(一份, "坏了");
            Assert.Equal(编号, 登录());
        }

        foreach (var 一份 in 文件) File.WriteAllText(一份, "");
        Assert.Throws<InvalidDataException>(() => 登录());
    }
}
