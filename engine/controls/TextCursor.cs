/*
 * Each update works out whether the caret is in its lit phase and repaints only when that flips;
 * drawing takes its places from the text field above, counted within the label's visible text.
 */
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
        // Counted from the last touch, so a caret just moved is lit: after 0.3 s still lit, after
        // 0.6 s dark.
        bool now = Node.GetAbove<TextField>() is { } field && (Clock.UnscaledNow - field.Touched) % (2 * Blink) < Blink;
        if (now == lit) return;
        lit = now;
        Repaint();
    }

    protected internal override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (Node.GetAbove<TextField>() is not { Label: { } label } field) return;
        SKRect caret = label.Caret(field.ShownCaret);
        float line = label.FontSize * 0.06f;
        using var paint = new SKPaint { ColorF = label.Color };
        if (lit) canvas.DrawRect(caret.Left - (line / 2), caret.Top, line, caret.Height, paint);
        Span(field.ShownComposition, caret.Bottom - line);
        paint.ColorF = label.Color.WithAlpha(0.3f);
        Span(field.ShownSelection, caret.Top);

        void Span((int From, int To) part, float top)
        {
            // Equal ends draw nothing. The bottom is fixed, so the top alone decides between
            // underline and full-height block.
            if (part.From != part.To) canvas.DrawRect(new(label.Caret(part.From).Left, top, label.Caret(part.To).Left, caret.Bottom), paint);
        }
    }
}
