// How the panel's bars leave at the end of a level and come back with the next.
public sealed partial class GameConsole
{
    const float HighlightSeconds = .15f, HideCoinsSeconds = .25f;
    static readonly Vector2 chestGridPlace = new(-55f, -4.33f);

    uint highlightFade, coinsFade; // 0 while none runs

    public void MoveToEndBefoLevelComplete() // sic
    {
        Leave(TopComboPt);
        Leave(OptionsMainPt);
        Leave(BottomMainPt);
    }

    public void MoveToEndTop()
    {
        Leave(TopCoinPt);
        Leave(TopChestPt);
    }

    static void Leave(PanelTween bar)
    {
        bar.MoveEndCurrent();
        bar.Block();
    }

    /// <summary>The result is about to open: the chest stays in view for it, and the coins can't be tapped any more.</summary>
    public void PrepareLevelComplete()
    {
        TopChestPt.MoveStartCurrent();
        TopChestPt.Block();
        highlightFade = tweenMgr.UIAlpha(PtCoinImg, PtCoinImg.Alpha, 0f, HighlightSeconds, checkObj: true).id;
        PtCoinCg.Interactable = false;
    }

    public void StrtHideCoins() => // sic
        coinsFade = tweenMgr.CGAlpha(PtCoinCg, 1f, 0f, HideCoinsSeconds, checkObj: true).id;

    public void MoveEndCoinsPanelTween()
    {
        TopCoinPt.MoveEndCurrent();
        MoveEndPlayerCoinsText();
    }

    public void MoveEndChestPanelTween()
    {
        TopChestPt.MoveEndCurrent();
        MoveEndPlayerCoinsText();
    }

    public void MoveBottomContainerToEnd() => BottomMainPt.MoveEndCurrent();

    /// <summary>All bars wait outside for the next level.</summary>
    public void UnBlockPanelTweenTop()
    {
        if (!built) return; // they already stand there in the template
        foreach (var bar in (ReadOnlySpan<PanelTween>)[TopCoinPt, TopChestPt, TopComboPt, BottomMainPt, OptionsMainPt])
        {
            bar.KillTween();
            bar.UnBlock();
            bar.SetEnd();
        }
        if (highlightFade != 0) tweenMgr.Kill(highlightFade);
        if (coinsFade != 0) tweenMgr.Kill(coinsFade);
        highlightFade = coinsFade = 0;
        PtCoinImg.Alpha = 1f;
        PtChestGrid.AnchoredPosition = chestGridPlace;
        (PtCoinCg.Interactable, PtCoinCg.Alpha) = (true, 1f);
    }

    /// <summary>Only the sides give way to a notch: the panel keeps the full height.</summary>
    public override void ApplySafeArea(Area safeRec)
    {
        lastSafeArea = safeRec;
        if (!HasBody || Body.Rect is not { } rect) return;
        float width = App.Screen.Width;
        rect.AnchorMin = new(safeRec.X / width, 0f);
        rect.AnchorMax = new(safeRec.Right / width, 1f);
    }
}
