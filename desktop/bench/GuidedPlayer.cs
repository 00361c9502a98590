using Ink;

namespace 青砚山.桌面;

/// <summary>A new player who presses what is lit, twice a second, and nothing else; while nothing is lit he watches.</summary>
sealed class GuidedPlayer(Windowless game)
{
    const double Pace = 0.5, Held = 3, LongWait = 10;

    string worn = "";
    double strength, told;
    int reached;
    bool covered;

    public double Minutes { get; private set; }

    /// <summary>The longest time without progress and without anything to press.</summary>
    public double LongestWait { get; private set; }

    /// <summary>Lit places that no press could reach, twice in a row, for something may just have opened above them; and pieces put on that made the hero weaker.</summary>
    public int Misled { get; private set; }

    /// <summary>Until so many steps are done, or the time is up.</summary>
    public void Play(int steps, double minutes)
    {
        while (新手任务系统.当前任务 != null && 新手任务系统.第几步 <= steps && Minutes < minutes)
        {
            Pass(Pace);
            PressWhatIsLit();
            LookAtProgress();
            LookAtGear();
        }
    }

    void Pass(double seconds)
    {
        game.Pass(seconds);
        Minutes += seconds / 60;
    }

    void PressWhatIsLit()
    {
        if (Scene.FindAll<Skin>().Find(static skin => skin is { Shown: true, Node.Name: "高亮框" }) is not { } light) return;
        told = Minutes;
        try
        {
            Press(light.Node.Parent!);
            covered = false;
        }
        catch (InvalidOperationException unreachable)
        {
            if (covered) Mislead(unreachable.Message);
            covered = true;
        }
        game.Step();
    }

    /// <summary>What goes on as long as it is held, he holds.</summary>
    void Press(Node place)
    {
        if (place.Get<长按按钮监听器>() == null)
        {
            Input.Press(place);
            return;
        }
        Input.Hold(place);
        Pass(Held);
        Input.LetGo();
    }

    void LookAtProgress()
    {
        int now = 新手任务系统.第几步 + 快捷_存档.最高已通关大关卡;
        if (now != reached) (reached, told) = (now, Minutes);
        if (LongestWait < LongWait && Minutes - told >= LongWait) Tell($"nothing to do for {LongWait} minutes");
        LongestWait = Math.Max(LongestWait, Minutes - told);
    }

    void LookAtGear()
    {
        (string before, double then) = (worn, strength);
        worn = string.Join(' ', 快捷_存档.存档.装备.获取当前套装备().Select(static piece => piece?.装备ID));
        strength = 装备替换评分器.主角实力();
        if (before != "" && before != worn && strength < then) Mislead($"weaker by {1 - (strength / then):P1} for a new piece");
    }

    void Mislead(string how)
    {
        Misled++;
        Tell(how);
    }

    void Tell(string what) => Console.Error.WriteLine($"minute {Minutes:0}, step {新手任务系统.第几步}: {what}");
}
