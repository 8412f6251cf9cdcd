/// <summary>
/// The combos of a level, one after the other, and what the player has put into the current one. Stars come from
/// here alone, so it also knows how many there are and how many there should be.
/// </summary>
sealed class LevelCombos
{
    const int MostComboCards = 8; // the row on the screen has no more cells
    const int MostStars = 3;

    readonly lPoolInfo<GameFieldInfo.ComboInfo> comboArr = new();
    readonly GameFieldInfo.ComboInfo emptyCombo = new();
    GameFieldInfo.ComboInfoConfig[] comboConfig = [];
    bool comboEnabled;
    int starLimit;

    public int user_star_count;
    public int user_combo_count; // filled so far
    public int user_combo_index;
    public int user_combo_card_count; // cards in the current one
    public int user_combo_wild_card_count;
    public readonly sPoolInfo<SuitType> user_combo_card_suit_table = new();
    public readonly sPoolInfo<CardModifier> user_combo_card_mod_table = new();

    /// <summary>Without a list of its own a level has three stars to win, but nothing counts toward them.</summary>
    public bool IsPlayed => comboEnabled && comboConfig.Length > 0;

    public void SetConfig(in GameFieldInfo.Config config)
    {
        comboConfig = config.combo_len ?? [];
        comboEnabled = config.combo_enabled;
        starLimit = config.star_limit;
    }

    /// <param name="newId">Combos take their ids from the same count as the cards.</param>
    /// <param name="trace">Is told of combos that are too long.</param>
    public void Prepare(Func<int> newId, Action<string>? trace)
    {
        comboArr.Clear();
        if (comboConfig.Length == 0)
        {
            Add(ComboType.star, 3);
            Add(ComboType.star, 5);
            Add(ComboType.star, 8);
        }
        foreach (var combo in comboConfig)
        {
            if (combo.card_count > MostComboCards) trace?.Invoke($"combo error combo count > 8->{combo.card_count}");
            Add(combo.type, Math.Min(combo.card_count, MostComboCards));
        }

        void Add(ComboType type, int cardCount)
        {
            var combo = comboArr.AddItem();
            combo.id = newId();
            combo.type = type;
            combo.card_count = cardCount;
        }
    }

    public void Clear()
    {
        user_star_count = user_combo_count = user_combo_index = 0;
        ClearCards();
    }

    public void ClearCards()
    {
        user_combo_card_count = user_combo_wild_card_count = 0;
        user_combo_card_suit_table.Clear();
        user_combo_card_mod_table.Clear();
    }

    /// <summary>The combo that is being filled, none without combos. After the last one comes the first again.</summary>
    public GameFieldInfo.ComboInfo Current
    {
        get
        {
            if (IsEmpty) return emptyCombo;
            if (user_combo_index >= comboArr.Count) user_combo_index = 0;
            return comboArr.Items[user_combo_index];
        }
    }

    public bool IsEmpty => comboArr.Count == 0;

    /// <summary>Changes the prize of the second combo between cards and a wild card.</summary>
    public void Switch(Func<int> newId)
    {
        if (comboArr.Count > 1)
        {
            var second = comboArr.Items[1];
            second.type = second.type == ComboType.add_card_2 ? ComboType.add_wild_card : ComboType.add_card_2;
        }
        foreach (var combo in comboArr.Items) combo.id = newId();
    }

    public void AddCard(Cell card)
    {
        user_combo_card_suit_table.AddItem(card.suit);
        user_combo_card_mod_table.AddItem(card.modifier);
        user_combo_card_count++;
    }

    /// <summary>
    /// The current combo is full: the next one begins, with a new id. Combos repeat, so it may be the one that was just filled, and the new
    /// id keeps lights that still fly to the old row out of it.
    /// </summary>
    public void Complete(Func<int> newId)
    {
        ClearCards();
        user_combo_index++;
        user_combo_count++;
        Current.id = newId();
    }

    /// <summary>The lengths of the combos that may give a star, one for each star of the level.</summary>
    public int[] GetStarCombos()
    {
        if (starLimit <= 0 || !IsPlayed) return [];

        var lengths = new int[Math.Min(starLimit, MostStars)];
        for (var i = 0; i < lengths.Length && i < comboArr.Count; i++) lengths[i] = comboArr.Items[i].card_count;
        return lengths;
    }

    /// <summary>A run of this length, played now, would give a star too many.</summary>
    public bool IsComboStarLimit(int maxChainLength) =>
        comboConfig.Length > 0 && user_star_count > starLimit && maxChainLength + user_combo_card_count >= Current.card_count - 1;

    /// <summary>The same for a run that begins with the next combo.</summary>
    public bool IsComboNextStarLimit(int maxChainLength) =>
        !IsEmpty && user_star_count >= starLimit && maxChainLength >= Current.card_count - 1;

    /// <summary>Notes the row as it stands, before a move changes it.</summary>
    public void Note(UserActComboInfo act)
    {
        act.combo_id = Current.id;
        act.combo_type = Current.type;
        act.combo_card_count = Current.card_count;
        act.user_combo_card_count = user_combo_card_count;
        act.user_combo_index = user_combo_index;
        act.user_combo_count = user_combo_count;
        Copy(user_combo_card_suit_table, act.suit_arr);
        Copy(user_combo_card_mod_table, act.view_mod_arr);
        Copy(user_combo_card_mod_table, act.add_mod_arr);
    }

    public void Restore(UserActComboInfo act)
    {
        user_combo_index = act.user_combo_index;
        user_combo_count = act.user_combo_count;
        user_combo_card_count = act.user_combo_card_count;
        Current.id = act.combo_id;
        Copy(act.suit_arr, user_combo_card_suit_table);
        Copy(act.view_mod_arr, user_combo_card_mod_table);
    }

    public static void Copy<T>(sPoolInfo<T> from, sPoolInfo<T> to)
    {
        to.Clear();
        foreach (var item in from.Items) to.AddItem(item);
    }
}
