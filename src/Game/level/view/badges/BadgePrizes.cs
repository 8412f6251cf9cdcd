using static Motion;

/// <summary>What a card carries for the player bursts and flies to the panel.</summary>
public sealed class BadgePrizes(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    const float ToPanelSeconds = 0.8f;

    readonly lPoolInfoView<MoveCoinsBreakCard> move_card_coins_break_table = scene.Table<MoveCoinsBreakCard>();
    readonly lPoolInfoView<MoveChipsBreakCard> move_card_chips_break_table = scene.Table<MoveChipsBreakCard>();
    readonly lPoolInfoView<MovePerkBreakCard> move_card_perk_break_table = scene.Table<MovePerkBreakCard>();

    Vector3 FieldToUI(Vector2 place) => wndMgr.WorldToUISpace(new(Scene.fieldtr.ToWorld(place), 0f));

    public void RunCoinsBreak()
    {
        for (var i = move_card_coins_break_table.Count - 1; i >= 0; i--)
        {
            var move = move_card_coins_break_table.Items[i];
            if (!move.init)
            {
                if (cards.GetBadge(move.card_id) is not { } badge)
                {
                    fieldinfo.RemoveView(move);
                    continue;
                }
                var place = BadgePlace(badge);
                var panel = FieldToUI(place);
                Scene.CreateEffect(res.coinssplinersobj, place);
                fieldinfo.CreateCoinsModView(panel.X, panel.Y, 0f);
                fieldinfo.CreateConsoleCoinsViewWnd(move.coins_count, ToPanelSeconds);
                fieldinfo.CreateConsoleChest(ToPanelSeconds);
                soundMgr.StartWwiseSingleEvent(WwiseName.coin_card_collect, 0.2f);
                fieldinfo.RemoveModifierViews(move.card_id);
                move.init = true;
            }
            move.curtmmove += dtTime;
            if (move.curtmmove > move.tmmove) fieldinfo.RemoveView(move);
        }
    }

    public void RunChipsBreak()
    {
        for (var i = move_card_chips_break_table.Count - 1; i >= 0; i--)
        {
            var move = move_card_chips_break_table.Items[i];
            if (!move.init)
            {
                if (cards.GetBadge(move.card_id) is not { } badge)
                {
                    fieldinfo.RemoveView(move);
                    continue;
                }
                var place = BadgePlace(badge);
                var panel = FieldToUI(place);
                Scene.CreateEffect(res.chipssplinersobj, place);
                fieldinfo.CreateChipsModView(panel.X, panel.Y, 0f);
                fieldinfo.CreateConsoleChipsView(move.chips_count, ToPanelSeconds);
                fieldinfo.CreateConsoleChest(ToPanelSeconds);
                soundMgr.StartWwiseSingleEvent(WwiseName.chips_card_collect, 0f);
                soundMgr.StartWwiseSingleEvent(WwiseName.chips_card_to_chest, ToPanelSeconds);
                fieldinfo.RemoveModifierViews(move.card_id);
                move.init = true;
            }
            move.curtmmove += dtTime;
            if (move.curtmmove > move.tmmove) fieldinfo.RemoveView(move);
        }
    }

    public void RunPerkBreak()
    {
        for (var i = move_card_perk_break_table.Count - 1; i >= 0; i--)
        {
            var move = move_card_perk_break_table.Items[i];
            if (TakePerk(move) is { } place)
            {
                var panel = FieldToUI(place);
                fieldinfo.AddComboPerkView(move.combo_id, move.combo_count, move.point_count, move.combo_type, move.type, panel.X, panel.Y, 0f);
            }
            fieldinfo.RemoveView(move);
        }
    }

    // Where the perk lay. What is no perk starts from the middle of the field; a perk without its badge doesn't start at all.
    Vector2? TakePerk(MovePerkBreakCard move)
    {
        if (!CardRules.IsPerk(move.type)) return Vector2.Zero;
        if (cards.GetBadge(move.card_id) is not { } badge) return null;
        var place = BadgePlace(badge);
        Scene.PlayCopy(badge.tr, badge.tr?.Find("Burst"), PlaceOf(badge.sr_base?.Node));
        fieldinfo.RemoveModifierViews(move.card_id);
        return place;
    }
}
