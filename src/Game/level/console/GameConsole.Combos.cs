// The row of lights that a run of cards fills, and the prize at its end.
public sealed partial class GameConsole
{
    const int ShortestCombo = 2, LongestCombo = 8;
    const float EffectSeconds = 2f, LightSeconds = .2f;

    static readonly Vector3 flat = new(1f, 0f, 1f), gone = new(0f, 0f, 1f);

    /// <summary>A row for combos of one length.</summary>
    public sealed class ComboUIInfo
    {
        /// <summary>The combo that it shows; -1 = none.</summary>
        public int combo_id = -1;

        /// <summary>The prize: a picture, or the star that moves. All rows share them.</summary>
        public required Image image;
        public required Animator anim;

        public required Node points_go;
        public readonly List<Image> point_arr = [], perk_arr = [];
    }

    readonly Dictionary<int, ComboUIInfo> combodic = [];

    Image combo_image => field ??= Part<Image>("Top/Container/Combo/Grid/Icon/Image");
    Animator wild_anim => field ??= Part<Animator>("Bottom/Container/ButtonWild/Body");
    Animator star_anim => field ??= Part<Animator>("Top/Container/Combo/Grid/Icon/StarAnim");
    Animator combo_anim => field ??= Part<Animator>("Top/Container/Combo/Decor");
    Node xbt_go => field ??= Part("Top/Container/Combo/Grid/Icon/Xbt");
    Label xbt_text => field ??= Part<Label>("Top/Container/Combo/Grid/Icon/Xbt/Text");

    // what is shown now
    Node? cur_combo_image_tr;
    Animator? cur_combo_image_anim;
    int last_show_comobo_point, last_show_comobo_id = -1; // sic
    bool is_row_leaving; // with its lights on

    void FindCombos()
    {
        var grid = Part("Top/Container/Combo/Grid");
        var (row, point) = (grid.Part("Grid"), grid.Part("Grid/Point (1)"));
        // the lights share the way from the first one to the prize
        var (first, way) = (point.LocalPosition, grid.Part("Icon").LocalPosition.X - point.LocalPosition.X);
        for (var count = ShortestCombo; count <= LongestCombo; count++)
        {
            var combo = new ComboUIInfo { image = combo_image, anim = star_anim, points_go = new("Grid " + count, grid) { Active = false } };
            combo.points_go.MakeRect();
            combo.points_go.SetFirst();
            for (var i = 0; i < count; i++)
            {
                var copy = point.Clone();
                copy.SetParent(combo.points_go, keepWorld: false);
                copy.LocalPosition = first with { X = first.X + way * i / count };
                combo.point_arr.Add(copy.Part<Image>("Image"));
                combo.perk_arr.Add(copy.Part<Image>("Perk"));
            }
            combodic.Add(count, combo);
        }
        row.Destroy();
        EmptyPoints();
    }

    // ---- single lights ----

    /// <param name="point_count">Counted from 1.</param>
    public void AddComboPoint(int combo_id, int combo_count, int point_count, SuitType suit)
    {
        if (PointOf(combo_id, combo_count, point_count) is not { } light) return;
        Light(light, suit, combo_count);
        // a row that is still folded away unfolds with its lights on
        if (light.Node is { ActiveInTree: true, LocalScale.Y: > .9f } lit)
            tweenMgr.Scale(lit, new(1.5f, 1.5f, 1f), Vector3.One, LightSeconds, checkobj: true).SetEase(Easing.Ease.EaseOutBack);
        if (star_anim.Node.Active) star_anim.SetTrigger("T2");
    }

    public void AddComboPerk(int combo_id, int combo_count, int point_count, CardModifier mod) =>
        SetComboPerkPoint(combo_id, combo_count, point_count, mod);

    public void SetComboPerkPoint(int combo_id, int combo_count, int point_count, CardModifier perk)
    {
        if (RowOf(combo_id, combo_count) is not { } combo) return;
        if (point_count < 1 || point_count > combo.perk_arr.Count)
            App.Log.Error($"wrong point count for console perk_arr={combo.perk_arr.Count}");
        else ShowPerk(combo.perk_arr[point_count - 1], perk);
    }

    /// <summary>Lights the first points anew, as they were before the move that was taken back.</summary>
    public void SetComboPoint(int combo_id, int combo_count, int point_count, sPoolInfo<SuitType> suit_arr, sPoolInfo<CardModifier> mod_arr)
    {
        if (RowOf(combo_id, combo_count) is not { } combo) return;
        for (var i = 0; i < point_count; i++)
        {
            const string problem = "undo problem: GameConsole->SetComboPoint point_count=";
            if (i >= combo.point_arr.Count) { App.Log.Error($"{problem}{point_count}, info.point_arr={combo.point_arr.Count}"); return; }
            if (i >= suit_arr.Count) { App.Log.Error($"{problem}{point_count}, suit_arr={suit_arr.Count}"); return; }
            Light(combo.point_arr[i], suit_arr[i], combo_count);
            if (i >= mod_arr.Count) { App.Log.Error($"{problem}{point_count}, mod_arr={mod_arr.Count}"); return; }
            ShowPerk(combo.perk_arr[i], mod_arr[i]);
        }
    }

    public void RemoveComboPoint(int combo_id, int combo_count, int point_count)
    {
        if (PointOf(combo_id, combo_count, point_count) is not { } light) return;
        SetPicture(light, EmptyLight);
        combodic[combo_count].perk_arr[point_count - 1].Node.Active = false;
    }

    ComboUIInfo? RowOf(int combo_id, int combo_count)
    {
        if (!combodic.TryGetValue(combo_count, out var combo) || combo.combo_id != combo_id) return null;
        EmptyLeavingRow();
        return combo;
    }

    Image? PointOf(int combo_id, int combo_count, int point_count)
    {
        if (RowOf(combo_id, combo_count) is not { } combo) return null;
        if (point_count >= 1 && point_count <= combo.point_arr.Count) return combo.point_arr[point_count - 1];
        App.Log.Error($"wrong point count for console combo_count={combo_count}");
        return null;
    }

    Picture? EmptyLight => wndMgr.GetStreakSprite("Streak_Any_r");

    void Light(Image light, SuitType suit, int combo_count)
    {
        var picture = wndMgr.GetStreakSprite(CardRules.IsRed(suit) ? "Streak_Red" : CardRules.IsBlack(suit) ? "Streak_Blk" : "Streak_");
        if (picture is null) App.Log.Error($"can't find combo suit sprite combo={combo_count}, suit={suit}");
        SetPicture(light, picture);
    }

    void ShowPerk(Image image, CardModifier perk)
    {
        var picture = wndMgr.GetSpriteCashe(PerkSprite(perk));
        image.Node.Active = picture is not null;
        if (picture is not null) image.Picture = picture;
    }

    public static string PerkSprite(CardModifier perk) => perk switch
    {
        CardModifier.cups => "Perk3",
        CardModifier.wands => "Perk4",
        CardModifier.sword => "Perk2",
        CardModifier.pentacles => "Perk1",
        _ => "",
    };

    // A lit one shines beyond its socket.
    static void SetPicture(Image light, Picture? picture)
    {
        light.Picture = picture;
        light.Enabled = picture is not null;
        if (picture is not null) light.Node.MakeRect().Size = picture.Size;
    }

    void EmptyPoints(bool lights = true)
    {
        foreach (var combo in combodic.Values)
        {
            if (lights)
                foreach (var light in combo.point_arr) SetPicture(light, EmptyLight);
            foreach (var perk in combo.perk_arr) perk.Node.Active = false;
        }
        if (lights) is_row_leaving = false;
    }
}
