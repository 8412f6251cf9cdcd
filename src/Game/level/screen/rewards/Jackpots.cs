/*
 * Plays two kinds of jackpot record, advancing them by one frame per call. RunJackpotCardView
 * flies a won card to the middle of the canvas while it grows, lets it stay, then fades and
 * removes it; the coins and the chest are ordered when it arrives. RunStartJackpotView drops a
 * real table card in from above, rests it, and flies it along a curve to its place. A record
 * carries its own state and timers, and a change of state also sets the new duration and zeroes
 * the elapsed time. Both loops walk backwards because finished records are removed inside them.
 */
using static Motion;

/// <summary>Jackpot cards: how they come onto the field when a level begins, and how they pay.</summary>
public sealed class Jackpots(LevelScene scene, TableCards cards) : WonCards(scene)
{
    const float JackpotScale = 1.818f, JackpotStaySeconds = 3.2f, JackpotFadeSeconds = 1.5f;
    const float CoinsAfter = 2.8f, ChestAfter = 3.6f, PaidAfter = 3.8f, CoinsBelow = 100f;

    readonly lPoolInfoView<ShowJackpotCardView> showJackpotCardTable = scene.Table<ShowJackpotCardView>();
    readonly lPoolInfoView<StartJackpotShowView> startJackpotMoveTable = scene.Table<StartJackpotShowView>();

    public void RunJackpotCardView()
    {
        foreach (var jackpot in showJackpotCardTable.Backwards)
        {
            if (!IsDue(ref jackpot.curtmwaitmove, jackpot.tmwaitmove)) continue;
            if (!jackpot.init) Begin(jackpot);
            jackpot.curtmmove += DtTime;
            // Taken once, before the switch, so a state entered in this frame is not also ended in
            // it: its own time starts at zero and is first tested in the next call.
            var over = jackpot.curtmmove >= jackpot.tmmove;
            switch (jackpot.state)
            {
                case 0: ComeForward(jackpot, over); break;
                case ShowJackpotCardView.Staying when over:
                    jackpot.anim?.ResetTrigger("Start");
                    jackpot.anim?.SetTrigger("Fade");
                    (jackpot.state, jackpot.tmmove, jackpot.curtmmove) = (ShowJackpotCardView.Fading, JackpotFadeSeconds, 0f);
                    break;
                case ShowJackpotCardView.Fading when over: FieldInfo.RemoveView(jackpot); break;
            }
        }
    }

    void Begin(ShowJackpotCardView jackpot)
    {
        var middle = Scene.FieldTr.Position;
        jackpot.tmmove = ShowSeconds;
        jackpot.to = LevelScene.ToCanvas(middle);
        // The start is read as a field position and overwritten with a canvas position. A second
        // run would convert it twice, so init must let this method run only once per record.
        jackpot.from = LevelScene.ToCanvas(middle + (jackpot.move_from_top ? new(FromTop, 0f) : Scene.GetFldPos(jackpot.from)));
        var tr = Scene.CreateCanvasGO(Res.flyjackpotcardobj);
        jackpot.tr = tr;
        tr.MakeRect().AnchoredPosition = jackpot.from;
        tr.Find("Card")?.LocalScale = Scene.FieldTr.LocalScale;
        tr.Find("Center/Text")?.Get<Label>()?.Text = LocalizationUtility.GetFormatNumber(jackpot.coins_count * Gs.Bet);
        jackpot.init = true;
        soundMgr.SendWwiseEvent(WwiseName.card_jackpot);
        cards.ClearShownCard(jackpot.field_card_id);
    }

    void ComeForward(ShowJackpotCardView jackpot, bool over)
    {
        var card = jackpot.tr?.Find("Card");
        TurnUpright(card, jackpot.start_angle, ref jackpot.curtmstartangle, jackpot.tmstartangle);
        var t = Share(jackpot.curtmmove, jackpot.tmmove);
        // Size follows plain time while position is eased, so the card grows before it travels
        // much: .2 s into the .8 s it has a quarter of its growth but only about 6% of its way.
        card?.LocalScale = Vector3.Lerp(Scene.FieldTr.LocalScale, new(JackpotScale, JackpotScale, 1f), t);
        jackpot.tr?.Rect?.AnchoredPosition = Vector2.Lerp(jackpot.from, jackpot.to, Easing.EaseInOutCubic(t));
        if (!over) return;

        jackpot.anim?.SetTrigger("Start");
        FieldInfo.CreateComboCoinsWnd(LevelScene.ToCanvas(Scene.FieldTr.Position - new Vector3(0f, CoinsBelow, 0f)), CoinsAfter);
        FieldInfo.CreateConsoleCoinsViewWnd(jackpot.coins_count, PaidAfter);
        FieldInfo.CreateConsoleChest(ChestAfter);
        (jackpot.state, jackpot.tmmove, jackpot.curtmmove) = (ShowJackpotCardView.Staying, JackpotStaySeconds, 0f);
    }

    public void RunStartJackpotView()
    {
        foreach (var jackpot in startJackpotMoveTable.Backwards)
        {
            // If the card can't be found, init stays false, and a record still in the table is
            // tried again on the next call.
            if (!jackpot.init && !Begin(jackpot)) continue;
            // The wait is counted down in the record itself, after Begin has hidden the card, so
            // the card stays out of sight until its turn. A wait of .05 s with frames of .02 s
            // ends in the third frame, which already counts as movement.
            jackpot.tmwait -= DtTime;
            if (jackpot.tmwait > 0f) continue;
            if (!jackpot.enabled)
            {
                jackpot.enabled = true;
                jackpot.tr?.Active = true;
                CDebug.Log("jackpot: enable jackpot card view");
            }
            jackpot.curtmmove += DtTime;
            switch (jackpot.state)
            {
                case EntranceStage.comes: DropIn(jackpot); break;
                case EntranceStage.rests when jackpot.curtmmove > jackpot.tmmove: TakeOff(jackpot); break;
                case EntranceStage.flies: FlyToPlace(jackpot); break;
            }
        }
    }

    bool Begin(StartJackpotShowView jackpot)
    {
        if (!cards.TryCard(jackpot, cards.GetCardView(jackpot.card_id), out var card, $"can't get jackpot view card on id={jackpot.card_id}")) return false;
        jackpot.Borrow(card.tr);
        jackpot.tr?.LocalAngles = default;
        jackpot.tr?.Active = false;
        // The card is lifted for the whole entrance; FlyToPlace gives it its table depth again
        // when it lands.
        card.SetDepth(Scene.InFlight(jackpot.depth));
        (jackpot.tmmove, jackpot.curtmmove, jackpot.enabled) = (.45f, 0f, false);
        jackpot.field_top = new(0f, Scene.GetTopAnchorY() + 400f);
        CDebug.Log("jackpot: disable jackpot card view");
        return jackpot.init = true;
    }

    static void DropIn(StartJackpotShowView jackpot)
    {
        // The sine slows the card towards the end. Halfway through the time c is about .71, so the
        // card has covered 71% of the way and its scale is about 1.85, on the way from 1.5 to 2.
        var c = MathF.Sin(MathF.PI / 2f * Share(jackpot.curtmmove, jackpot.tmmove));
        jackpot.tr?.LocalScale = new(1.5f + .5f * c, 1.5f + .5f * c, 1f);
        Put(jackpot.tr, Vector2.Lerp(jackpot.field_top, jackpot.field_center, c));
        if (jackpot.curtmmove <= jackpot.tmmove) return;

        jackpot.from = PlaceOf(jackpot.tr);
        // The tilt leans by the side the target lies on; a target straight above or below gets
        // -45.
        jackpot.flyangle = jackpot.to.X > jackpot.from.X ? 45f : -45f;
        // an S across the straight line
        var way = jackpot.from - jackpot.to;
        // Normalizing a zero vector gives NaN, so when start and target coincide the direction
        // becomes zero and both control points fall on the middle.
        way = way.Length() < .00001f ? default : Vector2.Normalize(way);
        // The side step is at right angles to the path. From (0, 0) to (0, -600) the direction is
        // (0, 1), the side step (800, 0), and the control points are (800, -300) and (-800, -300).
        var (middle, aside) = ((jackpot.from + jackpot.to) / 2f, 800f * new Vector2(way.Y, -way.X));
        CDebug.Log($"jackpot bezier: perpend_1={middle + aside}, perpend_2={middle - aside}, view.from={jackpot.from}, view.to={jackpot.to}");
        var bezier = new BezierHelper();
        // The order of the points shapes the path: start first, then one side, then the other,
        // then the target.
        foreach (var point in (ReadOnlySpan<Vector2>)[jackpot.from, middle + aside, middle - aside, jackpot.to]) bezier.AddPoint(point);
        jackpot.bezier = bezier;
        (jackpot.state, jackpot.tmmove, jackpot.curtmmove, jackpot.is_end_angle) = (EntranceStage.rests, .1f, 0f, false);
    }

    static void TakeOff(StartJackpotShowView jackpot)
    {
        (jackpot.state, jackpot.tmmove, jackpot.curtmmove) = (EntranceStage.flies, 1.5f, 0f);
        (jackpot.tmscale, jackpot.tmflyangle, jackpot.tmangle) = (.25f, .5f, .15f);
        jackpot.curtmscale = jackpot.curtmflyangle = jackpot.curtmangle = 0f;
    }

    void FlyToPlace(StartJackpotShowView jackpot)
    {
        if (jackpot.curtmmove > jackpot.tmmove)
        {
            Put(jackpot.tr, jackpot.to, jackpot.angle);
            jackpot.tr?.LocalScale = Vector3.One;
            cards.GetCardView(jackpot.card_id)?.SetDepth(DepthOrder(jackpot.depth));
            CardWeight.Land(jackpot.tr);
            FieldInfo.RemoveView(jackpot);
            return;
        }
        jackpot.curtmscale += DtTime;
        jackpot.curtmflyangle += DtTime;
        // Starts at 2, the scale DropIn ended with, so there is no jump, and shrinks to 1 within
        // the first quarter second.
        var size = jackpot.curtmscale > jackpot.tmscale ? 1f : 2f - MathF.Sin(MathF.PI / 2f * Share(jackpot.curtmscale, jackpot.tmscale));
        jackpot.tr?.LocalScale = new(size, size, 1f);

        if (jackpot.curtmflyangle > jackpot.tmflyangle) jackpot.is_end_angle = true;
        var angle = jackpot.flyangle * Share(jackpot.curtmflyangle, jackpot.tmflyangle);
        // The turn to the final angle takes the last .15 s of the 1.5 s flight, so it begins at
        // about 1.35 s. The flag keeps it from starting before the first tilt has had its .5 s.
        if (jackpot.is_end_angle && jackpot.tmangle >= jackpot.tmmove - jackpot.curtmmove)
        {
            jackpot.curtmangle += DtTime;
            angle = float.Lerp(jackpot.flyangle, jackpot.angle, Share(jackpot.curtmangle, jackpot.tmangle));
        }
        // The early return above keeps this ratio at 1 or less, so it needs no clamp.
        var place = jackpot.bezier?.GetPoint(Easing.EaseInOutCubic(jackpot.curtmmove / jackpot.tmmove)) ?? default;
        Put(jackpot.tr, new(place.X, place.Y), angle);
    }
}
