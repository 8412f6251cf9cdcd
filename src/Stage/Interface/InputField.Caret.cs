/*
 * Prepares the label once, then places caret, selection and a single line's text by the positions
 * that the label gives for letters. ShowText runs when the text changes or the field is enabled.
 * ShowCaret runs each frame while focused and once more as the focus is lost, which hides caret
 * and marks and brings a single line back to its start.
 */
namespace Mirelune.Stage;

/// <summary>How the text moves within the field, and how caret and selection are shown.</summary>
public partial class InputField
{
    const float BlinkSeconds = .53f, CaretWidth = 4f;

    static readonly Color selectionColor = new(.45f, .6f, 1f, .4f);

    readonly List<Image> marks = []; // the selection, a line each
    Image? caret;
    /// <summary>
    /// Prepare sets room to at least 1, so 0 means that it has not run yet.
    /// </summary>
    float blink, room;

    Label? FindLabel() => Label ??= IsOnNode ? Node.Find("Text")?.Get<Label>() ?? Node.GetBelow<Label>() : null;

    void ShowText()
    {
        if (FindLabel() is not { } label) return;
        if (room == 0f) Prepare(label);
        label.Text = text;
        (Hint ??= Node.Find("Hint"))?.Active = text.Length == 0;
    }

    // One line is never shrunk or broken: its label has no width of its own, and the text slides behind the field's edges.
    void Prepare(Label label)
    {
        var rect = label.Node.MakeRect();
        if (rect.Width <= 0f) App.Log.Error($"{Node.Path}: its text has no width, so nothing that is typed would be seen.");
        (room, label.Plain, label.Steady) = (Math.Max(rect.Width, 1f), true, true);
        if (label.Wraps) return;
        var side = label.Align switch { TextAlign.Left => 0f, TextAlign.Center => .5f, _ => 1f };
        // Read before size and pivot change, because rect.Local depends on both. With left -100,
        // room 200 and centred text, start becomes -100 + 200 * .5 = 0.
        var left = label.Node.LocalPosition.X + rect.Local.X;
        (rect.Size, rect.Pivot) = (new(0f, rect.Height), rect.Pivot with { X = side });
        start = left + room * side;
        label.Node.LocalPosition = label.Node.LocalPosition with { X = start };
        if (Node.Rect is not { } field) return;
        var edges = field.Local;
        // Leaves CaretWidth free on both sides for a caret at the very edge; a negative inset is
        // raised to 0.
        Node.GetOrAdd<Clip>().Inset = Vector2.Max(new(left - CaretWidth - edges.X, edges.Right - left - room - CaretWidth), Vector2.Zero);
    }

    float start;

    void ShowCaret()
    {
        if (FindLabel() is not { } label) return;
        var place = label.PlaceOf(writer.Caret);
        if (!label.Wraps) Slide(label, place.X);

        if (caret is null)
        {
            caret = new Node("Caret", label.Node).Add<Image>();
            caret.Node.MakeRect().Size = new(CaretWidth, label.LineHeight);
        }
        caret.Color = label.Color;
        caret.Node.LocalPosition = new(place, 0f);
        blink += App.Clock.RawDelta;
        // Visible for the first .53 of every 1.06 seconds; typing sets blink to 0, so the caret
        // shows at once.
        caret.Node.Active = IsFocused && blink % (2f * BlinkSeconds) < BlinkSeconds;
        ShowSelection(label);

        if (IsFocused && Camera.Of(Node) is { } camera && Node.Rect is { } field)
        {
            var (low, high) = (camera.WorldToScreen(Node.ToWorld(field.Local.Min)), camera.WorldToScreen(Node.ToWorld(field.Local.Min + field.Size)));
            App.Input.Writing = new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    // Moves the text as little as needed to keep the caret in sight. Without the focus, the beginning of the text is shown.
    void Slide(Label label, float caretAt)
    {
        var node = label.Node;
        var left = start - room * (node.Rect?.Pivot.X ?? 0f);
        var at = node.LocalPosition.X + caretAt;
        // With left 0 and room 200, a caret at 230 gives 30 and the text moves left by 30; one at
        // -10 gives -10 and moves it right by 10.
        var over = at > left + room ? at - left - room : Math.Min(at - left, 0f);
        var x = !IsFocused || label.TextSize.X <= room ? start : node.LocalPosition.X - over;
        if (x != node.LocalPosition.X) node.LocalPosition = node.LocalPosition with { X = x };
    }

    void ShowSelection(Label label)
    {
        var (from, to) = IsFocused ? writer.Selection : default;
        var used = 0;
        while (from < to)
        {
            var begin = label.PlaceOf(from);
            var last = from + 1;
            while (last < to && MathF.Abs(label.PlaceOf(last).Y - begin.Y) < 1f) last++;
            var end = label.PlaceOf(last);
            // Here last is already on the next line, so the mark ends one letter earlier: with
            // "ab", a line break and "cd" selected, the first mark spans 0 to 2, the second 3 to
            // 5.
            if (MathF.Abs(end.Y - begin.Y) >= 1f) end = label.PlaceOf(last - 1);
            if (used == marks.Count)
            {
                marks.Add(new Node("Selection", label.Node).Add<Image>());
                marks[used].Color = selectionColor;
            }
            var mark = marks[used++].Node;
            mark.Active = true;
            mark.MakeRect().Size = new(MathF.Abs(end.X - begin.X), label.LineHeight);
            mark.LocalPosition = new((begin.X + end.X) / 2f, begin.Y, 0f);
            from = last;
        }
        // Marks are reused, so those left from a longer selection are hidden; without focus that
        // is all of them.
        for (; used < marks.Count; used++) marks[used].Node.Active = false;
    }
}
