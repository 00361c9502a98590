namespace Ink;

/// <summary>
/// Plays pictures one after the other on the image beside it. Its folder holds the frames themselves, or a folder of frames
/// for each animation, played by name: once or over and over, others waiting behind it.
/// </summary>
public sealed class SpriteFrames : Behaviour
{
    readonly record struct Track(string Name, bool Loop);

    readonly Queue<Track> waiting = [];
    Track playing;
    IReadOnlyList<Sprite> frames = [];
    double at;

    /// <summary>Where the pictures lie, such as "图标/主角".</summary>
    public string Folder { get; set; } = "";

    /// <summary>Played from the beginning on; empty for frames without a name.</summary>
    public string First { get; set; } = "";

    public float PerSecond { get; set; } = 15;

    /// <summary>How many times as fast as it was painted.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Runs in real time, whatever the game's speed.</summary>
    public bool Unscaled { get; set; }

    /// <summary>Gives the node the size of every frame.</summary>
    public bool NativeSize { get; set; }

    /// <summary>Name of what is played now.</summary>
    public string Playing => playing.Name ?? "";

    /// <summary>Plays at once; whatever was waiting is forgotten. One that loops already just goes on.</summary>
    public void Play(string name, bool loop = true)
    {
        waiting.Clear();
        if (loop && playing == new Track(name, true)) return;
        Begin(new(name, loop));
    }

    /// <summary>Plays when the one before it is through; a looping one ends with its round.</summary>
    public void Queue(string name, bool loop = true) => waiting.Enqueue(new(name, loop));

    /// <summary>Looks to the left, or to the right again, as the pictures are painted.</summary>
    public void Turn(bool left) => Node.Scale = Node.Scale with { X = MathF.Abs(Node.Scale.X) * (left ? -1 : 1) };

    void Begin(Track track)
    {
        IReadOnlyList<Sprite> found = Resources.Sprites(track.Name == "" ? Folder : Folder + "/" + track.Name);
        if (found.Count == 0) return;
        (playing, frames, at) = (track, found, 0);
        Show();
    }

    protected override void OnShown()
    {
        if (frames.Count == 0 && Folder != "") Begin(new(First, true));
    }

    protected override void OnUpdate()
    {
        if (frames.Count == 0) return;
        at += (Unscaled ? Clock.UnscaledDelta : Clock.Delta) * PerSecond * Speed;
        if (at >= frames.Count)
        {
            if (waiting.TryDequeue(out Track next))
            {
                Begin(next);
                return;
            }
            at = playing.Loop ? at % frames.Count : frames.Count - 1;
        }
        Show();
    }

    void Show()
    {
        if (Node.Get<Image>() is not { } image) return;
        image.Sprite = frames[Math.Clamp((int)at, 0, frames.Count - 1)];
        if (NativeSize) image.SetNativeSize();
    }
}
