/*
 * Checks the job queue: work runs on worker threads, and completions are reported when the owner
 * calls `Update`. `Step` writes its name to a log on completion and can run extra code in either
 * phase, and `RunUntilIdle` calls `Update` until nothing is left. The tests cover order,
 * cancelling, failures, many workers and shutdown.
 */
using Korva.Utilites.ThreadJob;

public class JobQueueTests
{
    /// <summary>
    /// The log is a plain list without a lock, so it is written only in `OnFinished` and not in
    /// `DoWork`.
    /// </summary>
    class Step(List<string> log, string name, Action? work = null, Action? done = null) : JobItem
    {
        public override void DoWork() => work?.Invoke();

        public override void OnFinished()
        {
            log.Add(name);
            done?.Invoke();
        }
    }

    static void RunUntilIdle(JobQueue queue)
    {
        // The limit of 5000 rounds turns a job that never ends into a failed assertion.
        for (var i = 0; i < 5000 && queue.IsWorked(); i++)
        {
            queue.Update();
            Thread.Sleep(1);
        }
        Assert.False(queue.IsWorked());
    }

    [Fact]
    public void One_worker_finishes_jobs_in_order_also_those_that_a_completion_or_another_thread_adds()
    {
        var log = new List<string>();
        using var queue = new JobQueue(0);

        // D is added only when an `Update` reports A. By then B and C are queued, so D comes after
        // them.
        queue.AddJob(new Step(log, "A", done: () => queue.AddJob(new Step(log, "D"))));
        queue.AddJob(new Step(log, "B"));
        // A null job is ignored and must not disturb the order.
        queue.AddJob(null);
        queue.AddJob(new Step(log, "C"));
        RunUntilIdle(queue);
        var outside = new Thread(() => queue.AddJobFromOtherThreads(new Step(log, "E")));
        outside.Start();
        // E has to be in the queue before `IsWorked` is asked, or the loop would end at once.
        outside.Join();
        RunUntilIdle(queue);

        Assert.Equal(["A", "B", "C", "D", "E"], log);
    }

    [Fact]
    public void Cancelled_jobs_stay_silent_and_free_their_worker()
    {
        var log = new List<string>();
        using var release = new ManualResetEventSlim();
        // Declared after `release`, so it is disposed first, while the event that a worker may be
        // waiting on still exists.
        using var queue = new JobQueue(1);
        var running = new Step(log, "running", release.Wait);
        var waiting = new Step(log, "waiting");

        queue.AddJob(running);
        queue.AddJob(waiting);
        queue.AddJob(new Step(log, "last"));
        // Cancelling must hit a job that is already at work. The only worker then hangs in it, so
        // "waiting" is cancelled before it could start.
        SpinWait.SpinUntil(() => running.IsStarted, 5000);
        running.AbortJob();
        waiting.AbortJob();
        // This update handles the cancelled jobs while the worker is still blocked, before it is
        // let go.
        queue.Update();
        release.Set();
        RunUntilIdle(queue);

        Assert.Equal(["last"], log);
    }

    [Fact]
    public void A_failing_job_or_completion_does_not_take_the_others_down()
    {
        var log = new List<string>();
        using var queue = new JobQueue(1);

        queue.AddJob(new Step(log, "bad work", () => throw new InvalidOperationException("on purpose")));
        queue.AddJob(new Step(log, "bad end", done: () => throw new InvalidOperationException("on purpose")));
        queue.AddJob(new Step(log, "good"));
        RunUntilIdle(queue);

        // "bad work" is in the log, so a job whose work threw is still reported as finished.
        Assert.Equal(["bad work", "bad end", "good"], log);
    }

    [Fact]
    public void Many_workers_finish_every_job_once_while_completions_add_more()
    {
        var log = new List<string>();
        // Counted with `Interlocked` because four workers raise it at the same time. Each of the
        // 300 jobs adds one more on completion, which makes 600.
        var runs = 0;
        using var queue = new JobQueue(4);

        for (var i = 0; i < 300; i++)
            queue.AddJob(new Step(log, "first", () => Interlocked.Increment(ref runs),
                () => queue.AddJob(new Step(log, "second", () => Interlocked.Increment(ref runs)))));
        RunUntilIdle(queue);

        Assert.Equal(600, log.Count);
        Assert.Equal(600, runs);
    }

    [Fact]
    public void A_job_that_a_worker_has_been_given_never_counts_as_waiting()
    {
        using var queue = new JobQueue(1);
        var log = new List<string>();
        // The moment in question is very short, so many rounds are needed to hit it. The idle
        // worker gets the job within `AddJob`, which is why it may not count as waiting even right
        // afterwards.
        for (var run = 0; run < 50_000; run++)
        {
            var job = new Step(log, "");
            queue.AddJob(job);
            while (queue.IsWorked())
            {
                Assert.False(job.IsWaiting);
                queue.Update();
            }
        }
    }

    [Fact]
    public void After_shutdown_nothing_reports_and_nothing_may_be_added()
    {
        var log = new List<string>();
        var queue = new JobQueue(2);
        queue.AddJob(new Step(log, "late", () => Thread.Sleep(20)));

        queue.Dispose();
        // Longer than the job's 20 milliseconds, so that a late report would have had time to
        // show.
        Thread.Sleep(40);

        Assert.Empty(log);
        Assert.False(queue.IsWorked());
        Assert.Throws<InvalidOperationException>(() => queue.AddJob(new Step(log, "x")));
        Assert.Throws<InvalidOperationException>(() => queue.AddJobFromOtherThreads(new Step(log, "x")));
    }
}
