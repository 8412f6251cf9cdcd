/*
 * Builds the rules a field is played with from a level's table row and from the constants and
 * player progress held by dataMgr. The game, TLE and editor builders all start with CreateConfig
 * for the prices. They then copy the row's rewards with SetRewards, except in the game's levels 1
 * to 3, and set their own switches last, so later assignments override earlier ones.
 * ResetGameStartOnRestart instead changes the config that a field already has.
 */
namespace Korva.Utilites;

/// <summary>What a level offers beyond its layout: prices, boosters, combos and the rewards that are laid on its cards.</summary>
public sealed partial class MatchMgr
{
    /// <summary>
    /// With 0 to 3 wins GetSalonPerks returns an empty list; from the fourth win on it may return
    /// marks.
    /// </summary>
    const int WinsBeforePerks = 4;

    public GameFieldInfo.Config GetGameConfig(LevelInfo levelInfo)
    {
        CDebug.Log($"wild problem:  GetGameConfig 1014 ={dataMgr.IsCustomTipsComplete(LessonId.Wild)} ");
        var config = CreateConfig(levelInfo);
        var first = levelInfo.level_num;
        // This value lasts only for levels 1 to 3: undo is off in 1 and 2 and on in 3. Other
        // levels overwrite it with true below.
        config.undo_enabled = first > 2;
        // These levels return before SetRewards, so the row's jackpots, wilds and other card
        // rewards don't reach them, and their perk list stays empty.
        if (first is 1 or 2 or 3)
        {
            // && binds before ||, so level 3 gets combos of 4 and 5 cards, level 2 gets them only
            // under tutorial logic 1, and level 1 has none.
            config.combo_len = first == 3 || first == 2 && dataMgr.GetTutorialLogic() == 1 ? GetEditDefaultCombo() : [];
            config.undo_tips_enabled = first == 3 && !dataMgr.IsCustomTipsActive(LessonId.Undo);
            config.undo_tips_enabled_infinity = first == 3;
            return config;
        }
        SetRewards(ref config, levelInfo);
        config.perk_proportion_arr = GetSalonPerks();
        config.wild_enabled = dataMgr.IsCustomTipsComplete(LessonId.Wild);
        config.undo_enabled = config.extra_enabled = true;
        config.undo_tips_enabled = !dataMgr.IsCustomTipsActive(LessonId.Undo);
        return config;
    }

    /// <summary>
    /// Gives level numbers 1 to 3 no special treatment, asks for no salon marks, and replaces the
    /// row's fuu with 0.
    /// </summary>
    public GameFieldInfo.Config GetTLEGameConfig(LevelInfo levelInfo)
    {
        var config = CreateConfig(levelInfo);
        SetRewards(ref config, levelInfo);
        config.wild_enabled = dataMgr.IsCustomTipsComplete(LessonId.Wild);
        config.undo_enabled = config.extra_enabled = true;
        config.undo_tips_enabled = !dataMgr.IsCustomTipsActive(LessonId.Undo);
        config.fuu = 0;
        return config;
    }

    public GameFieldInfo.Config GetEditorGameConfig(LevelInfo levelInfo)
    {
        var config = CreateConfig(levelInfo);
        SetRewards(ref config, levelInfo);
        // SetEditorConfig passes a row that holds only a number, a star limit and combos, so the
        // modifier and the jackpot prices have to be set here, after CreateConfig has copied the
        // row's.
        config.coins_modifier = 10;
        config.coins_level_reward = 0;
        config.coins_combo_jackpot_gold = config.coins_jackpot_1 = dataMgr.GetLevelJackpot_1_Cost();
        config.coins_jackpot_2 = dataMgr.GetLevelJackpot_2_Cost();
        config.coins_jackpot_3 = dataMgr.GetLevelJackpot_3_Cost();
        config.wild_enabled = config.undo_enabled = config.extra_enabled = true;
        config.fuu = 0;
        config.start_index = 2;
        return config;
    }

    /// <summary>A restarted field gets no second set of jackpot, wild, plus and chips cards.</summary>
    public void ResetGameStartOnRestart(GameComponent gs)
    {
        gs.ClearCounters();
        var config = gs.fieldinfo.GetConfig();
        // The coins count, star limit and combos stay as they were.
        config.jackpot_size = config.wild_count = config.plus_count = config.chips_count = 0;
        gs.fieldinfo.SetConfig(config);
    }

    public static GameFieldInfo.ComboInfoConfig[] GetEditDefaultCombo() => GetComboInfo([4, 5]);

    public static GameFieldInfo.ComboInfoConfig[] GetComboInfo(int[] comboLen) =>
        Array.ConvertAll(comboLen, static length => new GameFieldInfo.ComboInfoConfig { type = ComboType.star, card_count = length });

    /// <summary>
    /// The reverse of GetComboInfo, except that the combo type is dropped; null gives an empty
    /// array.
    /// </summary>
    public static int[] GetComboLength(GameFieldInfo.ComboInfoConfig[]? combo) => Array.ConvertAll(combo ?? [], static c => c.card_count);

    /// <summary>
    /// The perk list starts empty, so a builder that asks for no marks still hands on a list and
    /// not null.
    /// </summary>
    GameFieldInfo.Config CreateConfig(LevelInfo row) => new()
    {
        score_card = dataMgr.GetConstVal(ConstType.costPileCard),
        score_add_card = dataMgr.GetConstVal(ConstType.costPileCardAdd),
        coins_card = dataMgr.GetConstVal(ConstType.costPileCard),
        coins_add_card = dataMgr.GetConstVal(ConstType.costPileCardAdd),
        coins_deck_card = dataMgr.GetConstVal(ConstType.costSavedCard),
        coins_deck_card_add = dataMgr.GetConstVal(ConstType.costSavedCardAdd),
        coins_combo_add_gold_200 = dataMgr.GetConstVal(ConstType.combo10Coins),
        coins_modifier = row.coins_card_modifier,
        coins_level_reward = row.reward_level,
        coins_combo_jackpot_gold = row.coins_jackpot_1,
        coins_jackpot_1 = row.coins_jackpot_1,
        coins_jackpot_2 = row.coins_jackpot_2,
        coins_jackpot_3 = row.coins_jackpot_3,
        total_level_extra = row.extra_count,
        fuu = row.fuu,
        combo_enabled = true,
        perk_proportion_arr = [],
    };

    static void SetRewards(ref GameFieldInfo.Config config, in LevelInfo row)
    {
        config.jackpot_size = row.jackpot_size;
        config.coins_count = row.coins_count;
        config.wild_count = row.wild_count;
        config.plus_count = row.plus_count;
        config.chips_count = row.chips_count;
        config.star_limit = row.star_limit;
        config.combo_len = row.combo_len;
        config.level_plan = row.level_plan;
    }

    /// <summary>The marks that the next seance in the salon asks for, the rarest first.</summary>
    GameFieldInfo.Config.PerkInfo[] GetSalonPerks()
    {
        if (dataMgr.GetPlayerWin() < WinsBeforePerks || dataMgr.IsPlayerSalonSeanceComplete()) return [];
        if (!dataMgr.TryGetNextSalonSeanceData(out var seance) || seance is null) return [];

        GameFieldInfo.Config.PerkInfo[] perks =
        [
            new() { mod = CardModifier.cups, proportion = seance.cups },
            new() { mod = CardModifier.wands, proportion = seance.wands },
            new() { mod = CardModifier.sword, proportion = seance.swords },
            new() { mod = CardModifier.pentacles, proportion = seance.pentacles },
        ];
        // Sorts by rising proportion: cups 30, wands 10, swords 40 and pentacles 20 come out as
        // wands, pentacles, cups, sword. Equal proportions may come in either order.
        Array.Sort(perks, static (a, b) => a.proportion.CompareTo(b.proportion));
        return perks;
    }
}
