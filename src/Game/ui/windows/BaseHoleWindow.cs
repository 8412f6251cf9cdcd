/*
 * Replaces the base window's way in and out with a hole that fades and shrinks and a middle part
 * that moves and scales. A window class calls GetHoleGO in Init to look up both; without that call
 * the animations are skipped and only the waits run. OnShow ends in GiveToPlayer, while
 * CloseAction runs the callback that the base class passes in for hiding or closing.
 */
namespace Korva.Utilites;

/// <summary>Opens through a dark hole that closes round its middle part, which springs up from below.</summary>
public abstract class BaseHoleWindow : BaseWindow
{
    const float HoleTime = .5f, LeaveTime = .45f, CenterDelay = .1f; // seconds
    const float CenterRise = 300f; // canvas units

    static readonly Vector3 wide = new(4f, 4f, 1f), small = new(.5f, .5f, 1f);

    protected Node? blackHoleTr;
    protected Group? blackHoleCG;
    protected Rectangle? centerRec;
    protected Vector3 endCenter, startCenter;

    /// <summary>Finds the hole and the middle part; to be called from Init.</summary>
    protected virtual void GetHoleGO()
    {
        blackHoleTr = Part("BlackHole");
        blackHoleCG = blackHoleTr.GetOrAdd<Group>();
        centerRec = Part("Center").MakeRect();
        // The middle rests where the template puts it and starts 300 units lower: a y of 0 gives a
        // start at -300.
        endCenter = new(centerRec.AnchoredPosition, 0f);
        startCenter = endCenter - new Vector3(0f, CenterRise, 0f);
    }

    protected override void OnShow()
    {
        canClose = false;
        // Cleared before the node becomes active, or the hole could show at the template's alpha
        // before its tween first moves.
        blackHoleCG?.Alpha = 0f;
        StartInteractive(false);
        Node.Active = true;
        OnAfterActive();
        if (blackHoleCG is not null && blackHoleTr is not null)
        {
            tweenMgr.CGAlpha(blackHoleCG, 0f, 1f, HoleTime, checkObj: true);
            tweenMgr.Scale(blackHoleTr, wide, Vector3.One, HoleTime, checkObj: true);
        }
        if (centerRec is not null)
        {
            tweenMgr.Scale(centerRec.Node, small, Vector3.One, HoleTime, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
            tweenMgr.RecMove(centerRec, startCenter, endCenter, LeaveTime, checkObj: true)
                .SetEase(Easing.Ease.EaseOutBack).SetDelay(CenterDelay);
        }
        // A wait of its own, not the end of a tween, so that a window without these parts is
        // handed over too.
        tweenMgr.Wait(HoleTime, Node, GiveToPlayer);
    }

    protected override void CloseAction(Action onComplete)
    {
        StartInteractive(false);
        if (blackHoleCG is not null) tweenMgr.CGAlpha(blackHoleCG, 1f, 0f, LeaveTime, checkObj: true);
        if (centerRec is not null)
        {
            tweenMgr.Scale(centerRec.Node, Vector3.One, small, LeaveTime, checkObj: true).SetEase(Easing.Ease.EaseInBack);
            tweenMgr.RecMove(centerRec, endCenter, startCenter, LeaveTime, checkObj: true)
                .SetEase(Easing.Ease.EaseInBack).SetDelay(CenterDelay);
        }
        // The fade takes .45 s, so it is done before this wait of .5 s ends.
        tweenMgr.Wait(HoleTime, Node, onComplete);
    }
}
