using System.Collections.Concurrent;
using SkiaSharp;
using 青砚山.画师;

// dotnet run --project tools/painter           画全部的图
// dotnet run --project tools/painter -- 锁妖塔   只画路径里有这些词的图
var 全部 = typeof(图片族).Assembly.GetTypes().Where(类 => 类.IsClass && 类.IsAssignableTo(typeof(图片族)))
    .SelectMany(类 => ((图片族)Activator.CreateInstance(类)!).各图())
    .Where(图 => args.Length == 0 || args.Any(图.路径.Contains)).ToList();

var 画好 = new ConcurrentDictionary<string, (SKImage 画面, 画库.结果 结果)>();
Parallel.ForEach(全部, 图 =>
{
    var 画面 = 图.出图();
    画好[图.路径] = (画面, 画库.存(图, 画面));
});

if (args.Length == 0) 画库.清理(全部.Select(图 => 图.路径).ToHashSet());

foreach (var 夹 in 全部.GroupBy(图 => 图.文件夹))
    样张.存(夹.Key.Replace('/', '-'), 夹.Select(图 => (图.名称, 画好[图.路径].画面)));

foreach (var 一类 in 画好.Values.GroupBy(一张 => 一张.结果)) Console.WriteLine($"{一类.Key} {一类.Count()} 张");
Console.WriteLine($"样张在 {样张.文件夹}");
