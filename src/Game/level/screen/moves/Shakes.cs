/*
 * Plays two animations that leave a card where it lies: the shake of a refused card and the pulse
 * with swings after an undo. An order borrows the card's transform on its first step. From then on
 * each pose is calculated from init_angle and the order's clock, not from the pose before, and
 * goes through TableCards together with the card's id. The last step sets the resting pose and
 * removes the order, which is why the tables are walked backwards.
 */
using static Motion;

/// <summary>Cards that shake, pulse and swing where they lie.</summary>
public sealed class Shakes(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    readonly lPoolInfoView<EmptyMoveView> emptyTable = scene.Table<EmptyMoveView>();
    readonly lPoolInfoView<UndoCardEmptyMove> undoEmptyTable = scene.Table<UndoCardEmptyMove>();

    // A card that can't be played shakes.
    public void RunEmptyMoveView()
    {
        foreach (var order in emptyTable.Backwards) Shake(order);
    }

    void Shake(EmptyMoveView move)
    {
        // Counts down and stays at or below zero afterwards, so a shake that has begun is not held
        // up again.
        move.tmwait -= DtTime;
        if (move.tmwait > 0f) return;
        if (!move.init)
        {
            if (!cards.TryCard(move, cards.GetCardView(move.card_type, move.card_id), out var card)) return;
            move.Borrow(card.tr);
            move.shade_tr = card.shade_tr;
            Put(move.shade_tr, PlaceOf(move.tr), move.tr?.LocalAngle ?? 0f);
            move.shade_tr?.Active = true;
            move.curtmmove = 0f;
            soundMgr.SendWwiseEvent(WwiseName.card_not_match);
            move.init = true;
        }

        move.curtmmove += DtTime;
        var over = move.curtmmove >= move.tmmove;
        // Five full swings a second, fading evenly to nothing. With a tmmove of .4 s, at .05 s the
        // sine is 1 and the fade .875: the card leans 17.5 degrees, is stretched to 1.13 in height
        // and its shade has an alpha of .35. Once over, the swing is 0, which gives the resting
        // pose.
        var swing = over ? 0f : MathF.Sin(10f * MathF.PI * move.curtmmove) * (1f - move.curtmmove / move.tmmove);
        var (angle, scale) = (move.init_angle + 20f * swing, new Vector3(1f, 1f + .15f * swing, 1f));
        cards.SetCardPose(move.tr, move.card_id, angle, scale);
        if (move.shade_tr is { } shade)
        {
            Put(shade, PlaceOf(move.tr), angle);
            shade.LocalScale = scale;
            shade.Active = !over;
            shade.GetBelow<Sprite>()?.Alpha = MathF.Abs(.4f * swing);
        }
        // Only now, after the resting pose has been set and the shade switched off.
        if (over) FieldInfo.RemoveView(move);
    }

    // A card that an undo has returned pulses and swings out: 12, 9, 6 and 3 degrees to either side.
    public void RunUndoEmptyMoveView()
    {
        foreach (var order in undoEmptyTable.Backwards) SwingOut(order);
    }

    void SwingOut(UndoCardEmptyMove move)
    {
        if (!move.init)
        {
            if (!cards.TryCard(move, cards.GetCardView(move.card_type, move.card_id), out var card)) return;
            move.Borrow(card.tr);
            (move.curtmmove, move.angle, move.dist, move.last_dist, move.count) = (0f, 12f, 10f, 0f, 3);
            move.init = true;
        }

        move.curtmscale += DtTime;
        if (move.curtmscale < move.tmscale)
        {
            var t = Share(move.curtmscale, move.tmscale);
            // The first pulse goes the way scale_dir says; the second, during the last swing, goes
            // the other way.
            var size = move.scale_dir > 0f ? float.Lerp(1f, 1.2f, t) : float.Lerp(1.2f, 1f, t);
            cards.SetCardScale(move.tr, move.card_id, new(size, size, 1f));
        }

        move.curtmmove += DtTime;
        if (move.curtmmove < move.tmmove)
        {
            cards.SetCardAngle(move.tr, move.card_id, move.init_angle + move.angle * move.dir * Share(move.curtmmove, move.tmmove));
            return;
        }
        // count is 3, 2, 1 and 0 at the ends of the four swings, so this is reached after the one
        // of 3 degrees.
        if (move.count <= 0)
        {
            cards.SetCardPose(move.tr, move.card_id, move.init_angle, Vector3.One);
            FieldInfo.RemoveView(move);
            return;
        }
        // Each swing is .04 s shorter: from .2 s they last .2, .16, .12 and .08 s. A tmmove of .12
        // s or less leaves no time for the last one.
        move.tmmove -= .04f;
        move.last_dist = move.dir * move.dist;
        move.dir = -move.dir;
        move.angle -= 3f;
        move.curtmmove = 0f;
        // Falls through only when the last swing begins, and the second pulse then gets exactly
        // that swing's time.
        if (--move.count > 0) return;
        (move.tmscale, move.curtmscale, move.scale_dir) = (move.tmmove, 0f, -move.scale_dir);
    }
}
