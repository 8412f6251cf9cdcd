// What each card looks like before anything has moved.
public sealed partial class GameFieldInfo
{
    /// <summary>
    /// Goes through the cards twice: first for the look of each card, then for the place of those
    /// in the bottom row, so that the placing records are added after the others.
    /// </summary>
    public void PrepareViews()
    {
        foreach (var card in cardarr.Items) PrepareViews(card);
        CreateBottomCorrect();
    }

    /// <summary>Has the bottom row placed anew, after the screen has changed its size.</summary>
    public void CreateBottomCorrect()
    {
        foreach (var card in cardarr.Items)
        {
            // A card belongs to the bottom row if it is in the hand now or if its place is hand or
            // add_deck. One of these is enough, so a field card that has moved to the hand counts
            // too.
            if (!card.in_hand && card.place is not (StartCardPlace.hand or StartCardPlace.add_deck)) continue;
            var view = AddView<CorrectBottomView>(card.card_id);
            view.x = card.x;
            view.y = card.y;
        }
    }

    /// <summary>
    /// Adds one record for the card itself, one more if its changer is surprice, and those of its
    /// modifier if it has a case below. They share the card_id, which ties them to the same card.
    /// </summary>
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
            // The four jackpots share one kind of record; init_card tells them apart.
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
                // The number of extra cards decides the kind of record: a rank with a count above
                // zero gets a PlusCardView that carries the count, and what is left over is a
                // plain card.
                if (CardRules.GetPlusCardCount(card.card) is var count and > 0) AddCardView<PlusCardView>(card).cardcount = count;
                else AddCardView<CardView>(card);
                break;
        }
    }

    /// <summary>
    /// Copies the card as it stands at this moment, so its place, depth and face must be set
    /// before. A later change of the card doesn't reach the record and needs one of its own, as
    /// ViewCardDepth and ViewCardUp make. The record is returned so that the caller can add what
    /// only its kind has, such as cardcount.
    /// </summary>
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

    /// <summary>
    /// The surprise comes on top of the record from PrepareCardView and doesn't replace it. It
    /// carries rank and suit as well, but not the changer, which is the same for each of them.
    /// </summary>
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
        view.card_view = null;
        view.mod_view = null;
    }

    /// <summary>
    /// A modifier without a case gets no record. Where several modifiers share one kind of record,
    /// mod_type must be set, or the level on screen couldn't tell bomb_9 from bomb_7.
    /// </summary>
    void PrepareModifierView(Cell card)
    {
        switch (card.modifier)
        {
            case CardModifier.ice: AddModifierView<CardIceModifierView>(card); break;
            case CardModifier.coins: AddModifierView<CardCoinsModifierView>(card); break;
            case CardModifier.chips: AddModifierView<CardChipsModifierView>(card); break;
            case CardModifier.cups: AddModifierView<CardCupsModifierView>(card); break;
            case CardModifier.wands: AddModifierView<CardWandsModifierView>(card); break;
            case CardModifier.sword: AddModifierView<CardSwordsModifierView>(card); break;
            case CardModifier.pentacles: AddModifierView<CardPentaclesModifierView>(card); break;
            case CardModifier.c_up or CardModifier.c_down:
                AddModifierView<CardUpDownModifierView>(card).mod_type = card.modifier;
                break;
            case CardModifier.color_ice_black or CardModifier.color_ice_red or CardModifier.color_ice:
                AddModifierView<CardColorIceModifierView>(card).mod_type = card.modifier;
                break;
            case CardModifier.bomb_9 or CardModifier.bomb_8 or CardModifier.bomb_7:
                AddModifierView<CardBombModifierView>(card).mod_type = card.modifier;
                break;
            case CardModifier.curtain:
                // The curtain needs its state besides its kind, so is_open is copied before the
                // change of opening is requested for the same card.
                var curtain = AddModifierView<CardCurtainModifierView>(card);
                curtain.mod_type = card.modifier;
                curtain.is_open = card.is_open;
                CreateCardCurtainChangeOpen(card, 0, true);
                break;
            case CardModifier.bsuit:
                AddModifierView<CardSuitIceModifierView>(card).mod_type = card.modifier;
                ChangeSitIceChangeView(card, 0);
                break;
        }
    }

    /// <summary>
    /// Takes only place, angle, depth and face. Unlike AddCardView it leaves out rank and suit, so
    /// a modifier that depends on more must have it added by the caller.
    /// </summary>
    T AddModifierView<T>(Cell card) where T : CardModifierView, new()
    {
        var view = AddView<T>(card.card_id);
        view.init_x = card.x;
        view.init_y = card.y;
        view.init_angle = card.angle;
        view.depth = card.depth;
        view.is_up = card.is_up;
        return view;
    }

    public void PrepareEditModSuitColor(Cell card)
    {
        var view = AddView<EditorModSuitColor>(card.card_id);
        view.card_type = card.card;
        view.mod_type = card.modifier;
    }

    /// <summary>
    /// The id −1 belongs to no card: the record concerns the whole level.
    /// </summary>
    public void CreateEditorUpdateInfoView() => AddView<EditorUpdateInfoView>(-1);

    /// <summary>
    /// Reads the depth from the card, so change card.depth first and call this afterwards, as
    /// CreateCardFall does.
    /// </summary>
    public void ViewCardDepth(Cell card)
    {
        var view = AddView<SetCardDepthView>(card.card_id);
        view.depth = card.depth;
        view.is_up = card.is_up;
        view.card_type = card.card;
    }

    /// <summary>
    /// Rank and suit go along with the face. They must be settled before the call, or the record
    /// carries none.
    /// </summary>
    public void ViewCardUp(Cell card)
    {
        var view = AddView<SetCardUpView>(card.card_id);
        view.is_up = card.is_up;
        view.card_type = card.card;
        view.suit_type = card.suit;
    }

    /// <summary>Jackpot cards show themselves at the start.</summary>
    public void CreateShowJackPot(float tmwait)
    {
        foreach (var card in cardarr.Items)
        {
            // A card with a surprise doesn't show itself, nor does one outside the field. The
            // plain jackpot is left out by the next check, which names only the three numbered
            // ones.
            if (card.changer == CardChanger.surprice || !IsFieldCard(card)) continue;
            if (card.card is CardType.jackpot_1 or CardType.jackpot_2 or CardType.jackpot_3) CreateStartJackPotView(card, tmwait);
        }
    }

    void CreateStartJackPotView(Cell card, float tmwait)
    {
        var view = AddView<StartJackpotShowView>(card.card_id);
        // Both ends of the way are the card's own place, so it returns to where it lay; the middle
        // is given apart, in field_center.
        view.from = view.to = new(card.x, card.y); // it shows itself in the middle first
        view.angle = card.angle;
        view.depth = card.depth;
        view.field_center = GetFieldCenter();
        view.state = 0;
        view.tmwait = tmwait;
        view.curtmmove = view.curtmscale = view.curtmflyangle = view.curtmangle = 0;
        view.enabled = view.is_end_angle = false;
    }
}
