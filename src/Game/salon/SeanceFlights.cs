/// <summary>Moves what flies in the salon, above all windows: rewards and clients to the lobby, cards to their places in a reading.</summary>
sealed class SeanceFlights(EcsWorld world)
{
    const string Sparks = "Windows/Element/MainPanel/FlyCoins_Particle", GreatSparks = "Windows/Element/MainPanel/FlyCoins_Particle2";
    const float CountDelay = .05f; // seconds until the lobby begins to count
    /// <summary>
    /// Used both at the end of the flight and while the card waits; different values would make it
    /// jump on arrival.
    /// </summary>
    const float Grown = 1.34f; // a card in its place

    readonly EcsFilter<SeanceItemMoveComponent> items = world.Filter<SeanceItemMoveComponent>();
    readonly EcsFilter<SeancePersMoveComponent> clients = world.Filter<SeancePersMoveComponent>();
    readonly EcsFilter<SeanceCardMoveComponent> cards = world.Filter<SeanceCardMoveComponent>();
    readonly EcsFilter<SeanceCardPlayerMoveComponent> playerCards = world.Filter<SeanceCardPlayerMoveComponent>();

    /// <summary>
    /// Call once per frame. The loops go backwards because they remove entities on the way. A
    /// client's time doesn't run until its target is known, as init is tested before Run. Cards
    /// call Run inside FlyCard, since they must follow their window even while they wait.
    /// </summary>
    public void Run(float delta)
    {
        foreach (var (entity, item) in items.Backwards)
            if (item.Run(delta) && FlyItem(item)) world.RemoveEntity(entity);
        foreach (var (entity, client) in clients.Backwards)
            if (client.init && client.Run(delta) && FlyClient(client)) world.RemoveEntity(entity);
        foreach (var (entity, card) in cards.Backwards)
            if (FlyCard(card, delta)) world.RemoveEntity(entity);
        foreach (var (entity, card) in playerCards.Backwards)
            if (FlyCard(card, delta)) world.RemoveEntity(entity);
    }

    /// <returns>true when it has landed, or is gone.</returns>
    bool FlyItem(SeanceItemMoveComponent item)
    {
        // When the node was destroyed along with its window, the flight is dropped without telling
        // the lobby.
        if (item.rec is not { } node || !node.Exists()) return true;
        var t = item.Share;
        // X and Y use different easings, which bends the path: halfway through the time X has
        // covered .75 of its way and Y about .71. Both arrive together.
        node.Position = new(
            float.Lerp(item.from.X, item.to.X, Easing.EaseOutQuad(t)),
            float.Lerp(item.from.Y, item.to.Y, Math.Clamp(Easing.EaseOutSine(t), 0f, 1f)), 0f);
        Shrink(node, item.size, .45f, t);
        if (!item.IsOver) return false;

        // The lobby may be closed by now; the reward then just lands without being counted up
        // there.
        var lobby = wndMgr.GetOpenWindow<ISeanceReceiver>();
        if (item.item_type == PlayerItemType.money) lobby?.AddMoneyCounter(item.salon_seance_index, CountDelay);
        else if (item.item_type == PlayerItemType.reputation) lobby?.AddReputationCounter(item.salon_seance_index, CountDelay);
        Land(node, Sparks);
        return true;
    }

    bool FlyClient(SeancePersMoveComponent client)
    {
        if (client.rec is not { } rec || !rec.Node.Exists()) return true;
        rec.AnchoredPosition = Vector2.Lerp(client.from, client.to, Easing.EaseOutQuad(client.Share));
        Shrink(rec.Node, 1f, .15f, client.Share);
        if (!client.IsOver) return false;

        wndMgr.GetOpenWindow<ISeanceReceiver>()?.ShowPersInWrap(client.pers_name);
        Land(rec.Node, GreatSparks);
        return true;
    }

    bool FlyCard(SeanceCardFlight card, float delta)
    {
        if (card.rec is not { } rec || !rec.Node.Exists()) return true;
        var node = rec.Node;
        // Runs once, in the card's first frame. The scale is read after the move to the canvas,
        // because only there is it relative to the parent that the later stages work in. The card
        // stays hidden until its first stage.
        if (!card.init)
        {
            card.init = true;
            if (wndMgr.GetCameraCmp()?.canvas is { } canvas) node.SetParent(canvas.Node, keepWorld: true);
            card.size = node.LocalScale.X;
            node.Active = false;
        }
        // Must come before the stages, which use the end position and size that it refreshes, and
        // before the return, so that a waiting card still follows.
        FollowPlace(card, node);
        if (!card.Run(delta)) return false;

        var t = Math.Clamp(card.Share, 0f, 1f);
        switch (card.state)
        {
            case CardFlightStage.begins:
                node.Active = true;
                Next(card, time: .25f);
                break;
            case CardFlightStage.narrows:
                // Squeezes the width to .1 and stretches the height to 1.1, which looks like a
                // card turning edge-on. The next stage starts from the same numbers.
                Resize(card, node, 1f - .9f * t, 1f + .1f * t);
                if (!card.IsOver) break;
                // The face is put on while the card is at its narrowest, so the change isn't
                // noticed.
                if (node.Find("CardBack")?.Get<Image>() is { } face) face.Picture = App.Resources.Picture("SalonCardsAtlas/" + card.Face);
                Next(card, time: .25f);
                break;
            case CardFlightStage.widens:
                Resize(card, node, .1f + .9f * t, 1.1f - .1f * t);
                if (card.IsOver) Next(card, time: .15f);
                break;
            case CardFlightStage.straightens:
                // From 270 degrees the remainder is 90, so the card turns on to 360; from 30 it is
                // -30, so it turns back to 0.
                node.LocalAngles = new(0f, 0f, card.from_angle.Z + MathF.IEEERemainder(-card.from_angle.Z, 360f) * t); // the shorter way
                if (card.IsOver) Next(card, time: .4f, wait: .1f);
                break;
            case CardFlightStage.flies:
                Resize(card, node, float.Lerp(1f, Grown, t), float.Lerp(1f, Grown, t));
                node.LocalPosition = Vector3.Lerp(card.from_pos, card.end_pos, Easing.EaseOutQuad(t));
                if (card.IsOver) Next(card, time: 0f);
                break;
            case CardFlightStage.waits:
                // The flag is only read here. A tap that came earlier stays set and lets the card
                // pass as soon as it arrives.
                if (card.is_end_click) Next(card, time: 0f, wait: .2f);
                break;
            // Reached in the stage ends. The card's node isn't destroyed: the reading takes it
            // over, and only the flight is removed.
            default:
                wndMgr.GetOpenWindow<IFlyCardReceiver>()?.SetFlyCard(rec);
                return true;
        }
        return false;
    }

    // The window that the card belongs to may change its size meanwhile.
    static void FollowPlace(SeanceCardFlight card, Node node)
    {
        if (card.parent_rec?.Node is not { } home || !home.Exists() || node.Parent is not { } canvas) return;
        // The end position is given on the canvas. It is converted once into the window's own
        // coordinates, and from then on worked out from there each frame, so it moves and scales
        // with the window.
        card.place ??= home.ToLocal(canvas.ToWorld(new(card.end_pos.X, card.end_pos.Y)));
        (card.end_pos, card.size) = (new(canvas.ToLocal(home.ToWorld(card.place.Value)), 0f), home.WorldScale.X / canvas.WorldScale.X);
        // Earlier stages set scale and position themselves. From waits on nothing else does, so
        // the card is held in place here.
        if (card.state < CardFlightStage.waits) return;
        Resize(card, node, Grown, Grown);
        node.LocalPosition = card.end_pos;
    }

    static void Resize(SeanceCardFlight card, Node node, float width, float height) => node.LocalScale = new(width * card.size, height * card.size, 1f);

    static void Next(SeanceCardFlight card, float time, float wait = 0f)
    {
        // Relies on the order of the enum. The position and angles of this moment become the start
        // of the next stage, and its time begins at zero.
        card.state++;
        (card.tm_wait, card.tm_move, card.cur_tm_move) = (wait, time, 0f);
        if (card.rec?.Node is { } node) (card.from_pos, card.from_angle) = (node.LocalPosition, node.LocalAngles);
    }

    static void Shrink(Node node, float size, float by, float t)
    {
        // With size .8 and by .45, the scale goes from .8 down to .44.
        var scale = size * (1f - by * Math.Clamp(t, 0f, 1f));
        node.LocalScale = new(scale, scale, 1f);
    }

    void Land(Node node, string effect)
    {
        // The position has to be read before the node is destroyed.
        wndMgr.ShowEffect(effect, node.Position);
        node.Destroy();
    }
}
