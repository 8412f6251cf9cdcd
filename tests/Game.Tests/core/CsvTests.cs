/// <summary>
/// Pins down how CSV text becomes rows of cells, how rows become objects and how objects become
/// text again. The `Parse` tests flatten the result into one string, with " / " between rows and
/// "|" between cells. The record tests go through `Row`, whose `ToString` shows each field, so that
/// one comparison covers a whole record.
/// </summary>
public class CsvTests
{
    /// <summary>
    /// A result without a bar is a single cell, as in `x"y,z`. A line feed inside quotes comes back
    /// as a carriage return and line feed.
    /// </summary>
    [Theory]
    [InlineData("a,b,c\nd,e,f\n", "a|b|c / d|e|f")]
    [InlineData("a,b\r\n", "a|b")]
    [InlineData("a,b", "a|b")]
    [InlineData("a,\"b,c\",d\n", "a|b,c|d")]
    [InlineData("\"Say \"\"hi\"\"\",x\n", "Say \"hi\"|x")]
    [InlineData("\"\"\"a\"\"\",b\n", "\"a\"|b")]
    [InlineData("\"x\"\"y\",z\n", "x\"y,z")]
    [InlineData("a,\"\",b\n", "a|\",b")]
    [InlineData("ab\"c,d\n", "abc,d")]
    [InlineData("\"a\"b,c\n", "ab|c")]
    [InlineData("a, \"b\" ,c\n", "a|b|c")]
    [InlineData("a,b,\n", "a|b|")]
    [InlineData("   \n", "")]
    [InlineData("\"line1\nline2\",x\n", "line1\r\nline2|x")]
    public void A_table_splits_into_rows_of_trimmed_cells(string text, string rows) =>
        Assert.Equal(rows, string.Join(" / ", CSVUtillity.Parse(text).Select(row => string.Join("|", row))));

    [Theory]
    [InlineData("")]
    [InlineData(",,\n")]
    [InlineData("\n\r\n\r\r\n")]
    public void Rows_without_text_are_left_out(string text) => Assert.Empty(CSVUtillity.Parse(text));

    /// <summary>
    /// The gap before `swords` keeps its value, 5, apart from its position, 2.
    /// </summary>
    enum Suit { none, cups, swords = 5 }

    class Row
    {
        public string? name = "nobody";
        public int amount = 7;
        /// <summary>
        /// Private, yet it is read and written like the public fields.
        /// </summary>
        double price = 1;
        public bool open;
        public Suit suit = Suit.cups;
        public Vector3 place;
        public string? note;

        public static Row Of(string name, double price, string? note = null) =>
            new() { name = name, amount = -3, price = price, open = true, suit = Suit.swords, note = note, place = new Vector3(.5f, -1, 0) };

        public override string ToString() => $"{name} {amount} {price} {open} {suit} {place.ToString("G", System.Globalization.CultureInfo.InvariantCulture)} {note}";
    }

    [Fact]
    public void A_bad_cell_keeps_the_default_and_the_rest_of_the_table_is_read()
    {
        // Columns are matched by name regardless of case, and unknown or nameless ones are
        // skipped. "12abc" and "1.5" are no whole numbers, so `amount` stays 7. The suit "5" ends
        // as `none`, not as the default `cups`. The short last row keeps its defaults.
        var rows = CSVUtillity.GetCSVArray<Row>(
            "NAME,amount,unknown,,price,open,suit,place\n" +
            "Mira,12abc,x,y,2.5,TRUE,swords,\"(1.5, 2, 3)\"\n" +
            ",1.5,,,99999,2,5\n" +
            "Lune,4\n");

        Assert.Equal(["Mira 7 2.5 True swords <1.5, 2, 3> ", "nobody 7 99999 False none <0, 0, 0> ", "Lune 4 1 False cups <0, 0, 0> "],
            rows.Select(row => $"{row}"));
    }

    [Fact]
    public void Written_records_read_back_with_empty_texts_commas_and_fractions()
    {
        // An empty name is written as an empty cell, which on reading leaves the default "nobody".
        Row[] rows = [Row.Of("a, b", 1234567.25, ""), Row.Of("", .1, "end"), Row.Of("c", 3)];

        var text = CSVUtillity.GetFileCSVString(rows);
        var again = CSVUtillity.GetCSVArray<Row>(text);

        Assert.StartsWith("name,amount,price,open,suit,place,note\r\n", text);
        Assert.Equal(["a, b -3 1234567.25 True swords <0.5, -1, 0> ", "nobody -3 0.1 True swords <0.5, -1, 0> end", "c -3 3 True swords <0.5, -1, 0> "],
            again.Select(row => $"{row}"));
    }
}
