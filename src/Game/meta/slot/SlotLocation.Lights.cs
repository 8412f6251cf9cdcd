// The machine's lamps, its lever, and the dark that falls on it when the chips have run out.
public sealed partial class SlotLocation
{
    const float RestBlink = .6f, SpinBlink = .14f, WinBlink = .08f, WinSeconds = 2.4f;
    const float LeverSeconds = .55f;
    const float LightSeconds = .2f, DarkSeconds = .3f, Darkness = .357f;

    Sprite? light, drum, lever;
    Picture? lever_up, lever_down;
    readonly Picture?[] lights = new Picture?[2];
    float blink, win_time, lever_time = LeverSeconds;
    int phase;
    bool buy_active, buy_show;
    float cur_tm_buy, wait_cur_tm_buy;

    void FindLights(Node machine)
    {
        light = machine.Part<Sprite>("Body/BodyLeft/Light");
        drum = machine.Part<Sprite>("Body/Baraban");
        lever = machine.Part<Sprite>("Body/Lever");
        (lever_up, lever_down) = (lever.Picture, App.Resources.Picture("SlotMachine/Lever_Down"));
        (lights[0], lights[1]) = (light.Picture, App.Resources.Picture("SlotMachine/Light2"));
    }

    void RunLights(float delta)
    {
        win_time = Math.Max(win_time - delta, 0f);
        blink -= delta;
        if (blink > 0f) return;
        blink = win_time > 0f ? WinBlink : IsReelMoving ? SpinBlink : RestBlink;
        phase = 1 - phase;
        light?.Picture = lights[phase];
    }

    void PullLever() => lever_time = 0f;

    void RunLever(float delta)
    {
        if (lever is null || lever_time >= LeverSeconds) return;
        lever_time = Math.Min(lever_time + delta, LeverSeconds);
        var up = MathF.Cos(2f * MathF.PI * lever_time / LeverSeconds);
        lever.Picture = up >= 0f ? lever_up : lever_down;
        lever.Node.LocalScale = new(1f, Math.Max(Math.Abs(up), .1f), 1f);
    }

    void Darken(float wait) => (buy_active, buy_show, cur_tm_buy, wait_cur_tm_buy) = (true, true, 0f, wait);

    /// <summary>There are chips again.</summary>
    public void HideBuy()
    {
        if (buy_active || buy_show) (buy_active, buy_show, cur_tm_buy, wait_cur_tm_buy) = (true, false, 0f, 0f);
    }

    void RunBuy(float delta)
    {
        if (!buy_active) return;
        if (wait_cur_tm_buy > 0f)
        {
            wait_cur_tm_buy -= delta;
            return;
        }
        if (cur_tm_buy == 0f) soundMgr.SendWwiseEvent(buy_show ? WwiseName.slot_win_x2_appears : WwiseName.slot_win_x2_disappears);
        cur_tm_buy += delta;
        var (lit, seen) = (Math.Min(cur_tm_buy / LightSeconds, 1f), Math.Min(cur_tm_buy / DarkSeconds, 1f));
        if (buy_show) (lit, seen) = (1f - lit, 1f - seen);
        var grey = 1f - Darkness * (1f - seen);
        light?.Alpha = lit;
        drum?.Color = new(grey, grey, grey);
        foreach (var reel in reels) reel.Alpha = seen;
        if (cur_tm_buy < DarkSeconds) return;
        buy_active = false;
        if (!buy_show) soundMgr.SendWwiseEvent(WwiseName.slot_win_x2_stop_loop);
    }
}
