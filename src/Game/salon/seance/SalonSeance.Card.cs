/// <summary>The card: it is laid, stands beside the main question, and can be read again.</summary>
public sealed partial class SalonSeance
{
    const float Dim = .45f, Dark = 1f;
    const int LastCard = 12; // of those that may be drawn
    /// <summary>
    /// Counted from Phase3AfterActive. The card lifts at 3.5 and grows for 1.15 seconds, so it has
    /// its full size at 4.65, before the text comes at 5 and the tap counts at 5.5.
    /// </summary>
    const float DrawnAfter = 3.5f, ReadAfter = 5f, TapAfter = 5.5f; // seconds
    const float Blink = .15f, Turn = .3f, Back = .25f;

    /// <summary>
    /// The first lets a single tap end the card phase; the second tells whether the card's text is
    /// open, which also decides what the back key does.
    /// </summary>
    bool phase3ClickReady, isCardRead;

    Group Backdrop => Part<Group>("SafeAria/Center/Black");

    public void OnActionClick(SalonCards cardType, string actionKey)
    {
        if (!canClick || phaseIndex != Opening || !isQuestion) return;
        // Stays false until OnPhase2, so neither a second tap on the card action nor a tap on the
        // talk can start anything while the card is drawn.
        canClick = false;
        Talk.BlockAllButtons();
        Play(WwiseName.button_click);
        OnPhase3(cardType, actionKey);
    }

    // The screen goes dark for a moment, in which the table takes the guest's place.
    void OnPhase3(SalonCards cardType, string key)
    {
        Fade("SafeAria/Center/Phase1", false, Blink);
        Fade("SafeAria/RightTop", false, Blink);
        Fade(Backdrop, Dark, Blink);
        Part<Label>("SafeAria/Center/Phase3/Info/Image/Text").Text = LocalizationUtility.Get(key);
        // Waits until the backdrop is fully dark, so that the guest's move and the change of phase
        // aren't seen.
        After(Blink, () =>
        {
            Room?.MovePersLocToPhase2();
            Fade(Backdrop, Dim, Back);
            Fade("Aria/Table", true, Blink);
            Part("SafeAria/Center/Phase3").Active = true;
            Phase3AfterActive(cardType);
        });
    }

    void Phase3AfterActive(SalonCards cardType)
    {
        SpreadCards();
        Room?.SetCardSoundState(cardType, ReadAfter);
        After(DrawnAfter, () =>
        {
            var place = Part("SafeAria/Center/Phase2/ButtonCard");
            var to = wndMgr.WorldToUISpace(place.Position);
            // The random number only picks which place in the fan the card leaves; what card it is
            // comes from cardType. LiftCard also sets Card, which ShowCard needs later.
            wndMgr.CreateSeanceCardMove(LiftCard(App.Random.Next(1, LastCard + 1)), place.MakeRect(), to.X, to.Y, cardType);
        });
        After(ReadAfter, () =>
        {
            Fade("SafeAria/Center/Phase3/Info", true, Quick);
            Fade("SafeAria/Center/Phase3/Center", false, Back);
        });
        After(TapAfter, () =>
        {
            Fade("SafeAria/Center/Phase3/TapToContinueText", true, Quick);
            phase3ClickReady = true;
        });
    }

    public void OnClickNextPhase3()
    {
        if (!phase3ClickReady) return;
        // Cleared at once, because a second tap would run OnPhase2 again and take the talk a step
        // too far.
        phase3ClickReady = false;
        wndMgr.SetSeanceCardMovelick();
        Fade("SafeAria/Center/Phase3/Info", false, Quick);
        Fade("SafeAria/Center/Phase3/TapToContinueText", false, Quick);
        Fade("Aria/Table", false, Quick);
        Fade(Backdrop, 0f, Back);
        After(Quick, OnPhase2);
        Play(WwiseName.salon_tarot_loop_stop);
        Play(WwiseName.ui_salon_close_tarot);
    }

    public override void SetFlyCard(Rectangle recCard)
    {
        // Under Center rather than Phase2 the card stays visible when ReadCard fades Phase2 out;
        // keeping the world position stops it from jumping.
        recCard.Node.SetParent(Part("SafeAria/Center"), keepWorld: true);
        recCard.Node.Part<Image>("CardBack").TakesTouches = true; // until now taps went through it
        recCard.Node.GetOrAdd<Button>().OnlyOnClick(OnPhase2CardClick);
    }

    /// <summary>The main question, for which the card was laid, and the line before it.</summary>
    public void OnPhase2()
    {
        phaseIndex = MainQuestion;
        Part("SafeAria/Center/Phase1").Active = Part("SafeAria/Center/Phase3").Active = false;
        NodeInfo[] line = [], question = [];
        // Goes on until a question is open and keeps only the last line that isn't empty: after
        // lines A and B and then a question, the list gets B and the question. If the talk ends
        // first, question stays empty and the seance completes below.
        while (question.Length == 0 && talk is not null && talk.TryGoOn(0, out var said, out _))
            if (talk.Question is not null) question = said;
            else if (said.Length > 0) line = said;

        var list = MainTalk;
        list.ClearItems();
        list.AddDataItem(line);
        list.AddDataItem(question);
        list.MoveItemsToMiddle(.5f, 0f);
        list.AddItemsFadeIn(.25f, .1f);
        Fade("SafeAria/Center/Phase2", true, Quick);
        Fade("SafeAria/RightTop", true, Quick);
        (canClick, isQuestion) = (true, question.Length > 0);
        // The loop above goes past Hear, which otherwise holds back new answers, so it is done
        // here.
        HoldAnswers(1f);
        if (!isQuestion) OnSeanceComplete();
    }

    /// <summary>Back to the guest: the talk so far, and what is said after the main answer.</summary>
    void OnPhase4()
    {
        // Set first, because Shown depends on it: what AddNextNode adds after this call has to
        // land in Talk, not in MainTalk.
        phaseIndex = Closing;
        Talk.ClearItems();
        // The main question and its answer were shown in the other list, so the talk is written
        // anew; this happens before AddNextNode takes the next step.
        Talk.AddDataItem(talk?.Retell());
        var button = Part<Image>("SafeAria/Center/Phase1/ButtonCard");
        // From here on the button stands for the card, and the one that flew in is hidden below.
        // Without a room or a sprite the button keeps the picture it has.
        button.Node.Active = talk?.Card is not null;
        if (talk?.Card is { } laid) button.Picture = Room?.GetCardSprite(laid.crad) ?? button.Picture;
        After(.5f, () => Room?.MovePersLocFromPhase2());
        Fade("SafeAria/Center/Phase1", true, Back, Blink);
        Fade("SafeAria/Center/Phase2", false, Back);
        ShowCard(false);
    }

    public void OnPhase1CardClick() => ReadCard();

    void OnPhase2CardClick()
    {
        if (isCardRead) OnInfoClose();
        else ReadCard();
    }

    void ReadCard()
    {
        // Nothing happens when the text is already open or no card has been laid.
        if (isCardRead || talk?.Card is not { } card) return;
        isCardRead = true;
        Fade(phaseIndex == MainQuestion ? "SafeAria/Center/Phase2" : "SafeAria/Center/Phase1", false, Turn);
        Fade("SafeAria/Center/Info", true, Turn);
        Fade("SafeAria/RightTop", false, Turn);
        Fade(Backdrop, Dim, Back);
        // In the closing phase the card was hidden behind its button and has to come back; beside
        // the main question it is already visible.
        ShowCard(true);
        Room?.SetCardSoundState(card.crad, Turn);
        var level = dataMgr.GetLevelInfo();
        analyticMgr.SalonViewCard(level.loc_level_index + 1, level.level_table_id, visit?.persname ?? "", startSalonSeanceIndex + 1,
            dataMgr.GetLastSalonLevel(), card.crad.ToString());
    }

    public void OnInfoClose()
    {
        if (!isCardRead) return;
        isCardRead = false;
        Fade("SafeAria/Center/Info", false, Turn);
        Fade("SafeAria/RightTop", true, Turn);
        Fade(phaseIndex == MainQuestion ? "SafeAria/Center/Phase2" : "SafeAria/Center/Phase1", true, Turn);
        Fade(Backdrop, 0f, Back);
        // Beside the main question the card stays in view, as it is what the player taps to read
        // it again.
        if (phaseIndex == Closing) ShowCard(false);
        Play(WwiseName.salon_tarot_loop_stop, Turn); // as late as the music starts, or two quick taps would stop it too early
        Play(WwiseName.salon_card_touch);
    }

    void ShowCard(bool show)
    {
        // There may be no card yet, or it may be gone. Fading to 0 also makes it ignore touches
        // and then switches it off.
        if (Card.Exists()) Fade(Card.GetOrAdd<Group>(), show ? 1f : 0f, Back);
    }
}
