/*
 * Turns cards face up or face down, one order per turning card, advanced once per frame. TurnUp
 * and TurnDown differ in how they start, wait and sound; both then hand over to Turn. Turn adds
 * the time, lets ShowAct draw the current act and, when the act has run out, does the step between
 * acts: change the side, begin the wobble, or remove the order. The act number, clock, sprites and
 * shadow live in the order. Starting one way removes the card's order for the other way, so that
 * two never drive one card.
 */
using static Motion;

/// <summary>A card turns over in three acts: it narrows and darkens, shows its other side and widens, and settles with a wobble.</summary>
public sealed class Flips(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    const float WobbleSeconds = .3f;

    readonly lPoolInfoView<CardChangeView> cardChangeTable = scene.Table<CardChangeView>();
    readonly lPoolInfoView<CardChangeDownView> cardChangeUndoTable = scene.Table<CardChangeDownView>();

    public void RunMoveChangeView()
    {
        foreach (var order in cardChangeTable.Backwards) TurnUp(order);
    }

    void TurnUp(CardChangeView move)
    {
        if (!move.init)
        {
            if (!cards.TryCard(move, cards.GetCardView(move.init_card, move.card_id), out var card, "cant find CardView RunMoveChaneView")) return;
            // A turn up is dropped if the card is known to lie face down while any turn down is
            // still in the table. That count covers the whole table, not just this card. A card
            // the field doesn't know is never outdated.
            if (IsOutdated(move.card_id, isUp: true))
            {
                FieldInfo.RemoveView(move);
                return;
            }
            // The opposite turn would go on writing the scale and side of the same card.
            FieldInfo.RemoveView<CardChangeDownView>(move.card_id);
            // rank and suit are decided when the card turns
            (card.init_suit, card.init_card) = (move.init_suit, move.init_card);
            Begin(move, card);
            move.is_sound = false;
            // With practically no duration the side is set at once, and the wait, the sound and
            // the acts are all skipped.
            if (move.tmmove < .001f)
            {
                cards.SetSide(card, move.card_id, move.is_up);
                FieldInfo.RemoveView(move);
                return;
            }
        }

        // The card has already been taken over when this wait runs, so an earlier turn down is
        // stopped at once and not when the wait ends.
        move.curtmwait += DtTime;
        if (move.curtmwait < move.tmwait) return;
        if (!move.is_sound)
        {
            move.is_sound = true;
            // A modifier may bring its own turning sound; without one, the ordinary reveal is
            // played.
            soundMgr.SendWwiseEvent(Badge.Of(move.init_modifier)?.Turns ?? WwiseName.cards_reveal);
        }
        if (!move.tr.Exists())
        {
            FieldInfo.RemoveView(move);
            return;
        }

        Turn(move, isUp: true);
    }

    public void RunMoveChangeDownView()
    {
        foreach (var order in cardChangeUndoTable.Backwards) TurnDown(order);
    }

    void TurnDown(CardChangeDownView move)
    {
        const string error = "cant find CardView RunMoveChangeDownView";
        // Here the wait comes first and is counted down in tmwait itself. The card is taken over,
        // and checked for being outdated, only when the wait is up.
        move.tmwait -= DtTime;
        if (move.tmwait > 0f) return;
        if (!move.init)
        {
            if (!cards.TryCard(move, cards.GetCardView(move.card_id), out var card, error)) return;
            if (IsOutdated(move.card_id, isUp: false))
            {
                FieldInfo.RemoveView(move);
                return;
            }
            FieldInfo.RemoveView<CardChangeView>(move.card_id);
            Begin(move, card);
            move.is_down_pos = true;
        }
        if (!move.tr.Exists())
        {
            FieldInfo.RemoveView(move);
            return;
        }

        Turn(move, isUp: false, error);
    }

    // A move taken back and played again at once turns its card both ways: what counts is how the card lies now.
    bool IsOutdated(int cardId, bool isUp) =>
        FieldInfo.GetCard(cardId) is { } card && card.is_up != isUp && (isUp ? cardChangeUndoTable.Count : cardChangeTable.Count) > 0;

    // ---- the acts, the same for both ways ----

    static void Begin(CardTurnView move, BaseCardView card)
    {
        move.Borrow(card);
        move.tr?.Collect(move.sprites, inactive: false);
        (move.act_index, move.init) = (0, true);
    }

    /// <summary>
    /// Two acts of tmmove and a wobble of .3 seconds: with tmmove at .2 a turn takes about .7. Each
    /// act starts its clock at 0, so whatever a frame ran over is dropped.
    /// </summary>
    void Turn<T>(T move, bool isUp, string error = "cant find CardView EmptyMoveView") where T : CardTurnView, new()
    {
        move.curtmmove += DtTime;
        // Drawn before the end is checked, so each act shows its final shape before the next one
        // begins.
        ShowAct(move, Share(move.curtmmove, move.tmmove));
        if (move.curtmmove <= move.tmmove) return;
        move.curtmmove = 0f;
        // The switch sees the act that has just ended, while act_index already names the next one.
        switch (move.act_index++)
        {
            case 0:
                TurnOver(move, cards.GetCardView(move.init_card, move.card_id), isUp, error);
                break;
            case 1:
                move.tr?.LocalScale = Vector3.One;
                move.shadow_tr?.Active = false;
                // Overwrites the order's own duration, so from here on tmmove no longer tells how
                // long half a turn took.
                move.tmmove = WobbleSeconds;
                break;
            default:
                cards.SetCardScale(move.tr, move.card_id, Vector3.One);
                // The first act narrows the changer as well, and the later acts in ShowAct don't
                // touch it, so it gets its full width back here.
                cards.GetChangerView(move.card_id)?.tr?.LocalScale = Vector3.One;
                FieldInfo.RemoveView(move);
                break;
        }
    }

    void ShowAct(CardTurnView move, float u)
    {
        switch (move.act_index)
        {
            case 0:
                // Ends at width .1 and height 1.1, exactly where the next act starts; change one
                // and the other has to follow, or the card jumps.
                var narrow = new Vector3(1f - .9f * u, 1f + .1f * u, 1f);
                cards.SetCardScale(move.tr, move.card_id, narrow);
                cards.GetChangerView(move.card_id)?.tr?.LocalScale = narrow;
                SetGrey(move.sprites, 1f - .5f * u);
                break;
            case 1:
                cards.SetCardScale(move.tr, move.card_id, new(.1f + .9f * u, 1.1f - .1f * u, 1f));
                if (move.shadow_tr is not { } shadow || move.tr is not { } card) break;
                shadow.LocalScale = new(.25f + .75f * u, 1.1f - .1f * u, 1f);
                // The card's place is read on every frame, so the shadow closes in on the card
                // even if it moves.
                shadow.LocalPosition = Vector3.Lerp(move.shadow_pos, card.LocalPosition, u);
                break;
            default:
                // Counted in seconds, not in u: one swing takes .25 seconds, so a little more than
                // one fits into the wobble. The first peak, at .0625 seconds, widens the card to
                // about 1.055, and 1 - u brings it to rest.
                var swing = MathF.Sin(8f * MathF.PI * move.curtmmove) * (1f - u);
                cards.SetCardScale(move.tr, move.card_id, new(1f + .07f * swing, 1f, 1f));
                break;
        }
    }

    void TurnOver(CardTurnView move, BaseCardView? card, bool isUp, string error)
    {
        if (!isUp) CDebug.LogFormat("sun moon undo problem: init_card={0} card_id={1}", move.init_card, move.card_id);
        else if (cards.GetChangerView(move.card_id)?.tr is { } wrapping) Scene.PlayCopy(wrapping, wrapping.Find("Burst"), default);
        // Without a view the error is logged and the remaining acts still run, so the order is
        // removed as usual.
        if (card is null) App.Log.Error(error);
        else cards.SetSide(card, move.card_id, isUp);
        // The first act left the sprites at half brightness; the new side is shown in full colour.
        SetGrey(move.sprites, 1f);
        if (move.shadow_tr is not { } shadow || move.tr is not { } tr) return;
        move.shadow_pos = tr.LocalPosition + new Vector3(ShadowOffset, 0f);
        shadow.LocalPosition = move.shadow_pos;
        shadow.LocalAngles = tr.LocalAngles;
        // The same size that the second act gives the shadow at u = 0, so nothing jumps when it
        // appears.
        shadow.LocalScale = new(.25f, 1.1f, 1f);
        shadow.Active = true;
    }
}
