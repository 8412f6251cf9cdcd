using System.Collections.Concurrent;

namespace Korva.Utilites.ThreadJob;

partial class JobQueue
{
    /// <summary>One worker thread, asleep until it is handed a job or told to end.</summary>
    sealed class ThreadItem
    {
        readonly BlockingCollection<JobItem> jobs = []; // more than one only after a cancel, while the old job still runs

        /// <summary>The job handed over last.</summary>
        public JobItem? Data { get; private set; }

        public ThreadItem()
        {
            // a forgotten queue must not keep the program alive
            new Thread(ThreadMainLoop) { IsBackground = true, Name = "JobQueue" }.Start();
        }

        public void StartJob(JobItem aJob)
        {
            aJob.ResetJobState();
            aJob.GoOut();
            Data = aJob;
            jobs.Add(aJob);
        }

        public void Reset() => Data = null;

        public void Abort()
        {
            Data?.AbortJob();
            jobs.CompleteAdding();
        }

        void ThreadMainLoop()
        {
            foreach (var job in jobs.GetConsumingEnumerable())
                if (job is { IsStarted: false, IsAborted: false }) Work(job); // one cancelled and added again stands here twice
        }

        static void Work(JobItem job)
        {
            try
            {
                job.Execute();
            }
            catch (Exception failure)
            {
                // jobs handle their own failures; an exception that escaped would end the whole program
                App.Log.Exception(failure, job.GetType().Name);
                job.MarkDone(); // the caller still gets its answer
            }
            finally { job.ComeBack(); }
        }
    }
}
