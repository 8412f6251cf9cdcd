// Coins and chips on their way between the cards and the counters.
public abstract partial class ScreenOrders
{
    const float CoinFrameTime = .04f; // seconds for each picture of a turning coin

    internal void CreateComboCoinsView(float tmwait, bool is_start_move, bool is_star1_move, bool is_star2_move, bool is_star3_move)
    {
        // Coins leave .02 apart and move for 1: the first starts at tmwait, the last at tmwait +
        // .28 and ends at tmwait + 1.28. A change to the count or the step shifts that end.
        for (var k = 0; k < 15; k++)
        {
            var coin = AddCoin(tmwait + .02f * k, 1, .15f);
            coin.is_start_move = is_start_move;
            coin.is_star1_move = is_star1_move;
            coin.is_star2_move = is_star2_move;
            coin.is_star3_move = is_star3_move;
        }
        // Outside the loop, so the burst has one sound, timed with its first coin, and not fifteen
        // on top of each other.
        CreateSoundEvent(tmwait, WwiseName.coins_to_chest, -1);
    }

    /// <summary>The coins of a broken badge, from its place on the screen.</summary>
    public void CreateCoinsModView(float start_pos_x, float start_pos_y, float tmwait)
    {
        // Three coins .1 apart: the last starts at tmwait + .2 and, with a move of .8, ends at
        // tmwait + 1.
        for (var k = 0; k < 3; k++)
        {
            var coin = AddCoin(tmwait + .1f * k, .8f, .25f);
            coin.start_pos = new(start_pos_x, start_pos_y, 0);
            coin.custom_move = true;
        }
        CreateSoundEvent(tmwait, WwiseName.coins_to_chest, -1);
    }

    /// <summary>
    /// Fills what the forward coins share: picture, scale and times. The caller must still add
    /// where the coin comes from, either the star flags or start_pos with custom_move.
    /// </summary>
    CoinsMoveComboView AddCoin(float tmwait, float tmmove, float tmscale)
    {
        var coin = AddView<CoinsMoveComboView>(-1);
        coin.coins_index = RandomCoin();
        coin.start_scale = RandomScale();
        coin.tmcoins = CoinFrameTime;
        coin.tmwait = tmwait;
        coin.tmmove = tmmove;
        coin.tmscale = tmscale;
        return coin;
    }

    /// <summary>
    /// One chip where a coin badge gives three coins, with the same move of .8, and no sound is
    /// ordered here.
    /// </summary>
    public void CreateChipsModView(float start_pos_x, float start_pos_y, float tmwait)
    {
        var chip = AddView<ChipsMoveComboView>(-1);
        chip.index = RandomCoin();
        chip.start_scale = RandomScale();
        chip.start_pos = new(start_pos_x, start_pos_y, 0);
        chip.tmcoins = CoinFrameTime;
        chip.tmwait = tmwait;
        chip.tmmove = .8f;
        chip.tmscale = .25f;
    }

    /// <summary>
    /// The last of the 25 coins starts at tm_delay + 1.2 and ends at tm_delay + 2, so whatever
    /// follows the burst has to wait that long.
    /// </summary>
    public void CreateComboCoinsWnd(Vector2 start_pos, float tm_delay) => CreateBurst(start_pos, tm_delay, 25, .05f, .8f);

    /// <summary>What a level pays whose result has no window: soon there, since the next level waits.</summary>
    public void CreatePrizeCoins(Vector2 start_pos) => CreateBurst(start_pos, 0f, 12, .02f, .45f);

    /// <summary>
    /// The whole burst lasts tmstep * (coins - 1) + tmmove after tm_delay. For CreatePrizeCoins
    /// that is .02 * 11 + .45 = .67.
    /// </summary>
    void CreateBurst(Vector2 start_pos, float tm_delay, int coins, float tmstep, float tmmove)
    {
        for (var k = 0; k < coins; k++)
        {
            var coin = AddView<CoinsMoveComboWndView>(-1);
            coin.coins_index = RandomCoin();
            // Drawn once and kept, because two calls would give X and Y different sizes. This
            // record takes a scale without z.
            var scale = RandomScale();
            coin.start_scale = new(scale.X, scale.Y);
            coin.start_pos = start_pos;
            coin.tmcoins = CoinFrameTime;
            coin.tmwait = tm_delay + tmstep * k;
            coin.tmmove = tmmove;
            coin.tmscale = .25f;
        }
        CreateSoundEvent(tm_delay, WwiseName.coins_to_chest, -1);
    }

    /// <summary>
    /// Files the same record as the counter outside a window; only the name differs, so a change to
    /// CreateConsoleCoinsView reaches both.
    /// </summary>
    public void CreateConsoleCoinsViewWnd(int value, float tmwait) => CreateConsoleCoinsView(value, tmwait);

    public void CreateComboCoinsUndoView(float tmwait, bool is_start_move, bool is_star1_move, bool is_star2_move, bool is_star3_move)
    {
        // Five coins .1 apart, the last ending at tmwait + 1.2. AddCoin can't be used here, as it
        // makes the record of the forward flight.
        for (var k = 0; k < 5; k++)
        {
            var coin = AddView<CoinsMoveComboUndoView>(-1);
            coin.coins_index = RandomCoin();
            coin.start_scale = RandomScale();
            coin.tmcoins = CoinFrameTime;
            coin.tmwait = tmwait + .1f * k;
            coin.tmmove = .8f;
            coin.tmscale = .25f;
            coin.is_start_move = is_start_move;
            coin.is_star1_move = is_star1_move;
            coin.is_star2_move = is_star2_move;
            coin.is_star3_move = is_star3_move;
        }
    }

    /// <summary>
    /// Filed under the card, so ClearViews for that card drops these coins too, even those still
    /// waiting.
    /// </summary>
    public void CreateComboCoinsUndoWnd(Cell card, float to_delta_pos_x, float to_delta_pos_y, float tm_delay)
    {
        for (var k = 0; k < 5; k++)
        {
            var coin = AddView<CoinsMoveUndoWndView>(card.card_id);
            coin.coins_index = RandomCoin();
            var scale = RandomScale();
            coin.start_scale = new(scale.X, scale.Y);
            coin.to_pos = new(to_delta_pos_x, to_delta_pos_y);
            // Place and angle are read now, not when the coin leaves. Call this while the card
            // lies where the coins should start; a later move of the card doesn't shift them.
            coin.init_x = card.x;
            coin.init_y = card.y;
            coin.init_angle = card.angle;
            coin.tmcoins = CoinFrameTime;
            coin.tmwait = tm_delay + .1f * k;
            coin.tmmove = .8f;
            coin.tmscale = .25f;
        }
    }

    /// <summary>
    /// Has its own record type, apart from the forward count. The value goes in with the sign it is
    /// given; nothing is negated here.
    /// </summary>
    public void CreateConsoleCoinsUndoViewWnd(int value, float tmwait)
    {
        var view = AddView<ConsoleCoinsChainUndoView>(-1);
        view.value = value;
        view.tmwait = tmwait;
    }

    internal void CreateConsoleChipsUndoViewWnd(int value, float tmwait)
    {
        var view = AddView<ConsoleChipsChainUndoView>(-1);
        view.value = value;
        view.tmwait = tmwait;
    }

    /// <summary>
    /// The chip counterpart of CreateComboCoinsUndoWnd: a single chip, so there is no stagger and
    /// it leaves right at tm_delay.
    /// </summary>
    internal void CreateComboChipsUndoWnd(Cell card, float to_delta_pos_x, float to_delta_pos_y, float tm_delay)
    {
        var chip = AddView<ChipsMoveUndoWndView>(card.card_id);
        chip.index = RandomCoin();
        var scale = RandomScale();
        chip.start_scale = new(scale.X, scale.Y);
        chip.to_pos = new(to_delta_pos_x, to_delta_pos_y);
        chip.init_x = card.x;
        chip.init_y = card.y;
        chip.init_angle = card.angle;
        chip.tmcoins = CoinFrameTime;
        chip.tmwait = tm_delay;
        chip.tmmove = .8f;
        chip.tmscale = .25f;
    }

    /// <summary>
    /// Drawn anew for each coin or chip, so that those of one burst need not look alike.
    /// </summary>
    int RandomCoin() => random.Range(1, 16);

    /// <summary>
    /// One draw serves both x and y, which keeps the coin round: .4 gives (.4, .4, 1).
    /// </summary>
    Vector3 RandomScale()
    {
        var scale = random.Range(.3f, .5f);
        return new(scale, scale, 1);
    }
}
