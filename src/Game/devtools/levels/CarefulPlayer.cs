/// <summary>
/// Chooses cards as a careful player does, who looks six cards ahead. It knows what can be seen: open cards, the hand, and
/// which card lies on which; never a covered rank or the plan of the deal.
/// </summary>
sealed class CarefulPlayer(GameFieldInfo field)
{
    const int Ahead = 6; // cards
    const int MostPositions = 3000; // for one choice; an open field has more than anybody could think through
    const int MostCards = 64;
    const int NoRank = -1; // colour ice hides the card under it

    // what a step is worth; later ones count less, since the run may end before them
    const float Taken = 1, Uncovered = .25f, Broken = .7f, Bomb = 1.5f, UrgentBomb = 8, Later = .97f;
    const int Urgent = 4; // moves

    /// <summary>A card as it can be seen.</summary>
    struct Seen
    {
        public int Index; // among the level's field cards
        public int Rank; // 0 for the two
        public int Step; // what each move adds to the rank
        public int Suit; // 1 to 4, 0 while it can't be seen
        public int Locks; // how many suits of each kind a lock still asks for, four bits a suit
        public int Fuse; // moves that a bomb has left, 0 without one
        public CardModifier Modifier;
        public CardType Kind;
        public bool IsOpen, IsGone;
    }

    readonly int[] ids = new int[MostCards];
    readonly ulong[] above = new ulong[MostCards], below = new ulong[MostCards];
    readonly Cell[] cells = new Cell[MostCards];
    readonly Seen[] open = new Seen[MostCards];
    readonly Seen[] hand = new Seen[2 * Ahead + 2]; // its upper cards, the top one last
    int cardCount, openCount, handCount, positions;

    /// <summary>Looks at a new level: which card lies on which.</summary>
    public void Start()
    {
        var cards = field.GetOriginalCardPool(StartCardPlace.field).Items;
        cardCount = Math.Min(cards.Length, MostCards);
        for (var i = 0; i < cardCount; i++)
        {
            ids[i] = cards[i].card_id;
            above[i] = below[i] = 0;
            for (var j = 0; j < cardCount; j++)
            {
                if (i == j || !field.Intersects_2(cards[i], cards[j])) continue;
                if (cards[j].depth >= cards[i].depth) above[i] |= 1UL << j;
                if (cards[j].depth <= cards[i].depth) below[i] |= 1UL << j;
            }
        }
    }

    /// <summary>The card to play now; none when nothing fits.</summary>
    public Cell? Choose()
    {
        var lying = Look();
        var (best, most) = (-1, 0f);
        positions = 0;
        for (var i = 0; i < openCount; i++)
        {
            if (!Fits(open[i], 0) || Try(i, 0, lying) is var worth && worth <= most) continue;
            (best, most) = (i, worth);
        }

        return best < 0 ? null : cells[best];
    }

    /// <summary>Takes in the open cards and the hand; returns the cards that still lie on the field.</summary>
    ulong Look()
    {
        var lying = 0UL;
        openCount = handCount = 0;
        foreach (var card in field.GetOriginalCardPool(StartCardPlace.field).Items)
        {
            var index = Array.IndexOf(ids, card.card_id, 0, cardCount);
            if (index < 0 || !field.IsFieldCard(card)) continue;

            lying |= 1UL << index;
            if (!card.is_up || GameFieldInfo.IsNotTapCard(card.card)) continue;

            cells[openCount] = card;
            open[openCount++] = See(card, index);
        }

        var held = field.GetHandArr().Items;
        foreach (var card in held[Math.Max(0, held.Length - Ahead - 1)..]) hand[handCount++] = See(card, 0);
        return lying;
    }

    static Seen See(Cell card, int index)
    {
        var isHidden = GameFieldInfo.IsHideCard(card.modifier);
        return new Seen
        {
            Index = index,
            Kind = card.card,
            Modifier = card.modifier,
            Rank = CardRules.IsRank(card.card) && !isHidden ? card.card - CardType.c_2 : NoRank,
            Suit = isHidden ? 0 : (int)card.suit,
            Step = card.modifier switch { CardModifier.c_up => 1, CardModifier.c_down => 12, _ => 0 },
            Locks = card.modifier != CardModifier.bsuit ? 0
                : Lock(card.modifier_suit) + Lock(card.modifier_suit_1) + Lock(card.modifier_suit_2) + Lock(card.modifier_suit_3),
            Fuse = CardRules.IsBomb(card.modifier) ? CardRules.GetBombModCoint(card.modifier) - card.mod_count : 0,
            IsOpen = card.is_open,
        };
    }

    static int Lock(SuitType suit) => suit is SuitType.none or SuitType.disabled ? 0 : 1 << 4 * ((int)suit - 1);

    /// <summary>What playing this card is worth, with the best run that may follow.</summary>
    float Try(int index, int depth, ulong lying)
    {
        positions++;
        var (card, top) = (open[index], hand[handCount - 1]);
        float worth;
        if (GameFieldInfo.IsBlockCard(card.Modifier) || card.Locks != 0)
        {
            // costs the top of the hand, and the card stays
            handCount--;
            open[index] = Break(card, top);
            worth = Broken + Later * FindBest(depth + 1, lying);
            hand[handCount++] = top;
        }
        else
        {
            lying &= ~(1UL << card.Index);
            open[index].IsGone = true;
            hand[handCount++] = card with { Rank = RankAt(card, depth) };
            worth = Taken + Uncovered * CountUncovered(card, lying) + WorthOfBomb(card.Fuse - depth, card.Fuse) + Later * FindBest(depth + 1, lying);
            handCount--;
        }

        open[index] = card;
        return worth;
    }

    float FindBest(int depth, ulong lying)
    {
        var most = 0f;
        if (depth == Ahead || handCount == 0) return most; // nobody knows the next card of the stock

        for (var i = 0; i < openCount && positions < MostPositions; i++)
            if (Fits(open[i], depth)) most = Math.Max(most, Try(i, depth, lying));
        return most;
    }

    /// <summary>May the card be played after so many moves, in which steps have changed and curtains have turned?</summary>
    bool Fits(in Seen card, int depth)
    {
        if (card.IsGone || card.Modifier == CardModifier.curtain && card.IsOpen != (depth % 2 == 0)) return false;

        ref readonly var top = ref hand[handCount - 1];
        if (top.Kind == CardType.wild) return true;
        switch (card.Modifier)
        {
            case CardModifier.color_ice: return true;
            case CardModifier.color_ice_black: return CardRules.IsBlack((SuitType)top.Suit);
            case CardModifier.color_ice_red: return !CardRules.IsBlack((SuitType)top.Suit);
            case CardModifier.bsuit when card.Locks != 0: return top.Suit > 0 && (card.Locks >> 4 * (top.Suit - 1) & 15) != 0;
        }

        if (card.Kind == CardType.suit || top.Kind == CardType.suit) return card.Suit == top.Suit && card.Suit > 0;
        return card.Rank != NoRank && top.Rank != NoRank && (RankAt(card, depth) - top.Rank + 13) % 13 is 1 or 12;
    }

    static int RankAt(in Seen card, int depth) => card.Rank == NoRank ? NoRank : (card.Rank + card.Step * depth) % 13;

    static Seen Break(Seen card, in Seen top)
    {
        if (card.Locks == 0) return card with { Modifier = CardModifier.none };

        var suit = top.Kind == CardType.wild ? BitOperations.TrailingZeroCount(card.Locks) / 4 : top.Suit - 1;
        card.Locks -= 1 << 4 * suit;
        return card.Locks == 0 ? card with { Modifier = CardModifier.none } : card;
    }

    int CountUncovered(in Seen card, ulong lying)
    {
        var count = 0;
        for (var covered = below[card.Index] & lying; covered != 0; covered &= covered - 1)
            if ((above[BitOperations.TrailingZeroCount(covered)] & lying) == 0) count++;
        return count;
    }

    static float WorthOfBomb(int left, int fuse) => fuse == 0 ? 0 : left < Urgent ? UrgentBomb : Bomb;
}
