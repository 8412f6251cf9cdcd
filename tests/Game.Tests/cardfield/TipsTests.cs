/*
 * Checks the tips that guide a player through a level: which taps they let through, how they
 * follow one another, and the balloon and character that go with them. Start lays out one small
 * level, puts the tips into its data, creates the field again and shows the first tip. The
 * screen's part is played by hand: Wait removes the records that hold taps back, and the time
 * field drives the clock.
 */
using static CardType;

public class TipsTests
{
    /// <summary>
    /// Shared by the tests of this class, so none of them may change these cards. On the c_5 in the
    /// hand both card 1 and card 2 can be played, one rank up and one down, but not card 3.
    /// </summary>
    static readonly CellData[] cards =
        [TestField.Card(1, c_6), TestField.Card(2, c_4), TestField.Card(3, c_9), TestField.Stock(4, c_2), TestField.Stock(5, c_3)];

    /// <summary>
    /// xUnit makes a new object for each test case, so this starts at 0 each time.
    /// </summary>
    float time;

    GameFieldInfo Start(params GameTipsWrapData[] tips)
    {
        var field = TestField.Play(c_5, SuitType.heart, cards);
        // The lambda reads the variable at each call, so a test moves the clock by adding to time.
        field.Clock = () => time;
        var level = field.originalData ?? throw new InvalidOperationException();
        // TestField.Play takes no tips, so they are added to the data that the field kept, and the
        // level is created a second time from it.
        level.tarr = tips;
        field.CreateField(level, FieldMode.play);
        field.ShowTips();
        Wait(field);
        return field;
    }

    /// <summary>What the screen does with the waits of a tip.</summary>
    static void Wait(GameFieldInfo field)
    {
        field.ClearViewTable<BaloonTipsMoveView>();
        field.ClearViewTable<TipsActWaitView>();
        field.ClearViewTable<TipsNoClickWaitView>();
    }

    static GameTipsWrapData Tip(string text, params int[] ids) =>
        new() { lk = text, banv = WndElAnchor.bottom, cls = [.. ids.Select(id => new CellTipsData { id = id, ar = 1 })] };

    [Fact]
    public void A_tip_lets_only_its_own_card_be_played()
    {
        var field = Start(Tip("a", 2), Tip("b"));
        Assert.False(field.IsAnyTapTips());
        // A c_6 fits on the c_5, so only the tip for card 2 can be what holds it back.
        Assert.False(field.Takes(1));
        Assert.False(field.Takes(4));
        Assert.True(field.tips.IsBaloonAnimExists("Fail", 0));
        Assert.True(field.Takes(2));
        Assert.Equal(1, field.UserTipsIndex);
    }

    [Fact]
    public void Taps_rest_while_a_tip_comes_up_and_a_plain_tip_takes_the_next_one()
    {
        var field = Start(Tip("a"));
        field.CreateCardTipsClick();
        field.AddView<TipsNoClickWaitView>(-1);
        field.OnCardTap(1);
        Assert.Equal(0, field.UserTipsIndex);
        Wait(field);
        Assert.True(field.IsAnyTapTips());
        // This tap closes the tip and plays nothing; the same tap takes card 1 once the waits are
        // gone.
        Assert.False(field.Takes(1));
        Assert.False(field.IsTips());
        Wait(field);
        Assert.True(field.Takes(1));
    }

    [Fact]
    public void A_balloon_starts_anew_after_buttons_have_closed_others_on_their_way()
    {
        var field = Start([.. Enumerable.Range(0, 12).Select(i => Tip(i % 2 == 0 ? "" : "a"))]);
        while (field.IsTips())
        {
            foreach (var move in field.AddViewTable<BaloonTipsMoveView>().Items)
            {
                // A record that is used again must not still carry the true that the next line
                // puts into it.
                Assert.False(move.init);
                move.init = true; // the screen has begun with it
            }
            field.ShowNextTips(1);
        }
    }

    [Fact]
    public void Playable_cards_join_a_tip_once_and_a_restart_looks_anew()
    {
        var tip = Tip("a");
        tip.acc = 1;
        var field = Start(tip);
        Assert.Equal([1, 2], Asked());
        field.ShowTips();
        Assert.Equal([1, 2], Asked());
        field.RestartField();
        Assert.Empty(Asked());

        // A missing tip gives an empty list as well, so the check after the restart does not
        // depend on which of the two it is.
        int[] Asked() => [.. field.GetTipsData(0)?.cls.Select(c => c.id) ?? []];
    }

    /// <summary>
    /// The first tip keeps the default place and the bottom anchor. A way of 149 jumps and 150
    /// fades over .15, while a change of anchor fades even over 10.
    /// </summary>
    [Theory]
    [InlineData(149, WndElAnchor.bottom, 0f)]
    [InlineData(150, WndElAnchor.bottom, .15f)]
    [InlineData(10, WndElAnchor.top, .15f)]
    public void The_balloon_jumps_over_a_short_way_and_fades_over_a_long_one(float way, WndElAnchor anchor, float fade)
    {
        var next = Tip("b");
        (next.bpv, next.banv) = (new(way, 0), anchor);
        var field = Start(Tip("a"), next);
        field.ShowNextTips(1);
        Assert.Equal(fade, Assert.Single(field.AddViewTable<BaloonTipsMoveView>().Items.ToArray()).tmshow);
        Assert.Equal("b", Assert.Single(field.AddViewTable<BaloonTipsView>().Items.ToArray()).lockey);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_character_answers_a_right_card_in_the_next_tip(bool asleep)
    {
        var first = Tip("a", 1);
        first.ase = 1;
        var field = Start(first, Tip("b", 2));
        time += 20;
        // The 20 seconds are past the limit of 15, but the character nods off only in an update.
        // Without this call it is still awake and cheers at once.
        if (asleep) field.OnUpdate(.02f);
        Assert.True(field.Takes(1));
        Assert.Equal(!asleep, field.tips.IsBaloonAnimExists("Cheer", 1));
        Assert.Equal(asleep, field.tips.StartAwakeAnimation(1));
    }

    [Fact]
    public void A_tip_without_words_helps_after_a_while()
    {
        var field = Start(Tip("", 2));
        Assert.True(field.IsWaitTipsTimerExists());
        Assert.False(field.IsCardTipsViewExists(2));
        field.CreateCardTipsClick();
        Assert.Equal((false, true), (field.IsWaitTipsTimerExists(), field.IsCardTipsViewExists(2)));
    }

    [Fact]
    public void A_lost_level_ends_all_tips_at_once()
    {
        var field = Start(Tip("a", 1), Tip("b"), Tip("c"));
        Assert.True(field.IsUserTips());
        // Two more tips are waiting, so merely closing the first would leave IsTips true.
        field.CompleteTips();
        Assert.Equal((false, false, false), (field.IsTips(), field.IsUserTips(), field.IsTipsActive()));
    }

    /// <summary>
    /// The limit is inclusive: 14.9 keeps the character awake and 15 does not. With ase at 0 even
    /// 60 seconds change nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 14.9f, false)]
    [InlineData(1, 15, true)]
    [InlineData(0, 60, false)]
    public void The_character_nods_off_when_nobody_plays(int maySleep, float seconds, bool sleeps)
    {
        var tip = Tip("a", 1);
        tip.ase = maySleep;
        var field = Start(tip);
        time += seconds;
        field.OnUpdate(.02f);
        Assert.Equal(sleeps, field.IsViewExists<BaloonTipsSleepAnimation>(0));
        // Card 3 does not belong to the tip, so an awake character answers with Fail. The tap has
        // to follow the check for sleep, because it ends that sleep.
        field.OnCardTap(3);
        Assert.Equal(sleeps, !field.tips.IsBaloonAnimExists("Fail", 0)); // a sleeping character wakes up first
    }
}
