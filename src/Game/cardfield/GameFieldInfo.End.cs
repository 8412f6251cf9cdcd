// A level ends when the field is empty and everything has been shown, when a bomb goes off, or when the player leaves.
public sealed partial class GameFieldInfo
{
    /// <summary>Once a frame.</summary>
    public void OnUpdate(float dt)
    {
        _ = dt; // the records carry the times, and the screen counts them
        CreateGameComplete();
        StartBaloonSleepAnimation();
    }

    public bool IsGameComplete() => IsAnyView<GameCompleteView>();

    public bool IsCompleteViewExists() => IsGameComplete();

    public bool IsCardFallExists() => IsAnyView<CardFallView>();

    public bool IsMoveToScoreExists(int card_id) => IsViewExists<MoveToScoreView>(card_id);

    /// <summary>
    /// Also looks into the level as it was loaded, so the answer stays true after the chips cards
    /// have been played. Without a loaded level only chips_count decides.
    /// </summary>
    public bool IsChipsExists() =>
        chips_count > 0 || originaldata != null && Array.Exists(originaldata.carr, card => card.m == CardModifier.chips);

    public bool IsEditorLevel() => is_editor;

    void CreateGameComplete()
    {
        // Asked in each frame, but the win is made once: the GameCompleteView added below makes
        // IsGameComplete true from then on.
        if (IsGameFieldCardExists() || IsGameComplete() || IsRewardOnItsWay()) return;

        // Comes first because the number of cards paid out goes into the record below.
        var deck = CreateDeckToCoins();
        CreatePiggiBank();
        CreateHideBaloonTipsOnClose();
        var view = AddView<GameCompleteView>(-1);
        view.state = GameCompleteState.startwin;
        view.deck_end_count = deck;
        view.tmwait = 0.35f;
        view.curtmwait = view.tmmove = view.curtmmove = 0;
        view.isend_game_blur_hide = view.show_piggi_bank = false;
    }

    /// <summary>
    /// While one of these records exists, the win is put off to a later frame. A new kind of flying
    /// reward must be added here, or the level could end before it has arrived.
    /// </summary>
    bool IsRewardOnItsWay() =>
        IsAnyView<ShowPlusCardView>() || IsAnyView<ShowWildCardView>() || IsAnyView<ShowJackpotCardView>()
        || IsAnyView<AddComboDeckCardView>() || IsAnyView<MoveMoonBreakView>() || IsAnyView<MoveSunBreakView>()
        || IsAnyView<MoveChipsBreakCard>() || IsAnyView<MoveCoinsBreakCard>() || IsAnyView<CoinsMoveComboView>()
        || IsAnyView<ChipsMoveComboView>() || IsAnyView<ConsoleStarChainView>();

    /// <summary>The player gives up.</summary>
    public void CreateGameLose()
    {
        CompleteTips();
        // Also makes the record of the loss, through CreateGameLose(2). On an empty field, or when
        // the level is already over, it does nothing.
        CreateCardFall();
        ClearViewTable<ConsoleStarChainView>();
    }

    public void CreateGameLose(float tmwait)
    {
        // An empty field is a win, and a level that has ended keeps its first result, so a loss
        // can't overwrite a win.
        if (!IsGameFieldCardExists() || IsGameComplete()) return;
        var view = AddView<GameCompleteView>(-1);
        view.state = GameCompleteState.startlose;
        view.deck_end_count = 0;
        view.tmwait = tmwait;
        view.curtmwait = view.tmmove = view.curtmmove = 0;
        view.isend_game_blur_hide = view.show_piggi_bank = false;
    }

    void CreateCardFall()
    {
        if (!IsGameFieldCardExists() || IsGameComplete()) return;

        tmp_card_arr.Clear();
        // The same cards go into a second list, so that sorting leaves the order of cardarr alone.
        foreach (var card in cardarr.Items) tmp_card_arr.AddItem(card);
        tmp_card_arr.Sort(SortCardPosByY.Instance);
        var wait = 0f;
        for (var i = 0; i < tmp_card_arr.Count; i++)
        {
            var card = tmp_card_arr.Items[i];
            if (IsFieldCard(card))
            {
                // Only field cards lengthen the wait: the first falls at 0, the second at 0.05,
                // the twenty-first at 1.
                DropCard(card, wait);
                wait += 0.05f;
            }
            else
            {
                // Cards outside the field don't fall. They are raised by 20 in the card itself,
                // and the record then passes the new depth on.
                card.depth += 20;
                ViewCardDepth(card);
            }
        }
        CreateSoundLoopEvent(WwiseName.bomb_falling_cards, WwiseName.bomb_falling_cards_stop, 0, -1);
        CreateGameLose(2);
    }

    void DropCard(Cell card, float wait)
    {
        // A card still face down may have no rank or suit yet, and both must be there before the
        // record copies them. The dice are the field's own, so another draw here, or another
        // order, changes what a seed gives.
        CreateRandomForCard(card);
        var sideways = random.Range(2) == 0;
        var view = AddView<CardFallView>(card.card_id);
        view.init_card = card.card;
        view.init_suit = card.suit;
        view.init_angle = card.angle;
        view.init_up = view.cur_up = card.is_up;
        view.depth = card.depth;
        view.tmwait = wait;
        view.curtmwait = view.curtmmove = view.cur_angle = 0;
        // Exactly one axis is 1, so a card turns about x or y and never about both.
        view.x_axis = sideways ? 1 : 0;
        view.y_axis = sideways ? 0 : 1;
        view.dir = random.Range(2) == 0 ? 1 : -1;
        view.speed = random.Range(40f, 80f);
        view.angle_speed = random.Range(2) == 0 ? 120 : 240;
    }

    /// <summary>What is left of the stock turns into coins, each card into more than the last. Returns their number.</summary>
    int CreateDeckToCoins()
    {
        var deck = GetDeckSortArrDown();
        var (count, coins) = (0, 0);
        foreach (var card in deck.Items)
        {
            // A card that is already on its way to the score isn't paid twice, and it doesn't
            // raise the count either.
            if (IsMoveToScoreExists(card.card_id)) continue;
            // With coins_deck_card 10 and coins_deck_card_add 5, three cards would give 10, 15 and
            // 20, together 45. They would set off at 1.5, 1.85 and 2.2.
            var value = coins_deck_card + count * coins_deck_card_add;
            var view = AddView<MoveToScoreView>(card.card_id);
            view.card = card.card;
            view.x = card.x;
            view.y = card.y;
            view.depth = card.depth;
            view.tmwait = 1.5f + 0.35f * count;
            view.tmmove = 1;
            view.curtmwait = view.curtmmove = 0;
            view.coins_count = value;
            CreateConsoleCoinsView(value, view.tmwait);
            coins += value;
            count++;
        }
        LogTrace?.Invoke($"end deck card count={count}, coins={coins}");
        // The player gets the whole sum at once, whatever the records still have to show. With no
        // cards left nothing is booked, but the two totals below are still set to 0.
        if (count > 0) ChangeUserCoinsCount(coins, CoinsAnalyticView.CoinsType.deck_card);
        user_deck_end_coins = coins;
        user_deck_end_card = count;
        return count;
    }
}
