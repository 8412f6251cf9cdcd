// The row of lights that a run of cards fills, and the prize at its end.
public sealed partial class GameConsole
{
    /// <summary>
    /// FindCombos builds a row for each length from 2 to 8. A combo of another length has no row,
    /// so RowOf returns null for it and its lights are skipped without an error.
    /// </summary>
    const int ShortestCombo = 2, LongestCombo = 8;
    const float EffectSeconds = 2f, LightSeconds = .2f;

    /// <summary>
    /// Flat keeps the width and takes away the height, so a light folds like a blind; gone shrinks
    /// to a point. AddComboPoint reads the Y scale to tell a folded light from an open one.
    /// </summary>
    static readonly Vector3 flat = new(1f, 0f, 1f), gone = new(0f, 0f, 1f);

    /// <summary>A row for combos of one length.</summary>
    public sealed class ComboUIInfo
    {
        /// <summary>The combo that it shows; -1 = none.</summary>
        public int combo_id = -1;

        /// <summary>The prize: a picture, or the star that moves. All rows share them.</summary>
        public required Image image;
        public required Animator anim;

        /// <summary>
        /// Parent of this row's lights. SetCombo and ShowCombo switch on the row they show and
        /// switch off the others, so a new way of showing a row must do the same.
        /// </summary>
        public required Node points_go;
        /// <summary>
        /// Parallel lists, filled together: point number n has its light and its perk at index n -
        /// 1 of both. RemoveComboPoint checks the number against one list and then indexes the
        /// other.
        /// </summary>
        public readonly List<Image> point_arr = [], perk_arr = [];
    }

    /// <summary>
    /// Keyed by the length of the row, not by the id of the combo; the id is in combo_id and
    /// changes while the row stays.
    /// </summary>
    readonly Dictionary<int, ComboUIInfo> comboDic = [];

    Image ComboImage => field ??= Part<Image>("Top/Container/Combo/Grid/Icon/Image");
    Animator WildAnim => field ??= Part<Animator>("Bottom/Container/ButtonWild/Body");
    Animator StarAnim => field ??= Part<Animator>("Top/Container/Combo/Grid/Icon/StarAnim");
    Animator ComboAnim => field ??= Part<Animator>("Top/Container/Combo/Decor");
    Node BetMark => field ??= Part("Top/Container/Combo/Grid/Icon/Xbt");
    Label BetText => field ??= Part<Label>("Top/Container/Combo/Grid/Icon/Xbt/Text");

    // what is shown now
    Node? curComboImageTr;
    /// <summary>
    /// Null while the prize is a plain picture, hence the null-conditional trigger calls.
    /// </summary>
    Animator? curComboImageAnim;
    /// <summary>
    /// The first is the length of the shown row, used as a key into comboDic by
    /// SetComboNormalScale. The second is what SetNextCombo compares to tell a new combo from the
    /// one already shown.
    /// </summary>
    int lastShowComboPoint, lastShowComboId = -1;
    bool isRowLeaving; // with its lights on

    /// <summary>
    /// Runs once, at the first Init: it uses up the template row that the scene brings, so a second
    /// run would find nothing to clone.
    /// </summary>
    void FindCombos()
    {
        var grid = Part("Top/Container/Combo/Grid");
        var (row, point) = (grid.Part("Grid"), grid.Part("Grid/Point (1)"));
        // the lights share the room from the first one to the prize
        var (first, way) = (point.LocalPosition, grid.Part("Icon").LocalPosition.X - point.LocalPosition.X);
        for (var count = ShortestCombo; count <= LongestCombo; count++)
        {
            var combo = new ComboUIInfo { image = ComboImage, anim = StarAnim, points_go = new("Grid " + count, grid) { Active = false } };
            combo.points_go.MakeRect();
            combo.points_go.SetFirst();
            for (var i = 0; i < count; i++)
            {
                var copy = point.Clone();
                copy.SetParent(combo.points_go, keepWorld: false);
                // Steps of way / count from the first light, with the prize one step after the
                // last. With 4 lights and a way of 200 they stand at 0, 50, 100 and 150 from the
                // first, and the prize at 200.
                copy.LocalPosition = first with { X = first.X + way * i / count };
                combo.point_arr.Add(copy.Part<Image>("Image"));
                combo.perk_arr.Add(copy.Part<Image>("Perk"));
            }
            comboDic.Add(count, combo);
        }
        // Only after the loop, because every light of every row is cloned from a point inside this
        // template.
        row.Destroy();
        EmptyPoints();
    }

    // ---- single lights ----

    /// <param name="pointCount">Counted from 1.</param>
    public void AddComboPoint(int comboId, int comboCount, int pointCount, SuitType suit)
    {
        // Null for a combo that is no longer in its row or for a number out of range. PointOf also
        // puts out a leaving row first, so the new light is not wiped afterwards.
        if (PointOf(comboId, comboCount, pointCount) is not { } light) return;
        Light(light, suit, comboCount);
        // a row that is still folded away unfolds with its lights on
        if (light.Node is { ActiveInTree: true, LocalScale.Y: > .9f } lit)
            tweenMgr.Scale(lit, new(1.5f, 1.5f, 1f), Vector3.One, LightSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
        if (StarAnim.Node.Active) StarAnim.SetTrigger("T2");
    }

    public void AddComboPerk(int comboId, int comboCount, int pointCount, CardModifier mod) =>
        SetComboPerkPoint(comboId, comboCount, pointCount, mod);

    public void SetComboPerkPoint(int comboId, int comboCount, int pointCount, CardModifier perk)
    {
        if (RowOf(comboId, comboCount) is not { } combo) return;
        if (pointCount < 1 || pointCount > combo.perk_arr.Count)
            App.Log.Error($"wrong point count for console perk_arr={combo.perk_arr.Count}");
        else ShowPerk(combo.perk_arr[pointCount - 1], perk);
    }

    /// <summary>Lights the first points again, as they were before the move that was taken back.</summary>
    public void SetComboPoint(int comboId, int comboCount, int pointCount, sPoolInfo<SuitType> suitArr, sPoolInfo<CardModifier> modArr)
    {
        if (RowOf(comboId, comboCount) is not { } combo) return;
        // Lights beyond pointCount stay as they are. A list that is too short stops the loop
        // midway: with pointCount 3 and only 2 modifiers, the third light is lit, then the error
        // is logged and its perk is left unchanged.
        for (var i = 0; i < pointCount; i++)
        {
            const string problem = "undo problem: GameConsole->SetComboPoint point_count=";
            if (i >= combo.point_arr.Count) { App.Log.Error($"{problem}{pointCount}, info.point_arr={combo.point_arr.Count}"); return; }
            if (i >= suitArr.Count) { App.Log.Error($"{problem}{pointCount}, suit_arr={suitArr.Count}"); return; }
            Light(combo.point_arr[i], suitArr[i], comboCount);
            if (i >= modArr.Count) { App.Log.Error($"{problem}{pointCount}, mod_arr={modArr.Count}"); return; }
            ShowPerk(combo.perk_arr[i], modArr[i]);
        }
    }

    public void RemoveComboPoint(int comboId, int comboCount, int pointCount)
    {
        if (PointOf(comboId, comboCount, pointCount) is not { } light) return;
        SetPicture(light, EmptyLight);
        // Needs no check of its own: PointOf has already proved that the row exists and that the
        // number fits.
        comboDic[comboCount].perk_arr[pointCount - 1].Node.Active = false;
    }

    ComboUIInfo? RowOf(int comboId, int comboCount)
    {
        // The id must match as well as the length, so a call that comes late for a replaced combo
        // changes nothing.
        if (!comboDic.TryGetValue(comboCount, out var combo) || combo.combo_id != comboId) return null;
        // After the check, so that a late call cannot put out the row that is still folding away,
        // and before the caller lights anything, since this clears the lights of all rows.
        EmptyLeavingRow();
        return combo;
    }

    Image? PointOf(int comboId, int comboCount, int pointCount)
    {
        if (RowOf(comboId, comboCount) is not { } combo) return null;
        if (pointCount >= 1 && pointCount <= combo.point_arr.Count) return combo.point_arr[pointCount - 1];
        App.Log.Error($"wrong point count for console combo_count={comboCount}");
        return null;
    }

    Picture? EmptyLight => wndMgr.GetStreakSprite("Streak_Any_r");

    void Light(Image light, SuitType suit, int comboCount)
    {
        // A suit that is neither red nor black takes the third picture. A missing picture is
        // logged, and SetPicture then switches the light off.
        var picture = wndMgr.GetStreakSprite(CardRules.IsRed(suit) ? "Streak_Red" : CardRules.IsBlack(suit) ? "Streak_Blk" : "Streak_");
        if (picture is null) App.Log.Error($"can't find combo suit sprite combo={comboCount}, suit={suit}");
        SetPicture(light, picture);
    }

    void ShowPerk(Image image, CardModifier perk)
    {
        // Without a picture the perk is hidden; the image keeps its former picture until the next
        // perk replaces it.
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
        // The size is set again at each change because the pictures differ in size; otherwise a
        // light would keep the measure of its former picture.
        if (picture is not null) light.Node.MakeRect().Size = picture.Size;
    }

    /// <summary>
    /// Goes through all rows, since a hidden row keeps its lights and would show them when its
    /// length comes up again. With lights false only the perks go, which lets ShowNextCombo fold
    /// the full row while it still shines.
    /// </summary>
    void EmptyPoints(bool lights = true)
    {
        foreach (var combo in comboDic.Values)
        {
            if (lights)
                foreach (var light in combo.point_arr) SetPicture(light, EmptyLight);
            foreach (var perk in combo.perk_arr) perk.Node.Active = false;
        }
        if (lights) isRowLeaving = false;
    }
}
