using System.Globalization;
using System.Numerics;

namespace Ink;

/// <summary>
/// A number that pops up, rises and fades. It sits on a template beside the text that shows it; numbers are used again and again.
/// All rise equally fast, and each starts where none is in its way: they never cover each other.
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

    /// <summary>Stays until it is destroyed.</summary>
    public bool Permanent { get; set; }

    public double Number { get => number; set => Set(ref number, value); }
    public int Decimals { get => decimals; set => Set(ref decimals, value); }

    /// <summary>Hides zeros at the end of the decimals.</summary>
    public bool TrimZeros { get => trimZeros; set => Set(ref trimZeros, value); }

    public string Left { get => left; set => Set(ref left, value ?? ""); }
    public string Right { get => right; set => Set(ref right, value ?? ""); }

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

    /// <summary>Takes away all that fly, except permanent ones.</summary>
    public static void Clear()
    {
        foreach (FloatingNumber flyer in flying.ToArray())
            if (!flyer.Permanent) flyer.Node.Destroy();
    }

    FloatingNumber Begin(FloatingNumber looks, Vector2 from, double value, Node? ahead)
    {
        template = looks;
        (Number, Decimals, TrimZeros, Left, Right, Factor) = (value, looks.Decimals, looks.TrimZeros, looks.Left, looks.Right, looks.Factor);
        (age, placed, leader) = (0, false, ahead);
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
        if (stale) Write();
        float rise = placed && !Permanent ? Speed * (float)Clock.Delta : 0;
        if (!placed) Place();
        if (!Permanent) age += Clock.Delta;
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
        fading!.Alpha = Permanent ? 1 : Math.Clamp(left, 0, 1);
    }

    /// <summary>Takes the nearest free lane, or waits its turn lower down. Neither begins beside its parent.</summary>
    void Place()
    {
        placed = true;
        Vector2 size = Extent, start = Node.WorldPosition, best = start;
        float least = float.PositiveInfinity;
        for (int i = 0; i <= 2 * Lanes; i++)
        {
            // The nearest first: 0, 1, -1, 2, -2 widths aside.
            int lane = i % 2 == 0 ? -i / 2 : (i + 1) / 2;
            Vector2 at = start with { X = Inside(start.X + (lane * size.X * 1.05f), size.X / 2) };
            float down = 0;
            foreach (FloatingNumber other in flying)
            {
                if (other == this || !other.placed || !other.Shown) continue;
                Vector2 away = Vector2.Abs(other.Node.WorldPosition - at), room = (size + other.Extent) / 2;
                if (away.X < room.X && other.Node.WorldPosition.Y - at.Y < room.Y) down = Math.Max(down, at.Y - other.Node.WorldPosition.Y + room.Y);
            }
            if (down >= least) continue;
            least = down;
            best = at - new Vector2(0, down);
        }
        Node.WorldPosition = best;
    }

    float Inside(float x, float half)
    {
        if (Node.Parent is not { } parent) return x;
        float left = parent.ToWorld(parent.Corner).X + half, right = parent.ToWorld(parent.Corner + parent.Size).X - half;
        return left < right ? Math.Clamp(x, left, right) : x;
    }

    /// <summary>Width and height on the screen.</summary>
    Vector2 Extent => Node.Size * Factor * MathF.Sqrt(Math.Abs(Node.Parent?.World.GetDeterminant() ?? 1));

    void Rest()
    {
        flying.Remove(this);
        leader = null;
        Node.Active = false;
        if (template.IsAlive()) template.resting.Push(this);
        else Node.Destroy();
    }

    protected override void OnDestroyed() => flying.Remove(this);
}
