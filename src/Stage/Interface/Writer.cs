using System.Globalization;

namespace Mirelune.Stage;

/// <summary>A text with a caret and a selection, and what keys do to them.</summary>
sealed class Writer
{
    /// <summary>Where the letter goes that is written next.</summary>
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; the caret itself when there is none.</summary>
    public int Anchor { get; private set; }

    public string Text { get; private set; } = "";

    /// <summary>The most letters; 0 = any number.</summary>
    public int Limit { get; set; }

    public bool TakesLines { get; set; }

    /// <summary>Gives the letter to insert for one that is typed; '\0' refuses it.</summary>
    public Func<char, char>? Validate { get; set; }

    public (int From, int To) Selection => Caret < Anchor ? (Caret, Anchor) : (Anchor, Caret);

    public string Selected => Text[Selection.From..Selection.To];

    public void Set(string text)
    {
        Text = text;
        (Caret, Anchor) = (Math.Min(Caret, text.Length), Math.Min(Anchor, text.Length));
    }

    public void Write(string letters)
    {
        var fitting = new System.Text.StringBuilder(letters.Length);
        foreach (var letter in letters)
            if (Keep(letter) is not '\0' and var kept) fitting.Append(kept);
        var (from, to) = Selection;
        if (Limit > 0)
        {
            var room = Math.Max(0, Limit - (Text.Length - (to - from)));
            if (fitting.Length > room) fitting.Length = room > 0 && char.IsHighSurrogate(fitting[room - 1]) ? room - 1 : room;
        }
        if (fitting.Length == 0 && letters.Length > 0) return;
        Replace(from, to, fitting.ToString());
    }

    /// <summary>The letter to insert for one that is typed; '\0' for none.</summary>
    char Keep(char letter)
    {
        var kept = letter switch
        {
            '\n' when TakesLines => letter,
            '\n' or '\t' => ' ',
            _ => char.IsControl(letter) ? '\0' : letter,
        };
        return kept == '\0' || Validate is null ? kept : Validate(kept);
    }

    public void Move(int to, bool selects)
    {
        Caret = Math.Clamp(to, 0, Text.Length);
        if (!selects) Anchor = Caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    /// <summary>Selects the whole word that a letter belongs to.</summary>
    public void SelectWord(int at)
    {
        Anchor = Caret = Math.Clamp(at, 0, Text.Length);
        while (Anchor > 0 && !char.IsWhiteSpace(Text[Anchor - 1])) Anchor--;
        while (Caret < Text.Length && !char.IsWhiteSpace(Text[Caret])) Caret++;
    }

    /// <summary>Does what a stroke asks for. Enter and Escape are the field's own business.</summary>
    public void Take(Stroke stroke)
    {
        var (control, shift) = (stroke.Control, stroke.Shift);
        switch (stroke.Key)
        {
            case null: Write(stroke.Letters); break;
            case Key.Enter when shift && TakesLines: Write("\n"); break;
            case Key.A when control: SelectAll(); break;
            case Key.C or Key.X when control && Selected.Length > 0:
                App.Device.Clipboard = Selected;
                if (stroke.Key == Key.X) Write("");
                break;
            case Key.V when control: Write(App.Device.Clipboard); break;
            case { } key: Press(key, selects: shift, word: control); break;
        }
    }

    /// <param name="selects">Shift is held.</param>
    /// <param name="word">Control is held.</param>
    public void Press(Key key, bool selects, bool word)
    {
        var (from, to) = Selection;
        switch (key)
        {
            case Key.Backspace: Replace(from == to ? Step(from, -1, word) : from, to, ""); break;
            case Key.Delete: Replace(from, from == to ? Step(to, 1, word) : to, ""); break;
            case Key.Left: Move(from != to && !selects ? from : Step(Caret, -1, word), selects); break;
            case Key.Right: Move(from != to && !selects ? to : Step(Caret, 1, word), selects); break;
            case Key.Home: Move(word ? 0 : Text.LastIndexOf('\n', Math.Max(Caret - 1, 0), Caret) + 1, selects); break;
            case Key.End: Move(!word && Text.IndexOf('\n', Caret) is >= 0 and var end ? end : Text.Length, selects); break;
        }
    }

    void Replace(int from, int to, string by)
    {
        Text = Text[..from] + by + Text[to..];
        Caret = Anchor = from + by.Length;
    }

    // A letter may be several characters: accents, emoji.
    int Step(int at, int way, bool word)
    {
        do
        {
            if (way > 0) at += at < Text.Length ? StringInfo.GetNextTextElementLength(Text, at) : 0;
            else if (at > 0)
            {
                var start = 0;
                for (var next = 0; next < at; next += StringInfo.GetNextTextElementLength(Text, next)) start = next;
                at = start;
            }
        }
        while (word && at > 0 && at < Text.Length && !(char.IsWhiteSpace(Text[at - 1]) && !char.IsWhiteSpace(Text[at])));
        return at;
    }
}
