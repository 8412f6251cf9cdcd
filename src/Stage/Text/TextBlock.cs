namespace Mirelune.Stage;

/// <summary>What to set and how. Lengths are in canvas units.</summary>
/// <param name="Width">The room for a line; 0 = as much as it takes.</param>
readonly record struct TextRequest(
    string Text, Lettering Look, float Size, float Width, bool Wraps, TextAlign Align = TextAlign.Left, float Spacing = 1f,
    bool Tabular = false, bool Capitals = false, bool Plain = false, bool Steady = false);

/// <summary>
/// A text broken into lines, with every sign in its place. The lines hang below 0; across, 0 is their left edge, middle or right
/// edge, as they are aligned. The middle of a line's capitals is the middle of the line.
/// </summary>
sealed class TextBlock
{
    const float EvenStep = .01f; // of the room for a line
    const string LeaningForwards = "во до за из ко на не ни но об от по со", LeaningBack = "бы же ли"; // words of two letters

    readonly Glyphs glyphs = new();
    readonly Markup markup = new();
    readonly List<(int First, int End, float Width)> rightLines = []; // of paragraphs that run from right to left
    byte[] levels = [];
    bool joins; // small words stay with their neighbours
    bool isMixed, isRight; // the present paragraph runs both ways; it begins at the right
    TextRequest asked;

    public Span<Glyph> Signs => glyphs.All;

    public Vector2 Size { get; private set; }

    public int Lines { get; private set; }

    public float LineHeight { get; private set; }

    /// <summary>Characters without the tags.</summary>
    public int Letters => markup.Letters.Length;

    /// <summary>Colours that tags give, by the number that <see cref="TintOf"/> tells; 0 = the text's own.</summary>
    public Color Tint(int number) => markup.Tint(number);

    public int TintOf(int letter) => markup.At(letter).Tint;

    public void Set(in TextRequest request)
    {
        asked = request;
        glyphs.Clear();
        rightLines.Clear();
        markup.Read(request.Text, request.Plain);
        (Lines, Size) = (0, default);
        LineHeight = request.Size * request.Look.Face.LineShare * request.Spacing;

        var letters = markup.Letters;
        for (var from = 0; from < letters.Length;)
        {
            var length = letters[from..].IndexOf('\n');
            var end = length < 0 ? letters.Length : from + length;
            SetParagraph(letters, from, end);
            from = end + 1;
        }
        if (request.Align == TextAlign.Left)
            foreach (var (first, end, width) in rightLines) Move(glyphs.All[first..end], Size.X - width);
        if (!request.Wraps && request.Width > 0f && Size.X > request.Width) Shrink(request.Width / Size.X);
        if (request.Look.Arch > 0f && Lines == 1) Bend(request.Look.Arch);
    }

    void SetParagraph(ReadOnlySpan<char> letters, int from, int end)
    {
        var first = glyphs.Count;
        var x = 0f;
        var setting = new TypeSetting(asked.Size, asked.Look.Tracking, asked.Tabular, asked.Capitals);
        if (levels.Length < letters.Length) levels = new byte[letters.Length * 2];
        var way = levels.AsSpan(from, end - from);
        isMixed = Directions.Read(letters[from..end], way);
        isRight = isMixed && Directions.IsRight(way);
        while (from < end)
        {
            var run = markup.At(from);
            var to = Math.Min(end, markup.NextWeight(from));
            if (isMixed)
            {
                setting = setting with { Backwards = levels[from] == 1 };
                if (levels.AsSpan(from, to - from).IndexOfAnyExcept(levels[from]) is > 0 and var length) to = from + length;
            }
            asked.Look.FaceFor(asked.Size, run.Bold).Set(letters[from..to], from, setting, ref x, glyphs);
            from = to;
        }
        Break(letters, first);
    }

    void Break(ReadOnlySpan<char> letters, int first)
    {
        var width = asked.Wraps && asked.Width > 0f ? asked.Width + .01f : float.MaxValue;
        joins = false;
        if (!asked.Steady) width = Even(letters, first, width);
        do
        {
            var next = LineEnd(letters, first, width, out var end);
            CloseLine(first, end);
            first = next;
        }
        while (first < glyphs.Count);
    }

    // Lines end at blanks that may break, and within a word only when it has a line to itself.
    int LineEnd(ReadOnlySpan<char> letters, int first, float width, out int end)
    {
        var blank = -1;
        for (var i = first; i < glyphs.Count; i++)
        {
            if (letters[glyphs[i].Letter] == ' ' && (blank <= first || !joins || !BelongsTogether(letters, glyphs[i].Letter))) blank = i;
            if (glyphs[i].IsBlank || i == first || glyphs[i].End - glyphs[first].Start <= width) continue;
            end = blank > first ? blank : i;
            return blank > first ? blank + 1 : i;
        }
        return end = glyphs.Count;
    }

    // A word of one letter and a small Russian one stay with the next word, a dash and "же" with the one before.
    static bool BelongsTogether(ReadOnlySpan<char> letters, int blank)
    {
        var start = blank;
        while (start > 0 && (char.IsLetter(letters[start - 1]) || letters[start - 1] is '’' or '-')) start--;
        var word = letters[start..blank];
        var next = letters[(blank + 1)..];
        return next is ['–' or '—', ..]
            || word.Length == 1 && char.IsLetter(word[0])
            || word.Length == 2 && LeaningForwards.AsSpan().Contains(word, StringComparison.OrdinalIgnoreCase)
            || next is [_, _] or [_, _, not (>= 'а' and <= 'я' or 'ё'), ..] && LeaningBack.AsSpan().Contains(next[..2], StringComparison.Ordinal);
    }

    // Lines look best when they are about equally long: the least width that needs no more of them. Below two others no word stands alone.
    float Even(ReadOnlySpan<char> letters, int first, float width)
    {
        var lines = CountLines(letters, first, width, out _);
        joins = true;
        joins = CountLines(letters, first, width, out _) == lines; // there may be no room for another line
        var even = width;
        if (lines is > 1 and < int.MaxValue)
            for (var narrow = width; narrow > 0f && CountLines(letters, first, narrow, out var isAlone) == lines; narrow -= width * EvenStep)
                if (!isAlone) even = narrow;
        return even;
    }

    /// <returns>The largest number when a word would have to break.</returns>
    int CountLines(ReadOnlySpan<char> letters, int first, float width, out bool isAlone)
    {
        var (lines, last) = (0, first);
        isAlone = false;
        while (first < glyphs.Count)
        {
            last = first;
            first = LineEnd(letters, first, width, out var end);
            if (first == end && end < glyphs.Count) return int.MaxValue;
            lines++;
        }
        isAlone = lines > 2;
        foreach (var glyph in glyphs.All[last..])
            if (letters[glyph.Letter] == ' ') isAlone = false;
        return lines;
    }

    void CloseLine(int first, int end)
    {
        var line = glyphs.All[first..end];
        while (line.Length > 0 && line[^1].IsBlank) line = line[..^1];
        var (left, width) = line.Length == 0 ? (0f, 0f) : (line[0].Start, line[^1].End - line[0].Start);
        var shift = -left - width * (asked.Align switch { TextAlign.Left => 0f, TextAlign.Center => .5f, _ => 1f });
        var foot = -(Lines + .5f) * LineHeight - asked.Size * asked.Look.Face.CapShare / 2f;
        if (isMixed) Turn(line);
        if (isRight) rightLines.Add((first, first + line.Length, width));
        Move(line, shift);
        foreach (ref var glyph in line) glyph.Y += foot;
        Lines++;
        Size = new(MathF.Max(Size.X, width), Lines * LineHeight);
    }

    // Each run from right to left is turned round as a whole, and what runs the other way within it once more.
    void Turn(Span<Glyph> line)
    {
        var (order, steps) = (new int[line.Length], new float[line.Length]);
        for (var i = 0; i < line.Length; i++) (order[i], steps[i]) = (i, (i + 1 < line.Length ? line[i + 1].Start : line[i].End) - line[i].Start);
        for (var level = 2; level > 0; level--)
            for (var from = 0; from < line.Length; from++)
            {
                var to = from;
                while (to < line.Length && levels[line[order[to]].Letter] >= level) to++;
                Array.Reverse(order, from, to - from);
                from = to;
            }

        var x = line.Length > 0 ? line[0].Start : 0f;
        foreach (var i in order)
        {
            Move(line.Slice(i, 1), x - line[i].Start);
            x += steps[i];
        }
    }

    static void Move(Span<Glyph> signs, float by)
    {
        foreach (ref var glyph in signs)
        {
            glyph.X += by;
            glyph.Start += by;
            glyph.End += by;
        }
    }

    void Shrink(float by)
    {
        foreach (ref var glyph in glyphs.All)
        {
            glyph.X *= by;
            glyph.Y *= by;
            glyph.Start *= by;
            glyph.End *= by;
            glyph.Unit *= by;
        }
        Size *= by;
        LineHeight *= by;
    }

    // The letters stand on the top of a circle, each turned with it.
    void Bend(float radius)
    {
        var middle = asked.Align switch { TextAlign.Left => Size.X / 2f, TextAlign.Center => 0f, _ => -Size.X / 2f };
        foreach (ref var glyph in glyphs.All)
        {
            var half = (glyph.End - glyph.Start) / 2f;
            var angle = (glyph.Start + half - middle) / radius;
            var (sin, cos) = MathF.SinCos(angle);
            glyph.X = middle + radius * sin - half * cos;
            glyph.Y += radius * (cos - 1f) + half * sin;
            glyph.Turn = angle * 180f / MathF.PI;
        }
    }
}
