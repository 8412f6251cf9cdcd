/*
 * Steps coins and chips through their flights on the canvas, and shows the labels with what a card
 * has paid. Each flight method walks one pool table per call and takes its views through the same
 * stages: wait out tmwait, create the object once, then spin, grow, fly and be removed. Progress
 * is kept in the timers and the init flag of the view itself, so a call advances a view by one
 * frame. Create, Spin, Grow and Fly do the common work; the Run methods differ in where a coin
 * starts, where it ends and what its landing sets off.
 */
using static Motion;

/// <summary>Coins and chips, one by one, on their way to the chest and back.</summary>
public sealed class CoinFlights(LevelScene scene) : OrderPlayer(scene)
{
    /// <summary>
    /// CoinsInHeap and CoinsInBurst are the largest distances RandomPlace may put a coin from its
    /// centre.
    /// </summary>
    const float CoinSize = 70f, CoinsInHeap = 150f, CoinsInBurst = 300f, CoinsLabelSeconds = 2f; // canvas units
    const float StarSlotHeight = 140f;

    readonly lPoolInfoView<CardCoinsView> coins_count_table = scene.Table<CardCoinsView>();
    readonly lPoolInfoView<CoinsMoveComboView> coins_combo_table = scene.Table<CoinsMoveComboView>();
    readonly lPoolInfoView<ChipsMoveComboView> chips_combo_table = scene.Table<ChipsMoveComboView>();
    readonly lPoolInfoView<CoinsMoveComboUndoView> coins_combo_undo_table = scene.Table<CoinsMoveComboUndoView>();
    readonly lPoolInfoView<CoinsMoveComboWndView> coins_combo_wnd_table = scene.Table<CoinsMoveComboWndView>();
    readonly lPoolInfoView<CoinsMoveUndoWndView> coins_combo_undo_wnd_table = scene.Table<CoinsMoveUndoWndView>();
    readonly lPoolInfoView<ChipsMoveUndoWndView> chips_combo_undo_wnd_table = scene.Table<ChipsMoveUndoWndView>();

    // names and pictures are put together once, not for each coin and frame
    readonly Picture?[] coin_frames = [.. Enumerable.Range(1, WindowMgr.CoinFrames).Select(static i => wndMgr.GetSpriteCoinsAnim(WindowMgr.GetCoinsSpriteName(i)))];
    /// <summary>
    /// Position 0 holds picture number 1, so Spin, which counts from 1, subtracts one when it reads
    /// either array.
    /// </summary>
    readonly Picture?[] chip_frames = [.. Enumerable.Range(1, WindowMgr.CoinFrames).Select(static i => wndMgr.GetSpriteCoinsAnim(WindowMgr.GetChipsSpriteName(i)))];

    public void RunComboCoinsView()
    {
        // The walk goes from the end because a coin that has landed is removed inside the loop.
        foreach (var coin in coins_combo_table.Backwards)
        {
            if (!IsDue(ref coin.curtmwait, coin.tmwait)) continue;
            if (!coin.init)
            {
                Create(coin, CoinSize);
                // The way is fixed once, before the first Grow, which already puts the coin at
                // start_pos. A chest that moves later does not change the flight.
                SetWay(coin);
                coin.init = true;
            }
            Spin(coin, coin_frames, ref coin.coins_index);
            if (!Grow(coin, coin.start_scale, 1f, coin.start_pos)) continue;
            if (Fly(coin, coin.start_pos, coin.to_pos, FlightDip)) continue;
            // Reached only in the frame in which Fly reports the end, and the coin is removed
            // right after, so each coin tells the chest once.
            game_console?.ShowChestCoins();
            fieldinfo.RemoveView(coin);
        }
    }

    void SetWay(CoinsMoveComboView coin)
    {
        // The chest is the goal unless custom_move replaces it below.
        coin.to_pos = new(game_console?.GetChestPos() ?? default, 0f);
        // The first flag that is set wins. With is_start_move both ends are the chest, so only the
        // dip of the flight moves the coin; with custom_move start_pos stays as the view brought
        // it.
        if (coin.is_start_move) coin.start_pos = coin.to_pos;
        else if (coin.is_star1_move) coin.start_pos = Slot(GameConsole.GetStar1Pos());
        else if (coin.is_star2_move) coin.start_pos = Slot(GameConsole.GetStar2Pos());
        else if (coin.is_star3_move) coin.start_pos = Slot(GameConsole.GetStar3Pos());
        else if (coin.custom_move) coin.to_pos = CoinCounter;
        else
        {
            // The offset is drawn once and kept on the coin, which then starts somewhere in a heap
            // around the combo picture.
            coin.offset_pos = RandomPlace(CoinsInHeap);
            coin.start_pos = new((game_console?.GetComboImgPos() ?? default) + coin.offset_pos, 0f);
        }

        Vector3 Slot(Vector2 star) => new(star.X, Scene.GetTopAnchorY() + StarSlotHeight + star.Y, 0f);
    }

    /// <summary>
    /// Worked out anew at each read, so a coin copies it into to_pos when it is set up.
    /// </summary>
    Vector3 CoinCounter => wndMgr.WorldToUISpace(game_console?.GetWorldCoinImgPos() ?? default);

    /// <summary>
    /// Like the coins, but with one goal, the chest. Nothing here sets start_pos, so the view has
    /// to bring it.
    /// </summary>
    public void RunComboChipsView()
    {
        foreach (var chip in chips_combo_table.Backwards)
        {
            if (!IsDue(ref chip.curtmwait, chip.tmwait)) continue;
            if (!chip.init)
            {
                Create(chip, CoinSize);
                chip.to_pos = new(game_console?.GetChestPos() ?? default, 0f);
                chip.init = true;
            }
            Spin(chip, chip_frames, ref chip.index);
            if (!Grow(chip, chip.start_scale, 1f, chip.start_pos)) continue;
            if (Fly(chip, chip.start_pos, chip.to_pos, FlightDip)) continue;
            game_console?.ShowChestCoins();
            fieldinfo.RemoveView(chip);
        }
    }

    /// <summary>
    /// The way back, from the chest to the combo picture: no dip, and the chest is not told when
    /// the coin lands.
    /// </summary>
    public void RunComboCoinsUndoView()
    {
        foreach (var coin in coins_combo_undo_table.Backwards)
        {
            if (!IsDue(ref coin.curtmwait, coin.tmwait)) continue;
            if (!coin.init)
            {
                Create(coin, CoinSize);
                (coin.start_pos, coin.to_pos) = (new(game_console?.GetChestPos() ?? default, 0f), new(game_console?.GetComboImgPos() ?? default, 0f));
                coin.init = true;
            }
            Spin(coin, coin_frames, ref coin.coins_index);
            if (!Grow(coin, coin.start_scale, 1f, coin.start_pos)) continue;
            if (!Fly(coin, coin.start_pos, coin.to_pos, 0f)) fieldinfo.RemoveView(coin);
        }
    }

    // A burst from the middle of the field into the player's own counter.
    public void RunComboCoinsWndView()
    {
        foreach (var coin in coins_combo_wnd_table.Backwards)
        {
            if (!IsDue(ref coin.curtmwait, coin.tmwait)) continue;
            if (!coin.init)
            {
                // Without a size the coin keeps the one its object was created with.
                Create(coin, null);
                // Adds to the middle that the view brought, so it may run only once; the init flag
                // sees to that.
                coin.start_pos += RandomPlace(CoinsInBurst);
                coin.to_pos = new(CoinCounter.X, CoinCounter.Y);
                coin.init = true;
            }
            Spin(coin, coin_frames, ref coin.coins_index);
            // Grows to one and a half times its size here; Fly sets the scale to 1 from its first
            // frame on.
            if (!Grow(coin, new(coin.start_scale, 0f), 1.5f, new(coin.start_pos, 0f))) continue;
            if (Fly(coin, new(coin.start_pos, 0f), new(coin.to_pos, 0f), 0f)) continue;
            game_console?.ShowChestCoins();
            fieldinfo.RemoveView(coin);
        }
    }

    /// <summary>
    /// The view brings to_pos as a place on the card. Setting up replaces it with the canvas point
    /// from CardPoint, so a second pass would convert a point already converted.
    /// </summary>
    public void RunComboCoinsUndoWndView()
    {
        foreach (var coin in coins_combo_undo_wnd_table.Backwards)
        {
            if (!IsDue(ref coin.curtmwait, coin.tmwait)) continue;
            if (!coin.init)
            {
                Create(coin, CoinSize);
                (coin.start_pos, coin.to_pos) = (game_console?.GetChestPos() ?? default, CardPoint(coin.init_x, coin.init_y, coin.init_angle, coin.to_pos));
                coin.init = true;
            }
            Spin(coin, coin_frames, ref coin.coins_index);
            if (!Grow(coin, new(coin.start_scale, 0f), 1f, new(coin.start_pos, 0f))) continue;
            // With back set, the height overshoots the goal and settles, instead of first drawing
            // back from the start.
            if (!Fly(coin, new(coin.start_pos, 0f), new(coin.to_pos, 0f), 0f, back: true)) fieldinfo.RemoveView(coin);
        }
    }

    /// <summary>
    /// The same way as for the coins above, with the table and the pictures of the chips.
    /// </summary>
    public void RunComboChipsUndoWndView()
    {
        foreach (var chip in chips_combo_undo_wnd_table.Backwards)
        {
            if (!IsDue(ref chip.curtmwait, chip.tmwait)) continue;
            if (!chip.init)
            {
                Create(chip, CoinSize);
                (chip.start_pos, chip.to_pos) = (game_console?.GetChestPos() ?? default, CardPoint(chip.init_x, chip.init_y, chip.init_angle, chip.to_pos));
                chip.init = true;
            }
            Spin(chip, chip_frames, ref chip.index);
            if (!Grow(chip, new(chip.start_scale, 0f), 1f, new(chip.start_pos, 0f))) continue;
            if (!Fly(chip, new(chip.start_pos, 0f), new(chip.to_pos, 0f), 0f, back: true)) fieldinfo.RemoveView(chip);
        }
    }

    // What a card has paid stands over its place for a moment.
    public void RunCoinsCount()
    {
        // These labels have no wait: they appear in the first call that finds them, and the sound
        // plays once for each.
        foreach (var label in coins_count_table.Backwards)
        {
            if (!label.init)
            {
                label.tr = Scene.CreateCanvasGO(res.card_coins_obj);
                label.tr.MakeRect().AnchoredPosition = Scene.FieldToCanvas(label.pos.X, label.pos.Y);
                label.tr.Find("Text")?.Get<Label>()?.Text = (label.coins * gs.Bet).ToString();
                label.tmmove = CoinsLabelSeconds;
                soundMgr.SendWwiseEvent(WwiseName.one_coin_collect);
                label.init = true;
            }
            label.tmmove -= dtTime;
            // A label goes only when its two seconds have dropped below zero.
            if (label.tmmove < 0f) fieldinfo.RemoveView(label);
        }
    }

    // ---- what all of them share ----

    void Create(CoinFlightView coin, float? size)
    {
        coin.tr = Scene.CreateCanvasGO(res.flycoinobj);
        coin.rt = coin.tr.MakeRect();
        coin.img = coin.tr.Get<Image>();
        if (size is { } side) coin.rt.Size = new(side);
    }

    static void Spin(CoinFlightView coin, Picture?[] frames, ref int index)
    {
        // The pictures turn by the raw clock, while growing and flying count dtTime.
        coin.curtmcoins += App.Clock.RawDelta;
        if (coin.curtmcoins <= coin.tmcoins) return;
        // Starting again from zero drops what was left over, so a slow frame still moves on by one
        // picture at most.
        coin.curtmcoins = 0f;
        // Runs from 1 to CoinFrames and back to 1. A fresh index of 0 becomes 1, so the read below
        // starts at position 0.
        index = index >= WindowMgr.CoinFrames ? 1 : index + 1;
        coin.img?.Picture = frames[index - 1];
    }

    /// <returns>Whether it has grown up and may fly.</returns>
    bool Grow(CoinFlightView coin, Vector3 from, float to, Vector3 place)
    {
        // The frame that completes the growth still returns false. With tmscale .2 and frames of
        // .1 the first two calls grow and the third lets the coin fly; with tmscale 0 it flies at
        // once.
        if (coin.curtmscale >= coin.tmscale) return true;
        coin.curtmscale += dtTime;
        if (coin.rt is not { } rt) return false;
        rt.AnchoredPosition = new(place.X, place.Y);
        rt.Node.LocalScale = Vector3.Lerp(from, new(to, to, 1f), Share(coin.curtmscale, coin.tmscale));
        return false;
    }

    /// <returns>Whether it still flies.</returns>
    bool Fly(CoinFlightView coin, Vector3 from, Vector3 to, float dip, bool back = false)
    {
        coin.curtmmove += dtTime;
        // Also keeps the division below from meeting a tmmove of 0, since such a flight ends here.
        if (coin.curtmmove >= coin.tmmove) return false;
        // Without a rectangle nothing is drawn, but the time has been counted, so the flight still
        // ends.
        if (coin.rt is not { } rt) return true;
        var t = coin.curtmmove / coin.tmmove;
        var rise = back ? Easing.EaseOutBack(t) : Easing.EaseInBack(t);
        rt.Node.LocalScale = Vector3.One;
        // Sideways the coin moves evenly: from 0 to 200 it is at 50 when t is .25. Only the height
        // is eased, and that bends the path.
        rt.AnchoredPosition = new(float.Lerp(from.X, to.X, t), float.Lerp(from.Y, to.Y, rise) - dip * Hop(t));
        return true;
    }

    /// <summary>
    /// Angle and distance are drawn evenly, so places crowd towards the middle: with a reach of
    /// 150, half of them lie within 75, a quarter of the area.
    /// </summary>
    static Vector2 RandomPlace(float reach)
    {
        var (sin, cos) = MathF.SinCos(App.Scatter.NextSingle() * MathF.Tau);
        return new Vector2(cos, sin) * (App.Scatter.NextSingle() * reach);
    }

    /// <summary>A place on a card, which turns with it, on the canvas.</summary>
    Vector2 CardPoint(float x, float y, float angle, Vector2 place)
    {
        // The offset is turned around the card's centre while still in field units; only then are
        // the field's position and the change to canvas units applied.
        var card = Scene.GetFldPos(x, y);
        return LevelScene.ToCanvas(GlobalUtilites.RotatePointAroundPoint(card + new Vector3(place, 0f), card, angle) + Scene.fieldtr.Position);
    }
}
