/// <summary>
/// All entities with a given set of components, in the order in which they came to have it. Walks with <c>foreach</c>, forwards or
/// <c>Backwards</c>, survive every change: what is removed is skipped, what is added stands at the end.
/// </summary>
public abstract class EcsFilter(int[] with, int[] without)
{
    /// <summary>
    /// One or two needed types, and any number of forbidden ones.
    /// </summary>
    readonly int[] with = with, without = without;
    /// <summary>
    /// Open walks, and rows emptied during them. There are gaps only while a walk is open, as the
    /// last one to end clears them.
    /// </summary>
    int walks, gaps;

    // An entity of None is a gap that a walk still has to step over.
    private protected readonly List<(int Entity, object First, object? Second)> rows = [];

    internal readonly int firstType = with[0];

    public int Count => rows.Count - gaps;

    public bool IsEmpty => Count == 0;

    public int Entity(int index) => Row(index).Entity;

    /// <summary>The oldest entity, or <see cref="EcsWorld.None"/>.</summary>
    public int FirstEntity => Count == 0 ? EcsWorld.None : Entity(0);

    /// <summary>The newest entity, or <see cref="EcsWorld.None"/>.</summary>
    public int LastEntity => Count == 0 ? EcsWorld.None : Entity(Count - 1);

    /// <summary>
    /// The order counts: asking without 3, 5 and without 5, 3 gives two filters.
    /// </summary>
    internal bool IsWithout(ReadOnlySpan<int> types) => types.SequenceEqual(without);

    internal void Update(int entity, List<(int Type, object Component)> components)
    {
        object? first = null, second = null;
        foreach (var (type, component) in components)
        {
            // One forbidden type is enough, whatever else the entity has.
            if (Array.IndexOf(without, type) >= 0) { Drop(entity); return; }
            if (type == with[0]) first = component;
            else if (with.Length > 1 && type == with[1]) second = component;
        }
        if (first is null || (with.Length > 1 && second is null)) { Drop(entity); return; }
        // A known entity keeps its place and only gets its present components. One that was
        // dropped and fits again goes to the end.
        var at = IndexOf(entity);
        if (at < 0) rows.Add((entity, first, second));
        else rows[at] = (entity, first, second);
    }

    internal void Drop(int entity)
    {
        var at = IndexOf(entity);
        if (at < 0) return;
        // Removing a row shifts the later ones. If a forward walk stood on B in A, B, C and A were
        // taken out, C would move to B's index and the next step would miss it.
        if (walks == 0) rows.RemoveAt(at);
        else
        {
            // The components stay in the row, so a walk standing on it can still read them.
            rows[at] = rows[at] with { Entity = EcsWorld.None };
            gaps++;
        }
    }

    /// <summary>
    /// The index counts living rows only: in A, gap, C, index 1 is C. While there are gaps each
    /// call searches from the start.
    /// </summary>
    private protected (int Entity, object First, object? Second) Row(int index)
    {
        if (gaps == 0) return rows[index];
        foreach (var row in rows)
            if (row.Entity != EcsWorld.None && index-- == 0) return row;
        throw new ArgumentOutOfRangeException(nameof(index));
    }

    private protected void BeginWalk() => walks++;

    private protected void EndWalk()
    {
        // In nested walks the inner one must leave the gaps, because the outer one still relies on
        // its index.
        if (--walks > 0 || gaps == 0) return;
        rows.RemoveAll(static r => r.Entity == EcsWorld.None);
        gaps = 0;
    }

    /// <summary>
    /// Gaps never match, since the world's entity numbers are not negative and None is -1.
    /// </summary>
    int IndexOf(int entity)
    {
        for (var i = rows.Count - 1; i >= 0; i--)
            if (rows[i].Entity == entity) return i;
        return -1;
    }

    private protected static bool Next(EcsFilter filter, ref int at, bool backwards)
    {
        // The row count is read anew at each step, so a forward walk also reaches rows added
        // meanwhile; a backward walk has already passed the end and doesn't.
        do at += backwards ? -1 : 1;
        while (at >= 0 && at < filter.rows.Count && filter.rows[at].Entity == EcsWorld.None);
        return at >= 0 && at < filter.rows.Count;
    }
}

public sealed class EcsFilter<T> : EcsFilter where T : class
{
    internal EcsFilter(int[] with, int[] without) : base(with, without) { }

    public T this[int index] => (T)Row(index).First;

    /// <summary>The component of the oldest entity, or none.</summary>
    public T? First => Count == 0 ? null : this[0];

    public Walk GetEnumerator() => new(this, backwards: false);

    public Walk Backwards => new(this, backwards: true);

    public struct Walk : IDisposable
    {
        readonly EcsFilter<T> filter;
        readonly bool backwards;
        int at;

        internal Walk(EcsFilter<T> filter, bool backwards)
        {
            (this.filter, this.backwards) = (filter, backwards);
            // One step outside the rows, because MoveNext moves before it reads.
            at = backwards ? filter.rows.Count : -1;
            filter.BeginWalk();
        }

        /// <summary>
        /// Reads the row anew: once the entity is removed and applied, this gives None with the old
        /// component.
        /// </summary>
        public readonly (int Entity, T Component) Current => (filter.rows[at].Entity, (T)filter.rows[at].First);

        /// <summary>
        /// Lets foreach take Backwards directly. The walk was counted when it was made, so reading
        /// Backwards without a foreach to dispose it would keep the gaps from being cleared.
        /// </summary>
        public readonly Walk GetEnumerator() => this;

        public bool MoveNext() => Next(filter, ref at, backwards);

        public readonly void Dispose() => filter.EndWalk();
    }
}

public sealed class EcsFilter<T1, T2> : EcsFilter where T1 : class where T2 : class
{
    internal EcsFilter(int[] with, int[] without) : base(with, without) { }

    /// <summary>
    /// The pattern always matches; it only names the row, so that Row is called once for both
    /// components.
    /// </summary>
    public (T1 First, T2 Second) this[int index] => Row(index) is var row ? ((T1)row.First, (T2)row.Second!) : default;

    public Walk GetEnumerator() => new(this, backwards: false);

    public Walk Backwards => new(this, backwards: true);

    public struct Walk : IDisposable
    {
        readonly EcsFilter<T1, T2> filter;
        readonly bool backwards;
        int at;

        internal Walk(EcsFilter<T1, T2> filter, bool backwards)
        {
            (this.filter, this.backwards) = (filter, backwards);
            at = backwards ? filter.rows.Count : -1;
            filter.BeginWalk();
        }

        /// <summary>
        /// Second is there in each row, because Update drops entities that lack it.
        /// </summary>
        public readonly (int Entity, T1 First, T2 Second) Current =>
            (filter.rows[at].Entity, (T1)filter.rows[at].First, (T2)filter.rows[at].Second!);

        public readonly Walk GetEnumerator() => this;

        public bool MoveNext() => Next(filter, ref at, backwards);

        /// <summary>
        /// A foreach gets here on break and on exceptions too, so the count of open walks comes
        /// down again.
        /// </summary>
        public readonly void Dispose() => filter.EndWalk();
    }
}
