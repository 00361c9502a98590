using 青砚山.检查;

// 检查由 ./test 运行。直接运行，就是存盘存到一半被杀掉的那个程序。
存盘程序.运行(目录: args[0], 第几次: int.Parse(args[1]), 步数: int.Parse(args[2]));
