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

    readonly Dictionary<PlayerItemType, BoosterUIInfo> boosterDic = [];
    Node[] scaledButtons = [];
    float buttonScale = 1f;
    Node WildPlus => field ??= Part("Bottom/Container/ButtonWild/Body/Plus");
    Group Add3Button => field ??= Part<Group>("Bottom/Container/ButtonAdd3Cards");
    Group Add2Button => field ??= Part<Group>("Bottom/Container/ButtonAdd2Cards");
    Group EndButton => field ??= Part<Group>("Bottom/Container/ButtonEndGame");
    Group NoCardFits => field ??= Part<Group>("Bottom/Container/NoCardFits");
    Vector3 startWildPos;
    bool getWild = true; // the lesson's gift is still due

    void FindBoosters()
    {
        AddBooster(PlayerItemType.wild, "Bottom/Container/ButtonWild", "Body/Image");
        AddBooster(PlayerItemType.undo, "Bottom/Container/ButtonUndo", "Image");
        AddBooster(PlayerItemType.extra, "Bottom/Container/ButtonAdd5Cards", "Image");
        scaledButtons = [boosterDic[PlayerItemType.undo].main_go, boosterDic[PlayerItemType.extra].main_go,
            Add3Button.Node, Add2Button.Node, EndButton.Node];

        var wild = boosterDic[PlayerItemType.wild];
        (startWildPos, wildImageY) = (wild.main_go.LocalPosition, wild.image.Node.LocalPosition.Y);
        (wildBody, wildFree, wildImage) = (WildAnim.Node, wild.free_go, wild.image.Node);
        WildAnim.Prepare(); // the dance must start from the template's sizes, not from those in the middle of a tween
        wildMarker = Part("Bottom/ContainerStatic/ButtonWildCheckObj");
    }

    void AddBooster(PlayerItemType type, string path, string image) => boosterDic[type] = new()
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

    /// <summary>The buttons at the start of a level: the wild card is there, the others come when they are of use.</summary>
    public void SetBoosterBtn()
    {
        var wild = boosterDic[PlayerItemType.wild];
        wild.is_enable = Field.IsBoosterFreeTips(PlayerItemType.wild) || Field.IsWildEnabled();
        Set(wild.cg, wild.is_enable);
        wild.image.Node.LocalScale = wildImageScale;
        SetBoosterLabel(PlayerItemType.wild);
        wild.main_go.LocalPosition = IsWildToBeTaught() ? startWildPos - new Vector3(0f, WildHiddenBelow, 0f) : startWildPos;

        foreach (var type in (ReadOnlySpan<PlayerItemType>)[PlayerItemType.extra, PlayerItemType.undo])
        {
            var booster = boosterDic[type];
            booster.is_enable = booster.is_free = false;
            Set(booster.cg, show: false);
        }
        Set(EndButton, show: false);
        Set(Add3Button, show: false);
        Set(Add2Button, show: false);
        Set(NoCardFits, show: false);
        OptionsButton.Node.Active = true;
    }

    void Set(Group button, bool show)
    {
        button.Alpha = show ? 1f : 0f;
        tweenMgr.CGAlpha(button, button.Alpha, button.Alpha, 0f, checkObj: true); // in place of a fade that still runs
        button.Node.Active = show;
        button.Interactable = true;
    }

    // On its first play the lesson itself brings the button in.
    bool IsWildToBeTaught() =>
        matchMgr.GetGameStart() is { level_info.level_start_count: 0, starteditonly: false } && Field.IsBtnTipsExists(TipsGCBtnType.booster3);

    public void SetBoosterLabels()
    {
        foreach (var type in boosterDic.Keys) SetBoosterLabel(type);
    }

    /// <summary>Shows how many the player owns, or what one costs, or that it is free.</summary>
    public void SetBoosterLabel(PlayerItemType booster)
    {
        if (!boosterDic.TryGetValue(booster, out var button)) return;
        var owned = dataMgr.GetPlayerItemCount(booster);
        if (booster == PlayerItemType.wild) WildPlus.Active = owned <= 0;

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
        if (!built || !boosterDic.TryGetValue(type, out var button) || button.is_enable == enable) return;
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

    // With an empty stock the player may want to give up: the button for it appears beside those that bring more cards.
    void EnableEnd(bool enable)
    {
        if (enable)
        {
            FadeIn(EndButton);
            OptionsButton.Node.Active = false;
            if (!video.IsReady || dataMgr.GetPlayerWinLevel() < Outside.ServerValue(PVServerPropertyType.addcard_rewarded_lvl_) - 1) return;
            if (Field.GetUserAdsExtraUseCount() == 0) FadeIn(Add3Button);
            else if (Field.GetUserAdsExtraUseCount() == 1) FadeIn(Add2Button);
            return;
        }
        FadeOut(EndButton);
        tweenMgr.Wait(FadeSeconds, EndButton, () => OptionsButton.Node.Active = !boosterDic[PlayerItemType.extra].is_enable);
        if (Add3Button.Node.Active) FadeOut(Add3Button);
        if (Add2Button.Node.Active) FadeOut(Add2Button);
    }

    /// <summary>Says in words that the stock is empty and no card fits, and how near the end is.</summary>
    public void ShowNoCardFits(bool show, int cardsToGo)
    {
        if (show)
        {
            NoCardFits.Node.Part<Label>("Left/Count").Text = LocalizationUtility.GetFormatNumber(cardsToGo);
            FadeIn(NoCardFits);
        }
        else FadeOut(NoCardFits);
    }

    void FadeIn(Group button)
    {
        button.Node.Active = button.Interactable = true;
        button.Alpha = 0f;
        tweenMgr.CGAlpha(button, 0f, 1f, FadeSeconds, checkObj: true);
        var size = button == boosterDic[PlayerItemType.wild].cg ? 1f : buttonScale;
        tweenMgr.Scale(button.Node, new(.6f * size, .6f * size, 1f), new(size, size, 1f), PopSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
    }

    void FadeOut(Group button)
    {
        button.Interactable = false;
        tweenMgr.CGAlpha(button, button.Alpha, 0f, FadeSeconds, checkObj: true).OnComplete(button, () => button.Node.Active = false);
    }

    /// <summary>The button is back after its card has flown.</summary>
    public void ShowBooster(PlayerItemType booster)
    {
        if (!boosterDic.TryGetValue(booster, out var button)) return;
        button.cg.Alpha = 1f;
        button.main_go.Active = true;
        var size = booster == PlayerItemType.wild ? wildImageScale : Vector3.One;
        tweenMgr.Scale(button.image.Node, new(0f, 0f, 1f), size, PopSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
    }

    // undoes the scale that its parent has in the usual window, for which the picture is drawn
    static readonly Vector3 wildImageScale = new(1f / DrawnScale, 1f / DrawnScale, 1f);
}
