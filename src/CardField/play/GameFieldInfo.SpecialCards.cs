// Cards that can't be played: they act when they turn face up, and leave the field.
public sealed partial class GameFieldInfo
{
    void ComboCardToDec(Cell card, float cardStartX, float cardStartY, float tmWait)
    {
        var kind = card.card;
        if (kind == CardType.wild)
        {
            AddCardActInfo(card, CardActType.destroy_from_field);
            CreateWildCombo(card.card_id, card.angle, cardStartX, cardStartY, false, tmWait);
            CreateCardAnalytic(1, CardType.wild);
            botFieldWildCardCount++;
        }
        else if (kind is CardType.jackpot or >= CardType.jackpot_1 and <= CardType.jackpot_3)
        {
            AddCardActInfo(card, CardActType.destroy_from_field);
            if (PayCoins(CoinsActType.jekpot_card, card.card_id, GetJackpotCardCoinsCount(kind), CoinsAnalyticView.CoinsType.combo_jackpot, out var coins))
                CreateJackpotCombo(card.card_id, card.angle, coins, cardStartX, cardStartY, false, tmWait);
            else MoveDestroyCardFromDeckOnUndo(card, .35f); // it paid before an undo, and has no coins to show now
        }
        else if (CardRules.GetPlusCardCount(kind) is var count and > 0)
        {
            AddCardActInfo(card, CardActType.destroy_from_field);
            GiveStockCards(count, kind, tmWait, card.card_id, card.angle, cardStartX, cardStartY);
        }
        else return;

        RemoveCard(card.card_id);
        ActivateUpFieldCards();
    }

    /// <summary>New cards are shown large and fly into the stock. They are reported, counted, and taken back with the move.</summary>
    /// <param name="fromCardId">The card of the field that turns into them. Without one they come from the top, where the combos are.</param>
    void GiveStockCards(int count, CardType kind, float tmWait, int fromCardId = -1, float angle = 0, float x = 0, float y = 0)
    {
        var isCombo = fromCardId < 0;
        var ids = CreateNewCardIdArr(count);
        AddPlusCardActInfo(CreatePlusCardCombo(fromCardId, angle, ids, x, y, isCombo, tmWait), fromCardId, ids, PlusCardActType.combo);
        CreateCardAnalytic(count, kind);
        if (isCombo) botComboCardCount += count;
        else botFieldCardCount += count;
    }

    void PairCardAct(Cell card, float tmWait) => CreateSunMoonPair(card, tmWait);

    /// <summary>A sun and a moon that both lie open leave together.</summary>
    bool CreateSunMoonPair(Cell card, float tmWait)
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
        ShowSunAndMoon(sun, moon, tmWait);
        RemoveCard(sun.card_id);
        RemoveCard(moon.card_id);
        ActivateUpFieldCards();
        return true;
    }

    void ShowSunAndMoon(Cell sun, Cell moon, float tmWait)
    {
        var center = GetFieldCenter();
        var aside = new Vector2(113, 0);

        var moonView = AddView<MoveMoonBreakView>(moon.card_id);
        moonView.from = new(moon.x, moon.y);
        moonView.to = center - aside;
        moonView.center = center;
        moonView.angle = moon.angle;
        moonView.depth = moon.depth;
        moonView.tmwait = tmWait;
        moonView.tmmove = .6f;
        moonView.rabbit_card_id = sun.card_id;

        var sunView = AddView<MoveSunBreakView>(sun.card_id);
        sunView.from = new(sun.x, sun.y);
        sunView.to = center + aside;
        sunView.angle = sun.angle;
        sunView.depth = sun.depth;
        sunView.tmwait = tmWait;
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

    internal int[] CreateNewCardIdArr(int cardCount)
    {
        var ids = new int[cardCount];
        for (var i = 0; i < cardCount; i++) ids[i] = NewCardId();
        return ids;
    }

    internal void CreateWildCombo(int fieldCardId, float startAngle, float fromX, float fromY, bool moveFromTop, float tmWait)
    {
        var wait = GetWaitComboTime() + tmWait;
        var card = AddDecWildCard(CardType.wild, wait);
        AddWildCardActInfo(fieldCardId, card.card_id, fieldCardId < 0);

        var view = AddView<ShowWildCardView>(card.card_id);
        view.field_card_id = fieldCardId;
        view.card = card.card;
        view.start_angle = TurnBack(startAngle, out view.tmstartangle);
        view.tmwaitmove = wait;
        view.from = new(fromX, fromY);
        view.to = new(0, .75f * cardHeight);
        view.card_pos = new(card.x, card.y);
        view.card_depth = card.depth;
        view.move_from_top = moveFromTop;
    }

    /// <summary>Shows a plus card. Its cards come into the stock when the show hands them out.</summary>
    internal int CreatePlusCardCombo(int fieldCardId, float startAngle, int[] createCardArr, float fromX, float fromY, bool moveFromTop, float tmWait)
    {
        var wait = GetWaitComboTime() + tmWait;
        var id = NewCardId();
        LogTrace?.Invoke($"plus card problem: create id={id}");
        var view = AddView<ShowPlusCardView>(id);
        view.field_card_id = fieldCardId;
        view.create_card_arr = createCardArr;
        view.depth = 150;
        view.start_angle = TurnBack(startAngle, out view.tmstartangle);
        view.tmwaitmove = wait;
        view.from = new(fromX, fromY);
        view.to = new(0, .75f * cardHeight);
        view.move_from_top = moveFromTop;
        return id;
    }

    internal void CreateJackpotCombo(int fieldCardId, float startAngle, int coinsCount, float fromX, float fromY, bool moveFromTop, float tmWait)
    {
        var wait = GetWaitComboTime() + tmWait;
        var view = AddView<ShowJackpotCardView>(-1);
        view.field_card_id = fieldCardId;
        view.coins_count = coinsCount;
        view.start_angle = TurnBack(startAngle, out view.tmstartangle);
        view.tmwaitmove = wait;
        view.from = view.card_pos = new(fromX, fromY);
        view.to = new(0, .75f * cardHeight);
        view.move_from_top = moveFromTop;
    }

    /// <summary>A tilted card turns upright on its way; a tilt that nobody would see takes no time.</summary>
    static float TurnBack(float angle, out float time)
    {
        var tilted = MathF.Abs(angle) > .1f;
        time = tilted ? .5f : 0;
        return tilted ? angle : 0;
    }

    /// <summary>Seconds until all running shows have ended: special cards show themselves one after another.</summary>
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

    /// <summary>Ends all animations at once, for games without a screen. Cards that were about to be added go into the stock.</summary>
    public void FinishShows()
    {
        foreach (var show in Views<ShowPlusCardView>())
            if (show.HoldsCards) AddDecCard(show.field_card_id, show.create_card_arr, CardType.none, 0);
        ClearViewTables();
    }

    public bool IsPlusCardShow()
    {
        foreach (var show in AddViewTable<ShowPlusCardView>().Items)
            if (show.HoldsCards) return true;
        return false;
    }

    /// <summary>The stock has the card already, but the player still sees it on its way there.</summary>
    public bool IsDeckWaitViewCard(int id) => IsViewExists<AddComboDeckCardView>(id) || IsViewExists<ShowWildCardView>(id);
}
