/*
 * Measures made-up scenes built from generated icons, so no game data is involved. Run defines an
 * empty scene and the icons, then each measurement calls Begin for a fresh root, fills it and
 * times its frames. Copies divides the quickest frame by the quickest plain copy, while
 * FramesPerSecond only steps and draws nothing. The root, the icons and the two surfaces are
 * static and shared, so the measurements must run one after the other. BattleBench borrows Size,
 * Frame, Seconds and CopyPicture for its own loop.
 */
using System.Diagnostics;
using System.Numerics;
using Ink;
using SkiaSharp;

namespace 青砚山.桌面;

/// <summary>How fast scenes are stepped and drawn. Drawing is counted in plain copies of a picture as large as the window, so that the figures of different computers can be compared.</summary>
static class DrawingBench
{
    public static readonly Vector2 Size = new(540, 1170);
    static readonly SKPaint plain = new() { BlendMode = SKBlendMode.Src };
    static readonly SKSurface surface = SKSurface.Create(new SKImageInfo((int)Size.X, (int)Size.Y)), aside = SKSurface.Create(new SKImageInfo((int)Size.X, (int)Size.Y));
    /// <summary>
    /// Must stay below surface: static fields are initialised in textual order, and Picture draws
    /// on that surface.
    /// </summary>
    static readonly SKImage picture = Picture();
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
            // Vertices 0 and 2 serve as opposite corners of the picture. They are read before
            // Clear empties the mesh.
            Vertex low = mesh.Vertices[0], high = mesh.Vertices[2];
            mesh.Clear();
            for (int row = 0; row < Rows; row++)
                for (int column = 0; column < Columns; column++)
                    mesh.AddQuad(At(column, row), At(column, row + 1), At(column + 1, row + 1), At(column + 1, row));
            Vertex At(int column, int row)
            {
                var share = new Vector2(column / (float)Columns, row / (float)Rows);
                Vector2 place = low.Position + ((high.Position - low.Position) * share);
                // The sideways shift grows with share.Y: row 0 stands still, row 4 of 8 moves by
                // up to 6 units and the last edge by up to 12.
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
        // Begin starts this scene by name, and Cell takes an index modulo icons.Length, so both
        // lines must come before the first measurement.
        Scene.Define("bench", static () => { });
        icons = [.. Enumerable.Range(0, 12).Select(Icon)];
        // The entries are evaluated from top to bottom, so StillScreen has set bytes and List has
        // set scrolled before the entries that read them.
        return [
            ("draw.screen.copies", MovingScreen()),
            ("draw.still.copies", StillScreen(out long bytes)),
            ("draw.still.bytes", bytes),
            ("list.300cells.copies", List(out double scrolled)),
            ("list.scroll.copies", scrolled),
            ("step.frames_per_second", FramesPerSecond()),
        ];
    }

    static void Begin()
    {
        App.Start(typeof(DrawingBench).Assembly, "bench");
        Screen.Size = Size;
        // The scale is 540 / 1440 = 0.375, and 3120 * 0.375 = 1170, so the root fills Size
        // exactly.
        root = Scene.Add(new Node("root") { Size = new(1440, 3120), Scale = new(Size.X / 1440) });
    }

    /// <summary>How many copies of the picture a turn is worth. Both are timed side by side, and the quickest of each counts: the others were disturbed.</summary>
    static double Copies(int turns, Action turn)
    {
        double best = double.MaxValue, copy = double.MaxValue;
        // Negative turns warm up and are not counted: 240 turns are preceded by 60. A best turn of
        // 4 ms against a best copy of 1 ms gives 4.
        for (int i = -turns / 4; i < turns; i++)
        {
            double seconds = Seconds(turn);
            double copied = Seconds(CopyPicture);
            if (i >= 0) (best, copy) = (Math.Min(best, seconds), Math.Min(copy, copied));
        }
        return best / copy;
    }

    static SKImage Picture()
    {
        surface.Canvas.Clear(SKColors.DarkSlateGray);
        return surface.Snapshot();
    }

    /// <summary>
    /// Src overwrites the target without blending, and drawing on aside leaves the surface that
    /// Frame uses untouched.
    /// </summary>
    public static void CopyPicture() => aside.Canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, plain);

    public static double Seconds(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    public static void Frame()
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
        // A number is spawned when frame * 20 / 66 in whole numbers steps up, which is at frames
        // 4, 7, 10, 14 and so on, 20 times in 66 frames.
        int frame = 0;
        return Copies(240, () =>
        {
            // Twenty at a time: each lives for 66 frames.
            if (frame++ * 20 / 66 != frame * 20 / 66) FloatingNumber.Spawn(template, all, Size / 2, frame * 37 % 9999);
            Frame();
        });
    }

    static double StillScreen(out long bytes)
    {
        Begin();
        Fill(alive: false);
        for (int i = 0; i < 5; i++) Frame();
        double copies = Copies(1000, Frame);
        // Counted after the timed turns, so that first-time allocations are left out. The figure
        // is the sum over 1000 frames on this thread, not the share of one.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++) Frame();
        bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        return copies;
    }

    static Node Fill(bool alive)
    {
        var all = new Node("all", root);
        all.Stretch();
        var back = new Node("back", all);
        back.Stretch();
        Image paper = back.Add<Image>();
        (paper.Sprite, paper.Color) = (Sprite.White, SKColors.DarkSlateGray);
        // Six columns by ten rows: cell 0 lies at (-550, 1300), cell 59 at (550, -1130). The
        // labels below form nine columns by ten rows.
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

    /// <summary>A list in a scroll view, filled anew in every frame; then it only glides by.</summary>
    static double List(out double scrolled)
    {
        Begin();
        Node view = new("view", root) { Size = new(1400, 3000) }, list = new("list", view);
        view.Add<Mask>();
        (list.AnchorMin, list.AnchorMax, list.Pivot, list.Size) = (new(0, 1), new(1, 1), new(0.5f, 1), new(1400, 0));
        GridGroup grid = list.Add<GridGroup>();
        (grid.Cell, grid.Spacing) = (new(180, 180), new(20, 40));
        list.Add<FitContent>();
        var scroll = view.Add(new ScrollView { Content = list });
        double filled = Copies(60, () =>
        {
            list.Clear();
            for (int i = 0; i < 300; i++) Cell(list, i);
            Frame();
        });
        // Glides over the 300 cells that the last filling turn left, so it must come after that
        // measurement.
        scrolled = Copies(60, () =>
        {
            scroll.ScrollTo(scroll.Offset + new Vector2(0, 30));
            Frame();
        });
        return filled;
    }

    static double FramesPerSecond()
    {
        Begin();
        for (int i = 0; i < 500; i++)
        {
            // Every tenth node hangs from the root and gets an Idle; the nine after it become
            // children of that newest one. This makes 50 groups of ten.
            var node = new Node("node", i % 10 == 0 ? root : root.Children[^1]);
            if (i % 10 == 0) node.Add<Idle>();
        }
        const int Frames = 1000;
        double best = double.MaxValue;
        // The quickest of 50 batches counts; a batch of 1000 steps in 0.02 s gives 50000.
        for (int i = 0; i < 50; i++)
            best = Math.Min(best, Seconds(static () => { for (int k = 0; k < Frames; k++) App.Step(1 / 60.0); }));
        return Frames / best;
    }

    static Sprite Icon(int number)
    {
        const int Side = 256;
        var pixels = new SKColor[Side * Side];
        for (int y = 0; y < Side; y++)
            for (int x = 0; x < Side; x++)
            {
                float away = Vector2.Distance(new(x, y), new(Side / 2));
                // Alpha makes a disc with a soft rim: opaque up to about 124 pixels from the
                // centre, 128 at a distance of 126, and 0 from 128 on.
                pixels[(y * Side) + x] = SKColor.FromHsv((number * 30) + (away / 4), 50, 80, (byte)Math.Clamp((Side / 2 - away) * 64, 0, 255));
            }
        return Sprite.FromPixels("icon" + number, Side, Side, pixels);
    }
}
