using Mirelune.Drive;

/// <summary>The first ten minutes of a new player, by taps alone.</summary>
public sealed class NewPlayerTests
{
    const string Continue = "LevelComplete/LevelComplete/Center/ButtonsGroup/ButtonNextMain/ButtonNext";

    [Fact]
    public void Three_lessons_lead_to_the_map_and_a_paid_fourth_level_whatever_else_is_tapped()
    {
        var saves = Directory.CreateTempSubdirectory("mirelune-");
        using (var session = new Session(new() { Seed = 5, SaveFolder = saves.FullName, Language = "en" }))
        {
            Wait(session, nameof(Loading));
            session.Frames(60);
            Assert.Null(session.Tap("Loading/Loading/Terms/ButtonAgree"));
            var data = dataMgr;
            for (var number = 1; number <= 3; number++)
            {
                Wait(session, nameof(Baloon));
                session.Frames(300);
                Assert.Equal("deal", session.Game.Screen); // no cards are dealt during a dialogue
                session.HearOut();
                Wait(session, "level");
                Assert.Equal((number, number - 1), (session.Game.Level?.Number, matchMgr.GetPlayNext())); // the music changes with each level
                session.PlayLevel();
                Assert.Equal(number, data.GetPlayerWin());
            }

            Wait(session, nameof(LevelComplete));
            var (coins, stars) = (Has(PlayerItemType.coins), Has(PlayerItemType.star));
            Assert.Equal(3, stars);
            for (var i = 0; i < 40; i++)
            {
                session.Press(Key.Escape);
                session.Tap(new Vector2(100f, 800f));
                session.Tap(Continue);
                session.Frames(5);
            }
            // the stars lead to the workshop, where the first piece of the first card is uncovered for them
            Wait(session, nameof(CollectionTarot));
            Assert.Equal((coins, stars), (Has(PlayerItemType.coins), Has(PlayerItemType.star)));
            session.Frames(600); // meanwhile the game must not take the map for stuck

            // the taps may have opened something on the map, and the salon invites
            Assert.Null(session.GoToMap());
            Assert.Equal((stars, coins += data.GetTarotInfo(0)?.reward1 ?? 0), (data.GetTarotTotalStar(), Has(PlayerItemType.coins)));
            Assert.True(data.IsPlayerSalonSeanceShowOpen());
            Assert.Null(session.Tap("MainPanel/MainPanel/Bottom/Container/ButtonPlay"));
            Wait(session, nameof(Briefing));
            session.Tap("Briefing/Briefing/Body/ButtonPlay");
            session.Tap("Briefing/Briefing/Body/ButtonPlay");
            Wait(session, "level");
            Assert.Equal(coins - data.GetLevelCost(false), Has(PlayerItemType.coins));
            Assert.Equal(0, session.Errors);

            int Has(PlayerItemType item) => data.GetPlayerItemCount(item);
        }
        saves.Delete(recursive: true);
    }

    [Fact]
    public void The_ninth_level_waits_for_its_dialogue()
    {
        using var game = new LevelGame(won: 8, deal: false);
        game.Match.ShowGame();
        Wait(game.Session, nameof(Baloon));
        game.Session.Frames(300);
        Assert.Equal("deal", game.Session.Game.Screen);
        game.Session.HearOut();
        Wait(game.Session, "level");
        Assert.Equal(9, game.Level.Number);
    }

    static void Wait(Session session, string what) => Assert.True(session.Until(what) is not null, $"{what} did not come");
}
