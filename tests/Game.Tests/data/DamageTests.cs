/*
 * Damages tables, player records, texts and dialogues at random and then uses them as the game
 * would. Damage spoils a text, and LiveADay calls one feature of the data after another, so an
 * exception anywhere fails the test. Both draw from the same random numbers. The loops also check
 * that the damage mattered: that errors were reported, that enough damaged records could still be
 * read, or that the work ended in time.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Korva.Utilites.ThreadJob;

/// <summary>Whatever is in the files, the game goes on: with what can be read, and with defaults for the rest.</summary>
[Collection("managers")]
public sealed partial class DamageTests : IDisposable
{
    /// <summary>
    /// Values that tend to upset a parser: empty, at and beyond the limits of an int, not finite,
    /// and pieces of CSV or JSON syntax that shift everything after them.
    /// </summary>
    static readonly string[] oddValues = ["", "-1", "0", "2147483647", "-2147483648", "99999999999999999999", "1e999", "NaN", "none", "\"", "\"\"", ",", "\n", "{", "[]", "null", "я"];

    readonly DataGame game = DataGame.Loaded();
    /// <summary>
    /// The fixed seed lets a failure be repeated. LiveADay draws from it too, so a new draw there
    /// changes all the damage that follows.
    /// </summary>
    readonly Random random = new(11);

    DataMgr Data => game.Data;

    public void Dispose() => game.Dispose();

    [GeneratedRegex(@"-?\d+|[a-zA-Z_]+")]
    private static partial Regex Words();

    /// <summary>Cuts, doubles, flips, or puts something odd in the place of a word or number.</summary>
    string Damage(string text)
    {
        // Does one to five rounds of damage, and stops early once a cut has left two characters or
        // fewer.
        for (var times = random.Next(1, 6); times > 0 && text.Length > 2; times--)
        {
            var at = random.Next(text.Length);
            // Never reaches beyond the end: with 10 characters and a start at 7, the length is 1
            // to 3.
            var length = random.Next(1, Math.Min(40, text.Length - at) + 1);
            // Draws 3 and 4 both put in an odd value, so that happens most often. If no word
            // follows the chosen place, the text stays as it is.
            text = random.Next(5) switch
            {
                0 => text[..at],
                1 => text.Insert(at, text.Substring(at, length)),
                2 => text.Remove(at, 1).Insert(at, $"{(char)random.Next(1, 0x500)}"),
                _ when Words().Match(text, at) is { Success: true } word =>
                    text.Remove(word.Index, word.Length).Insert(word.Index, oddValues[random.Next(oddValues.Length)]),
                _ => text,
            };
        }
        return text;
    }

    /// <summary>A little of everything that the game asks of its data in a day.</summary>
    void LiveADay()
    {
        for (var level = 0; level < 3; level++)
        {
            var info = Data.GetPlayerLevelInfo();
            Data.AddPlayerLevelTypeIndex(info.level_num);
            Data.AddPlayerExtraIndex();
            Data.OnLevelCounter(info);
            Data.OnWinLevel();
            Data.AddPlayerLevelIndex();
            Data.AddPlayerPiggiBankCoins();
            Data.GetLevelCost(true);
        }
        Data.GetTLETime(TLEType.tle, out _, out _);
        Data.GetTLELevelInfo();
        Data.GetTLETalismanTimeDelay(TLEType.tle);
        Data.GetStageProgressValues(out _, out _);
        Data.SetPlayerLevelIndex(5);
        Data.IsDailyBonus();
        // Asks for the day after the last one taken, which a shortened calendar may not have.
        Data.GetDailyBonusRewardData(Data.GetDailyBonusCount() + 1, out _, out _);
        Data.SetDailyBonusDay(GlobalUtilites.GetTotalDay());
        Data.RemoveQuest();
        Data.SetDailyQuest();
        Data.GetDailyQuestRewardData(out _, out _);
        Data.AddSlotIndex();
        Data.AddSlotReward(Data.GetSlotReward(2), 2, out _, out _);
        Data.GetStagePeaceTarotStarInfo(out _, out _);
        Data.GetCurStagePeaceTarotStarCount();
        Data.GetSalonMainPanelSpriteName();
        Data.GetLastSalonLevel();
        Data.GetLastSeanceId(Data.GetPlayerSalonSeanceIndex());
        Data.TryGetNextSalonSeanceData(out _);
        Data.TryGetSalonBlitzData(out _);
        Data.AddPlayerSalonSeanceIndex();
        Data.AddPlayerSalonBlitzIndex();
        Data.GetDialogAfterLevelCompleteActive(out _);
        Data.InitOffer2();
        Data.InitOffer3();
        Data.InitOffer4();
        Data.InitPlayerPiggiBank();
        Data.CreatePlayerCardDayPack();
        // Draws with repetition, and GetItems throws on an empty array, so the store must have
        // products even when its table is damaged.
        foreach (var id in random.GetItems(Data.GetStoreProductsId(), 5)) Data.GetStoreItems(id);
        if (Data.TryGetOffer3(out var offer, out _)) Data.OnBuyOffer3(Data.ExportOffer3(offer), 1);
        for (var card = 0; card < 5; card++) Data.GetCustomTips(random.Next(50)).complete = true;
        Data.CheckOneDayLeft();
        Data.CheckIsNewDay();
        Data.GetPlayerName();
        Data.SaveData();
        // The day ends with a save and a real day of sleep, so the next call finds gifts and
        // offers that have come due or run out.
        App.Clock.Sleep(TimeSpan.FromDays(1));
        game.Frame();
    }

    [Fact]
    public void A_day_can_be_played_with_any_damage_to_the_tables()
    {
        var main = MainTableUtillity.GetMainTable($"{App.Files.Content}/Tables/Main_Table.csv");
        for (var round = 0; round < 150; round++)
        {
            // About one table in eight is damaged, so the rest of the game has something to work
            // with. The data is decoded first, so the damage hits the table's text and not its
            // base 64. The tables in main stay whole, and damage does not add up over the rounds.
            var damaged = main.Select(table => random.Next(8) > 0 ? table : new CSVMain { path = table.path, data = Damage(table.data.DecodeFromBase64()).EncodingToBase64() }).ToArray();
            Data.RegisterTables(MainTables.Main, damaged, MainTables.Parse(damaged));
            LiveADay();
        }
        Assert.NotEmpty(game.Errors);
    }

    [Fact]
    public void A_day_can_be_played_with_any_damage_to_the_players_records()
    {
        Data.SetPlayerWin(40);
        // Five days of play fill the records, so there is more to damage than the defaults of a
        // new player.
        for (var day = 0; day < 5; day++) LiveADay();
        var whole = Data.GetCurrentWrapData().ToJson();
        var read = 0;
        for (var round = 0; round < 1000; round++)
        {
            var damaged = new WrapData();
            try { damaged.FromJson(Damage(whole)); }
            catch (RecordJsonException) { continue; } // such a file gives way to its backup

            read++;
            Data.SetCurrentWrapData(damaged);
            LiveADay();
        }
        // If nearly all damaged records were refused by the parser, the days above would hardly
        // have been played.
        Assert.True(read > 100);
    }

    [Fact]
    public void Damaged_texts_and_dialogues_end_with_a_complaint()
    {
        var texts = File.ReadAllText($"{App.Files.Content}/Localization/Localization.csv");
        var dialogues = File.ReadAllText($"{App.Files.Content}/Dialog/Main_Dialog.json");
        var watch = Stopwatch.StartNew();
        for (var round = 0; round < 200; round++)
        {
            localizationMgr.PrepareLanguageDic(Damage(texts), "RU");
            LocalizationUtility.Get("ui_play");

            var job = new ParseJsonDataJobItem<MainDialog> { text = Damage(dialogues) };
            job.Execute();
            job.OnFinished();
            // Dialogues that can't be read become null, and the question that follows has to cope
            // with having none.
            Data.main_dialog_data = job.error.Length > 0 ? null : job.data;
            Data.GetDialogBeforeLevelStart(1, out _);
        }
        // A damaged text may also make a parser run on almost without end, which no exception
        // would show, so the 200 rounds have a limit of a minute.
        Assert.True(watch.Elapsed < TimeSpan.FromSeconds(60), string.Create(CultureInfo.InvariantCulture, $"took {watch.Elapsed}"));
    }
}
