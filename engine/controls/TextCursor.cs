using SkiaSharp;

namespace Ink;

/// <summary>Draws the caret, the selection and the line below what an input method is composing, over the label of a text field.</summary>
sealed class TextCursor : Graphic
{
    const double Blink = 0.53;
    bool lit;

    public TextCursor() => CatchesInput = false;

    protected override void OnUpdate()
    {
        bool now = Node.GetAbove<TextField>() is { } field && (Clock.UnscaledNow - field.Touched) % (2 * Blink) < Blink;
        if (now == lit) return;
        lit = now;
        Repaint();
    }

    protected internal override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (Node.GetAbove<TextField>() is not { Label: { } label } field) return;
        SKRect caret = label.Caret(field.Caret);
        float line = label.FontSize * 0.06f;
        using var paint = new SKPaint { ColorF = label.Color };
        if (lit) canvas.DrawRect(caret.Left - (line / 2), caret.Top, line, caret.Height, paint);
        if (field.Composed is var (from, to)) canvas.DrawRect(label.Caret(from).Left, caret.Bottom - line, label.Caret(to).Left - label.Caret(from).Left, line, paint);
        paint.ColorF = label.Color.WithAlpha(0.3f);
        if (field.Selection is var (start, end) && start != end) canvas.DrawRect(label.Caret(start).Left, caret.Top, label.Caret(end).Left - label.Caret(start).Left, caret.Height, paint);
    }
}
