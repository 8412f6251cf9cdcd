// The tarot cards: stars for the next one, and the way to them.
public sealed partial class MainPanel
{
    /// <summary>
    /// {0} is what the player has and {1} what the card needs. With 3 of 5 stars MissingStars gives
    /// 3/5 in two colours; OpenStars has no second number, as a complete card needs nothing more.
    /// </summary>
    const string OpenStars = "<color=#3CF4FF>{0}</color>", MissingStars = "<color=#B4C3D7>{0}</color>/<color=#3CF4FF>{1}</color>",
        EnoughStars = "<color=#3CF4FF>{0}/{1}</color>";

    Node StarIcon => field ??= Part("TopRight/Container/CardsTarot/Star");
    Label StarText => field ??= Part<Label>("TopRight/Container/CardsTarot/TextStarCount");
    Slider StarSlider => field ??= Part<Slider>("TopRight/Container/CardsTarot/Slider");
    Particles StarParticles => field ??= Part<Particles>("TopRight/Container/CardsTarot/Particles");
    /// <summary>
    /// Copies taken by RefreshStarCount. CheckLevelStar draws from them alone, so a change in the
    /// player's data is not seen until the next refresh.
    /// </summary>
    int starCount, starToComplete;
    bool isCardComplete;

    public void OnStage()
    {
        if (IsLeaving) return;
        // When a missing place is being fetched, the workshop is not started by this tap.
        if (locMgr.FetchMissingPlace()) wndMgr.SetWndInteractable<MainPanel>(false); // a second tap must not ask again
        else locMgr.StartTaroLocation();
    }

    public void RefreshStarCount()
    {
        starCount = dataMgr.GetPlayerStarTarotDelta();
        starToComplete = dataMgr.GetCurStagePeaceTarotStarCount();
        isCardComplete = dataMgr.IsTarotCardComplete();
        CheckLevelStar();
    }

    void CheckLevelStar()
    {
        var enough = starCount >= starToComplete;
        var count = LocalizationUtility.GetFormatNumber(starCount);
        StarText.Text = isCardComplete ? string.Format(OpenStars, count) : string.Format(enough ? EnoughStars : MissingStars, count, starToComplete);
        // A complete card, or a need of 0, fills the bar and avoids dividing by zero. Otherwise 3
        // of 5 stars give .6; without the cast, integer division would give 0.
        StarSlider.Value = isCardComplete || starToComplete <= 0 ? 1f : (float)starCount / starToComplete;
        Glint(StarParticles, enough && !isCardComplete);
    }
}
