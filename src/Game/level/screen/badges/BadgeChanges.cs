/*
 * Plays changes to badges that stay on their cards, matching an order to its card by card_id. The
 * first frame of an ice, lock or arrow order looks up its target and sets init; if the target is
 * missing, the order is dropped. Ice then fades in and the arrow hops over several frames, while
 * locks get their suits at once and shake after a delay. Curtain orders have no such setup: they
 * are tried again until the curtain can be seen. An order leaves its table when its change is
 * done.
 */
using static Motion;

/// <summary>What lies on a card changes: ice grows thicker, locks get their suits, arrows hop, curtains open.</summary>
public sealed class BadgeChanges(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    const float ArrowHop = 20f;

    readonly lPoolInfoView<CardIceModifierView> iceModTable = scene.Table<CardIceModifierView>();
    readonly lPoolInfoView<CardUpDownModifierView> upDownModTable = scene.Table<CardUpDownModifierView>();
    readonly lPoolInfoView<CardCurtainModifierView> curtainModTable = scene.Table<CardCurtainModifierView>();
    readonly lPoolInfoView<CardSuitIceModifierView> suitIceModTable = scene.Table<CardSuitIceModifierView>();
    readonly lPoolInfoView<CardIceModifierBase2Move> iceModifierChangeTable = scene.Table<CardIceModifierBase2Move>();
    readonly lPoolInfoView<CardSuitIceChangeView> suitIceChangeTable = scene.Table<CardSuitIceChangeView>();
    readonly lPoolInfoView<CardUpDownChangeView> upDownChangeTable = scene.Table<CardUpDownChangeView>();
    readonly lPoolInfoView<CardCurtainChangeOpen> curtainChangeOpenTable = scene.Table<CardCurtainChangeOpen>();

    // The second layer of ice freezes over the first.
    public void RunIceModifierChange()
    {
        foreach (var move in iceModifierChangeTable.Backwards)
        {
            if (!move.init)
            {
                if (iceModTable.Find(move.card_id) is not { } ice)
                {
                    FieldInfo.RemoveView(move);
                    continue;
                }
                var thick = ice.Layer("Body/Body2");
                move.Borrow(thick?.Node);
                thick?.Node.Active = true;
                // Keeps the layer's tint but starts it transparent. The stored colour is the base
                // for the fade, which replaces nothing but its alpha.
                move.color = (thick?.Color ?? Color.White) with { A = 0f };
                thick?.Color = move.color;
                move.init = true;
            }

            move.curtmwait += DtTime;
            // The fade's clock starts in the frame that completes the wait, and that frame's time
            // counts towards both.
            if (move.curtmwait < move.tmwait) continue;
            move.curtmmove += DtTime;
            // The layer may be gone before the fade ends; the order then falls through to its
            // removal. Otherwise alpha follows Share: .1 of .4 seconds gives .25, and the last
            // frame gives exactly 1 because Share clamps. A tmmove of 0 shows the full layer at
            // once.
            if (move.tr is { } layer && layer.Exists())
            {
                layer.Get<Sprite>()?.Color = move.color with { A = Share(move.curtmmove, move.tmmove) };
                if (move.curtmmove < move.tmmove) continue;
            }
            FieldInfo.RemoveView(move);
        }
    }

    public void RunSuitIceChange()
    {
        foreach (var move in suitIceChangeTable.Backwards)
        {
            // Looked up again in each frame, so locks that vanish during the delay just miss their
            // shake and the order still ends.
            var locks = suitIceModTable.Find(move.card_id);
            if (!move.init)
            {
                if (locks is null)
                {
                    FieldInfo.RemoveView(move);
                    continue;
                }
                SetLocks(locks, move);
                move.init = true;
            }

            move.tmmove -= DtTime;
            if (move.tmmove >= 0f) continue;
            locks?.anim?.SetTrigger("Shake");
            FieldInfo.RemoveView(move);
        }
    }

    /// <summary>
    /// Stores the suits first, so that the chain checks below run on a view that already holds the
    /// new ones.
    /// </summary>
    void SetLocks(CardSuitIceModifierView locks, CardSuitIceChangeView to)
    {
        (locks.suit, locks.suit_1, locks.suit_2, locks.suit_3) = (to.modifier_suit, to.modifier_suit_1, to.modifier_suit_2, to.modifier_suit_3);
        Show("Suit1", locks.suit);
        Show("Suit2", locks.suit_1);
        Show("Suit3", locks.suit_2);
        Show("Suit4", locks.suit_3);
        locks.tr?.Find("Chain1")?.Active = locks.IsChain1Enabled();
        locks.tr?.Find("Chain2")?.Active = locks.IsChain2Enabled();

        void Show(string name, SuitType suit)
        {
            if (locks.Layer(name) is not { } sprite) return;
            sprite.Picture = matchMgr.GetSpriteCashe(MatchMgr.GetSuitIceSpriteName(suit));
            // A disabled suit leaves the sprite's visibility as it was.
            if (suit != SuitType.disabled) sprite.Node.Active = true;
        }
    }

    // The arrow hops up or down with the rank.
    public void RunCardUpDownModChange()
    {
        foreach (var move in upDownChangeTable.Backwards)
        {
            // StartArrow has already removed the order when it returns false, so nothing more may
            // be done with it here.
            if (!move.init && !StartArrow(move)) continue;

            move.curtmmove += DtTime;
            var hop = HopOf(move);
            // Place and size are worked out from the stored start, not added up frame by frame.
            // The hop is 0 at the end, so the arrow lands exactly where and as large as it began.
            Put(move.tr, move.start_pos + ArrowWay(move) * hop);
            var size = move.start_size * Growth(hop);
            move.tr?.LocalScale = new(size, size, 1f);
            if (move.curtmmove >= move.tmmove) FieldInfo.RemoveView(move);
        }
    }

    /// <summary>
    /// Prepares the hop and changes the card's rank at once, before the arrow has moved. False
    /// means that the card has no view and the order is gone. A missing arrow doesn't stop the
    /// order: the rank still changes and the sound still plays.
    /// </summary>
    bool StartArrow(CardUpDownChangeView move)
    {
        if (cards.GetCardView(move.card_type, move.card_id) is not { } card)
        {
            FieldInfo.RemoveView(move);
            return false;
        }
        card.init_card = move.card_type;
        if (card is CardView) card.Layer("Body/Number")?.Picture = matchMgr.GetSpriteCashe(MatchMgr.GetCardSpriteName(move.card_type, card.init_suit));
        move.Borrow(upDownModTable.Find(move.card_id)?.tr?.Find("Body"));
        // a change that replaces another takes over in the middle of its hop
        move.start_pos = PlaceOf(move.tr) - ArrowWay(move) * HopOf(move);
        // Takes the growth of the current hop out of the size, as the line above does for the
        // place. Halfway through, the hop is 1 and a seen scale of 1.25 gives a start size of 1.
        move.start_size = (move.tr?.LocalScale.X ?? 1f) / Growth(HopOf(move));
        soundMgr.StartWwiseSingleEvent(move.modifier == CardModifier.c_up ? WwiseName.arrow_up : WwiseName.arrow_down, .2f);
        return move.init = true;
    }

    static float Growth(float hop) => 1f + .25f * hop;

    /// <summary>
    /// A finished move counts as no hop. The comparison also keeps a tmmove of 0 away from the
    /// division.
    /// </summary>
    static float HopOf(CardUpDownChangeView move) => move.curtmmove < move.tmmove ? Hop(move.curtmmove / move.tmmove) : 0f;

    static Vector2 ArrowWay(CardUpDownChangeView move) => new(0f, move.modifier == CardModifier.c_up ? ArrowHop : -ArrowHop);

    public void RunCurtainChangeOpen()
    {
        foreach (var change in curtainChangeOpenTable.Items)
        {
            change.tmwait -= DtTime;
            // Here is_moved means that the order must stay. TryDraw isn't called before the wait
            // is over. Going forwards lets the later of two due changes to one curtain have the
            // last word.
            change.is_moved = change.tmwait > 0f || !TryDraw(change);
        }
        for (var i = curtainChangeOpenTable.Count - 1; i >= 0; i--)
            if (curtainChangeOpenTable.Items[i] is { is_moved: false } change) FieldInfo.RemoveView(change);
    }

    // A curtain that can't be seen yet opens or closes once it is.
    bool TryDraw(CardCurtainChangeOpen change)
    {
        // True means that the order is done with, which includes a card without a curtain; false
        // keeps it for another try in the next frame.
        if (curtainModTable.Find(change.card_id) is not { } curtain) return true;
        if (curtain.tr is { Active: false }) return false;
        if (change.immedeantly) curtain.SetOpenImmedently(change.is_open);
        else
        {
            curtain.SetOpen(change.is_open);
            soundMgr.SendWwiseEvent(change.is_open ? WwiseName.cards_curtain_fold : WwiseName.cards_curtain_unfold);
        }
        return true;
    }
}
