/// <summary>Lets the clips of the animator beside it sound and tell: their calls "PlaySound" and "SendEvent" name what.</summary>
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

/// <summary>Plays a clip of the animator beside it whenever it is shown, from anywhere within if it is one of many alike.</summary>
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

/// <summary>Sounds for a node that is no <see cref="BaseButton"/>: under the finger, when it leaves, and on a click.</summary>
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
