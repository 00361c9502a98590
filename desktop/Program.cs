Console.WriteLine("青砚山夜行");
