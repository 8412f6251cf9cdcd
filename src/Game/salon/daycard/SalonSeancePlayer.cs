using Korva.Nodes;

/// <summary>
/// The player sits down in the guest's chair: a few words, a fan of cards, and one of them is the card of the day. It is the player's from the moment
/// he chooses; what follows only shows it.
/// </summary>
public sealed class SalonSeancePlayer : SeanceWindow
{
    const float Blink = .15f, ChooseAfter = 7f, ReadAfter = 2f, TapAfter = 5f; // seconds
    const float DimRunes = .35f, Shade = .5f;

    static readonly SalonCardsPlayer[] deck = Enum.GetValues<SalonCardsPlayer>();

    bool isSpread, isChosen, phase3ClickReady;

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (!fistTime) return;
        foreach (var later in (ReadOnlySpan<string>)["Center", "FlyCard", "TapToChoose"]) Part("SafeAria/Center/Phase3").Part(later).Active = false;
        Breathe(Hint("TapToStartText"));
        Breathe(Part("Aria/TableRunes").GetOrAdd<Group>(), DimRunes);
    }

    /// <summary>Shows only what is said before a guest would speak.</summary>
    protected override void AddNextNode(int portIndex, float tmWait)
    {
        if (talk is null || !talk.TryGoOn(portIndex, out var said, out _) || said is not [{ type: TextGraph.NodeType.narrator or TextGraph.NodeType.speech_self }, ..])
        {
            canClick = false;
            return;
        }
        Talk.AddDataItemMove(said, tmWait, 0f);
        Play(WwiseName.ui_salon_dialogue_whoosh, tmWait);
    }

    public void StartPhase3()
    {
        if (isSpread) return;
        isSpread = true;
        canClick = false;
        Fade("SafeAria/Center/Phase1", false, Blink);
        Fade(Hint("TapToStartText"), 0f, Blink);
        Part("Aria/Deck").Active = Part("SafeAria/Center/Phase3/Start").Active = false;
        SpreadCards();
        After(ChooseAfter, () =>
        {
            if (!isChosen) Breathe(Hint("TapToChoose"));
        });
    }

    /// <param name="index">Counted from 1. Which card it turns out to be doesn't depend on it.</param>
    public void ClickCard(int index)
    {
        if (!isSpread || isChosen) return;
        isChosen = true;
        var card = deck[App.Random.Next(deck.Length)];
        dataMgr.DrawDayCard(card);
        Part<Label>("SafeAria/Center/Phase3/Info/Image/Text").Key = card.ToString();
        Fade(Hint("TapToChoose"), 0f, Quick);

        var place = Part("SafeAria/Center/Phase2/ButtonCard");
        var to = wndMgr.WorldToUISpace(place.Position);
        Part("SafeAria/Center/Phase3/FlyCard").Active = true;
        wndMgr.CreateSeanceCardMove(LiftCard(index - 1), place.MakeRect(), to.X, to.Y, card);
        After(ReadAfter, () =>
        {
            Fade("SafeAria/Center/Phase3/Info", true, Quick);
            Fade("SafeAria/Center/Phase3/Center", false, Quick);
            Part<Image>("Aria/Table").Color = Color.Grey(Shade);
        });
        After(TapAfter, () =>
        {
            phase3ClickReady = Part("SafeAria/Center/Phase3/Read").Active = true;
            Breathe(Hint("TapToContinueText"));
        });
    }

    public void OnClickNextPhase3()
    {
        if (!phase3ClickReady) return;
        phase3ClickReady = false;
        wndMgr.SetSeanceCardMovelick();
        Fade("SafeAria/Center/Phase3/Info", false, Quick);
        Fade(Hint("TapToContinueText"), 0f, Quick);
        Play(WwiseName.salon_tarot_loop_stop);
        Play(WwiseName.ui_salon_close_tarot);
        After(Quick, OnSeanceComplete);
    }

    /// <summary>The card has been read.</summary>
    public override void SetFlyCard(Rectangle recCard) => recCard.Node.Destroy();

    protected override void OnSeanceComplete()
    {
        if (seanceComplete) return;
        SetComplete();
        wndMgr.CreateWindow<SalonCompletePlayer>(WndType.dialog);
        CloseByComplete();
    }

    Group Hint(string name) => Part("SafeAria/Center/Phase3").Part(name).GetOrAdd<Group>();
}
