// How far the player has come in this place.
public sealed partial class MainPanel
{
    Node NextStage => field ??= Part("Top/Container/Stages/Loc2");
    Label StageText => field ??= Part<Label>("Top/Container/Stages/TextCount");
    Slider StageSlider => field ??= Part<Slider>("Top/Container/Stages/Slider");
    Image StageIcon => field ??= Part<Image>("Top/Container/Stages/Loc1/Icon");
    Image NextStageIcon => field ??= Part<Image>("Top/Container/Stages/Loc2/Icon");

    public void OnStageInfo()
    {
        if (!IsLeaving) wndMgr.CreateWindow<Progress>(WndType.window);
    }

    public void InitStageProgress()
    {
        var (place, last) = (dataMgr.GetPlayerLoc(), dataMgr.GetLocationCount() - 1);
        NextStage.Active = place < last;
        StageIcon.Picture = wndMgr.GetLocAtlas()?.Find(GetStageSpriteName(Math.Min(place, last)));
        NextStageIcon.Picture = wndMgr.GetLocAtlas()?.Find(GetStageSpriteName(Math.Min(place + 1, last)));
        dataMgr.GetStageProgressValues(out var won, out var all);
        StageText.Text = $"{won}/{all}";
        StageSlider.Value = all > 0 ? (float)won / all : 1f;
    }

    static string GetStageSpriteName(int place) => $"Loc{place + 1:00}";
}
