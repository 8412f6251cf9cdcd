// Runs pay coins, more with each card. Combos count the cards of a run and pay a prize each.
public sealed partial class GameFieldInfo
{
    public bool IsComboEnabled() => config.combo_enabled;

    /// <summary>
    /// Reads the level's own list, so null and empty both give false, although LevelCombos.Prepare
    /// then fills in three star combos.
    /// </summary>
    public bool IsComboExists() => config.combo_len is { Length: > 0 };

    public bool IsStarComboExists() => Array.Exists(config.combo_len ?? [], combo => combo.type == ComboType.star);

    /// <summary>The combo that is being filled.</summary>
    public ComboInfo GetComboInfo() => combos.Current;

    /// <summary>
    /// Without combos the id and the count are -1 and the type is only a filler, so look at the id
    /// before using the type.
    /// </summary>
    public void GetComboInfo(out int comboId, out int cardCount, out ComboType type)
    {
        var combo = combos.Current;
        (comboId, cardCount, type) = combos.IsEmpty ? (-1, -1, ComboType.add_gold_200) : (combo.id, combo.card_count, combo.type);
    }

    /// <summary>Changes the prize of the second combo between cards and a wild card.</summary>
    public void SwitchComboInfo() => combos.Switch(NewCardId);

    /// <summary>
    /// Grows in a straight line with the cards already in the run: with coins_card 10 and
    /// coins_add_card 5, the first card pays 10 and the third 20.
    /// </summary>
    public int GetCoinsChainAdd() => config.coins_card + config.coins_add_card * userChainCount;

    public int GetScoreChainAdd() => config.score_card + config.score_add_card * userChainCount;

    void AddCardChainReward(Cell card, float fieldPosX, float fieldPosY)
    {
        if (PayCoins(CoinsActType.chain, card.card_id, GetCoinsChainAdd(), CoinsAnalyticView.CoinsType.combo_progress, out var coins))
        {
            CreateConsoleCoinsView(coins, HandMoveTime);
            CreateCoinsCountView(fieldPosX, fieldPosY, coins);
        }
        // Raised after the payment, so the first card gets the bare amount, and raised even when
        // PayCoins returns false.
        userChainCount++;
    }

    public void ResetCardChainReward() => userChainCount = 0;

    /// <summary>
    /// Empties only the row being filled; the place in the list, the combos filled and the stars
    /// stay.
    /// </summary>
    public void ResetCardComboCount() => combos.ClearCards();

    void AddCardCombo(Cell card, float cardStartX, float cardStartY, float tmWait)
    {
        if (combos.IsEmpty) return;

        // Held here because Complete moves Current on, while the prize and the analytics still
        // need the combo that was filled.
        var combo = combos.Current;
        // Taken before AddCard changes the row; the modifier of this card is added to the record
        // separately.
        AddComboActInfo(card.card_id, ComboActType.add_field_card).add_mod_arr.AddItem(card.modifier);
        // Must come before the views: they take the raised count as the card's place in the row, 1
        // for the first card.
        combos.AddCard(card);
        CountComboCard(card.suit);
        AddComboPointView(combo, card.suit, cardStartX, cardStartY, tmWait);

        if (combos.user_combo_card_count >= combo.card_count)
        {
            // Complete sets both counts to zero, so they are kept for the analytics.
            var (count, wilds) = (combos.user_combo_card_count, combos.user_combo_wild_card_count);
            // Pays before Complete, which would empty the modifiers that a star prize reads and
            // raise user_combo_count.
            var move = PayCombo(combo, card.card_id, tmWait);
            combos.Complete(NewCardId);
            CountQuest?.Invoke(QuestKey.Series, 1);
            // Follows Complete, so the row it shows is the next combo with no cards in it.
            CreateViewNextCombo(.65f, move, true);
            CreateComboFUAnalytic(combo.card_count, count, wilds);
        }
        // Comes last, so a combo that has just been filled drops the music back to zero.
        ChangeUserComboMusicInstance();
    }

    // Counts with the move, not when its light arrives: a level is booked with its last card, whose light is still flying.
    void CountComboCard(SuitType suit)
    {
        if (CardRules.IsRed(suit)) CountQuest?.Invoke(QuestKey.RedCards, 1);
        else if (CardRules.IsBlack(suit)) CountQuest?.Invoke(QuestKey.BlackCards, 1);
    }

    /// <summary>Returns the seconds until the next combo may slide in.</summary>
    float PayCombo(ComboInfo combo, int cardId, float tmWait)
    {
        // The last card's light flies for half a second, and the prize starts when it lands: a
        // tmWait of .2 gives .7 here and 3 for next.
        var wait = tmWait + .5f;
        var next = wait + 2.3f;
        switch (combo.type)
        {
            case ComboType.add_gold_200:
                // When nothing is paid no views are made, but the caller still completes the
                // combo.
                if (!PayCoins(CoinsActType.combo, combos.user_combo_count, config.coins_combo_add_gold_200, CoinsAnalyticView.CoinsType.combo_200, out var gold)) return 1;
                CreateComboCoinsView(wait);
                CreateConsoleCoinsView(gold, wait + tmWait);
                CreateConsoleChest(wait + 1);
                return wait + 1;
            case ComboType.add_card_2:
                GiveStockCards(2, CardType.plus_2, wait);
                return next;
            case ComboType.add_wild_card:
                CreateWildCombo(-1, 0, 0, 0, true, wait);
                CreateCardAnalytic(1, CardType.wild);
                CreateSoundEvent(wait, WwiseName.combo_get_wild, -1);
                botComboWildCardCount++;
                return next;
            case ComboType.add_jackpot:
                if (!PayCoins(CoinsActType.combo, combos.user_combo_count, config.coins_combo_jackpot_gold, CoinsAnalyticView.CoinsType.combo_jackpot, out var jackpot)) return 1;
                CreateJackpotCombo(-1, 0, jackpot, 0, 0, true, wait);
                CreateSoundEvent(wait, WwiseName.combo_get_jackpot, -1);
                return next;
            case ComboType.star:
                PayStar(combo, cardId, wait);
                return 1;
            default:
                return 1;
        }
    }

    void PayStar(ComboInfo combo, int cardId, float wait)
    {
        LogTrace?.Invoke($"chest value problem: AddCardCombo!!! user_combo_card_mod_table={combos.user_combo_card_mod_table.Count}");
        AddUserStarActInfo(cardId, 1);
        ChangeUserStarCount(1);
        ClearViewTable<ConsoleUndoStarChainView>();
        // Shows the star total, so it has to stay after ChangeUserStarCount.
        CreateConsoleStarView(combos.user_star_count, wait);

        var shown = 0;
        // The place in the row counts all cards, the delay only perks: with perks as second and
        // fourth card, the places are 2 and 4 and the delays 0 and .08.
        for (var i = 0; i < combos.user_combo_card_mod_table.Count; i++)
        {
            var perk = combos.user_combo_card_mod_table[i];
            if (!CardRules.IsPerk(perk)) continue;
            // A reference, so the increment changes the player's own counter.
            ref var count = ref PerkCount(perk);
            count++;
            CreateConsolePerkView(perk, combo.card_count, i + 1, count, wait + .08f * shown++);
        }
        CreateSoundEvent(wait, WwiseName.combo_get_star, -1);
    }

    /// <summary>
    /// Whatever is not cups, wands or sword counts as pentacles, so check with IsPerk first.
    /// </summary>
    ref int PerkCount(CardModifier perk)
    {
        if (perk == CardModifier.cups) return ref userCupsCount;
        if (perk == CardModifier.wands) return ref userWandsCount;
        if (perk == CardModifier.sword) return ref userSwordCount;
        return ref userPentaclesCount;
    }

    /// <summary>Reminds the player of the wild booster when nothing else can bring the last card of a combo.</summary>
    void AddComboWildCardShow()
    {
        if (combos.IsEmpty) return;
        var missing = combos.Current.card_count - combos.user_combo_card_count;
        // Goes on only when one card is missing, the field still has one and no card fits the
        // hand.
        if (missing > 1 || GetFieldCardCount() < missing || IsForHandCardExists()) return;

        var table = AddViewTable<WildCardComboMove>();
        // A reminder that already exists is used again and its clock restarted, so they don't pile
        // up.
        var view = table.Count > 0 ? table.Items[0] : AddView<WildCardComboMove>(-1);
        view.tmwait = 1.5f;
        view.curtmwait = 0;
    }

    /// <summary>The music becomes more intense with the combo.</summary>
    void ChangeUserComboMusicInstance()
    {
        // Each card adds .284, so six give 1.704; from seven on it stays at 2.
        var tension = combos.user_combo_card_count < 7 ? combos.user_combo_card_count * 2 * .142f : 2;
        CreateSoundEvent(0, WwiseName.music_intense, false, tension, -1);
    }

    /// <summary>
    /// Zero and one share the first grade, and an eighth card sounds like the seventh.
    /// </summary>
    public static WwiseName GetSoundMatch(int comboCount) => comboCount switch
    {
        < 2 => WwiseName.combo_grade_1,
        2 => WwiseName.combo_grade_2,
        3 => WwiseName.combo_grade_3,
        4 => WwiseName.combo_grade_4,
        5 => WwiseName.combo_grade_5,
        6 => WwiseName.combo_grade_6,
        _ => WwiseName.combo_grade_7,
    };
}
