/*
 * Measures and draws a single label to check its widths, line breaks, writing directions, colours
 * and cost. The loop is started as a field, before the constructor puts a camera and a text node
 * into its scene; the node is 600 wide, which is the room that many of the numbers below refer to.
 * Layout is checked through TextSize, LineCount and PlaceOf, and what can only be seen is checked
 * by counting or comparing pixels of a shot.
 */
using Mirelune.Stage;

public sealed class LabelTests
{
    readonly Loop loop = Loop.Start(new() { Headless = true, Width = 1300, Height = 813 });
    readonly Label label;

    public LabelTests()
    {
        var camera = new Node("Camera", App.Scene.Root).Add<Camera>();
        camera.Size = 812.5f;
        var node = new Node("Text", App.Scene.Root);
        // The camera is told which node to draw; the tests that count pixels depend on it.
        camera.Sees.Add(node);
        node.MakeRect().Size = new(600, 0);
        label = node.Add<Label>();
        label.Size = 36;
    }

    [Theory]
    [InlineData("number", "12 450")]
    [InlineData("number", "x3 за 500 ₽")]
    [InlineData("number", "AVATAR")]
    [InlineData("number", "Отто")]
    public void The_games_lettering_is_as_wide_as_it_was_drawn(string style, string text)
    {
        var drawn = Mirelune.Art.Lettering.Ranks.Text(text, 700).Bounds.Width;
        // The drawn outline and the measured text may differ by 3 at most.
        Assert.Equal(drawn, Label.Measure(text, style, 700).X, 3f);
    }

    [Fact]
    public void Letters_that_the_games_lettering_lacks_are_capitals_too()
    {
        (label.Style, label.Capitals) = ("title", true);
        label.Text = "GRÜNE EULEN";
        // Kept in a variable, as TextSize follows the text that is set next. The ü has to come out
        // as wide as the Ü, to the last digit.
        var width = label.TextSize.X;
        label.Text = "Grüne Eulen";

        Assert.Equal(width, label.TextSize.X);
    }

    [Fact]
    public void Lines_break_at_blanks_that_may_break_and_two_come_out_even()
    {
        label.Wraps = true;
        label.Text = "Your friends and your progress will come with you";
        Assert.Equal(2, label.LineCount);
        Assert.InRange(label.TextSize.X, 400, 500);     // "Your friends and your progress will" would be 590
        // Two lines at size 36, each 1.3 times as high: 93.6.
        Assert.Equal(2 * 36 * 1.3f, label.TextSize.Y, .01f);
        Assert.Equal(label.TextSize, label.Measure(label.Text, 600));

        // The blanks within a number (U+202F) do not break, the plain ones between the numbers do.
        // The word after that has no blank at all and must be broken inside.
        label.Text = "12\u202f450\u202f000 12\u202f450\u202f000 12\u202f450\u202f000 12\u202f450\u202f000";
        Assert.Equal(2, label.LineCount);
        label.Text = "Ohhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh";
        Assert.Equal(3, label.LineCount);
        label.Text = "one\n\n<b>three</b>";
        // 3 + 2 + 5 = 10: line breaks count as letters, tags do not. The empty line in the middle
        // counts as a line.
        Assert.Equal((3, 10), (label.LineCount, label.LetterCount));
    }

    [Theory]
    [InlineData("Come every day and bring something for tea – a cake, say – and we’ll open a bigger chest and put the kettle on.")]
    [InlineData("Приходите каждый день и приносите с собой что-нибудь к чаю, а мы откроем сундук побольше и поставим чайник.")]
    public void No_word_is_left_alone_below_two_lines(string text)
    {
        (label.Wraps, label.Plain, label.Text) = (true, true, text); // players' own words, too
        for (var width = 400; width < 800; width += 10)
        {
            label.Node.Rect?.Size = new(width, 0);
            // Makes sure that the case is the one meant: with only two lines the check below would
            // say nothing about longer texts.
            Assert.True(Lines().Count > 2);
            // Lines are trimmed, so a blank in the last one can only stand between two words.
            Assert.Contains(' ', Lines()[^1]);
        }
    }

    [Theory]
    [InlineData("Come every day and bring tea – a cake, say – for two")]
    [InlineData("Приходите каждый день и приносите с собой пирог")]
    [InlineData("Приходите каждый вечер на представление фокусника")]
    [InlineData("Никто никогда не заметил бы этого представления")]
    public void Small_words_stay_with_their_neighbours_where_there_is_room(string text)
    {
        (label.Wraps, label.Text) = (true, text);
        for (var width = 550; width < 650; width += 5)
        {
            label.Node.Rect?.Size = new(width, 0);
            Assert.Equal(2, label.LineCount);
            // No line may end in a word of one letter, such as "a", or in "на", nor begin with a
            // dash or with "бы". A single dash at the end of a line is allowed.
            Assert.DoesNotContain(Lines(), static line => line is [.., ' ', not '–'] or ['–', ..] || line.EndsWith(" на") || line.StartsWith("бы "));
        }
    }

    /// <summary>
    /// Rebuilds the lines from the places of the letters: Y grows upwards, so a letter more than 1
    /// lower than the one before begins a new line. Index and letter agree only in a text without
    /// tags, since tags are not counted as letters.
    /// </summary>
    List<string> Lines()
    {
        List<string> lines = [];
        for (var i = 0; i < label.Text.Length; i++)
        {
            if (i == 0 || label.PlaceOf(i).Y < label.PlaceOf(i - 1).Y - 1f) lines.Add("");
            lines[^1] += label.Text[i];
        }
        return [.. lines.Select(static line => line.Trim())];
    }

    [Fact]
    public void Hebrew_begins_at_the_right_of_its_first_line_and_numbers_keep_their_way()
    {
        (label.Wraps, label.Align) = (true, TextAlign.Left);
        label.Text = "שלום, אני כאן 12 לילות. (Moon) " + new string('א', 9) + " סוף";
        Assert.Equal(2, label.LineCount);
        // The text is kept in reading order, whatever its order on the screen: the 1 comes after
        // 14 characters.
        Assert.Equal("שלום, אני כאן ".Length, label.Text.IndexOf('1'));
        var (first, last) = (label.PlaceOf(0), label.PlaceOf(label.Text.Length));
        Assert.True(first.Y > last.Y && first.X > last.X);
        // Although the label is aligned left, the first letter stands at the right edge of the
        // text. The second line starts at that edge too, with "(Moon".
        Assert.Equal(label.TextArea.X + label.TextSize.X, first.X, .01f);
        Assert.Equal(first.X, label.PlaceOf(label.Text.IndexOf("(Moon", StringComparison.Ordinal)).X, 1f);
        // The digits run from left to right, while the number as a whole stands to the left of the
        // word before it.
        Assert.True(X('1') < X('2') && X('2') < X('כ') && X('ל') > X(','));
        Assert.Equal(0, label.LetterAt(first));

        label.Text = "Shalom שלום!";
        // A text that begins with Latin letters runs from left to right, so the closing mark is at
        // the far right, but the Hebrew word within it still runs the other way.
        Assert.True(X('S') < X('h') && X('h') < X('!') && X('ש') > X('ל'));

        // Looks up the first place of the letter in the text that is set at the time, so it serves
        // both texts.
        float X(char letter) => label.PlaceOf(label.Text.IndexOf(letter)).X;
    }

    [Fact]
    public void One_line_that_is_too_long_shrinks_to_its_room()
    {
        label.Text = "What may be long in one language is longer in another";
        Assert.Equal(1, label.LineCount);
        // Without Wraps the line is not broken but made smaller, until it fills the 600 of the
        // node.
        Assert.Equal(600, label.TextSize.X, .1f);
        Assert.Equal(0f, label.TextArea.Y + label.TextArea.Height / 2f, .01f); // still in the middle
    }

    [Fact]
    public void Counters_stand_still()
    {
        // Shows first that these digits differ in width by nature; otherwise the equality at the
        // end would prove nothing.
        Assert.True(label.Measure("1111").X < label.Measure("8888").X);
        label.Node.Rect?.Size = new(0, 0);
        label.Tabular = true;
        label.Text = "1111";
        var narrow = label.TextSize;
        label.Text = "8888";
        Assert.Equal(narrow, label.TextSize);
    }

    [Fact]
    public void Letters_appear_one_by_one_in_the_colours_of_their_tags()
    {
        label.Text = "H<color=#ff0000>H</color>H";
        // The two letters without a tag. The red one between them has little blue and is not
        // counted, so it should have half as much ink, within a few pixels at the edges.
        var whole = Ink(c => c.B > .5f);
        Assert.Equal(2 * Ink(c => c is { R: > .5f, B: < .5f }), whole, 6f);

        label.Visible = 1;
        Assert.Equal(whole / 2, Ink(c => c.B > .5f), 3f);
        Assert.Equal(0, Ink(c => c is { R: > .5f, B: < .5f }));
        label.Visible = 2;
        Assert.Equal(whole / 2, Ink(c => c is { R: > .5f, B: < .5f }), 3f);
    }

    [Fact]
    public void A_text_at_rest_costs_no_memory_and_a_counter_hardly_any()
    {
        label.Text = "12 450";
        string[] counts = ["12 451", "12 452", "12 453", "12 454"];
        // Twenty rounds ahead of the measurement, so that whatever is made once for these four
        // texts is not counted. The strings exist beforehand as well, so the test adds none of its
        // own.
        for (var i = 0; i < 20; i++)
        {
            label.Text = counts[i % 4];
            Frame();
        }
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            label.Text = counts[i % 4];
            Frame();
        }
        // At most 100 bytes a round on average, over 100 rounds.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100 * 100);
    }

    [Fact]
    public void A_text_that_has_grown_to_its_size_is_as_sharp_as_one_that_always_had_it()
    {
        label.Text = "Otto is out. He’s feeding the moon.";
        label.Node.LocalPosition = new(0, 10.3f, 0);
        Frame();
        Frame();
        using var always = loop.Shoot();
        // The last three frames keep the full size, which gives the label time to settle after
        // growing. Then not one pixel may differ from the first shot.
        foreach (var scale in (float[])[.9f, .96f, 1.03f, 1f, 1f, 1f])
        {
            label.Node.LocalScale = new(scale, scale, 1);
            Frame();
        }
        using var grown = loop.Shoot();
        var others = 0;
        for (var y = 0; y < always.Height; y++)
            for (var x = 0; x < always.Width; x++)
                if (always[x, y] != grown[x, y]) others++;
        Assert.Equal(0, others);
    }

    /// <summary>No font has these two: they are set aside for private use.</summary>
    [Theory]
    [InlineData("Tea? \U0010fffd\U0010fffd now", "Tea? … now")]
    [InlineData("\U0010fffd", "…")]
    public void Three_dots_stand_for_signs_that_no_typeface_has(string text, string shown)
    {
        // The expected text is measured first and serves as the yardstick. Two unknown signs in a
        // row make one set of dots, not two.
        label.Text = shown;
        var width = label.TextSize.X;
        label.Text = text;
        Assert.Equal(width, label.TextSize.X, 1f); // without kerning at its edge
    }

    void Frame()
    {
        loop.Frame(1 / 60f);
        loop.Draw();
    }

    /// <summary>
    /// Counts the pixels of a new shot whose colour passes the test. It draws what is set at that
    /// moment, so changes to Visible show in the next call.
    /// </summary>
    float Ink(Func<Color, bool> counts)
    {
        using var shot = loop.Shoot();
        var ink = 0;
        for (var y = 0; y < shot.Height; y++)
            for (var x = 0; x < shot.Width; x++)
                if (counts(shot[x, y])) ink++;
        return ink;
    }
}
