/*
 * Checks a server that friends share: its lasting address and certificate, its limits for callers
 * from other machines, and its behaviour as a separate process. The first three tests talk to a
 * Town started with alone: true through Device clients. The other two start the server's assembly
 * with dotnet through the nested Program, which reads the address from the output and ends the
 * process on Dispose.
 */
using System.Diagnostics;
using System.Net;

namespace Mirelune.Services.Tests;

public sealed class ServerOfFriendsTests : IDisposable
{
    readonly Town town = new(alone: true);

    public void Dispose() => town.Dispose();

    [Fact]
    public async Task Its_address_stays_the_same_and_proves_its_certificate()
    {
        using (var player = new Device(town.Address)) Assert.Equal(Device.Ok, (await player.SignIn()).Status);
        var address = town.Address;
        // Only the last character of the fragment is changed, so the device reaches the same
        // server but expects another certificate. The connection then has to fail before anything
        // is answered.
        using (var betrayed = new Device(new($"{town.Address.GetLeftPart(UriPartial.Query)}{address.Fragment[..^1]}x")))
            await Assert.ThrowsAsync<HttpRequestException>(betrayed.SignIn);

        town.Restart();
        // Only the fragments are compared; the rest of the address may differ after a restart.
        Assert.Equal(address.Fragment, town.Address.Fragment);
        using var later = new Device(town.Address);
        Assert.Contains("keeps a copy of your progress", await later.Web.GetStringAsync("/terms"));
    }

    [Fact]
    public async Task Other_machines_cannot_guess_one_login_after_the_other()
    {
        using var player = new Device(town.Address);
        // Twelve logins are more than the ten allowed below, which shows that a caller without the
        // proxy's header isn't held to that limit.
        for (var i = 0; i < 12; i++) Assert.Equal(Device.Ok, (await player.SignIn()).Status);
        player.Web.DefaultRequestHeaders.Add("X-Forwarded-For", "203.0.113.5"); // a proxy names the caller
        for (var i = 0; i < 10; i++) Assert.Equal(Device.Ok, (await player.SignIn()).Status);
        Assert.Equal(Device.Failed, (await player.SignIn()).Status);
    }

    [Fact]
    public async Task One_machine_cannot_block_the_server_for_the_others()
    {
        using var player = new Device(town.Address);
        using var stranger = new Device(town.Address);
        stranger.Web.DefaultRequestHeaders.Add("X-Forwarded-For", "203.0.113.5");
        // The 300 loops share these three: the clock, the number of answers and the signal that
        // ends them.
        var (began, served, enough) = (Stopwatch.StartNew(), 0, new TaskCompletionSource());
        for (var i = 0; i < 300; i++) _ = Ask();
        await enough.Task.WaitAsync(TimeSpan.FromMinutes(5));
        // The formula allows 200 answers at once and 20 more per second, with one second to spare:
        // after 5 seconds at most 200 + 20 * 6 = 320. It is only an upper bound, so a slow machine
        // passes as well.
        Assert.True(served <= 200 + 20 * (began.Elapsed.TotalSeconds + 1), $"{served} answers");
        // This device sends no forwarded address, so the stranger's used-up allowance must not
        // count against it.
        Assert.Equal(Device.Ok, (await player.SignIn()).Status);

        // each asks again and again until one is refused; on a busy machine that may never happen
        async Task Ask()
        {
            while (!enough.Task.IsCompleted)
            {
                // Several loops can get here together, hence TrySetResult, which may be called
                // again, and Interlocked for the shared count.
                if ((await stranger.Web.GetAsync("/terms")).StatusCode == HttpStatusCode.TooManyRequests || began.Elapsed.TotalMinutes > 1) enough.TrySetResult();
                else Interlocked.Increment(ref served);
            }
        }
    }

    [Fact]
    public async Task It_goes_on_when_nobody_reads_its_log()
    {
        using var server = new Program(town.File("alone"));
        using var player = new Device((await server.Address())!);
        // Address stops reading once it has found its line, so the pipe fills up from here on. A
        // server that blocks on writing then fails the test after 20 seconds instead of hanging
        // it.
        player.Web.Timeout = TimeSpan.FromSeconds(20);
        for (var i = 0; i < 2500; i++) await player.Call("loaddata"); // more lines than fit into a pipe
    }

    [Fact]
    public async Task A_second_server_does_not_start_in_the_same_folder()
    {
        using var first = new Program(town.File("alone"));
        // Waiting for the address makes sure that the first server is up before the second one
        // tries the folder.
        await first.Address();
        using var second = new Program(town.File("alone"));
        Assert.Null(await second.Address());
        Assert.Equal(1, await second.End());
    }

    /// <summary>The server as a program of its own.</summary>
    sealed class Program(string folder) : IDisposable
    {
        /// <summary>
        /// Port 0 lets the system choose a free port, so the real one is known only from the
        /// output.
        /// </summary>
        readonly Process process = Process.Start(new ProcessStartInfo("dotnet", [typeof(LocalServices).Assembly.Location, "--port", "0", "--data", folder]) { RedirectStandardOutput = true })!;

        /// <returns>Null if it ends without one.</returns>
        public async Task<Uri?> Address()
        {
            // The pattern matches a line with exactly one "--services " and takes what follows it.
            // The loop ends with null when the output is closed, as when the program gives up at
            // once.
            while (await process.StandardOutput.ReadLineAsync() is { } line)
                if (line.Split("--services ") is [_, var address]) return new(address);
            return null;
        }

        public async Task<int> End()
        {
            await process.WaitForExitAsync();
            return process.ExitCode;
        }

        public void Dispose()
        {
            // Kill only asks for the end; the wait makes sure that the process is gone before the
            // test goes on.
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }
    }
}
