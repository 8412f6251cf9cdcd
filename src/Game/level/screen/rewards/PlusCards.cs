/*
 * Runs two linked animations. RunPlusCardView brings a plus card to its target, passes its list of
 * new cards to FieldInfo, then releases waiting stock cards at intervals and flies off upwards.
 * RunAddComboDeck moves the released cards: first to a point over the table, then down into the
 * stock. The link between them is wait_action, which holds a card back until
 * EnableLastAddComboDeck clears it for the plus card with the same field_card_id.
 */
using static Motion;

/// <summary>A plus card shows itself over the table and sends its new cards into the stock, one by one.</summary>
public sealed class PlusCards(LevelScene scene, TableCards cards) : WonCards(scene)
{
    const float PlusLeaveWay = 800f; // field units

    readonly lPoolInfoView<AddComboDeckCardView> addComboDeckTable = scene.Table<AddComboDeckCardView>();
    readonly lPoolInfoView<ShowPlusCardView> showPlusCardTable = scene.Table<ShowPlusCardView>();

    public void RunAddComboDeck()
    {
        foreach (var order in addComboDeckTable.Backwards) JoinStock(order);
    }

    void JoinStock(AddComboDeckCardView join)
    {
        const string missing = "cant find CardView RunAddComboDeck";
        if (!join.init)
        {
            if (!cards.TryCard(join, cards.GetCardView(join.card, join.card_id), out var card, missing)) return;
            // The card is lifted, placed at its start and hidden here, before the release is
            // tested, so it does not show while it waits.
            card.SetDepth(Scene.InFlight(join.depth, PairLift));
            join.Borrow(card.tr);
            Put(join.tr, join.from);
            join.tr?.Active = false;
            join.init = true;
        }
        // While the card is held back, IsDue is not called, so its delay starts to run only after
        // the release.
        if (join.wait_action || !IsDue(ref join.curtmwait, join.tmwait)) return;
        // Meant for the start of the first leg. The isdown test is needed because curtmmove goes
        // back to zero when the drop begins, which would play the sound again.
        if (!join.isdown && join.curtmmove < .001f)
        {
            soundMgr.SendWwiseEvent(WwiseName.cardplus_get_card);
            join.tr?.Active = true;
        }
        join.curtmmove += DtTime;
        var t = Progress(join.curtmmove, join.tmmove);
        // On the way down the target is asked for again in each frame, so the card follows a stock
        // place that shifts during the flight.
        if (join.isdown)
        {
            (join.card_pos, _) = cards.InStock(join.card_id, join.card_pos, join.depth);
            // The last frame may overshoot, for example .31 s of .3 s, and the clamp keeps the
            // card from passing its place.
            Put(join.tr, Vector2.Lerp(join.from, join.card_pos, Math.Clamp(t, 0f, 1f)));
            if (join.curtmmove < join.tmmove) return;
            // Id and depth are copied first because the depth check comes after the record has
            // been removed.
            var (id, depth) = (join.card_id, join.depth);
            CardWeight.Land(join.tr);
            FieldInfo.RemoveView(join);
            FieldInfo.CheckDeckDepth(id, depth);
            return;
        }

        join.curtmscale += DtTime;
        var size = float.Lerp(.5f, 1f, Share(join.curtmscale, join.tmscale));
        join.tr?.LocalScale = new(size, size, 1f);
        if (join.curtmmove < join.tmmove)
        {
            // X moves evenly while Y first backs away from its target and then catches up. The
            // spin is one full turn, so it ends at 360 degrees and the reset to 0 below makes no
            // visible jump.
            Put(join.tr, new(float.Lerp(join.from.X, join.to.X, t), float.Lerp(join.from.Y, join.to.Y, Easing.EaseInBack(t))), 360f * Easing.EaseOutCirc(t));
            return;
        }
        Put(join.tr, join.to, 0f);
        join.tr?.LocalScale = Vector3.One;
        (join.isdown, join.from, join.tmmove, join.curtmmove) = (true, join.to, DropSeconds, 0f);
        // From here the card is dropping into the stock, so it leaves its flight depth for its own
        // depth there.
        if (cards.TryCard(join, cards.GetCardView(join.card, join.card_id), out var landing, missing)) landing.SetDepth(DepthOrder(join.depth));
    }

    public void RunPlusCardView()
    {
        foreach (var plus in showPlusCardTable.Backwards)
        {
            if (!IsDue(ref plus.curtmwaitmove, plus.tmwaitmove)) continue;
            if (!plus.init) Begin(plus);
            plus.curtmmove += DtTime;
            switch (plus.state)
            {
                case PlusStage.comes: ShowPlus(plus); break;
                case PlusStage.gives: HandOut(plus); break;
                case PlusStage.leaves: LeaveUp(plus); break;
            }
        }
    }

    void Begin(ShowPlusCardView plus)
    {
        plus.tmmove = ShowSeconds;
        plus.tr = Scene.CreateFieldGO(Res.flypluscardobj);
        if (plus.move_from_top) plus.from = FromTop;
        Put(plus.tr, plus.from, plus.start_angle);
        ShowNumber(plus, plus.create_card_arr.Length);
        plus.anim?.SetTrigger("Start");
        plus.tr?.Find("Body")?.Collect(plus.sprites); // only the card is lifted; its light stays on the table
        plus.SetDepth(Scene.InFlight(plus.depth, 0));
        plus.init = true;
        cards.ClearShownCard(plus.field_card_id);
        soundMgr.SendWwiseEvent(WwiseName.combo_get_cardplus);
    }

    void ShowPlus(ShowPlusCardView plus)
    {
        TurnUpright(plus.tr, plus.start_angle, ref plus.curtmstartangle, plus.tmstartangle);
        if (plus.curtmmove < plus.tmmove)
        {
            // The branch runs only while time is left, so the ratio stays below 1.
            Put(plus.tr, Vector2.Lerp(plus.from, plus.to, Easing.EaseInOutCubic(plus.curtmmove / plus.tmmove)));
            return;
        }
        Put(plus.tr, plus.to);
        plus.anim?.ResetTrigger("Start");
        (plus.state, plus.tmmove, plus.curtmmove) = (PlusStage.gives, 0f, 0f);
        // The same field_card_id is used later to find the cards this plus card may release. The
        // state has just been given a duration of zero, so HandOut acts on the next call without a
        // pause.
        FieldInfo.AddDecCard(plus.field_card_id, plus.create_card_arr, CardType.none, 0f);
    }

    /// <summary>
    /// Takes one pass more than there are cards. With three cards, passes one to three leave 2, 1
    /// and 0 on the counter, .3 s apart, and the fourth starts the exit. An empty list goes to the
    /// exit on the first pass.
    /// </summary>
    void HandOut(ShowPlusCardView plus)
    {
        if (plus.curtmmove < plus.tmmove) return;
        // This also serves the exit, which must start from zero elapsed time.
        plus.curtmmove = 0f;
        plus.curcount++;
        EnableLastAddComboDeck(plus.field_card_id);
        if (plus.curcount <= plus.create_card_arr.Length)
        {
            plus.tmmove = DropSeconds;
            plus.anim?.SetTrigger("Create");
            ShowNumber(plus, plus.create_card_arr.Length - plus.curcount);
            return;
        }
        (plus.from, plus.to) = (plus.to, plus.to + new Vector2(0f, PlusLeaveWay));
        (plus.state, plus.tmmove) = (PlusStage.leaves, .4f);
        plus.anim?.ResetTrigger("Create");
        plus.anim?.SetTrigger("Fade");
        soundMgr.SendWwiseEvent(WwiseName.jingle_green_card);
    }

    void LeaveUp(ShowPlusCardView plus)
    {
        // The exit lasts .4 s, in which the card rises 800 units and makes one and a half turns.
        var t = Share(plus.curtmmove, plus.tmmove);
        Put(plus.tr, Vector2.Lerp(plus.from, plus.to, t), 540f * t);
        if (t >= 1f) FieldInfo.RemoveView(plus);
    }

    void ShowNumber(ShowPlusCardView plus, int count)
    {
        var number = plus.Layer("Body/Number");
        number?.Picture = matchMgr.GetSpriteCashe(MatchMgr.GetPlusCardNumberSpriteName(count));
        // At zero the number is hidden, so the last card handed out leaves no digit behind.
        number?.Node.Active = count > 0;
    }

    /// <summary>The newest card that this plus card has made may join the stock.</summary>
    public void EnableLastAddComboDeck(int fieldCardId)
    {
        // Searches from the end of the table, where the newest records are, and releases one card
        // per call. If none is waiting for this plus card, nothing changes.
        for (var i = addComboDeckTable.Count - 1; i >= 0; i--)
        {
            if (addComboDeckTable.Items[i] is not { wait_action: true } card || card.field_card_id != fieldCardId) continue;
            card.wait_action = false;
            return;
        }
    }
}
