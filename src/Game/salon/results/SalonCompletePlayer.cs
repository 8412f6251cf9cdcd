/// <summary>The end of the player's own reading.</summary>
public sealed class SalonCompletePlayer : SalonResult
{
    const float Read = 4.2f, Closes = .5f; // seconds

    float time;

    public override void Init(bool fistTime)
    {
        if (fistTime) Part<Image>("Card/Image").Picture = Room?.GetCardSprite(dataMgr.GetCardTypePlayer());
    }

    protected override void OnUpdate()
    {
        time += App.Clock.Delta;
        // Leave sets animComplete, so the frames before the window closes half a second later
        // don't start the farewell again.
        if (animComplete || time < Read) return;
        Leave(Closes);
        soundMgr.SendWwiseEvent(WwiseName.music_state_salon);
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Fades the guest back in, since the player no longer needs his chair.
        Room?.LendChair(false);
    }
}
