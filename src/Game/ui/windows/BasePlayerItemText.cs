namespace Korva.Utilites;

/// <summary>Shows how much of something the player has, and counts to a new number when that changes.</summary>
public sealed class BasePlayerItemText : Behaviour
{
    const float CountTime = .25f, CountUpDelay = .5f; // seconds

    /// <summary>A fixed text in place of a certain count.</summary>
    public sealed record TextInfo(int count, string text);

    // set in the template
    public PlayerItemType itemtype;
    public string textTemplate = "";
    public bool isCounter, isNumFormat = true;

    public TextInfo[] textarr = [];

    EcsFilter<UIDataRefreshComponent> _uidatarefresh => field ??= WorldMgr.GetWorld().Filter<UIDataRefreshComponent>();
    EcsFilter<UIDataInfinityComponent> _uidatainfinity => field ??= WorldMgr.GetWorld().Filter<UIDataInfinityComponent>();
    Label? text;
    int last_value, show_value, delta_value, dir_val;
    float tmwait, curtmwait;
    bool infinityset, init;

    public void Init()
    {
        if (init) return;
        init = true;
        text = Get<Label>();
        if (isCounter && text is not null) text.Tabular = true;
    }

    protected override void OnEnable()
    {
        Init();
        eventMgr.AddReceiver(Node, EventMsgType.NewLocalizationReady, OnLocalizationChanged);
        if (IsInfinityVal()) SetInfinityText();
        else SetNumberText();
    }

    protected override void OnDisable()
    {
        if (init) eventMgr.RemoveReceiver(Node);
    }

    public void OnUpdate()
    {
        if (!init) return;
        if (IsInfinityVal())
        {
            if (!infinityset) SetInfinityText();
            return;
        }
        if (infinityset) SetNumberText(); // the unlimited time is over
        if (IsChanged())
        {
            if (isCounter) PrepareCount();
            else SetNumberText();
        }
        RunCount();
    }

    public void SetItemType(PlayerItemType newtype)
    {
        itemtype = newtype;
        if (init) SetNumberText();
    }

    public void SetText() => SetNumberText();

    public void SetNumberText()
    {
        last_value = show_value = dataMgr.GetPlayerItemCount(itemtype);
        dir_val = 1;
        infinityset = false;
        Show(last_value);
    }

    public string GetLabelText(int count)
    {
        var number = Array.Find(textarr, t => t.count == count && t.text.Length > 0)?.text ?? GetNumberToText(count);
        return textTemplate.Length == 0 ? number : string.Format(textTemplate, number);
    }

    public string GetNumberToText(int count) => isNumFormat ? LocalizationUtility.GetFormatNumber(count) : count.ToString();

    // The way is measured from the number that is seen, so that a gain and a payment in one moment still end right.
    public void PrepareCount()
    {
        var target = dataMgr.GetPlayerItemCount(itemtype);
        if (target == show_value && target != last_value) return; // on its way there already
        show_value = target;
        var up = target > last_value;
        dir_val = up ? 1 : -1;
        if (up) (tmwait, curtmwait) = (CountUpDelay, 0f);
        else tmwait = 0f;

        var steps = (int)(CountTime / Math.Max(App.Clock.SmoothDelta, .0001f));
        delta_value = (show_value - last_value) / Math.Max(steps, 1);
        if (delta_value * dir_val <= 0) delta_value = dir_val;
    }

    public void RunCount()
    {
        if (last_value == show_value) return;
        curtmwait += App.Clock.Delta;
        if (tmwait > curtmwait) return;
        last_value += delta_value;
        if ((show_value - last_value) * dir_val < 0) last_value = show_value;
        Show(last_value);
    }

    public bool IsInfinityVal()
    {
        foreach (var (_, mark) in _uidatainfinity)
            if (mark.itemtype == itemtype) return true;
        return false;
    }

    public void SetInfinityText()
    {
        infinityset = true;
        if (text is not null) text.Text = "∞";
    }

    public void OnLocalizationChanged(Node? sender, object? data) => SetNumberText();

    bool IsChanged()
    {
        foreach (var (_, mark) in _uidatarefresh)
            if (mark.itemtype == itemtype) return true;
        return false;
    }

    void Show(int count)
    {
        if (text is not null) text.Text = GetLabelText(count);
    }
}
