// A tap, from the finger to the move.
public sealed partial class GameFieldInfo
{
    const float HandMoveTime = 0.5f; // seconds

    public void OnCardTap(int card_id)
    {
        if (!bot_no_editor_view) last_time_click = Clock();
        card_pool.Recycle();
        if (IsGameComplete() || IsTipsActWait() || !IsGameFieldCardExists()) return;
        if (IsTips() && !IsCardAskedByTip()) return;

        var card = GetCard(card_id);
        // The place keeps naming where a card started, even after it was drawn; in_hand tells the
        // drawn cards from those still in the stock.
        if (card is { in_hand: false, place: StartCardPlace.add_deck })
        {
            // any card of the stock stands for its top card
            card = GetTopDeckCard();
            // The top card may still be on its way into the stock on screen; until it lands the
            // tap is dropped and no move is counted.
            if (card == null || IsDeckWaitViewCard(card.card_id)) return;
        }
        if (!IsTapTaken(card)) return;

        // Cleared so that whatever stands here after the move was turned up by that move.
        last_card_up = CardType.none;
        bool show_extra_tips;
        if (card.place == StartCardPlace.add_deck)
        {
            DrawDeckCard(card, out show_extra_tips, out var show_undo_tips);
            // The card has been drawn by now. The hint comes on top of the finished move, and tips
            // do not advance on this tap.
            if (show_undo_tips && undo_enabled && undo_tips_enabled)
            {
                ShowTipsUndo();
                return;
            }
        }
        else if (!PlayFieldCard(card, out show_extra_tips)) return;

        // The offer of extra cards goes first; a running tip moves on only when there is no such
        // offer.
        if (show_extra_tips && extra_tips_enabled) ShowExtraUndo();
        else if (IsTips() || IsTipsActive()) ShowNextTips(1);
    }

    /// <summary>A tip that wants no card takes the tap for itself.</summary>
    bool IsCardAskedByTip()
    {
        if (IsCardTapTips() && !IsDefaultClickTips()) return true;
        // The tap is lost either way. It moves the tips on unless the tip waits for its own
        // button, in which case nothing happens.
        if (IsDefaultClickTips() || !IsBtnTips() || IsBtnDefaultClickTips()) ShowNextTips(1);
        return false;
    }

    /// <summary>Answers the taps that can't become a move.</summary>
    bool IsTapTaken([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] Cell? card)
    {
        var tip = IsCardTapTips();
        if (card == null)
        {
            if (tip) RefuseTipTap();
            return false;
        }
        // Cards on the hand are never played. During a tip that points at this very card it shakes
        // like any refused card, while another one counts as a wrong answer.
        if (card.in_hand)
        {
            if (tip && !IsCardTips(card.card_id)) RefuseTipTap();
            else CreateEmptyMoveView(card, 0);
            return false;
        }
        // Stock cards lie face down, so this test leaves them out. On the field a closed curtain
        // shakes, but a covered card gives no answer outside a tip.
        if (card.place != StartCardPlace.add_deck && (!card.is_up || !card.is_open))
        {
            if (tip) CreateCardTipsClick();
            else if (card.is_up) CreateEmptyMoveView(card, 0);
            return false;
        }
        if (!tip || IsCardTips(card.card_id)) return true;

        RefuseTipTap();
        return false;
    }

    void RefuseTipTap()
    {
        CreateCardTipsClick();
        AddBaloonAnimation("Fail", 0);
    }

    void DrawDeckCard(Cell card, out bool show_extra_tips, out bool show_undo_tips)
    {
        show_undo_tips = false;
        user_move_index++;
        AddUserChainCardActInfo();
        NextChain();
        // Reported while the combo still exists; PlaceDeckCardToHand resets it further down.
        if (IsComboPlayed) AddComboActInfo(card.card_id, ComboActType.reset_by_deck, GetComboInfo());
        AddCardActInfo(card, CardActType.to_hand);
        AddUserChainActInfo();

        // Judges the old hand card, so it has to run before the new one covers it. The streak
        // counts draws that passed over a playable card: two in a row give 2, and a draw with
        // nothing to play sets it back to 0. An empty hand leaves it as it was.
        if (GetUpHandCard() is { } hand) user_card_lose = ViewNoChainCard(hand, out show_undo_tips) ? user_card_lose + 1 : 0;
        user_chain_count = user_real_chain_count = 0;
        // The drawn card is passed so that it is left out of the reactions.
        ChangeUpDownMod(card);
        PlaceDeckCardToHand(card, out show_extra_tips);

        ClearViewTable<WildCardComboMove>();
        ClearViewTable<ComboPointView>();
        ClearViewTable<ComboNextUndoView>();
        ClearViewTable<ComboPerkView>();
        ClearViewTable<FlyComboSuitView>();
        ClearViewTable<FlyComboPerkView>();
        CreateEditorUpdateInfoView();
        used_deck_card_count++;
        ClearWaitTipsTimer();
    }

    bool PlayFieldCard(Cell card, out bool show_extra_tips)
    {
        show_extra_tips = false;
        // With an empty hand there is nothing to play on, and the tap ends without a shake.
        if (GetUpHandCard() is not { } hand) return false;
        if (!IsPutCard_2(card, hand))
        {
            CreateEmptyMoveView(card, 0);
            ClearWaitTipsTimer();
            return false;
        }

        // Counters change only from here on, so a refused tap costs no move and keeps the streak
        // of missed cards.
        user_move_index++;
        user_field_card_count++;
        user_card_lose = 0;
        // Runs before the card leaves the field, so cards that this move uncovers do not react
        // until the next one. Leaving out the played card keeps its rank as it was when the move
        // was allowed.
        ChangeUpDownMod(card);
        if (IsModifierBlockCard(card) || card.modifier == CardModifier.ice) BreakLock(card, hand, out show_extra_tips);
        else
        {
            CollectModifier(card);
            PutFieldCardToHand(card);
            card.modifier = CardModifier.none; // not before: the combo has counted it
        }

        user_real_chain_count++;
        if (wild_enabled) AddComboWildCardShow();
        CreateVibration(VibrationType.selection, 0);
        ClearWaitTipsTimer();
        return true;
    }

    void PutFieldCardToHand(Cell card)
    {
        // MoveCardToHand overwrites the card's position, and the reward and combo shows must still
        // start from where it lay.
        var (fx, fy) = (card.x, card.y);
        AddCardActInfo(card, CardActType.to_hand);
        PutOnHand(card);
        // The card has to be off the field before this call, or what it covered would not turn up.
        // The chain count grows only when the card uncovered nothing and was not prepared for a
        // chain.
        if (!ActivateUpFieldCards() && !IsPreparedChainCard(card)) user_chain_card_count++;
        MoveCardToHand(card, HandMoveTime);
        CountCollectedCard(card.card);
        CreateConsoleCoinsView(GetCoinsChainAdd(), HandMoveTime);
        AddCardChainReward(fx, fy);
        EnableBoosterView(PlayerItemType.undo, true);
        if (IsComboPlayed) AddCardCombo(card, fx, fy, HandMoveTime);
        user_total_field_card_count++;
    }

    void CountCollectedCard(CardType card)
    {
        var quest = card switch
        {
            CardType.c_j => QuestKey.Jacks,
            CardType.c_q => QuestKey.Queens,
            CardType.c_k => QuestKey.Kings,
            CardType.c_a => QuestKey.Aces,
            _ => null,
        };
        // Other ranks belong to no quest and give null; without a listener the count is skipped.
        if (quest != null) CountQuest?.Invoke(quest, 1);
    }

    public void MoveCardToHand(Cell card, float tmmove)
    {
        var hand = GetHandCardPos();
        var view = AddView<MoveHandView>(card.card_id);
        view.card_type = card.card;
        // Start place and angle are copied first, since the lines at the end straighten the card
        // and put it on the hand at once.
        view.from_pos = new(card.x, card.y);
        view.field_to_pos = hand;
        view.start_angle = card.angle;
        view.tmmove = tmmove;
        view.curtmmove = view.tmshadow = view.curtmshadow = 0;
        view.depth = GetCardHandDepth(card);
        view.total_field_card_count = user_total_field_card_count;
        // Read after the card has left the field, so it is true for the card that clears it.
        view.is_complete_card = !IsGameFieldCardExists();
        view.is_combo_enabled = combo_enabled;

        card.angle = 0;
        card.depth = view.depth;
        MoveTo(card, hand);
    }

    /// <summary>The top card of the hand is spent on a lock; the card under the lock stays where it is.</summary>
    void PutFieldCardToHand_MoveMod(Cell card, out bool show_extra_tips)
    {
        show_extra_tips = false;
        // A suit lock with suits left keeps its modifier and needs more hand cards. This relies on
        // BreakLock having broken its suit already.
        if (card.modifier != CardModifier.bsuit || IsSuitIceBreak(card)) card.modifier = CardModifier.none;
        if (GetUpHandCard() is { } hand)
        {
            AddCardActInfo(hand, CardActType.destroy_from_hand);
            TakeFromHand(hand);
            RemoveCard(hand.card_id);
        }

        // The spent card was the last one, so the stock supplies the next to play on. If the stock
        // is empty too, the hand stays empty and no extra tip is asked for.
        if (hand_card_arr.Count == 0 && GetTopDeckCard() is { } next)
        {
            // As with an ordinary draw, the combo is reported before the placing resets it.
            if (IsComboPlayed) AddComboActInfo(next.card_id, ComboActType.reset_by_deck, GetComboInfo());
            AddCardActInfo(next, CardActType.to_hand);
            PlaceDeckCardToHand(next, out show_extra_tips);
        }
        EnableBoosterView(PlayerItemType.undo, true);
    }

    /// <summary>Shakes every card that could have been played; true when there was one.</summary>
    bool ViewNoChainCard(Cell hand_card, out bool show_undo_tips)
    {
        // The shakes start 0.3 s late. The same count decides about the undo hint and, through
        // DrawDeckCard, about the streak.
        var missed = GetNextChainCard_2(hand_card);
        foreach (var card in missed.Items) CreateEmptyMoveView(card, 0.3f);
        return show_undo_tips = missed.Count > 0;
    }

    /// <summary>A refused card shakes.</summary>
    public void CreateEmptyMoveView(Cell card, float tmwait)
    {
        var view = AddView<EmptyMoveView>(card.card_id);
        view.card_type = card.card;
        // The card itself does not move; the view keeps the resting place and angle that the shake
        // is based on.
        view.init_x = card.x;
        view.init_y = card.y;
        view.init_angle = card.angle;
        view.tmwait = tmwait;
        view.tmmove = 0.35f;
        view.curtmmove = 0;
    }

    public void ClearEmptyMoveView()
    {
        foreach (var view in AddViewTable<EmptyMoveView>().Items)
        {
            // Sets the shakes to their end instead of removing the views, so each one finishes as
            // if its time had run out.
            view.tmwait = 0;
            view.curtmmove = view.tmmove;
        }
    }

    public void CreateUndoEmptyMoveView(Cell card)
    {
        var view = AddView<UndoCardEmptyMove>(card.card_id);
        view.card_type = card.card;
        view.init_x = card.x;
        view.init_y = card.y;
        view.init_angle = card.angle;
        view.tmmove = view.tmscale = 0.15f;
        view.curtmmove = view.curtmscale = 0;
        view.scale_dir = 1;
    }
}
