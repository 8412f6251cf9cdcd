/// <summary>
/// Checks small helpers for rounding, time stamps, mail texts and the intent that started the game.
/// The class is in the "managers" collection, so it never runs beside tests that share the same
/// global state.
/// </summary>
[Collection("managers")]
public class GlobalUtilitesTests
{
    /// <summary>
    /// .NET rounds halves to the even neighbour by default, which would turn 2.5 into 2 and .125
    /// into .12.
    /// </summary>
    [Theory]
    [InlineData(2.5, 0, 3)]
    [InlineData(-2.5, 0, -3)]
    [InlineData(-1.25, 1, -1.3)]
    [InlineData(.125, 2, .13)]
    public void Halves_are_rounded_away_from_zero(double value, int decimals, double rounded) =>
        Assert.Equal(rounded, GlobalUtilites.RoundCorrectToDouble(value, decimals));

    /// <summary>
    /// Fractions of a second are cut off. The date in 2038 is one second past the largest `int` and
    /// is held at that limit.
    /// </summary>
    [Theory]
    [InlineData("1969-12-31T23:59:59", -1)]
    [InlineData("1970-01-01T00:00:01.999", 1)]
    [InlineData("2038-01-19T03:14:08", int.MaxValue)]
    [InlineData("1901-01-01T00:00:00", int.MinValue)]
    public void Time_stamps_stay_within_their_range(string date, int stamp) =>
        Assert.Equal(stamp, GlobalUtilites.ToUnix(DateTime.Parse(date, GameCulture.Numbers)));

    [Fact]
    public void A_support_mail_keeps_every_letter_of_its_text()
    {
        const string text = "Mira & Луна: 50 % + 1?\nЁ#";

        var escaped = GlobalUtilites.MyEscapeURL(text);

        // `UnescapeDataString` leaves a plus sign as it is, so spaces must not be written as one.
        Assert.Equal(text, Uri.UnescapeDataString(escaped));
        Assert.DoesNotContain(escaped, letter => letter is '&' or '+' or ' ' or '?' or '#');
    }

    [Fact]
    public void A_reminder_that_opened_the_game_counts_once()
    {
        Assert.False(GlobalUtilites.IsNewStartNotification());
        GlobalUtilites.StartIntent = "push2_2027-01-05T10:00:00";

        Assert.True(GlobalUtilites.IsNewStartNotification());
        // The first question uses up the intent.
        Assert.False(GlobalUtilites.IsNewStartNotification());
        GlobalUtilites.StartIntent = "";
    }
}
