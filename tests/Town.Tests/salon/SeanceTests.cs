/*
 * Plays the card-reading talks of the salon from the first tap to the closing balance and checks
 * what the player pays, gains and keeps. All tests drive one running session held in a field:
 * Begin sets the visit and opens its talk, and Play taps on until a given condition holds. The
 * save folder outlives the session, so a test can dispose the session, start another on the same
 * folder and see what had really been stored. Begin must come before Play, since Play only taps.
 */
using Mirelune.Drive;

/// <summary>Guests have the cards read, by taps alone.</summary>
public sealed class SeanceTests : IDisposable
{
    static readonly Vector2 beside = new(1300f, 30f);

    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;
    /// <summary>
    /// Replaced when a test restarts the game, so Dispose ends whichever session is current.
    /// </summary>
    Session session;

    public SeanceTests() => session = Start(new() { Won = 12 });

    public void Dispose()
    {
        // The session goes first, because the folder it saves in is deleted next.
        session.Dispose();
        Directory.Delete(saves, recursive: true);
    }

    Session Start(GameOptions options)
    {
        Session started = new(new() { Seed = 5, SaveFolder = saves, Language = "ru" }, options);
        Assert.NotNull(started.Until("map"));
        started.Frames(30);
        return started;
    }

    static SalonSeance? Open => wndMgr.GetWindowObj<SalonSeance>();

    void Begin(int visit)
    {
        dataMgr.SetPlayerSalonSeanceIndex(visit);
        wndMgr.CreateWindow<SalonSeance>(WndType.dialog).SetData(visit, dataMgr.GetPlayerSalonLevelIndex());
        Assert.NotNull(session.Until(nameof(SalonSeance)));
    }

    /// <param name="answer">Which of the answers that can be paid is taken; -1 the last.</param>
    void Play(int answer, Func<bool> until)
    {
        // The condition is checked before each round, so one that already holds costs no tap.
        for (var tap = 0; !until(); tap++)
        {
            Assert.True(tap < 300, "the guest stays for ever");
            session.TalkOn(answer);
            // No frames pass between the two taps, so the second meets the talk before it has
            // moved on.
            session.TalkOn(answer); // nervous fingers
            session.Frames(20);
        }
    }

    /// <summary>
    /// The last payable answer of visit 41 costs 9. With 8 owned it drops out, the choice falls on
    /// one that costs nothing, and no gift is due.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(1, -1, 2)]
    [InlineData(41, -1, 9)]
    [InlineData(41, -1, 0, 8)] // one too few
    public void A_guest_is_heard_out_and_leaves_his_gifts_once(int visit, int answer, int price, int owned = 20)
    {
        dataMgr.TryGetSalonSeanceData(visit, out var row);
        var perk = row?.answer_perk ?? PlayerItemType.none;
        // Adds the difference, which may be negative, so that exactly the owned number is held:
        // with 12 in hand and 8 wanted it adds -4.
        dataMgr.AddPlayerItem(perk, owned - Has(perk));
        var gifts = Gifts();
        Begin(visit);
        Play(answer, static () => Open is null);

        Assert.Equal((visit + 1, owned - price, gifts + (price > 0 ? 1 : 0)), (dataMgr.GetPlayerSalonSeanceIndex(), Has(perk), Gifts()));
        Assert.NotNull(session.Until(nameof(SalonComplete)));
        Assert.Equal(price > 0, Parts.Find("SalonComplete/Scale/Gift") is not null); // and the player is told so
        Assert.NotNull(session.Until(static () => !wndMgr.IsWndExists<SalonComplete>()));
        Assert.Equal(0, session.Errors);
    }

    [Fact]
    public void After_a_month_without_an_end_guests_still_hear_the_answers()
    {
        LongRun.Month(session);
        Begin(1);
        Play(0, static () => Open is null);
        Assert.Equal((2, 0), (dataMgr.GetPlayerSalonSeanceIndex(), session.Errors));
    }

    [Fact]
    public void When_the_power_fails_the_talk_begins_anew_and_nothing_is_booked_twice()
    {
        var wands = Has(PlayerItemType.wands);
        Begin(1);
        // Stops as soon as the payment shows in the count, before the visit has been booked.
        Play(-1, () => Has(PlayerItemType.wands) < wands);
        session.Frames(30);
        session.Dispose();
        session = Start(new());
        // The wands are back and the visit is still 1: a payment counts only together with the
        // finished talk.
        Assert.Equal((1, wands), (dataMgr.GetPlayerSalonSeanceIndex(), Has(PlayerItemType.wands)));

        var gifts = Gifts();
        Begin(1);
        // Stops once the visit has moved on; from here the price of 2 and the gift must survive a
        // restart.
        Play(-1, static () => dataMgr.GetPlayerSalonSeanceIndex() == 2); // the balance isn't seen yet
        session.Dispose();
        session = Start(new());
        Assert.Equal((2, wands - 2, gifts + 1), (dataMgr.GetPlayerSalonSeanceIndex(), Has(PlayerItemType.wands), Gifts()));
    }

    [Theory]
    [InlineData(3, "", "there is no talk for it")] // a quiz
    [InlineData(99, "", "there is no talk for it")]
    [InlineData(1, "nobody_1", "No content at \"Twine/nobody_1\"")]
    [InlineData(1, "../Tables/SalonSeance", "No content at")]
    public void A_visit_without_a_talk_ends_by_itself_and_says_so_once(int visit, string talk, string told)
    {
        // Changes the table's own row, so it has to happen before Begin opens the talk.
        if (talk.Length > 0 && dataMgr.TryGetSalonSeanceData(visit, out var row)) row.seancename = talk;
        List<string> errors = [];
        // Set after the session has started, so only errors from the visit itself are collected.
        App.Log.Sink = (kind, line) => { if (kind >= LogKind.Error) errors.Add(line); };
        Begin(visit);
        Assert.NotNull(session.Until(static () => Open is null, 3f));
        Assert.Contains(told, Assert.Single(errors));
        Assert.Equal(visit, dataMgr.GetPlayerSalonSeanceIndex());
        Assert.False(wndMgr.IsWndExists<SalonComplete>() || wndMgr.IsActWndExists<SalonComplete>());
    }

    [Fact]
    public void Quick_taps_through_a_talk_choose_no_answer_before_it_can_be_read()
    {
        Begin(0);
        for (var tap = 0; tap < 100 && Session.Choices.Count == 0; tap++) Tap();
        // Eight taps of 6 frames each: both answers must still stand after 48 frames of tapping,
        // yet at most eight more taps must be enough to take one.
        for (var tap = 0; tap < 8; tap++) Tap();
        Assert.Equal(2, Session.Choices.Count);
        for (var tap = 0; tap < 8 && Session.Choices.Count > 0; tap++) Tap();
        Assert.Empty(Session.Choices);

        void Tap()
        {
            session.Tap(new Vector2(1950f, 154f)); // on the last words, where the last answer will stand
            session.Frames(6);
        }
    }

    [Fact]
    public void Cards_in_a_window_of_their_own_lead_back_to_the_question()
    {
        Begin(1);
        // Stops where a single choice is left, a button inside a node named "button", and leaves
        // it untapped.
        Play(0, static () => Session.Choices is [{ Name: "Button", Node.Parent.Name: "button" }]);
        var place = Open?.Part("SafeAria/Center/Phase2/ButtonCard").MakeRect() ?? throw new InvalidOperationException();
        wndMgr.CreateWindow<SalonSeanceCard>(WndType.tips).SetCardPos(place, 0f, 0f, SalonCards.CARD_CHARIOT, "ida_1_10");
        Assert.NotNull(session.Until(static () => wndMgr.IsWndExists<SalonSeanceCard>()));
        for (var tap = 0; wndMgr.IsWndExists<SalonSeanceCard>(); tap++)
        {
            Assert.True(tap < 60);
            session.Tap(beside);
            session.Frames(10);
        }
        session.Frames(60);
        // The question must be back with all three choices, so the talk can be played to its end.
        Assert.Equal(3, Session.Choices.Count);
        Play(0, static () => Open is null);
        Assert.Equal((2, 0), (dataMgr.GetPlayerSalonSeanceIndex(), session.Errors));
    }

    static int Has(PlayerItemType item) => dataMgr.GetPlayerItemCount(item);

    /// <summary>
    /// Sums four kinds of item, so a gift counts as one whichever kind it is.
    /// </summary>
    static int Gifts() => new[] { PlayerItemType.undo, PlayerItemType.free, PlayerItemType.extra, PlayerItemType.wild }.Sum(Has);
}
