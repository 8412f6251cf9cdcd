/// <summary>Clears what a component refers to, right before it leaves its entity.</summary>
public interface IEcsCleared { void Clear(); }

/// <summary>
/// Entities with typed components. A component is on its entity at once, but filters show creations and removals only after
/// <see cref="Apply"/>: the run list calls it after each system. Call it yourself if you need it earlier, even in the middle of a walk.
/// An entity ends with its last component.
/// </summary>
public sealed class EcsWorld
{
    public const int None = -1;

    const int IndexBits = 20, IndexMask = (1 << IndexBits) - 1, GenerationMask = (1 << (31 - IndexBits)) - 1;

    sealed class Entity
    {
        public int Generation;
        public long Born;
        public bool Alive, Changed;
        public readonly List<(int Type, object Component)> Components = [];
    }

    readonly List<Entity> entities = [];
    readonly Stack<int> free = [];
    readonly List<int> changed = [];
    readonly List<EcsFilter> filters = [];
    long born;

    /// <summary>A new entity with a component of this type.</summary>
    public T New<T>() where T : class, new() => New<T>(out _);

    public T New<T>(out int entity) where T : class, new()
    {
        if (!free.TryPop(out var index))
        {
            index = entities.Count;
            entities.Add(new());
        }
        var made = entities[index];
        (made.Alive, made.Born) = (true, ++born);
        entity = made.Generation << IndexBits | index;
        return Add<T>(entity);
    }

    public bool IsAlive(int entity) => Find(entity) is not null;

    /// <summary>The component of this type, added when missing.</summary>
    public T Add<T>(int entity) where T : class, new()
    {
        var target = Find(entity) ?? throw new InvalidOperationException($"No entity {entity} to put a {typeof(T).Name} on.");
        if (Get<T>(entity) is { } there) return there;
        var component = new T();
        target.Components.Add((EcsType<T>.Id, component));
        MarkChanged(entity, target);
        return component;
    }

    public T? Get<T>(int entity) where T : class
    {
        if (Find(entity) is { } found)
            foreach (var (type, component) in found.Components)
                if (type == EcsType<T>.Id) return (T)component;
        return null;
    }

    /// <summary>Takes one component away; harmless when it isn't there.</summary>
    public void Remove<T>(int entity) where T : class
    {
        if (Find(entity) is not { } target) return;
        var at = target.Components.FindIndex(static c => c.Type == EcsType<T>.Id);
        if (at < 0) return;
        var component = target.Components[at].Component;
        target.Components.RemoveAt(at);
        MarkChanged(entity, target);
        (component as IEcsCleared)?.Clear();
        if (target.Components.Count == 0) End(entity, target);
    }

    public void RemoveEntity(int entity)
    {
        if (Find(entity) is not { } target) return;
        MarkChanged(entity, target);
        foreach (var (_, component) in target.Components) (component as IEcsCleared)?.Clear();
        target.Components.Clear();
        End(entity, target);
    }

    /// <summary>The component of which there is one at most: made when it isn't there, and in the filters at once.</summary>
    public T One<T>() where T : class, new()
    {
        if (Filter<T>().First is { } there) return there;
        var made = New<T>();
        Apply();
        return made;
    }

    public bool Any<T>() where T : class => !Filter<T>().IsEmpty;

    /// <summary>Ends every entity with this component, in the filters at once too.</summary>
    public void RemoveAll<T>() where T : class
    {
        var all = Filter<T>();
        if (all.IsEmpty) return;
        foreach (var (entity, _) in all.Backwards) RemoveEntity(entity);
        Apply();
    }

    /// <summary>The entities with these components. Asking twice gives the same filter, so it may be asked for on every frame.</summary>
    /// <param name="without">Types that the entities must not have: <c>EcsType&lt;T&gt;.Id</c>.</param>
    public EcsFilter<T> Filter<T>(params ReadOnlySpan<int> without) where T : class =>
        Known<EcsFilter<T>>(EcsType<T>.Id, without) ?? Keep(new EcsFilter<T>([EcsType<T>.Id], without.ToArray()));

    /// <inheritdoc cref="Filter{T}"/>
    public EcsFilter<T1, T2> Filter<T1, T2>(params ReadOnlySpan<int> without) where T1 : class where T2 : class =>
        Known<EcsFilter<T1, T2>>(EcsType<T1>.Id, without) ?? Keep(new EcsFilter<T1, T2>([EcsType<T1>.Id, EcsType<T2>.Id], without.ToArray()));

    /// <summary>Shows all pending changes in the filters.</summary>
    public void Apply()
    {
        // entities that join and leave between two calls are never seen
        for (var i = 0; i < changed.Count; i++)
        {
            var entity = changed[i];
            if (Find(entity) is { } found)
            {
                found.Changed = false;
                foreach (var filter in filters) filter.Update(entity, found.Components);
            }
            else foreach (var filter in filters) filter.Drop(entity);
        }
        changed.Clear();
    }

    // The number is compared first, as asking for a generic type takes far longer.
    TFilter? Known<TFilter>(int first, ReadOnlySpan<int> without) where TFilter : EcsFilter
    {
        foreach (var filter in filters)
            if (filter.firstType == first && filter is TFilter same && same.IsWithout(without)) return same;
        return null;
    }

    TFilter Keep<TFilter>(TFilter made) where TFilter : EcsFilter
    {
        filters.Add(made);
        foreach (var (i, there) in entities.Index().Where(static e => e.Item is { Alive: true, Changed: false }).OrderBy(static e => e.Item.Born))
            made.Update(there.Generation << IndexBits | i, there.Components);
        return made;
    }

    Entity? Find(int entity)
    {
        var index = entity & IndexMask;
        if (entity < 0 || index >= entities.Count) return null;
        var found = entities[index];
        return found.Alive && found.Generation == entity >> IndexBits ? found : null;
    }

    void MarkChanged(int entity, Entity target)
    {
        if (target.Changed) return;
        target.Changed = true;
        changed.Add(entity);
    }

    void End(int entity, Entity target)
    {
        target.Alive = target.Changed = false;
        target.Generation = target.Generation + 1 & GenerationMask;
        free.Push(entity & IndexMask);
    }
}

/// <summary>The number that stands for a component type in filters.</summary>
public static class EcsType<T>
{
    public static readonly int Id = EcsTypes.Next();
}

static class EcsTypes
{
    static int last;

    public static int Next() => Interlocked.Increment(ref last);
}
