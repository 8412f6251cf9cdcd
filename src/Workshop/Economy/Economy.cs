using System.Text.Json;

namespace Mirelune.Workshop;

/// <summary>Writes all tables of prices, gifts and offers anew from the one <see cref="Curve"/>. Change a figure, run it, look at what changed.</summary>
static partial class Economy
{
    /// <summary>Chips that are sold for the slot machine. Each pays double.</summary>
    const int GoldenChips = 10;

    const int FairsPlanned = 78; // six years

    static readonly JsonSerializerOptions readable = new() { WriteIndented = true, IndentSize = 1, NewLine = "\n" };

    public static int Run(string[] words)
    {
        if (words.Length > 0) throw new UsageException("economy takes no arguments.");
        Write();
        LivesReport.Summary();
        return 0;
    }

    public static void Write()
    {
        WriteConstants();
        WriteLevels();
        WriteStore();
        WritePrices();
        WriteOffers();
        WriteSlotMachine();
        WriteDailyGifts();
        WriteCollection();
        WriteEvent();
        WritePiggyBank();
    }

    static void WriteConstants() => TableWriter.Write("Const", "id amount",
    [
        ["costTeamCreate", 1000], ["rewardTeamJoin", 500], ["teamCoinsLifeRequest", 50],
        ["costSavedCard", 10], ["costSavedCardAdd", 2], ["costPileCard", 1], ["costPileCardAdd", 1],
        ["costWildCard", 0], ["costUndo1", 0], // boosters are free in lessons
        ["combo10Coins", 200], ["freeCoinsButtonSeconds", 1800], ["buffTimeSeconds", 3600], ["fbCoinsLogin", 500],
        ["slotMachineButtonChips", 10], ["ruRewardCoins", 300], ["slotTimer", 0], ["musicGameplay", 1],
        ["storeRewVideoEnable", 1], ["storeRewVideoTimes", 3], ["storeRewVideoDelay", 0],
        ["interEnable", 1], ["interNoPayDelay", 3600], ["interAfterPayDelay", 2592000], ["interWatchDelay", 0],
        ["offer1Enable", 1], ["offer1LifeTime", 72000],
        ["levelBalance1extra0", 5], ["levelBalance2extra0", 9], ["levelBalance1extra1", 5], ["levelBalance2extra1", 9],
        ["bundleVersion", 1], ["interWatchLevelExitDelay", 3], ["alternativePayment", 1], ["piggy_tutor_id", 0],
        ["piggy_tutor_duration", 0], ["piggy_last_chance_time", 86400], ["piggy_tutor_delay", 0], ["slotBuyChips", GoldenChips],
        ["slot_rewarded_ads_delay", 900],
    ]);

    /// <summary>The event comes for a week in every four. Its talisman pays every eight hours, and once more for each grade.</summary>
    static void WriteEvent()
    {
        double[] grades = [1, 1.5, 2, 3], gifts = [.3, .45, .6, .8];
        var firstFair = new DateTime(2026, 1, 26); // this way one falls between Christmas and New Year
        TableWriter.Write("TLE1_Date", "tle_type date_start date_stop",
            Enumerable.Range(0, FairsPlanned).Select(run => firstFair.AddDays(28 * run)).Select(day => (object[])["tle", Day(day), Day(day.AddDays(6))]));
        static string Day(DateTime day) => day.ToString("yy_MM_dd", Korva.Utilites.GameCulture.Numbers);

        TableWriter.Write("TLE1_Talisman", $"{TableWriter.Numbered("coins_upgrade{0}", 4)} {TableWriter.Numbered("coins_reward{0}", 4)} delay",
            Curve.OfPlace.Select(entry => (object[])
            [
                .. grades.Select(grade => (object)Curve.Nice(entry * grade, 50)), .. gifts.Select(gift => (object)Curve.Nice(entry * gift, 10)), 28800,
            ]));
    }

    static void WritePiggyBank()
    {
        object[] sets =
        [
            new { free = 2, plus = 1, undo = 2, wild = 1, chips = 0 }, new { free = 1, plus = 3, undo = 2, wild = 1, chips = 0 },
            new { free = 1, plus = 1, undo = 3, wild = 2, chips = 0 }, new { free = 2, plus = 2, undo = 0, wild = 0, chips = 5 },
        ];
        var banks = Curve.OfPlace.Select((entry, place) =>
        {
            var coins = Curve.Nice(entry * .8, 20); // of a won level
            return new { location_id = place + 1, min_enabled_to_buy = coins * 20, max_coins = coins * 40, level_reward = coins, rewards_data = sets };
        });
        TableWriter.WriteText("PiggiBankJsonConfig.json", JsonSerializer.Serialize(new { data = banks }, readable) + "\n");
    }
}
