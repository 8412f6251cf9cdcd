// A prize comes forward in the middle and flies to its counter.
public sealed partial class SlotMachine
{
    const float tm_rewrad_create_wait = .6f, tm_rewrad_move_wait = 1f, tm_rewrad_move = .8f; // sic; seconds
    const float RingAlpha = .41f, LandingAside = 50f;

    Node reward_tr => field ??= Part("Center/Reward");
    Node reward_item => field ??= Part("Center/Reward/Item");
    Image reward_icon => field ??= Part<Image>("Center/Reward/Item/Icon");
    Label reward_text => field ??= Part<Label>("Center/Reward/Item/Text");
    Image ring => field ??= Part<Image>("Center/Reward/RingBig");

    ItemInfo? flying;
    Vector3 start_pos, end_pos;
    int flying_amount;
    float flight_time;
    bool is_created, is_whoosh;

    public bool IsRewardPlay() => flying is not null;

    void StartReward(ItemInfo item, int amount, float wait)
    {
        reward_item.LocalPosition = default;
        (flying, flying_amount, flight_time, start_pos) = (item, amount, -wait, reward_item.Position);
        is_created = is_whoosh = false;
        reward_icon.Picture = wndMgr.GetSpriteCompressCashe($"{WindowMgr.GetUIPlayerItem_154SpriteName(item.type)}_Slot");
        reward_text.Text = LocalizationUtility.GetFormatNumber(amount);
    }

    void RunReward(float delta)
    {
        if (flying is null) return;
        flight_time += delta;
        if (flight_time < tm_rewrad_create_wait) return;
        if (!is_created) ComeForward(flying);

        var way = flight_time - tm_rewrad_create_wait - tm_rewrad_move_wait;
        if (way < 0f) return;
        if (!is_whoosh) soundMgr.SendWwiseEvent(WwiseName.slot_whoosh);
        is_whoosh = true;
        var t = Math.Min(way / tm_rewrad_move, 1f);
        reward_item.Position = new(float.Lerp(start_pos.X, end_pos.X, t), float.Lerp(start_pos.Y, end_pos.Y, Easing.EaseInBack(t)), start_pos.Z);
        reward_item.LocalScale = new(1f - .6f * t, 1f - .6f * t, 1f);
        ring.Alpha = RingAlpha * (1f - t);
        if (t >= 1f) Land(flying);
    }

    public void LandReward()
    {
        if (flying is not null) Land(flying);
    }

    void ComeForward(ItemInfo item)
    {
        is_created = true;
        soundMgr.SendWwiseEvent(WwiseName.slot_reward);
        reward_tr.Active = true;
        ring.Alpha = RingAlpha;
        tweenMgr.Scale(reward_item, new(0f, 0f, 1f), Vector3.One, GrowSeconds, checkobj: true).SetEase(Easing.Ease.EaseOutBack);
        end_pos = item.main_tr.Position - new Vector3(LandingAside, 0f, 0f);
    }

    void Land(ItemInfo item)
    {
        flying = null;
        reward_tr.Active = false;
        soundMgr.SendWwiseEvent(WwiseName.slot_blue_label);
        if (item.main_tr.LocalScale.X < .1f)
            tweenMgr.Scale(item.main_tr, new(0f, 0f, 1f), Vector3.One, GrowSeconds, checkobj: true).SetEase(Easing.Ease.EaseOutBack);
        StartCount(item, flying_amount);
        wndMgr.ShowEffect("Windows/Element/SlotMachine/GetItem_Particle", item.main_tr.Position);
    }
}
