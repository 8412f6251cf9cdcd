/*
 * Uncovers the next piece of the selected tarot card and plays everything that follows from it.
 * OnApplyClick has dataMgr uncover the piece first, and only then starts the Uncover routine,
 * which tears the piece off, shows the goods, runs Read, Tell and, for a finished card, Celebrate
 * one after another. The shared flag isBusy is set before that chain and cleared near its end;
 * until then OnApplyClick and OnTaroRead ignore taps. TellMissed holds the same flag while it
 * tells outstanding dialogs.
 */
using System.Collections;

// Uncovering a piece: it is paid for and torn off, its note is read, and a complete card is celebrated.
public sealed partial class CollectionTarot
{
    const float RewardWait = 1f, PaperWait = .1f, DialogWait = .1f, AfterDialogWait = .3f;
    const float TipSeconds = 2f;

    public void OnApplyClick()
    {
        // during its lesson it is the lesson that presses the button
        if (isBusy || viewArr.Count == 0 || waitMgr.Holds(Held.tarot)) return;
        // The star balance has to be read before UncoverTarotPeace, because Report works out the
        // price as the difference between the balance before and after.
        var (card, next, balance) = (View.tarot_index, View.FreePiece, dataMgr.GetPlayerStarTarotDelta());
        // Below 0 the card has no piece left to uncover.
        if (next < 0) return;
        if (!dataMgr.UncoverTarotPeace(card, out var piece, out var goods))
        {
            // A refusal leaves isBusy false, so the player can try again at once. The attempt is
            // reported with next, the piece he was after.
            ShowToolTips();
            var here = dataMgr.GetLevelInfo();
            analyticMgr.D2DTarotAttempt(here.loc_level_index + 1, here.level_table_id, card + 1, next + 1);
            return;
        }
        isBusy = true;
        ShowStars();
        Report(card, piece, balance, goods);
        App.Routines.Start(Node, Uncover(View, piece, goods));
    }

    /// <summary>
    /// Card and piece come in as arguments, so the steps after each pause stay with them and don't
    /// depend on what View returns by then.
    /// </summary>
    IEnumerator Uncover(ViewInfo view, int piece, Dictionary<PlayerItemType, int> goods)
    {
        HideToolTips();
        view.Tear(piece);
        AfterIndexSelect();
        yield return Pause(RewardWait);

        var shown = wndMgr.CreateSlotRewardTask(RewardWndType.tarot_piece);
        // Goods with a count of 0 are kept out of the reward window.
        foreach (var (item, count) in goods)
            if (count > 0) shown[item] = count;
        SetPreviousWnd<Reward>();
        yield return Pause(PaperWait);

        yield return App.Routines.Start(Node, Read(view, piece));
        if (HasDialog(view, piece, out var dialog)) yield return App.Routines.Start(Node, Tell(dialog));
        // Asked after the piece is uncovered, so the last piece of a card already gives true. It
        // is kept because the scroll below needs it too.
        var isComplete = view.FreePiece < 0;
        if (isComplete) yield return App.Routines.Start(Node, Celebrate(view));
        ShowOthers(true);
        PrepareLockedInfo();
        // Cleared before AfterIndexSelect, which thus runs with the flag already false. The tips
        // come later, when isBusy no longer holds back taps.
        isBusy = false;
        AfterIndexSelect();
        if (isComplete) StartScroll(lastUnlockedIndex, NextSeconds);
        yield return Pause(PanelSeconds + FadeSeconds);
        yield return App.Routines.Start(Node, EnableTips(afterPiece: true));
    }

    /// <summary>
    /// Dialogs count cards and pieces from 1, the views from 0: card 0, piece 2 is asked for as 1
    /// and 3.
    /// </summary>
    static bool HasDialog(ViewInfo view, int piece, [NotNullWhen(true)] out DialogWrapData? dialog) =>
        dataMgr.GetDialogOnTarotPeaceCollect(view.tarot_index + 1, piece + 1, out dialog) && dialog is not null;

    IEnumerator Tell(DialogWrapData dialog)
    {
        yield return Pause(DialogWait);
        SetPreviousWnd<Baloon>(dialog.GetWndType()).SetDialogData(dialog);
        // Marked and saved as soon as the balloon has its dialog, ahead of the closing pause, so
        // ending the game during that pause doesn't lose the mark.
        dataMgr.SetDialogComplete(dialog);
        dataMgr.SaveData();
        yield return Pause(AfterDialogWait);
    }

    /// <summary>If the game ended right after a piece was uncovered, its story is told now.</summary>
    IEnumerator TellMissed()
    {
        isBusy = true;
        foreach (var view in viewArr)
            for (var piece = 0; piece <= view.LastUncovered; piece++)
                if (HasDialog(view, piece, out var dialog)) yield return App.Routines.Start(Node, Tell(dialog));
        isBusy = false;
        yield return App.Routines.Start(Node, EnableTips(afterPiece: false));
    }

    /// <summary>The card's number rises out of it and settles below, with fireworks.</summary>
    IEnumerator Celebrate(ViewInfo view)
    {
        const float riseSeconds = .5f, topSeconds = .25f, settleSeconds = .8f, large = 3f;

        yield return Pause(.4f);
        soundMgr.SendWwiseEvent(WwiseName.jingle_taro_salute);
        var number = view.main_number;
        number.Active = true;
        number.SetLast();
        tweenMgr.Scale(number, Vector3.One, new(large, large, 1f), riseSeconds);
        tweenMgr.Move(number, new(0f, 100f, 0f), default, riseSeconds);
        yield return Pause(riseSeconds + topSeconds);
        tweenMgr.Scale(number, new(large, large, 1f), Vector3.One, settleSeconds);
        tweenMgr.Move(number, default, ViewInfo.NumberPlace, settleSeconds).SetEase(Easing.Ease.EaseInOutBack);
        yield return Pause(settleSeconds);
        number.Part("Particles").Active = true;
        wndMgr.StartFirework();
        yield return Pause(2f);
        wndMgr.StopFirework();
        yield return Pause(1f);
        number.Part("Particles").Active = false;
    }

    /// <summary>Says that stars are missing, for a moment or until the next touch.</summary>
    void ShowToolTips()
    {
        var tip = ApplyButton.Part<Group>("ToolTips");
        tip.Node.Active = true;
        tweenMgr.Scale(tip.Node, new(.8f, .8f, 1f), Vector3.One, ComeSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
        // Starts from the present alpha, so a second tap doesn't make a visible tip flash. The
        // fade out waits TipSeconds after the fade in is complete.
        tweenMgr.CGAlpha(tip, tip.Alpha, 1f, ComeSeconds, checkObj: true)
            .OnComplete(tip, () => tweenMgr.CGAlpha(tip, 1f, 0f, ComeSeconds).SetDelay(TipSeconds));
    }

    void HideToolTips()
    {
        var tip = ApplyButton.Part<Group>("ToolTips");
        // The node stays active after fading out, so alpha has to tell whether the tip is really
        // seen. One that is still fading is left to its own tween.
        if (tip.Node.Active && tip.Alpha > .99f) tweenMgr.CGAlpha(tip, 1f, 0f, ComeSeconds, checkObj: true);
    }

    /// <summary>
    /// Must run after the payment and while View is still the paid card. A balance of 12 before and
    /// 9 now is reported as 3 spent and 9 left.
    /// </summary>
    void Report(int card, int piece, int balance, Dictionary<PlayerItemType, int> goods)
    {
        var level = dataMgr.GetLevelInfo();
        var (place, stop, left) = (level.loc_level_index + 1, level.level_table_id, dataMgr.GetPlayerStarTarotDelta());
        analyticMgr.D2DCoinsGet(place, stop, level.level_num, 0, dataMgr.GetXbt(), "Reward", "Reward_Taro", "none",
            goods.GetValueOrDefault(PlayerItemType.coins), dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        analyticMgr.D2DTarotOpen(place, stop, card + 1, piece + 1);
        analyticMgr.D2DStarsSpend(place, stop, card + 1, piece + 1, balance - left, left);
        analyticMgr.AFTaroOpen(card + 1, piece + 1);
        // True for the card's last piece, such as index 4 of 5. What is sent is the number of the
        // location, not of the card.
        if (View.Pieces == piece + 1) analyticMgr.AFLocComplete(place);
    }
}
