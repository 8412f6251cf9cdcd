namespace Mirelune.Workshop.Levels;

/// <summary>
/// The table on which a layout is drawn: cards are laid one after another, later cards cover earlier ones.
/// The operations with a list of numbers mark cards of the stroke laid last: 0 is its first card,
/// -1 its last; without numbers they mark them all. A card and its mirror image count as one.
/// </summary>
public sealed class Sketch
{
    readonly List<Spot> spots = [];
    readonly List<int> partners = [];
    readonly Dictionary<int, Action<Card>> marks = [];
    readonly List<List<int>> stroke = [];
    readonly Dictionary<string, int> names = [];

    /// <summary>Card ids by the names given with <see cref="Call"/>.</summary>
    public IReadOnlyDictionary<string, int> Names => names;

    public Sketch Add(double x, double y, double a = 0) => Add([new Spot(x, y, a)]);

    public Sketch Add(params IEnumerable<Spot> line)
    {
        stroke.Clear();
        foreach (var s in line) stroke.Add([Lay(s)]);
        return this;
    }

    public Sketch Add(IEnumerable<Spot> line, Order order) => Add(line.In(order));

    public Sketch Twin(double x, double y) => Twin([new Spot(x, y)]);

    /// <summary>Lays every card together with its mirror image; a card on the axis is laid once.</summary>
    public Sketch Twin(params IEnumerable<Spot> line)
    {
        stroke.Clear();
        foreach (var s in line)
        {
            var first = Lay(s);
            stroke.Add([first]);
            if (!s.OnAxis)
            {
                var second = Lay(s.Mirrored);
                stroke[^1].Add(second);
                partners[first] = second;
                partners[second] = first;
            }
        }

        return this;
    }

    public Sketch Twin(IEnumerable<Spot> line, Order order) => Twin(line.In(order));

    /// <summary>Anything that can lie on a card. Those that are laid often have words of their own.</summary>
    public Sketch Mark(CardModifier modifier, params int[] which) => Mark((card, _) => card.Modifier = modifier, which);

    public Sketch Ice(params int[] which) => Mark(CardModifier.ice, which);

    public Sketch Up(params int[] which) => Mark(CardModifier.c_up, which);

    public Sketch Down(params int[] which) => Mark(CardModifier.c_down, which);

    /// <summary>The card goes up and its mirror image goes down.</summary>
    public Sketch Seesaw(params int[] which) => Mark(Pair(CardModifier.c_up, CardModifier.c_down), which);

    public Sketch RedIce(params int[] which) => Mark(CardModifier.color_ice_red, which);

    public Sketch BlackIce(params int[] which) => Mark(CardModifier.color_ice_black, which);

    /// <summary>Red ice on the card, black ice on its mirror image.</summary>
    public Sketch TwoIces(params int[] which) => Mark(Pair(CardModifier.color_ice_red, CardModifier.color_ice_black), which);

    public Sketch ColourIce(params int[] which) => Mark(CardModifier.color_ice, which);

    public Sketch Bomb(int moves, params int[] which) => Mark(CardModifier.bomb_9 + (9 - moves), which);

    /// <summary>A bomb on the card or on its mirror image, but not on both.</summary>
    public Sketch LoneBomb(int moves, int which, bool mirrored = false) => Mark(
        (card, side) => card.Modifier = side == (mirrored ? 1 : 0) ? CardModifier.bomb_9 + (9 - moves) : card.Modifier, [which]);

    public Sketch Curtain(params int[] which) => Mark(CardModifier.curtain, which);

    /// <summary>Curtains that take turns: open at first on the one side, closed on the other.</summary>
    public Sketch Stage(params int[] which) => Mark(
        (card, side) => (card.Modifier, card.CurtainOpen) = (CardModifier.curtain, side == 0), which);

    public Sketch Lock(int locks, params int[] which) => Mark(
        (card, _) =>
        {
            card.Modifier = CardModifier.bsuit;
            Array.Fill(card.Locks, SuitType.disabled, locks, 4 - locks);
        },
        which);

    /// <summary>A single lock that wants the given suit.</summary>
    public Sketch Lock(SuitType suit, params int[] which) => Lock(1, which).Mark((card, _) => card.Locks[0] = suit, which);

    public Sketch Coins(params int[] which) => Mark(CardModifier.coins, which);

    public Sketch Chips(params int[] which) => Mark(CardModifier.chips, which);

    public Sketch Surprise(params int[] which) => Mark((card, _) => card.Covered = true, which);

    public Sketch Plus(int cards, params int[] which) =>
        Mark((card, _) => card.Face = cards == 5 ? CardType.plus_5 : CardType.plus_2 + (cards - 2), which);

    public Sketch SuitCard(params int[] which) => Mark((card, _) => card.Face = CardType.suit, which);

    public Sketch Sun(params int[] which) => Mark((card, _) => card.Face = CardType.sun, which);

    public Sketch Moon(params int[] which) => Mark((card, _) => card.Face = CardType.moon, which);

    /// <summary>A sun on the card, a moon on its mirror image.</summary>
    public Sketch Heavens(params int[] which) => Mark((card, side) => card.Face = side == 0 ? CardType.sun : CardType.moon, which);

    public Sketch Show(CardType face, params int[] which) => Mark((card, _) => card.Face = face, which);

    /// <summary>Badges of the four tarot suits, in turn.</summary>
    public Sketch Badges(params int[] which)
    {
        var next = 0;
        return Mark((card, _) => card.Modifier = CardModifier.cups + (next++ % 4), which);
    }

    /// <summary>Gives one card of the stroke a name for tips, and the rank and suit that the lesson needs.</summary>
    public Sketch Call(string name, int which, CardType face, SuitType suit)
    {
        names[name] = stroke[which < 0 ? stroke.Count + which : which][0] + 1;
        return Mark((card, side) => (card.Face, card.Suit) = side == 0 ? (face, suit) : (card.Face, card.Suit), [which]);
    }

    /// <summary>
    /// Finishes the drawing: cards that touch only by a hair are moved a little, places are rounded,
    /// and every card gets the lowest depth that lies above all cards it covers.
    /// </summary>
    public List<Card> Finish()
    {
        var places = Settling.Settle([.. spots], [.. partners]);
        var cards = new List<Card>(places.Length);
        var shapes = new CardShape[places.Length];
        for (var i = 0; i < places.Length; i++)
        {
            var card = new Card
            {
                Id = i + 1,
                X = places[i].X,
                Y = places[i].Y + FieldArea.CentreY,
                Angle = places[i].A,
            };
            shapes[i] = new CardShape(card);
            for (var j = 0; j < i; j++)
                if (shapes[i].Overlap(shapes[j]) >= 0) card.Depth = Math.Max(card.Depth, cards[j].Depth + 1);
            if (marks.TryGetValue(i, out var mark)) mark(card);
            cards.Add(card);
        }

        return cards;
    }

    static Action<Card, int> Pair(CardModifier left, CardModifier right) =>
        (card, side) => card.Modifier = side == 0 ? left : right;

    int Lay(Spot spot)
    {
        spots.Add(spot);
        partners.Add(-1);
        return spots.Count - 1;
    }

    Sketch Mark(Action<Card, int> mark, int[] which)
    {
        foreach (var number in which.Length == 0 ? [.. Enumerable.Range(0, stroke.Count)] : which)
        {
            var sides = stroke[number < 0 ? stroke.Count + number : number];
            for (var side = 0; side < sides.Count; side++)
            {
                var at = side;
                marks[sides[side]] = marks.TryGetValue(sides[side], out var earlier)
                    ? card => { earlier(card); mark(card, at); }
                    : card => mark(card, at);
            }
        }

        return this;
    }
}
