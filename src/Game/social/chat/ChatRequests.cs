namespace Korva.Utilites;

/// <summary>Requests of one kind. Each is pending until it is sent, and waits from then on until its outcome is known.</summary>
/// <param name="name">What the trace log calls them.</param>
sealed class ChatRequests<T>(EcsWorld world, string name) : IChatRequests where T : class, new()
{
    readonly EcsFilter<T> pending = world.Filter<T>(EcsType<WaitActComponent>.Id);
    readonly EcsFilter<T, WaitActComponent> waiting = world.Filter<T, WaitActComponent>();

    /// <summary>The next one to be sent.</summary>
    public T? Pending => pending.First;

    public T? Waiting => waiting.IsEmpty ? null : waiting[0].First;

    /// <summary>Takes the oldest to be sent, and drops the others.</summary>
    public bool TakeOldest([NotNullWhen(true)] out T? request) => TakeOne(pending.FirstEntity, out request);

    /// <summary>Takes the newest to be sent, but only while none is waiting, and drops the others.</summary>
    public bool TakeNewest([NotNullWhen(true)] out T? request) =>
        TakeOne(waiting.IsEmpty ? pending.LastEntity : EcsWorld.None, out request);

    /// <summary>Takes all to be sent, in their order.</summary>
    public T[] TakeAll()
    {
        if (pending.IsEmpty) return [];
        var all = new List<T>();
        foreach (var (entity, request) in pending)
        {
            world.Add<WaitActComponent>(entity);
            all.Add(request);
        }
        world.Apply();
        return [.. all];
    }

    /// <summary>Those that wait become pending again: their next step may begin.</summary>
    public void Resume()
    {
        foreach (var (entity, _, _) in waiting.Backwards) world.Remove<WaitActComponent>(entity);
        world.Apply();
    }

    public void End() => End(static _ => true);

    public void End(Predicate<T> which)
    {
        if (waiting.IsEmpty) return;
        foreach (var (entity, request, _) in waiting.Backwards)
            if (which(request)) world.RemoveEntity(entity);
        world.Apply();
    }

    public void DropPending() => TakeOne(EcsWorld.None, out _);

    bool TakeOne(int chosen, [NotNullWhen(true)] out T? request)
    {
        request = null;
        if (pending.IsEmpty) return false;
        foreach (var (entity, found) in pending.Backwards)
        {
            if (entity == chosen)
            {
                world.Add<WaitActComponent>(entity);
                request = found;
                continue;
            }
            CDebug.LogFormat("CHAT: {0} - remove entity", name);
            world.RemoveEntity(entity);
        }
        world.Apply();
        return request is not null;
    }
}

interface IChatRequests
{
    /// <summary>Removes those that wait: their outcome is known or no longer matters.</summary>
    void End();
}
