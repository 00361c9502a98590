using 青砚山.发行;

// dotnet run --project tools/release              给每个系统做一份发行包，放在 bin/release
// dotnet run --project tools/release -- windows   只做名字里有这些词的
foreach (系统 一种 in 系统.全部.Where(种 => args.Length == 0 || args.Any(种.名称.Contains)))
{
    string 包 = new 发行包(一种).做();
    Console.WriteLine($"{包}　{new FileInfo(包).Length / 1e6:0} MB");
}
