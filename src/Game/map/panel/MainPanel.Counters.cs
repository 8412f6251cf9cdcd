// What the player owns and how far he has come: coins, stars for the next tarot card, levels of the place.
public sealed partial class MainPanel
{
    const string OpenStars = "<color=#3CF4FF>{0}</color>", MissingStars = "<color=#B4C3D7>{0}</color>/<color=#3CF4FF>{1}</color>",
        EnoughStars = "<color=#3CF4FF>{0}/{1}</color>";

    Node coin_tr = null!, coin_icon = null!, star_icon = null!, btn_play = null!, next_stage = null!;
    Label coins_text = null!, star_text = null!, stage_text = null!, level_text = null!;
    Slider star_slider = null!, stage_slider = null!;
    Image cur_stage_icon = null!, next_stage_icon = null!;
    Particles star_particles = null!;

    int star_count, star_to_complete;
    bool is_card_complete;

    void FindCounters()
    {
        coin_tr = Part("Top/Container/Panel/Body/Coin");
        coin_icon = Part("Top/Container/Panel/Body/Coin/Image");
        coins_text = Part<Label>("Top/Container/Panel/Body/Coin/Text");
        star_icon = Part("TopRight/Container/CardsTarot/Star");
        star_text = Part<Label>("TopRight/Container/CardsTarot/TextStarCount");
        star_slider = Part<Slider>("TopRight/Container/CardsTarot/Slider");
        star_particles = Part<Particles>("TopRight/Container/CardsTarot/Particles");
        cur_stage_icon = Part<Image>("Top/Container/Stages/Loc1/Icon");
        next_stage_icon = Part<Image>("Top/Container/Stages/Loc2/Icon");
        next_stage = Part("Top/Container/Stages/Loc2");
        stage_slider = Part<Slider>("Top/Container/Stages/Slider");
        stage_text = Part<Label>("Top/Container/Stages/TextCount");
        btn_play = Part("Bottom/Container/ButtonPlay");
        level_text = Part<Label>("Bottom/Container/ButtonPlay/Number/Text");
    }

    /// <summary>The number of the level that comes next.</summary>
    public void SetPlayerLevelText() => level_text.Text = $"{dataMgr.GetPlayerWinLevel() + 1}";

    /// <summary>While coins fly or are counted up, the counter is theirs.</summary>
    void CheckCoinsCount()
    {
        if (_coins.IsEmpty && !waitshowres && !is_counting) coins_text.Text = LocalizationUtility.GetFormatNumber(dataMgr.GetPlayerItemCount(PlayerItemType.coins));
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

    static void Glint(Particles particles, bool on)
    {
        if (on == particles.IsAlive && on) return;
        if (on) particles.Play();
        else particles.Stop();
    }
}
