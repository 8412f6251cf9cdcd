/// <summary>Marks on cards, the height of the bottom row, sounds and vibrations.</summary>
public partial class ViewChildProcessing
{
    const float SingleSoundSeconds = 0.2f;

    // A mark waits until its card has come from the stock.
    void BuildCardTips()
    {
        for (var i = card_tips_table.Count - 1; i >= 0; i--)
        {
            var view = card_tips_table.Items[i];
            if (!view.init) MakeCardTip(view);
            view.curtmwait += dtTime;
            if (view.tmwait > 0.01f && view.curtmwait > view.tmwait && view.tr is { Active: false } tr) tr.Active = true;
        }
        card_tips_table.Changed = false;
    }

    void MakeCardTip(CardTipsView view)
    {
        if (GetView(move_deck_hand_table, view.card_id) is { } move)
        {
            var left = move.tmwait - move.curtmwait + move.tmmove - move.curtmmove;
            var wait = view.tmwait + left + 0.1f;
            if (left > 0.001f && wait > view.tmwait) view.tmwait = wait;
        }
        view.tr = CreateFieldGO(view.is_arrow ? res.tips_selectobj : res.tips_select_noarrow_obj);
        view.sr_base = view.tr.Find("Body")?.Get<Sprite>();
        view.sr_arrow = view.is_arrow ? view.tr.Find("Arrow/Body")?.Get<Sprite>() : null;
        PutAt(view.tr, view.init_x, view.init_y, view.init_angle);
        view.SetDepth(view.depth); // given as an order, not as a card's place in the pile
        view.SetUp(view.is_up, matchMgr);
        if (view.tmwait > 0.01f) view.tr.Active = false;
        view.init = true;
    }

    /// <summary>Lays the hand and the stock at the height of the panel's buttons.</summary>
    protected void RunCorrectBottom()
    {
        if (correct_bottom_table.Count == 0) return;
        var y = GetBottomAnchorY();
        for (var i = correct_bottom_table.Count - 1; i >= 0; i--)
        {
            var correct = correct_bottom_table.Items[i];
            fieldinfo.SetCorrectCardPos(correct.card_id, correct.x, y);
            if (GetCardView(correct.card_id) is { } view) MoveToRow(view, correct.x, y);
            // after a win the stock leaves card by card
            else if (!fieldinfo.IsGameComplete()) App.Log.Error("cant find CardView EmptyMoveView");
            fieldinfo.RemoveView(correct);
        }
        // cards that were played since the row was asked to move still aim at its old height
        foreach (var played in move_hand_table.Items)
        {
            played.field_to_pos.Y = y;
            fieldinfo.SetCorrectCardPos(played.card_id, played.field_to_pos.X, y);
        }
    }

    void MoveToRow(BaseCardView view, float x, float y)
    {
        (view.init_x, view.init_y) = (x, y);
        foreach (var shake in empty_table.Items)
            if (shake.card_id == view.card_id) (shake.init_x, shake.init_y) = (x, y); // where it settles
        if (!IsLandingAt(view.card_id, new(x, y)) && view.tr is { } card) card.LocalPosition = new(x, y, 0f);
        if (GetView(card_tips_table, view.card_id) is not { } tip) return;
        if (tip.tr is { } mark) mark.LocalPosition = new(x, y, 0f);
        else App.Log.Error($"RunCorrectBottom->CardTipsView transform is null id={view.card_id}");
    }

    /// <summary>Leads a card that flies to the row to its new place.</summary>
    bool IsLandingAt(int card_id, Vector2 place)
    {
        if (GetView(move_hand_table, card_id) is not null) return true;
        if (GetView(move_deck_hand_table, card_id) is { } drawn) drawn.field_to_pos = drawn.view_to_pos = place;
        else if (GetView(move_deck_hand_undo_table, card_id) is { } returned) returned.field_to_pos = returned.view_to_pos = place;
        else if (GetView(move_card_table, card_id) is { } slid) slid.to = place;
        else if (GetView(extra_addmove_table, card_id) is { } added) added.to = place;
        else return false;
        return true;
    }

    protected void RunSoundEvent()
    {
        foreach (var sound in sound_event_table.Items)
        {
            sound.curtmwait += dtTime;
            if (sound.curtmwait <= sound.tmwait) continue;
            if (sound.is_single) soundMgr.StartWwiseSingleEvent(sound.name, SingleSoundSeconds, 0f);
            else soundMgr.SendWwiseEvent(sound.name, sound.value);
        }
        for (var i = sound_event_table.Count - 1; i >= 0; i--)
            if (sound_event_table.Items[i] is var sound && sound.curtmwait > sound.tmwait) fieldinfo.RemoveView(sound);
    }

    protected void RunVibrationEvent()
    {
        for (var i = vibration_event_table.Count - 1; i >= 0; i--)
        {
            var vibration = vibration_event_table.Items[i];
            vibrationMgr.CreateVibration(vibration.name, vibration.tmwait);
            fieldinfo.RemoveView(vibration);
        }
    }

    // The record stays while its sound runs: it is what stops it.
    protected void RunLoopSoundEvent()
    {
        if (!sound_loop_event_table.Changed) return;
        var waiting = false;
        foreach (var loop in sound_loop_event_table.Items)
        {
            if (loop.init) continue;
            loop.tmwait -= dtTime;
            if (loop.tmwait > 0f)
            {
                waiting = true;
                continue;
            }
            loop.soundMgr = soundMgr;
            loop.event_id = soundMgr.StartWwiseLoopEvent(loop.start_name, 0f);
            loop.init = true;
        }
        sound_loop_event_table.Changed = waiting;
    }
}
