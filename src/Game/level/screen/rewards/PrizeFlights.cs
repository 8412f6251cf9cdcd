/*
 * Moves icons between the combo strip and the chest console, with one method for each of four
 * tables: stars, tarot signs, and the undo of both. The methods share a pattern: wait until the
 * record is due, create the icon once, add the frame time, fly while time is left, then finish and
 * remove the record. A star changes the chest value when it lands, but its undo does so when it
 * takes off. The methods differ in their end points and finishing steps, while Spin, Show and
 * FlyIcon do the drawing.
 */
using static Motion;

/// <summary>Stars and tarot signs fly from the combo strip to the chest, and back when a move is taken back.</summary>
public sealed class PrizeFlights(LevelScene scene, PanelCounters counters) : OrderPlayer(scene)
{
    const float FrameSeconds = .01f; // a star turns on with every frame
    const int StarFrames = 17;

    readonly lPoolInfoView<ComboNextView> comboNextTable = scene.Table<ComboNextView>();
    readonly lPoolInfoView<ConsoleStarChainView> consoleStarChainTable = scene.Table<ConsoleStarChainView>();
    readonly lPoolInfoView<ConsolePerkChainView> consolePerkChainTable = scene.Table<ConsolePerkChainView>();
    readonly lPoolInfoView<ConsoleUndoStarChainView> consoleUndoStarChainTable = scene.Table<ConsoleUndoStarChainView>();
    readonly lPoolInfoView<ConsoleUndoPerkChainView> consoleUndoPerkChainTable = scene.Table<ConsoleUndoPerkChainView>();

    /// <summary>
    /// Loaded once for all stars. The indices run from 0 to 16, and Spin must keep star_index in
    /// that range.
    /// </summary>
    readonly Picture?[] starFrames = [.. Enumerable.Range(0, StarFrames).Select(static i => wndMgr.GetSpriteCompressCashe(WindowMgr.GetStarSpriteName(i)))];

    public void RunConsoleStarChain()
    {
        foreach (var star in consoleStarChainTable.Backwards)
        {
            if (!IsDue(ref star.curtmwait, star.tmwait)) continue;
            if (!star.init)
            {
                star.tr = CreateIcon();
                (star.start_pos, star.to_pos) = (GameConsole?.GetComboImgPos() ?? default, GameConsole?.GetStarIconPos() ?? default);
                (star.star_index, star.tmstar, star.curtmstar) = (0, FrameSeconds, FrameSeconds);
                CreateSparkle(GameConsole?.GetComboImgWorldPos() ?? default);
                if (comboNextTable.Count > 0) GameConsole?.DisableComboImg(); // with no row to come, an undo has already brought the prize back
                soundMgr.SendWwiseEvent(WwiseName.combo_star_appears);
                star.init = true;
            }
            // The timer was started at a full FrameSeconds, so the first call already moves on to
            // the next picture.
            Spin(ref star.star_index, ref star.curtmstar, star.tmstar, 1);
            Show(star.tr, starFrames[star.star_index]);
            star.curtmmove += DtTime;
            if (star.curtmmove < star.tmmove)
            {
                var t = star.curtmmove / star.tmmove;
                // The sideways part is eased separately, while plain t drives the height and the
                // hop.
                FlyIcon(star.tr?.Rect, star.start_pos, star.to_pos, t, Easing.EaseInOutQuad(t));
                continue;
            }
            CreateSparkle(GameConsole?.GetStarIconWorldPos() ?? default);
            GameConsole?.PlayChestAnim(0f);
            // The chest value moves only now, together with the chest animation, so the number
            // changes when the star is seen to arrive.
            GameConsole?.MoveChestValue(PlayerItemType.star, star.value * Gs.Bet);
            FieldInfo.RemoveView(star);
        }
    }

    public void RunConsoleUndoStarChain()
    {
        foreach (var star in consoleUndoStarChainTable.Backwards)
        {
            if (!IsDue(ref star.curtmwait, star.tmwait)) continue;
            if (!star.init)
            {
                star.tr = CreateIcon();
                star.start_pos = GameConsole?.GetStarIconPos() ?? default;
                (star.star_index, star.tmstar, star.curtmstar) = (StarFrames - 1, FrameSeconds, FrameSeconds);
                // An undone star leaves the chest, so the value moves at take-off, before the icon
                // has flown.
                GameConsole?.MoveChestValue(PlayerItemType.star, star.value * Gs.Bet);
                star.init = true;
            }
            Spin(ref star.star_index, ref star.curtmstar, star.tmstar, -1);
            Show(star.tr, starFrames[star.star_index]);
            star.to_pos = GameConsole?.GetComboImgPos() ?? default; // the prize may still be moving
            star.curtmmove += DtTime;
            // Uses the shorter FlyIcon, so the star crosses at an even speed, unlike on its way
            // in.
            if (star.curtmmove < star.tmmove) FlyIcon(star.tr?.Rect, star.start_pos, star.to_pos, star.curtmmove / star.tmmove);
            else FieldInfo.RemoveView(star);
        }
    }

    public void RunConsolePerkChain()
    {
        foreach (var perk in consolePerkChainTable.Items) // two of one sign may land in the same frame, and the last number holds
        {
            if (!IsDue(ref perk.curtmwait, perk.tmwait)) continue;
            if (!perk.init)
            {
                // The sign starts from its own point on the combo strip and ends at the place for
                // its kind. Without a console the end is the zero position.
                perk.tr = CreateIcon();
                (perk.start_pos, perk.to_pos) = (Scene.PointPos(perk.combo_count, perk.point_count), GameConsole?.GetModPos(perk.mod_type) ?? default);
                Show(perk.tr, wndMgr.GetSpriteCashe(GameConsole.PerkSprite(perk.mod_type)));
                perk.init = true;
            }
            perk.curtmmove += DtTime;
            if (perk.curtmmove < perk.tmmove)
            {
                var t = perk.curtmmove / perk.tmmove;
                FlyIcon(perk.tr?.Rect, perk.start_pos, perk.to_pos, t, Easing.EaseInOutQuad(t));
                continue;
            }
            GameConsole?.PlayChestAnim(0f);
            counters.ShowPerkCount(perk.mod_type, perk.value);
        }
        // Removing is left to a second loop, since taking records out would disturb the forward
        // walk above. It runs in the same call, so a landed sign is not counted again in the next
        // frame.
        foreach (var perk in consolePerkChainTable.Backwards)
            if (perk.curtmmove >= perk.tmmove) FieldInfo.RemoveView(perk);
    }

    public void RunConsolePerkUndoChain()
    {
        foreach (var perk in consoleUndoPerkChainTable.Backwards)
        {
            if (!IsDue(ref perk.curtmwait, perk.tmwait)) continue;
            if (!perk.init)
            {
                perk.tr = CreateIcon();
                (perk.start_pos, perk.to_pos) = (GameConsole?.GetModPos(perk.mod_type) ?? default, Scene.PointPos(perk.combo_count, perk.point_count));
                Show(perk.tr, wndMgr.GetSpriteCashe(GameConsole.PerkSprite(perk.mod_type)));
                perk.init = true;
            }
            perk.curtmmove += DtTime;
            // This flight moves the icon only; no perk count is changed here.
            if (perk.curtmmove < perk.tmmove) FlyIcon(perk.tr?.Rect, perk.start_pos, perk.to_pos, perk.curtmmove / perk.tmmove);
            else FieldInfo.RemoveView(perk);
        }
    }

    Node CreateIcon()
    {
        var icon = Scene.CreateCanvasGO(App.Resources.Template("Windows/Element/GameConsole/FlyStar"));
        // FlyIcon does nothing without a rectangle, so the icon needs one before its first flight
        // step.
        icon.MakeRect();
        return icon;
    }

    static void Show(Node? icon, Picture? picture)
    {
        icon?.Find("Icon")?.Get<Image>()?.Picture = picture;
        icon?.Find("Shadow")?.Get<Image>()?.Picture = picture;
    }

    void CreateSparkle(Vector3 place) => wndMgr.ShowEffect("Windows/Element/MainPanel/FlyCoins_Particle", place);

    /// <summary>
    /// Steps the picture forward with 1 or backward with -1, by at most one picture per call,
    /// because the timer restarts from zero and does not carry the surplus over. StarFrames is
    /// added before the remainder because in C# -1 % 17 is -1, which is no valid index: from 0
    /// backward it gives 16, and from 16 forward it gives 0.
    /// </summary>
    void Spin(ref int frame, ref float shown, float seconds, int step)
    {
        shown += DtTime;
        if (shown <= seconds) return;
        (frame, shown) = ((frame + step + StarFrames) % StarFrames, 0f);
    }

    /// <summary>
    /// Sideways progress is plain time, clamped so the icon can't pass its target.
    /// </summary>
    static void FlyIcon(Rectangle? rt, Vector2 from, Vector2 to, float t) => FlyIcon(rt, from, to, t, Math.Clamp(t, 0f, 1f));

    /// <summary>The icon dips on its way, and grows as if it came closer.</summary>
    static void FlyIcon(Rectangle? rt, Vector2 from, Vector2 to, float t, float across)
    {
        if (rt is null) return;
        var near = Hop(t);
        // Two effects shape the height: the easing first pulls away from the target, and the hop
        // lowers the icon by FlightDip times near. At near 1 the icon is drawn at scale 1.6, and
        // at near 0 at .8.
        rt.AnchoredPosition = new(float.Lerp(from.X, to.X, across), float.Lerp(from.Y, to.Y, Easing.EaseInBack(t)) - FlightDip * near);
        rt.Node.LocalScale = new(.8f + .8f * near, .8f + .8f * near, 1f + near);
    }
}
