/// <summary>Lets the clips of its node's animator play sounds and post events, by their calls "PlaySound" and "SendEvent".</summary>
public sealed class AnimationHelper : Behaviour, IAnimationListener
{
    public void OnAnimation(string call, string text)
    {
        if (call == nameof(PlaySound)) PlaySound(text);
        else if (call == nameof(SendEvent)) SendEvent(text);
    }

    public void PlaySound(string name)
    {
        if (Enum.TryParse<WwiseName>(name, out var sound)) soundMgr.SendWwiseEvent(sound);
        else App.Log.Error($"can't find sound name {name}");
    }

    public void SendEvent(string name)
    {
        if (Enum.TryParse<EventMsgType>(name, out var type)) eventMgr.AddSender(Node, type);
        else App.Log.Error($"can't find event name {name}");
    }
}

/// <summary>Plays a clip of its node's animator whenever it is shown. One of many alike starts at a random moment of the clip.</summary>
public sealed class AnimationPlay : Behaviour
{
    // set in the template
    public string animationName = "";
    public bool randomTime;
    public float startTime;

    protected override void OnCreate()
    {
        if (randomTime) startTime = App.Scatter.NextSingle();
    }

    protected override void OnEnable() => Get<Animator>()?.Play(animationName, startTime);
}

/// <summary>Sounds for a node that is no <see cref="BaseButton"/>: when a finger presses it, lets go, and clicks.</summary>
public sealed class ClickWwiseEvent : Behaviour, IPointerHandler
{
    // set in the template
    public WwiseName downEventName, upEventName, clickEventName;

    public bool Handles(PointerKind kind) => EventOf(kind) != WwiseName.none;

    public void OnPointer(PointerEvent e) => soundMgr.SendWwiseEvent(EventOf(e.Kind));

    WwiseName EventOf(PointerKind kind) => kind switch
    {
        PointerKind.Down => downEventName,
        PointerKind.Up => upEventName,
        PointerKind.Click => clickEventName,
        _ => WwiseName.none,
    };
}
