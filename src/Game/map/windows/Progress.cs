/*
 * Lists the map's places as a scrolling row and starts it at the player's own. Init compares each
 * stage with the player's location, picks a state and a picture, and adds them to the wrap content
 * as StageProgressData. The wrap content takes an entry's length from its state, and
 * StageProgressWrapItem turns on the one part that fits. OnUpdate passes the frame time on to the
 * list.
 */
using Korva.WrapContent;

/// <summary>The places of the map one after another, and how far the player has come.</summary>
public sealed class Progress : BaseWindow
{
    StageProgressWrapContent Wrap => field ??= Part<StageProgressWrapContent>("Body/Scroll View/Viewport");

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        var place = dataMgr.GetPlayerLoc();
        for (var stage = 0; stage < dataMgr.GetLocationCount(); stage++)
        {
            // With the player at place 2, stages 0 and 1 are passed, 2 is current and 3 onwards
            // are ahead. A place equal to the count would make all of them passed and none
            // current.
            var state = stage < place ? StageState.passed : stage == place ? StageState.current : StageState.ahead;
            Wrap.AddItem(new(state, wndMgr.GetSpriteCashe(StageProgressData.SpriteOf(state, stage))));
        }
        Wrap.ScrollTo(place, 0f, 0f);
    }

    protected override void OnUpdate() => Wrap.Run(App.Clock.Delta);
}

public enum StageState { passed, current, ahead }

/// <summary>
/// Places ahead use the LocPG pictures, while passed and current ones share LocP. The number is the
/// stage plus one in two digits: stage 0 passed gives LocP_01, stage 9 ahead gives LocPG_10.
/// </summary>
public readonly record struct StageProgressData(StageState type, Picture? icon)
{
    /// <param name="stage">Counted from 0.</param>
    public static string SpriteOf(StageState state, int stage) => $"{(state == StageState.ahead ? "LocPG" : "LocP")}_{stage + 1:00}";
}

public sealed class StageProgressWrapContent : BaseWrapContent<StageProgressData, StageProgressWrapItem>
{
    /// <summary>
    /// Depends on the state alone, so the current place is longer than its neighbours wherever it
    /// stands in the row.
    /// </summary>
    protected override float GetItemSize(StageProgressData data) => data.type == StageState.current ? 712f : 551f;
}

public sealed class StageProgressWrapItem : Behaviour, IBaseItem<StageProgressData>
{
    /// <summary>
    /// Sets all three parts on each call, so nothing shown for an earlier entry can stay visible.
    /// Only the active part gets the picture.
    /// </summary>
    public void SetData(int index, StageProgressData data)
    {
        Show("Complete", StageState.passed);
        Show("Current", StageState.current);
        Show("Uncomplete", StageState.ahead);

        void Show(string part, StageState state)
        {
            var node = Node.Part(part);
            node.Active = data.type == state;
            if (node.Active) node.Part<Image>("Icon").Picture = data.icon;
        }
    }
}
