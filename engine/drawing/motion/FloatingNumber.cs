using System.Globalization;
using System.Numerics;

namespace Ink;

/// <summary>
/// A number that pops up, rises and fades. It sits on a template beside the text that shows it; numbers are used again and again.
/// Each begins where it belongs. Whoever is in its way is hurried on, up and towards its end: however many come, they never cover
/// each other and never leave the height that one of them rises.
/// </summary>
public sealed class FloatingNumber : Behaviour
{
    static readonly List<FloatingNumber> flying = [];

    /// <summary>Kept by the template: copies whose flight is over.</summary>
    readonly Stack<FloatingNumber> resting = [];

    FloatingNumber? template;
    CanvasGroup? fading;
    Node? leader;
    Vector2 followed;
    double age;
    bool placed, stale = true;
    double number;
    int decimals;
    bool trimZeros;
    string left = "", right = "";

    /// <summary>Seconds from popping up to being gone.</summary>
    public float Life { get; set; } = 1.1f;

    /// <summary>Units it rises in a second.</summary>
    public float Speed { get; set; } = 240;

    /// <summary>How many places it may take to each side when others are in its way.</summary>
    public int Lanes { get; set; } = 2;

    public double Number { get => number; set => Set(ref number, value); }
    public int Decimals { get => decimals; set => Set(ref decimals, value); }

    /// <summary>Hides zeros at the end of the decimals.</summary>
    public bool TrimZeros { get => trimZeros; set => Set(ref trimZeros, value); }

    public string Left { get => left; set => Set(ref left, value ?? ""); }
    public string Right { get => right; set => Set(ref right, value ?? ""); }

    /// <summary>When it popped up, by the game's clock. It may have been hurried away and be another number by now.</summary>
    public double Since { get; private set; }

    /// <summary>The text that shows it.</summary>
    public Text? Text { get; private set; }

    /// <summary>How large it is, beside what its template says.</summary>
    public float Factor { get; set; } = 1;

    /// <summary>Lets a number fly from a world point. Where the leader moves, it moves along.</summary>
    public static FloatingNumber Spawn(Node template, Node parent, Vector2 from, double number, Node? leader = null)
    {
        FloatingNumber looks = template.GetOrAdd<FloatingNumber>();
        while (looks.resting.TryPop(out FloatingNumber? rested))
            if (rested.IsAlive())
            {
                rested.Node.MoveTo(parent);
                return rested.Begin(looks, from, number, leader);
            }
        return template.Copy(parent).Get<FloatingNumber>()!.Begin(looks, from, number, leader);
    }

    FloatingNumber Begin(FloatingNumber looks, Vector2 from, double value, Node? ahead)
    {
        template = looks;
        (Number, Decimals, TrimZeros, Left, Right, Factor) = (value, looks.Decimals, looks.TrimZeros, looks.Left, looks.Right, looks.Factor);
        (Since, age, placed, leader) = (Clock.Now, 0, false, ahead);
        if (leader.IsAlive()) followed = leader.WorldPosition;
        fading = Node.GetOrAdd<CanvasGroup>();
        // Unseen until it has its text and place.
        fading.Alpha = 0;
        Text = Node.GetBelow<Text>();
        if (Text != null) Text.Color = looks.Node.GetBelow<Text>()!.Color;
        Node.WorldPosition = from;
        Node.Active = true;
        flying.Add(this);
        return this;
    }

    void Set<T>(ref T field, T value) => stale |= Take(ref field, value);

    protected override void OnLateUpdate()
    {
        if (template == null) return;
        if (stale)
        {
            Write();
            // It may have grown.
            if (placed)
            {
                Node.WorldPosition = Node.WorldPosition with { X = Inside(Node.WorldPosition.X, Extent.X / 2) };
                MakeWay();
            }
        }
        float rise = placed ? Speed * (float)Clock.Delta : 0;
        if (!placed) Place();
        age += Clock.Delta;
        if (age >= Life)
        {
            Rest();
            return;
        }
        if (leader.IsAlive() && !Node.IsBelow(leader))
        {
            Vector2 now = leader.WorldPosition;
            if (now != followed) Node.WorldPosition += now - followed;
            followed = now;
        }
        if (rise > 0) Node.Position += new Vector2(0, rise);
        Show();
    }

    void Write()
    {
        stale = false;
        if (Text == null) return;
        string form = decimals <= 0 ? "0" : "0." + new string(trimZeros ? '#' : '0', decimals);
        Text.Value = left + number.ToString(form, CultureInfo.InvariantCulture) + right;
        Node.Size = Text.PreferredSize(float.PositiveInfinity);
    }

    /// <summary>Pops up a little too large, settles, fades at the end.</summary>
    void Show()
    {
        float begun = Math.Min(1, (float)age / 0.16f), left = (float)(Life - age) / (Life * 0.4f);
        Node.Scale = new Vector2(Factor) * (begun < 1 ? 0.7f + (0.55f * MathF.Sin(begun * MathF.PI * 0.75f)) - (0.09f * begun) : 1);
        fading!.Alpha = Math.Clamp(left, 0, 1);
    }

    /// <summary>Takes the nearest free lane, or the one that is soonest cleared. None begins beside its parent, or so high that it would rise out of it.</summary>
    void Place()
    {
        placed = true;
        Vector2 start = Node.WorldPosition;
        if (Node.Parent is { Size.Y: > 0 } parent)
            start.Y = Math.Min(start.Y, parent.ToWorld(parent.Corner + parent.Size).Y - (Extent.Y / 2) - (Pace * Life));
        Vector2 best = start;
        float width = Extent.X, least = float.PositiveInfinity;
        for (int i = 0; i <= 2 * Lanes && least > 0; i++)
        {
            // The nearest first: 0, 1, -1, 2, -2 widths aside.
            int lane = i % 2 == 0 ? -i / 2 : (i + 1) / 2;
            Node.WorldPosition = start with { X = Inside(start.X + (lane * width * 1.05f), width / 2) };
            float most = 0;
            foreach (FloatingNumber other in flying) most = Math.Max(most, Overlap(other));
            if (most >= least) continue;
            (least, best) = (most, Node.WorldPosition);
        }
        Node.WorldPosition = best;
        MakeWay();
    }

    /// <summary>Hurries on whoever is covered by it, and whoever those come to cover.</summary>
    void MakeWay()
    {
        foreach (FloatingNumber other in flying)
        {
            if (Overlap(other) is not (> 0 and var up)) continue;
            other.Node.WorldPosition += new Vector2(0, up);
            other.age += up / other.Pace;
            other.Show();
            other.MakeWay();
        }
    }

    /// <summary>How far the other would have to rise to stand clear above it; 0 when it is in nobody's way.</summary>
    float Overlap(FloatingNumber other)
    {
        if (other == this || !other.placed || !other.Shown || other.age >= other.Life) return 0;
        Vector2 away = other.Node.WorldPosition - Node.WorldPosition, room = (Extent + other.Extent) / 2;
        return Math.Abs(away.X) < room.X && Math.Abs(away.Y) < room.Y - 0.01f ? room.Y - away.Y : 0;
    }

    float Inside(float x, float half)
    {
        if (Node.Parent is not { } parent) return x;
        float left = parent.ToWorld(parent.Corner).X + half, right = parent.ToWorld(parent.Corner + parent.Size).X - half;
        return left < right ? Math.Clamp(x, left, right) : x;
    }

    /// <summary>Width and height on the screen.</summary>
    Vector2 Extent => Node.Size * Factor * Scale;

    /// <summary>How fast it rises on the screen.</summary>
    float Pace => Math.Max(1, Speed * Scale);

    float Scale => MathF.Sqrt(Math.Abs(Node.Parent?.World.GetDeterminant() ?? 1));

    void Rest()
    {
        flying.Remove(this);
        (Since, leader) = (double.NegativeInfinity, null);
        Node.Active = false;
        if (template.IsAlive()) template.resting.Push(this);
        else Node.Destroy();
    }

    protected override void OnDestroyed() => flying.Remove(this);
}
