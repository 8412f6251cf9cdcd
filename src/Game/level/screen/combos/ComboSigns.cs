using static Motion;

/// <summary>The sign of a taken card flies into its light on the combo strip, and back with the card.</summary>
public sealed class ComboSigns(LevelScene scene) : OrderPlayer(scene)
{
    const float RestSeconds = 1f;
    static readonly Vector2 perkOnCard = new(49.1f, -89.2f); // canvas units

    readonly lPoolInfoView<FlyComboSuitView> flyComboSuit = scene.Table<FlyComboSuitView>();
    readonly lPoolInfoView<FlyComboPerkView> flyComboPerk = scene.Table<FlyComboPerkView>();
    readonly lPoolInfoView<FlyComboSuitUndoView> flyComboSuitUndo = scene.Table<FlyComboSuitUndoView>();
    readonly lPoolInfoView<FlyComboPerkUndoView> flyComboPerkUndo = scene.Table<FlyComboPerkUndoView>();

    public void RunFlyComboSuit()
    {
        foreach (var sign in flyComboSuit.Backwards)
        {
            if (!IsDue(ref sign.curtmwait, sign.tmwait)) continue;
            if (!sign.init)
            {
                sign.tr = CreateSign(SuitSprite(sign.suit_type));
                (sign.from, sign.to) = (Scene.FieldToWorld(sign.field_pos), LightPlace(sign.combo_count, sign.point_count));
                sign.init = true;
            }
            var moving = Advance(ref sign.curtmmove, ref sign.tmmove, ref sign.iswait_end, out var over, out var t);
            sign.tr?.Position = new(moving ? Between(sign.from, sign.to, t, Easing.EaseInBack(t)) : sign.to, 0f);
            if (over) FieldInfo.RemoveView(sign);
        }
    }

    public void RunFlyComboSuitUndo()
    {
        foreach (var sign in flyComboSuitUndo.Backwards)
        {
            if (!IsDue(ref sign.curtmwait, sign.tmwait)) continue;
            if (!sign.init)
            {
                sign.tr = CreateSign(SuitSprite(sign.suit_type));
                (sign.from, sign.to) = (LightPlace(sign.combo_count, sign.point_count), Scene.FieldToWorld(sign.field_pos));
                sign.init = true;
            }
            var moving = Advance(ref sign.curtmmove, ref sign.tmmove, ref sign.iswait_end, out var over, out var t);
            sign.tr?.Position = new(moving ? Between(sign.from, sign.to, t, Easing.EaseOutBack(t)) : sign.to, 0f);
            Shrink(sign.tr, moving ? t : 1f);
            if (over) FieldInfo.RemoveView(sign);
        }
    }

    public void RunFlyComboPerk()
    {
        foreach (var sign in flyComboPerk.Backwards)
        {
            if (!IsDue(ref sign.curtmwait, sign.tmwait)) continue;
            if (!sign.init)
            {
                sign.tr = CreateSign(GameConsole.PerkSprite(sign.perk_type));
                sign.tr?.MakeRect();
                (sign.from, sign.to) = (sign.field_pos, Scene.PointPos(sign.combo_count, sign.point_count)); // the field gives a place on the canvas
                CDebug.Log($"perk problem: combo count={sign.combo_count}, point count={sign.point_count}");
                sign.init = true;
            }
            var moving = Advance(ref sign.curtmmove, ref sign.tmmove, ref sign.iswait_end, out var over, out var t);
            sign.tr?.Rect?.AnchoredPosition = moving ? Between(sign.from, sign.to, t, Easing.EaseInBack(t)) : sign.to;
            if (over) FieldInfo.RemoveView(sign);
        }
    }

    public void RunFlyPerkUndoView()
    {
        foreach (var sign in flyComboPerkUndo.Backwards)
        {
            if (!IsDue(ref sign.curtmwait, sign.tmwait)) continue;
            if (!sign.init)
            {
                sign.tr = CreateSign(GameConsole.PerkSprite(sign.mod_type));
                sign.tr?.MakeRect();
                sign.from = Scene.PointPos(sign.combo_count, sign.point_count);
                sign.to = Scene.FieldToCanvas(sign.field_pos.X, sign.field_pos.Y) + perkOnCard;
                sign.init = true;
            }
            var moving = Advance(ref sign.curtmmove, ref sign.tmmove, ref sign.iswait_end, out var over, out var t);
            sign.tr?.Rect?.AnchoredPosition = moving ? Between(sign.from, sign.to, t, Easing.EaseOutBack(t)) : sign.to;
            Shrink(sign.tr, moving ? t : 1f);
            if (over) FieldInfo.RemoveView(sign);
        }
    }

    /// <summary>Counts the flight and the rest after it.</summary>
    /// <returns>Whether it still flies.</returns>
    bool Advance(ref float passed, ref float seconds, ref bool rests, out bool over, out float t)
    {
        passed += DtTime;
        over = false;
        t = Progress(passed, seconds);
        if (passed < seconds) return !rests;
        if (rests) over = true;
        else (seconds, passed, rests) = (RestSeconds, 0f, true);
        return false;
    }

    Node CreateSign(string sprite)
    {
        var sign = Scene.CreateCanvasGO(App.Resources.Template("Windows/Element/GameConsole/FlyComboSuit"));
        if (wndMgr.GetSpriteCashe(sprite) is { } picture) sign.Find("Image")?.Get<Image>()?.Picture = picture;
        return sign;
    }

    static string SuitSprite(SuitType suit) => suit switch
    {
        SuitType.heart => "SuitBig_1",
        SuitType.clubs => "SuitBig_2",
        SuitType.diamonds => "SuitBig_3",
        SuitType.spades => "SuitBig_4",
        _ => "",
    };

    static void Shrink(Node? node, float t) => node?.LocalScale = new(1f - Math.Clamp(t, 0f, 1f), 1f - Math.Clamp(t, 0f, 1f), 1f);

    Vector2 LightPlace(int comboCount, int pointCount) =>
        GameConsole?.GetPointPos(comboCount, pointCount) is { } place ? new(place.X, place.Y) : default;
}
