// A level ends when the field is empty and everything has been shown, when a bomb goes off, or when the player leaves.
public sealed partial class GameFieldInfo
{
    /// <summary>Once a frame.</summary>
    public void OnUpdate(float dt)
    {
        _ = dt; // the orders carry the times, and the screen counts them
        CreateGameComplete();
        tips.StartBaloonSleepAnimation();
    }

    /// <summary>The last card has left the field. Whatever is still on its way changes nothing any more: all that the level pays is known.</summary>
    public bool IsWon { get; private set; }

    /// <summary>The player has given up, or a bomb went off.</summary>
    public bool IsLost { get; private set; }

    public bool IsGameComplete() => IsAnyView<GameCompleteView>();

    public bool IsCompleteViewExists() => IsGameComplete();

    public bool IsCardFallExists() => IsAnyView<CardFallView>();

    public bool IsMoveToScoreExists(int cardId) => IsViewExists<MoveToScoreView>(cardId);

    public bool IsChipsExists() =>
        config.chips_count > 0 || originalData is not null && Array.Exists(originalData.carr, card => card.m == CardModifier.chips);

    public bool IsEditorLevel() => config.is_editor;

    internal void CreateGameComplete()
    {
        if (IsGameComplete() || IsGameFieldCardExists()) return;
        if (!IsWon) Win();
        if (IsRewardOnItsWay()) return;

        var deck = CreateDeckToCoins();
        CreatePiggiBank();
        tips.CreateHideBaloonTipsOnClose();
        var view = AddView<GameCompleteView>(-1);
        view.state = GameCompleteState.startwin;
        view.deck_end_count = deck;
        view.tmwait = .35f;
    }

    void Win()
    {
        IsWon = true;
        undo.Bar(); // a win can't be taken back
        userDeckEndCard = GetDeckCardCount();
        foreach (var show in AddViewTable<ShowPlusCardView>().Items)
            if (show.HoldsCards) userDeckEndCard += show.create_card_arr.Length;
        for (var i = 0; i < userDeckEndCard; i++) userDeckEndCoins += GetDeckCardCoins(i);
        if (userDeckEndCard > 0) ChangeUserCoinsCount(userDeckEndCoins, CoinsAnalyticView.CoinsType.deck_card);
        LogTrace?.Invoke($"end deck card count={userDeckEndCard}, coins={userDeckEndCoins}");
    }

    /// <summary>What is left of the stock pays, each card more than the last.</summary>
    int GetDeckCardCoins(int index) => config.coins_deck_card + index * config.coins_deck_card_add;

    bool IsRewardOnItsWay() =>
        IsAnyView<ShowPlusCardView>() || IsAnyView<ShowWildCardView>() || IsJackpotShown()
        || IsAnyView<AddComboDeckCardView>() || IsAnyView<MoveMoonBreakView>() || IsAnyView<MoveSunBreakView>()
        || IsAnyView<MoveChipsBreakCard>() || IsAnyView<MoveCoinsBreakCard>() || IsAnyView<CoinsMoveComboView>()
        || IsAnyView<ChipsMoveComboView>() || IsAnyView<ConsoleStarChainView>();

    /// <summary>The end of a level waits for a jackpot's show, but not for its last sparks.</summary>
    public bool IsJackpotShown()
    {
        foreach (var show in AddViewTable<ShowJackpotCardView>().Items)
            if (show.state != ShowJackpotCardView.Fading) return true;
        return false;
    }

    /// <summary>The player gives up.</summary>
    public void CreateGameLose()
    {
        tips.CompleteTips();
        CreateCardFall();
        ClearViewTable<ConsoleStarChainView>();
    }

    public void CreateGameLose(float tmWait)
    {
        if (!IsGameFieldCardExists() || IsGameComplete()) return;
        IsLost = true;
        var view = AddView<GameCompleteView>(-1);
        view.state = GameCompleteState.startlose;
        view.tmwait = tmWait;
    }

    void CreateCardFall()
    {
        if (!IsGameFieldCardExists() || IsGameComplete()) return;

        tmpCardArr.Clear();
        foreach (var card in cardArr.Items) tmpCardArr.AddItem(card);
        tmpCardArr.Sort(SortCardPosByY.Instance);
        var wait = 0f;
        for (var i = 0; i < tmpCardArr.Count; i++)
        {
            var card = tmpCardArr.Items[i];
            if (IsFieldCard(card))
            {
                DropCard(card, wait);
                wait += .05f;
            }
            else
            {
                card.depth += 20;
                ViewCardDepth(card);
            }
        }
        CreateSoundLoopEvent(WwiseName.bomb_falling_cards, WwiseName.bomb_falling_cards_stop, 0, -1);
        CreateGameLose(2);
    }

    void DropCard(Cell card, float wait)
    {
        dealer.CreateRandomForCard(card);
        var sideways = random.Range(2) == 0;
        var view = AddView<CardFallView>(card.card_id);
        view.init_card = card.card;
        view.init_suit = card.suit;
        view.init_angle = card.angle;
        view.init_up = view.cur_up = card.is_up;
        view.depth = card.depth;
        view.tmwait = wait;
        view.x_axis = sideways ? 1 : 0;
        view.y_axis = sideways ? 0 : 1;
        view.dir = random.Range(2) == 0 ? 1 : -1;
        view.speed = random.Range(40f, 80f);
        view.angle_speed = random.Range(2) == 0 ? 120 : 240;
    }

    /// <summary>Shows how the stock turns into coins. Returns the number of its cards.</summary>
    int CreateDeckToCoins()
    {
        var deck = GetDeckSortArrDown();
        var count = 0;
        foreach (var card in deck.Items)
        {
            if (IsMoveToScoreExists(card.card_id)) continue;
            var value = GetDeckCardCoins(count);
            var view = AddView<MoveToScoreView>(card.card_id);
            view.card = card.card;
            view.x = card.x;
            view.y = card.y;
            view.depth = card.depth;
            view.tmwait = 1.5f + .35f * count;
            view.tmmove = 1;
            view.coins_count = value;
            CreateConsoleCoinsView(value, view.tmwait);
            count++;
        }
        return count;
    }
}
