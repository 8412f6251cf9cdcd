// Cards that nobody plays: they act when they turn face up, and leave the field.
public sealed partial class GameFieldInfo
{
    void ComboCardToDec(Cell card, float card_start_x, float card_start_y, float tmwait)
    {
        var kind = card.card;
        if (kind == CardType.wild)
        {
            AddCardActInfo(card, CardActType.destroy_from_field);
            CreateWildCombo(card.card_id, card.angle, card_start_x, card_start_y, false, tmwait);
            CreateCardAnalytic(1, CardType.wild);
            bot_field_wild_card_count++;
        }
        else if (kind is CardType.jackpot or >= CardType.jackpot_1 and <= CardType.jackpot_3)
        {
            AddCardActInfo(card, CardActType.destroy_from_field);
            if (PayCoins(CoinsActType.jekpot_card, card.card_id, GetJackpotCardCoinsCount(kind), CoinsAnalyticView.CoinsType.combo_jackpot, out var coins))
                CreateJackpotCombo(card.card_id, card.angle, coins, card_start_x, card_start_y, false, tmwait);
            else MoveDestroyCardFromDeckOnUndo(card, .35f); // it has paid before an undo: no show for nothing
        }
        else if (CardRules.GetPlusCardCount(kind) is var count and > 0)
        {
            AddCardActInfo(card, CardActType.destroy_from_field);
            GiveStockCards(count, kind, tmwait, card.card_id, card.angle, card_start_x, card_start_y);
        }
        else return;

        RemoveCard(card.card_id);
        ActivateUpFieldCards();
    }

    /// <summary>New cards show themselves in large and fly into the stock. They are reported, counted, and taken back with the move.</summary>
    /// <param name="from_card_id">The card of the field that turns into them. Without one they come from the top, where the combos are.</param>
    void GiveStockCards(int count, CardType kind, float tmwait, int from_card_id = -1, float angle = 0, float x = 0, float y = 0)
    {
        var is_combo = from_card_id < 0;
        var ids = CreateNewCardIdArr(count);
        AddPlusCardActInfo(CreatePlusCardCombo(from_card_id, angle, ids, x, y, is_combo, tmwait), from_card_id, ids, PlusCardActType.combo);
        CreateCardAnalytic(count, kind);
        if (is_combo) bot_combo_card_count += count;
        else bot_field_card_count += count;
    }

    void PairCardAct(Cell card, float tmwait) => CreateSunMoonPair(card, tmwait);

    /// <summary>A sun and a moon that both lie open leave together.</summary>
    bool CreateSunMoonPair(Cell card, float tmwait)
    {
        if (card.wait_act || card.card is not (CardType.sun or CardType.moon)) return false;
        var other = GetCardPair(card.card == CardType.sun ? CardType.moon : CardType.sun, card.x, card.y);
        if (other is null) return false;

        var (sun, moon) = card.card == CardType.sun ? (card, other) : (other, card);
        foreach (var one in (ReadOnlySpan<Cell>)[sun, moon])
        {
            AddCardActInfo(one, CardActType.destroy_from_field);
            one.wait_act = true;
        }
        ShowSunAndMoon(sun, moon, tmwait);
        RemoveCard(sun.card_id);
        RemoveCard(moon.card_id);
        ActivateUpFieldCards();
        return true;
    }

    void ShowSunAndMoon(Cell sun, Cell moon, float tmwait)
    {
        var center = GetFieldCenter();
        var aside = new Vector2(113, 0);

        var moonView = AddView<MoveMoonBreakView>(moon.card_id);
        moonView.from = new(moon.x, moon.y);
        moonView.to = center - aside;
        moonView.center = center;
        moonView.angle = moon.angle;
        moonView.depth = moon.depth;
        moonView.tmwait = tmwait;
        moonView.tmmove = .6f;
        moonView.rabbit_card_id = sun.card_id;

        var sunView = AddView<MoveSunBreakView>(sun.card_id);
        sunView.from = new(sun.x, sun.y);
        sunView.to = center + aside;
        sunView.angle = sun.angle;
        sunView.depth = sun.depth;
        sunView.tmwait = tmwait;
        sunView.tmmove = .6f;
        sunView.rabbit_card_id = moon.card_id;
    }

    public int GetJackpotCardCoinsCount(CardType card) => card switch
    {
        CardType.jackpot or CardType.jackpot_1 => config.coins_jackpot_1,
        CardType.jackpot_2 => config.coins_jackpot_2,
        CardType.jackpot_3 => config.coins_jackpot_3,
        _ => 0,
    };

    internal int[] CreateNewCardIdArr(int card_count)
    {
        var ids = new int[card_count];
        for (var i = 0; i < card_count; i++) ids[i] = NewCardId();
        return ids;
    }

    internal void CreateWildCombo(int field_card_id, float start_angle, float from_x, float from_y, bool move_from_top, float tmwait)
    {
        var wait = GetWaitComboTime() + tmwait;
        var card = AddDecWildCard(CardType.wild, wait);
        AddWildCardActInfo(field_card_id, card.card_id, field_card_id < 0);

        var view = AddView<ShowWildCardView>(card.card_id);
        view.field_card_id = field_card_id;
        view.card = card.card;
        view.start_angle = TurnBack(start_angle, out view.tmstartangle);
        view.tmwaitmove = wait;
        view.from = new(from_x, from_y);
        view.to = new(0, .75f * card_heigth);
        view.card_pos = new(card.x, card.y);
        view.card_depth = card.depth;
        view.move_from_top = move_from_top;
    }

    /// <summary>Shows a plus card. Its cards come into the stock when the show hands them out.</summary>
    internal int CreatePlusCardCombo(int field_card_id, float start_angle, int[] create_card_arr, float from_x, float from_y, bool move_from_top, float tmwait)
    {
        var wait = GetWaitComboTime() + tmwait;
        var id = NewCardId();
        LogTrace?.Invoke($"plus card problem: create id={id}");
        var view = AddView<ShowPlusCardView>(id);
        view.field_card_id = field_card_id;
        view.create_card_arr = create_card_arr;
        view.depth = 150;
        view.start_angle = TurnBack(start_angle, out view.tmstartangle);
        view.tmwaitmove = wait;
        view.from = new(from_x, from_y);
        view.to = new(0, .75f * card_heigth);
        view.move_from_top = move_from_top;
        return id;
    }

    internal void CreateJackpotCombo(int field_card_id, float start_angle, int coins_count, float from_x, float from_y, bool move_from_top, float tmwait)
    {
        var wait = GetWaitComboTime() + tmwait;
        var view = AddView<ShowJackpotCardView>(-1);
        view.field_card_id = field_card_id;
        view.coins_count = coins_count;
        view.start_angle = TurnBack(start_angle, out view.tmstartangle);
        view.tmwaitmove = wait;
        view.from = view.card_pos = new(from_x, from_y);
        view.to = new(0, .75f * card_heigth);
        view.move_from_top = move_from_top;
    }

    /// <summary>A tilted card turns upright on its way; a hair of a tilt needs no time.</summary>
    static float TurnBack(float angle, out float time)
    {
        var tilted = MathF.Abs(angle) > .1f;
        time = tilted ? .5f : 0;
        return tilted ? angle : 0;
    }

    /// <summary>Shows of special cards wait for each other: the seconds until the last one ends, which has waited for those before it.</summary>
    public float GetWaitComboTime()
    {
        var time = 0f;
        foreach (var show in AddViewTable<ShowWildCardView>().Items)
            time = MathF.Max(time, TimeToEnd(show.tmwaitmove, show.curtmwaitmove, show.tmmove, show.curtmmove, usual: 1));
        foreach (var show in AddViewTable<ShowPlusCardView>().Items)
            time = MathF.Max(time, TimeToEnd(show.tmwaitmove, show.curtmwaitmove, show.tmmove, show.curtmmove, usual: 2));
        foreach (var show in AddViewTable<ShowJackpotCardView>().Items)
            time = MathF.Max(time, TimeToEnd(show.tmwaitmove, show.curtmwaitmove, show.tmmove, show.curtmmove, usual: 1.5f));
        return time;
    }

    static float TimeToEnd(float wait, float waited, float move, float moved, float usual) => Left(wait, waited) + (moved > 0 ? Left(move, moved) : usual);

    static float Left(float duration, float passed) => MathF.Max(0, duration - passed);

    /// <summary>With nobody looking everything has been shown at once, and the cards that a show brings are in the stock.</summary>
    public void FinishShows()
    {
        foreach (var show in Views<ShowPlusCardView>())
            if (show.state == 0) AddDecCard(show.field_card_id, show.create_card_arr, CardType.none, 0);
        ClearViewTables();
    }

    public bool IsPlusCardShow()
    {
        foreach (var show in AddViewTable<ShowPlusCardView>().Items)
            if (show.state == 0) return true;
        return false;
    }

    /// <summary>The stock has the card already, but the player still sees it on its way there.</summary>
    public bool IsDeckWaitViewCard(int id) => IsViewExists<AddComboDeckCardView>(id) || IsViewExists<ShowWildCardView>(id);
}
