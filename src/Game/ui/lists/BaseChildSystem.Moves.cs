namespace Korva.WrapContent;

/// <summary>What moves a list: the finger, its own swing, and calls that ask for a record.</summary>
public sealed partial class BaseChildSystem<T, M>
{
    public void OnDrag(Vector2 delta)
    {
        if (!isViewItemsReady) return;
        swing.Drag((config.direction.IsUpright() ? delta.Y : delta.X) * config.direction.Sign());
        SetViews();
    }

    public void OnEndDrag() => swing.Release();

    /// <param name="step">Positive moves on.</param>
    public void OnWheel(float step)
    {
        swing.Wheel(step);
        SetViews();
    }

    public void StopInertia() => swing.Stop();

    public void ScrollTo(int index, float tmMove, float tmWait) => swing.GoTo(GetScrollValForIndex(index), tmMove, tmWait);

    // A list that begins below or on the left leaves room for what came before the record.
    float GetScrollValForIndex(int index)
    {
        if (dataArr.Count == 0) return 0f;
        index = Math.Clamp(index, 0, dataArr.Count - 1);
        return startArr.Items[index] - (config.direction.CanGiveWay() ? (swing.Seen / 2f + sizeArr.Items[index]) / 2f : 0f);
    }
}
