/// <summary>The table of the place fades in over the map when a level begins, and away when it ends.</summary>
public sealed partial class MainLocation
{
    /// <summary>To be called when a level is likely to begin soon, so that its table shows without a delay.</summary>
    public void PrepareTable()
    {
        if (backGameTr.Exists()) App.Resources.Prepare(backGameTr);
    }

    public void ShowBack(string backName, float tmShow)
    {
        if (!backGameTr.Exists()) return;
        FadeTable(backGameTr, 0f, 1f, tmShow, () =>
        {
            if (backMetaTr.Exists()) backMetaTr.Active = false;
        });
    }

    public void HideBack(string backName, float tmShow)
    {
        if (!backGameTr.Exists()) return;
        if (backMetaTr.Exists()) backMetaTr.Active = true;
        FadeTable(backGameTr, 1f, 0f, tmShow, () => backGameTr.Active = false);
    }

    void FadeTable(Node table, float from, float to, float time, Action then)
    {
        var look = table.GetOrAdd<Group>();
        table.Active = true;
        if (time <= 0f)
        {
            look.Alpha = to;
            then();
            return;
        }
        tweenMgr.CGAlpha(look, from, to, time, checkObj: true).OnComplete(table, then);
    }
}
