// How the panel's bars leave at the end of a level and come back with the next.
public sealed partial class GameConsole
{
    const float HighlightSeconds = .15f, HideCoinsSeconds = .25f;
    static readonly Vector2 chestGridPlace = new(-55f, -4.33f);

    bool pt_slider_started;
    uint twen_alpha_ui_id, tween_gc_alpha_id; // sic

    public void MoveToEndBefoLevelComplete() // sic
    {
        Leave(top_combo_pt);
        Leave(options_main_pt);
        Leave(bottom_main_pt);
    }

    public void MoveToEndTop()
    {
        Leave(top_coin_pt);
        Leave(top_chest_pt);
    }

    static void Leave(PanelTween bar)
    {
        bar.MoveEndCurrent();
        bar.Block();
    }

    /// <summary>The result is about to open: the chest stays in view for it, and the coins can't be tapped any more.</summary>
    public void PrepareLevelComplete()
    {
        top_chest_pt.MoveStartCurrent();
        top_chest_pt.Block();
        twen_alpha_ui_id = tweenMgr.UIAlpha(pt_coin_img, pt_coin_img.Alpha, 0f, HighlightSeconds, checkobj: true).id;
        pt_slider_started = true;
        pt_coin_cg.Interactable = false;
    }

    public void StrtHideCoins() => // sic
        tween_gc_alpha_id = tweenMgr.CGAlpha(pt_coin_cg, 1f, 0f, HideCoinsSeconds, checkobj: true).id;

    public void MoveEndCoinsPanelTween()
    {
        top_coin_pt.MoveEndCurrent();
        MoveEndPlayerCoinsText();
    }

    public void MoveEndChestPanelTween()
    {
        top_chest_pt.MoveEndCurrent();
        MoveEndPlayerCoinsText();
    }

    public void MoveBottomContainerToEnd() => bottom_main_pt.MoveEndCurrent();

    /// <summary>All bars wait outside for the next level.</summary>
    public void UnBlockPanelTweenTop()
    {
        if (!built) return; // the template has them so
        foreach (var bar in (ReadOnlySpan<PanelTween>)[top_coin_pt, top_chest_pt, top_combo_pt, bottom_main_pt, options_main_pt])
        {
            bar.KillTween();
            bar.UnBlock();
            bar.SetEnd();
        }
        if (pt_slider_started) tweenMgr.Kill(twen_alpha_ui_id);
        if (tween_gc_alpha_id != 0) tweenMgr.Kill(tween_gc_alpha_id);
        (pt_slider_started, twen_alpha_ui_id, tween_gc_alpha_id) = (false, 0, 0);
        pt_coin_img.Alpha = 1f;
        pt_chest_grid.AnchoredPosition = chestGridPlace;
        (pt_coin_cg.Interactable, pt_coin_cg.Alpha) = (true, 1f);
    }

    /// <summary>Only the sides give way to a notch: the panel keeps the full height.</summary>
    public override void ApplySafeArea(Area safe_rec)
    {
        last_safe_area = safe_rec;
        if (!HasBody || Body.Rect is not { } rect) return;
        float width = App.Screen.Width;
        rect.AnchorMin = new(safe_rec.X / width, 0f);
        rect.AnchorMax = new(safe_rec.Right / width, 1f);
    }
}
