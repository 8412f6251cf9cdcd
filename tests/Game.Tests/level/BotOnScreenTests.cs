/*
 * Lets the game's own bot play real levels in a driven session and fails on a halt or a logged
 * error. OfEachKind picks the levels so that together they show each modifier, changer and special
 * card in the level data, and PlayNearlyAll runs each until it is nearly empty. The log sink is
 * shared by the whole process, so the finally block must replace it even when a level fails.
 */
using Mirelune.Drive;

public class BotOnScreenTests
{
    [Fact]
    public void The_bot_plays_levels_with_all_there_is_and_nobody_complains()
    {
        var folder = Directory.CreateTempSubdirectory();
        List<string> errors = [];
        using var session = new Session(new() { Seed = 3, SaveFolder = folder.FullName }, new GameOptions { Won = 33 });
        try
        {
            session.Until("map");
            var match = matchMgr;
            match.ShowGame();
            Assert.NotNull(session.Until(() => match.IsGame() && !match.IsGameShowInProgress()));
            App.Log.Sink = (kind, line) => { if (kind == LogKind.Error) errors.Add(line); };
            match.StartBot();
            foreach (var level in OfEachKind())
            {
                match.LoadAndStartGame(MatchMgr.GetLevelIndexByName(level));
                session.Frames(30);
                Assert.True(PlayNearlyAll(session, match.GetFieldInfo()!), $"{level} comes to a halt");
                Assert.True(errors.Count == 0, $"{level}: {string.Join('\n', errors.Distinct())}");
            }
        }
        finally
        {
            App.Log.Sink = static (_, line) => Console.Error.WriteLine(line);
            session.Quit();
            folder.Delete(recursive: true);
        }
    }

    // A few cards stay, so that the next level can follow at once.
    static bool PlayNearlyAll(Session session, GameFieldInfo field)
    {
        // The limit is 1000 steps of 20 frames; a bot that is stuck ends here with false instead
        // of hanging the run.
        for (var step = 0; step < 1000; step++)
        {
            if (field.IsGameComplete() || field.cardArr.Items.ToArray().Count(field.IsFieldCard) <= 3) return true;
            session.Frames(20);
            field.ClearViewTable<BotTapWait>(); // it needs no time to think
            // Without new cards an empty stock could end the level before its special cards have
            // been played.
            if (field.GetDeckCardCount() == 0) field.AddExtraCards(5);
        }
        return false;
    }

    /// <summary>For each modifier, special card and cover the first level that has it.</summary>
    static IEnumerable<string> OfEachKind()
    {
        HashSet<Enum> seen = [];
        foreach (var (name, data) in Levels.All)
        {
            var news = false;
            // The single | matters: || would stop at the first new value and leave the card's
            // others unrecorded. Boxed enums are equal only within the same type, so a modifier
            // and a changer with the same number count separately.
            foreach (var card in data.carr)
                news |= seen.Add(card.m) | seen.Add(card.ch) | (card.c >= CardType.wild && seen.Add(card.c));
            if (news) yield return name;
        }
    }
}
