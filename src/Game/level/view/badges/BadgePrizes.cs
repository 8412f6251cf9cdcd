/*
 * Plays the orders that follow when a card with coins, chips or a perk breaks. A coin or chip
 * order bursts the badge through Burst on its first pass, starts the flight to the panel, and then
 * only counts time until tmmove is over; its init flag keeps the burst from playing twice. A perk
 * order is done in a single pass through TakePerk. Both paths read the badge's place before they
 * remove the card's modifier views, and FieldToUI turns that place into panel coordinates.
 */
using static Motion;

/// <summary>What a card carries for the player bursts and flies to the panel.</summary>
public sealed class BadgePrizes(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    /// <summary>
    /// Shared by the coin and chip counts, the chest and the sound of chips going there, so a
    /// change here shifts them together.
    /// </summary>
    const float ToPanelSeconds = .8f;

    readonly lPoolInfoView<MoveCoinsBreakCard> move_card_coins_break_table = scene.Table<MoveCoinsBreakCard>();
    readonly lPoolInfoView<MoveChipsBreakCard> move_card_chips_break_table = scene.Table<MoveChipsBreakCard>();
    readonly lPoolInfoView<MovePerkBreakCard> move_card_perk_break_table = scene.Table<MovePerkBreakCard>();

    public void RunCoinsBreak()
    {
        // Backwards, because RemoveView takes orders out of the table while the loop runs.
        foreach (var move in move_card_coins_break_table.Backwards)
        {
            if (!move.init)
            {
                // Without a badge there is no place to start from, so the order is dropped with no
                // effect, count or sound.
                if (Burst(move.card_id, res.coinssplinersobj) is not { } panel)
                {
                    fieldinfo.RemoveView(move);
                    continue;
                }
                fieldinfo.CreateCoinsModView(panel.X, panel.Y, 0f);
                fieldinfo.CreateConsoleCoinsViewWnd(move.coins_count, ToPanelSeconds);
                fieldinfo.CreateConsoleChest(ToPanelSeconds);
                soundMgr.StartWwiseSingleEvent(WwiseName.coin_card_collect, .2f);
                move.init = true;
            }
            // Runs in the first pass too: with tmmove 1 and passes of .3 the sum goes .3, .6, .9,
            // 1.2, and the order leaves in the fourth.
            move.curtmmove += dtTime;
            if (move.curtmmove > move.tmmove) fieldinfo.RemoveView(move);
        }
    }

    public void RunChipsBreak()
    {
        foreach (var move in move_card_chips_break_table.Backwards)
        {
            if (!move.init)
            {
                if (Burst(move.card_id, res.chipssplinersobj) is not { } panel)
                {
                    fieldinfo.RemoveView(move);
                    continue;
                }
                fieldinfo.CreateChipsModView(panel.X, panel.Y, 0f);
                fieldinfo.CreateConsoleChipsView(move.chips_count, ToPanelSeconds);
                fieldinfo.CreateConsoleChest(ToPanelSeconds);
                soundMgr.StartWwiseSingleEvent(WwiseName.chips_card_collect, 0f);
                soundMgr.StartWwiseSingleEvent(WwiseName.chips_card_to_chest, ToPanelSeconds);
                move.init = true;
            }
            move.curtmmove += dtTime;
            if (move.curtmmove > move.tmmove) fieldinfo.RemoveView(move);
        }
    }

    public void RunPerkBreak()
    {
        foreach (var move in move_card_perk_break_table.Backwards)
        {
            // Vector2.Zero is a value and not null, so an order that is no perk still gets its
            // combo view; only null skips it. Either way the order is gone after this pass.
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

    /// <summary>The badge makes room for splinters. Answers where the panel sees its place; nothing when the card has none.</summary>
    Vector3? Burst(int card_id, Template? splinters)
    {
        if (cards.GetBadge(card_id) is not { } badge) return null;
        var place = BadgePlace(badge);
        Scene.CreateEffect(splinters, place);
        fieldinfo.RemoveModifierViews(card_id);
        return FieldToUI(place);
    }

    /// <summary>
    /// Goes through world space, so that the field's own position and scale are taken into account.
    /// </summary>
    Vector3 FieldToUI(Vector2 place) => wndMgr.WorldToUISpace(new(Scene.fieldtr.ToWorld(place), 0f));
}
