/*
 * Checks typing, selecting, the clipboard and the caret of an InputField. The constructor builds
 * one field with a left-aligned label, and its Submitted event fills heard. Write and Press feed
 * input and then run frames, while some tests feed App.Input directly to put several events into
 * one frame. A field takes text after a tap has given it the focus, so most tests begin with one.
 */
using Mirelune.Stage;

public sealed class InputFieldTests
{
    readonly Table table = new();
    readonly InputField field;
    readonly List<string> heard = [];

    public InputFieldTests()
    {
        var node = table.Plate("Name", table.Canvas, 0, 0, 300, 60);
        var label = new Node("Text", node);
        label.MakeRect().Size = new(280, 60);
        label.Add(new Label { Size = 30, Align = TextAlign.Left });
        field = node.Add<InputField>();
        field.Submitted += heard.Add;
    }

    void Write(string text)
    {
        App.Input.FeedText(text);
        table.Frames();
    }

    void Press(Key key, params Key[] held)
    {
        // Held keys go down before the key itself and stay down through its frame, so that the
        // field sees a shortcut and not a plain key.
        foreach (var k in held) App.Input.Feed(k, down: true);
        App.Input.Feed(key, down: true);
        table.Frames();
        foreach (var k in (Key[])[key, .. held]) App.Input.Feed(k, down: false);
        table.Frames();
    }

    [Fact]
    public void Text_goes_into_the_field_that_was_tapped_until_enter()
    {
        Write("lost");
        table.Tap(0, 0);
        Assert.NotNull(App.Input.Writing);
        Write("Клякса");
        Press(Key.Enter);
        Write("lost");
        Assert.Equal("Клякса", field.Text);
        Assert.Equal(["Клякса"], heard);
        Assert.Null(App.Input.Writing);
    }

    [Fact]
    public void Tab_goes_on_in_the_next_field_and_from_the_last_to_the_first()
    {
        var word = table.Plate("Word", table.Canvas, 0, -100, 300, 60).Add<InputField>();
        table.Tap(0, 0);
        App.Input.FeedText("Clara");
        App.Input.Feed(Key.Tab, down: true);
        // The frame holds letters, Tab and letters again, so they must be handled in the order
        // they came: were the text gathered first, both words would land in one field.
        Write("moon"); // typed quickly: all of it in one frame
        Assert.Equal(("Clara", "moon"), (field.Text, word.Text));
        App.Input.Feed(Key.Tab, down: false);
        // Tab was let go just before, so this is a new press and not the old one still held.
        App.Input.Feed(Key.Tab, down: true);
        table.Frames(1);
        Assert.NotNull(App.Input.Writing); // otherwise the system would lose the next letter
        Write("!");
        Assert.Equal(("Clara!", "moon"), (field.Text, word.Text));
    }

    [Fact]
    public void Text_is_selected_copied_replaced_and_pasted()
    {
        field.Text = "black cat";
        // The text ends well left of 140, so the caret goes behind its last letter.
        table.Tap(140, 0);
        Press(Key.Left, Key.Control, Key.Shift);
        Press(Key.C, Key.Control);
        Assert.Equal("cat", App.Device.Clipboard);
        Write("owl ");
        Press(Key.V, Key.Control);
        Assert.Equal("black owl cat", field.Text);
        Press(Key.Home);
        Press(Key.Delete, Key.Control);
        Press(Key.Delete);
        // The typed "owl " replaces the selected "cat", and pasting puts "cat" back behind it.
        // From the start, Control and Delete take "black " and the plain Delete takes the "o".
        Assert.Equal("wl cat", field.Text);
    }

    [Fact]
    public void Keys_pressed_within_one_frame_do_the_same()
    {
        field.Text = "cat";
        table.Tap(140, 0);
        foreach (var key in (Key[])[Key.A, Key.C, Key.Right, Key.V])
        {
            // Control goes down and up around the single key. A field that looked at its state at
            // the end of the frame would find it released and miss the shortcuts. Right drops the
            // selection and leaves the caret at the end, so the paste adds to "cat" and does not
            // replace it.
            if (key != Key.Right) App.Input.Feed(Key.Control, down: true);
            App.Input.Feed(key, down: true);
            App.Input.Feed(key, down: false);
            App.Input.Feed(Key.Control, down: false);
        }
        table.Frames();
        Assert.Equal("catcat", field.Text);
    }

    [Fact]
    public void Two_quick_taps_take_the_whole_word()
    {
        field.Text = "black cat";
        table.Tap(-100, 0).Tap(-100, 0);
        Write("grey");
        Assert.Equal("grey cat", field.Text);
        // Sixty frames put a second between these taps, so they count as two single ones and
        // select no word.
        table.Tap(-100, 0).Frames(60).Tap(-100, 0);
        Press(Key.C, Key.Control);
        Assert.Equal("", App.Device.Clipboard);
    }

    [Fact]
    public void The_caret_stands_at_the_end_of_its_line_and_goes_on_in_the_next()
    {
        field.TakesLines = true;
        field.Text = "one \ntwo\n";
        var label = field.Label!;
        // Nine letters have ten places. 0 to 4 are on the first line, 4 being behind the space and
        // before the line break; 5 to 8 are on the second, and 9 is on the empty third.
        var places = Enumerable.Range(0, 10).Select(label.PlaceOf).ToArray();
        Assert.All(places[1..5], place => Assert.Equal(places[0].Y, place.Y));
        Assert.All(places[5..9], place => Assert.Equal(places[0].Y - label.LineHeight, place.Y, .1f));
        Assert.True(places[4].X > places[3].X && places[8].X > places[7].X);
        Assert.Equal((places[0].X, places[0].Y - 2 * label.LineHeight), (places[9].X, places[9].Y));
    }

    [Fact]
    public void A_full_field_takes_what_fits_and_a_tap_elsewhere_leaves_it()
    {
        (field.Limit, field.Validate) = (5, static c => char.IsDigit(c) ? '\0' : c);
        table.Tap(0, 0);
        Write("a1b2c3defgh");
        // Validate turns digits into '\0', which drops them. They use up none of the five places,
        // so the letters d and e still fit.
        Assert.Equal("abcde", field.Text);
        table.Tap(0, 200);
        Assert.False(field.IsFocused);
    }

    [Fact]
    public void A_tap_sets_the_caret_and_a_drag_selects()
    {
        field.Text = "wwwwwwwwww";
        var label = field.Label!;
        // Gives the world X of the place before a letter, so that the taps do not depend on the
        // widths in the font.
        float At(int letter) => label.Node.ToWorld(label.PlaceOf(letter)).X;
        table.Tap(At(4) + 2, 0);
        Write("-");
        Assert.Equal("wwww-wwwwww", field.Text);
        // The drag covers places 0 to 5 of "wwww-wwwwww", four letters and the dash, and leaves
        // six letters.
        table.Down(At(0), 0).Move(At(2), 0).Move(At(5) + 1, 0).Up(At(5) + 1, 0);
        Write("");
        Press(Key.Backspace);
        Assert.Equal("wwwwww", field.Text);
    }
}
