/*
 * Opens the hand into a fan, turns its cards, leads a coin stream from point to point and starts
 * the piggy bank's counter. All four runs stand still while IsFanWaiting holds, and their delays
 * don't count down either. After that each record waits out its own tm_wait, so the delays set the
 * order of the show. Cards are moved through the nodes of their own views, while the bank gets a
 * node of its own. LevelEnd asks IsPiggiBankMove before it clears the table, so a record left
 * behind in the fan would hold up the end of the level.
 */
using static Motion;

/// <summary>After a win the hand fans out into an arc, and a stream of coins runs along it into the piggy bank.</summary>
public sealed class PiggyBankFan(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    /// <summary>
    /// Near serves as a distance for cards and the stream, and as degrees for the turn: what is
    /// closer counts as arrived.
    /// </summary>
    const float Near = .01f, FadeSeconds = .25f, TailSeconds = 2.8f;

    readonly lPoolInfoView<MoveHandView> moveHandTable = scene.Table<MoveHandView>();
    readonly lPoolInfoView<MoveToScoreView> moveToScoreTable = scene.Table<MoveToScoreView>();
    readonly lPoolInfoView<PiggiBankView> pbTable = scene.Table<PiggiBankView>();
    readonly lPoolInfoView<PiggiBankCoinsCountView> pbCoinsTable = scene.Table<PiggiBankCoinsCountView>();
    readonly lPoolInfoView<MovePiggiBankCard> movePbTable = scene.Table<MovePiggiBankCard>();
    readonly lPoolInfoView<AnglePiggiBankCard> anglePbTable = scene.Table<AnglePiggiBankCard>();

    /// <summary>The fan waits for the hand to settle and for the celebration; what is left of the stock turns into coins beside it.</summary>
    bool IsFanWaiting => moveHandTable.Count > 0 || moveToScoreTable.Count > 0 && !IsStockTurning();

    bool IsStockTurning()
    {
        // One card that has started is enough. With three cards waiting the fan holds still; once
        // the first is initialised, fan and stock run side by side.
        foreach (var card in moveToScoreTable.Backwards)
            if (card.init) return true;
        return false;
    }

    public void RunPiggiBankCard()
    {
        if (IsFanWaiting) return;
        foreach (var move in movePbTable.Backwards)
        {
            if (!move.init)
            {
                if (cards.GetCardView(move.card_id) is not { } card)
                {
                    // Without its card the move could never arrive, and as IsPiggiBankMove counts
                    // this table, the end of the level would wait for it.
                    FieldInfo.RemoveView(move);
                    continue;
                }
                move.Borrow(card.tr);
                card.SetDepth(DepthOrder(move.depth));
                // Only the top cards of the hand are normally shown, so the others must be
                // switched on for the fan. This happens before the card's delay is over.
                card.tr?.Active = true;
                if (move.is_sound) soundMgr.SendWwiseEvent(WwiseName.piggybank);
                move.init = true;
            }
            move.tm_wait -= DtTime;
            if (move.tm_wait <= 0f) FanOut(move);
        }
    }

    // Speeds up away from the hand and brakes before its place.
    void FanOut(MovePiggiBankCard move)
    {
        var (start, end) = (Vector2.Distance(move.start_pos, move.pos), Vector2.Distance(move.tarject_pos, move.pos));
        CDebug.LogFormat("speed problem: start_dist={0}, end_dist={1}", start, end);
        // Braking is asked first and so wins where both would apply. Near the goal a speed of 1500
        // falls to 1350, then 1215, and no lower than 200. Near the start 400 grows to 600, 900
        // and 1350 and stops at 1500. Each factor applies once a run.
        if (end < 150f && move.speed > 200f) move.speed = MathF.Max(move.speed * .9f, 200f);
        else if (start < 300f && move.speed < 1500f)
        {
            move.speed = MathF.Min(move.speed * 1.5f, 1500f);
            CDebug.LogFormat("speed problem: start_dist={0}, end_dist={1}, speed={2}", start, end, move.speed);
        }

        move.pos = Toward(move.pos, move.tarject_pos, move.speed * DtTime);
        Put(move.tr, move.pos);
        // The distance was measured before this step. A card 5 away with a step of 10 lands now,
        // and its record goes on the next run, when the distance is 0.
        if (end < Near) FieldInfo.RemoveView(move);
    }

    public void RunPiggiBankAngle()
    {
        if (IsFanWaiting) return;
        foreach (var move in anglePbTable.Backwards)
        {
            if (!move.init)
            {
                if (cards.GetCardView(move.card_id) is not { } card)
                {
                    FieldInfo.RemoveView(move);
                    continue;
                }
                move.Borrow(card.tr);
                move.init = true;
            }
            move.tm_wait -= DtTime;
            if (move.tm_wait > 0f) continue;

            var step = move.speed * DtTime;
            // The remainder gives the shorter way round: from 350 to 10 degrees it is 20, not
            // -340. With a step of 5 the angle becomes 355, and the clamp keeps it from turning
            // too far. The step must not be negative, because Math.Clamp throws when its lower
            // bound is above the upper one.
            move.angle += Math.Clamp(MathF.IEEERemainder(move.tarject_angle - move.angle, 360f), -step, step);
            var there = MathF.Abs(MathF.IEEERemainder(move.tarject_angle - move.angle, 360f)) < Near;
            // On arrival the goal itself is set, since the running angle may have passed 360: the
            // card above would end at 370 instead of 10.
            move.tr?.LocalAngles = new(0f, 0f, there ? move.tarject_angle : move.angle);
            if (there) FieldInfo.RemoveView(move);
        }
    }

    public void RunPiggiBank()
    {
        if (IsFanWaiting) return;
        foreach (var bank in pbTable.Backwards)
        {
            if (!bank.init)
            {
                bank.tr = Scene.CreateFieldGO(Res.card_piggi);
                Put(bank.tr, bank.create_pos);
                // The bank stands there during its delay, but the stream stays off until Pour has
                // put it in its place.
                StreamOf(bank)?.Active = false;
                bank.init = true;
            }
            bank.tm_wait -= DtTime;
            if (bank.tm_wait <= 0f) Pour(bank);
        }
    }

    void Pour(PiggiBankView bank)
    {
        // The states follow one another as waits, begins, pours and fades, one step a run. After
        // the stream has stopped, tm_wait holds the bank for TailSeconds, and then the default
        // case removes it.
        switch (bank.state)
        {
            case PouringState.waits:
                (bank.tm_wait, bank.state) = (0f, PouringState.begins);
                break;
            case PouringState.begins:
                // Placed before it is switched on, so that no coins come out at the old place.
                MoveStream(bank);
                StreamOf(bank)?.Active = true;
                FadePoint(bank);
                bank.state = PouringState.pours;
                break;
            // Holds while there is a point ahead. With three points the index goes from 0 to 2,
            // and then the case below stops the stream. With no points at all the stream stops on
            // the run after it began.
            case PouringState.pours when bank.cur_point_item + 1 < bank.points.Count:
                var next = bank.points[bank.cur_point_item + 1].pos;
                bank.move_pos = Toward(bank.move_pos, next, bank.speed * DtTime);
                MoveStream(bank);
                if (Vector2.Distance(bank.move_pos, next) >= Near) break;
                // At most one point is reached in a run; the card at that point starts to fade as
                // the stream gets there.
                bank.cur_point_item++;
                FadePoint(bank);
                break;
            case PouringState.pours:
                foreach (var stream in StreamOf(bank)?.All<Particles>() ?? []) stream.Stop(); // what flies already, flies on
                (bank.tm_wait, bank.state) = (TailSeconds, PouringState.fades);
                break;
            default:
                FieldInfo.RemoveView(bank);
                break;
        }
    }

    static Node? StreamOf(PiggiBankView bank) => bank.tr?.Find("ParticleCoins");

    void MoveStream(PiggiBankView bank)
    {
        // The point is given on the field and must be turned into world space; the depth is that
        // of the field.
        if (StreamOf(bank) is { } stream) stream.Position = new(Scene.FieldTr.ToWorld(bank.move_pos), Scene.FieldTr.Position.Z);
    }

    void FadePoint(PiggiBankView bank)
    {
        if (bank.cur_point_item < bank.points.Count)
            FieldInfo.ViewCardAlpha(bank.points[bank.cur_point_item].card_id, 1f, 0f, FadeSeconds, 0f);
    }

    public void RunPiggiBankCoins()
    {
        if (IsFanWaiting) return;
        foreach (var count in pbCoinsTable.Backwards)
        {
            count.tm_wait -= DtTime;
            if (count.tm_wait > 0f) continue;
            // Only the display counts up: with 300 in the bank and a reward of 50 it runs from 300
            // to 350. The stored sum isn't changed here.
            GameConsole?.StartShowPiggiBankCoins(Gs.piggibank_coins, Gs.piggibank_coins + dataMgr.GetCurrentPiggiBankConfig().level_reward);
            FieldInfo.RemoveView(count);
        }
    }

    static Vector2 Toward(Vector2 from, Vector2 to, float step)
    {
        var way = to - from;
        var length = way.Length();
        // Lands exactly on the goal instead of passing it. A length of 0 also ends here, before
        // the division. At a distance of 10 with a step of 4 the result is four tenths of the way.
        return length <= step ? to : from + way * (step / length);
    }

    /// <summary>The fan still opens or the stream still runs. Its last coins fade while the result comes in.</summary>
    public bool IsPiggiBankMove() => movePbTable.Count > 0 || IsPouring();

    bool IsPouring()
    {
        // A bank that hasn't begun yet counts as pouring, so the end of the level waits for its
        // delay too.
        foreach (var bank in pbTable.Backwards)
            if (bank.state != PouringState.fades) return true;
        return false;
    }
}
