/// <summary>The cat of a lesson's balloon: it reacts to what the player does, and dozes off when he does nothing.</summary>
public sealed class LessonCat(LevelScene scene) : OrderPlayer(scene)
{
    /// <summary>
    /// How long the nap waits after starting Sleep and Awake before it goes on; change them
    /// together with the animations.
    /// </summary>
    const float FallingAsleep = 3.7f, WakingUp = 2f; // seconds, as long as the animations

    readonly lPoolInfoView<BaloonTipsView> baloonTipsTable = scene.Table<BaloonTipsView>();
    readonly lPoolInfoView<BaloonTipsAnimationView> tipsAnimTable = scene.Table<BaloonTipsAnimationView>();
    readonly lPoolInfoView<BaloonTipsSleepAnimation> tipsSleepAnimTable = scene.Table<BaloonTipsSleepAnimation>();
    readonly lPoolInfoView<BaloonTipsHideView> baloonTipsHideTable = scene.Table<BaloonTipsHideView>();
    readonly lPoolInfoView<BaloonTipsWaitAndClose> baloonTipsWaitTable = scene.Table<BaloonTipsWaitAndClose>();
    readonly lPoolInfoView<BaloonCloseTipsView> baloonCloseTipsTable = scene.Table<BaloonCloseTipsView>();

    /// <summary>
    /// Gives null when the balloon, its object or the figure is missing, so callers need only one
    /// check.
    /// </summary>
    static Figure? CatOf(MoveView? baloon) => baloon?.tr?.Find("body/Pers/Pers")?.Get<Figure>();

    public void ViewBaloonAnimation()
    {
        foreach (var gesture in tipsAnimTable.Backwards)
        {
            gesture.tm_wait -= DtTime;
            if (gesture.tm_wait > 0f) continue;
            if (!gesture.init)
            {
                // The cat is looked up only when the wait is over, because the balloon may have
                // gone by then; the gesture is then dropped.
                if (CatOf(baloonTipsTable.Find(gesture.card_id)) is not { } cat)
                {
                    FieldInfo.RemoveView(gesture);
                    continue;
                }
                var length = cat.SetAnimation(0, gesture.anim_name, false);
                // Idle is queued behind the gesture with a small gap: a gesture of 1.2 seconds
                // gives a delay of 1.26. Without a known length the delay is 0.
                cat.AddAnimation(0, "Idle", true, length > 0f ? length + .06f : 0f);
                gesture.init = true;
            }
            // Begins to count in the frame in which the gesture starts; it ends the order, not the
            // animation.
            gesture.tm_wait_del -= DtTime;
            if (gesture.tm_wait_del < 0f) FieldInfo.RemoveView(gesture);
        }
    }

    /// <summary>
    /// A nap goes from tired through falling_asleep (3.7 seconds) to asleep and rests there.
    /// Nothing in this class sets woken; that comes from outside and leads through waking_up (2
    /// seconds) to the end of the order.
    /// </summary>
    public void ViewBaloonSleepAnimation()
    {
        foreach (var sleep in tipsSleepAnimTable.Backwards)
        {
            // On the first pass tm_wait still holds the time until the cat gets tired.
            if (!sleep.init) (sleep.state, sleep.init) = (NapState.tired, true);
            if (sleep.state == NapState.asleep) continue; // until the player wakes it
            sleep.tm_wait -= DtTime;
            var isWakingUp = sleep.state == NapState.waking_up;
            // A woken cat passes here at once if it was asleep, since tm_wait was left at 0. In
            // waking_up this clock no longer counts; tm_wait_del does.
            if (!isWakingUp && sleep.tm_wait > 0f) continue;

            var cat = CatOf(baloonTipsTable.Find(sleep.card_id));
            // A cat that is waking up may lose its balloon: the order then runs out silently. In
            // the other states there is nothing left to animate.
            if (cat is null && !isWakingUp)
            {
                CDebug.Log($"animation problem: cany find baloon id=[{sleep.card_id}], state={(int)sleep.state}"); // sic
                FieldInfo.RemoveView(sleep);
                continue;
            }
            switch (sleep.state)
            {
                case NapState.tired:
                    cat?.SetAnimation(0, "Sleep", false);
                    (sleep.tm_wait, sleep.state) = (FallingAsleep, NapState.falling_asleep);
                    break;
                case NapState.falling_asleep:
                    cat?.SetAnimation(0, "Sleep_cycle", true);
                    (sleep.tm_wait, sleep.state) = (0f, NapState.asleep);
                    break;
                case NapState.woken:
                    cat?.SetAnimation(0, "Awake", false);
                    (sleep.tm_wait_del, sleep.state) = (WakingUp, NapState.waking_up);
                    break;
                // Only waking_up gets here: asleep was skipped above and the others have their own
                // cases.
                default:
                    sleep.tm_wait_del -= DtTime;
                    if (sleep.tm_wait_del >= 0f) break;
                    // Awake plays once, so the loop has to be started again before the order goes.
                    cat?.SetAnimation(0, "Idle", true);
                    FieldInfo.RemoveView(sleep);
                    break;
            }
        }
    }

    // The level is won: a cat that still talks fades out.
    public void RunBaloonTipsHide()
    {
        foreach (var hide in baloonTipsHideTable.Backwards)
        {
            hide.tmwait -= DtTime;
            if (hide.tmwait > 0f) continue;
            if (!hide.init)
            {
                // The node is taken when the fade starts; a balloon already gone leaves nothing to
                // hide.
                if (baloonTipsTable.Find(hide.card_id)?.tr is not { } tr)
                {
                    FieldInfo.RemoveView(hide);
                    continue;
                }
                (hide.tr, hide.tmshow, hide.curtmshow, hide.init) = (tr, .3f, 0f, true);
            }
            hide.curtmshow += DtTime;
            // Alpha falls evenly over .3 seconds: .5 after .15. The clamp catches the last frame,
            // which may run past the end, and Exists a balloon destroyed meanwhile.
            if (hide.tr is { } baloon && baloon.Exists()) baloon.GetOrAdd<Group>().Alpha = Math.Clamp(1f - hide.curtmshow / hide.tmshow, 0f, 1f);
            if (hide.curtmshow <= hide.tmshow) continue;
            // Copied first, because the order should not be read once it has been removed.
            var id = hide.card_id;
            FieldInfo.RemoveView(hide);
            FieldInfo.RemoveView<BaloonTipsView>(id);
        }
    }

    // One more cheer, and the balloon goes.
    public void RunBaloonTipsWaitClose()
    {
        foreach (var wait in baloonTipsWaitTable.Backwards)
        {
            if (!wait.init)
            {
                // The figure is sought under this order's own tr, not in the balloon table, since
                // TakeObject has moved it here.
                CatOf(wait)?.SetAnimation(0, "Cheer", false);
                wait.init = true;
            }
            wait.tm_wait -= DtTime;
            // The cheer starts in the first frame; tm_wait is how long the order lasts from then
            // on.
            if (wait.tm_wait >= 0f) continue;
            FieldInfo.RemoveView(wait);
        }
    }

    /// <summary>
    /// Each closed balloon is reported once, since its order goes in the same pass.
    /// </summary>
    public void RunBaloonTipsClose()
    {
        foreach (var closed in baloonCloseTipsTable.Backwards)
        {
            analyticMgr.Tutorial(GetTutorilByTipsCloseBaloonKey(closed.lockey));
            FieldInfo.RemoveView(closed);
        }
    }

    /// <summary>
    /// Turns the key of the closed text into a tutorial step: tips026 gives 37. A key without a
    /// step gives 0, and RunBaloonTipsClose reports that as well.
    /// </summary>
    public static int GetTutorilByTipsCloseBaloonKey(string key) => key switch { "tips004" => 8, "tips026" => 37, _ => 0 };
}
