/// <summary>What cards, and what lies on them, look like from either side.</summary>
public static class CardFaces
{
    /// <summary>
    /// Turns an order to one side by switching layers and pictures according to its type. An order
    /// that matches no case only has is_up recorded. Missing nodes or layers are passed over, so
    /// the side is stored even before there is anything to draw.
    /// </summary>
    public static void SetUp(this MoveView order, bool isUp, MatchMgr matchMgr)
    {
        switch (order)
        {
            case CardView card:
                var (rank, suit) = (card.init_card, card.init_suit);
                card.Layer("Body")?.Picture = matchMgr.GetSpriteCashe(isUp ? MatchMgr.GetCardUpSpriteName(rank, suit) : MatchMgr.GetCardDownSpriteName());
                // a card without a rank shows no suit either, and one that is a whole suit shows it in place of the rank
                Show(card.Layer("Body/Suit"), isUp && suit != SuitType.none && CardRules.IsRank(rank), MatchMgr.GetSuitSpriteName(suit), matchMgr);
                Show(card.Layer("Body/Number"), isUp && rank != CardType.none, MatchMgr.GetCardSpriteName(rank, suit), matchMgr);
                break;
            // A built pair card that already shows the wanted side is not drawn again. The
            // comparison needs the old side, which is why is_up is written after the switch.
            case PairCardView pair when !pair.init || isUp != pair.is_up:
                // The face name also gives the icon's: Pair1 goes with Pair1b.
                var face = pair is CardSunView ? "Pair1" : "Pair2";
                pair.Layer("Body")?.Picture = matchMgr.GetSpriteCashe(isUp ? face : MatchMgr.GetCardDownSpriteName());
                Show(pair.Layer("Icon"), isUp, face + "b", matchMgr);
                break;
            case CardSurpriceChanger cover:
                // The cover and what it covers are shown in turn: face up hides the cover and
                // shows card and badge, face down does the reverse.
                cover.tr?.Active = !isUp;
                foreach (var covered in (ReadOnlySpan<MoveView?>)[cover.card_view, cover.mod_view])
                {
                    if (!cover.IsCovered(covered)) continue;
                    covered.SetUp(isUp, matchMgr);
                    covered.tr?.Active = isUp;
                }
                break;
            case CardModifierView or CardTipsView:
                order.tr?.Active = isUp;
                break;
        }
        order.is_up = isUp;
    }

    /// <summary>
    /// A hidden layer keeps its last picture. The caller works out the name in either case, even
    /// when it isn't used.
    /// </summary>
    static void Show(Sprite? sprite, bool shown, string name, MatchMgr matchMgr)
    {
        if (shown) sprite?.Picture = matchMgr.GetSpriteCashe(name);
        sprite?.Node.Active = shown;
    }

    /// <summary>Puts on what stays as it is while the card lies there.</summary>
    public static void Dress(this MoveView order, MatchMgr matchMgr)
    {
        if (order is CardModifierView badge && Badge.Of(badge.mod_type) is { Picture: { Length: > 0 } picture })
            badge.Layer("Body")?.Picture = matchMgr.GetSpriteCashe(picture);
        var number = order switch
        {
            PlusCardView plus => MatchMgr.GetPlusCardNumberSpriteName(plus.cardcount),
            CardBombModifierView bomb => MatchMgr.GetBombCardSpriteName(MatchMgr.GetBombModCoint(bomb.mod_type)),
            _ => "",
        };
        // Empty stands for an order without a number, whose layer is left as it is.
        if (number.Length > 0) order.Layer("Body/Number")?.Picture = matchMgr.GetSpriteCashe(number);
    }

    public static void SetOpen(this CardCurtainModifierView curtain, bool isOpen) => Draw(curtain, isOpen, isOpen ? "Open" : "Close");

    /// <summary>
    /// Stores the same state as SetOpen and differs only in the animator's trigger, Opened or
    /// Closed in place of Open or Close.
    /// </summary>
    public static void SetOpenImmedently(this CardCurtainModifierView curtain, bool isOpen) => Draw(curtain, isOpen, isOpen ? "Opened" : "Closed"); // sic

    static void Draw(CardCurtainModifierView curtain, bool isOpen, string trigger)
    {
        curtain.is_open = isOpen;
        curtain.tr?.Find("Body")?.Get<Animator>()?.SetTrigger(trigger);
    }

    /// <summary>
    /// The place in this array is the suit's index: 0 belongs to suit, 3 to suit_3. DisableSuit and
    /// GetSuitPos both rely on it.
    /// </summary>
    static readonly string[] locks = ["Suit1", "Suit2", "Suit3", "Suit4"];

    public static void DisableSuit(this CardSuitIceModifierView ice, int index)
    {
        switch (index)
        {
            case 0: ice.suit = SuitType.disabled; break;
            case 1: ice.suit_1 = SuitType.disabled; break;
            case 2: ice.suit_2 = SuitType.disabled; break;
            case 3: ice.suit_3 = SuitType.disabled; break;
            // Leaves before the array is read with an index outside 0 to 3.
            default: return;
        }
        // Only the picture goes; the node stays, so GetSuitPos still finds the place when
        // LockBreaks asks for it right after disabling the suit.
        ice.Layer(locks[index])?.Picture = null;
    }

    public static Vector2 GetSuitPos(this CardSuitIceModifierView ice, int index) =>
        index is >= 0 and <= 3 ? Motion.PlaceOf(ice.tr?.Find(locks[index])) : default;
}
