using System.Runtime.Intrinsics;

/// <summary>A run of face-up cards, each a rank above or below another, seen from its two ends.</summary>
/// <param name="Ranks">One bit for each rank in it.</param>
readonly record struct ReadyChain(int Count, int First, int Last, int Ranks);

/// <summary>
/// Looks for long runs among the face-up cards of a field. It is asked after every turned card, many times over,
/// so it works on bare ranks (0 for the two to 12 for the ace, in card order) and keeps its memory.
/// </summary>
sealed class ChainSearch
{
    /// <summary>Enough to find a long run; a full search would grow out of hand on an open field.</summary>
    const int MostPaths = 50;

    /// <summary>More cards than can lie side by side on a field; any more are ignored.</summary>
    const int MostCards = 64;

    /// <summary>The place of a card that has no rank yet: it belongs to no run.</summary>
    public const int NoRank = 31;

    readonly byte[] cards = new byte[MostCards];

    /// <summary>The ranks of each path, one row a path; a row is as long as one vector.</summary>
    byte[] paths = new byte[MostCards * 64];

    (int Length, ulong Cards)[] sizes = new (int, ulong)[64];
    int pathCount;

    public int Count { get; private set; }

    /// <summary>Two ranks are neighbours in a ring: the ace lies between the king and the two.</summary>
    public static int Neighbours(int rank) => 1 << (rank + 1) % 13 | 1 << (rank + 12) % 13;

    public void Clear() => Count = 0;

    /// <summary>Adds a card and returns its place; -1 when the field holds more cards than could ever lie open.</summary>
    public int Add(int rank)
    {
        if (Count == MostCards) return -1;

        cards[Count] = (byte)rank;
        return Count++;
    }

    public bool IsRanked(int card) => cards[card] != NoRank;

    /// <summary>Tries another rank on a card.</summary>
    public void Change(int card, int rank)
    {
        if (card >= 0) cards[card] = (byte)rank;
    }

    /// <summary>The longest run that begins at one of the cards.</summary>
    public ReadyChain From(int card) => Search(card, cards[card]);

    /// <summary>The longest run that begins at a card which is not among them, such as the top of the hand.</summary>
    public ReadyChain FromOutside(int rank) => Search(-1, rank);

    public int Longest()
    {
        var best = 0;
        for (var i = 0; i < Count; i++)
            if (IsRanked(i)) best = Math.Max(best, From(i).Count);
        return best;
    }

    ReadyChain Search(int card, int rank)
    {
        pathCount = 0;
        StartPath(-1);
        Append(0, card, rank);
        Extend(0, card, rank);

        var best = 0;
        for (var i = 1; i < pathCount; i++)
            if (sizes[i].Length > sizes[best].Length) best = i;
        var row = paths.AsSpan(best * MostCards, Math.Min(sizes[best].Length, MostCards));
        var ranks = 0;
        foreach (var r in row) ranks |= 1 << r;
        return new ReadyChain(row.Length, row[0], row[^1], ranks);
    }

    void Extend(int path, int card, int rank)
    {
        if (pathCount > MostPaths) return;

        var wanted = Neighbours(rank);
        var grown = false;
        for (var i = 0; i < Count; i++)
        {
            if ((wanted >> cards[i] & 1) == 0 || i == card || (sizes[path].Cards >> i & 1) != 0) continue;
            if (IsKnown(path, cards[i])) continue;

            // the first neighbour extends this path; later ones branch off from it as it is by then
            var target = grown ? StartPath(path) : path;
            grown = true;
            Append(target, i, cards[i]);
            Extend(target, i, cards[i]);
        }
    }

    /// <summary>Whether another path already has the same ranks, or all but one of them, so that this one would find nothing new.</summary>
    bool IsKnown(int path, int next)
    {
        var length = sizes[path].Length;
        if (length >= MostCards) return true;

        paths[path * MostCards + length] = (byte)next; // the slot behind the path's end is free
        var wanted = Row(path);
        var places = (2UL << length) - 1;
        for (var i = 0; i < pathCount; i++)
        {
            if (i == path || sizes[i].Length <= length) continue;
            var equal = Vector512.Equals(Row(i), wanted).ExtractMostSignificantBits() & places;
            if (BitOperations.PopCount(equal) >= length) return true;
        }

        return false;
    }

    Vector512<byte> Row(int path) => Vector512.LoadUnsafe(ref paths[path * MostCards]);

    int StartPath(int from)
    {
        if (pathCount == sizes.Length)
        {
            Array.Resize(ref sizes, pathCount * 2);
            Array.Resize(ref paths, paths.Length * 2);
        }

        var path = pathCount++;
        sizes[path] = from < 0 ? default : sizes[from];
        if (from >= 0) Row(from).StoreUnsafe(ref paths[path * MostCards]);
        return path;
    }

    void Append(int path, int card, int rank)
    {
        ref var size = ref sizes[path];
        paths[path * MostCards + size.Length++] = (byte)rank;
        if (card >= 0) size.Cards |= 1UL << card;
    }
}
