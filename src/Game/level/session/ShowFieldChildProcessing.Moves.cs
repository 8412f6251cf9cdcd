using static Motion;

public sealed partial class ShowFieldChildProcessing
{
    const float DeckStartAngle = -160f, DeckSoundLead = .125f;

    void RunShowField()
    {
        var before = showFieldTable.Count;
        foreach (var move in showFieldTable.Backwards)
        {
            if (!move.init && !BeginField(move)) Scene.FieldInfo.RemoveView(move);
            else if (MoveField(move)) Scene.FieldInfo.RemoveView(move);
        }
        if (before > 0 && showFieldTable.Count == 0) soundMgr.SendWwiseEvent(WwiseName.cards_place_stop);
    }

    bool BeginField(ShowFieldMoveView move)
    {
        if (Players.Cards.GetCardView(move.card_type, move.card_id) is not { init: true, tr: { } tr } view)
        {
            App.Log.Error("cant find CardView EmptyMoveView");
            return false;
        }
        view.SetUp(false, matchMgr);
        Players.Cards.SetCardModUp(move.card_id, false);
        view.SetDepth(view.depth + move.move_depth);
        Players.Cards.SetCardModDepth(move.card_id, view.depth);
        move.Borrow(view);
        tr.Collect(move.sprites);

        move.from = new(0f, Scene.GetCameraYExtent());
        Place(move, new(move.from, 0f), new(move.start_angle_x, move.start_angle_y, move.start_angle_z), 1f);
        Shade(move, move.start_color);
        tr.Active = false;
        if (move.shadow_tr is { } shadow) shadow.Active = false;
        return move.init = true;
    }

    /// <returns>Whether the card has landed.</returns>
    bool MoveField(ShowFieldMoveView move)
    {
        move.curtmwait += Scene.DtTime;
        if (move.curtmwait < move.tmwait) return false;
        if (!move.enabled)
        {
            move.enabled = true;
            // start jackpots make an entrance of their own
            var shown = move.card_type is not (>= CardType.jackpot_1 and <= CardType.jackpot_3);
            if (move.tr is { } card) card.Active = shown;
            if (move.shadow_tr is { } shadow) shadow.Active = shown;
        }
        move.curtmmove += Scene.DtTime;
        if (move.curtmmove >= move.tmmove)
        {
            Land(move);
            return true;
        }
        var t = move.curtmmove / move.tmmove;
        var across = Easing.EaseInOut(t);
        var upright = 1f - Easing.EaseInCubic(t);
        Place(move,
            new(move.from.X + (move.to.X - move.from.X) * across, move.from.Y + (move.to.Y - move.from.Y) * t, 0f),
            new(move.start_angle_x * upright, move.start_angle_y * upright, move.start_angle_z + (move.angle - move.start_angle_z) * t),
            Hop(t));
        Shade(move, move.start_color + (1f - move.start_color) * t);
        return false;
    }

    void Land(ShowFieldMoveView move)
    {
        Place(move, new(move.to, 0f), new(0f, 0f, move.angle), 0f);
        Shade(move, 1f);
        if (move.shadow_tr is { } shadow) shadow.Active = false;
        var order = DepthOrder(move.depth);
        Players.Cards.GetCardView(move.card_type, move.card_id)?.SetDepth(order);
        Players.Cards.SetCardModDepth(move.card_id, order);
        soundMgr.SendWwiseEvent(WwiseName.card_placed_on_table);
    }

    void Place(ShowFieldMoveView move, Vector3 place, Vector3 angles, float lifted)
    {
        if (move.tr is { } card) (card.LocalPosition, card.LocalAngles) = (place, angles);
        if (move.shadow_tr is { } shadow) (shadow.LocalPosition, shadow.LocalAngles) = (place + new Vector3(ShadowOffset * lifted, 0f), angles);
        // what lies on the card flies with it
        foreach (var view in Players.Cards.GetCardModPool(move.card_id).Items)
            if (view.tr is { } mod) (mod.LocalPosition, mod.LocalAngles) = (place, angles);
        if (Players.Cards.GetChangerView(move.card_id)?.tr is { } cover) (cover.LocalPosition, cover.LocalAngles) = (place, angles);
    }

    static void Shade(ShowFieldMoveView move, float grey)
    {
        foreach (var sprite in move.sprites) sprite.Color = new(grey, grey, grey, 1f);
    }

    void RunShowDeck()
    {
        if (!showDeckTable.Changed) return;
        foreach (var move in showDeckTable.Backwards)
        {
            if (!move.init && !BeginDeck(move)) Scene.FieldInfo.RemoveView(move);
            else if (MoveDeck(move)) Scene.FieldInfo.RemoveView(move);
        }
        if (showDeckTable.Count == 0) showDeckTable.Changed = false;
    }

    bool BeginDeck(ShowDeckMoveView move)
    {
        if (Players.Cards.GetCardView(move.card_type, move.card_id) is not { init: true, tr: not null } view)
        {
            App.Log.Error("cant find CardView EmptyMoveView");
            return false;
        }
        move.Borrow(view);
        if (move.shadow_tr is { } shadow) shadow.Active = true;
        PlaceDeck(move, new(move.from, 0f), DeckStartAngle, 1f);
        view.SetDepth(Scene.InFlight(2 * move.depth));
        view.SetUp(false, matchMgr);
        return move.init = true;
    }

    bool MoveDeck(ShowDeckMoveView move)
    {
        move.curtmwait += Scene.DtTime;
        if (move.curtmwait < move.tmwait) return false;
        move.curtmmove += Scene.DtTime;
        if (!move.is_sound && move.curtmmove > move.tmmove - DeckSoundLead)
        {
            move.is_sound = true;
            soundMgr.SendWwiseEvent(WwiseName.card_on_deck);
        }
        var t = Math.Clamp(move.curtmmove / move.tmmove, 0f, 1f);
        if (t < 1f)
        {
            var rise = Easing.EaseOutCubic(t);
            PlaceDeck(move, new(move.from.X + (move.to.X - move.from.X) * t, move.from.Y + (move.to.Y - move.from.Y) * rise, 0f),
                DeckStartAngle * (1f - Easing.EaseOutCirc(t)), Hop(t));
            return false;
        }
        PlaceDeck(move, new(move.to, 0f), 0f, 0f);
        if (move.shadow_tr is { } shadow) shadow.Active = false;
        Players.Cards.GetCardView(move.card_type, move.card_id)?.SetDepth(DepthOrder(move.depth));
        return true;
    }

    static void PlaceDeck(ShowDeckMoveView move, Vector3 place, float angle, float lifted)
    {
        if (move.tr is { } card) (card.LocalPosition, card.LocalAngles) = (place, new(0f, 0f, angle));
        if (move.shadow_tr is { } shadow) (shadow.LocalPosition, shadow.LocalAngles) = (place + new Vector3(ShadowOffset * lifted, 0f), new(0f, 0f, angle));
    }
}
