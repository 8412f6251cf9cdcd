/*
 * Shows the text of an uncovered piece on a single sheet that is hung under whichever card is
 * being read. Read is the core: it centres the card, unfolds the sheet, waits for OnPaperClose to
 * raise a flag, and folds it again. It runs inside Uncover after a purchase and inside ReadAgain
 * when the player taps to read. Both callers set isBusy beforehand, and afterwards bring the other
 * cards back and clear it. FindPaper has to create the sheet first, or Read ends at once.
 */
using System.Collections;

// The note in the margin: the card moves aside, and its sheet slides out from behind it.
public sealed partial class CollectionTarot
{
    const int ReadFirst = 19, ReadOver = 20; // steps of a new player, as reports number them
    const float HalfPaper = 445.5f, PaperSeconds = .45f, FoldSeconds = .3f, PanelSeconds = .2f, DisableY = 700f;
    const float ButtonWay = 140f; // from one button of the sheet to the next

    Group TapToClose => field ??= Part<Group>("TapToClose");
    Group? paper;
    /// <summary>
    /// Read polls isPaperClosing, and OnPaperClose may set it only while isPaperOpen is true.
    /// </summary>
    bool isPaperOpen, isPaperClosing;
    /// <summary>
    /// The piece whose text is on the sheet; it changes as the player taps the sheet's buttons.
    /// </summary>
    int pieceIndex;

    void FindPaper()
    {
        // Without the template paper stays null, and a purchase goes on without the reading step.
        if (App.Resources.Template("Windows/Element/Tarot/Paper")?.Create(Part("Body")) is not { } sheet) return;
        paper = sheet.Part<Group>("");
        sheet.Active = false;
    }

    public void OnTaroRead()
    {
        // Opens at the latest uncovered piece; a card with none has a negative index and is
        // refused.
        if (isBusy || viewArr.Count == 0 || View.LastUncovered is not (>= 0 and var piece)) return;
        isBusy = true;
        AfterIndexSelect();
        App.Routines.Start(Node, ReadAgain(View, piece));
    }

    IEnumerator ReadAgain(ViewInfo view, int piece)
    {
        yield return App.Routines.Start(Node, Read(view, piece));
        // Done here and not in Read, because Uncover keeps the others hidden until its dialog and
        // celebration are over.
        ShowOthers(true);
        isBusy = false;
        AfterIndexSelect();
    }

    /// <summary>Runs until the player has closed the sheet.</summary>
    IEnumerator Read(ViewInfo view, int piece)
    {
        if (paper is null) yield break;
        // Ends scrolling that is under way, which would otherwise pull the card from the place set
        // next.
        startInertia = startHover = isScrollCenter = false;
        SetScrollPos(PlaceOf(viewArr.IndexOf(view)));
        ShowOthers(false);
        paper.Node.SetParent(view.main_tr, keepWorld: false);
        // First among its siblings, so the sheet is drawn behind the card and seems to come out
        // from under it.
        paper.Node.SetFirst();
        (paper.Node.Active, TapToClose.Node.Active, isPaperOpen, isPaperClosing) = (true, true, false, false);
        PrepareButtons(paper.Node, view);
        soundMgr.SendWwiseEvent(WwiseName.taro_card_fold);
        // A card whose number has no matching name in WwiseName simply gets no music.
        if (Enum.TryParse<WwiseName>($"taro_state_card_{view.tarot_index + 1}", out var music)) soundMgr.SendWwiseEvent(music);
        SelectText(paper.Node, view, piece);
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DTarotRead(level.loc_level_index + 1, level.level_table_id, view.tarot_index + 1, piece + 1);

        for (var time = 0f; time < PaperSeconds; time += App.Clock.Delta)
        {
            Unfold(view, Easing.EaseOutCubic(time / PaperSeconds));
            yield return null;
        }
        // The loop stops short of its full time, so the end position is set exactly.
        Unfold(view, 1f);
        // Only now can the sheet be closed; taps during the unfolding are ignored.
        isPaperOpen = true;
        while (!isPaperClosing) yield return null;

        soundMgr.SendWwiseEvent(WwiseName.taro_card_fold);
        soundMgr.SendWwiseEvent(WwiseName.taro_state_workshop);
        view.SetGlint(-1);
        for (var time = 0f; time < FoldSeconds; time += App.Clock.Delta)
        {
            Unfold(view, 1f - Easing.EaseInQuad(time / FoldSeconds));
            yield return null;
        }
        Unfold(view, 0f);
        paper.Node.Active = TapToClose.Node.Active = isPaperOpen = false;
        // Goes by the text shown last, not by the piece the sheet was opened with. Opening the
        // first card at its third piece and tapping the first button before closing sends both
        // steps, too.
        if (view.tarot_index != 0 || pieceIndex != 0) yield break;
        analyticMgr.Tutorial(ReadFirst);
        analyticMgr.Tutorial(ReadOver);
    }

    public void OnPaperClose()
    {
        if (isPaperOpen) isPaperClosing = true;
    }

    /// <summary>
    /// Share runs from 0, hidden behind the card, to 1, fully out. Card and sheet move 445.5 units
    /// in opposite directions, so their centres end 891 apart.
    /// </summary>
    void Unfold(ViewInfo view, float share)
    {
        if (paper is null) return;
        view.card_tr.LocalPosition = new(-HalfPaper * share, 0f, 0f);
        paper.Node.LocalPosition = new(HalfPaper * share, 0f, 0f);
        paper.Alpha = TapToClose.Alpha = share;
    }

    void PrepareButtons(Node sheet, ViewInfo view)
    {
        sheet.Part<Image>("Logo").Picture = wndMgr.GetSpriteTarotNumber($"TarotLogo{view.tarot_index + 1}");
        for (var i = 0; i < sheet.Part("Buttons").ChildCount; i++)
        {
            // The copy of i is needed: the click handler runs long after the loop, when i itself
            // has its final value.
            var (button, piece) = (sheet.Part($"Buttons/Button ({i + 1})"), i);
            button.Active = i < view.Pieces;
            if (!button.Active) continue;
            // Centres the row for any number of pieces: five buttons stand from -280 to 280, four
            // from -210 to 210.
            button.LocalPosition = new(ButtonWay * (i - (view.Pieces - 1) / 2f), 0f, 0f); // some cards have fewer pieces
            button.Part("ButtonActive").Active = view.IsUncovered(i);
            button.Part("ButtonDisable").Active = !view.IsUncovered(i);
            button.Part<Button>("ButtonActive").OnlyOnClick(() => SelectText(sheet, view, piece));
        }
    }

    void SelectText(Node sheet, ViewInfo view, int piece)
    {
        pieceIndex = piece;
        var (card, number) = (view.tarot_index + 1, piece + 1);
        // Text keys count from 1: card 0, piece 2 reads a1_p3, and its title a1_pt3.
        sheet.Part<Label>("Text").Text = LocalizationUtility.Get($"a{card}_p{number}");
        sheet.Part<Label>("TextTitle").Text = LocalizationUtility.Get($"a{card}_pt{number}");
        for (var i = 0; i < view.Pieces; i++) sheet.Part($"Buttons/Button ({i + 1})/ButtonActive/Selected").Active = i == piece;
        view.SetGlint(piece);
        soundMgr.SendWwiseEvent(WwiseName.taro_card_stars);
        // A card without info, or a piece whose sound is none, stays silent here.
        if (dataMgr.GetTarotInfo(view.tarot_index)?.Sounds[piece] is { } sound and not WwiseName.none) soundMgr.SendWwiseEvent(sound);
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DTarotView(level.loc_level_index + 1, level.level_table_id, card, number);
    }

    /// <summary>The other cards and the panels above make room for the sheet, and come back.</summary>
    void ShowOthers(bool shown)
    {
        var wait = shown ? .1f : 0f;
        foreach (var view in viewArr)
            if (view != View) Fade(view.card_cg, shown, wait);
        foreach (var pack in (ReadOnlySpan<string>)["Body/Before", "Body/After"]) Fade(Part(pack).GetOrAdd<Group>(), shown, wait);
        foreach (var panel in (ReadOnlySpan<string>)["back/TopLeft", "back/TopRight"])
        {
            var rect = Part(panel).MakeRect();
            // Starts from where the panel is now, so a move cut short goes on without a jump.
            // Hidden panels go to 700, returning ones to 0 after .1 seconds.
            tweenMgr.RecMove(rect, new(rect.AnchoredPosition, 0f), new(0f, shown ? 0f : DisableY, 0f), PanelSeconds, checkObj: true).SetDelay(wait);
        }
    }
}
