/*
 * Each run drops the requests that are done with, lets the file reading queue report back, and
 * then fills the records that are not loaded yet. LoadMgr creates the requests, the records and
 * the IsLoadingComponent flag. Without that flag the loading pass is skipped, so a new unloaded
 * record needs it.
 */
namespace Korva.Utilites;

/// <summary>Loads what can wait, a few things a frame so that the picture doesn't stop, and clears away what nobody needs.</summary>
public sealed class LoadProcessing(EcsWorld world) : IEcsSystem
{
    const int LoadsPerFrame = 6;

    readonly EcsFilter<LoadActComponent> acts = world.Filter<LoadActComponent>();
    readonly EcsFilter<LoadComponent> loaded = world.Filter<LoadComponent>();
    readonly EcsFilter<IsLoadingComponent> isLoading = world.Filter<IsLoadingComponent>();
    readonly EcsFilter<JobActComponent> jobFilter = world.Filter<JobActComponent>();

    public void Run()
    {
        RunActs();
        RunJobs();
        if (!isLoading.IsEmpty) RunLoading();
    }

    public void Destroy() => jobFilter.First?.loadQueue.Dispose();

    void RunActs()
    {
        foreach (var (entity, act) in acts.Backwards)
        {
            if (act.acttype is LoadActType.load or LoadActType.pool) continue;

            // Both unload and removeloadentity take the record along; used skips the lookup, so
            // the record stays.
            if (act.acttype != LoadActType.used && loadMgr.GetLoadComponent(act.path, act.loadtype, out var loaded) is { } record)
            {
                // one that is still being loaded will arrive, and stays for the next request
                if (record.loaded) world.Remove<LoadComponent>(loaded);
            }
            world.Remove<LoadActComponent>(entity);
        }
    }

    void RunLoading()
    {
        var inWork = false;
        // Only loads done here count, not worker jobs. With eight such records, six load in this
        // run and two in the next, which then removes the flag.
        var left = LoadsPerFrame;
        foreach (var (_, record) in loaded)
        {
            if (record.loaded) continue;

            if (record.job is { } job)
            {
                if (job.IsDataReady)
                {
                    record.obj = job.data;
                    record.loaded = true;
                    record.job = null;
                }
            }
            else if (left-- > 0) loadMgr.Load(record);

            if (record.loaded) SetObjForAllActComponent(record);
            else inWork = true;
        }
        if (!inWork) world.RemoveEntity(isLoading.FirstEntity);
    }

    void RunJobs()
    {
        if (jobFilter.First is not { } jobs) return;

        jobs.loadQueue.Update();
        if (jobs.loadQueue.IsWorked()) return;
        // The queue can go before RunLoading takes the text, because the record holds the job
        // itself.
        jobs.loadQueue.Dispose();
        world.RemoveEntity(jobFilter.FirstEntity);
    }

    void SetObjForAllActComponent(LoadComponent record)
    {
        // After an unload and a new load of the same path, older answered requests may still be
        // here; ready keeps their callbacks from running again.
        foreach (var (_, act) in acts)
            if (!act.ready && act.loadtype == record.loadtype && act.path == record.path) loadMgr.SetObjForActComponent(record, act);
    }
}
