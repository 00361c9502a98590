using System.Globalization;
using System.Numerics;
using Ink;

namespace 青砚山.桌面;

/// <summary>Shows one panel above the running game, in the window or as a picture. What it tells comes from the save that the game finds.</summary>
sealed class PanelShow
{
    readonly string panel;
    string? file;
    Vector2 size = new(720, 1560);

    PanelShow(string panel) => this.panel = panel;

    /// <summary>None when the options make no sense.</summary>
    public static PanelShow? Read(string panel, string[] options)
    {
        var show = new PanelShow(panel);
        for (; options.Length > 0; options = options[2..])
            switch (options)
            {
                case ["--out", string file, ..]:
                    show.file = file;
                    break;
                case ["--size", string size, ..] when size.Split('x') is [string width, string height]
                    && int.TryParse(width, CultureInfo.InvariantCulture, out int x) && int.TryParse(height, CultureInfo.InvariantCulture, out int y) && x > 0 && y > 0:
                    show.size = new(x, y);
                    break;
                default:
                    return null;
            }
        return show;
    }

    public int Run()
    {
        if (file == null) return Game.Run(场景.直接进入, Open);

        Http.Script = new HttpScript().On(本机服务器.地址, 本机服务器.回答);
        using var host = new Windowless(Game.Assembly, 场景.直接进入, Environment.GetEnvironmentVariable(Folders.Variable));
        (Screen.Size, Screen.Watched) = (size, true);
        Open();
        // Long enough for what slides or fades in.
        host.Pass(2);
        host.Picture(file);
        foreach (string error in host.Errors) Console.Error.WriteLine(error);
        return host.Errors.Length > 0 ? 1 : 0;
    }

    void Open() => Scene.Keep(new Node("看面板")).Add(new Stage(panel));

    /// <summary>Waits until the game is there, then brings the panel above it.</summary>
    sealed class Stage(string panel) : Behaviour
    {
        protected override void OnCreated()
        {
            Node.Add(new Canvas { Layer = "最前" });
            Node.Add<UI内容等比适配>();
        }

        protected override void OnFirstFrame() => After(0.5, () =>
        {
            if (PanelSubjects.Open.TryGetValue(panel, out Action? open)) open();
            else if (Panels.Instantiate(panel, Node) is { } shown) UI管理器.放得下(shown);
        });
    }
}
