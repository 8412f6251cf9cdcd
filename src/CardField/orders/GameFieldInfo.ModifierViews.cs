// How modifiers and turning cards show themselves.
public sealed partial class GameFieldInfo
{
    const float BreakTime = .5f; // seconds from the hand to the lock

    void ShowLockSuits(Cell card, float tmMove)
    {
        var view = AddView<CardSuitIceChangeView>(card.card_id);
        view.tmmove = tmMove;
        view.modifier_suit = card.modifier_suit;
        view.modifier_suit_1 = card.modifier_suit_1;
        view.modifier_suit_2 = card.modifier_suit_2;
        view.modifier_suit_3 = card.modifier_suit_3;
    }

    void CreateUpDownChangeView(Cell card, CardType newCardType)
    {
        var passed = 0f;
        foreach (var old in AddViewTable<CardUpDownChangeView>().Items)
            if (old.card_id == card.card_id) passed = old.curtmmove;
        RemoveView<CardUpDownChangeView>(card.card_id);

        var view = AddView<CardUpDownChangeView>(card.card_id);
        view.modifier = card.modifier;
        view.card_type = newCardType;
        view.tmmove = .4f;
        view.curtmmove = passed;
        // one that has yet to turn over shows the new rank when it does
        foreach (var turn in AddViewTable<CardChangeView>().Items)
            if (turn.card_id == card.card_id) turn.init_card = newCardType;
    }

    void CreateBombChangeCount(Cell card)
    {
        RemoveView<CardBombChangeCount>(card.card_id);
        var view = AddView<CardBombChangeCount>(card.card_id);
        view.card_mod_count = card.mod_count;
        view.new_count = CardRules.GetBombModCoint(card.modifier) - card.mod_count;
    }

    void CreateCardCurtainChangeOpen(Cell card, float tmWait, bool immedeantly)
    {
        RemoveView<CardCurtainChangeOpen>(card.card_id);
        var view = AddView<CardCurtainChangeOpen>(card.card_id);
        view.tmwait = tmWait;
        view.is_open = card.is_open;
        view.immedeantly = immedeantly;
    }

    /// <summary>Takes down a modifier that breaks without a show of its own.</summary>
    void ClearCardModView(Cell card, CardModifier oldMod)
    {
        if (!CardRules.IsBomb(oldMod))
        {
            RemoveModifierViews(card.card_id);
            return;
        }
        var view = AddView<CardBombModBreakView>(card.card_id);
        view.tmmove = 1.5f;
        view.pos = new(card.x, card.y);
        ClearSoundLoopEvent(WwiseName.bomb_fuse_loop, card.card_id);
        CreateSoundEvent(0, WwiseName.bomb_destruction, card.card_id);
    }

    void MoveIceBreakFromHand(Cell handCard, Cell card)
    {
        var view = AddView<MoveIceBreakCard>(handCard.card_id);
        view.hand_card_type = handCard.card;
        view.ice_card_id = card.card_id;
        view.from_pos = GetHandCardPos();
        view.field_to_pos = new(card.x, card.y);
        view.card_angle = card.angle;
        view.tmmove = BreakTime;
    }

    void MoveSuitIceBreakFromHand(Cell handCard, Cell card, SuitType suit, int index)
    {
        var view = AddView<MoveSuitIceBreakCard>(handCard.card_id);
        view.hand_card_type = handCard.card;
        view.hand_suit_type = suit;
        view.break_index = index;
        view.is_break_complete = card.modifier != CardModifier.bsuit;
        view.ice_card_id = card.card_id;
        view.from_pos = GetHandCardPos();
        view.field_to_pos = new(card.x, card.y);
        view.card_angle = card.angle;
        view.tmmove = BreakTime;
    }

    void MoveColorIceBreakFromHand(Cell handCard, Cell card, CardModifier oldMod)
    {
        var view = AddView<MoveColorIceBreakCard>(handCard.card_id);
        view.init_suit = card.suit;
        view.init_card = view.ice_card_type = card.card;
        view.hand_card_type = handCard.card;
        view.mod_type = oldMod;
        view.ice_card_id = card.card_id;
        view.from_pos = GetHandCardPos();
        view.field_to_pos = new(card.x, card.y);
        view.card_angle = view.field_angle = card.angle;
        view.tmmove = BreakTime;
    }

    void MoveCoinsBreak(Cell card, int coins)
    {
        LogTrace?.Invoke($"coins problem: move coins break coins={coins}");
        var view = AddView<MoveCoinsBreakCard>(card.card_id);
        view.coins_count = coins;
        view.init_x = card.x;
        view.init_y = card.y;
    }

    void MoveChipsBreak(Cell card, int count)
    {
        var view = AddView<MoveChipsBreakCard>(card.card_id);
        view.chips_count = count;
        view.init_x = card.x;
        view.init_y = card.y;
    }

    void MovePerkBreak(Cell card)
    {
        var combo = GetComboInfo();
        var view = AddView<MovePerkBreakCard>(card.card_id);
        view.type = card.modifier;
        view.combo_id = combo.id;
        view.combo_type = combo.type;
        view.combo_count = combo.card_count;
        view.point_count = combos.user_combo_card_count + 1;
        view.init_x = card.x;
        view.init_y = card.y;
    }

    /// <summary>Turns a card face up, unless it always lies that way.</summary>
    public void CreateCardChangeView(Cell card)
    {
        if (!CardRules.IsFaceUpCard(card.card, card.changer)) CreateCardChangeView2(card, .15f, 0, false);
    }

    void CreateCardChangeView2(Cell card, float tmMove, float tmWait, bool isUpSound)
    {
        var view = AddView<CardChangeView>(card.card_id);
        view.tmwait = tmWait;
        view.tmmove = tmMove;
        view.init_card = card.card;
        view.init_suit = card.suit;
        view.init_modifier = card.modifier;
        view.is_up = card.is_up;
        view.is_open = card.is_open;
        view.is_up_sound = isUpSound;

        if (card.card == CardType.moon) CreateSoundEvent(tmWait, WwiseName.cards_pair_moon, card.card_id);
        if (card.card == CardType.sun) CreateSoundEvent(tmWait, WwiseName.cards_pair_sun, card.card_id);
        ShowTurnedModifier(card, tmMove, tmWait);
    }

    void ShowTurnedModifier(Cell card, float tmMove, float tmWait)
    {
        if (Badge.Of(card.modifier) is { Appears: not WwiseName.none } badge) CreateSoundEvent(tmWait, badge.Appears, card.card_id);
        switch (card.modifier)
        {
            case CardModifier.ice:
                var ice = AddView<CardIceModifierBase2Move>(card.card_id);
                ice.tmmove = .45f;
                ice.tmwait = 2 * tmMove + .6f + tmWait;
                break;
            case CardModifier.bomb_9 or CardModifier.bomb_8 or CardModifier.bomb_7:
                CreateSoundLoopEvent(WwiseName.bomb_fuse_loop, WwiseName.bomb_fuse_loop_stop, tmWait, card.card_id);
                break;
            case CardModifier.curtain:
                CreateCardCurtainChangeOpen(card, 0, true);
                break;
            case CardModifier.bsuit:
                SetRandomModSuitCard(card, tmMove + tmWait);
                break;
        }
    }

    void CreateCardChangeDownView(Cell card, float tmMove)
    {
        var view = AddView<CardChangeDownView>(card.card_id);
        view.init_card = card.card;
        view.init_suit = card.suit;
        view.is_up = card.is_up;
        view.tmmove = tmMove;
        view.tmwait = card.changer == CardChanger.surprice ? .35f : 0;
        if (CardRules.IsBomb(card.modifier)) ClearSoundLoopEvent(WwiseName.bomb_fuse_loop, card.card_id);
    }

    public void EditorShowCardUp()
    {
        foreach (var card in cardArr.Items)
            if (card.is_up && IsFieldCard(card)) CreateCardChangeView(card);
    }
}
