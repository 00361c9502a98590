using System.Numerics;

namespace Ink;

/// <summary>Shows one of several options; pressed, it opens a list of them above everything else.</summary>
public sealed class Dropdown : Control, IClick
{
    string options = "";
    int index;
    Node? open;
    Matrix3x2 place;

    /// <summary>The options, with "|" between them.</summary>
    public string Options
    {
        get => options;
        set
        {
            options = value;
            ShowCaption();
        }
    }

    /// <summary>The hidden template of the list; its first child is the template of a row, a <see cref="Toggle"/> with a label.</summary>
    public Node? List { get; set; }

    /// <summary>Setting it tells <see cref="Changed"/>.</summary>
    public int Index { get => index; set => Set(value, tell: true); }

    public Action<int>? Changed { get; set; }

    public void SetSilently(int value) => Set(value, tell: false);

    /// <summary>The one whose list is open.</summary>
    public static Dropdown? Opened { get => field.IsAlive() ? field : null; private set; }

    string[] Items => options.Split('|');

    protected override SkinState State => base.State with { On = open != null };

    void Set(int value, bool tell)
    {
        if (value == index) return;
        index = value;
        ShowCaption();
        if (tell) Tell(Changed, value);
    }

    /// <summary>Writes the chosen option into the label.</summary>
    void ShowCaption()
    {
        if (Node != null && Label is { } label) label.Value = Items[Math.Clamp(index, 0, Items.Length - 1)];
    }

    protected override void OnShown()
    {
        base.OnShown();
        ShowCaption();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        Close();
    }

    public void OnClick(Pointer pointer)
    {
        if (!Takes(pointer) || List?.Children.FirstOrDefault() is not { } row) return;
        Opened = this;
        // A shield over the whole window closes the list when anything else is pressed.
        open = new Node("open list", Node.Root);
        open.Stretch(-10000, -10000, -10000, -10000);
        open.Add(new Canvas { Layer = Canvas.Layers[^1], Order = short.MaxValue });
        open.Add<TouchArea>();
        open.Add<Button>().Clicked = Close;

        Node list = List.Copy(open);
        Node template = list.Children[0];
        string[] items = Items;
        for (int i = 0; i < items.Length; i++)
        {
            int choice = i;
            Toggle item = template.Copy(list, items[i]).Get<Toggle>()!;
            item.SetSilently(i == index);
            if (item.Label is { } label) label.Value = items[i];
            item.Changed = _ =>
            {
                Close();
                Index = choice;
            };
        }
        template.Destroy();
        Place(list);
        ShowState();
    }

    /// <summary>The window may change its shape while the list is open.</summary>
    protected override void OnLateUpdate()
    {
        if (open != null && List!.World != place) Place(open.Children[0]);
    }

    /// <summary>Where the template lies; near the lower edge the list opens upward.</summary>
    void Place(Node list)
    {
        list.Anchor(0.5f, 0.5f, List!.Pivot.X, List.Pivot.Y);
        list.Size = List.Size;
        list.World = place = List.World;
        Layout.Now(list);
        Node root = Node.Root;
        float lower = root.ToLocal(list.ToWorld(list.Corner)).Y - root.Corner.Y;
        if (lower >= 0) return;
        float height = root.ToLocal(list.ToWorld(list.Corner + new Vector2(0, list.Size.Y))).Y - root.Corner.Y - lower;
        float above = root.ToLocal(Node.ToWorld(Node.Corner + new Vector2(0, Node.Size.Y))).Y - root.Corner.Y;
        list.Position += new Vector2(0, Math.Min(above, root.Size.Y - height) - lower);
    }

    /// <summary>Closes the list; nothing is chosen.</summary>
    public void Close()
    {
        if (Opened == this) Opened = null;
        open?.Destroy();
        open = null;
        ShowState();
    }
}
