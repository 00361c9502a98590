using System.Globalization;
using System.Numerics;
using Ink;

namespace 青砚山.桌面;

/// <summary>Shows one panel by itself, in the window or as a picture.</summary>
sealed class PanelShow
{
    const string Scene = "panel";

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
        Ink.Scene.Define(Scene, Build);
        if (file == null) return Game.Run(Scene);

        using var host = new Windowless(Game.Assembly, Scene);
        Screen.Size = size;
        // Long enough for what slides or fades in.
        host.Pass(1);
        host.Picture(file);
        foreach (string error in host.Errors) Console.Error.WriteLine(error);
        return host.Errors.Length > 0 ? 1 : 0;
    }

    void Build()
    {
        var stage = new Node("UI场景");
        stage.Add<UI内容等比适配>();
        Ink.Scene.Add(stage);
        Panels.Instantiate(panel, stage);
    }
}
