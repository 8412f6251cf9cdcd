/*
 * Takes a pair of cards off the field and plays their meeting. Sun and moon have an order each,
 * and both go through StartPair once and then StepPair every frame, which leads them through the
 * stages straighten, light_up, meet and glow. StepPair reports the meeting a single time. The
 * sun's order ends there, while the moon's takes the glow as its object and lives on until that
 * has faded, so the glow appears once for the pair.
 */
using static Motion;

/// <summary>The sun and the moon straighten up, light up, fly to each other and vanish in one glow.</summary>
public sealed class SunAndMoon(LevelScene scene) : OrderPlayer(scene)
{
    /// <summary>
    /// Lengths of the stages. A card that lies straight skips the first, so one of the pair may be
    /// StraightenSeconds ahead of the other.
    /// </summary>
    const float StraightenSeconds = .2f, LightUpSeconds = .6f, MeetSeconds = .5f, GlowSeconds = 1.8f;

    readonly lPoolInfoView<CardMoonView> moonCardTable = scene.Table<CardMoonView>();
    readonly lPoolInfoView<CardSunView> sunCardTable = scene.Table<CardSunView>();
    readonly lPoolInfoView<MoveMoonBreakView> moonBreakTable = scene.Table<MoveMoonBreakView>();
    readonly lPoolInfoView<MoveSunBreakView> sunBreakTable = scene.Table<MoveSunBreakView>();

    public void RunMoonBreak()
    {
        foreach (var move in moonBreakTable.Backwards)
        {
            move.curtmwait += DtTime;
            if (move.curtmwait < move.tmwait) continue;
            // StartPair has already removed the order when it returns false.
            if (!move.init && !StartPair(move, moonCardTable, Res.fly_pair_2_obj, PairLift)) continue;

            // StepPair may change the stage, and the sound belongs to the step from straighten to
            // light_up, so the stage before it is needed.
            var before = move.stage;
            if (StepPair(move))
            {
                move.tr?.Destroy();
                // The order carries on with the glow in place of the moon. From the next frame
                // StepPair just adds to its clock, until GlowSeconds have passed.
                var glow = Scene.CreateFieldGO(Res.fly_pair_complete);
                move.tr = glow;
                Put(glow, move.center);
                Scene.Raise(glow, Scene.InFlight(move.depth, PairLift));
                (move.tmmove, move.curtmmove) = (GlowSeconds, 0f);
            }
            else if (before == PairStage.straighten && move.stage == PairStage.light_up) soundMgr.StartWwiseSingleEvent(WwiseName.cards_pair_activation, .2f);
            else if (move.stage == PairStage.glow && move.curtmmove > GlowSeconds) FieldInfo.RemoveView(move);
        }
    }

    public void RunSunBreak()
    {
        foreach (var move in sunBreakTable.Backwards)
        {
            move.curtmwait += DtTime;
            if (move.curtmwait < move.tmwait) continue;
            if (!move.init && !StartPair(move, sunCardTable, Res.fly_pair_1_obj, FlightLift)) continue;
            if (!StepPair(move)) continue;
            if (moonBreakTable.Count > 0)
            {
                // a moon that lay askew arrives a little later, and its order shows the glow for both
                move.tr?.Destroy(StraightenSeconds);
                // The order lets go of the object, so its removal below doesn't concern the sun,
                // which stays for another .2 s until the moon can have arrived.
                move.tr = null;
            }
            FieldInfo.RemoveView(move);
        }
    }

    bool StartPair<T, TCard>(T move, lPoolInfoView<TCard> cards, Template? template, int lift)
        where T : PairBreakView, new() where TCard : BaseCardView, new()
    {
        if (cards.Find(move.card_id) is not { } card)
        {
            FieldInfo.RemoveView(move);
            return false;
        }
        // Read before the card's view is removed on the next line; the flying object takes over
        // its depth.
        move.depth = card.depth;
        FieldInfo.RemoveView(card);
        var tr = Scene.CreateFieldGO(template);
        move.tr = tr;
        Put(tr, move.from, move.angle);
        Scene.Raise(tr, Scene.InFlight(move.depth, lift));
        (move.stage, move.curtmmove) = (PairStage.straighten, 0f);
        // With 0 seconds the stage is over on its first step, and a card that lies straight lights
        // up at once.
        move.tmmove = MathF.Abs(move.angle) > .1f ? StraightenSeconds : 0f;
        return move.init = true;
    }

    /// <summary>True on the frame in which the card reaches the other one.</summary>
    bool StepPair(PairBreakView move)
    {
        move.curtmmove += DtTime;
        var over = move.curtmmove > move.tmmove;
        switch (move.stage)
        {
            case PairStage.straighten:
                // The remainder brings the angle between -180 and 180, so the card turns the short
                // way: 350 becomes -10, and halfway through the stage the card is at -5. The check
                // of tmmove also keeps a length of 0 out of the division.
                var angle = move.tmmove > .01f && !over
                    ? MathF.IEEERemainder(move.angle, 360f) * (1f - Easing.EaseInOutCubic(move.curtmmove / move.tmmove))
                    : 0f;
                Put(move.tr, move.from, angle);
                if (over) Next(move, PairStage.light_up, LightUpSeconds, "Start");
                return false;
            case PairStage.light_up:
                // The object stays where it is; its animator plays the lighting up, and this stage
                // only waits for it.
                if (over) Next(move, PairStage.meet, MeetSeconds, "Move");
                return false;
            case PairStage.meet:
                var t = Share(move.curtmmove, move.tmmove);
                // The arc's height over the straight line between the two places: with from.Y 50
                // and to.Y -80 it is 150.
                var height = MathF.Max(move.from.Y, move.to.Y) + 100f;
                Put(move.tr, Vector2.Lerp(move.from, move.to, t) + new Vector2(0f, height * Hop(t)));
                // The new stage falls under default from now on, so true is returned on one frame
                // only.
                if (over) move.stage = PairStage.glow;
                return over;
            default:
                return false;
        }

        // Starts a stage with its clock at zero and sets the animator's trigger that goes with it.
        static void Next(PairBreakView move, PairStage stage, float seconds, string trigger)
        {
            (move.stage, move.tmmove, move.curtmmove) = (stage, seconds, 0f);
            move.anim?.SetTrigger(trigger);
        }
    }
}
