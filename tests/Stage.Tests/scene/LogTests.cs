/*
 * Checks that the log neither floods nor stops a game. One test puts a behaviour that fails in
 * every Update into a running loop and compares the written lines with the error count. The other
 * gives a new Log an error output that throws.
 */
using Mirelune.Stage;

public sealed class LogTests
{
    sealed class Broken : Behaviour, IUpdate
    {
        public void Update() => throw new InvalidOperationException("The clock has no hands.");
    }

    [Fact]
    public void An_error_in_every_frame_is_logged_once_and_counted_each_time()
    {
        var loop = Loop.Start(new() { Headless = true });
        // App.Log may already hold errors from before, so the test counts the difference, and it
        // puts the old Sink back at the end.
        var (sink, before) = (App.Log.Sink, App.Log.Errors);
        List<string> lines = [];
        App.Log.Sink = (_, line) => lines.Add(line);
        try
        {
            var broken = new Node("Clock", App.Scene.Root).Add<Broken>();
            for (var i = 0; i < 10; i++) loop.Frame(1f / 60f);
            Assert.Contains("no hands", Assert.Single(lines));
            Assert.Equal(10, App.Log.Errors - before);

            broken.Enabled = false;
            for (var i = 0; i < 10; i++) loop.Frame(1f / 60f);
            broken.Enabled = true;
            loop.Frame(1f / 60f);
            // After ten frames without it, the same error counts as news and is written again.
            Assert.Equal(2, lines.Count);
        }
        finally { App.Log.Sink = sink; }
    }

    sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? line) => throw new IOException("Input/output error");
    }

    [Fact]
    public void A_game_whose_terminal_has_closed_goes_on_to_its_last_save()
    {
        var before = Console.Error;
        // Replaced before the Log is made, so it does not matter when the log takes hold of the
        // output. It is shared by the whole process and must be put back.
        Console.SetError(new ClosedTerminal());
        try
        {
            var log = new Log();
            log.Error("It is dark.");
            Assert.Equal(1, log.Errors);
        }
        finally { Console.SetError(before); }
    }
}
