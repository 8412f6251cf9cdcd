// The balloon of a tip with its character and arrow. There is never more than one of each; a new tip reuses them.
sealed partial class FieldTips
{
    /// <summary>Over a shorter distance the balloon jumps, over a longer one it fades in anew.</summary>
    const float BaloonJump = 150f;

    /// <summary>An idle character falls asleep after this many seconds.</summary>
    const float SleepAfter = 15f;

    bool isWatched = true; // the character doesn't fall asleep while a robot plays
    double lastTimeClick;

    public void NoteTap()
    {
        if (isWatched) lastTimeClick = Clock();
    }

    void CreateBaloonTips(GameTipsWrapData tip, int id)
    {
        if (IsBaloonTipsExists(id)) return;

        var wait = GetTipsActTime(tip);
        if (tip.bcoe != 1 && tip.ndc == 0 && !table.IsAnyView<BackTipsView>()) table.AddView<BackTipsView>(-1);

        var fade = .15f;
        if (table.FirstView<BaloonTipsView>() is { } baloon)
        {
            if (baloon.anchor == tip.banv && Vector2.Distance(baloon.pos, tip.bpv) < BaloonJump) fade = 0;
            // what the character is doing goes on in the new tip
            foreach (var gesture in table.Views<BaloonTipsAnimationView>()) gesture.card_id = id;
            foreach (var sleep in table.Views<BaloonTipsSleepAnimation>()) sleep.card_id = id;
            baloon.card_id = id;
        }
        else
        {
            baloon = table.AddView<BaloonTipsView>(id);
            baloon.is_drag = false;
        }

        baloon.lockey = tip.lk;
        baloon.anchor = tip.banv;
        baloon.pos = tip.bpv;
        baloon.is_close_on_exit = tip.bcoe == 1;
        baloon.field_bottom_y = table.bottomLimit - table.vertExtent;
        baloon.is_anim_sleep_enabled = tip.ase == 1;
        baloon.is_anim_close_enabled = tip.ace == 1;

        MoveBaloon(tip, id, wait, fade);
        CreateBackAlpha(wait, 0, max_tips_alpha, false);
        table.CreateSoundEvent(wait, WwiseName.tips, -1);
    }

    void MoveBaloon(GameTipsWrapData tip, int id, float wait, float fade)
    {
        var move = table.AddView<BaloonTipsMoveView>(id);
        move.lockey = tip.lk;
        move.anchor = tip.banv;
        move.scale_factor = tip.sf;
        move.pos = tip.bpv;
        move.tmwait = wait;
        move.tmshow = fade;
    }

    void CreateArrowTips(GameTipsWrapData tip, int id)
    {
        bool arrow = tip.a1ev != 0, left = tip.hl1ev != 0, right = tip.hr1ev != 0;
        if (!arrow && !left && !right)
        {
            table.ClearViewTable<ArrowTipsView>();
            return;
        }

        var view = table.FirstView<ArrowTipsView>();
        if (view is null || view.is_arrow != arrow || view.is_hand_left != left || view.is_hand_right != right)
        {
            table.ClearViewTable<ArrowTipsView>();
            view = table.AddView<ArrowTipsView>(id);
            view.is_arrow = arrow;
            view.is_hand_left = left;
            view.is_hand_right = right;
            view.is_drag = false;
        }

        view.card_id = id;
        view.anchor = tip.a1anv;
        view.pos = tip.a1pv;
        MoveArrow(tip, id, GetTipsActTime(tip));
    }

    void MoveArrow(GameTipsWrapData tip, int id, float wait)
    {
        var move = table.AddView<ArrowTipsMoveView>(id);
        move.anchor = tip.a1anv;
        move.scale_factor = tip.sf;
        move.pos = tip.a1pv;
        move.angle = tip.a1av;
        move.tmwait = wait;
    }

    /// <summary>Balloons without a dark plane stay after the last tip.</summary>
    void RemoveBaloons()
    {
        var baloons = table.AddViewTable<BaloonTipsView>();
        for (var i = baloons.Count - 1; i >= 0; i--)
            if (baloons.Items[i] is { is_close_on_exit: false } baloon) table.RemoveView(baloon);
    }

    void ReportClosedBaloons()
    {
        foreach (var baloon in table.Views<BaloonTipsView>()) table.AddView<BaloonCloseTipsView>(baloon.card_id).lockey = baloon.lockey;
    }

    /// <summary>Plays one gesture of the character. A sleeping one wakes up instead.</summary>
    public void AddBaloonAnimation(string name, float wait)
    {
        if (table.FirstView<BaloonTipsView>() is not { } baloon || table.IsAnyView<BaloonTipsAnimationView>()) return;
        if (StartAwakeAnimation(baloon.card_id)) return;

        var gesture = table.AddView<BaloonTipsAnimationView>(baloon.card_id);
        gesture.anim_name = name;
        gesture.tm_wait = wait;
        gesture.tm_wait_del = 3;
    }

    public bool StartAwakeAnimation(int id)
    {
        if (table.FirstView<BaloonTipsSleepAnimation>(id) is not { } sleep) return false;

        if (sleep.state != NapState.waking_up)
        {
            sleep.state = NapState.woken;
            sleep.tm_wait = -1;
        }

        return true;
    }

    /// <summary>Runs every frame: an idle player's character nods off.</summary>
    public void StartBaloonSleepAnimation()
    {
        if (!isWatched || table.IsAnyView<BaloonTipsSleepAnimation>() || table.FirstView<BaloonTipsView>() is not { is_anim_sleep_enabled: true } baloon) return;
        if (Clock() - lastTimeClick < SleepAfter) return;

        table.AddView<BaloonTipsSleepAnimation>(baloon.card_id);
    }

    /// <summary>The level is won: whatever still talks fades out.</summary>
    public void CreateHideBaloonTipsOnClose()
    {
        foreach (var baloon in table.Views<BaloonTipsView>())
        {
            var hide = table.AddView<BaloonTipsHideView>(baloon.card_id);
            hide.tmshow = .3f;
        }
    }
}
