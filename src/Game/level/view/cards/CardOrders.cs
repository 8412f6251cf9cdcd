// What the field tells a card to be at once: its place, depth, face and strength.
public partial class ViewChildProcessing
{
    // Brings the field and its bottom row to a new window size. Cards on their way to the row land first, or they would lie at its old height.
    void CheckCardPos()
    {
        if (_camera.IsEmpty || IsRowMoving()) return;
        if ((App.Screen.Width, App.Screen.Height) == (scrWidth, scrHeigth)) return;

        CDebug.Log("screen problem: ViewChildProcessing CheckCardPos");
        var any = false;
        foreach (var card in card_table.Items)
        {
            if (!card.active || !card.init) continue;
            any = true;
            if (card.init_place != StartCardPlace.field) card.tr?.LocalPosition = new(card.init_x, card.init_y, 0f);
        }
        if (any)
        {
            (scrWidth, scrHeigth) = (App.Screen.Width, App.Screen.Height);
            game_console?.SetWildCardFieldScale();
            fieldinfo.CreateBottomCorrect();
            fieldinfo.EditorCorrectTipsPos();
            matchMgr.CheckEditBackScale();
        }
        SetFieldScalePos();
    }

    bool IsRowMoving() =>
        move_card_table.Count + move_deck_hand_table.Count + move_deck_hand_undo_table.Count + move_hand_table.Count + wild_move_hand_table.Count
        + extra_addmove_table.Count + move_hand_deck_table.Count > 0;

    void RunCardPos()
    {
        foreach (var set in card_pos_table.Items)
        {
            if (!set.active) continue;
            set.init = true;
            var order = DepthOrder(set.depth);
            SetCardParam(set.card_type, set.card_id, set.x, set.y, set.angle, order, set.is_up);
            SetCardModParam(set.card_id, set.x, set.y, set.angle, order, set.is_up, set.is_open);
            SetChangerParam(set.changer, set.card_id, set.x, set.y, set.angle, order, set.is_up);
        }
        RemoveAll(card_pos_table);
    }

    void RunCardDepth()
    {
        foreach (var set in card_depth_table.Items)
        {
            if (!set.active) continue;
            set.init = true;
            if (GetCardView(set.card_type, set.card_id) is { init: true } card) card.SetDepth(DepthOrder(set.depth));
            SetCardModDepth(set.card_id, DepthOrder(set.depth));
        }
        RemoveAll(card_depth_table);
    }

    void RunCardUp()
    {
        for (var i = card_up_table.Count - 1; i >= 0; i--)
        {
            var set = card_up_table.Items[i];
            if (GetCardView(set.card_type, set.card_id) is CardView card)
            {
                (card.init_suit, card.init_card) = (set.suit_type, set.card_type);
                card.SetUp(set.is_up, matchMgr);
            }
            fieldinfo.RemoveView(set);
        }
    }

    void RunDisabledCardDepth()
    {
        for (var i = card_disabled_depth_table.Count - 1; i >= 0; i--)
        {
            var set = card_disabled_depth_table.Items[i];
            GetCardView(set.card_id)?.tr?.Active = !set.is_desabled;
            fieldinfo.RemoveView(set);
        }
    }

    void RunCardAlpha()
    {
        for (var i = card_alpha_table.Count - 1; i >= 0; i--)
        {
            var fade = card_alpha_table.Items[i];
            fade.tm_wait -= dtTime;
            if (fade.tm_wait > 0f) continue;

            var card = GetCardView(fade.card_id);
            fade.cur_tm_move += dtTime;
            card?.SetAlpha(float.Lerp(fade.from_alpha, fade.to_alpha, Share(fade.cur_tm_move, fade.tm_move)));
            if (card is null || fade.tm_move < fade.cur_tm_move) fieldinfo.RemoveView(fade);
        }
    }

    void RemoveAll<T>(lPoolInfoView<T> table) where T : BaseView, new()
    {
        for (var i = table.Count - 1; i >= 0; i--) fieldinfo.RemoveView(table.Items[i]);
    }
}
