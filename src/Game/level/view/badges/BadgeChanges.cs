/*
 * Plays four kinds of change to what lies on cards: a second layer of ice fading in, lock suits
 * being swapped, rank arrows hopping, and curtains opening or closing. Each public Run method is
 * one frame's step over its own table of orders: it finds the card or its modifier by card_id,
 * moves the order's timers on by dtTime and removes the order through fieldinfo when it is done.
 * Progress is kept in the order itself, between frames. The tables are fetched once, at
 * construction, so an instance serves only the scene it was made with.
 */
using static Motion;

/// <summary>What lies on a card changes: ice grows thicker, locks get their suits, arrows hop, curtains open.</summary>
public sealed class BadgeChanges(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    const float ArrowHop = 20f;

    readonly lPoolInfoView<CardIceModifierView> ice_mod_table = scene.Table<CardIceModifierView>();
    readonly lPoolInfoView<CardUpDownModifierView> updown_mod_table = scene.Table<CardUpDownModifierView>();
    readonly lPoolInfoView<CardCurtainModifierView> curtain_mod_table = scene.Table<CardCurtainModifierView>();
    readonly lPoolInfoView<CardSuitIceModifierView> suit_ice_mod_table = scene.Table<CardSuitIceModifierView>();
    readonly lPoolInfoView<CardIceModifierBase2Move> ice_modifier_cange_table = scene.Table<CardIceModifierBase2Move>();
    readonly lPoolInfoView<CardSuitIceChangeView> suit_ice_cange_table = scene.Table<CardSuitIceChangeView>();
    readonly lPoolInfoView<CardUpDownChangeView> updown_change_table = scene.Table<CardUpDownChangeView>();
    readonly lPoolInfoView<CardCurtainChangeOpen> curtain_change_open_table = scene.Table<CardCurtainChangeOpen>();

    // The second layer of ice freezes over the first.
    public void RunIceModifierChange()
    {
        // Goes from the end because RemoveView takes orders out of the table while the loop is
        // still running.
        foreach (var move in ice_modifier_cange_table.Backwards)
        {
            if (!move.init)
            {
                if (ice_mod_table.Find(move.card_id) is not { } ice)
                {
                    fieldinfo.RemoveView(move);
                    continue;
                }
                move.sr = ice.sr_base_2;
                move.sr?.Node.Active = true;
                move.color = (move.sr?.Color ?? Color.White) with { A = 0f };
                // The layer is switched on fully transparent so that it stays unseen through the
                // wait below; move.color keeps its tint for the fade.
                move.sr?.Color = move.color;
                move.init = true;
            }

            move.curtmwait += dtTime;
            if (move.curtmwait < move.tmwait) continue;
            move.curtmmove += dtTime;
            // If the sprite is gone there is nothing left to fade, and the order ends as soon as
            // its wait is over.
            if (move.sr.Exists())
            {
                move.sr.Color = move.color with { A = Share(move.curtmmove, move.tmmove) };
                if (move.curtmmove < move.tmmove) continue;
            }
            fieldinfo.RemoveView(move);
        }
    }

    public void RunSuitIceChange()
    {
        foreach (var move in suit_ice_cange_table.Backwards)
        {
            var locks = suit_ice_mod_table.Find(move.card_id);
            if (!move.init)
            {
                if (locks is null)
                {
                    fieldinfo.RemoveView(move);
                    continue;
                }
                SetLocks(locks, move);
                move.init = true;
            }

            move.tmmove -= dtTime;
            // Only a value below zero ends the order: with tmmove 0.5 and frames of 0.25 it reads
            // 0.25, 0 and -0.25, so the shake comes on the third frame, though the suits were
            // swapped on the first.
            if (move.tmmove >= 0f) continue;
            locks?.anim?.SetTrigger("Shake");
            fieldinfo.RemoveView(move);
        }
    }

    void SetLocks(CardSuitIceModifierView locks, CardSuitIceChangeView to)
    {
        (locks.suit, locks.suit_1, locks.suit_2, locks.suit_3) = (to.modifier_suit, to.modifier_suit_1, to.modifier_suit_2, to.modifier_suit_3);
        Show(locks.sr_suit, locks.suit);
        Show(locks.sr_suit_1, locks.suit_1);
        Show(locks.sr_suit_2, locks.suit_2);
        Show(locks.sr_suit_3, locks.suit_3);
        locks.sr_chain_1?.Node.Active = locks.IsChain1Enabled();
        locks.sr_chain_2?.Node.Active = locks.IsChain2Enabled();

        void Show(Sprite? sprite, SuitType suit)
        {
            if (sprite is null) return;
            sprite.Picture = matchMgr.GetSpriteCashe(MatchMgr.GetSuitIceSpriteName(suit));
            if (suit != SuitType.disabled) sprite.Node.Active = true;
        }
    }

    // The arrow jumps the way in which the rank goes.
    public void RunCardUpDownModChange()
    {
        foreach (var move in updown_change_table.Backwards)
        {
            // False means that StartArrow has already removed the order, so it must not be played
            // or removed again.
            if (!move.init && !StartArrow(move)) continue;

            move.curtmmove += dtTime;
            var hop = HopOf(move);
            Put(move.tr, move.start_pos + ArrowWay(move) * hop);
            var size = move.start_size * Growth(hop);
            move.tr?.LocalScale = new(size, size, 1f);
            if (move.curtmmove >= move.tmmove) fieldinfo.RemoveView(move);
        }
    }

    bool StartArrow(CardUpDownChangeView move)
    {
        if (cards.GetCardView(move.card_type, move.card_id) is not { } card)
        {
            fieldinfo.RemoveView(move);
            return false;
        }
        card.init_card = move.card_type;
        if (card is CardView { sr_number: { } number })
            number.Picture = matchMgr.GetSpriteCashe(MatchMgr.GetCardSpriteName(move.card_type, card.init_suit));
        move.tr = updown_mod_table.Find(move.card_id)?.sr_base?.Node;
        // a change that replaces another takes over in the middle of its hop
        move.start_pos = PlaceOf(move.tr) - ArrowWay(move) * HopOf(move);
        // Divides out the growth of a hop under way, or sizes would pile up: at hop 0.5 the growth
        // is 1.125, so a scale of 1.125 goes back to 1.
        move.start_size = (move.tr?.LocalScale.X ?? 1f) / Growth(HopOf(move));
        soundMgr.StartWwiseSingleEvent(move.modifier == CardModifier.c_up ? WwiseName.arrow_up : WwiseName.arrow_down, .2f);
        return move.init = true;
    }

    static float Growth(float hop) => 1f + .25f * hop;

    /// <summary>
    /// The comparison also keeps a tmmove of 0 from being divided by. At the end it gives 0, so the
    /// last frame puts the arrow back at start_pos and start_size.
    /// </summary>
    static float HopOf(CardUpDownChangeView move) => move.curtmmove < move.tmmove ? Hop(move.curtmmove / move.tmmove) : 0f;

    static Vector2 ArrowWay(CardUpDownChangeView move) => new(0f, move.modifier == CardModifier.c_up ? ArrowHop : -ArrowHop);

    public void RunCurtainChangeOpen()
    {
        foreach (var change in curtain_change_open_table.Items)
        {
            change.tmwait -= dtTime;
            change.is_moved = change.tmwait > 0f || !TryDraw(change);
        }
        // A false is_moved marks a finished order. Removing in a second pass lets the first go
        // forwards, so the later of two orders for one curtain has the last word.
        for (var i = curtain_change_open_table.Count - 1; i >= 0; i--)
            if (curtain_change_open_table.Items[i] is { is_moved: false } change) fieldinfo.RemoveView(change);
    }

    // A curtain that can't be seen yet opens or closes once it is.
    bool TryDraw(CardCurtainChangeOpen change)
    {
        // True here means finished, not drawn: without a curtain the order is dropped instead of
        // waiting for ever.
        if (curtain_mod_table.Find(change.card_id) is not { } curtain) return true;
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
