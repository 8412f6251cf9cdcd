// The deal at the start of a level: which card flies in when.
public sealed partial class GameFieldInfo
{
    /// <summary>The field cards fly in, the outer ones tilted. Returns the seconds it takes.</summary>
    public float CreateShowFieldMoveView(float totalWait)
    {
        const float farSide = 880; // field units from the middle: full tilt

        var longest = 0f;
        var cards = GetOriginalCardPool(StartCardPlace.field);
        cards.Sort(SortCardOnShow.Instance);
        foreach (var card in cards.Items)
        {
            var side = MathF.Min(MathF.Abs(card.x) / farSide, 1);
            var sign = card.x < 0 ? -1 : 1;
            var view = AddView<ShowFieldMoveView>(card.card_id);
            view.depth = card.depth;
            view.from = view.to = new(card.x, card.y);
            view.angle = card.angle;
            view.card_type = card.card;
            view.start_angle_y = 70 * side;
            view.start_angle_x = -10 * sign;
            view.start_angle_z = 80 * side * sign;
            view.start_color = 1 - .63f * side;
            view.tmmove = .9f;
            view.tmwait = .2f * side + .2f * card.depth + totalWait;
            longest = MathF.Max(longest, view.tmwait);
        }

        var table = AddViewTable<ShowFieldMoveView>();
        table.Sort(SortShowViewCardWaitTime.Instance);
        for (var k = 0; k < table.Count; k++)
        {
            var view = table.Items[k];
            if (k > 0) view.move_depth = k + 2;
            view.tmwait_sound = .06f * k + totalWait + longest / (k + 2);
        }
        return longest + .63f;
    }

    /// <summary>The stock jumps up into its fan, the far end first. Returns the seconds it takes.</summary>
    public float CreateShowDeckMoveView(float totalWait)
    {
        if (GetInitHandCard() is not { } hand) return 0;

        var cards = GetOriginalCardPool(StartCardPlace.add_deck);
        cards.Sort(SortCardDepthDown.Instance);
        cards.AddItem(hand);
        for (var k = 0; k < cards.Count; k++)
        {
            var card = cards.Items[k];
            var place = GetDeckCardPos(k);
            var view = AddView<ShowDeckMoveView>(card.card_id);
            view.card_type = card.card;
            view.to = place;
            view.from = place - new Vector2(0, 2 * cardHeight);
            view.tmmove = .4f;
            view.tmwait = (cards.Count - k) * .06f + totalWait;
            view.depth = GetDeckCardDepth(k);
            view.max_y = 8 * cardHeightHalf;
        }
        return cards.Count * .06f + .4f;
    }

    /// <summary>After the stock: the open cards turn over, then the first card comes onto the hand.</summary>
    public void MoveInitHandCardToHand()
    {
        if (GetInitHandCard() is not { } hand) return;
        var wait = ChangeFieldCardUp(.3f) + .1f;
        var place = GetDeckCardPos(0);
        MoveDeckCardToHand2(hand, place.X, place.Y, .4f, wait);
        MoveCardDeckQueryForward(wait);
    }

    float ChangeFieldCardUp(float tmWait)
    {
        var cards = GetOriginalCardPool(StartCardPlace.field);
        cards.Sort(SortCardPos.Instance);
        var turned = 0;
        foreach (var card in cards.Items)
            if (card.is_up) CreateCardChangeView2(card, .12f, tmWait + .06f * turned++, true);
        return turned > 0 ? tmWait + .06f * (turned - 1) + .12f : 0;
    }

    public void MoveStartGameCoins(float tmWait)
    {
        _ = tmWait; // the counter starts at once
        ChangeUserCoinsCount(config.coins_level_reward, CoinsAnalyticView.CoinsType.level_win);
        CreateConsoleCoinsView(config.coins_level_reward, 0);
    }
}
