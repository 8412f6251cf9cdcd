using System.Diagnostics;

namespace Korva.Utilites.ThreadJob;

/// <summary>
/// Runs jobs on a fixed set of worker threads. Its owner calls <see cref="Update"/> once a frame on the main thread,
/// and that is where finished jobs report back. With one thread, jobs run one by one in the order they were added.
/// </summary>
public sealed partial class JobQueue : IDisposable
{
    Stack<ThreadItem>? threads = new(); // free workers
    readonly Queue<JobItem> newJobs = new(); // from other threads; also the queue's only lock
    volatile bool newJobsAdded;
    volatile Queue<JobItem>? jobs = new(); // waiting; absent after shutdown
    ThreadItem? active; // busy workers, the latest first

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
        lock (newJobs)
        {
            if (jobs is null) throw AlreadyShutdown();
            newJobs.Enqueue(aJob);
            newJobsAdded = true;
        }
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

    public bool IsWorked() => CountWaitJobs() > 0 || active is not null || CountNewJob() > 0;

    public int CountNewJob()
    {
        lock (newJobs) return newJobs.Count;
    }

    public int CountWaitJobs() => jobs?.Count ?? 0;

    public int CountActiveJobs()
    {
        var count = 0;
        for (var item = active; item is not null; item = item.NextActive) count++;
        return count;
    }

    /// <summary>No job reports back after this. A running one ends by itself; nothing waits for it.</summary>
    public void ShutdownQueue()
    {
        for (var item = active; item is not null; item = item.NextActive) item.Abort();
        while (threads is { Count: > 0 }) threads.Pop().Abort();
        while (jobs is { Count: > 0 }) jobs.Dequeue().AbortJob();
        threads = null;
        jobs = null;
        active = null;
    }

    public void Dispose() => ShutdownQueue();

    void ProcessJobQueue()
    {
        if (newJobsAdded) TakeJobsOfOtherThreads();

        while (jobs is { Count: > 0 } && threads is { Count: > 0 })
        {
            var job = jobs.Dequeue();
            if (job.IsAborted) continue;

            var item = threads.Pop();
            item.StartJob(job);
            item.NextActive = active;
            active = item;
        }
    }

    void TakeJobsOfOtherThreads()
    {
        lock (newJobs)
        {
            while (newJobs.TryDequeue(out var job))
            {
                job.Init();
                jobs?.Enqueue(job);
            }
            newJobsAdded = false;
        }
    }

    void CheckActiveJobs(bool atOnce)
    {
        ThreadItem? next;
        for (var item = active; item is not null; item = next)
        {
            var job = item.Data;
            if (job is { IsAborted: false, IsDataReady: false } || !atOnce && job is { IsAborted: false, IsEarly: true })
            {
                next = item.NextActive;
                continue;
            }

            if (job is { IsAborted: false }) Complete(job);
            if (threads is null) return; // the completion has shut the queue down

            next = item.NextActive;
            Unlink(item);
            item.NextActive = null;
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

    /// <summary>Searches from the head: a completion may have put newly started workers in front.</summary>
    void Unlink(ThreadItem item)
    {
        if (active == item)
        {
            active = item.NextActive;
            return;
        }
        for (var before = active; before is not null; before = before.NextActive)
        {
            if (before.NextActive != item) continue;
            before.NextActive = item.NextActive;
            return;
        }
    }

    static InvalidOperationException AlreadyShutdown() => new("AddJob not allowed. JobQueue has already been shutdown");
}
