using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Ink;

/// <summary>A line that the player writes. What it holds is shown by its label, or by the placeholder while it is empty.</summary>
public sealed class TextField : Control, IDrag
{
    /// <summary>Seconds between two presses that select everything.</summary>
    const double DoubleClick = 0.35;

    string value = "", composing = "";
    int caret, anchor, first;
    double pressedAt = double.NegativeInfinity;
    Node? cursor;

    /// <summary>Setting it tells <see cref="Changed"/>.</summary>
    public string Value { get => value; set => Set(value, tell: true); }

    /// <summary>The most characters it takes; 0: any number.</summary>
    public int Limit { get; set; }

    /// <summary>Shown while nothing is written.</summary>
    public Node? Placeholder { get; set; }

    public Action<string>? Changed { get; set; }

    /// <summary>The player has done: he pressed enter, escape or something else.</summary>
    public Action<string>? Ended { get; set; }

    /// <summary>The button that the enter key presses, after <see cref="Ended"/>.</summary>
    public Button? Confirms { get; set; }

    public void SetSilently(string value) => Set(value, tell: false);

    public bool Editing => Input.Field == this;

    protected override SkinState State => base.State with { Focused = Editing };

    (int From, int To) Selection => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    // Where these stand in what the label shows, which begins at the first character that there is room for.
    internal int ShownCaret => caret + composing.Length - first;
    internal (int From, int To) ShownSelection => (InLabel(Selection.From), InLabel(Selection.To));
    internal (int From, int To) ShownComposition => (InLabel(caret), InLabel(caret + composing.Length));

    int InLabel(int index) => Math.Clamp(index - first, 0, Label?.Value.Length ?? 0);

    /// <summary>When the caret moved last; it does not blink away just then.</summary>
    internal double Touched { get; private set; }

    protected override void OnCreated()
    {
        if (Label is { } label) label.Wrap = false;
    }

    protected override void OnShown()
    {
        base.OnShown();
        Show();
    }

    protected override void OnRectChanged() => Show();

    protected override void OnHidden()
    {
        base.OnHidden();
        if (Editing) StopEditing();
    }

    void Set(string text, bool tell)
    {
        if (text == value) return;
        value = text;
        caret = Math.Min(caret, text.Length);
        anchor = Math.Min(anchor, text.Length);
        Show();
        if (tell) Tell(Changed, text);
    }

    // Beginning and end

    public void Edit()
    {
        if (Editing || !Interactable || !Shown) return;
        Input.Field?.End();
        Input.Field = this;
        SelectAll();
        if (Label is { } label)
        {
            cursor = new Node("caret", label.Node);
            cursor.Stretch();
            cursor.Add<TextCursor>();
        }
        Show();
    }

    /// <summary>Ends the editing and tells <see cref="Ended"/>.</summary>
    public void End()
    {
        if (!Editing) return;
        StopEditing();
        Tell(Ended, value);
    }

    void StopEditing()
    {
        Input.Field = null;
        Device.Current.StopTyping();
        composing = "";
        cursor?.Destroy();
        cursor = null;
        Show();
    }

    /// <summary>Something was pressed: elsewhere, that ends the editing.</summary>
    internal void LookAway(Node? pressed)
    {
        if (pressed?.IsBelow(Node) != true) End();
    }

    // Pointer

    /// <summary>What is written first takes the place of all that stood there; one who wants to mend it presses again.</summary>
    public override void OnPress(Pointer pointer)
    {
        base.OnPress(pointer);
        if (!Takes(pointer)) return;
        bool twice = Clock.UnscaledNow - pressedAt < DoubleClick;
        pressedAt = Clock.UnscaledNow;
        if (!Editing) Edit();
        else if (twice) SelectAll();
        else MoveTo(IndexAt(pointer.Point), select: Input.Held(Key.Shift));
    }

    public void OnDragStart(Pointer pointer) => MoveTo(IndexAt(pointer.PressedAt), select: Input.Held(Key.Shift));

    /// <summary>Up or down it is a list that is meant.</summary>
    public bool Follows(Pointer pointer)
    {
        Vector2 way = Vector2.Abs(pointer.Point - pointer.PressedAt);
        return Editing && way.X > way.Y;
    }

    public void OnDrag(Pointer pointer) => MoveTo(IndexAt(pointer.Point), select: true);

    int IndexAt(Vector2 place)
    {
        if (Label is not { } label) return value.Length;
        Vector2 point = label.Node.ToLocal(place) - label.Node.Corner;
        return Math.Clamp(first + label.IndexAt(new(point.X, label.Node.Size.Y - point.Y)), 0, value.Length);
    }

    // Writing

    public void SelectAll()
    {
        anchor = 0;
        caret = value.Length;
        Show();
    }

    /// <summary>Puts text in place of the selection, as much as there is room for.</summary>
    internal void Write(string text)
    {
        composing = "";
        text = string.Concat(text.Where(static character => !char.IsControl(character)).Select(Narrow));
        (int from, int to) = Selection;
        if (Limit > 0)
        {
            int room = Math.Clamp(Limit - value.Length + to - from, 0, text.Length);
            if (room > 0 && room < text.Length && char.IsHighSurrogate(text[room - 1])) room--;
            text = text[..room];
        }
        Replace(from, to, text);
    }

    /// <summary>An input method may write digits and letters as wide as its own characters: no number and no code is meant that way.</summary>
    static char Narrow(char character) => character is (>= '０' and <= '９') or (>= 'Ａ' and <= 'Ｚ') or (>= 'ａ' and <= 'ｚ') ? (char)(character - '０' + '0') : character;

    internal void Compose(string text)
    {
        if (text != "" && anchor != caret) Replace(Selection.From, Selection.To, "");
        composing = text;
        Show();
    }

    void Replace(int from, int to, string text)
    {
        string now = value[..from] + text + value[to..];
        caret = anchor = from + text.Length;
        if (now == value) Show();
        else Value = now;
    }

    void MoveTo(int index, bool select)
    {
        caret = index;
        if (!select) anchor = index;
        Show();
    }

    /// <summary>Whoever writes needs every key; only what is composed belongs to the input method.</summary>
    internal void Use(Key key)
    {
        if (composing != "") return;
        bool select = Input.Held(Key.Shift), selected = caret != anchor;
        (int from, int to) = Selection;
        switch (key)
        {
            case Key.Left: MoveTo(selected && !select ? from : Before(caret), select); break;
            case Key.Right: MoveTo(selected && !select ? to : After(caret), select); break;
            case Key.Home or Key.Up: MoveTo(0, select); break;
            case Key.End or Key.Down: MoveTo(value.Length, select); break;
            case Key.Backspace: Replace(selected ? from : Before(caret), to, ""); break;
            case Key.Delete: Replace(from, selected ? to : After(caret), ""); break;
            case Key.Enter:
                End();
                Confirms?.Press();
                break;
            case Key.Escape or Key.Tab: End(); break;
            case Key.A when Input.Held(Key.Control): SelectAll(); break;
            case Key.V when Input.Held(Key.Control) && Device.Current.Clipboard is { Length: > 0 } copied: Write(copied); break;
            case Key.C or Key.X when Input.Held(Key.Control) && selected:
                Device.Current.Clipboard = value[from..to];
                if (key == Key.X) Replace(from, to, "");
                break;
        }
    }

    int After(int index) => After(value, index);
    int Before(int index) => Before(value, index);

    // A character may take several places in the text.
    static int After(string text, int index) => index + StringInfo.GetNextTextElementLength(text.AsSpan(index));
    static int Before(string text, int index) => StringInfo.ParseCombiningCharacters(text).LastOrDefault(start => start < index);

    // Showing

    void Show()
    {
        if (Node == null) return;
        Touched = Clock.UnscaledNow;
        if (Placeholder is { } placeholder) placeholder.Active = value == "" && composing == "";
        ShowState();
        if (Label is not { } label) return;
        ShowPart(label, value.Insert(caret, composing), Editing ? caret + composing.Length : 0);
        if (!Editing) return;
        cursor?.Get<TextCursor>()?.Repaint();
        SKRect place = label.Caret(ShownCaret);
        Vector2 corner = label.Node.Corner + new Vector2(place.Left, label.Node.Size.Y - place.Bottom), lower = label.Node.ToWorld(corner);
        Device.Current.StartTyping(lower, label.Node.ToWorld(corner + new Vector2(place.Width, place.Height)) - lower);
    }

    /// <summary>As much of the text as there is room for, with the caret in it.</summary>
    void ShowPart(Text label, string text, int caret)
    {
        label.Value = text;
        float room = Math.Max(0, label.Node.Size.X);
        float Width(int from, int to) => label.Caret(to).Left - label.Caret(from).Left;
        first = Math.Min(first, caret);
        while (Width(first, caret) > room) first = After(text, first);
        while (first > 0 && Width(Before(text, first), text.Length) <= room) first = Before(text, first);
        int end = text.Length;
        while (end > caret && Width(first, end) > room) end = Before(text, end);
        label.Value = text[first..end];
    }
}
