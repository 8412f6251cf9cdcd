// The buttons of the three boosters: when they show, and what they say.
public sealed partial class GameConsole
{
    const float FadeSeconds = .15f, PopSeconds = .2f, WildHiddenBelow = 500f;

    /// <summary>One booster's button.</summary>
    public sealed class BoosterUIInfo
    {
        public required Node main_go, free_go, coins_go, tutorial_go;
        public required Group cg;
        public required Label free_text, coins_text;
        public required Image image;

        /// <summary>The button is there for the player.</summary>
        public bool is_enable;

        /// <summary>The player owns one.</summary>
        public bool is_free;
    }

    readonly Dictionary<PlayerItemType, BoosterUIInfo> boosterdic = [];
    Node[] scaled_buttons = [];
    float button_scale = 1f;
    Node wild_plus => field ??= Part("Bottom/Container/ButtonWild/Body/Plus");
    Group add_3_cg => field ??= Part<Group>("Bottom/Container/ButtonAdd3Cards");
    Group add_2_cg => field ??= Part<Group>("Bottom/Container/ButtonAdd2Cards");
    Group end_game_cg => field ??= Part<Group>("Bottom/Container/ButtonEndGame");
    Group no_card_fits => field ??= Part<Group>("Bottom/Container/NoCardFits");
    Vector3 start_wild_pos;
    bool getWild = true; // the lesson's gift is still due

    void FindBoosters()
    {
        AddBooster(PlayerItemType.wild, "Bottom/Container/ButtonWild", "Body/Image");
        AddBooster(PlayerItemType.undo, "Bottom/Container/ButtonUndo", "Image");
        AddBooster(PlayerItemType.extra, "Bottom/Container/ButtonAdd5Cards", "Image");
        scaled_buttons = [boosterdic[PlayerItemType.undo].main_go, boosterdic[PlayerItemType.extra].main_go,
            add_3_cg.Node, add_2_cg.Node, end_game_cg.Node];

        var wild = boosterdic[PlayerItemType.wild];
        (start_wild_pos, wild_image_y) = (wild.main_go.LocalPosition, wild.image.Node.LocalPosition.Y);
        (wild_body, wild_free, wild_image) = (wild_anim.Node, wild.free_go, wild.image.Node);
        wild_anim.Prepare(); // the dance keeps to the size that the template gives, not to one on the way there
        wild_marker = Part("Bottom/ContainerStatic/ButtonWildCheckObj");
    }

    void AddBooster(PlayerItemType type, string path, string image) => boosterdic[type] = new()
    {
        main_go = Part(path),
        cg = Part<Group>(path),
        free_go = Part(path + "/Free"),
        free_text = Part<Label>(path + "/Free/Text"),
        coins_go = Part(path + "/Coin"),
        coins_text = Part<Label>(path + "/Coin/Text"),
        tutorial_go = Part(path + "/FreeTutorial"),
        image = Part<Image>(path + "/" + image),
    };

    /// <summary>How the buttons stand when a level begins: the wild card lies ready, the others come when they are of use.</summary>
    public void SetBoosterBtn()
    {
        var wild = boosterdic[PlayerItemType.wild];
        wild.is_enable = Field.IsBoosterFreeTips(PlayerItemType.wild) || Field.IsWildEnabled();
        Set(wild.cg, wild.is_enable);
        wild.image.Node.LocalScale = wildImageScale;
        SetBoosterLabel(PlayerItemType.wild);
        wild.main_go.LocalPosition = IsWildToBeTaught() ? start_wild_pos - new Vector3(0f, WildHiddenBelow, 0f) : start_wild_pos;

        foreach (var type in (ReadOnlySpan<PlayerItemType>)[PlayerItemType.extra, PlayerItemType.undo])
        {
            var booster = boosterdic[type];
            booster.is_enable = booster.is_free = false;
            Set(booster.cg, show: false);
        }
        Set(end_game_cg, show: false);
        Set(add_3_cg, show: false);
        Set(add_2_cg, show: false);
        Set(no_card_fits, show: false);
        options_button.Node.Active = true;
    }

    void Set(Group button, bool show)
    {
        button.Alpha = show ? 1f : 0f;
        tweenMgr.CGAlpha(button, button.Alpha, button.Alpha, 0f, checkobj: true); // in place of a fade that still runs
        button.Node.Active = show;
        button.Interactable = true;
    }

    // On its first play the lesson itself brings the button in.
    bool IsWildToBeTaught() =>
        matchMgr.GetGameStart() is { level_info.level_start_count: 0, starteditonly: false } && Field.IsBtnTipsExists(TipsGCBtnType.booster3);

    public void SetBoosterLabels()
    {
        foreach (var type in boosterdic.Keys) SetBoosterLabel(type);
    }

    /// <summary>Says how many the player owns, or what one costs, or that it is a present.</summary>
    public void SetBoosterLabel(PlayerItemType booster)
    {
        if (!boosterdic.TryGetValue(booster, out var button)) return;
        var owned = dataMgr.GetPlayerItemCount(booster);
        if (booster == PlayerItemType.wild) wild_plus.Active = owned <= 0;

        if (!Field.IsBoosterFreeTips(booster)) ShowBadge(booster, button, owned, matchMgr.GetBoosterCost(booster));
        else if (GetBoosterTipsCost(booster) is var price && (price <= 0 || dataMgr.GetPlayerItemCount(PlayerItemType.coins) < price))
        {
            button.free_go.Active = button.coins_go.Active = false;
            button.tutorial_go.Active = true;
        }
        else ShowBadge(booster, button, owned, price);
    }

    void ShowBadge(PlayerItemType booster, BoosterUIInfo button, int owned, int price)
    {
        button.is_free = owned > 0;
        button.tutorial_go.Active = false;
        button.free_go.Active = owned > 0;
        button.coins_go.Active = owned <= 0 && booster != PlayerItemType.wild; // wild cards come from their own store
        if (owned > 0) button.free_text.Text = owned.ToString();
        else button.coins_text.Text = LocalizationUtility.GetFormatNumber(price);
    }

    int GetBoosterTipsCost(PlayerItemType booster) => booster switch
    {
        PlayerItemType.wild => dataMgr.GetConstVal(ConstType.costWildCard),
        PlayerItemType.undo => dataMgr.GetConstVal(ConstType.costUndo1),
        _ => 0,
    };

    public void EnableBooster(PlayerItemType type, bool enable)
    {
        if (!built || !boosterdic.TryGetValue(type, out var button) || button.is_enable == enable) return;
        button.is_enable = enable;
        if (enable)
        {
            SetBoosterLabel(type);
            FadeIn(button.cg);
            button.image.Node.LocalScale = type == PlayerItemType.wild ? wildImageScale : Vector3.One;
        }
        else FadeOut(button.cg);
        if (type == PlayerItemType.extra && !dataMgr.IsCoreGameplay()) EnableEnd(enable);
    }

    // Without cards in the stock the player may as well give up: the button for it stands beside the way out.
    void EnableEnd(bool enable)
    {
        if (enable)
        {
            FadeIn(end_game_cg);
            options_button.Node.Active = false;
            if (!video.IsReady || dataMgr.GetPlayerWinLevel() < Outside.ServerValue(PVServerPropertyType.addcard_rewarded_lvl_) - 1) return;
            if (Field.GetUserAdsExtraUseCount() == 0) FadeIn(add_3_cg);
            else if (Field.GetUserAdsExtraUseCount() == 1) FadeIn(add_2_cg);
            return;
        }
        FadeOut(end_game_cg);
        tweenMgr.Wait(FadeSeconds, end_game_cg, () => options_button.Node.Active = !boosterdic[PlayerItemType.extra].is_enable);
        if (add_3_cg.Node.Active) FadeOut(add_3_cg);
        if (add_2_cg.Node.Active) FadeOut(add_2_cg);
    }

    /// <summary>Says in words that the stock is empty and no card fits, and how near the end is.</summary>
    public void ShowNoCardFits(bool show, int cards_to_go)
    {
        if (show)
        {
            no_card_fits.Node.Part<Label>("Left/Count").Text = LocalizationUtility.GetFormatNumber(cards_to_go);
            FadeIn(no_card_fits);
        }
        else FadeOut(no_card_fits);
    }

    void FadeIn(Group button)
    {
        button.Node.Active = button.Interactable = true;
        button.Alpha = 0f;
        tweenMgr.CGAlpha(button, 0f, 1f, FadeSeconds, checkobj: true);
        var size = button == boosterdic[PlayerItemType.wild].cg ? 1f : button_scale;
        tweenMgr.Scale(button.Node, new(.6f * size, .6f * size, 1f), new(size, size, 1f), PopSeconds, checkobj: true).SetEase(Easing.Ease.EaseOutBack);
    }

    void FadeOut(Group button)
    {
        button.Interactable = false;
        tweenMgr.CGAlpha(button, button.Alpha, 0f, FadeSeconds, checkobj: true).OnComplete(button, () => button.Node.Active = false);
    }

    /// <summary>The button is back after its card has flown.</summary>
    public void ShowBooster(PlayerItemType booster)
    {
        if (!boosterdic.TryGetValue(booster, out var button)) return;
        button.cg.Alpha = 1f;
        button.main_go.Active = true;
        var size = booster == PlayerItemType.wild ? wildImageScale : Vector3.One;
        tweenMgr.Scale(button.image.Node, new(0f, 0f, 1f), size, PopSeconds, checkobj: true).SetEase(Easing.Ease.EaseOutBack);
    }

    // drawn for the usual window, in which the body around it is larger
    static readonly Vector3 wildImageScale = new(1f / DrawnScale, 1f / DrawnScale, 1f);
}
