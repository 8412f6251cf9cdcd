/*
 * Turns prizes lying on cards into flights to the panel. Coins and chips share Burst, which swaps
 * the badge for splinters and returns its canvas place; their orders then stay until tmmove has
 * passed. Perks go through TakePerk and are finished in one frame. Wherever a badge is used, its
 * place must be read before its views are removed, because the flight starts there.
 */
using static Motion;

/// <summary>What a card carries for the player bursts and flies to the panel.</summary>
public sealed class BadgePrizes(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    /// <summary>
    /// Goes to the coin and chip counters, the chest and the chest sound alike, so one change here
    /// keeps them in step.
    /// </summary>
    const float ToPanelSeconds = .8f;

    readonly lPoolInfoView<MoveCoinsBreakCard> moveCardCoinsBreakTable = scene.Table<MoveCoinsBreakCard>();
    readonly lPoolInfoView<MoveChipsBreakCard> moveCardChipsBreakTable = scene.Table<MoveChipsBreakCard>();
    readonly lPoolInfoView<MovePerkBreakCard> moveCardPerkBreakTable = scene.Table<MovePerkBreakCard>();

    public void RunCoinsBreak()
    {
        foreach (var move in moveCardCoinsBreakTable.Backwards)
        {
            if (!move.init)
            {
                // Burst takes the badge away, so it may run just once per order; init sees to
                // that. Without a badge the order ends here and no coins are sent to the panel.
                if (Burst(move.card_id, Res.coinssplinersobj) is not { } panel)
                {
                    FieldInfo.RemoveView(move);
                    continue;
                }
                FieldInfo.CreateCoinsModView(panel.X, panel.Y, 0f);
                FieldInfo.CreateConsoleCoinsViewWnd(move.coins_count, ToPanelSeconds);
                FieldInfo.CreateConsoleChest(ToPanelSeconds);
                soundMgr.StartWwiseSingleEvent(WwiseName.coin_card_collect, .2f);
                move.init = true;
            }
            // Nothing more is shown from here on; the order just remains in its table until its
            // time has run out.
            move.curtmmove += DtTime;
            if (move.curtmmove > move.tmmove) FieldInfo.RemoveView(move);
        }
    }

    public void RunChipsBreak()
    {
        foreach (var move in moveCardChipsBreakTable.Backwards)
        {
            if (!move.init)
            {
                // Null means that the card carries no badge: no flight, no count and no sound
                // follow.
                if (Burst(move.card_id, Res.chipssplinersobj) is not { } panel)
                {
                    FieldInfo.RemoveView(move);
                    continue;
                }
                FieldInfo.CreateChipsModView(panel.X, panel.Y, 0f);
                FieldInfo.CreateConsoleChipsView(move.chips_count, ToPanelSeconds);
                FieldInfo.CreateConsoleChest(ToPanelSeconds);
                soundMgr.StartWwiseSingleEvent(WwiseName.chips_card_collect, 0f);
                soundMgr.StartWwiseSingleEvent(WwiseName.chips_card_to_chest, ToPanelSeconds);
                move.init = true;
            }
            move.curtmmove += DtTime;
            if (move.curtmmove > move.tmmove) FieldInfo.RemoveView(move);
        }
    }

    public void RunPerkBreak()
    {
        foreach (var move in moveCardPerkBreakTable.Backwards)
        {
            // Vector2.Zero passes this test, as it is a value and not null, so prizes that aren't
            // perks still reach the panel.
            if (TakePerk(move) is { } place)
            {
                var panel = FieldToUI(place);
                FieldInfo.AddComboPerkView(move.combo_id, move.combo_count, move.point_count, move.combo_type, move.type, panel.X, panel.Y, 0f);
            }
            FieldInfo.RemoveView(move);
        }
    }

    // Where the perk lay. Other prizes start from the middle of the field; a perk whose badge is gone doesn't start at all.
    Vector2? TakePerk(MovePerkBreakCard move)
    {
        if (!CardRules.IsPerk(move.type)) return Vector2.Zero;
        if (cards.GetBadge(move.card_id) is not { } badge) return null;
        var place = BadgePlace(badge);
        // The burst is copied to the field before the badge goes, and so outlives it. It appears
        // at the same spot as place: the badge's own place plus that of its Body, turned with the
        // badge.
        Scene.PlayCopy(badge.tr, badge.tr?.Find("Burst"), PlaceOf(badge.tr?.Find("Body")));
        FieldInfo.RemoveModifierViews(move.card_id);
        return place;
    }

    /// <summary>Replaces the badge by splinters. Returns its place on the canvas; null when the card has none.</summary>
    Vector3? Burst(int cardId, Template? splinters)
    {
        // The order of steps matters: BadgePlace reads the badge's node, so it comes before
        // RemoveModifierViews.
        if (cards.GetBadge(cardId) is not { } badge) return null;
        var place = BadgePlace(badge);
        Scene.CreateEffect(splinters, place);
        FieldInfo.RemoveModifierViews(cardId);
        return FieldToUI(place);
    }

    /// <summary>
    /// Goes from field units through world space to the canvas, with a depth of 0.
    /// </summary>
    Vector3 FieldToUI(Vector2 place) => wndMgr.WorldToUISpace(new(Scene.FieldTr.ToWorld(place), 0f));
}
