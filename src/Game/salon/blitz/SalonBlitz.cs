/*
 * Runs a quiz window as a coroutine that stops at each question until a button is clicked. SetData
 * has to come before Init, which looks up the visit by its index and takes up answers given
 * earlier. OnAfterActive then starts Play, which asks, opens the buttons and waits for answered.
 * OnBlitzBtnClick sets that flag, judges the choice and either stores it or, at the last question,
 * books the whole quiz. Play goes on to ShowReward, and CreateRepAndClose ends the window. Both
 * sides share phaseIndex, which only Play advances once the quiz is running.
 */
using System.Collections;

/// <summary>
/// The deck tests its keeper: three questions for a few crescents. One right answer is enough to go on in the story. Price, prize and progress are
/// booked together with the last answer, so a player who is thrown out before that has neither paid nor won. The answers that he has given are kept.
/// </summary>
public sealed partial class SalonBlitz : BaseWindow
{
    /// <summary>
    /// An answer stays for 2.45 s after the tap. Its verdict shows at VerdictWait, 2 s, which
    /// leaves .45 s to read it; the sound is timed earlier, at 1.3 s.
    /// </summary>
    const float ReadSeconds = 2.45f, VerdictSound = 1.3f, PauseSeconds = .5f;
    const float SlowTurn = 1.5f, FastTurn = 10f, TurnSeconds = 2f; // degrees a second, and how many times as fast after an answer
    const float TextHeight = 500f, FlipSeconds = .25f;
    const float MarksDepth = 300f, MarksCome = 1.1f;
    /// <summary>
    /// Counted from Ask, a later question opens for taps after about .25 + .5 + .5 = 1.25 s. Its
    /// fourth button lands at .6 + .3 + .35 = 1.25 s, so a change to one of these times calls for a
    /// look at the others.
    /// </summary>
    const float FirstAnswers = 1.1f, NextAnswers = .6f, FirstTap = .75f, NextTap = .5f; // seconds; at first the player looks round

    Group BackCg => field ??= Part("Back").GetOrAdd<Group>();
    Group PhaseCg => field ??= Part("Phase1").GetOrAdd<Group>();
    Group ProgressCg => field ??= Part("Progress").GetOrAdd<Group>();
    Group RewardCg => field ??= Part("Reward").GetOrAdd<Group>();
    Node CircleRec => field ??= Part("Back/Circle");
    Image CardImg => field ??= Part<Image>("Phase1/Card");
    Group CardCg => field ??= CardImg.Node.GetOrAdd<Group>();
    Group TextCg => field ??= Part("Phase1/ContainerText").GetOrAdd<Group>();

    /// <summary>
    /// One place for each question; those not yet answered count as false.
    /// </summary>
    readonly bool[] analyticAnswers = new bool[3];
    BlitzQuestion[] questions = [];
    SalonLocation? location;
    /// <summary>
    /// Not looked up without a quiz row, and then null, which OnAfterActive takes as the sign to
    /// close.
    /// </summary>
    CSVSalonSeanceData? visit;
    Node? reputationRec;
    int startSalonSeanceIndex, startSalonLevelIndex, phaseIndex, coinsReward;
    /// <summary>
    /// Starts at the end of the fast turn, so the circle is slow until a click sets this to 0.
    /// </summary>
    float turning = TurnSeconds;
    bool answered, isComplete;

    bool IsWon => analyticAnswers.Contains(true);

    public void SetData(int startSalonSeanceIndex, int startSalonLevelIndex) =>
        (this.startSalonSeanceIndex, this.startSalonLevelIndex) = (startSalonSeanceIndex, startSalonLevelIndex);

    /// <summary>
    /// Holds the window open until the reward has faded in, or until it turns out that there is no
    /// quiz.
    /// </summary>
    public override bool BeforeCloseCheck() => isComplete;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        location = locMgr.GetCurrentLocObj<SalonLocation>();
        RewardCg.Node.Active = false;
        BackCg.Alpha = PhaseCg.Alpha = ProgressCg.Alpha = CardCg.Alpha = TextCg.Alpha = 0f;
        PhaseCg.Interactable = false;
        dataMgr.TryGetSalonBlitzData(out var row); // past the last quiz the first comes again
        if (row is not null && dataMgr.TryGetSalonSeanceData(startSalonSeanceIndex, out visit)) questions = BlitzQuestion.Of(row);
        // At most two of three answers are taken up, so the last question is asked again in any
        // case; only a click on it leads to OnComplete. Kept answers [true, false] set two marks
        // and start at phaseIndex 2. Without questions Take gets -1 and yields nothing.
        foreach (var right in dataMgr.GetSalonBlitzAnswers().Take(questions.Length - 1))
        {
            MarkOf(phaseIndex, right).Active = true;
            analyticAnswers[phaseIndex++] = right;
        }
    }

    protected override void OnAfterActive()
    {
        if (visit is null)
        {
            App.Log.Error($"no quiz for visit {startSalonSeanceIndex}");
            // Has to be set before the window closes, or BeforeCloseCheck would refuse.
            isComplete = true;
            tweenMgr.Wait(tmShow, Node, CloseWindow);
            return;
        }
        soundMgr.SendWwiseEvent(WwiseName.music_state_salon_quiz);
        var place = dataMgr.GetLevelInfo();
        analyticMgr.D2DBlitzStart(place.loc_level_index + 1, place.level_table_id, visit.id, dataMgr.GetPlayerItemCount(PlayerItemType.crescent));
        Fade(BackCg, 0f, 1f, 0f);
        Fade(PhaseCg, 0f, 1f, PauseSeconds);
        // Shown at once, because MoveMarks fades each mark by itself.
        ProgressCg.Alpha = 1f;
        MoveMarks(come: true, MarksCome);
        App.Routines.Start(Node, Play());
    }

    protected override void OnUpdate()
    {
        turning += App.Clock.Delta;
        // Half a sine wave: the extra speed grows from 0 to 10 and falls back to 0 within 2 s,
        // without a jump at either end. In the middle the circle turns at 1.5 * 11 = 16.5 degrees
        // a second.
        var haste = turning < TurnSeconds ? FastTurn * MathF.Sin(MathF.PI * turning / TurnSeconds) : 0f;
        CircleRec.LocalAngle += SlowTurn * (1f + haste) * App.Clock.Delta;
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
        // The counter is a field so that the click handler knows which question is up. first keeps
        // where this run began: a quiz taken up at the third question still gets the longer waits
        // there.
        for (var first = phaseIndex; phaseIndex < questions.Length; phaseIndex++)
        {
            var question = questions[phaseIndex];
            Ask(question, phaseIndex == first ? FirstAnswers : NextAnswers);
            if (phaseIndex > 0) soundMgr.SendWwiseEvent(WwiseName.salon_card_reveal);
            yield return new Seconds(FlipSeconds);
            for (var time = 0f; time < 2f * FlipSeconds; time += App.Clock.Delta)
            {
                Flip(question, time / FlipSeconds);
                yield return null;
            }
            // The last frame of the loop may stop short, at 1.9 for instance; this brings the card
            // to its full width.
            Flip(question, 2f);
            yield return new Seconds(phaseIndex == first ? FirstTap : NextTap);
            (answered, PhaseCg.Interactable) = (false, true);

            while (!answered) yield return null;
            yield return new Seconds(ReadSeconds);
            Leave();
            // The buttons need up to .3 + .25 s to leave and the card .5 s. Ask uses the same
            // nodes again, so this second must not be shorter than that.
            yield return new Seconds(2f * PauseSeconds);
        }
        ShowReward();
    }

    void Ask(BlitzQuestion question, float answersAfter)
    {
        Part<Label>("Phase1/ContainerText/Text").Key = question.Text;
        // Each question starts with the back of the card; Flip changes the picture halfway.
        CardImg.Picture = location?.GetCardSprite("Card00");
        CardImg.Node.LocalScale = Vector3.One;
        Fade(CardCg, 0f, 1f, 0f, MarkSeconds);
        tweenMgr.RecMove(TextCg.Node.MakeRect(), new(TextPlace.X, TextPlace.Y + TextHeight, 0f), new(TextPlace, 0f), GoSeconds).SetDelay(PauseSeconds);
        Fade(TextCg, 0f, 1f, PauseSeconds);
        SetAnswers(question);
        ShowAnswers(answersAfter);
        soundMgr.SendWwiseEvent(WwiseName.salon_quiz_question, FlipSeconds, 0f);
    }

    /// <summary>
    /// Read once, before the first move. Later the text may be on its way, and its position then
    /// would shift the resting place.
    /// </summary>
    Vector2 TextPlace => textPlace ??= TextCg.Node.MakeRect().AnchoredPosition;
    Vector2? textPlace;

    /// <param name="turn">0 = its back, 1 = edge on, 2 = its face.</param>
    void Flip(BlitzQuestion question, float turn)
    {
        // The width goes 1, .5, .1, .5, 1 for turns of 0, .5, 1, 1.5 and 2, and never reaches
        // zero. The height grows a little meanwhile, to 1.09 at the edge.
        var width = MathF.Max(MathF.Abs(1f - turn), .1f);
        CardImg.Node.LocalScale = new(width, 1f + .1f * (1f - width), 1f);
        // Nothing to change before the edge, nor once the face is on, so the card's sound is set
        // only in the frame that swaps the picture.
        if (turn < 1f || CardImg.Picture == location?.GetCardSprite(question.Card)) return;
        CardImg.Picture = location?.GetCardSprite(question.Card);
        location?.SetCardSoundState(question.Card, 0f);
    }

    void Leave()
    {
        HideAnswers(0f);
        Fade(TextCg, 1f, 0f, 0f);
        Fade(CardCg, 1f, 0f, 0f, PauseSeconds);
    }

    /// <summary>The marks of the questions come from below, one after the other, and leave in the same way.</summary>
    void MoveMarks(bool come, float wait)
    {
        for (var i = 0; i < questions.Length; i++, wait += Step)
        {
            var mark = Part($"Progress/Grid/Item ({i + 1})").MakeRect();
            // The present position is taken for the resting place, so this must not be called
            // while the marks are still moving. With a wait of 1.1 s the third mark starts at 1.3
            // s.
            var place = new Vector3(mark.AnchoredPosition, 0f);
            var below = place with { Y = place.Y - MarksDepth };
            tweenMgr.RecMove(mark, come ? below : place, come ? place : below, GoSeconds).SetDelay(wait);
            Fade(mark.Node.GetOrAdd<Group>(), come ? 0f : 1f, come ? 1f : 0f, wait);
        }
    }

    void OnBlitzBtnClick(BtnInfo chosen, int answerIndex)
    {
        // Buttons count only between the opening in Play and the first tap; a second tap on the
        // same question ends here.
        if (answered || !PhaseCg.Interactable) return;
        (answered, PhaseCg.Interactable, turning) = (true, false, 0f);
        var right = answerIndex == questions[phaseIndex].Right;
        analyticAnswers[phaseIndex] = right;
        Judge(chosen, right);
        // The last answer isn't added to the kept ones but booked with the whole quiz. phaseIndex
        // still points to this question, since Play moves on only after its pauses.
        if (phaseIndex == questions.Length - 1) OnComplete();
        else dataMgr.AddSalonBlitzAnswer(right);
    }

    // ---- the end ----

    void OnComplete()
    {
        // The booking comes first: if it is refused, neither the story nor the reports hear of a
        // finished quiz. It also sets coinsReward, which ShowReward reads seconds later.
        if (visit is null || !dataMgr.FinishSalonBlitz(analyticAnswers[0], analyticAnswers[1], analyticAnswers[2], out coinsReward)) return;
        if (IsWon) location?.AddSeanceCompleteResult(startSalonSeanceIndex, startSalonLevelIndex, 0f, true);
        Report(visit);
    }

    void Report(CSVSalonSeanceData visit)
    {
        var place = dataMgr.GetLevelInfo();
        // Read after the booking, unlike the count reported at the start.
        var (number, table, moons) = (place.loc_level_index + 1, place.level_table_id, dataMgr.GetPlayerItemCount(PlayerItemType.crescent));
        analyticMgr.D2DMoonSpend(number, table, visit.id, visit.blitz_cost, moons);
        if (coinsReward > 0)
            analyticMgr.D2DCoinsGet(number, table, place.level_num, 0, dataMgr.GetXbt(), "Reward", "Reward_Blitz", "none", coinsReward,
                dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        analyticMgr.D2DBlitzEnd(number, table, dataMgr.GetLastSeanceId(startSalonSeanceIndex), visit.id, moons, visit.blitz_cost,
            analyticAnswers[0] ? 1 : 0, analyticAnswers[1] ? 1 : 0, analyticAnswers[2] ? 1 : 0, coinsReward);
    }

    void ShowReward()
    {
        var coins = Part("Reward/Center/Item (1)");
        coins.Part<Label>("Text").Text = LocalizationUtility.GetFormatNumber(coinsReward);
        if (IsWon && visit is not null)
        {
            // A copy of the coins entry with its own number and icon. The field keeps it for
            // CreateRepAndClose, and stays null after a lost quiz.
            reputationRec = coins.Clone(coins.Parent);
            reputationRec.Part<Label>("Text").Text = $"{visit.rep_reward}";
            reputationRec.Part<Image>("Icon").Picture = wndMgr.GetSpriteCompressCashe("Repa_M");
        }
        Part<Label>("Reward/Text").Key = IsWon ? "ui_blitz_reward" : "ui_blitz_lost";
        Fade(BackCg, 1f, 0f, 0f);
        MoveMarks(come: false, 0f);
        PhaseCg.Node.Active = false;
        RewardCg.Node.Active = true;
        RewardCg.Interactable = false;
        // Only now may the window close, so a tap during the fade can't skip the reward.
        Fade(RewardCg, 0f, 1f, 0f).OnComplete(Node, () => RewardCg.Interactable = isComplete = true);
        soundMgr.SendWwiseEvent(WwiseName.reward_shining, GoSeconds, 0f);
        soundMgr.SendWwiseEvent(WwiseName.salon_tarot_loop_stop);
    }

    /// <summary>Reputation flies to its counter; after a lost quiz the list shows that the quiz is still waiting.</summary>
    public void CreateRepAndClose()
    {
        // The second check keeps a repeated tap from sending the reputation twice while the window
        // is closing.
        if (!isComplete || actType == WndActType.close) return;
        if (wndMgr.GetWindowObj<SalonLobby>() is { } lobby)
        {
            if (reputationRec is { } item && visit is not null && wndMgr.GetCameraCmp()?.canvas is { } canvas)
            {
                // Moved out of this window, which closes below, while keeping its place on the
                // screen for the flight.
                item.SetParent(canvas.Node, keepWorld: true);
                var (from, to) = (item.Position, lobby.GetRecivRepaPos());
                wndMgr.CreateSeanceItemMove(item, from.X, from.Y, to.X, to.Y, MarkSeconds, PlayerItemType.reputation, visit.rep_reward, startSalonSeanceIndex);
            }
            else lobby.PlayShiny(startSalonSeanceIndex, GoSeconds);
        }
        CloseWindow();
    }
}
