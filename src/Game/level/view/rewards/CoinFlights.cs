using static Motion;

/// <summary>Coins and chips, one by one, on their way to the chest and back.</summary>
public sealed class CoinFlights(LevelScene scene) : OrderPlayer(scene)
{
    const int CoinFrames = 16;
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
    readonly Picture?[] coin_frames = [.. Enumerable.Range(1, CoinFrames).Select(static i => wndMgr.GetSpriteCoinsAnim(WindowMgr.GetCoinsSpriteName(i)))];
    readonly Picture?[] chip_frames = [.. Enumerable.Range(1, CoinFrames).Select(static i => wndMgr.GetSpriteCoinsAnim(WindowMgr.GetChipsSpriteName(i)))];

    public void RunComboCoinsView()
    {
        foreach (var coin in coins_combo_table.Backwards)
        {
            if (!IsDue(ref coin.curtmwait, coin.tmwait)) continue;
            if (!coin.init)
            {
                (coin.tr, coin.rt, coin.img) = CreateCoin(CoinSize);
                SetWay(coin);
                coin.init = true;
            }
            Spin(coin.img, coin_frames, ref coin.coins_index, ref coin.curtmcoins, coin.tmcoins);
            if (!Grow(coin.rt, coin.start_scale, 1f, ref coin.curtmscale, coin.tmscale, coin.start_pos)) continue;
            if (Fly(coin.rt, coin.start_pos, coin.to_pos, ref coin.curtmmove, coin.tmmove, FlightDip)) continue;
            game_console?.ShowChestCoins();
            fieldinfo.RemoveView(coin);
        }
    }

    void SetWay(CoinsMoveComboView coin)
    {
        coin.to_pos = new(game_console?.GetChestPos() ?? default, 0f);
        if (coin.is_start_move) coin.start_pos = coin.to_pos;
        else if (coin.is_star1_move) coin.start_pos = Slot(GameConsole.GetStar1Pos());
        else if (coin.is_star2_move) coin.start_pos = Slot(GameConsole.GetStar2Pos());
        else if (coin.is_star3_move) coin.start_pos = Slot(GameConsole.GetStar3Pos());
        else if (coin.custom_move) coin.to_pos = CoinCounter;
        else
        {
            coin.offset_pos = RandomPlace(CoinsInHeap);
            coin.start_pos = new((game_console?.GetComboImgPos() ?? default) + coin.offset_pos, 0f);
        }

        Vector3 Slot(Vector2 star) => new(star.X, Scene.GetTopAnchorY() + StarSlotHeight + star.Y, 0f);
    }

    Vector3 CoinCounter => wndMgr.WorldToUISpace(game_console?.GetWorldCoinImgPos() ?? default);

    public void RunComboChipsView()
    {
        foreach (var chip in chips_combo_table.Backwards)
        {
            if (!IsDue(ref chip.curtmwait, chip.tmwait)) continue;
            if (!chip.init)
            {
                (chip.tr, chip.rt, chip.img) = CreateCoin(CoinSize);
                chip.to_pos = new(game_console?.GetChestPos() ?? default, 0f);
                chip.init = true;
            }
            Spin(chip.img, chip_frames, ref chip.index, ref chip.curtmcoins, chip.tmcoins);
            if (!Grow(chip.rt, chip.start_scale, 1f, ref chip.curtmscale, chip.tmscale, chip.start_pos)) continue;
            if (Fly(chip.rt, chip.start_pos, chip.to_pos, ref chip.curtmmove, chip.tmmove, FlightDip)) continue;
            game_console?.ShowChestCoins();
            fieldinfo.RemoveView(chip);
        }
    }

    public void RunComboCoinsUndoView()
    {
        foreach (var coin in coins_combo_undo_table.Backwards)
        {
            if (!IsDue(ref coin.curtmwait, coin.tmwait)) continue;
            if (!coin.init)
            {
                (coin.tr, coin.rt, coin.img) = CreateCoin(CoinSize);
                (coin.start_pos, coin.to_pos) = (new(game_console?.GetChestPos() ?? default, 0f), new(game_console?.GetComboImgPos() ?? default, 0f));
                coin.init = true;
            }
            Spin(coin.img, coin_frames, ref coin.coins_index, ref coin.curtmcoins, coin.tmcoins);
            if (!Grow(coin.rt, coin.start_scale, 1f, ref coin.curtmscale, coin.tmscale, coin.start_pos)) continue;
            if (!Fly(coin.rt, coin.start_pos, coin.to_pos, ref coin.curtmmove, coin.tmmove, 0f)) fieldinfo.RemoveView(coin);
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
                (coin.tr, coin.rt, coin.img) = CreateCoin(null);
                coin.start_pos += RandomPlace(CoinsInBurst);
                coin.to_pos = new(CoinCounter.X, CoinCounter.Y);
                coin.init = true;
            }
            Spin(coin.img, coin_frames, ref coin.coins_index, ref coin.curtmcoins, coin.tmcoins);
            if (!Grow(coin.rt, new(coin.start_scale, 0f), 1.5f, ref coin.curtmscale, coin.tmscale, new(coin.start_pos, 0f))) continue;
            if (Fly(coin.rt, new(coin.start_pos, 0f), new(coin.to_pos, 0f), ref coin.curtmmove, coin.tmmove, 0f)) continue;
            game_console?.ShowChestCoins();
            fieldinfo.RemoveView(coin);
        }
    }

    public void RunComboCoinsUndoWndView()
    {
        foreach (var coin in coins_combo_undo_wnd_table.Backwards)
        {
            if (!IsDue(ref coin.curtmwait, coin.tmwait)) continue;
            if (!coin.init)
            {
                (coin.tr, coin.rt, coin.img) = CreateCoin(CoinSize);
                (coin.start_pos, coin.to_pos) = (game_console?.GetChestPos() ?? default, CardPoint(coin.init_x, coin.init_y, coin.init_angle, coin.to_pos));
                coin.init = true;
            }
            Spin(coin.img, coin_frames, ref coin.coins_index, ref coin.curtmcoins, coin.tmcoins);
            if (!Grow(coin.rt, new(coin.start_scale, 0f), 1f, ref coin.curtmscale, coin.tmscale, new(coin.start_pos, 0f))) continue;
            if (!Fly(coin.rt, new(coin.start_pos, 0f), new(coin.to_pos, 0f), ref coin.curtmmove, coin.tmmove, 0f, back: true)) fieldinfo.RemoveView(coin);
        }
    }

    public void RunComboChipsUndoWndView()
    {
        foreach (var chip in chips_combo_undo_wnd_table.Backwards)
        {
            if (!IsDue(ref chip.curtmwait, chip.tmwait)) continue;
            if (!chip.init)
            {
                (chip.tr, chip.rt, chip.img) = CreateCoin(CoinSize);
                (chip.start_pos, chip.to_pos) = (game_console?.GetChestPos() ?? default, CardPoint(chip.init_x, chip.init_y, chip.init_angle, chip.to_pos));
                chip.init = true;
            }
            Spin(chip.img, chip_frames, ref chip.index, ref chip.curtmcoins, chip.tmcoins);
            if (!Grow(chip.rt, new(chip.start_scale, 0f), 1f, ref chip.curtmscale, chip.tmscale, new(chip.start_pos, 0f))) continue;
            if (!Fly(chip.rt, new(chip.start_pos, 0f), new(chip.to_pos, 0f), ref chip.curtmmove, chip.tmmove, 0f, back: true)) fieldinfo.RemoveView(chip);
        }
    }

    // What a card has paid stands over its place for a moment.
    public void RunCoinsCount()
    {
        foreach (var label in coins_count_table.Backwards)
        {
            if (!label.init)
            {
                label.tr = Scene.CreateCanvasGO(res.card_coins_obj);
                label.tr.MakeRect().AnchoredPosition = Scene.FieldToCanvas(label.pos.X, label.pos.Y);
                label.tr.Find("Text")?.Get<Label>()?.Text = label.coins.ToString();
                label.tmmove = CoinsLabelSeconds;
                soundMgr.SendWwiseEvent(WwiseName.one_coin_collect);
                label.init = true;
            }
            label.tmmove -= dtTime;
            if (label.tmmove < 0f) fieldinfo.RemoveView(label);
        }
    }

    // ---- what all of them share ----

    (Node, Rectangle, Image?) CreateCoin(float? size)
    {
        var coin = Scene.CreateCanvasGO(res.flycoinobj);
        var rect = coin.MakeRect();
        if (size is { } side) rect.Size = new(side);
        return (coin, rect, coin.Get<Image>());
    }

    static void Spin(Image? img, Picture?[] frames, ref int index, ref float shown, float seconds)
    {
        shown += App.Clock.RawDelta;
        if (shown <= seconds) return;
        shown = 0f;
        index = index >= CoinFrames ? 1 : index + 1;
        img?.Picture = frames[index - 1];
    }

    /// <returns>Whether it has grown up and may fly.</returns>
    bool Grow(Rectangle? rt, Vector3 from, float to, ref float passed, float seconds, Vector3 place)
    {
        if (passed >= seconds) return true;
        passed += dtTime;
        if (rt is null) return false;
        rt.AnchoredPosition = new(place.X, place.Y);
        rt.Node.LocalScale = Vector3.Lerp(from, new(to, to, 1f), Share(passed, seconds));
        return false;
    }

    /// <returns>Whether it still flies.</returns>
    bool Fly(Rectangle? rt, Vector3 from, Vector3 to, ref float passed, float seconds, float dip, bool back = false)
    {
        passed += dtTime;
        if (passed >= seconds) return false;
        if (rt is null) return true;
        var t = passed / seconds;
        var rise = back ? Easing.EaseOutBack(t) : Easing.EaseInBack(t);
        rt.Node.LocalScale = Vector3.One;
        rt.AnchoredPosition = new(float.Lerp(from.X, to.X, t), float.Lerp(from.Y, to.Y, rise) - dip * Hop(t));
        return true;
    }

    static Vector2 RandomPlace(float reach)
    {
        var (sin, cos) = MathF.SinCos(App.Scatter.NextSingle() * MathF.Tau);
        return new Vector2(cos, sin) * (App.Scatter.NextSingle() * reach);
    }

    /// <summary>A place on a card, which turns with it, on the canvas.</summary>
    Vector2 CardPoint(float x, float y, float angle, Vector2 place)
    {
        var card = Scene.GetFldPos(x, y);
        return LevelScene.ToCanvas(GlobalUtilites.RotatePointAroundPoint(card + new Vector3(place, 0f), card, angle) + Scene.fieldtr.Position);
    }
}
