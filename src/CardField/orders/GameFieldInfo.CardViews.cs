// What each card looks like before anything has moved.
public sealed partial class GameFieldInfo
{
    public void PrepareViews()
    {
        foreach (var card in cardArr.Items) PrepareViews(card);
        CreateBottomCorrect();
    }

    /// <summary>Has the hand and the stock laid at the height of the panel, which the field doesn't know.</summary>
    public void CreateBottomCorrect() => AddView<CorrectBottomView>(-1);

    public void PrepareViews(Cell card)
    {
        PrepareCardView(card);
        PrepareChangerView(card);
        PrepareModifierView(card);
    }

    void PrepareCardView(Cell card)
    {
        switch (card.card)
        {
            case CardType.wild:
                AddCardView<WildCardView>(card);
                break;
            case CardType.jackpot or CardType.jackpot_1 or CardType.jackpot_2 or CardType.jackpot_3:
                AddCardView<JackpotCardView>(card);
                break;
            case CardType.sun:
                AddCardView<CardSunView>(card);
                break;
            case CardType.moon:
                AddCardView<CardMoonView>(card);
                break;
            default:
                if (CardRules.GetPlusCardCount(card.card) is var count and > 0) AddCardView<PlusCardView>(card).cardcount = count;
                else AddCardView<CardView>(card);
                break;
        }
    }

    T AddCardView<T>(Cell card) where T : BaseCardView, new()
    {
        var view = AddView<T>(card.card_id);
        view.init_x = card.x;
        view.init_y = card.y;
        view.init_angle = card.angle;
        view.init_suit = card.suit;
        view.init_card = card.card;
        view.init_changer = card.changer;
        view.init_place = card.place;
        view.depth = card.depth;
        view.is_up = card.is_up;
        return view;
    }

    void PrepareChangerView(Cell card)
    {
        if (card.changer != CardChanger.surprice) return;
        var view = AddView<CardSurpriceChanger>(card.card_id);
        view.init_x = card.x;
        view.init_y = card.y;
        view.init_angle = card.angle;
        view.init_suit = card.suit;
        view.init_card = card.card;
        view.init_place = card.place;
        view.depth = card.depth;
        view.is_up = card.is_up;
    }

    void PrepareModifierView(Cell card)
    {
        if (Badge.Of(card.modifier) is not { } badge) return;
        var view = badge.Add(this, card.card_id);
        view.mod_type = card.modifier;
        view.init_x = card.x;
        view.init_y = card.y;
        view.init_angle = card.angle;
        view.depth = card.depth;
        view.is_up = card.is_up;
        view.is_open = card.is_open;
        if (card.modifier == CardModifier.curtain) CreateCardCurtainChangeOpen(card, 0, true);
        else if (card.modifier == CardModifier.bsuit) ShowLockSuits(card, 0);
    }

    /// <summary>Jackpot cards show themselves at the start.</summary>
    public void CreateShowJackPot(float tmWait)
    {
        foreach (var card in cardArr.Items)
        {
            if (card.changer == CardChanger.surprice || !IsFieldCard(card)) continue;
            if (card.card is CardType.jackpot_1 or CardType.jackpot_2 or CardType.jackpot_3) CreateStartJackPotView(card, tmWait);
        }
    }

    void CreateStartJackPotView(Cell card, float tmWait)
    {
        var view = AddView<StartJackpotShowView>(card.card_id);
        view.from = view.to = new(card.x, card.y); // it shows itself in the middle first
        view.angle = card.angle;
        view.depth = card.depth;
        view.field_center = GetFieldCenter();
        view.tmwait = tmWait;
    }
}
