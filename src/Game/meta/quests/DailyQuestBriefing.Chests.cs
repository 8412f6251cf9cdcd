/*
 * Lays the day's chests along a progress bar, fills the bar up to the newly finished quests and
 * shows what each earned chest holds. TakeChests queues the goods, ShowBar draws the old state,
 * and the coroutine FillBar moves on from there. ShowPrize shows one chest and waits until
 * CloseRewardWnd clears rewardWindowOpen. The coins of a chest are part of coming, the sum held
 * back from the counter, until that chest is shown. The static methods work on a node passed to
 * them, so the samples at the end can draw the same window with fixed numbers.
 */
using System.Collections;
using static QuestRules;

// The bar of the day, with a chest after every third quest.
public sealed partial class DailyQuestBriefing
{
    const float FadeSeconds = .2f;

    /// <summary>
    /// The parts that make way for Reward. ShowPages shows either all of these or Reward, never
    /// both.
    /// </summary>
    static readonly string[] pages = ["GridBody", "BackSliderMain", "ButtonPlay", "Coin", "Timer"];

    readonly Queue<(int Chest, Dictionary<PlayerItemType, int> Goods)> prizes = [];
    List<Node> cells = [];
    Slider Slider => field ??= Part<Slider>("BackSliderMain/Slider");
    /// <summary>
    /// Set by ShowPrize and cleared by CloseRewardWnd, it is the only thing that lets the waiting
    /// coroutine go on.
    /// </summary>
    bool rewardWindowOpen;
    int shownCoins; // of the chest that is open

    /// <summary>
    /// Asks until the answer is null or empty, so several chests earned at once are queued in the
    /// order they are given.
    /// </summary>
    void TakeChests()
    {
        while (dataMgr.TakeQuestChest(out var chest) is { Count: > 0 } goods) prizes.Enqueue((chest, goods));
    }

    void ExplainChests()
    {
        for (var chest = 1; chest <= Chests; chest++)
        {
            var quests = chest * QuestsOfAChest;
            var closed = Part($"BackSliderMain/ChestBodyImageNotComplete{chest}");
            // quests and closed are declared inside the loop, so each handler keeps the values of
            // its own chest.
            closed.GetOrAdd<PointerTrigger>().On(PointerKind.Click, _ => Hint.Show(LocalizationUtility.GetFormatKey("ui_quest_chest", quests), closed));
        }
    }

    /// <summary>Shows the bar as the player has last seen it.</summary>
    void ShowBar(int done)
    {
        // The lesson has fewer quests, so the same count fills more of the bar, and chests beyond
        // its end are hidden by SetBar.
        var all = dataMgr.IsQuestLessonOver ? QuestsOfADay : QuestsOfTheLesson;
        (Slider.Max, Slider.Value) = (all, done);
        SetBar(Part("BackSliderMain"), all, done);
    }

    static void SetBar(Node bar, int all, int done)
    {
        const float end = 40f; // canvas units between the last chest and the bar's end
        var width = bar.MakeRect().Width;
        for (var chest = 1; chest <= Chests; chest++)
        {
            var quests = chest * QuestsOfAChest;
            // The bar's middle is 0. With a width of 600 and 3 quests of 9, x is 600 * (1/3 - .5)
            // = -100. At 9 of 9 it would be 300, which is held back to 260 so that the chest stays
            // on the bar.
            var x = Math.Min(width * ((float)quests / all - .5f), width / 2f - end);
            foreach (var part in (ReadOnlySpan<string>)["ChestBodyImageNotComplete", "ChestBodyImageComplete", "Number"])
            {
                var node = bar.Part($"{part}{chest}");
                node.LocalPosition = new(x, node.LocalPosition.Y, 0f);
                node.Active = quests <= all;
            }
            // Has to follow the loop above, because SetChest shows the open chest only where the
            // closed one's node is active.
            SetChest(bar, chest, done >= quests, isLit: false);
        }
    }

    static void SetChest(Node bar, int chest, bool isOpen, bool isLit)
    {
        var closed = bar.Part<Image>($"ChestBodyImageNotComplete{chest}");
        // Only the image is switched off, not the node: the particles are its child and would go
        // dark with it.
        closed.Enabled = !isOpen; // its light stays
        closed.Node.Part("DailyBonusParticle").Active = isLit;
        var open = bar.Part($"ChestBodyImageComplete{chest}");
        open.Active = isOpen && closed.Node.Active;
    }

    /// <summary>
    /// Starts from the count the player last saw, and does nothing if no quest has been finished
    /// since then.
    /// </summary>
    IEnumerator FillBar(int done)
    {
        var before = dataMgr.GetDailyQuestOldCompleteCount();
        if (done <= before) yield break;
        // The tween runs on its own while the loop below watches the slider's value and opens each
        // chest as the bar reaches it.
        tweenMgr.Slider(Slider, before, done, FillSeconds, checkObj: true);
        for (var chest = 1; chest <= Chests; chest++)
        {
            var quests = chest * QuestsOfAChest;
            // Only chests passed in this run count. With 3 quests a chest, going from 2 to 7 opens
            // those at 3 and 6, but not the one at 9.
            if (quests <= before || quests > done) continue;
            while (Slider.Value < quests - .01f) yield return null;
            SetChest(Part("BackSliderMain"), chest, isOpen: true, isLit: true);
            analyticMgr.D2DQuestStageCompleted(chest);
        }
        while (Slider.Value < Math.Min(done, Slider.Max) - .01f) yield return null;
        // Saved only after the bar has arrived, so a run that is broken off starts from the same
        // count next time. The wait before this is limited to Slider.Max, since a larger done
        // might never be reached.
        dataMgr.SetDailyQuestOldCompleteCount(done);
        dataMgr.SaveData();
    }

    IEnumerator ShowPrize(int chest, Dictionary<PlayerItemType, int> goods)
    {
        yield return new Seconds(FillSeconds);
        rewardWindowOpen = true;
        // The cells of the chest before are removed first, or its goods would stay beside the new
        // ones.
        cells.ForEach(static cell => cell.Destroy());
        cells = OpenChest(Body, chest, goods);
        tweenMgr.CGAlpha(Part<Group>("Reward"), 0f, 1f, FadeSeconds, checkObj: true);
        soundMgr.SendWwiseEvent(WwiseName.reward_shining);
        // Releases this chest's coins to the counter. If the player has 1000 and coming is 300,
        // the counter says 700, and 1000 after a chest of 300. A chest without coins takes off 0.
        coming -= shownCoins = goods.GetValueOrDefault(PlayerItemType.coins);
        ShowCoins();
        while (rewardWindowOpen) yield return null;
    }

    public void CloseRewardWnd()
    {
        // A second click during the same prize is ignored, so the coins don't fly twice.
        if (!rewardWindowOpen) return;
        rewardWindowOpen = false;
        ShowPages(Body, true);
        // in the lesson the book closes after each chest, later after the last one of the day
        var isLesson = dataMgr.GetDailyQuestTutorCompleteCount() > 0;
        if (isLesson) wndMgr.CreateCoinsToMainPanel(shownCoins); // a newcomer sees where they go
        if (isLesson || dataMgr.GetDailyQuestRewardGet(Chests)) CloseWindow();
    }

    static List<Node> OpenChest(Node book, int chest, Dictionary<PlayerItemType, int> goods)
    {
        ShowPages(book, false);
        for (var i = 1; i <= Chests; i++) book.Part($"Reward/Stage/Chest{i}").Active = i == chest;
        // The caller gets the new cells and has to destroy them. ShowPrize does so before the next
        // chest.
        return RewardCell.Row(book.Part("Reward/Center/Grid/Item"), goods);
    }

    static void ShowPages(Node book, bool shown)
    {
        foreach (var page in pages) book.Part(page).Active = shown;
        book.Part("Reward").Active = !shown;
    }

    [Sample("Windows/Prefabs/DailyQuestBriefing")]
    public static void Show(Node window)
    {
        var pattern = window.Part("GridBody/Cards/Quest");
        pattern.Active = false;
        new QuestCard(pattern, 1).Show(new("collecting_cards", QuestKey.Queens, DailyQuest.DQ_Q, 4, 4, 6, 100, IsNew: false, IsTierDone: false));
        new QuestCard(pattern, 2).Show(new("collecting_cards", QuestKey.RedCards, DailyQuest.DQ_Collect_Red, 27, 27, 60, 150, IsNew: true, IsTierDone: false));
        new QuestCard(pattern, 3).Show(new("passing_levels", QuestKey.WinInARow, DailyQuest.DQ_Win_Road, 1, 1, 4, 250, IsNew: false, IsTierDone: true));
        var bar = window.Part("BackSliderMain");
        (bar.Part<Slider>("Slider").Max, bar.Part<Slider>("Slider").Value) = (QuestsOfADay, 4);
        SetBar(bar, QuestsOfADay, 4);
        // Comes after SetBar, which puts out the light of each chest.
        SetChest(bar, 1, isOpen: true, isLit: true);
    }

    [Sample("Windows/Prefabs/DailyQuestBriefing", "Reward")]
    public static void ShowReward(Node window)
    {
        // the lesson ends with the longest row
        OpenChest(window, 2, new() { [PlayerItemType.undo] = 1, [PlayerItemType.free] = 1, [PlayerItemType.extra] = 1, [PlayerItemType.coins] = 1800 });
        // In the game ShowPrize fades this group in. No tween runs here, so the alpha is set
        // directly.
        window.Part<Group>("Reward").Alpha = 1f;
    }
}
