// A prize comes forward in the middle and flies to its counter.
public sealed partial class SlotMachine
{
    const float TmRewardCreateWait = .6f, TmRewardMoveWait = 1f, TmRewardMove = .8f; // seconds
    const float RingAlpha = .41f, LandingAside = 50f;

    /// <summary>
    /// These parts are looked up at first use and then kept.
    /// </summary>
    Node RewardBox => field ??= Part("Center/Reward");
    Node RewardItem => field ??= Part("Center/Reward/Item");
    Image RewardIcon => field ??= Part<Image>("Center/Reward/Item/Icon");
    Label RewardText => field ??= Part<Label>("Center/Reward/Item/Text");
    Image Ring => field ??= Part<Image>("Center/Reward/RingBig");

    /// <summary>
    /// Null means that no prize is on its way; IsRewardPlay and thereby the next spin depend on it.
    /// </summary>
    ItemInfo? flying;
    Vector3 startPos, endPos;
    int flyingAmount;
    float flightTime;
    bool isCreated, isWhoosh;

    public bool IsRewardPlay() => flying is not null;

    /// <summary>
    /// Only prepares the flight; nothing appears until RunReward has counted past the wait. A prize
    /// still flying would be replaced, but StartPlay refuses a spin while there is one.
    /// </summary>
    void StartReward(ItemInfo item, int amount, float wait)
    {
        // The item still lies where the last flight ended, so it has to go back before its
        // position is taken as the start.
        RewardItem.LocalPosition = default;
        (flying, flyingAmount, flightTime, startPos) = (item, amount, -wait, RewardItem.Position);
        isCreated = isWhoosh = false;
        RewardIcon.Picture = wndMgr.GetSpriteCompressCashe($"{WindowMgr.GetUIPlayerItem_154SpriteName(item.type)}_Slot");
        RewardText.Text = LocalizationUtility.GetFormatNumber(amount);
    }

    /// <summary>
    /// Without a wait the prize appears at .6 s, sets off at 1.6 s and lands at 2.4 s. After a
    /// Jackpot the time starts at -2, and all of this comes 2 s later.
    /// </summary>
    void RunReward(float delta)
    {
        if (flying is null) return;
        flightTime += delta;
        if (flightTime < TmRewardCreateWait) return;
        if (!isCreated) ComeForward(flying);

        var way = flightTime - TmRewardCreateWait - TmRewardMoveWait;
        if (way < 0f) return;
        if (!isWhoosh) soundMgr.SendWwiseEvent(WwiseName.slot_whoosh);
        isWhoosh = true;
        var t = Math.Min(way / TmRewardMove, 1f);
        // Only the height uses the easing, which first pulls back a little, so the path is a curve
        // and not a straight line.
        RewardItem.Position = new(float.Lerp(startPos.X, endPos.X, t), float.Lerp(startPos.Y, endPos.Y, Easing.EaseInBack(t)), startPos.Z);
        // Shrinks to .4 of its size by the time it lands.
        RewardItem.LocalScale = new(1f - .6f * t, 1f - .6f * t, 1f);
        Ring.Alpha = RingAlpha * (1f - t);
        if (t >= 1f) Land(flying);
    }

    /// <summary>
    /// May come before the prize has even appeared. Nothing is lost, since StartPlay has booked it
    /// already, and Land needs nothing that ComeForward sets.
    /// </summary>
    public void LandReward()
    {
        if (flying is not null) Land(flying);
    }

    void ComeForward(ItemInfo item)
    {
        isCreated = true;
        soundMgr.SendWwiseEvent(WwiseName.slot_reward);
        RewardBox.Active = true;
        Ring.Alpha = RingAlpha;
        tweenMgr.Scale(RewardItem, new(0f, 0f, 1f), Vector3.One, GrowSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
        // The goal is read when the prize appears, 50 units to the left of the counter; if the
        // counter moves later, the flight does not follow.
        endPos = item.main_tr.Position - new Vector3(LandingAside, 0f, 0f);
    }

    void Land(ItemInfo item)
    {
        // Cleared first, so that a further LandReward finds nothing and the amount is counted only
        // once.
        flying = null;
        RewardBox.Active = false;
        soundMgr.SendWwiseEvent(WwiseName.slot_blue_label);
        if (item.main_tr.LocalScale.X < .1f)
            tweenMgr.Scale(item.main_tr, new(0f, 0f, 1f), Vector3.One, GrowSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
        // The counter starts to count only now, though the prize was booked when the spin began.
        StartCount(item, flyingAmount);
        wndMgr.ShowEffect("Windows/Element/SlotMachine/GetItem_Particle", item.main_tr.Position);
    }
}
