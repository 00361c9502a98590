using Ink;

namespace 青砚山.桌面;

/// <summary>A new player who presses what is lit, twice a second, and nothing else; while nothing is lit he watches.</summary>
sealed class GuidedPlayer(Windowless game)
{
    const double Pace = 0.5;

    string worn = "";
    double strength, told;
    int reached;

    public double Minutes { get; private set; }

    /// <summary>The longest time without progress and without anything to press.</summary>
    public double LongestWait { get; private set; }

    /// <summary>Lit places that no press could reach, and pieces put on that made the hero weaker.</summary>
    public int Misled { get; private set; }

    /// <summary>Until so many steps are done, or the time is up.</summary>
    public void Play(int steps, double minutes)
    {
        while (新手任务系统.当前任务 != null && 新手任务系统.第几步 <= steps && Minutes < minutes)
        {
            game.Pass(Pace, frame: 0.05);
            Minutes += Pace / 60;
            PressWhatIsLit();
            LookAtProgress();
            LookAtGear();
        }
    }

    void PressWhatIsLit()
    {
        if (Scene.FindAll<Skin>().Find(static skin => skin is { Shown: true, Node.Name: "高亮框" }) is not { } light) return;
        told = Minutes;
        try { Input.Press(light.Node.Parent!); }
        catch (InvalidOperationException) { Misled++; }
        game.Step();
    }

    void LookAtProgress()
    {
        int now = 新手任务系统.第几步 + 快捷_存档.最高已通关大关卡;
        if (now != reached) (reached, told) = (now, Minutes);
        LongestWait = Math.Max(LongestWait, Minutes - told);
    }

    void LookAtGear()
    {
        (string before, double then) = (worn, strength);
        worn = string.Join(' ', 快捷_存档.存档.装备.获取当前套装备().Select(static piece => piece?.装备ID));
        strength = 装备替换评分器.主角实力();
        if (before != "" && before != worn && strength < then) Misled++;
    }
}
