using static Mirelune.Workshop.Curve;

namespace Mirelune.Workshop;

static partial class Economy
{
    const int FieldCoins = 155; // what the cards of a level bring besides its reward

    /// <summary>What a win brings in all, in entries: less for those who come far, since they hold more boosters.</summary>
    static double WinWorth(int entry) => entry switch
    {
        250 => 1.7, 350 => 1.3, 450 => 1.06, 500 => .98, 550 => .93, 600 => .9, 650 => .88, 700 => .87, 750 => .86, _ => .85,
    };

    static void WriteLevels()
    {
        TableWriter.Write("Stage/_Levels", "gs_level stars cost_level card_extra1 card_extra2 card_extra3 wild undo1 undo2 undo3 coins_card reward_level daily_bonus " +
            "jackpot_1 jackpot_2 jackpot_3 slot_coins1 slot_coins2 slot_coins1_1 slot_coins1_2 slot_coins2_1 slot_coins2_2 reward_video_store " +
            "blitz_answer1 blitz_answer2 blitz_answer3 blitz_lose_coins free_coins", Steps.Select(LevelRow));

        string[] ambience = ["library", "square", "park", "petra", "notredame", "garden", "citybay", "balcony"];
        TableWriter.Write("Stage/_Stages", "bundle_name level_table ambience reward",
            ambience.Select((name, place) => (object[])[$"Loc{place + 1:D2}", $"L{place + 1:D3}", "ambience_" + name, Nice(OfPlace[place] * 2.5, 100)]));
    }

    static object[] LevelRow((int Level, int Entry) step)
    {
        int Of(double entries, int round = 0) => Nice(step.Entry * entries, round);
        return
        [
            step.Level, 0, step.Entry,
            Of(.6, 5), Of(.9, 5), Of(1.2, 5), // extra cards
            Of(1, 5), // a wild card
            Of(.2, 5), Of(.3, 5), Of(.4, 5), // undos
            Of(.05, 5), Nice((WinWorth(step.Entry) - .15) * step.Entry - FieldCoins, 10), 0,
            Of(.15, 5), Of(.3, 10), Of(.6, 10), // jackpots
            Of(1), Of(2), Of(.1, 5), Of(.25, 5), Of(.2, 5), Of(.5, 5), // the slot machine
            Of(.4, 10), // a video
            Of(.15, 10), Of(.2, 10), Of(.35, 10), Of(.1, 5), // a quiz
            Of(.5, 5), // the free gift: two pay an entry
        ];
    }
}
