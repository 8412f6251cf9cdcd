/// <summary>The stars of a won level, shown by themselves.</summary>
public sealed class StarsTests
{
    [Theory]
    [InlineData(0, false, 2.65f)]
    [InlineData(2, false, 3.85f)]
    [InlineData(2, true, 2.4f)]
    public void They_stay_until_they_were_seen_and_nobody_can_close_them_before(int stars, bool lessonWaits, float seconds)
    {
        using var game = new MapGame();
        game.Data.GetCustomTips(LessonId.TarotLeave).active = lessonWaits;
        var window = game.Windows.CreateWindow<LevelCompleteStars>(WndType.dialog);
        window.SetResults(stars, 12);
        Assert.NotNull(game.Session.Until(() => window.HasBody));
        for (var i = 1; i <= 3; i++) Assert.Equal(i == stars, window.Part($"Center/Stars{i}").Active);

        game.Session.Frames((int)(60f * seconds) - 4);
        window.CloseWindow();
        Assert.Equal(WndActType.show, window.Act);
        game.Session.Frames(10);
        Assert.Equal(WndActType.close, window.Act);
        Assert.NotNull(game.Session.Until(() => game.IsFree));
        Assert.Equal(0, game.Errors);
    }
}
