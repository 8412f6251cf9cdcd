namespace Mirelune.Workshop;

/// <summary>Runs a long job on a thread of its own, shows how far it is, and stops it on Ctrl+C.</summary>
static class LongRun
{
    static readonly TimeSpan lookTime = TimeSpan.FromMilliseconds(200);

    /// <summary>In a log, the progress is written less often.</summary>
    static readonly int looksALine = Console.IsErrorRedirected ? 50 : 1;

    /// <param name="progress">What was done, what there is to do, and what is done now.</param>
    /// <returns>False when it was stopped.</returns>
    public static bool Do(Action job, Func<(int Done, int Total, string Now)> progress, Action stop)
    {
        var stopped = false;
        Console.CancelKeyPress += Stop;
        try
        {
            var work = Task.Factory.StartNew(job, TaskCreationOptions.LongRunning);
            for (var look = 1; !work.Wait(lookTime); look++)
                if (look % looksALine == 0) Show(progress());
            if (!Console.IsErrorRedirected) Console.Error.Write("\r\e[K");
            return !stopped;
        }
        finally
        {
            Console.CancelKeyPress -= Stop;
        }

        void Stop(object? sender, ConsoleCancelEventArgs key)
        {
            key.Cancel = true; // the job ends by itself and keeps what it has
            stopped = true;
            stop();
        }
    }

    static void Show((int Done, int Total, string Now) state)
    {
        var line = $"{state.Done} of {state.Total} {state.Now}";
        if (Console.IsErrorRedirected) Console.Error.WriteLine(line);
        else Console.Error.Write($"\r\e[K{line}");
    }
}
