using System.Collections.Concurrent;
using System.Diagnostics;

namespace Korva.Utilites.ThreadJob;

/// <summary>
/// Runs jobs on a fixed set of worker threads. Its owner calls <see cref="Update"/> once a frame on the main thread,
/// and that is where finished jobs report back. With one thread, jobs run one by one in the order they were added.
/// </summary>
public sealed partial class JobQueue : IDisposable
{
    readonly Stack<ThreadItem> threads = new(); // free workers
    readonly List<ThreadItem> active = []; // busy workers, the latest last
    readonly ConcurrentQueue<JobItem> newJobs = new(); // from other threads
    volatile Queue<JobItem>? jobs = new(); // waiting; absent after shutdown

    public event Action<JobItem>? OnJobFinished;

    public JobQueue(int aThreadCount)
    {
        for (var i = Math.Max(aThreadCount, 1); i > 0; i--) threads.Push(new ThreadItem());
    }

    /// <summary>Main thread only. The job may start within the call.</summary>
    public void AddJob(JobItem? aJob)
    {
        var jobs = this.jobs ?? throw AlreadyShutdown();
        if (aJob is null) return;

        aJob.Init();
        jobs.Enqueue(aJob);
        ProcessJobQueue();
    }

    public void AddJobFromOtherThreads(JobItem aJob)
    {
        if (jobs is null) throw AlreadyShutdown();
        newJobs.Enqueue(aJob);
    }

    public void Update()
    {
        CheckActiveJobs(atOnce: false);
        ProcessJobQueue();
    }

    /// <summary>Blocks until every job has reported back, or until the time is over: for the end of the program, when the last save must not be lost.</summary>
    public void Finish(TimeSpan patience)
    {
        var began = Stopwatch.GetTimestamp();
        while (IsWorked() && Stopwatch.GetElapsedTime(began) < patience)
        {
            CheckActiveJobs(atOnce: true);
            ProcessJobQueue();
            Thread.Sleep(1);
        }
    }

    public bool IsWorked() => CountWaitJobs() > 0 || CountActiveJobs() > 0 || CountNewJob() > 0;

    public int CountNewJob() => newJobs.Count;

    public int CountWaitJobs() => jobs?.Count ?? 0;

    public int CountActiveJobs() => active.Count;

    /// <summary>No job reports back after this. A running one ends by itself; nothing waits for it.</summary>
    public void ShutdownQueue()
    {
        foreach (var item in active) item.Abort();
        foreach (var item in threads) item.Abort();
        while (jobs is { Count: > 0 }) jobs.Dequeue().AbortJob();
        active.Clear();
        threads.Clear();
        jobs = null;
    }

    public void Dispose() => ShutdownQueue();

    void ProcessJobQueue()
    {
        while (newJobs.TryDequeue(out var job))
        {
            job.Init();
            jobs?.Enqueue(job);
        }

        while (jobs is { Count: > 0 } && threads.Count > 0)
        {
            var job = jobs.Dequeue();
            if (job.IsAborted) continue;

            var item = threads.Pop();
            item.StartJob(job);
            active.Add(item);
        }
    }

    void CheckActiveJobs(bool atOnce)
    {
        // backwards: a completion may start further jobs, which join at the end
        for (var i = active.Count - 1; i >= 0; i--)
        {
            var item = active[i];
            var job = item.Data;
            if (job is { IsAborted: false, IsDataReady: false } || !atOnce && job is { IsAborted: false, IsEarly: true }) continue;

            if (job is { IsAborted: false }) Complete(job);
            if (jobs is null) return; // the completion has shut the queue down

            active.RemoveAt(i);
            item.Reset();
            threads.Push(item);
        }
    }

    void Complete(JobItem job)
    {
        try
        {
            job.OnFinished();
            OnJobFinished?.Invoke(job);
        }
        catch (Exception failure)
        {
            // one bad completion must neither keep its worker busy for ever nor silence the other jobs
            App.Log.Exception(failure, job.GetType().Name);
        }
    }

    static InvalidOperationException AlreadyShutdown() => new("AddJob not allowed. JobQueue has already been shutdown");
}
