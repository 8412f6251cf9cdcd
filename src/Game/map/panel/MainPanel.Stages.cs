// How far the player has come in this place.
public sealed partial class MainPanel
{
    Node next_stage => field ??= Part("Top/Container/Stages/Loc2");
    Label stage_text => field ??= Part<Label>("Top/Container/Stages/TextCount");
    Slider stage_slider => field ??= Part<Slider>("Top/Container/Stages/Slider");
    Image cur_stage_icon => field ??= Part<Image>("Top/Container/Stages/Loc1/Icon");
    Image next_stage_icon => field ??= Part<Image>("Top/Container/Stages/Loc2/Icon");

    public void OnStageInfo()
    {
        if (!IsLeaving) wndMgr.CreateWindow<Progress>(WndType.window);
    }

    public void InitStageProgress()
    {
        var (place, last) = (dataMgr.GetPlayerLoc(), dataMgr.GetLocationCount() - 1);
        next_stage.Active = place < last;
        cur_stage_icon.Picture = wndMgr.GetLocAtlas()?.Find(GetStageSpriteName(Math.Min(place, last)));
        next_stage_icon.Picture = wndMgr.GetLocAtlas()?.Find(GetStageSpriteName(Math.Min(place + 1, last)));
        dataMgr.GetStageProgressValues(out var won, out var all);
        stage_text.Text = $"{won}/{all}";
        stage_slider.Value = all > 0 ? (float)won / all : 1f;
    }

    static string GetStageSpriteName(int place) => $"Loc{place + 1:00}";
}
