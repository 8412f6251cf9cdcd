/// <summary>What the player says, and what it costs him.</summary>
public sealed partial class SalonSeance
{
    const float ReplyAfter = 1f, ReadFor = 3f; // seconds

    /// <summary>
    /// Rewards of kind none go in as well; OnSeanceComplete hands the whole list over, but shows
    /// only the first entry whose key isn't none.
    /// </summary>
    readonly List<KeyValuePair<PlayerItemType, int>> gifts = [];

    public void OnQuestionClick(int portIndex, PlayerItemType itemPay, int countPay, PlayerItemType itemReward, int countReward)
    {
        CDebug.LogFormat("index clicked index={0}, phase={1}, can_click={2}", portIndex, phaseIndex, canClick);
        // The payment is tried last, so a tap that comes too early or finds no open question costs
        // nothing.
        if (!IsAnswerMeant() || talk?.Question is not { } question || !dataMgr.PaySalonAnswer(itemPay, countPay)) return;

        isQuestion = false;
        totalAnswers++;
        // This has to come before OnMainAnswer, which may finish the seance at once and hand the
        // gifts over.
        gifts.Add(new(itemReward, countReward));
        if (itemPay != PlayerItemType.none) (this.itemPay, this.countPay) = (itemPay, countPay);

        var list = Shown;
        var entries = list.GetItemsData();
        if (phaseIndex == MainQuestion) list.SetPinned(entries.Length - 1);
        list.BlockAllButtons();
        // Turns the heading's index into a count from the other end. With six entries and the
        // heading found at 2 this is 6 - 1 - 2 = 3; two answers then give the range 3, 4, 5, and
        // port 1 is 3 + 1 + 1 = 5.
        var heading = entries.Length - 1 - Array.FindIndex(entries, static entry => entry.is_select);
        var chosen = talk.UsedQuestionToInfo(question, portIndex);
        chosen.phase_index = phaseIndex;
        list.CreateHideQuestion(chosen, [.. Enumerable.Range(heading, question.questions.Length + 1)], heading + 1 + portIndex);

        if (phaseIndex == MainQuestion) OnMainAnswer(portIndex);
        else AddNextNode(portIndex, .35f);
        Play(WwiseName.ui_salon_answer_choice);
        OnAnswerAnalytic(portIndex, itemPay, countPay);
    }

    // For a while only the reply is shown beside the card. The next tap goes back to the guest.
    void OnMainAnswer(int portIndex)
    {
        canClick = false;
        Play(WwiseName.ui_salon_important_answer);
        if (talk is null || !talk.TryGoOn(portIndex, out var reply, out var isLast))
        {
            OnSeanceComplete();
            return;
        }
        var list = MainTalk;
        list.MoveItemsToMiddle(.5f, 0f);
        After(ReplyAfter, () =>
        {
            list.AddDataItemMove(reply, 0f, 1f);
            list.MoveItemsToMiddle(.5f, .5f);
        });
        // Makes the next AddNextNode switch to the closing phase and go on from port 0. Until
        // ReadFor has passed, canClick keeps taps from getting there.
        mainQuestionAnswered = true;
        After(ReadFor, () =>
        {
            canClick = true;
            if (isLast) OnSeanceComplete();
            else HintAfterWait(true);
        });
    }

    void OnAnswerAnalytic(int portIndex, PlayerItemType perk, int count)
    {
        // An answer without a price is reported as 0 and 0; otherwise the stock is read after the
        // payment was made.
        var (spent, left) = perk == PlayerItemType.none ? (0, 0) : (count, dataMgr.GetPlayerItemCount(perk));
        var level = dataMgr.GetLevelInfo();
        analyticMgr.SeanceAnswers(level.loc_level_index + 1, level.level_table_id, visit?.persname ?? "", startSalonSeanceIndex + 1,
            dataMgr.GetLastSalonLevel(), totalAnswers, portIndex + 1, perk, spent, left);
    }

    /// <summary>
    /// Called when the seance completes or when the player quits before that; seanceComplete stops
    /// whichever comes second.
    /// </summary>
    void OnEndAnalytic()
    {
        if (visit is null) return;
        var level = dataMgr.GetLevelInfo();
        // After the last visit there is no next row: rep_lobby then comes from this visit, and the
        // last slider value is 0.
        var next = dataMgr.TryGetSalonSeanceData(startSalonSeanceIndex + 1, out var row) ? row : null;
        analyticMgr.D2DSeanceEnd(level.loc_level_index + 1, level.level_table_id, visit.persname, visit.id, dataMgr.GetLastSalonLevel(),
            itemPay, countPay, visit.rep_reward, (next ?? visit).rep_lobby, totalAnswers, (int)MathF.Ceiling(totalTime),
            dataMgr.GetPlayerItemCount(PlayerItemType.crescent), visit.money_slider_active, next?.money_slider_static ?? 0);
    }
}
