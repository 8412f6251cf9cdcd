namespace Korva.Utilites.ThreadJob;

partial class JobQueue
{
    /// <summary>One worker thread, asleep until it is handed a job or told to end.</summary>
    sealed class ThreadItem
    {
        readonly AutoResetEvent signal = new(false);
        volatile bool abort;
        volatile JobItem? data;

        public ThreadItem? NextActive;

        /// <summary>The job handed over last.</summary>
        public JobItem? Data => data;

        public ThreadItem()
        {
            // a forgotten queue must not keep the program alive
            new Thread(ThreadMainLoop) { IsBackground = true, Name = "JobQueue" }.Start();
        }

        public void StartJob(JobItem aJob)
        {
            aJob.ResetJobState();
            aJob.GoOut();
            data = aJob;
            signal.Set();
        }

        public void Reset() => data = null;

        public void Abort()
        {
            abort = true;
            data?.AbortJob();
            signal.Set();
        }

        void ThreadMainLoop()
        {
            while (!abort)
            {
                signal.WaitOne();
                if (abort) break;

                // after a cancel this item may get another job while the old one still runs, and two signals may melt
                // into one or outlive their job: the local copy and the flag keep every job to one run
                var job = data;
                if (job is null || job.IsStarted || job.IsAborted) continue;
                Work(job);
            }
        }

        static void Work(JobItem job)
        {
            try
            {
                job.Execute();
            }
            catch (Exception failure)
            {
                // jobs keep their own failures; one that escapes would end the whole program
                App.Log.Exception(failure, job.GetType().Name);
                job.MarkDone(); // whoever waits for the job still gets its answer
            }
            finally { job.ComeBack(); }
        }
    }
}
