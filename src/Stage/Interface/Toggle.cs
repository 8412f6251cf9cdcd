namespace Mirelune.Stage;

/// <summary>A button that stays on or off.</summary>
public class Toggle : Button
{
    bool on;

    public event Action<bool>? Changed;

    public bool On
    {
        get => on;
        set
        {
            if (on == value) return;
            on = value;
            ShowMark();
            Changed?.Invoke(value);
        }
    }

    /// <summary>What is shown while it is on; without one, the part "Mark".</summary>
    public Node? Mark { get; set; }

    public override void Click()
    {
        On = !On;
        Tell();
    }

    protected override void OnEnable() => ShowMark();

    void ShowMark()
    {
        if (IsOnNode) (Mark ?? Node.Find("Mark"))?.Active = on;
    }
}
