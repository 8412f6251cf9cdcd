using Korva.Nodes;

/// <summary>
/// A reading at the salon's table: a talk that goes on with the player's taps, and cards that are spread out. When the cards come and what
/// follows them is up to each kind of reading.
/// </summary>
public abstract class SeanceWindow : SpreadWindow, IFlyCardReceiver, ISeance
{
    const float BeginsAfter = .5f, EmotionAfter = .8f, AnswersAfter = 1f, AnswersAtLast = 2f, ClosesAfter = 1f, FadesOut = .5f; // seconds
    const float QuickTap = .4f; // seconds after the previous tap

    protected int startSalonSeanceIndex, startSalonLevelIndex;
    protected CSVSalonSeanceData? visit;
    protected SeanceTalk? talk;

    /// <summary>Taps and answers count.</summary>
    protected bool canClick;

    /// <summary>The player has to choose something, so a tap elsewhere doesn't go on.</summary>
    protected bool isQuestion;

    /// <summary>All is booked, or the player has left: the window may close.</summary>
    protected bool seanceComplete;

    bool canCloseByComplete;
    float tmWaitCloseByComplete;
    double answersFrom, answersAtLast;

    protected override Node Table => Part("SafeAria/Center/Phase3");

    protected MainSalonWrapContent Talk => Part<MainSalonWrapContent>("SafeAria/Center/Phase1/Scroll View/Viewport");

    /// <summary>The list that the player reads now.</summary>
    protected virtual MainSalonWrapContent Shown => Talk;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        dataMgr.TryGetSalonSeanceData(startSalonSeanceIndex, out visit);
        Talk.SetOnClickAction(OnWrapClick);
        Part("SafeAria/Center/Phase3/Info").Active = Part("SafeAria/Center/Phase3/TapToContinueText").Active = false;
        Part<Group>("SafeAria/Center/Phase3/Center").Alpha = Part<Group>("SafeAria/Center/Phase3/FlyCard").Alpha = 0f;
        ApplyMainSafeArea();
        if (!TryPrepare())
        {
            Abandon();
            return;
        }
        Room?.SwitchPersSoundEmotion(visit?.persname ?? "");
        After(BeginsAfter, () =>
        {
            canClick = true;
            AddNextNode(0, 0f);
        });
    }

    public override bool BeforeCloseCheck() => seanceComplete;

    public override void ApplySafeArea(Area safeRec)
    {
        lastSafeArea = safeRec;
        WindowMgr.ApplySafeArea(Part("SafeAria").Rect, safeRec);
    }

    protected override void OnUpdate()
    {
        Talk.Run(App.Clock.Delta);
        if (canCloseByComplete) tmWaitCloseByComplete -= App.Clock.Delta;
        if (lastSafeArea != GetSafeArea()) ApplyMainSafeArea();
    }

    protected override void OnClose()
    {
        base.OnClose();
        if (Card.Exists()) Card.Destroy(); // it may be on its way, above all windows
        Play(WwiseName.salon_tarot_loop_stop);
    }

    public void OnClickNextPhase1() => OnWrapClick();

    /// <summary>A tap on the talk goes on. If something is still appearing, the tap shows all of it instead, so that nothing is missed.</summary>
    protected void OnWrapClick()
    {
        if (canCloseByComplete)
        {
            if (tmWaitCloseByComplete < 0f) CloseByComplete();
        }
        else if (Shown.IsBusy())
        {
            Shown.Hurry();
            HoldAnswers(QuickTap);
        }
        else if (canClick && !isQuestion)
        {
            AddNextNode(0, 0f);
            Play(WwiseName.ui_salon_tap);
        }
    }

    /// <summary>For a moment no answer can be chosen: it may just have appeared under the player's finger.</summary>
    protected void HoldAnswers(float seconds) =>
        (answersFrom, answersAtLast) = (Math.Max(answersFrom, App.Clock.Real + seconds), App.Clock.Real + AnswersAtLast);

    /// <summary>
    /// Whether a tap on an answer chooses it. One that comes too early only hurries the talk on, and delays the choice a little, but never for long.
    /// </summary>
    protected bool IsAnswerMeant()
    {
        if (canClick && App.Clock.Real >= answersFrom) return true;
        answersFrom = Math.Min(Math.Max(answersFrom, App.Clock.Real + QuickTap), answersAtLast);
        return false;
    }

    /// <summary>Shows what is said next.</summary>
    /// <param name="portIndex">The answer, if there was a question.</param>
    protected virtual void AddNextNode(int portIndex, float tmWait)
    {
        if (talk is null || !talk.TryGoOn(portIndex, out var said, out var isLast))
        {
            CDebug.LogFormat("salon seance: can't find node");
            OnSeanceComplete();
            return;
        }
        Hear(said);
        Shown.AddDataItemMove(said, tmWait, SideOf(said));
        if (isLast) OnSeanceComplete();
        if (isLast && said.Length == 0) CloseByComplete(); // there is nothing left to read, so this tap closes it
        Play(SoundOf(said), tmWait);
    }

    /// <summary>Sets the guest's face and voice for what he says.</summary>
    protected virtual void Hear(NodeInfo[] said)
    {
        foreach (var entry in said)
        {
            isQuestion |= entry.type is TextGraph.NodeType.question or TextGraph.NodeType.action;
            if (entry.type == TextGraph.NodeType.question) HoldAnswers(AnswersAfter);
            if (entry.type != TextGraph.NodeType.speech_client) continue;
            Room?.MovePersEmotion(entry.emotion, EmotionAfter);
            Room?.SoundPersEmotion(entry.emotion, EmotionAfter);
        }
    }

    public abstract void SetFlyCard(Rectangle recCard);

    protected abstract void OnSeanceComplete();

    /// <summary>The player leaves in the middle: he gets nothing, and what he has paid is lost.</summary>
    public virtual void BeforeClose()
    {
        LeaveTable();
        seanceComplete = true;
    }

    /// <summary>From now on the window may close, and a tap closes it after enough time to read the last words.</summary>
    protected void SetComplete() => (seanceComplete, canCloseByComplete, tmWaitCloseByComplete) = (true, true, ClosesAfter);

    protected void CloseByComplete()
    {
        canCloseByComplete = false;
        if (canvasGroup is { } all) tweenMgr.CGAlpha(all, all.Alpha, 0f, FadesOut, checkObj: true).OnComplete(Node, CloseWindow);
    }

    /// <summary>Puts the room back to how it is between readings.</summary>
    protected static void LeaveTable()
    {
        if (Room is not { } room) return;
        room.EnableBlack(false);
        room.UnBlur();
        room.MovePersEmotion(SalonEmotion.none, 0f);
        room.MoveLocFromPos();
        room.MovePersFromPos();
    }

    /// <returns>false, and one error line, when something is missing without which the reading couldn't be finished.</returns>
    bool TryPrepare()
    {
        var missing = "there is no talk for it";
        if (visit is { seancename.Length: > 0 })
        {
            if (TextGraphFile.Load("Twine/" + visit.seancename) is not { } graph) return false; // which has said why
            talk = new(graph, visit);
            missing = Missing(visit, graph);
        }
        if (missing.Length > 0) App.Log.Error($"The visit {startSalonSeanceIndex} to the salon can't begin: {missing}.");
        return missing.Length == 0;
    }

    /// <summary>Names what else is missing; empty when nothing is.</summary>
    protected virtual string Missing(CSVSalonSeanceData visit, TextGraph graph) => "";

    // Nothing is given or taken; the player is told why the window closes.
    void Abandon()
    {
        seanceComplete = true;
        After(BeginsAfter, () =>
        {
            LeaveTable();
            Hint.Show(LocalizationUtility.Get("ui_seance_missing"));
            CloseByComplete();
        });
    }

    static float SideOf(NodeInfo[] said) => said is [.., var last] ? last.type switch
    {
        TextGraph.NodeType.speech_client => -1f,
        TextGraph.NodeType.speech_self => 1f,
        _ => 0f,
    } : 0f;

    static WwiseName SoundOf(NodeInfo[] said) => said is [.., var last] ? last.type switch
    {
        TextGraph.NodeType.question => WwiseName.ui_salon_answer_appear,
        TextGraph.NodeType.action => WwiseName.ui_button_tarrot_spread,
        TextGraph.NodeType.narrator => WwiseName.salon_entrance_drone,
        _ => WwiseName.ui_salon_dialogue_whoosh,
    } : WwiseName.ui_salon_dialogue_whoosh;
}
