// A card turns over in three acts: it narrows and darkens, shows its other side and widens, and settles with a wobble.
public partial class ViewChildProcessing
{
    /// <summary>
    /// The third act lasts this long whatever tmmove the move came with. ShowAct fades the wobble
    /// by the same number, so that it has died out when the act ends.
    /// </summary>
    const float WobbleSeconds = 0.3f;

    void RunMoveChangeView()
    {
        // From the end, because TurnUp may remove the move it is given.
        for (var i = card_cange_table.Count - 1; i >= 0; i--) TurnUp(card_cange_table.Items[i]);
    }

    /// <summary>
    /// Sets the move up in its first frame, even while tmwait still runs, then plays acts 0, 1 and
    /// 2. The first two take tmmove each: with 0.2 the flip lasts about 0.2 + 0.2 + 0.3 = 0.7
    /// seconds after the wait.
    /// </summary>
    void TurnUp(CardChangeView move)
    {
        if (!move.init)
        {
            if (!TryCard(move, GetCardView(move.init_card, move.card_id), out var card, "cant find CardView RunMoveChaneView")) return;
            // If the field has this card face down and an undo move is pending, this move only
            // removes itself and leaves the turning to the undo.
            if (IsOutdated(move.card_id, is_up: true))
            {
                fieldinfo.RemoveView(move);
                return;
            }
            // A flip the other way would scale the same card in the same frames, so it has to go
            // before this one starts.
            fieldinfo.RemoveView<CardChangeDownView>(move.card_id);
            // what the card is gets decided when it turns
            (card.init_suit, card.init_card) = (move.init_suit, move.init_card);
            (move.tr, move.shadow_tr) = (card.tr, card.shadow_tr);
            move.spritearr.Clear();
            move.tr?.Collect(move.spritearr, inactive: false);
            (move.act_index, move.is_sound) = (0, false);
            move.init = true;
            // A duration near zero means no animation: the side is shown in this frame, without
            // the wait and without the sound.
            if (move.tmmove < 0.001f)
            {
                ShowSide(card, move.card_id, move.is_up);
                fieldinfo.RemoveView(move);
                return;
            }
        }

        move.curtmwait += dtTime;
        if (move.curtmwait < move.tmwait) return;
        if (!move.is_sound)
        {
            move.is_sound = true;
            soundMgr.SendWwiseEvent(move.init_modifier switch
            {
                CardModifier.curtain => WwiseName.cards_curtain_reveal,
                CardModifier.bsuit => WwiseName.cards_bsuit_reveal,
                _ => WwiseName.cards_reveal,
            });
        }
        // The card may vanish during the wait or between two frames, and ShowAct needs a node.
        if (!move.tr.Exists())
        {
            fieldinfo.RemoveView(move);
            return;
        }

        move.curtmmove += dtTime;
        // Read before EndAct resets the clock. The last frame of an act is still drawn before the
        // next act is set up.
        var over = move.curtmmove > move.tmmove;
        ShowAct(move.tr, move.shadow_tr, move.card_id, move.spritearr, ref move.shadow_pos, move.act_index, Share(move.curtmmove, move.tmmove), move.curtmmove);
        if (!over) return;
        // The sides change where the card is narrowest. This must come before EndAct, which raises
        // act_index, and it yields the shadow_pos from which act 1 moves the shadow.
        if (move.act_index == 0)
            TurnOver(GetCardView(move.init_card, move.card_id), move.card_id, is_up: true, move.spritearr, move.shadow_tr, out move.shadow_pos);
        if (!EndAct(move.tr, move.shadow_tr, move.card_id, ref move.act_index, ref move.tmmove, ref move.curtmmove)) fieldinfo.RemoveView(move);
    }

    void RunMoveChangeDownView()
    {
        for (var i = card_cange_undo_table.Count - 1; i >= 0; i--) TurnDown(card_cange_undo_table.Items[i]);
    }

    /// <summary>
    /// Unlike TurnUp, it waits first: the card is looked up and checked when tmwait has run out, so
    /// the state of that moment decides.
    /// </summary>
    void TurnDown(CardChangeDownView move)
    {
        const string error = "cant find CardView RunMoveChangeDownView";
        move.tmwait -= dtTime;
        if (move.tmwait > 0f) return;
        if (!move.init)
        {
            if (!TryCard(move, GetCardView(move.card_id), out var card, error)) return;
            if (IsOutdated(move.card_id, is_up: false))
            {
                fieldinfo.RemoveView(move);
                return;
            }
            // The mirror of the removal in TurnUp: of two opposite flips, the one set up later
            // wins.
            fieldinfo.RemoveView<CardChangeView>(move.card_id);
            (move.tr, move.shadow_tr) = (card.tr, card.shadow_tr);
            move.spritearr.Clear();
            move.tr?.Collect(move.spritearr, inactive: false);
            (move.act_index, move.is_down_pos) = (0, true);
            move.init = true;
        }
        if (!move.tr.Exists())
        {
            fieldinfo.RemoveView(move);
            return;
        }

        move.curtmmove += dtTime;
        var over = move.curtmmove > move.tmmove;
        ShowAct(move.tr, move.shadow_tr, move.card_id, move.spritearr, ref move.shadow_pos, move.act_index, Share(move.curtmmove, move.tmmove), move.curtmmove);
        if (!over) return;
        if (move.act_index == 0)
        {
            CDebug.LogFormat("sun moon undo problem: init_card={0} card_id={1}", move.init_card, move.card_id);
            TurnOver(GetCardView(move.init_card, move.card_id), move.card_id, is_up: false, move.spritearr, move.shadow_tr, out move.shadow_pos, error);
        }
        if (!EndAct(move.tr, move.shadow_tr, move.card_id, ref move.act_index, ref move.tmmove, ref move.curtmmove)) fieldinfo.RemoveView(move);
    }

    // A move taken back and played again at once turns its card both ways: the way in which the card lies now counts.
    bool IsOutdated(int card_id, bool is_up) =>
        fieldinfo.GetCard(card_id) is { } card && card.is_up != is_up && (is_up ? card_cange_undo_table.Count : card_cange_table.Count) > 0;

    // ---- the acts, the same for both ways ----

    void ShowAct(Node card, Node? shadow, int card_id, List<Sprite> sprites, ref Vector3 shadow_pos, int act, float u, float passed)
    {
        switch (act)
        {
            case 0:
                // Halfway, at u = 0.5, the card is 0.55 wide and 1.05 high.
                var narrow = new Vector3(1f - 0.9f * u, 1f + 0.1f * u, 1f);
                SetCardScale(card, card_id, narrow);
                SetChangerScale(card_id, narrow);
                SetGrey(sprites, 1f - 0.5f * u);
                break;
            case 1:
                // Begins at 0.1 by 1.1, where act 0 ended, so the card doesn't jump.
                SetCardScale(card, card_id, new(0.1f + 0.9f * u, 1.1f - 0.1f * u, 1f));
                if (shadow is null) break;
                shadow.LocalScale = new(0.25f + 0.75f * u, 1.1f - 0.1f * u, 1f);
                shadow.LocalPosition = Vector3.Lerp(shadow_pos, card.LocalPosition, u);
                break;
            default:
                // Four swings a second, counted in seconds and not in u. At 0.0625 the sine is 1
                // and the fade 0.79, which makes the card about 1.055 wide.
                var swing = MathF.Sin(8f * MathF.PI * passed) * (1f - passed / WobbleSeconds);
                SetCardScale(card, card_id, new(1f + 0.07f * swing, 1f, 1f));
                break;
        }
    }

    void TurnOver(BaseCardView? card, int card_id, bool is_up, List<Sprite> sprites, Node? shadow, out Vector3 shadow_pos,
        string error = "cant find CardView EmptyMoveView")
    {
        shadow_pos = default;
        if (is_up && GetChangerView(card_id)?.tr is { } wrapping) PlayCopy(wrapping, wrapping.Find("Burst"), default);
        if (card is null) App.Log.Error(error);
        else ShowSide(card, card_id, is_up);
        // Act 0 left the sprites at half brightness and act 1 doesn't touch them.
        SetGrey(sprites, 1f);
        if (shadow is null || card?.tr is not { } tr) return;
        shadow_pos = tr.LocalPosition + new Vector3(ShadowOffset, 0f);
        shadow.LocalPosition = shadow_pos;
        shadow.LocalAngles = tr.LocalAngles;
        // The size that act 1 gives the shadow at u = 0.
        shadow.LocalScale = new(0.25f, 1.1f, 1f);
        shadow.Active = true;
    }

    // The cover last: it hides or shows what lies below it.
    void ShowSide(BaseCardView card, int card_id, bool is_up)
    {
        card.SetUp(is_up, matchMgr);
        SetCardModUp(card_id, is_up);
        SetChangerUp(card_id, is_up);
    }

    /// <summary>
    /// Tells whether another act follows. The switch sees the act that has just ended, as act++
    /// yields the old value. Time beyond the end of an act is dropped.
    /// </summary>
    bool EndAct(Node card, Node? shadow, int card_id, ref int act, ref float tmmove, ref float curtmmove)
    {
        curtmmove = 0f;
        switch (act++)
        {
            case 0:
                return true;
            case 1:
                card.LocalScale = Vector3.One;
                shadow?.Active = false;
                tmmove = WobbleSeconds;
                return true;
            default:
                // The last wobble frame can fall a little past the end, and the changer still has
                // its scale from act 0.
                SetCardScale(card, card_id, Vector3.One);
                SetChangerScale(card_id, Vector3.One);
                return false;
        }
    }
}
