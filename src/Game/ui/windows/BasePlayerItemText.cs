/*
 * Keeps a label in step with the count of one item type in dataMgr. The window that holds it calls
 * OnUpdate each frame while it is shown. A refresh mark for the item makes a counter aim at the
 * new count in PrepareCount, and RunCount then walks there frame by frame; other labels jump
 * through SetNumberText. While an infinity mark for the item exists, ∞ replaces the number.
 */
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

    EcsFilter<UIDataRefreshComponent> UiDataRefresh => field ??= WorldMgr.GetWorld().Filter<UIDataRefreshComponent>();
    EcsFilter<UIDataInfinityComponent> UiDataInfinity => field ??= WorldMgr.GetWorld().Filter<UIDataInfinityComponent>();
    Label? text;
    /// <summary>
    /// lastValue is the number on the label, showValue the one it counts towards, deltaValue the
    /// signed step per frame and dirVal its direction, 1 or -1.
    /// </summary>
    int lastValue, showValue, deltaValue, dirVal;
    float tmWait, curTmWait;
    bool infinitySet, init;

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
            if (!infinitySet) SetInfinityText();
            return;
        }
        if (infinitySet) SetNumberText(); // the unlimited time is over
        if (IsChanged())
        {
            if (isCounter) PrepareCount();
            else SetNumberText();
        }
        RunCount();
    }

    public void SetItemType(PlayerItemType newType)
    {
        itemtype = newType;
        if (init) SetNumberText();
    }

    public void SetText() => SetNumberText();

    public void SetNumberText()
    {
        // Giving both the same value also ends a count that is still running.
        lastValue = showValue = dataMgr.GetPlayerItemCount(itemtype);
        dirVal = 1;
        infinitySet = false;
        Show(lastValue);
    }

    public string GetLabelText(int count)
    {
        // An entry with an empty text is passed over, and the plain number is used. The template
        // wraps either one: "x{0}" makes 5 into "x5".
        var number = Array.Find(textarr, t => t.count == count && t.text.Length > 0)?.text ?? GetNumberToText(count);
        return textTemplate.Length == 0 ? number : string.Format(textTemplate, number);
    }

    public string GetNumberToText(int count) => isNumFormat ? LocalizationUtility.GetFormatNumber(count) : count.ToString();

    // The difference is measured from the number that is shown, so that a gain and a payment in one moment still end right.
    public void PrepareCount()
    {
        var target = dataMgr.GetPlayerItemCount(itemtype);
        // A mark that stays for several frames must not start the delay again.
        if (target == showValue && target != lastValue) return; // on its way there already
        showValue = target;
        var up = target > lastValue;
        dirVal = up ? 1 : -1;
        // A gain waits half a second before it counts; a payment starts at once.
        if (up) (tmWait, curTmWait) = (CountUpDelay, 0f);
        else tmWait = 0f;

        // From 0 to 100 with frames of .02 s there are 12 steps of 8 each. The thirteenth would
        // reach 104, and RunCount stops it at 100.
        var steps = (int)(CountTime / Math.Max(App.Clock.SmoothDelta, .0001f));
        deltaValue = (showValue - lastValue) / Math.Max(steps, 1);
        // A difference smaller than the number of steps divides to 0 and would never arrive, so it
        // goes by one: 5 over 12 steps takes 5 frames.
        if (deltaValue * dirVal <= 0) deltaValue = dirVal;
    }

    public void RunCount()
    {
        if (lastValue == showValue) return;
        curTmWait += App.Clock.Delta;
        if (tmWait > curTmWait) return;
        lastValue += deltaValue;
        if ((showValue - lastValue) * dirVal < 0) lastValue = showValue;
        Show(lastValue);
    }

    public bool IsInfinityVal()
    {
        foreach (var (_, mark) in UiDataInfinity)
            if (mark.itemtype == itemtype) return true;
        return false;
    }

    public void SetInfinityText()
    {
        infinitySet = true;
        text?.Text = "∞";
    }

    /// <summary>
    /// This clears infinitySet as well, so during unlimited time the next OnUpdate puts ∞ back.
    /// </summary>
    public void OnLocalizationChanged(Node? sender, object? data) => SetNumberText();

    bool IsChanged()
    {
        // The mark is only read here, so that other labels of the same item can see it too.
        foreach (var (_, mark) in UiDataRefresh)
            if (mark.itemtype == itemtype) return true;
        return false;
    }

    void Show(int count)
    {
        text?.Text = GetLabelText(count);
    }
}
