/// <summary>What is still on its way, and what is cut short.</summary>
public partial class ViewChildProcessing
{
    const float HandDownWay = 500f, HandDownSeconds = 0.3f;

    /// <summary>The deal needs these steps of play: cards turn over, leave the stock and slide in it.</summary>
    protected void DoDeckMoveView()
    {
        RunMoveChangeView();
        RunIceModifierChange();
        RunMoveDeckHandTable();
        RunMoveCardTable();
        RunSuitIceChange();
        RunCurtainChangeOpen();
    }

    protected void DoBoosterView()
    {
        RunEnableBooster();
        RunUpdateBoosterLabel();
    }

    public bool IsComboNextExists(int combo_id)
    {
        foreach (var next in combo_next_table.Items)
            if (next.combo_id == combo_id && next.curtmwait < next.tmwait) return true;
        return false;
    }

    /// <summary>Something that may still change the field; the end of the level waits for it.</summary>
    public bool IsWaitCompleteTabels() => // sic: given name
        bomb_change_count_table.Count + add_combo_deck_table.Count + show_plus_card_table.Count
        + show_wild_card_table.Count + show_jackpot_card_table.Count > 0;

    public bool IsPiggiBankMove() => move_pb_table.Count + pb_table.Count > 0;

    /// <summary>The newest card that this plus card has made may join the stock.</summary>
    public void EnableLastAddComboDeck(int field_card_id)
    {
        for (var i = add_combo_deck_table.Count - 1; i >= 0; i--)
        {
            if (add_combo_deck_table.Items[i] is not { wait_action: true } card || card.field_card_id != field_card_id) continue;
            card.wait_action = false;
            return;
        }
    }

    public void ClearMoveToScoreTable()
    {
        for (var i = movetoscore_table.Count - 1; i >= 0; i--)
        {
            var move = movetoscore_table.Items[i];
            RemoveStockCard(move);
            fieldinfo.RemoveView(move);
        }
    }

    public void ClearSoundEventTable()
    {
        fieldinfo.ClearViewTable<SoundEventView>();
        soundMgr.SendWwiseEvent(WwiseName.money_from_cards_stop);
    }

    public void ClearCardFall()
    {
        for (var i = card_fall_table.Count - 1; i >= 0; i--)
            if (i < card_fall_table.Count) fieldinfo.ClearViews(card_fall_table.Items[i].card_id);
    }

    /// <summary>The hand leaves the screen, each card from where it was to lie.</summary>
    public void MoveHandCardDown()
    {
        var hand = fieldinfo.GetHandArr();
        CDebug.Log($"move hand card down problem: pool={hand.Count}");
        foreach (var card in hand.Items)
        {
            if (GetCardView(card.card_id) is not { } view) CDebug.Log("move hand card down problem: can't get view");
            else if (view.tr is not { } tr) CDebug.Log("move hand card down problem: can't get tr");
            else SlideDown(card.card_id, tr);
        }
    }

    void SlideDown(int card_id, Node tr)
    {
        var from = tr.LocalPosition;
        if (GetView(move_hand_table, card_id) is { } move)
        {
            from = new(move.field_to_pos, 0f);
            fieldinfo.RemoveView(move);
        }
        tweenMgr.Move(tr, from, from - new Vector3(0f, HandDownWay, 0f), HandDownSeconds, checkobj: true).SetEase(Easing.Ease.EaseInOut);
    }
}
