/// <summary>What the player says, and what it costs him.</summary>
public sealed partial class SalonSeance
{
    const float ReplyAfter = 1f, ReadFor = 3f; // seconds

    readonly List<KeyValuePair<PlayerItemType, int>> gifts = [];

    public void OnQuestionClick(int port_index, PlayerItemType item_pay, int count_pay, PlayerItemType item_reward, int count_reward)
    {
        CDebug.LogFormat("index clicked index={0}, phase={1}, can_click={2}", port_index, phase_index, can_click);
        if (!MayAnswer || talk?.Question is not { } question || !dataMgr.PaySalonAnswer(item_pay, count_pay)) return;

        is_question = false;
        total_answers++;
        gifts.Add(new(item_reward, count_reward));
        if (item_pay != PlayerItemType.none) (this.item_pay, this.count_pay) = (item_pay, count_pay);

        var list = Shown;
        var entries = list.GetItemsData();
        if (phase_index == MainQuestion) list.SetPinned(entries.Length - 1);
        list.BlockAllButtons();
        var heading = entries.Length - 1 - Array.FindIndex(entries, static entry => entry.is_select);
        var chosen = talk.UsedQuestionToInfo(question, port_index);
        chosen.phase_index = phase_index;
        list.CreateHideQuestion(chosen, [.. Enumerable.Range(heading, question.questions.Length + 1)], heading + 1 + port_index);

        if (phase_index == MainQuestion) OnMainAnswer(port_index);
        else AddNextNode(port_index, .35f);
        Play(WwiseName.ui_salon_answer_choice);
        OnAnswerAnalytic(port_index, item_pay, count_pay);
    }

    // The reply stands alone beside the card for a while. The next tap goes back to the guest.
    void OnMainAnswer(int port_index)
    {
        can_click = false;
        Play(WwiseName.ui_salon_important_answer);
        if (talk is null || !talk.TryGoOn(port_index, out var reply, out var isLast))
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
        main_question_answered = true;
        After(ReadFor, () =>
        {
            can_click = true;
            if (isLast) OnSeanceComplete();
            else HintAfterWait(true);
        });
    }

    void OnAnswerAnalytic(int port_index, PlayerItemType perk, int count)
    {
        var (spent, left) = perk == PlayerItemType.none ? (0, 0) : (count, dataMgr.GetPlayerItemCount(perk));
        var level = dataMgr.GetLevelInfo();
        analyticMgr.SeanceAnswers(level.loc_level_index + 1, level.level_table_id, visit?.persname ?? "", start_salon_seance_index + 1,
            dataMgr.GetLastSalonLevel(), total_answers, port_index + 1, perk, spent, left);
    }

    void OnEndAnalytic()
    {
        if (visit is null) return;
        var level = dataMgr.GetLevelInfo();
        var next = dataMgr.TryGetSalonSeanceData(start_salon_seance_index + 1, out var row) ? row : null;
        analyticMgr.D2DSeanceEnd(level.loc_level_index + 1, level.level_table_id, visit.persname, visit.id, dataMgr.GetLastSalonLevel(),
            item_pay, count_pay, visit.rep_reward, (next ?? visit).rep_lobby, total_answers, (int)MathF.Ceiling(total_time),
            dataMgr.GetPlayerItemCount(PlayerItemType.crescent), visit.money_slider_active, next?.money_slider_static ?? 0);
    }
}
