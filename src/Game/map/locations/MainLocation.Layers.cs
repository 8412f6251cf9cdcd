/// <summary>The table of the place fades in over the map when a level begins, and away when it ends.</summary>
public sealed partial class MainLocation
{
    /// <summary>A level is likely to begin soon: its table should be there at once.</summary>
    public void PrepareTable()
    {
        if (back_game_tr.Exists()) App.Resources.Prepare(back_game_tr);
    }

    public void ShowBack(string backName, float tmShow)
    {
        if (!back_game_tr.Exists()) return;
        FadeTable(back_game_tr, 0f, 1f, tmShow, () =>
        {
            if (back_meta_tr.Exists()) back_meta_tr.Active = false;
        });
    }

    public void HideBack(string backName, float tmShow)
    {
        if (!back_game_tr.Exists()) return;
        if (back_meta_tr.Exists()) back_meta_tr.Active = true;
        FadeTable(back_game_tr, 1f, 0f, tmShow, () => back_game_tr.Active = false);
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
        tweenMgr.CGAlpha(look, from, to, time, checkobj: true).OnComplete(table, then);
    }
}
