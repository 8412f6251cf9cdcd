/*
 * Flies signs between a taken card and the combo strip, with one table each for suits and perks,
 * there and back. Every run waits out a record's delay, lets Start build the node and fix both
 * ends of the way, moves it by what Fly returns, and leaves the end to RestAndGo. The progress is
 * kept in the record itself, and curtmmove and tmmove serve first the flight and then the rest.
 * Suits move in world space and perks on the canvas, so both ends given to Start must be in the
 * space in which that run sets the position.
 */
using static Motion;

/// <summary>The sign of a taken card flies into its light on the combo strip, and back with the card.</summary>
public sealed class ComboSigns(LevelScene scene) : OrderPlayer(scene)
{
    const float RestSeconds = 1f;
    /// <summary>
    /// Added to the canvas place of a card: a card at (100, 200) gives the sign the goal (149.1,
    /// 110.8).
    /// </summary>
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
            // Both ends are worked out once, at the start; a sign doesn't follow a light that
            // moves later.
            if (!sign.init) Start(sign, SuitSprite(sign.suit_type), Scene.FieldToWorld(sign.field_pos), LightPlace(sign));
            sign.tr?.Position = new(Fly(sign), 0f);
            RestAndGo(sign);
        }
    }

    public void RunFlyComboSuitUndo()
    {
        foreach (var sign in flyComboSuitUndo.Backwards)
        {
            if (!IsDue(ref sign.curtmwait, sign.tmwait)) continue;
            if (!sign.init) Start(sign, SuitSprite(sign.suit_type), LightPlace(sign), Scene.FieldToWorld(sign.field_pos));
            sign.tr?.Position = new(Fly(sign, isBack: true), 0f);
            RestAndGo(sign);
        }
    }

    public void RunFlyComboPerk()
    {
        foreach (var sign in flyComboPerk.Backwards)
        {
            if (!IsDue(ref sign.curtmwait, sign.tmwait)) continue;
            if (!sign.init)
            {
                Start(sign, GameConsole.PerkSprite(sign.perk_type), sign.field_pos, LightOnCanvas(sign)); // the field gives a place on the canvas
                CDebug.Log($"perk problem: combo count={sign.combo_count}, point count={sign.point_count}");
            }
            sign.tr?.MakeRect().AnchoredPosition = Fly(sign);
            RestAndGo(sign);
        }
    }

    public void RunFlyPerkUndoView()
    {
        foreach (var sign in flyComboPerkUndo.Backwards)
        {
            if (!IsDue(ref sign.curtmwait, sign.tmwait)) continue;
            // Here field_pos is a place on the field and must be converted, while RunFlyComboPerk
            // gets one that is already on the canvas.
            if (!sign.init) Start(sign, GameConsole.PerkSprite(sign.mod_type), LightOnCanvas(sign), Scene.FieldToCanvas(sign.field_pos.X, sign.field_pos.Y) + perkOnCard);
            sign.tr?.MakeRect().AnchoredPosition = Fly(sign, isBack: true);
            RestAndGo(sign);
        }
    }

    void Start(ComboSignView sign, string sprite, Vector2 from, Vector2 to)
    {
        var tr = Scene.CreateCanvasGO(App.Resources.Template("Windows/Element/GameConsole/FlyComboSuit"));
        // Suits and perks share one template. If the sprite isn't found, the template's own
        // picture stays.
        if (wndMgr.GetSpriteCashe(sprite) is { } picture) tr.Find("Image")?.Get<Image>()?.Picture = picture;
        (sign.tr, sign.from, sign.to, sign.init) = (tr, from, to, true);
    }

    /// <returns>Where the sign is now. On its way back it shrinks.</returns>
    Vector2 Fly(ComboSignView sign, bool isBack = false)
    {
        sign.curtmmove += DtTime;
        // During the rest curtmmove starts again from 0. Without the check of iswait_end the sign
        // would jump back and fly a second time.
        var isFlying = !sign.iswait_end && sign.curtmmove < sign.tmmove;
        var t = isFlying ? Progress(sign.curtmmove, sign.tmmove) : 1f;
        // At a quarter of the way back the scale is .75, and on arrival 0, so a returning sign
        // can't be seen while it rests.
        if (isBack) sign.tr?.LocalScale = new(1f - t, 1f - t, 1f);
        return isFlying ? Between(sign.from, sign.to, t, isBack ? Easing.EaseOutBack(t) : Easing.EaseInBack(t)) : sign.to;
    }

    /// <summary>A sign that has arrived rests for a moment, and then it goes.</summary>
    void RestAndGo<T>(T sign) where T : ComboSignView, new()
    {
        // Passed twice. When the flight is over, the record is set to rest and tmmove becomes
        // RestSeconds; when that is over too, the record is removed. A flight of .6 seconds so
        // keeps its record for about 1.6.
        if (sign.curtmmove < sign.tmmove) return;
        if (sign.iswait_end) FieldInfo.RemoveView(sign);
        else (sign.tmmove, sign.curtmmove, sign.iswait_end) = (RestSeconds, 0f, true);
    }

    static string SuitSprite(SuitType suit) => suit switch
    {
        SuitType.heart => "SuitBig_1",
        SuitType.clubs => "SuitBig_2",
        SuitType.diamonds => "SuitBig_3",
        SuitType.spades => "SuitBig_4",
        _ => "",
    };

    /// <summary>
    /// Without a console or a place for this light the result is (0, 0), and the sign still flies.
    /// </summary>
    Vector2 LightPlace(ComboSignView sign) =>
        GameConsole?.GetPointPos(sign.combo_count, sign.point_count) is { } place ? new(place.X, place.Y) : default;

    Vector2 LightOnCanvas(ComboSignView sign) => Scene.PointPos(sign.combo_count, sign.point_count);
}
