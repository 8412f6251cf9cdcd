/*
 * Builds the tables of daily gifts, quests, slot machine and tarot collection. Economy.Write calls
 * the three writers, which share no state and hand their rows to TableWriter. Gift amounts are
 * written as shares of an entry and worked out for each place in OfPlace, so the order of those
 * rows is the order of places. The slot machine's tables hold prize names and levels instead of
 * amounts.
 */
using static Mirelune.Workshop.Curve;

namespace Mirelune.Workshop;

static partial class Economy
{
    /// <summary>A reward: coins in entries, boosters by number.</summary>
    static string Reward(int entry, string reward) => string.Join(',', reward.Split(' ').Select(item =>
    {
        // An item needs its colon, or index 1 fails. Coins round to fifties, halves going to the
        // even multiple: coins:.5 gives 200 at an entry of 350 (3.5 fifties) and also at 450 (4.5
        // fifties). Boosters lose any fraction. Several items become one flat list, such as
        // coins,200,undo,1.
        var (name, amount) = (item.Split(':')[0], double.Parse(item.Split(':')[1], Korva.Utilites.GameCulture.Numbers));
        return $"{name},{(name == "coins" ? Nice(amount * entry, 50) : (int)amount)}";
    }));

    static void WriteDailyGifts()
    {
        // Four weeks of seven days, each closing with its largest gift, from 1.5 entries up to 5.
        // DailyBonus walks the columns day by day and starts again after the last.
        string[] days =
        [
            "coins:.6", "undo:2", "coins:.8", "extra:1", "coins:.5 undo:1", "free:1", "coins:1.5 wild:1 free:1",
            "coins:.7", "extra:1", "coins:.9", "undo:2 coins:.3", "free:1", "coins:1", "coins:2 wild:1 extra:2",
            "coins:.8", "undo:3", "coins:1", "extra:1 coins:.3", "free:1 undo:1", "coins:1.2", "coins:2.5 wild:2 free:1",
            "coins:.9", "extra:2", "coins:1.1", "free:1 coins:.3", "wild:1", "coins:1.5", "coins:5 wild:2 free:3 extra:2",
        ];
        TableWriter.Write("DailyBonus", TableWriter.Numbered("reward{0}", days.Length),
            OfPlace.Select(entry => Array.ConvertAll(days, day => (object)Reward(entry, day))));

        string[] chest = ["coins:.7 free:1", "extra:1 undo:2 coins:.3", "wild:1 coins:.3", "free:1 extra:1", "undo:3 coins:.8", "coins:1.5"];
        TableWriter.Write("DailyQuestReward", TableWriter.Numbered("reward{0}", chest.Length),
            OfPlace.Select(entry => Array.ConvertAll(chest, reward => (object)Reward(entry, reward))));

        // The first column matches the tier of a Slot in DailyQuests. One list serves all places,
        // since QuestBook.Pay takes the reward together with the place.
        TableWriter.Write("DailyQuest", "Tier questtype questdescripions count reward image",
        [
            [1, "collecting_cards", "collect_jack_cards", 5, 75, "DQ_J"], [1, "collecting_cards", "collect_queen_cards", 5, 75, "DQ_Q"],
            [1, "collecting_cards", "collect_king_cards", 5, 75, "DQ_K"], [1, "collecting_cards", "collect_ace_cards", 5, 75, "DQ_A"],
            [1, "passing_levels", "win_the_levels", 2, 75, "DQ_Win"], [1, "collecting_star", "collect_stars", 12, 75, "DQ_Collect_Stars"],
            [2, "collecting_cards", "collect_red_cards", 80, 125, "DQ_Collect_Red"], [2, "collecting_cards", "collect_black_cards", 80, 125, "DQ_Collect_Black"],
            [2, "collecting_combo", "collect_series_in_levels", 20, 125, "DQ_Collect_Series"], [2, "save_card", "save_cards", 5, 125, "DQ_Save"],
            [2, "use_bonus", "use_undo_bonus", 2, 200, "DQ_Undo"], [2, "collecting_coins", "get_coins", 3000, 125, "DQ_Coins"],
            [3, "passing_levels", "complete_levels_in_a_row", 5, 200, "DQ_Win_Road"], [3, "passing_levels", "win_levels_with_3_stars", 5, 200, "DQ_Stars"],
            [3, "use_bonus", "use_bonus_help_+5_cards", 2, 400, "DQ_Plus5"], [3, "use_bet", "win_levels_at_bet_x2", 3, 250, "DQ_x2"],
            [3, "use_bet", "win_levels_at_bet_x4", 2, 300, "DQ_x4"],
        ]);
    }

    static void WriteSlotMachine()
    {
        // all bets walk the same line from different places, so they pay the same
        var line = ("coins1_1 none undo none coins2_2 none coins1_2 none plus coins1_1 none none coins2_1 none free none none coins1_2 none coins1 none coins2_1 " +
            "none undo none coins1_1 none wild none coins2_1 none none coins2 none coins1_1 none coins1_2 none plus none").Split(' ');
        // The modulo closes the line of 40 prizes into a ring: spin 30 has index 29, so its second
        // bet reads (29 + 11) % 40 = 0, which is coins1_1. Names such as coins1_1 match the slot_
        // columns of LevelRow, where the amounts grow with the entry.
        TableWriter.Write("SlotMachine/Slot_Reward", "spin xbet1 xbet2 xbet3",
            line.Select((reward, spin) => (object[])[spin + 1, reward, line[(spin + 11) % line.Length], line[(spin + 22) % line.Length]]));
        TableWriter.Write("SlotMachine/Slot_Reward_Tutor", "spin xbet1 xbet2 xbet3",
            "coins1_2 undo none coins1 plus none coins2_1 free".Split(' ').Select((reward, spin) => (object[])[spin + 1, reward, reward, reward]));

        // After 32 come 54, 76 and so on. The loop tests the last level before it adds one, and
        // the list ends at exactly 1000 (32 + 44 * 22).
        var levels = new List<int> { 8, 18, 32 };
        while (levels[^1] < 1000) levels.Add(levels[^1] + 22);
        TableWriter.Write("SlotMachine/Slot_Schedule", "id level", levels.Select((level, index) => (object[])[index + 1, level]));
    }

    /// <summary>The eight cards of the collection: prices of their pieces in stars, gifts and sounds.</summary>
    static void WriteCollection()
    {
        (string Sounds, int[] Costs)[] cards =
        [
            ("n_dog n_sack n_jester", [4, 10, 16]),
            ("i_sword i_pentacle i_cup i_staff i_wizard", [14, 16, 18, 20, 22]),
            ("ii_twilight ii_diadem ii_pomegranate ii_book ii_priestess", [20, 21, 22, 23, 24]),
            ("iii_forest iii_star_diadem iii_shield iii_dress iii_empress", [24, 26, 28, 30, 32]),
            ("iv_desert iv_throne iv_crown iv_ram_head iv_emperor", [30, 32, 34, 36, 38]),
            ("v_lilies_roses v_monks v_keys v_tiara v_priest", [36, 38, 40, 42, 44]),
            ("vi_apple vi_tree_of_life vi_tree_of_knowledge vi_man_woman vi_lovers", [42, 44, 46, 48, 50]),
            ("vii_city vii_armor vii_wand vii_horses vii_chariot", [48, 50, 52, 55, 60]),
        ];
        TableWriter.Write("TarotInfo", $"id {TableWriter.Numbered("cost_{0}", 5)} reward5_coins reward5_wild reward5_extra reward5_free reward5_undo {TableWriter.Numbered("reward{0}", 4)} {TableWriter.Numbered("sound_{0}", 5)}",
            cards.Select((card, place) =>
            {
                var (entry, pieces) = (OfPlace[place], card.Costs.Length);
                var last = Nice(entry * 2.5, 50); // the label of the last piece shows what the whole card pays
                // The first card has three pieces, so zeros fill its other columns. TarotCards
                // counts the costs above zero to know when a card is complete.
                var costs = Enumerable.Range(0, 5).Select(piece => (object)(piece < pieces ? card.Costs[piece] : 0));
                // A card of five pieces fills all four columns with small gifts, and its last sum
                // stands only in reward5_coins. The first card, at an entry of 350, gets 100, 120,
                // 900 and 0.
                var gifts = Enumerable.Range(0, 4).Select(piece => (object)(piece < pieces - 1 ? Nice(entry * (.3 + .05 * piece), 10) : piece == pieces - 1 ? last : 0));
                var sounds = card.Sounds.Split(' ').Select(sound => (object)("taro_" + sound)).Concat(Enumerable.Repeat((object)"", 5)).Take(5);
                // The cells must keep the order of the header. Integer division raises the
                // boosters in steps: free goes from 1 to 2 at the fourth card and to 3 at the
                // seventh.
                return (object[])["", .. costs, last, 1 + place / 4, 1 + place / 4, 1 + place / 3, 2, .. gifts, .. sounds];
            }));
    }
}
