/*
 * Prepares the process, picks one mode from the command line and returns that mode's result as the
 * exit code.
 */
using System.Text;
using Ink;
using 青砚山.桌面;

const string Usage = """
    ./play                                            开始游戏
    ./play --show 预制体/… [--size 宽x高] [--out 图.png]   看一个面板：在窗口里，或画成图片
    ./play --bench                                    测量快慢，一行一个数
    ./play --poster 图.webp                            自己玩上两天，画出 README 开头那张图
    """;

Memory.Spare();
Culture.Set();
if (OperatingSystem.IsWindows()) Console.OutputEncoding = Encoding.UTF8;
// A Mac that opens a downloaded program for the first time adds a number of its own.
if (args is [var number] && number.StartsWith("-psn_")) args = [];
// Options that PanelShow.Read refuses make the --show case fail its pattern, so they end in the
// default: usage and code 1. The option of FirstPictureBench is meant for the process it starts
// itself, so Usage leaves it out.
switch (args)
{
    case []:
        return Game.Run();
    case ["--show", string panel, .. string[] options] when PanelShow.Read(panel, options) is { } show:
        return show.Run();
    case ["--poster", string file]:
        return Poster.Run(file);
    case ["--bench"]:
        return Bench.Run();
    case [FirstPictureBench.Option]:
        return FirstPictureBench.ShowAndLeave();
    case [PlayBench.Option]:
        return PlayBench.PlayAndTell();
    default:
        Console.WriteLine(Usage);
        return args is ["--help"] ? 0 : 1;
}
