// The tarot cards: stars for the next one, and the way to them.
public sealed partial class MainPanel
{
    const string OpenStars = "<color=#3CF4FF>{0}</color>", MissingStars = "<color=#B4C3D7>{0}</color>/<color=#3CF4FF>{1}</color>",
        EnoughStars = "<color=#3CF4FF>{0}/{1}</color>";

    Node star_icon => field ??= Part("TopRight/Container/CardsTarot/Star");
    Label star_text => field ??= Part<Label>("TopRight/Container/CardsTarot/TextStarCount");
    Slider star_slider => field ??= Part<Slider>("TopRight/Container/CardsTarot/Slider");
    Particles star_particles => field ??= Part<Particles>("TopRight/Container/CardsTarot/Particles");
    int star_count, star_to_complete;
    bool is_card_complete;

    public void OnStage()
    {
        if (IsLeaving) return;
        if (locMgr.FetchMissingPlace()) wndMgr.SetWndInteractable<MainPanel>(false); // a second tap must not ask again
        else locMgr.StartTaroLocation();
    }

    public void RefreshStarCount()
    {
        star_count = dataMgr.GetPlayerStarTarotDelta();
        star_to_complete = dataMgr.GetCurStagePeaceTarotStarCount();
        is_card_complete = dataMgr.IsTarotCardComplete();
        CheckLevelStar();
    }

    void CheckLevelStar()
    {
        var enough = star_count >= star_to_complete;
        star_text.Text = is_card_complete ? string.Format(OpenStars, star_count)
            : string.Format(enough ? EnoughStars : MissingStars, star_count, star_to_complete);
        star_slider.Value = is_card_complete || star_to_complete <= 0 ? 1f : (float)star_count / star_to_complete;
        Glint(star_particles, enough && !is_card_complete);
    }
}
