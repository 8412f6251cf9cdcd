using System.Diagnostics;

namespace Korva.Utilites.ThreadJob;

/// <summary>
/// Runs jobs on a fixed set of worker threads. Its owner calls <see cref="Update"/> once a frame on the main thread,
/// and that is where finished jobs report back. With one thread, jobs run one by one in the order they were added.
/// </summary>
public sealed partial class JobQueue : IDisposable
{
    Stack<ThreadItem>? m_Threads = new(); // free workers
    readonly Queue<JobItem> m_NewJobs = new(); // from other threads; also the queue's only lock
    volatile bool m_NewJobsAdded;
    volatile Queue<JobItem>? m_Jobs = new(); // waiting; absent after shutdown
    ThreadItem? m_Active; // busy workers, the latest first

    public event Action<JobItem>? OnJobFinished;

    public JobQueue(int aThreadCount)
    {
        for (var i = Math.Max(aThreadCount, 1); i > 0; i--) m_Threads.Push(new ThreadItem());
    }

    /// <summary>Main thread only. The job may start within the call.</summary>
    public void AddJob(JobItem? aJob)
    {
        var jobs = m_Jobs ?? throw AlreadyShutdown();
        if (aJob is null) return;

        aJob.Init();
        jobs.Enqueue(aJob);
        ProcessJobQueue();
    }

    public void AddJobFromOtherThreads(JobItem aJob)
    {
        lock (m_NewJobs)
        {
            if (m_Jobs is null) throw AlreadyShutdown();
            m_NewJobs.Enqueue(aJob);
            m_NewJobsAdded = true;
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

    public bool IsWorked() => CountWaitJobs() > 0 || m_Active is not null || CountNewJob() > 0;

    public int CountNewJob()
    {
        lock (m_NewJobs) return m_NewJobs.Count;
    }

    public int CountWaitJobs() => m_Jobs?.Count ?? 0;

    public int CountActiveJobs()
    {
        var count = 0;
        for (var item = m_Active; item is not null; item = item.NextActive) count++;
        return count;
    }

    /// <summary>No job reports back after this. A running one ends by itself; nothing waits for it.</summary>
    public void ShutdownQueue()
    {
        for (var item = m_Active; item is not null; item = item.NextActive) item.Abort();
        while (m_Threads is { Count: > 0 }) m_Threads.Pop().Abort();
        while (m_Jobs is { Count: > 0 }) m_Jobs.Dequeue().AbortJob();
        m_Threads = null;
        m_Jobs = null;
        m_Active = null;
    }

    public void Dispose() => ShutdownQueue();

    void ProcessJobQueue()
    {
        if (m_NewJobsAdded) TakeJobsOfOtherThreads();

        while (m_Jobs is { Count: > 0 } && m_Threads is { Count: > 0 })
        {
            var job = m_Jobs.Dequeue();
            if (job.IsAborted) continue;

            var item = m_Threads.Pop();
            item.StartJob(job);
            item.NextActive = m_Active;
            m_Active = item;
        }
    }

    void TakeJobsOfOtherThreads()
    {
        lock (m_NewJobs)
        {
            while (m_NewJobs.TryDequeue(out var job))
            {
                job.Init();
                m_Jobs?.Enqueue(job);
            }
            m_NewJobsAdded = false;
        }
    }

    void CheckActiveJobs(bool atOnce)
    {
        ThreadItem? next;
        for (var item = m_Active; item is not null; item = next)
        {
            var job = item.Data;
            if (job is { IsAborted: false, IsDataReady: false } || !atOnce && job is { IsAborted: false, IsEarly: true })
            {
                next = item.NextActive;
                continue;
            }

            if (job is { IsAborted: false }) Complete(job);
            if (m_Threads is null) return; // the completion has shut the queue down

            next = item.NextActive;
            Unlink(item);
            item.NextActive = null;
            item.Reset();
            m_Threads.Push(item);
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
        if (m_Active == item)
        {
            m_Active = item.NextActive;
            return;
        }
        for (var before = m_Active; before is not null; before = before.NextActive)
        {
            if (before.NextActive != item) continue;
            before.NextActive = item.NextActive;
            return;
        }
    }

    static InvalidOperationException AlreadyShutdown() => new("AddJob not allowed. JobQueue has already been shutdown");
}
