/// <summary>
/// Checks that records derived from BaseData survive a trip through JSON and that damaged text is
/// refused with a RecordJsonException. Record has a field of each supported shape used here, one
/// field marked NotSaved, and two counters that show when the hooks before writing and after
/// reading run. The tests write and read it, feed it partial or broken text, and look at the error
/// message.
/// </summary>
public class RecordJsonTests
{
    enum Colour { red, green = 7 }

    sealed class Inner
    {
        public int n = 3;
        public List<Inner> more = [];
    }

    sealed class Record : BaseData
    {
        public int i;
        public uint u;
        public double d;
        public float f;
        public bool b;
        public string s = "start";
        public Colour e;
        public Vector2 v;
        public int[] a = [];
        public Inner inner = new();
        [NotSaved] public int hidden = 5;

        /// <summary>
        /// These counters are saved like other fields, so the hooks leave traces in the text
        /// itself.
        /// </summary>
        public int before, after;

        public override void BeforeJson() => before++;
        public override void AfterJson() => after++;
    }

    [Fact]
    public void A_record_comes_back_as_it_was_written()
    {
        var record = new Record
        {
            i = -12, u = uint.MaxValue, d = .1, f = 175, b = true, s = "a \"b\" \\ \n\u0001 ключ", e = Colour.green,
            v = new(1.5f, -2), a = [3, 4], inner = new() { n = 9, more = [new() { n = 1 }] }, hidden = 99,
        };
        var json = record.ToJson();

        // Floats keep a decimal point even when whole, enums are written as numbers, and only
        // quotes, backslashes and control characters are escaped here.
        Assert.StartsWith("""{"i":-12,"u":4294967295,"d":0.1,"f":175.0,"b":true,"s":"a \"b\" \\ \n\u0001 ключ","e":7,"v":{"x":1.5,"y":-2.0},"a":[3,4],"inner":{"n":9,""", json);
        var copy = new Record();
        copy.FromJson(json);
        Assert.Equal(1, copy.after);
        // Writing had raised before to 1, and reading raised after to 1. Both are set back, so
        // that the second ToJson raises before to 1 again and gives the same text.
        copy.after = 0;
        copy.before--;
        Assert.Equal(5, copy.hidden);
        Assert.Equal(json, copy.ToJson());
    }

    [Fact]
    public void Lacking_keys_leave_the_record_alone_and_unknown_keys_are_skipped()
    {
        var record = new Record { i = 4, inner = { n = 8 } };
        // The skipped value has a bracket inside a string, which must not end the array early.
        // Null leaves s alone, 1 reads as true, and inner is filled in place, so its n stays 8.
        record.FromJson("\uFEFF { \"udc\" : [{\"x\":[1,\"]\"]}, null] , \"s\":null, \"b\":1, \"inner\":{\"more\":[]}, \"f\":3 }\n");
        Assert.Equal((4, "start", true, 8, 3f), (record.i, record.s, record.b, record.inner.n, record.f));
    }

    /// <summary>
    /// Besides broken syntax this covers numbers too large for an int, an enum given by name, an
    /// escape cut short and half a surrogate pair in a key.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("{\"i\":")]
    [InlineData("{\"i\":1")]
    [InlineData("{\"i\":1,}")]
    [InlineData("{\"i\":1}x")]
    [InlineData("{\"i\":99999999999}")]
    [InlineData("{\"i\":1e300}")]
    [InlineData("{\"e\":\"red\"}")]
    [InlineData("{\"f\":NaN}")]
    [InlineData("{\"s\":\"\\u12")]
    [InlineData("{\"a\":{}}")]
    [InlineData("{\"i\" 1}")]
    [InlineData("{\"\\ud800\":1}")]
    public void Damaged_text_is_refused_with_an_error(string json) =>
        Assert.Throws<RecordJsonException>(() => new Record().FromJson(json));

    /// <summary>
    /// A stack overflow cannot be caught and would end the whole test run, so the reader has to
    /// stop at some depth, even while skipping an unknown key.
    /// </summary>
    [Fact]
    public void Endless_nesting_is_an_error_and_no_crash() =>
        Assert.Throws<RecordJsonException>(() => new Record().FromJson("{\"zz\":" + new string('[', 1_000_000)));

    [Fact]
    public void An_error_names_the_place_and_no_text()
    {
        var error = Assert.Throws<RecordJsonException>(() =>
            new GameWrapData().FromJson("""{"carr":[{"id":1},{"id":2,"x":"left"}]}"""));
        // The index counts from zero, so [1] is the second card.
        Assert.StartsWith("carr: [1] x: ", error.Message);
        Assert.DoesNotContain("left", error.Message, StringComparison.Ordinal); // it could be a token
    }
}
