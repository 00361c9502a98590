namespace 青砚山;

/// <summary>更新的版本存下的存档：它没有坏，只是这一版读不懂。</summary>
sealed class 存档太新(Version 版本) : Exception($"存档是 {版本} 版存下的，这里的游戏是 {存档系统.游戏版本} 版");
