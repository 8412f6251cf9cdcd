// The machine's lamps, its lever, and the dark that falls on it when the chips have run out.
public sealed partial class SlotLocation
{
    const float RestBlink = .6f, SpinBlink = .14f, WinBlink = .08f, WinSeconds = 2.4f;
    const float LeverSeconds = .55f;
    const float LightSeconds = .2f, DarkSeconds = .3f, Darkness = .357f;

    Sprite? light, drum, lever;
    Picture? leverUp, leverDown;
    readonly Picture?[] lights = new Picture?[2];
    /// <summary>
    /// The lever's time starts at its end, so the lever rests until PullLever sets it to 0.
    /// </summary>
    float blink, winTime, leverTime = LeverSeconds;
    int phase;
    /// <summary>
    /// buyActive means that a fade is under way, buyShow that it leads to the dark. After Darken
    /// has run out, buyShow stays true, and HideBuy can tell from it that there is something to
    /// light up.
    /// </summary>
    bool buyActive, buyShow;
    float curTmBuy, waitCurTmBuy;

    /// <summary>
    /// Keeps the pictures that the machine comes with as the first light and the raised lever.
    /// Build calls it before it sets init, so the Run methods find the parts in place.
    /// </summary>
    void FindLights(Node machine)
    {
        light = machine.Part<Sprite>("Body/BodyLeft/Light");
        drum = machine.Part<Sprite>("Body/Baraban");
        lever = machine.Part<Sprite>("Body/Lever");
        (leverUp, leverDown) = (lever.Picture, App.Resources.Picture("SlotMachine/Lever_Down"));
        (lights[0], lights[1]) = (light.Picture, App.Resources.Picture("SlotMachine/Light2"));
    }

    void RunLights(float delta)
    {
        winTime = Math.Max(winTime - delta, 0f);
        blink -= delta;
        if (blink > 0f) return;
        // A win goes before a spin and a spin before rest. A new pace takes effect only when the
        // current interval has run out.
        blink = winTime > 0f ? WinBlink : IsReelMoving ? SpinBlink : RestBlink;
        phase = 1 - phase;
        light?.Picture = lights[phase];
    }

    void PullLever() => leverTime = 0f;

    void RunLever(float delta)
    {
        if (lever is null || leverTime >= LeverSeconds) return;
        leverTime = Math.Min(leverTime + delta, LeverSeconds);
        // One full turn of the cosine: up at 0, down at the middle, up again at the end. The
        // lowered picture shows from about .14 s to .41 s, and the scale stays at .1 or more so
        // that the lever does not vanish.
        var up = MathF.Cos(2f * MathF.PI * leverTime / LeverSeconds);
        lever.Picture = up >= 0f ? leverUp : leverDown;
        lever.Node.LocalScale = new(1f, Math.Max(Math.Abs(up), .1f), 1f);
    }

    void Darken(float wait) => (buyActive, buyShow, curTmBuy, waitCurTmBuy) = (true, true, 0f, wait);

    /// <summary>There are chips again.</summary>
    public void HideBuy()
    {
        // Does nothing when the machine is lit and no fade is running, so it can be called at any
        // time.
        if (buyActive || buyShow) (buyActive, buyShow, curTmBuy, waitCurTmBuy) = (true, false, 0f, 0f);
    }

    void RunBuy(float delta)
    {
        if (!buyActive) return;
        if (waitCurTmBuy > 0f)
        {
            waitCurTmBuy -= delta;
            return;
        }
        // The time is exactly 0 only when the fade begins, after the wait, so the sound goes with
        // its start.
        if (curTmBuy == 0f) soundMgr.SendWwiseEvent(buyShow ? WwiseName.slot_win_x2_appears : WwiseName.slot_win_x2_disappears);
        curTmBuy += delta;
        var (lit, seen) = (Math.Min(curTmBuy / LightSeconds, 1f), Math.Min(curTmBuy / DarkSeconds, 1f));
        // Darkening is the same fade run backwards. The lamp takes .2 s, the reels and the drum .3
        // s, and the drum ends at a grey of 1 - .357 = .643.
        if (buyShow) (lit, seen) = (1f - lit, 1f - seen);
        var grey = 1f - Darkness * (1f - seen);
        light?.Alpha = lit;
        drum?.Color = new(grey, grey, grey);
        foreach (var reel in reels) reel.Alpha = seen;
        if (curTmBuy < DarkSeconds) return;
        buyActive = false;
        if (!buyShow) soundMgr.SendWwiseEvent(WwiseName.slot_win_x2_stop_loop);
    }
}
