/// <summary>
/// Checks how texts are chosen, read and formatted: the language picked at start, the reading of
/// CSV tables, values put into texts, and labels for numbers and times. The game is created without
/// loading its tables, so a test either starts the settings load itself or hands a small table to
/// Read, which takes its EN column. What was read is kept in the static LocalizationUtility, which
/// is why the class shares the "managers" collection and does not run beside other tests of it.
/// </summary>
[Collection("managers")]
public sealed class LocalizationTests : IDisposable
{
    readonly DataGame game = new();

    public void Dispose() => game.Dispose();

    static void Read(string table) => LocalizationUtility.GetSingleLangDictonary("EN", table);

    [Theory]
    [InlineData("en", "", "EN")]
    [InlineData("ru", "", "RU")]
    [InlineData("fr", "", "EN")]
    [InlineData("ru", "EN", "EN")]
    public void The_game_speaks_the_chosen_language_or_the_devices(string device, string chosen, string language)
    {
        // Device language and chosen language have to be set before the settings load starts,
        // since the load settles which one is used. A choice wins over the device, and "fr" ends
        // up as EN.
        App.Device.Language = device;
        if (chosen.Length > 0) game.Data.SetSelectedLang(chosen);
        game.Data.StartLoadSettings();
        game.Until(EventMsgType.LoadingSettingsComplete);
        game.Frames(2);

        Assert.Equal(language, LocalizationUtility.curLang);
        Assert.Equal(language == "RU" ? "Играть" : "Play", LocalizationUtility.Get("ui_play"));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Get answers with the key itself when it has no text, so an expected "hi" means that nothing
    /// was read under that key. A repeated key keeps its first text, and a surplus cell costs an
    /// error but not the row.
    /// </summary>
    [Theory]
    [InlineData("KEY,EN\nLanguageName,English\nhi,Hello\n", "Hello", 0)]
    [InlineData("EN,KEY\nHello,hi\n", "hi", 1)]
    [InlineData("KEY,EN,EN\nhi,Hello,Hello\n", "hi", 1)]
    [InlineData("KEY,EN,KEY\nLanguageName,English\nhi,Hello\n", "hi", 1)]
    [InlineData("KEY,EN\nhi,Hello\n", "Hello", 1)] // no row of names
    [InlineData("KEY,EN\nLanguageName,English\nhi,Hello\nhi,Bye\n", "Hello", 1)]
    [InlineData("KEY,EN\nLanguageName,English\nhi,Hello,more\n", "Hello", 1)]
    [InlineData("KEY,EN\n", "hi", 0)]
    public void A_faulty_table_is_named_and_keeps_what_can_be_read(string table, string text, int errors)
    {
        LocalizationUtility.SetLocalizationDirty();
        Read(table);

        Assert.Equal(text, LocalizationUtility.Get("hi"));
        Assert.Equal(errors, game.Errors.Count);
    }

    /// <summary>
    /// Places are counted by their distinct numbers: "two" has three places but needs two values.
    /// With too few values the raw text comes back instead of an exception, and doubled braces
    /// count as no place.
    /// </summary>
    [Fact]
    public void A_text_takes_as_many_values_as_it_has_places()
    {
        Read("KEY,EN\nLanguageName,English\ntwo,{0} of {1} and {0}\nbraces,{{0}}\n");

        Assert.Equal("3 of 5 and 3", LocalizationUtility.GetFormatKey("two", 3, 5));
        Assert.Equal("{0} of {1} and {0}", LocalizationUtility.GetFormatKey("two", 3));
        Assert.Equal("missing", LocalizationUtility.GetFormatKey("missing", 3));
        Assert.Equal(0, LocalizationUtility.GetFormatUniqArgCount("{{0}}"));
    }

    /// <summary>
    /// Shortening cuts off and does not round up, so 1,999,999 becomes 1M.
    /// </summary>
    [Theory]
    [InlineData(99_999, true, "99\u202F999")]
    [InlineData(999_999, true, "999K")]
    [InlineData(1_999_999, true, "1M")]
    [InlineData(1_000_000_000, true, "1B")]
    [InlineData(1_500_000, false, "1\u202F500\u202F000")]
    public void Large_numbers_are_grouped_or_shortened(int number, bool isShort, string text)
    {
        GameCulture.MakeDefault();

        Assert.Equal(text, LocalizationUtility.GetFormatNumber(number, isShort));
    }

    /// <summary>
    /// Smaller units are dropped: 3725 seconds are 1 h 2 min 5 s and show as 01:02. Negative times
    /// show as zero.
    /// </summary>
    [Theory]
    [InlineData(-5, "00:00", "00m00s")]
    [InlineData(59, "00:59", "00m59s")]
    [InlineData(3725, "01:02", "01h02m")]
    [InlineData(86_400, "01:00", "01d00h")]
    [InlineData(90_061, "01:01", "01d01h")]
    public void A_time_shows_its_two_largest_units(int seconds, string plain, string text)
    {
        Read("KEY,EN\nLanguageName,English\ndays_short,d\nhours_short,h\nminutes_short,m\nseconds_short,s\n");

        Assert.Equal((plain, text), (LocalizationUtility.GetTimeLabelBasic(seconds), LocalizationUtility.GetTimeLabel(seconds)));
    }
}
