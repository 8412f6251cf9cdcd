/*
 * Shows what happens to bombs on cards: a new count, an explosion at zero, or falling apart when
 * taken off. Both Run methods find the bomb by card_id in the first frame of an order and drop the
 * order if there is none. Count picks the animation and keeps the ticking loop in line with the
 * number. The quake runs as a routine of its own, beside the orders, and the quakes flag lets one
 * run at a time.
 */
using System.Collections;
using static Motion;

/// <summary>Bombs count down, go off with a quake, or fall apart when they were taken in time.</summary>
public sealed class Bombs(LevelScene scene) : OrderPlayer(scene)
{
    const float QuakeSeconds = .45f, QuakeWay = 34f; // world units

    readonly lPoolInfoView<CardBombModifierView> bombModTable = scene.Table<CardBombModifierView>();
    readonly lPoolInfoView<CardBombChangeCount> bombChangeCountTable = scene.Table<CardBombChangeCount>();
    readonly lPoolInfoView<CardBombModBreakView> bombBreakTable = scene.Table<CardBombModBreakView>();

    /// <summary>
    /// True from the start of a shake until the field is back at rest.
    /// </summary>
    bool quakes;

    public void RunBombChangeCount()
    {
        foreach (var change in bombChangeCountTable.Backwards)
        {
            if (!change.init)
            {
                if (bombModTable.Find(change.card_id) is not { } bomb)
                {
                    FieldInfo.RemoveView(change);
                    continue;
                }
                (change.tmdel, change.curtmdel, change.init) = (0f, 0f, true);
                // Must follow the reset above, since Count may set tmdel. At a count of 0 it
                // becomes 1, which holds the order for a second; at 3 it stays 0 and the order
                // leaves in this same frame.
                Count(bomb, change);
            }
            change.curtmdel += DtTime;
            if (change.curtmdel >= change.tmdel) FieldInfo.RemoveView(change);
        }
    }

    /// <summary>
    /// Shows the new number and reacts to it. Cases that return have settled their sounds
    /// themselves; those that break go on to the last line, which ends the ticking of a bomb that
    /// may have stood at 1 before.
    /// </summary>
    void Count(CardBombModifierView bomb, CardBombChangeCount change)
    {
        bomb.Layer("Body/Number")?.Picture = matchMgr.GetSpriteCashe(MatchMgr.GetBombCardSpriteName(change.new_count));
        switch (change.new_count)
        {
            case <= 0:
                change.tmdel = 1f;
                // Comes before the bomb's view is removed, because the place is read from its
                // node.
                Scene.CreateEffect(Res.bomb_splinterobj, BadgePlace(bomb));
                Quake();
                GameConsole?.MoveToEndBefoLevelComplete(); // the level is lost: there is nothing to help any more
                FieldInfo.RemoveView(bomb);
                StopBombSounds(change.card_id);
                soundMgr.StartWwiseSingleEvent(WwiseName.bomb_explosion, .2f);
                return;
            case 1:
                bomb.anim?.SetTrigger("Count1");
                // Returning right after this is needed: the last line of the method would clear
                // the loop just ordered.
                FieldInfo.CreateSoundLoopEvent(WwiseName.bomb_tick_after_1_loop, WwiseName.bomb_tick_after_1_loop_stop, 0f, change.card_id);
                return;
            case 2:
                bomb.anim?.SetTrigger("Count2");
                break;
            default:
                // Triggers of the low counts are taken back first, so they can't compete with
                // ChangeCount when a number rises, say from 2 to 3.
                bomb.anim?.ResetTrigger("Count1");
                bomb.anim?.ResetTrigger("Count2");
                bomb.anim?.SetTrigger("ChangeCount");
                break;
        }
        FieldInfo.ClearSoundLoopEvent(WwiseName.bomb_tick_after_1_loop, change.card_id);
    }

    /// <summary>The blow shakes the whole table.</summary>
    void Quake()
    {
        if (quakes) return; // a second quake would leave the table beside its place
        quakes = true;
        App.Routines.Start(Scene.FieldTr, Shake());

        IEnumerator Shake()
        {
            var rest = Scene.FieldTr.LocalPosition;
            for (var t = 0f; t < QuakeSeconds; t += App.Clock.Delta)
            {
                // Falls from 1 to 0 and is squared, so the blow fades quickly: the reach is 34 at
                // the start and 8.5 at half time, when left is .5.
                var left = 1f - t / QuakeSeconds;
                Scene.FieldTr.LocalPosition = rest + new Vector3(MathF.Sin(t * 70f), MathF.Cos(t * 90f), 0f) * (QuakeWay * left * left);
                yield return null;
            }
            // Puts the field back exactly, whatever offset the last frame left, before another
            // quake is allowed to read its resting place.
            Scene.FieldTr.LocalPosition = rest;
            quakes = false;
        }
    }

    /// <summary>
    /// Ends both loops of the card, as the bomb may go at any count. Explosion and break share it.
    /// </summary>
    void StopBombSounds(int cardId)
    {
        FieldInfo.ClearSoundLoopEvent(WwiseName.bomb_fuse_loop, cardId);
        FieldInfo.ClearSoundLoopEvent(WwiseName.bomb_tick_after_1_loop, cardId);
    }

    // A bomb that was taken off in time falls apart.
    public void RunBombBreak()
    {
        foreach (var move in bombBreakTable.Backwards)
        {
            if (!move.init)
            {
                if (bombModTable.Find(move.card_id) is not { } bomb)
                {
                    FieldInfo.RemoveView(move);
                    continue;
                }
                // The splinters belong to the order through move.tr; unlike CreateEffect, nothing
                // here sets a time for their end.
                move.tr = Scene.CreateFieldGO(Res.bombsplinterobj);
                // Read while the bomb is still there; the next line removes it.
                Put(move.tr, BadgePlace(bomb));
                FieldInfo.RemoveView(bomb);
                StopBombSounds(move.card_id);
                move.init = true;
            }
            // Counts from the frame of the break; the order goes once tmmove is exceeded.
            move.curtmmove += DtTime;
            if (move.curtmmove > move.tmmove) FieldInfo.RemoveView(move);
        }
    }
}
