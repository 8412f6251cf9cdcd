// Small orders that many rules give: sounds, counters, boosters, reports.
public abstract partial class ScreenOrders
{
    /// <summary>
    /// Only files a record under card_id; the wait travels with it, so the caller goes on at once
    /// and must not count on the sound having started.
    /// </summary>
    public void CreateSoundEvent(float tmwait, WwiseName name, bool is_single, float value, int card_id)
    {
        var view = AddView<SoundEventView>(card_id);
        view.name = name;
        view.tmwait = tmwait;
        view.value = value;
        view.is_single = is_single;
    }

    /// <summary>
    /// The short form for a sound with is_single false and value 0. With three arguments the last
    /// one is the card: CreateSoundEvent(tmwait, WwiseName.coins_to_chest, -1) means no card, not a
    /// value of -1.
    /// </summary>
    public void CreateSoundEvent(float tmwait, WwiseName name, int card_id) => CreateSoundEvent(tmwait, name, false, 0, card_id);

    /// <summary>
    /// Takes the names before tmwait, the other way round from CreateSoundEvent. Nothing here looks
    /// for a loop that the card already has, so a second call files a second record.
    /// </summary>
    public void CreateSoundLoopEvent(WwiseName start_name, WwiseName stop_name, float tmwait, int card_id)
    {
        var view = AddView<SoundLoopEventView>(card_id);
        view.start_name = start_name;
        view.stop_name = stop_name;
        view.tmwait = tmwait;
    }

    /// <summary>
    /// Card and start name must both match those given at the start; the stop name isn't compared.
    /// Loops of the same card under another start name go on.
    /// </summary>
    public void ClearSoundLoopEvent(WwiseName start_name, int card_id) =>
        RemoveViews<SoundLoopEventView>(loop => loop.card_id == card_id && loop.start_name == start_name);

    /// <summary>
    /// Filed under -1, so clearing the views of a card doesn't take the vibration with it.
    /// </summary>
    public void CreateVibration(VibrationType name, float tm_wait)
    {
        var view = AddView<VibrationEventView>(-1);
        view.name = name;
        view.tmwait = tm_wait;
    }

    public void CreateConsoleCoinsView(int value, float tmwait)
    {
        // With no listener on LogTrace the call is skipped whole, and the text isn't even put
        // together.
        LogTrace?.Invoke($"coins problem: create console coins view value={value}");
        var view = AddView<ConsoleCoinsChainView>(-1);
        view.value = value;
        view.tmwait = tmwait;
    }

    public void CreateConsoleChipsView(int value, float tmwait)
    {
        var view = AddView<ConsoleChipsChainView>(-1);
        view.value = value;
        view.tmwait = tmwait;
    }

    /// <summary>
    /// The caller chooses only the wait; the move time is fixed at 1.2, the same as for the star
    /// that is taken back.
    /// </summary>
    public void CreateConsoleStarView(int value, float tmwait)
    {
        var view = AddView<ConsoleStarChainView>(-1);
        view.value = value;
        view.tmwait = tmwait;
        view.tmmove = 1.2f;
    }

    public void CreateConsoleUndoStarView(int value, float tmwait)
    {
        var view = AddView<ConsoleUndoStarChainView>(-1);
        view.value = value;
        view.tmwait = tmwait;
        view.tmmove = 1.2f;
    }

    /// <summary>
    /// Clears what an undo left for the same point before it files the new flight; otherwise a move
    /// played again right after its undo would have both on their way at once.
    /// </summary>
    public void CreateConsolePerkView(CardModifier type, int combo_count, int point_count, int value, float tmwait)
    {
        ClearPerkUndo(combo_count, point_count);
        var view = AddView<ConsolePerkChainView>(-1);
        view.mod_type = type;
        view.combo_count = combo_count;
        view.point_count = point_count;
        view.value = value;
        view.tmwait = tmwait;
        view.tmmove = 1.2f;
    }

    /// <summary>
    /// The sign isn't compared, only the place: for combo_count 6 and point_count 2 both kinds of
    /// undo record at (6, 2) go, while those at (6, 3) or (5, 2) stay.
    /// </summary>
    void ClearPerkUndo(int combo_count, int point_count)
    {
        RemoveViews<ConsoleUndoPerkChainView>(flight => flight.combo_count == combo_count && flight.point_count == point_count);
        RemoveViews<ConsoleUndoPerkChainCountView>(count => count.combo_count == combo_count && count.point_count == point_count);
    }

    /// <summary>
    /// Files the flight back and nothing else. The forward flight for the same point stays in its
    /// table until CreateConsoleUndoPerkCountView takes it out.
    /// </summary>
    public void CreateConsoleUndoPerkView(CardModifier type, int combo_count, int point_count, int value, float tmwait)
    {
        var view = AddView<ConsoleUndoPerkChainView>(-1);
        view.mod_type = type;
        view.combo_count = combo_count;
        view.point_count = point_count;
        view.value = value;
        view.tmwait = tmwait;
        view.tmmove = .8f;
    }

    public void CreateConsoleUndoPerkCountView(CardModifier type, int combo_count, int point_count, int value, float tmwait)
    {
        LogTrace?.Invoke($"chest value problem: clear perk chain combo_count={combo_count}, point_count={point_count}");
        // AddViewTable makes the table if there is none yet, so no null check is needed and the
        // loop just doesn't run.
        var flights = AddViewTable<ConsolePerkChainView>();
        // Goes from the end because RemoveAt changes the table on the way: the slots still to be
        // visited lie below the one that is removed.
        for (var i = flights.Count - 1; i >= 0; i--)
        {
            var flight = flights.Items[i];
            LogTrace?.Invoke($"chest value problem: clear perk chain combo_count={flight.combo_count}, point_count={flight.point_count}-->");
            // another row of this length may have had another sign there
            if (flight.mod_type != type || flight.combo_count != combo_count || flight.point_count != point_count) continue;
            LogTrace?.Invoke($"chest value problem: clear perk chain combo_count={combo_count}, point_count={point_count} -->success");
            // No break here: if several flights match, the loop takes them all.
            RemoveAt(flights, i);
        }

        // Filed even if no flight matched, since the forward flight may have ended before the
        // undo.
        var view = AddView<ConsoleUndoPerkChainCountView>(-1);
        view.mod_type = type;
        view.combo_count = combo_count;
        view.point_count = point_count;
        view.value = value;
        view.tmwait = tmwait;
    }

    /// <summary>
    /// Carries combo_id besides the place in the row, but no value, and it leaves the undo records
    /// of that place alone.
    /// </summary>
    public void CreateConsolePerkEnableView(CardModifier type, int combo_id, int combo_count, int point_count, float tmwait)
    {
        var view = AddView<ComboPerkPointView>(-1);
        view.combo_id = combo_id;
        view.mod_type = type;
        view.combo_count = combo_count;
        view.point_count = point_count;
        view.tmwait = tmwait;
    }

    public void CreateConsoleChest(float tmwait) => AddView<ConsoleChestAnimView>(-1).tmwait = tmwait;

    /// <summary>
    /// The place comes as x and y, not through a card, so the record has card_id -1 and z stays 0.
    /// </summary>
    public void CreateCoinsCountView(float x, float y, int coins)
    {
        var view = AddView<CardCoinsView>(-1);
        view.coins = coins;
        view.pos = new(x, y, 0);
    }

    public void CreateCoinsAnalytic(int count, CoinsAnalyticView.CoinsType type)
    {
        var view = AddView<CoinsAnalyticView>(-1);
        view.coins = count;
        view.coins_type = type;
    }

    /// <summary>
    /// Here card is a kind of card and not one lying on the field, which is why the record is filed
    /// under -1.
    /// </summary>
    public void CreateCardAnalytic(int count, CardType card)
    {
        var view = AddView<CardAnalyticView>(-1);
        view.card = card;
        view.count = count;
    }

    public void CreateComboFUAnalytic(int combo, int step, int wild_count)
    {
        var view = AddView<ComboAnalyticView>(-1);
        view.combo = combo;
        view.step = step;
        view.wild_count = wild_count;
    }

    /// <summary>
    /// Twin of CreateComboFUAnalytic with a record type of its own: it reports field_card_count
    /// where the other reports wild_count.
    /// </summary>
    public void CreateComboWildAnalytic(int combo, int step, int field_card_count)
    {
        var view = AddView<ComboWildAnalyticView>(-1);
        view.combo = combo;
        view.step = step;
        view.field_card_count = field_card_count;
    }
}
