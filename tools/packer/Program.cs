using System.Text.Json;
using Ink;
using 青砚山;

// dotnet run --project tools/packer   把 resources/配置文件/源 里的 JSON 加密成游戏读的配置文件

string 配置 = Path.Combine(Resources.Root, "配置文件");
foreach (string 源 in Directory.EnumerateFiles(Path.Combine(配置, "源"), "*.json").Order())
{
    string 名称 = Path.GetFileNameWithoutExtension(源), 文本 = File.ReadAllText(源), 成品 = Path.Combine(配置, 名称 + ".bytes");
    JsonDocument.Parse(文本).Dispose();
    if (如旧(成品, 文本)) continue;
    File.WriteAllBytes(成品, 加密配置加载器.加密(文本));
    Console.WriteLine($"打包 {名称}");
}

// 写错一个词，游戏就读不出整张表：现在就说错在哪里。
Log.Written += static (级别, 话) => { if (级别 != LogLevel.Info) Console.Error.WriteLine(话); };
return 存档系统.载入配置表() ? 0 : 1;

// 每次加密的结果都不同，内容没变就不去动旧文件。
static bool 如旧(string 成品, string 文本)
{
    try { return File.Exists(成品) && 加密配置加载器.解密(File.ReadAllBytes(成品)) == 文本; }
    catch (System.Security.Cryptography.CryptographicException) { return false; }
}
