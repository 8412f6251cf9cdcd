// Coins and chips on their way between the cards and the counters.
public abstract partial class ScreenOrders
{
    const float CoinFrameTime = .04f; // seconds for each picture of a turning coin

    /// <summary>
    /// The four flags go unchanged onto all fifteen coins, while start_pos and custom_move keep
    /// their initial values. With k from 0 to 14 the waits run from tmWait to tmWait + .28 s.
    /// </summary>
    internal void CreateComboCoinsView(float tmWait, bool isStartMove = false, bool isStar1Move = false, bool isStar2Move = false, bool isStar3Move = false)
    {
        for (var k = 0; k < 15; k++)
        {
            var coin = AddCoin(tmWait + .02f * k, 1, .15f);
            coin.is_start_move = isStartMove;
            coin.is_star1_move = isStar1Move;
            coin.is_star2_move = isStar2Move;
            coin.is_star3_move = isStar3Move;
        }
        // One sound serves the whole burst, so it stands outside the loop and has the wait of the
        // first coin.
        CreateSoundEvent(tmWait, WwiseName.coins_to_chest, -1);
    }

    /// <summary>The coins of a broken badge, from its place on the screen.</summary>
    public void CreateCoinsModView(float startPosX, float startPosY, float tmWait)
    {
        for (var k = 0; k < 3; k++)
        {
            var coin = AddCoin(tmWait + .1f * k, .8f, .25f);
            coin.start_pos = new(startPosX, startPosY, 0);
            // Combo coins are of the same kind and lie in the same table; this flag marks the
            // coins that bring a start_pos of their own.
            coin.custom_move = true;
        }
        CreateSoundEvent(tmWait, WwiseName.coins_to_chest, -1);
    }

    /// <summary>
    /// Hands back an order that already stands in its table, so the caller sets the rest on that
    /// object. Flags it leaves alone are false, because AddView restores the initial values of a
    /// used order.
    /// </summary>
    CoinsMoveComboView AddCoin(float tmWait, float tmMove, float tmScale)
    {
        var coin = AddView<CoinsMoveComboView>(-1);
        // Each coin takes two draws from the field's seeded random, the index before the scale, so
        // fifteen coins take 30. Another number or order of draws shifts what the field draws
        // afterwards from the same seed.
        coin.coins_index = RandomCoin();
        coin.start_scale = RandomScale();
        coin.tmcoins = CoinFrameTime;
        coin.tmwait = tmWait;
        coin.tmmove = tmMove;
        coin.tmscale = tmScale;
        return coin;
    }

    /// <summary>
    /// A chip goes alone, without a loop or a sound order. Its kind has index instead of
    /// coins_index, so AddCoin can't fill it.
    /// </summary>
    public void CreateChipsModView(float startPosX, float startPosY, float tmWait)
    {
        var chip = AddView<ChipsMoveComboView>(-1);
        chip.index = RandomCoin();
        chip.start_scale = RandomScale();
        chip.start_pos = new(startPosX, startPosY, 0);
        chip.tmcoins = CoinFrameTime;
        chip.tmwait = tmWait;
        chip.tmmove = .8f;
        chip.tmscale = .25f;
    }

    public void CreateComboCoinsWnd(Vector2 startPos, float tmDelay) => CreateBurst(startPos, tmDelay, 25, .05f, .8f);

    /// <summary>The prize of a level without a result window. The coins are quick, since the next level is waiting.</summary>
    public void CreatePrizeCoins(Vector2 startPos) => CreateBurst(startPos, 0f, 12, .02f, .45f);

    /// <summary>
    /// The last wait is tmDelay + tmStep * (coins - 1): 25 coins at .05 end at tmDelay + 1.2 s, 12
    /// coins at .02 at .22 s. The sound is ordered even when coins is 0.
    /// </summary>
    void CreateBurst(Vector2 startPos, float tmDelay, int coins, float tmStep, float tmMove)
    {
        for (var k = 0; k < coins; k++)
        {
            var coin = AddView<CoinsMoveComboWndView>(-1);
            coin.coins_index = RandomCoin();
            var scale = RandomScale();
            coin.start_scale = new(scale.X, scale.Y);
            coin.start_pos = startPos;
            coin.tmcoins = CoinFrameTime;
            coin.tmwait = tmDelay + tmStep * k;
            coin.tmmove = tmMove;
            coin.tmscale = .25f;
        }
        CreateSoundEvent(tmDelay, WwiseName.coins_to_chest, -1);
    }

    public void CreateConsoleCoinsViewWnd(int value, float tmWait) => CreateConsoleCoinsView(value, tmWait);

    /// <summary>
    /// Five coins wait .1 s apart, the last until tmWait + .4, and no sound is ordered. They have a
    /// kind of their own, so removing them by kind leaves won coins in their table.
    /// </summary>
    public void CreateComboCoinsUndoView(float tmWait, bool isStartMove, bool isStar1Move, bool isStar2Move, bool isStar3Move)
    {
        for (var k = 0; k < 5; k++)
        {
            var coin = AddView<CoinsMoveComboUndoView>(-1);
            coin.coins_index = RandomCoin();
            coin.start_scale = RandomScale();
            coin.tmcoins = CoinFrameTime;
            coin.tmwait = tmWait + .1f * k;
            coin.tmmove = .8f;
            coin.tmscale = .25f;
            coin.is_start_move = isStartMove;
            coin.is_star1_move = isStar1Move;
            coin.is_star2_move = isStar2Move;
            coin.is_star3_move = isStar3Move;
        }
    }

    public void CreateComboCoinsUndoWnd(Cell card, float toDeltaPosX, float toDeltaPosY, float tmDelay)
    {
        for (var k = 0; k < 5; k++)
        {
            // These coins bear the card's id instead of -1, so ClearViews for that card takes all
            // five away.
            var coin = AddView<CoinsMoveUndoWndView>(card.card_id);
            coin.coins_index = RandomCoin();
            var scale = RandomScale();
            coin.start_scale = new(scale.X, scale.Y);
            coin.to_pos = new(toDeltaPosX, toDeltaPosY);
            // The card's place is copied now; if the card moves during the delay, these values
            // stay as they are.
            coin.init_x = card.x;
            coin.init_y = card.y;
            coin.init_angle = card.angle;
            coin.tmcoins = CoinFrameTime;
            coin.tmwait = tmDelay + .1f * k;
            coin.tmmove = .8f;
            coin.tmscale = .25f;
        }
    }

    public void CreateConsoleCoinsUndoViewWnd(int value, float tmWait)
    {
        var view = AddView<ConsoleCoinsChainUndoView>(-1);
        view.value = value;
        view.tmwait = tmWait;
    }

    internal void CreateConsoleChipsUndoViewWnd(int value, float tmWait)
    {
        var view = AddView<ConsoleChipsChainUndoView>(-1);
        view.value = value;
        view.tmwait = tmWait;
    }

    internal void CreateComboChipsUndoWnd(Cell card, float toDeltaPosX, float toDeltaPosY, float tmDelay)
    {
        var chip = AddView<ChipsMoveUndoWndView>(card.card_id);
        chip.index = RandomCoin();
        var scale = RandomScale();
        chip.start_scale = new(scale.X, scale.Y);
        chip.to_pos = new(toDeltaPosX, toDeltaPosY);
        chip.init_x = card.x;
        chip.init_y = card.y;
        chip.init_angle = card.angle;
        chip.tmcoins = CoinFrameTime;
        chip.tmwait = tmDelay;
        chip.tmmove = .8f;
        chip.tmscale = .25f;
    }

    int RandomCoin() => random.Range(1, 16);

    Vector3 RandomScale()
    {
        // A single draw serves x and y, which keeps the proportions: .4 gives (.4, .4, 1). Kinds
        // with a flat start_scale drop the z.
        var scale = random.Range(.3f, .5f);
        return new(scale, scale, 1);
    }
}
