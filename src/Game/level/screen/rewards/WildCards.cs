/*
 * Plays a won wild card with a stand-alone figure while the real card, already in the stock, is
 * hidden. The figure flies to the middle of the table, rests, plays two animation steps, moves to
 * a point above its stock place and drops onto it. Next moves a record from stage to stage, and
 * DropIntoStock ends the show by switching the real card on again and removing the record. After
 * the arrival in the middle this takes about 1.45 s.
 */
using static Motion;

/// <summary>A won wild card shows itself in the middle of the table and drops into the stock.</summary>
public sealed class WildCards(LevelScene scene, TableCards cards) : WonCards(scene)
{
    readonly lPoolInfoView<ShowWildCardView> showWildCardTable = scene.Table<ShowWildCardView>();

    public void RunWildCardView()
    {
        foreach (var order in showWildCardTable.Backwards) ShowWild(order);
    }

    void ShowWild(ShowWildCardView wild)
    {
        // it lies in the stock already, and must not be seen there before it has arrived
        if (!wild.disable_deck_card)
        {
            if (!cards.TryCard(wild, cards.GetCardView(wild.card, wild.card_id), out var card, "cant find CardView RunWildCardView")) return;
            card.tr?.Active = false;
            wild.disable_deck_card = true;
        }
        // The delay is tested after the hiding above, so the real card is out of sight during the
        // wait too.
        if (!IsDue(ref wild.curtmwaitmove, wild.tmwaitmove)) return;
        if (!wild.init) Begin(wild);

        wild.curtmmove += DtTime;
        var over = wild.curtmmove >= wild.tmmove;
        switch (wild.state)
        {
            case WildStage.comes:
                TurnUpright(wild.tr, wild.start_angle, ref wild.curtmstartangle, wild.tmstartangle);
                Put(wild.tr, over ? wild.to : Vector2.Lerp(wild.from, wild.to, Easing.EaseInOutCubic(wild.curtmmove / wild.tmmove)));
                if (!over) return;
                wild.anim?.ResetTrigger("Start");
                (wild.from, wild.to) = (wild.to, wild.card_pos + new Vector2(0f, 1.5f * MatchMgr.GetDefaultCardSize().Y));
                // The new target lies one and a half card heights above the stock place: with a
                // height of 200, that is 300 units higher. It is fixed here, and only the final
                // drop follows a stock that moves.
                Next(wild, .15f);
                break;
            case WildStage.rests when over:
                wild.anim?.SetTrigger("Create");
                Next(wild, .5f);
                break;
            case WildStage.gives when over:
                wild.anim?.SetTrigger("Fade");
                Next(wild, .5f);
                break;
            case WildStage.drops:
                DropIntoStock(wild, over);
                break;
        }
    }

    /// <summary>
    /// Adds one to the stage, so the stages must stay numbered in the order comes, rests, gives,
    /// drops.
    /// </summary>
    static void Next(ShowWildCardView wild, float seconds) => (wild.state, wild.tmmove, wild.curtmmove) = (wild.state + 1, seconds, 0f);

    void Begin(ShowWildCardView wild)
    {
        (wild.tmmove, wild.to) = (ShowSeconds, default);
        if (wild.move_from_top) wild.from = FromTop;
        wild.tr = Scene.CreateFieldGO(Res.flywildcardobj);
        Put(wild.tr, wild.from, wild.start_angle);
        wild.anim?.SetTrigger("Start");
        wild.tr?.Find("Body")?.Collect(wild.sprites); // only the card is lifted; its light stays on the table
        wild.SetDepth(Scene.InFlight(wild.card_depth));
        wild.init = true;
        // A negative id means that no field card gave this wild card, so there is none to clear
        // and no sound for it.
        if (wild.field_card_id < 0) return;
        cards.ClearShownCard(wild.field_card_id);
        soundMgr.SendWwiseEvent(WwiseName.wildcard_from_field);
    }

    void DropIntoStock(ShowWildCardView wild, bool over)
    {
        var t = Progress(wild.curtmmove, wild.tmmove);
        (wild.card_pos, wild.card_depth) = cards.InStock(wild.card_id, wild.card_pos, wild.card_depth);
        // One stage covers two legs, told apart by isdown: .5 s to the point above the stock, then
        // .3 s straight down.
        if (!wild.isdown)
        {
            Put(wild.tr, over ? wild.to : Between(wild.from, wild.to, t, Easing.EaseInBack(t)));
            if (!over) return;
            (wild.isdown, wild.from, wild.tmmove, wild.curtmmove) = (true, wild.to, DropSeconds, 0f);
            wild.SetDepth(DepthOrder(wild.card_depth));
            return;
        }
        Put(wild.tr, Vector2.Lerp(wild.from, wild.card_pos, Math.Clamp(t, 0f, 1f)));
        if (!over) return;
        // The real card is switched on before the figure is removed, so the place does not look
        // empty in between. If the card is gone, only the figure is removed.
        if (cards.GetCardView(wild.card, wild.card_id)?.tr is { } card)
        {
            card.Active = true;
            CardWeight.Land(card);
        }
        FieldInfo.RemoveView(wild);
    }
}
