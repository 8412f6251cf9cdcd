/// <summary>A lost level: the cards tumble off the table.</summary>
public sealed class CardFall(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    /// <summary>
    /// Each order carries its own clock, angle and side between frames; the class itself remembers
    /// nothing about a fall.
    /// </summary>
    readonly lPoolInfoView<CardFallView> cardFallTable = scene.Table<CardFallView>();

    public void RunCardFallView()
    {
        foreach (var fall in cardFallTable.Backwards)
        {
            fall.curtmwait += DtTime;
            if (fall.curtmwait < fall.tmwait) continue;
            // A fall past its wait starts and tumbles in the same frame. Its order goes when the
            // card's view or object can't be found; Tumble sets no time limit of its own.
            if (!fall.init && !StartFall(fall) || !Tumble(fall)) FieldInfo.RemoveView(fall);
        }
    }

    bool StartFall(CardFallView fall)
    {
        if (cards.GetCardView(fall.init_card, fall.card_id) is not { } card) return false;
        // Badges are separate objects, so they are gathered once here and given the card's place,
        // angles and scale while it tumbles.
        fall.mod_arr.AddRange(cards.GetCardModPool(fall.card_id).Items);
        (card.init_suit, card.init_card) = (fall.init_suit, fall.init_card);
        fall.tr = card.tr;
        fall.cur_up = fall.init_up;
        return fall.init = fall.tr is not null;
    }

    bool Tumble(CardFallView fall)
    {
        if (fall.tr is not { } tr || !tr.Exists()) return false;

        // This time is squared in the drop: at speed 10, one second into the fall, a single frame
        // lowers the card by 5 units.
        fall.curtmmove += DtTime;
        fall.cur_angle += fall.angle_speed * fall.dir * DtTime;
        // the drop adds up frame by frame, so the cards fall faster than real ones
        tr.LocalPosition -= new Vector3(0f, .5f * fall.speed * fall.curtmmove * fall.curtmmove, 0f);
        tr.LocalAngles = new(MathF.Abs(fall.cur_angle) / 6f, fall.cur_angle, fall.init_angle);
        // seen from behind, a picture would be its own mirror image
        tr.LocalScale = new(MathF.Abs(MathF.IEEERemainder(fall.cur_angle, 360f)) > 90f ? -1f : 1f, 1f, 1f);
        foreach (var mod in fall.mod_arr)
        {
            if (!mod.init || mod.tr is not { } badge) continue;
            (badge.LocalPosition, badge.LocalAngles, badge.LocalScale) = (tr.LocalPosition, tr.LocalAngles, tr.LocalScale);
        }

        // The card changes sides when either angle comes to about 90. The X tilt is a sixth of the
        // spin, so it gets there at a spin of 540.
        if (!IsOnEdge(tr.LocalAngles.X) && !IsOnEdge(fall.cur_angle)) return true;
        if (cards.GetCardView(fall.init_card, fall.card_id) is not { } card) return false;
        fall.cur_up = !fall.cur_up;
        card.SetUp(fall.cur_up, matchMgr);
        // Badges turn together with the card, or they would show the wrong side on it.
        foreach (var mod in fall.mod_arr)
            if (mod.init) mod.SetUp(fall.cur_up, matchMgr);
        return true;
    }

    // The moment in which a card shows its other side.
    static bool IsOnEdge(float angle) => MathF.IEEERemainder(angle, 360f) is >= 89f and < 91f;

    /// <summary>
    /// Goes by the orders still in the table, so a card whose fall has already been removed is not
    /// reached here.
    /// </summary>
    public void ClearCardFall()
    {
        foreach (var fall in cardFallTable.Backwards) FieldInfo.ClearViews(fall.card_id);
        FieldInfo.ClearSoundLoopEvent(WwiseName.bomb_falling_cards, cardId: -1);
    }
}
