using System.Diagnostics;
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山.桌面;

/// <summary>How fast scenes are stepped and drawn. Drawing is counted in plain copies of a picture as large as the window, so that the figures of different computers can be compared.</summary>
public static class DrawingBench
{
    static readonly Vector2 size = new(540, 1170);
    static SKSurface surface = null!;
    static Node root = null!;
    static Sprite[] icons = [];

    /// <summary>Moves everything below it all the time.</summary>
    sealed class Swaying : Behaviour
    {
        protected override void OnUpdate() => Node.Position = new(MathF.Sin((float)Clock.Now * 3) * 20, MathF.Cos((float)Clock.Now * 2) * 20);
    }

    /// <summary>Bends its picture on a grid.</summary>
    sealed class Breathing : Behaviour, IMeshEffect
    {
        const int Columns = 6, Rows = 8;

        protected override void OnUpdate() => Node.Get<Image>()!.Repaint();

        public void Change(Mesh mesh)
        {
            Vertex low = mesh.Vertices[0], high = mesh.Vertices[2];
            mesh.Clear();
            for (int row = 0; row < Rows; row++)
                for (int column = 0; column < Columns; column++)
                    mesh.AddQuad(At(column, row), At(column, row + 1), At(column + 1, row + 1), At(column + 1, row));
            Vertex At(int column, int row)
            {
                var share = new Vector2(column / (float)Columns, row / (float)Rows);
                Vector2 place = low.Position + ((high.Position - low.Position) * share);
                return new(place + new Vector2(MathF.Sin((float)Clock.Now * 2.6f) * 12 * share.Y, 0), low.Color, share);
            }
        }
    }

    sealed class Idle : Behaviour
    {
        int count;
        protected override void OnUpdate() => count++;
    }

    public static IReadOnlyList<(string Name, double Value)> Run()
    {
        Scene.Define("bench", static () => { });
        surface = SKSurface.Create(new SKImageInfo((int)size.X, (int)size.Y));
        icons = [.. Enumerable.Range(0, 12).Select(Icon)];
        double copy = Copy();
        return [
            ("draw.screen.copies", MovingScreen() / copy),
            ("draw.still.copies", StillScreen(out long bytes) / copy),
            ("draw.still.bytes", bytes),
            ("list.300cells.copies", List() / copy),
            ("step.frames_per_second", 1 / Steps()),
        ];
    }

    static void Begin()
    {
        App.Start(typeof(DrawingBench).Assembly, "bench");
        Screen.Size = size;
        root = Scene.Add(new Node("root") { Size = new(1440, 3120), Scale = new(size.X / 1440) });
    }

    /// <summary>Seconds of the quickest among many turns: the others were disturbed.</summary>
    static double Time(int turns, Action turn)
    {
        for (int i = 0; i < turns / 4; i++) turn();
        double best = double.MaxValue;
        for (int i = 0; i < turns; i++)
        {
            long start = Stopwatch.GetTimestamp();
            turn();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalSeconds);
        }
        return best;
    }

    static double Copy()
    {
        surface.Canvas.Clear(SKColors.DarkSlateGray);
        using SKImage picture = surface.Snapshot();
        using var plain = new SKPaint { BlendMode = SKBlendMode.Src };
        return Time(200, () => surface.Canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, plain));
    }

    static void Frame()
    {
        App.Step(1 / 60.0);
        Renderer.Refresh(surface.Canvas);
    }

    static double MovingScreen()
    {
        Begin();
        Node all = Fill(alive: true);
        all.Add<Swaying>();
        var template = new Node("number");
        Text looks = template.Add<Text>();
        (looks.FontSize, looks.Bold, looks.Outline, looks.Color) = (72, true, 0.14f, SKColors.OrangeRed);
        int frame = 0;
        return Time(240, () =>
        {
            // Twenty at a time: each lives for 66 frames.
            if (frame++ * 20 / 66 != frame * 20 / 66) FloatingNumber.Spawn(template, all, surface.Canvas.DeviceClipBounds.Size is var area ? new(area.Width / 2, area.Height / 2) : default, frame * 37 % 9999);
            Frame();
        });
    }

    static double StillScreen(out long bytes)
    {
        Begin();
        Fill(alive: false);
        for (int i = 0; i < 5; i++) Frame();
        double seconds = Time(1000, Frame);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++) Frame();
        bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        return seconds;
    }

    static Node Fill(bool alive)
    {
        var all = new Node("all", root);
        all.Stretch();
        var back = new Node("back", all);
        back.Stretch();
        Image paper = back.Add<Image>();
        (paper.Sprite, paper.Color) = (Sprite.White, SKColors.DarkSlateGray);
        for (int i = 0; i < 60; i++) Cell(all, i).Position = new(((i % 6) - 2.5f) * 220, 1300 - (i / 6 * 270));
        for (int i = 0; i < 90; i++) Label(all, "等级 " + i, 34).Position = new(((i % 9) - 4) * 150, 1420 - (i / 9 * 290));
        var beast = new Node("beast", all) { Size = new(700, 900) };
        beast.Add<Image>().Sprite = icons[3];
        if (alive) beast.Add<Breathing>();
        return all;
    }

    static Node Cell(Node parent, int i)
    {
        var cell = new Node("cell", parent) { Size = new(180, 180) };
        cell.Add<Image>().Sprite = icons[i % icons.Length];
        Label(cell, "物品" + i, 32).Position = new(0, -70);
        return cell;
    }

    static Node Label(Node parent, string words, float fontSize)
    {
        var label = new Node("label", parent) { Size = new(180, 50) };
        Text text = label.Add<Text>();
        (text.Value, text.FontSize, text.Shadow) = (words, fontSize, 0.05f);
        return label;
    }

    static double List()
    {
        Begin();
        Node list = new("list", root) { Size = new(1400, 3000) };
        return Time(40, () =>
        {
            list.Clear();
            for (int i = 0; i < 300; i++) Cell(list, i).Position = new(((i % 10) - 4.5f) * 140, 1400 - (i / 10 * 95));
            Frame();
        });
    }

    static double Steps()
    {
        Begin();
        for (int i = 0; i < 500; i++)
        {
            var node = new Node("node", i % 10 == 0 ? root : root.Children[^1]);
            if (i % 10 == 0) node.Add<Idle>();
        }
        return Time(200, static () => { for (int i = 0; i < 100; i++) App.Step(1 / 60.0); }) / 100;
    }

    static Sprite Icon(int number)
    {
        const int Side = 256;
        var pixels = new SKColor[Side * Side];
        for (int y = 0; y < Side; y++)
            for (int x = 0; x < Side; x++)
            {
                float away = Vector2.Distance(new(x, y), new(Side / 2));
                pixels[(y * Side) + x] = SKColor.FromHsv((number * 30) + (away / 4), 50, 80, (byte)Math.Clamp((Side / 2 - away) * 64, 0, 255));
            }
        return Sprite.FromPixels("icon" + number, Side, Side, pixels);
    }
}
