// Small orders that many rules give: sounds, counters, boosters, reports.
public abstract partial class ScreenOrders
{
    public void CreateSoundEvent(float tmWait, WwiseName name, bool isSingle, float value, int cardId)
    {
        var view = AddView<SoundEventView>(cardId);
        view.name = name;
        view.tmwait = tmWait;
        view.value = value;
        view.is_single = isSingle;
    }

    public void CreateSoundEvent(float tmWait, WwiseName name, int cardId) => CreateSoundEvent(tmWait, name, false, 0, cardId);

    public void CreateSoundLoopEvent(WwiseName startName, WwiseName stopName, float tmWait, int cardId)
    {
        var view = AddView<SoundLoopEventView>(cardId);
        view.start_name = startName;
        view.stop_name = stopName;
        view.tmwait = tmWait;
    }

    public void ClearSoundLoopEvent(WwiseName startName, int cardId) =>
        RemoveViews<SoundLoopEventView>(loop => loop.card_id == cardId && loop.start_name == startName);

    public void CreateVibration(VibrationType name, float tmWait)
    {
        var view = AddView<VibrationEventView>(-1);
        view.name = name;
        view.tmwait = tmWait;
    }

    public void CreateConsoleCoinsView(int value, float tmWait)
    {
        LogTrace?.Invoke($"coins problem: create console coins view value={value}");
        var view = AddView<ConsoleCoinsChainView>(-1);
        view.value = value;
        view.tmwait = tmWait;
    }

    public void CreateConsoleChipsView(int value, float tmWait)
    {
        var view = AddView<ConsoleChipsChainView>(-1);
        view.value = value;
        view.tmwait = tmWait;
    }

    public void CreateConsoleStarView(int value, float tmWait)
    {
        var view = AddView<ConsoleStarChainView>(-1);
        view.value = value;
        view.tmwait = tmWait;
        view.tmmove = 1.2f;
    }

    public void CreateConsoleUndoStarView(int value, float tmWait)
    {
        var view = AddView<ConsoleUndoStarChainView>(-1);
        view.value = value;
        view.tmwait = tmWait;
        view.tmmove = 1.2f;
    }

    public void CreateConsolePerkView(CardModifier type, int comboCount, int pointCount, int value, float tmWait)
    {
        ClearPerkUndo(comboCount, pointCount);
        var view = AddView<ConsolePerkChainView>(-1);
        view.mod_type = type;
        view.combo_count = comboCount;
        view.point_count = pointCount;
        view.value = value;
        view.tmwait = tmWait;
        view.tmmove = 1.2f;
    }

    void ClearPerkUndo(int comboCount, int pointCount)
    {
        RemoveViews<ConsoleUndoPerkChainView>(flight => flight.combo_count == comboCount && flight.point_count == pointCount);
        RemoveViews<ConsoleUndoPerkChainCountView>(count => count.combo_count == comboCount && count.point_count == pointCount);
    }

    public void CreateConsoleUndoPerkView(CardModifier type, int comboCount, int pointCount, int value, float tmWait)
    {
        var view = AddView<ConsoleUndoPerkChainView>(-1);
        view.mod_type = type;
        view.combo_count = comboCount;
        view.point_count = pointCount;
        view.value = value;
        view.tmwait = tmWait;
        view.tmmove = .8f;
    }

    public void CreateConsoleUndoPerkCountView(CardModifier type, int comboCount, int pointCount, int value, float tmWait)
    {
        LogTrace?.Invoke($"chest value problem: clear perk chain combo_count={comboCount}, point_count={pointCount}");
        var flights = AddViewTable<ConsolePerkChainView>();
        for (var i = flights.Count - 1; i >= 0; i--)
        {
            var flight = flights.Items[i];
            LogTrace?.Invoke($"chest value problem: clear perk chain combo_count={flight.combo_count}, point_count={flight.point_count}-->");
            if (flight.combo_count != comboCount || flight.point_count != pointCount) continue;
            LogTrace?.Invoke($"chest value problem: clear perk chain combo_count={comboCount}, point_count={pointCount} -->success");
            RemoveAt(flights, i);
            break; // one from an earlier row of this length flies on
        }

        var view = AddView<ConsoleUndoPerkChainCountView>(-1);
        view.mod_type = type;
        view.combo_count = comboCount;
        view.point_count = pointCount;
        view.value = value;
        view.tmwait = tmWait;
    }

    public void CreateConsolePerkEnableView(CardModifier type, int comboId, int comboCount, int pointCount, float tmWait)
    {
        var view = AddView<ComboPerkPointView>(-1);
        view.combo_id = comboId;
        view.mod_type = type;
        view.combo_count = comboCount;
        view.point_count = pointCount;
        view.tmwait = tmWait;
    }

    public void CreateConsoleChest(float tmWait) => AddView<ConsoleChestAnimView>(-1).tmwait = tmWait;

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

    public void CreateCardAnalytic(int count, CardType card)
    {
        var view = AddView<CardAnalyticView>(-1);
        view.card = card;
        view.count = count;
    }

    public void CreateComboFUAnalytic(int combo, int step, int wildCount)
    {
        var view = AddView<ComboAnalyticView>(-1);
        view.combo = combo;
        view.step = step;
        view.wild_count = wildCount;
    }

    public void CreateComboWildAnalytic(int combo, int step, int fieldCardCount)
    {
        var view = AddView<ComboWildAnalyticView>(-1);
        view.combo = combo;
        view.step = step;
        view.field_card_count = fieldCardCount;
    }
}
