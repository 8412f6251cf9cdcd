// What a card carries for the player bursts and flies to the panel.
public partial class ViewChildProcessing
{
    const float ToPanelSeconds = 0.8f;

    /// <summary>A place on a card in field units, turned with the card.</summary>
    static Vector2 OnCard(Node card, Vector2 place) =>
        PlaceOf(card) + Vector2.Transform(place, Matrix3x2.CreateRotation(card.LocalAngle * MathF.PI / 180f));

    /// <summary>Where a card's badge lies in field units.</summary>
    static Vector2 BadgePlace(CardModifierView badge) => badge.tr is { } tr ? OnCard(tr, PlaceOf(badge.sr_base?.Node)) : new(badge.init_x, badge.init_y);

    Vector3 FieldToUI(Vector2 place) => wndMgr.WorldToUISpace(new(fieldtr.ToWorld(place), 0f));

    void RunCoinsBreak()
    {
        for (var i = move_card_coins_break_table.Count - 1; i >= 0; i--)
        {
            var move = move_card_coins_break_table.Items[i];
            if (!move.init)
            {
                if (GetBadge(move.card_id) is not { } badge)
                {
                    fieldinfo.RemoveView(move);
                    continue;
                }
                var place = BadgePlace(badge);
                var panel = FieldToUI(place);
                CreateEffect(res.coinssplinersobj, place);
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

    void RunChipsBreak()
    {
        for (var i = move_card_chips_break_table.Count - 1; i >= 0; i--)
        {
            var move = move_card_chips_break_table.Items[i];
            if (!move.init)
            {
                if (GetBadge(move.card_id) is not { } badge)
                {
                    fieldinfo.RemoveView(move);
                    continue;
                }
                var place = BadgePlace(badge);
                var panel = FieldToUI(place);
                CreateEffect(res.chipssplinersobj, place);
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

    void RunPerkBreak()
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
        if (GetBadge(move.card_id) is not { } badge) return null;
        var place = BadgePlace(badge);
        PlayCopy(badge.tr, badge.tr?.Find("Burst"), PlaceOf(badge.sr_base?.Node));
        fieldinfo.RemoveModifierViews(move.card_id);
        return place;
    }
}
