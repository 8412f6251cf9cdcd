// What the player owns and how far he has come: coins, stars for the next tarot card, levels of the place.
public sealed partial class MainPanel
{
    const string OpenStars = "<color=#3CF4FF>{0}</color>", MissingStars = "<color=#B4C3D7>{0}</color>/<color=#3CF4FF>{1}</color>",
        EnoughStars = "<color=#3CF4FF>{0}/{1}</color>";

    /// <summary>
    /// These parts are looked up by path on first use and then kept. A part that is moved or
    /// renamed in the template needs its path changed here too.
    /// </summary>
    Node coin_tr => field ??= Part("Top/Container/Panel/Body/Coin");
    Node coin_icon => field ??= Part("Top/Container/Panel/Body/Coin/Image");
    Node star_icon => field ??= Part("TopRight/Container/CardsTarot/Star");
    Node btn_play => field ??= Part("Bottom/Container/ButtonPlay");
    Node next_stage => field ??= Part("Top/Container/Stages/Loc2");
    Label coins_text => field ??= Part<Label>("Top/Container/Panel/Body/Coin/Text");
    Label star_text => field ??= Part<Label>("TopRight/Container/CardsTarot/TextStarCount");
    Label stage_text => field ??= Part<Label>("Top/Container/Stages/TextCount");
    Label level_text => field ??= Part<Label>("Bottom/Container/ButtonPlay/Number/Text");
    Slider star_slider => field ??= Part<Slider>("TopRight/Container/CardsTarot/Slider");
    Slider stage_slider => field ??= Part<Slider>("Top/Container/Stages/Slider");
    Image cur_stage_icon => field ??= Part<Image>("Top/Container/Stages/Loc1/Icon");
    Image next_stage_icon => field ??= Part<Image>("Top/Container/Stages/Loc2/Icon");
    Particles star_particles => field ??= Part<Particles>("TopRight/Container/CardsTarot/Particles");

    /// <summary>
    /// The last values read by RefreshStarCount; CheckLevelStar uses them without asking dataMgr
    /// again.
    /// </summary>
    int star_count, star_to_complete;
    bool is_card_complete;

    /// <summary>The number of the level that comes next.</summary>
    public void SetPlayerLevelText() => level_text.Text = $"{dataMgr.GetPlayerWinLevel() + 1}";

    /// <summary>While coins fly or are counted up, the counter is theirs.</summary>
    void CheckCoinsCount()
    {
        if (_coins.IsEmpty && !waitshowres && !is_counting) coins_text.Text = LocalizationUtility.GetFormatNumber(dataMgr.GetPlayerItemCount(PlayerItemType.coins));
    }

    /// <summary>
    /// Reads all three values before drawing, so that text, bar and particles agree with one
    /// another.
    /// </summary>
    public void RefreshStarCount()
    {
        star_count = dataMgr.GetPlayerStarTarotDelta();
        star_to_complete = dataMgr.GetCurStagePeaceTarotStarCount();
        is_card_complete = dataMgr.IsTarotCardComplete();
        CheckLevelStar();
    }

    void CheckLevelStar()
    {
        // Having exactly the needed number is enough: 5 of 5 takes the EnoughStars colours and
        // lets the particles play, while 4 of 5 does neither.
        var enough = star_count >= star_to_complete;
        star_text.Text = is_card_complete ? string.Format(OpenStars, star_count)
            : string.Format(enough ? EnoughStars : MissingStars, star_count, star_to_complete);
        // The tests for a complete card and for a need of 0 come before the division. The cast
        // keeps the fraction: 4 of 5 fills .8 of the bar.
        star_slider.Value = is_card_complete || star_to_complete <= 0 ? 1f : (float)star_count / star_to_complete;
        Glint(star_particles, enough && !is_card_complete);
    }

    public void InitStageProgress()
    {
        // Places count from 0, so with 5 places the last is 4. At place 4 the next stage is
        // hidden, and a place beyond the last is held to it, so that no sprite is asked for that
        // the count doesn't cover.
        var (place, last) = (dataMgr.GetPlayerLoc(), dataMgr.GetLocationCount() - 1);
        next_stage.Active = place < last;
        cur_stage_icon.Picture = wndMgr.GetLocAtlas()?.Find(GetStageSpriteName(Math.Min(place, last)));
        next_stage_icon.Picture = wndMgr.GetLocAtlas()?.Find(GetStageSpriteName(Math.Min(place + 1, last)));
        dataMgr.GetStageProgressValues(out var won, out var all);
        stage_text.Text = $"{won}/{all}";
        // 3 of 12 levels fill a quarter of the bar. A stage without levels counts as full, which
        // also keeps the division from a zero.
        stage_slider.Value = all > 0 ? (float)won / all : 1f;
    }

    /// <summary>
    /// Turns a place counted from 0 into a sprite name counted from 1 with at least two digits:
    /// place 0 gives Loc01, place 11 gives Loc12.
    /// </summary>
    static string GetStageSpriteName(int place) => $"Loc{place + 1:00}";

    static void Glint(Particles particles, bool on)
    {
        // Particles that are already alive are left to run, since a refresh would otherwise start
        // them over. Switching off goes on to Stop whether or not they are alive.
        if (on == particles.IsAlive && on) return;
        if (on) particles.Play();
        else particles.Stop();
    }
}
