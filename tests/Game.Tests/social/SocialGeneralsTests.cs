/*
 * Exercises the static SocialGenerals: reading an address, the pool of request slots, and the
 * waits for their answers. Since that state is shared, the constructor resets it before each test
 * and collects the log from Trace level up. The waits are plain enumerators, which Step moves on
 * by hand, while loop.Frame alone lets time pass.
 */
using System.Collections;
using Korva.Social;

public sealed class SocialGeneralsTests : IDisposable
{
    readonly Loop loop = Loop.Start(new() { Headless = true });
    readonly List<string> log = [];

    public SocialGeneralsTests()
    {
        (App.Log.Least, App.Log.Sink) = (LogKind.Trace, (_, line) => log.Add(line));
        SocialGenerals.Reset();
    }

    /// <summary>
    /// The level is static and would otherwise stay at Trace for the tests that follow.
    /// </summary>
    public void Dispose() => App.Log.Least = LogKind.Warning;

    /// <summary>
    /// A part without a name and an empty part are dropped, percent codes are read as UTF-8 and a
    /// plus becomes a space. Only the first equals sign divides name from value, so "a=b=c" keeps
    /// "b=c".
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("a=1&b=2", "a:1 b:2")]
    [InlineData("a=1&a=2&b", "a:1 b:")] // the first of two, and one without a value
    [InlineData("=1&&a=%D0%9B%D1%83%D0%BD%D0%B0+1", "a:Луна 1")]
    [InlineData("a=b=c&k=1k=2", "a:b=c k:12")] // its own name goes out of the value, too
    [InlineData("a=", "a:")]
    public void Parameters_of_an_address(string query, string expected)
    {
        SocialGenerals.ParseURL(query);
        Assert.Equal(expected, string.Join(' ', SocialGenerals.urlParts.Select(static part => $"{part.Key}:{part.Value}")));
    }

    [Fact]
    public void Secrets_in_an_address_are_read_but_not_logged()
    {
        SocialGenerals.ParseURL("viewer_id=7&access_token=moon");
        Assert.Equal("moon", SocialGenerals.urlParts["access_token"]);
        // The whole log is compared, so Reset in the constructor must write nothing either.
        Assert.Equal([">>> viewer_id = 7", ">>> access_token = …"], log);

        SocialGenerals.Page = new("https://network.example/page?access_token=moon");
        Assert.Equal("https://network.example/page?access_token=moon", SocialGenerals.GetURL());
        Assert.DoesNotContain("moon", string.Concat(log));
    }

    [Fact]
    public void Outside_a_page_there_is_still_a_network() =>
        Assert.Equal(("local", "FB", SocialSelector.FB), (SocialGenerals.GetURL(), SocialGenerals.GetSocialStr(), SocialGenerals.platform));

    [Fact]
    public void Calls_wait_for_a_free_slot()
    {
        foreach (var slot in SocialGenerals.request) slot.Use();
        var wait = SocialGenerals.GetFreeCallbackNum();
        // The elements are evaluated from left to right, so these are two steps, and null means
        // that no slot is free yet.
        Assert.Equal([null, null], (object?[])[Step(wait), Step(wait)]);
        SocialGenerals.request[3].result = "old";
        SocialGenerals.request[3].Free();
        Assert.Equal(3, Step(wait));
        // Whoever gets the number owns the slot: it is marked as used before the number is handed
        // out, and the "old" result must be gone, or the new call would take it for its answer.
        Assert.Equal((true, null), (SocialGenerals.request[3].inUse, SocialGenerals.request[3].result));
        Assert.False(wait.MoveNext());
    }

    [Fact]
    public void A_request_waits_for_its_answer_as_long_as_agreed()
    {
        var slot = SocialGenerals.request[1];
        slot.script = "call()";
        var (patient, hasty) = (SocialGenerals.WaitResult(1), SocialGenerals.WaitResultOrTimeout(1, 1f));
        for (var i = 0; i < 50; i++)
        {
            // 50 frames of 1/60 s are about 0.83 s, still within the agreed second. The 20 frames
            // after them make about 1.17 s, so the next step of the hasty wait throws.
            Assert.Equal([null, null], (object?[])[Step(patient), Step(hasty)]);
            loop.Frame(1f / 60f);
        }
        for (var i = 0; i < 20; i++) loop.Frame(1f / 60f);
        Assert.Equal("Timeout for JS[1]\ncall()", Assert.Throws<TimeoutException>(() => hasty.MoveNext()).Message);
        Assert.Throws<TimeoutException>(() => SocialGenerals.WaitResultOrTimeout(1, 0f).MoveNext());

        slot.result = "here";
        // The result is looked at before the time, so even a timeout of zero, which threw at once
        // above, hands over an answer that is already there.
        Assert.Equal(["here", "here"], (object?[])[Step(patient), Step(SocialGenerals.WaitResultOrTimeout(1, 0f))]);
        Assert.False(patient.MoveNext());
    }

    [Theory]
    [InlineData("")]
    [InlineData("file:///etc/hostname")]
    [InlineData("http://elsewhere.example/photo.png")] // anybody on the way could listen
    public void A_photo_without_a_usable_address_counts_as_missing_at_once(string address)
    {
        var answers = new List<Picture?>();
        // One frame has to do: an address that is refused must answer null without a download, and
        // exactly once.
        App.Routines.Start(App.Scene.Root, new UserSocial("7", "Otto", address).GetPhoto(answers.Add));
        loop.Frame(1f / 60f);
        Assert.Equal([null], answers);
    }

    /// <summary>
    /// Fails when the wait is already over, so a null from here means "still waiting" and not
    /// "ended".
    /// </summary>
    static object? Step(IEnumerator wait)
    {
        Assert.True(wait.MoveNext());
        return wait.Current;
    }
}
