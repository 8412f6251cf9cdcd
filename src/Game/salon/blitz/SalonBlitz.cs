using System.Collections;

/// <summary>
/// The deck tests its keeper: three questions for a few crescents. One right answer is enough to go on in the story. Price, prize and progress are
/// booked together with the last answer, so whoever is thrown out before has neither paid nor won; his answers stay given.
/// </summary>
public sealed partial class SalonBlitz : BaseWindow
{
    const float ReadSeconds = 2.45f, VerdictSound = 1.3f, PauseSeconds = .5f;
    const float SlowTurn = 1.5f, FastTurn = 10f, TurnSeconds = 2f; // degrees a second, and how many times as fast after an answer
    const float TextHeight = 500f, FlipSeconds = .25f;

    Group back_cg => field ??= Part("Back").GetOrAdd<Group>();
    Group phase_cg => field ??= Part("Phase1").GetOrAdd<Group>();
    Group progress_cg => field ??= Part("Progress").GetOrAdd<Group>();
    Group reward_cg => field ??= Part("Reward").GetOrAdd<Group>();
    Node circle_rec => field ??= Part("Back/Circle");
    Image card_img => field ??= Part<Image>("Phase1/Card");
    Group card_cg => field ??= card_img.Node.GetOrAdd<Group>();
    Group text_cg => field ??= Part("Phase1/ContainerText").GetOrAdd<Group>();

    readonly bool[] analytic_answers = new bool[3];
    BlitzQuestion[] questions = [];
    SalonLocation? location;
    CSVSalonSeanceData? visit;
    Node? reputation_rec;
    int start_salon_seance_index, start_salon_level_index, phase_index, coins_reward;
    float turning = TurnSeconds;
    bool answered, is_complete;

    bool IsWon => analytic_answers.Contains(true);

    public void SetData(int start_salon_seance_index, int start_salon_level_index) =>
        (this.start_salon_seance_index, this.start_salon_level_index) = (start_salon_seance_index, start_salon_level_index);

    public override bool BeforeCloseCheck() => is_complete;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        location = locMgr.GetCurrentLocObj<SalonLocation>();
        reward_cg.Node.Active = false;
        back_cg.Alpha = phase_cg.Alpha = progress_cg.Alpha = card_cg.Alpha = text_cg.Alpha = 0f;
        phase_cg.Interactable = false;
        dataMgr.TryGetSalonBlitzData(out var row); // past the last quiz the first comes again
        if (row is not null && dataMgr.TryGetSalonSeanceData(start_salon_seance_index, out visit)) questions = BlitzQuestion.Of(row);
        foreach (var right in dataMgr.GetSalonBlitzAnswers().Take(questions.Length - 1))
        {
            MarkOf(phase_index, right).Active = true;
            analytic_answers[phase_index++] = right;
        }
    }

    protected override void OnAfterActive()
    {
        if (visit is null)
        {
            App.Log.Error($"no quiz for visit {start_salon_seance_index}");
            is_complete = true;
            tweenMgr.Wait(tmShow, Node, CloseWindow);
            return;
        }
        soundMgr.SendWwiseEvent(WwiseName.music_state_salon_quiz);
        var place = dataMgr.GetLevelInfo();
        analyticMgr.D2DBlitzStart(place.loc_level_index + 1, place.level_table_id, visit.id, dataMgr.GetPlayerItemCount(PlayerItemType.crescent));
        Fade(back_cg, 0f, 1f, 0f);
        Fade(phase_cg, 0f, 1f, PauseSeconds);
        Fade(progress_cg, 0f, 1f, 2f * PauseSeconds);
        App.Routines.Start(Node, Play());
    }

    protected override void OnUpdate()
    {
        turning += App.Clock.Delta;
        var haste = turning < TurnSeconds ? FastTurn * MathF.Sin(MathF.PI * turning / TurnSeconds) : 0f;
        circle_rec.LocalAngle += SlowTurn * (1f + haste) * App.Clock.Delta;
    }

    protected override void OnClose()
    {
        base.OnClose();
        soundMgr.SendWwiseEvent(WwiseName.music_state_salon);
        soundMgr.SendWwiseEvent(WwiseName.salon_tarot_loop_stop);
    }

    // ---- the questions ----

    IEnumerator Play()
    {
        yield return new Seconds(PauseSeconds);
        for (; phase_index < questions.Length; phase_index++)
        {
            var question = questions[phase_index];
            Ask(question);
            if (phase_index > 0) soundMgr.SendWwiseEvent(WwiseName.salon_card_reveal);
            yield return new Seconds(FlipSeconds);
            for (var time = 0f; time < 2f * FlipSeconds; time += App.Clock.Delta)
            {
                Flip(question, time / FlipSeconds);
                yield return null;
            }
            Flip(question, 2f);
            yield return new Seconds(PauseSeconds);
            (answered, phase_cg.Interactable) = (false, true);

            while (!answered) yield return null;
            yield return new Seconds(ReadSeconds);
            Leave();
            yield return new Seconds(2f * PauseSeconds);
        }
        ShowReward();
    }

    void Ask(BlitzQuestion question)
    {
        Part<Label>("Phase1/ContainerText/Text").Key = question.Text;
        card_img.Picture = location?.GetCardSprite("Card00");
        card_img.Node.LocalScale = Vector3.One;
        Fade(card_cg, 0f, 1f, 0f, MarkSeconds);
        tweenMgr.RecMove(text_cg.Node.MakeRect(), new(TextPlace.X, TextPlace.Y + TextHeight, 0f), new(TextPlace, 0f), GoSeconds).SetDelay(PauseSeconds);
        Fade(text_cg, 0f, 1f, PauseSeconds);
        SetAnswers(question);
        ShowAnswers(PauseSeconds + Step);
        soundMgr.SendWwiseEvent(WwiseName.salon_quiz_question, FlipSeconds, 0f);
    }

    Vector2 TextPlace => text_place ??= text_cg.Node.MakeRect().AnchoredPosition;
    Vector2? text_place;

    /// <param name="turn">0 = its back, 1 = edge on, 2 = its face.</param>
    void Flip(BlitzQuestion question, float turn)
    {
        var width = MathF.Max(MathF.Abs(1f - turn), .1f);
        card_img.Node.LocalScale = new(width, 1f + .1f * (1f - width), 1f);
        if (turn < 1f || card_img.Picture == location?.GetCardSprite(question.Card)) return;
        card_img.Picture = location?.GetCardSprite(question.Card);
        location?.SetCardSoundState(question.Card, 0f);
    }

    void Leave()
    {
        HideAnswers(0f);
        Fade(text_cg, 1f, 0f, 0f);
        Fade(card_cg, 1f, 0f, 0f, PauseSeconds);
    }

    void OnBlitzBtnClick(BtnInfo chosen, int answer_index)
    {
        if (answered || !phase_cg.Interactable) return;
        (answered, phase_cg.Interactable, turning) = (true, false, 0f);
        var right = answer_index == questions[phase_index].Right;
        analytic_answers[phase_index] = right;
        Judge(chosen, right);
        if (phase_index == questions.Length - 1) OnComplete();
        else dataMgr.AddSalonBlitzAnswer(right);
    }

    // ---- the end ----

    void OnComplete()
    {
        if (visit is null || !dataMgr.FinishSalonBlitz(analytic_answers[0], analytic_answers[1], analytic_answers[2], out coins_reward)) return;
        if (IsWon) location?.AddSeanceCompleteResult(start_salon_seance_index, start_salon_level_index, 0f, true);
        Report(visit);
    }

    void Report(CSVSalonSeanceData visit)
    {
        var place = dataMgr.GetLevelInfo();
        var (number, table, moons) = (place.loc_level_index + 1, place.level_table_id, dataMgr.GetPlayerItemCount(PlayerItemType.crescent));
        analyticMgr.D2DMoonSpend(number, table, visit.id, visit.blitz_cost, moons);
        if (coins_reward > 0)
            analyticMgr.D2DCoinsGet(number, table, place.level_num, 0, dataMgr.GetXbt(), "Reward", "Reward_Blitz", "none", coins_reward,
                dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        analyticMgr.D2DBlitzEnd(number, table, dataMgr.GetLastSeanceId(start_salon_seance_index), visit.id, moons, visit.blitz_cost,
            analytic_answers[0] ? 1 : 0, analytic_answers[1] ? 1 : 0, analytic_answers[2] ? 1 : 0, coins_reward);
    }

    void ShowReward()
    {
        var coins = Part("Reward/Center/Item (1)");
        coins.Part<Label>("Text").Text = LocalizationUtility.GetFormatNumber(coins_reward);
        if (IsWon && visit is not null)
        {
            reputation_rec = coins.Clone(coins.Parent);
            reputation_rec.Part<Label>("Text").Text = $"{visit.rep_reward}";
            reputation_rec.Part<Image>("Icon").Picture = wndMgr.GetSpriteCompressCashe("Repa_M");
        }
        Part<Label>("Reward/Text").Key = IsWon ? "ui_blitz_reward" : "ui_blitz_lost";
        Fade(back_cg, 1f, 0f, 0f);
        Fade(progress_cg, 1f, 0f, 0f);
        phase_cg.Node.Active = false;
        reward_cg.Node.Active = true;
        reward_cg.Interactable = false;
        Fade(reward_cg, 0f, 1f, 0f).OnComplete(Node, () => reward_cg.Interactable = is_complete = true);
        soundMgr.SendWwiseEvent(WwiseName.reward_shining, GoSeconds, 0f);
        soundMgr.SendWwiseEvent(WwiseName.salon_tarot_loop_stop);
    }

    /// <summary>Reputation flies to its counter; after a lost quiz the list shows that it still waits.</summary>
    public void CreateRepAndClose()
    {
        if (!is_complete || acttype == WndActType.close) return;
        if (wndMgr.GetWindowObj<SalonLobby>() is { } lobby)
        {
            if (reputation_rec is { } item && visit is not null && wndMgr.GetCameraCmp()?.canvas is { } canvas)
            {
                item.SetParent(canvas.Node, keepWorld: true);
                var (from, to) = (item.Position, lobby.GetRecivRepaPos());
                wndMgr.CreateSeanceItemMove(item, from.X, from.Y, to.X, to.Y, MarkSeconds, PlayerItemType.reputation, visit.rep_reward, start_salon_seance_index);
            }
            else lobby.PlayShiny(start_salon_seance_index, GoSeconds);
        }
        CloseWindow();
    }
}
