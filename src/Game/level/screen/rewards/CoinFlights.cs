/*
 * Flies single coins and chips over the canvas and shows what a card has paid. The public Run
 * methods of the flights share one generic walk: an order waits until it is due, gets its object
 * and its way in Begin, grows to full size at its start and then flies, with its pictures turning
 * all the while. Begin turns the different kinds of order into the same few values, from, to,
 * frame, size and way, so that the later steps need to know little about the kind. A landed coin's
 * order is removed during the backward walk.
 */
using static Motion;

/// <summary>Coins and chips, one by one, on their way to the chest and back.</summary>
public sealed class CoinFlights(LevelScene scene) : OrderPlayer(scene)
{
    /// <summary>
    /// CoinsInHeap and CoinsInBurst are the greatest distances at which RandomPlace may put a coin
    /// from the middle.
    /// </summary>
    const float CoinSize = 70f, CoinsInHeap = 150f, CoinsInBurst = 300f, CoinsLabelSeconds = 2f; // canvas units
    const float StarSlotHeight = 140f;

    readonly lPoolInfoView<CardCoinsView> coinsCountTable = scene.Table<CardCoinsView>();
    readonly lPoolInfoView<CoinsMoveComboView> coinsComboTable = scene.Table<CoinsMoveComboView>();
    readonly lPoolInfoView<ChipsMoveComboView> chipsComboTable = scene.Table<ChipsMoveComboView>();
    readonly lPoolInfoView<CoinsMoveComboUndoView> coinsComboUndoTable = scene.Table<CoinsMoveComboUndoView>();
    readonly lPoolInfoView<CoinsMoveComboWndView> coinsComboWndTable = scene.Table<CoinsMoveComboWndView>();
    readonly lPoolInfoView<CoinsMoveUndoWndView> coinsComboUndoWndTable = scene.Table<CoinsMoveUndoWndView>();
    readonly lPoolInfoView<ChipsMoveUndoWndView> chipsComboUndoWndTable = scene.Table<ChipsMoveUndoWndView>();

    // names and pictures are put together once, not for each coin and frame
    readonly Picture?[] coinFrames = [.. Enumerable.Range(1, WindowMgr.CoinFrames).Select(static i => wndMgr.GetSpriteCoinsAnim(WindowMgr.GetCoinsSpriteName(i)))];
    /// <summary>
    /// Index 0 holds frame 1, so Spin takes 1 off the frame's number.
    /// </summary>
    readonly Picture?[] chipFrames = [.. Enumerable.Range(1, WindowMgr.CoinFrames).Select(static i => wndMgr.GetSpriteCoinsAnim(WindowMgr.GetChipsSpriteName(i)))];

    public void RunComboCoinsView() => Run(coinsComboTable);

    public void RunComboChipsView() => Run(chipsComboTable);

    public void RunComboCoinsUndoView() => Run(coinsComboUndoTable);

    public void RunComboCoinsWndView() => Run(coinsComboWndTable);

    public void RunComboCoinsUndoWndView() => Run(coinsComboUndoWndTable);

    public void RunComboChipsUndoWndView() => Run(chipsComboUndoWndTable);

    void Run<T>(lPoolInfoView<T> table) where T : CoinFlightView, new()
    {
        foreach (var coin in table.Backwards)
        {
            if (!IsDue(ref coin.curtmwait, coin.tmwait)) continue;
            // The object is made only when the order is due; a waiting coin has none.
            if (!coin.init) Begin(coin);
            Spin(coin);
            // Goes on to the landing only when the coin is fully grown and Fly says that it no
            // longer flies.
            if (!Grow(coin) || Fly(coin)) continue;
            // Coins on their way back leave the chest, so only those that arrive somewhere else
            // than in an undo show its number.
            if (coin.way != CoinWay.back) GameConsole?.ShowChestCoins();
            FieldInfo.RemoveView(coin);
        }
    }

    void Begin(CoinFlightView coin)
    {
        var tr = Scene.CreateCanvasGO(Res.flycoinobj);
        coin.tr = tr;
        var rect = tr.MakeRect();
        if (coin is not CoinsMoveComboWndView) rect.Size = new(CoinSize);
        coin.init = true;

        // Without a panel the place falls back to (0, 0).
        var chest = GameConsole?.GetChestPos() ?? default;
        switch (coin)
        {
            case CoinsMoveComboView combo:
                // Has to come before Set, which reads the start_pos and to_pos that it writes.
                SetWay(combo, chest);
                Set(combo.coins_index, combo.start_scale.X, Flat(combo.start_pos), Flat(combo.to_pos), CoinWay.dip);
                break;
            case ChipsMoveComboView chip:
                Set(chip.index, chip.start_scale.X, Flat(chip.start_pos), chest, CoinWay.dip);
                break;
            case CoinsMoveComboUndoView undone:
                // The way back runs from the chest to the combo picture.
                Set(undone.coins_index, undone.start_scale.X, chest, GameConsole?.GetComboImgPos() ?? default, CoinWay.back);
                break;
            case CoinsMoveComboWndView burst: // from the middle of the field into the player's own counter
                Set(burst.coins_index, burst.start_scale.X, burst.start_pos + RandomPlace(CoinsInBurst), Flat(CoinCounter), CoinWay.straight);
                coin.full_size = 1.5f;
                break;
            case CoinsMoveUndoWndView undone:
                // The target is a point on the card and not its middle, so CardPoint has to turn
                // it by the card's angle.
                Set(undone.coins_index, undone.start_scale.X, chest, CardPoint(undone.init_x, undone.init_y, undone.init_angle, undone.to_pos), CoinWay.back);
                break;
            case ChipsMoveUndoWndView undone:
                Set(undone.index, undone.start_scale.X, chest, CardPoint(undone.init_x, undone.init_y, undone.init_angle, undone.to_pos), CoinWay.back);
                break;
        }

        // The index becomes the first frame, so coins with different indexes spin out of step. It
        // must not be below 0, or Spin would reach in front of the first picture.
        void Set(int frame, float size, Vector2 from, Vector2 to, CoinWay way) => (coin.frame, coin.size, coin.from, coin.to, coin.way) = (frame, size, from, to, way);
    }

    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    /// <summary>
    /// The first flag that is set decides. All ways lead to the chest except custom_move, which
    /// keeps the order's own start and goes to the player's counter.
    /// </summary>
    void SetWay(CoinsMoveComboView coin, Vector2 chest)
    {
        coin.to_pos = new(chest, 0f);
        // Start and end are the same here, so only the dip in Fly moves the coin.
        if (coin.is_start_move) coin.start_pos = coin.to_pos;
        else if (coin.is_star1_move) coin.start_pos = Slot(GameConsole.GetStar1Pos());
        else if (coin.is_star2_move) coin.start_pos = Slot(GameConsole.GetStar2Pos());
        else if (coin.is_star3_move) coin.start_pos = Slot(GameConsole.GetStar3Pos());
        else if (coin.custom_move) coin.to_pos = CoinCounter;
        else
        {
            // Without a flag the coin starts somewhere in a heap around the combo picture.
            coin.offset_pos = RandomPlace(CoinsInHeap);
            coin.start_pos = new((GameConsole?.GetComboImgPos() ?? default) + coin.offset_pos, 0f);
        }

        // The star's height counts from the top anchor: with the anchor at 800 and star.Y at -30
        // the slot is at 800 + 140 - 30 = 910.
        Vector3 Slot(Vector2 star) => new(star.X, Scene.GetTopAnchorY() + StarSlotHeight + star.Y, 0f);
    }

    Vector3 CoinCounter => wndMgr.WorldToUISpace(GameConsole?.GetWorldCoinImgPos() ?? default);

    // Shows over a card's place for a moment how many coins it has paid.
    public void RunCoinsCount()
    {
        foreach (var label in coinsCountTable.Backwards)
        {
            if (!label.init)
            {
                var tr = Scene.CreateCanvasGO(Res.card_coins_obj);
                label.tr = tr;
                tr.MakeRect().AnchoredPosition = Scene.FieldToCanvas(label.pos.X, label.pos.Y);
                // The order holds the coins without the bet: 5 at a bet of 3 shows 15.
                tr.Find("Text")?.Get<Label>()?.Text = LocalizationUtility.GetFormatNumber(label.coins * Gs.Bet);
                label.tmmove = CoinsLabelSeconds;
                soundMgr.SendWwiseEvent(WwiseName.one_coin_collect);
                label.init = true;
            }
            label.tmmove -= DtTime;
            if (label.tmmove < 0f) FieldInfo.RemoveView(label);
        }
    }

    void Spin(CoinFlightView coin)
    {
        // The spin runs on the clock's raw time, unlike growing and flying, which use DtTime.
        coin.curtmcoins += App.Clock.RawDelta;
        if (coin.curtmcoins <= coin.tmcoins) return;
        coin.curtmcoins = 0f;
        // Goes round from 1 to CoinFrames and back to 1. An index of 0 becomes 1, and one beyond
        // the last frame comes back to 1 as well.
        coin.frame = coin.frame >= WindowMgr.CoinFrames ? 1 : coin.frame + 1;
        coin.tr?.Get<Image>()?.Picture = (coin is ChipsMoveComboView or ChipsMoveUndoWndView ? chipFrames : coinFrames)[coin.frame - 1];
    }

    /// <returns>Whether it has its full size and may fly.</returns>
    bool Grow(CoinFlightView coin)
    {
        // A tmscale of 0 lets the coin fly at once. Otherwise it flies from the call after the one
        // in which it reached its full size.
        if (coin.curtmscale >= coin.tmscale) return true;
        coin.curtmscale += DtTime;
        // Without an object the time still runs, so the order can't get stuck.
        if (coin.tr?.Rect is not { } rt) return false;
        rt.AnchoredPosition = coin.from;
        // From .5 to a full size of 1, the coin is at .75 halfway through.
        var size = float.Lerp(coin.size, coin.full_size, Share(coin.curtmscale, coin.tmscale));
        rt.Node.LocalScale = new(size, size, 1f);
        return false;
    }

    /// <returns>Whether it still flies.</returns>
    bool Fly(CoinFlightView coin)
    {
        coin.curtmmove += DtTime;
        // The coin isn't put on its target first, as its order is removed in this same frame.
        if (coin.curtmmove >= coin.tmmove) return false;
        if (coin.tr?.Rect is not { } rt) return true;
        var t = coin.curtmmove / coin.tmmove;
        // Coins that return to a card shoot a little past it and settle; the others take a short
        // run-up.
        var rise = coin is CoinsMoveUndoWndView or ChipsMoveUndoWndView ? Easing.EaseOutBack(t) : Easing.EaseInBack(t);
        rt.Node.LocalScale = Vector3.One;
        rt.AnchoredPosition = new(float.Lerp(coin.from.X, coin.to.X, t), float.Lerp(coin.from.Y, coin.to.Y, rise) - (coin.way == CoinWay.dip ? FlightDip * Hop(t) : 0f));
        return true;
    }

    static Vector2 RandomPlace(float reach)
    {
        // Direction and distance are drawn separately, so the coins lie closer in the middle:
        // about half of them fall within half the reach, where an even spread would have a
        // quarter.
        var (sin, cos) = MathF.SinCos(App.Scatter.NextSingle() * MathF.Tau);
        return new Vector2(cos, sin) * (App.Scatter.NextSingle() * reach);
    }

    /// <summary>A place on a card, which turns with it, on the canvas.</summary>
    Vector2 CardPoint(float x, float y, float angle, Vector2 place)
    {
        // Turned around the card's place while both points are still in field coordinates; only
        // then is the field's own position added and the result converted to the canvas.
        var card = Scene.GetFldPos(x, y);
        return LevelScene.ToCanvas(GlobalUtilites.RotatePointAroundPoint(card + new Vector3(place, 0f), card, angle) + Scene.FieldTr.Position);
    }
}
