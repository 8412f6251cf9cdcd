/*
 * Books the day's finished quests first and then plays back what has happened. ShowDay copies each
 * slot into its card, pays through FinishDailyQuest, takes the chests and only then starts
 * Present, which works from the array of paid coins and the queue of prizes. OnUpdate moves the
 * coins and the countdown, and has ShowDay run again when the countdown jumps up. Init must have
 * made the cards before ShowDay runs, since it finds them by slot index.
 */
using System.Collections;
using static QuestRules;

/// <summary>
/// The quest book. Finished quests are paid, saved and replaced by the next ones before the window shows any of it, so nothing is lost by
/// closing it early.
/// </summary>
public sealed partial class DailyQuestBriefing : BaseWindow
{
    const float FillSeconds = 1f, LeaveSeconds = 1f, PauseSeconds = .4f, ReturnSeconds = .5f, NextSeconds = .3f;

    readonly List<QuestCard> cards = [];
    Routine? presentation;
    /// <summary>
    /// Starts at the largest value, so the first reading in OnUpdate is lower and is not taken for
    /// midnight.
    /// </summary>
    int left = int.MaxValue; // seconds to midnight

    public override void Init(bool fistTime)
    {
        if (fistTime)
        {
            var pattern = Part("GridBody/Cards/Quest");
            pattern.Active = false;
            // Slots count from 1 here and in the calls to dataMgr, but cards and QuestSlots are
            // indexed from 0.
            for (var slot = 1; slot <= Slots; slot++) cards.Add(new(pattern, slot));
            ExplainChests();
        }
        Part<Label>("ButtonPlay/Number/Text").Text = $"{dataMgr.GetPlayerWinLevel() + 1}";
        ShowDay();
    }

    void ShowDay()
    {
        if (dataMgr.MayLearnQuests) dataMgr.TutorStart(true);
        dataMgr.SetDailyQuest();
        ShowBar(dataMgr.GetDailyQuestOldCompleteCount());

        var finished = new int[Slots];
        for (var i = 0; i < Slots; i++)
        {
            // The copy is taken before FinishDailyQuest, which may put the next quest into the
            // slot; the card must still show the finished one.
            var quest = QuestView.Of(dataMgr.QuestSlots[i]);
            cards[i].Show(quest);
            dataMgr.SetDailyQuestNew(i + 1, false);
            dataMgr.SetDailyQuestOldCurrentCount(i + 1, quest.To);
            finished[i] = dataMgr.FinishDailyQuest(i + 1);
            if (finished[i] > 0) analyticMgr.D2DQuestCompleted(quest.Task, dataMgr.GetPlayerWinLevel() + 1);
        }
        TakeChests();
        // Adds up the coins of quests and chests: 50, 0 and 100 from the quests and 20 from a
        // chest make 170. The loop over prizes leaves the queue full for Present to empty.
        coming = 0;
        foreach (var coins in finished) coming += coins;
        foreach (var (_, goods) in prizes) coming += goods.GetValueOrDefault(PlayerItemType.coins);
        ShowCoins();
        // At midnight an earlier presentation may still be running, and two would draw on the same
        // cards.
        presentation?.Stop();
        presentation = App.Routines.Start(Node, Present(finished));
    }

    IEnumerator Present(int[] finished)
    {
        // As long as the slider's own run in QuestCard.Show, so a bar is full before its card
        // turns over.
        yield return new Seconds(FillSeconds);
        Routine? last = null;
        for (var i = 0; i < Slots; i++)
        {
            if (finished[i] == 0) continue;
            last = App.Routines.Start(Node, TurnOver(i, finished[i]));
            yield return new Seconds(NextSeconds);
        }
        yield return App.Routines.Start(Node, FillBar(dataMgr.GetDailyQuestCompleteCount()));
        // Cards start .3 s apart and take 1.9 s each, so the one started last also ends last and
        // is the only one to wait for.
        if (last is not null) yield return last;
        while (prizes.TryDequeue(out var prize)) yield return App.Routines.Start(Node, ShowPrize(prize.Chest, prize.Goods));
    }

    /// <summary>Shows how a finished quest pays and the next one takes its place.</summary>
    IEnumerator TurnOver(int i, int coins)
    {
        Pay(cards[i].CoinPlace, coins);
        cards[i].Scale(1f, 0f, LeaveSeconds, Easing.Ease.EaseInBack);
        yield return new Seconds(LeaveSeconds + PauseSeconds);
        // The slot is read again while the card is scaled to nothing, so the change of quest is
        // not seen.
        cards[i].Show(QuestView.Of(dataMgr.QuestSlots[i]));
        dataMgr.SetDailyQuestNew(i + 1, false);
        cards[i].Scale(0f, 1f, ReturnSeconds, Easing.Ease.EaseOutBack);
        yield return new Seconds(ReturnSeconds);
    }

    protected override void OnUpdate()
    {
        RunCoins(App.Clock.Delta);
        var now = dataMgr.GetTimeUntilMidnightSeconds();
        // Within the same second there is nothing to do. The countdown only falls during a day, so
        // a step up, say from 0 to 86399, means a new one.
        if (now == left) return;
        // it is past midnight; by then the main screen has set the quests of the new day
        if (now > left) tweenMgr.Wait(FillSeconds, Node, ShowDay);
        left = now;
        Part<Label>("Timer/TextTimer").Text = LocalizationUtility.GetTimeLabel(left);
    }

    public void OnPlayFist() // sic
    {
        if (!canClose) return;
        soundMgr.SendWwiseEvent(WwiseName.button_play);
        LevelEntrance.Open();
        CloseWindow();
    }
}
