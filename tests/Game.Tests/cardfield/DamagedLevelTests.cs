/*
 * Feeds broken level texts to both ways of reading a level, LevelFile and the loader job of the
 * game, and then plays the built-in levels. Damage starts from one sound record and spoils one
 * thing in each row; the test expects a refusal with a reason from the first reader and null from
 * the second.
 */
using Korva.Utilites.ThreadJob;

public class DamagedLevelTests
{
    const string Good = """{"carr":[{"id":1,"pl":0},{"id":2,"pl":1,"y":-672.0},{"id":3,"pl":2,"d":21}]}""";

    static string Envelope(string record) => LocalSaveData.Wrap(record, false, false, 0).ToJson();

    /// <summary>
    /// Most rows spoil the record before it is wrapped, so the envelope is sound and only its
    /// content is wrong. Good without an envelope must be refused too. Places are counted from one:
    /// the third card is "at place 3".
    /// </summary>
    public static TheoryData<string, string> Damage => new()
    {
        { Envelope(Good.Replace("\"id\":3", "\"id\":1")), "card 1: another card has the same id" },
        { Envelope(Good.Replace("\"id\":3", "\"id\":0")), "card at place 3" },
        { Envelope(Good.Replace("\"pl\":2", "\"pl\":9")), "card 3: unknown place 9" },
        { Envelope(Good.Replace("\"d\":21", "\"c\":77")), "card 3: unknown kind 77" },
        { Envelope(Good.Replace("\"d\":21", "\"m\":-1")), "card 3: unknown modifier -1" },
        { Envelope(Good.Replace("\"d\":21", "\"ms2\":6")), "card 3: unknown lock suit 6" },
        { Envelope("""{"carr":[{"id":1,"pl":1}]}"""), "no field cards" },
        { Envelope("{}"), "no field cards" },
        { Envelope(Good[..40]), "" },
        { Good, "" },
        { "", "" },
    };

    [Theory]
    [MemberData(nameof(Damage))]
    public void A_damaged_level_is_refused_with_the_card_that_is_wrong(string text, string reason)
    {
        var path = Path.GetTempFileName();
        File.WriteAllText(path, text);
        Assert.False(LevelFile.TryRead(path, out _, out var error));
        Assert.Contains(reason, error);
        Assert.NotEmpty(error);
        File.Delete(path);

        // the game gets nothing from its loader, and takes a reserve level
        var answer = new GameWrapData();
        // The answer starts as an object, so null at the end proves that the callback ran and
        // handed over nothing. The test takes both steps of the job itself, the work first and
        // then the finish that reports it.
        var job = new ParseJsonDataJobItem<GameWrapData> { text = text, callback = data => answer = data };
        job.DoWork();
        job.OnFinished();
        Assert.Null(answer);
    }

    [Fact]
    public void Every_built_in_level_can_be_played()
    {
        var trial = new LevelTrial(3);
        // A reserve level is chosen by chance, hence the 20 seeds. It only has to be played with
        // at least one draw, whereas the two tutorials must be won.
        for (var seed = 0; seed < 20; seed++) Assert.True(trial.Play(BuiltInLevels.GetReserve(new Random(seed)), new GameFieldInfo.Config { perk_proportion_arr = [], fuu = 50 }).Draws > 0);
        foreach (var number in new[] { 1, 2 }) Assert.True(trial.Play(BuiltInLevels.GetTutorial(number), new GameFieldInfo.Config { perk_proportion_arr = [] }).Won);
    }
}
