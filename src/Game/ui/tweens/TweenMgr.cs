/*
 * Makes the tween records and marks them for stopping; it does not step them. The public methods
 * get a record from For, which can take over a running one, or from New, then fill in the end
 * points and return it for further settings. Kinds lists the record types for the searches by id.
 * Kill and KillSeq only set a flag, so a stopped record can still be found for a while, and the
 * searches have to look at that flag.
 */
namespace Korva.Utilites;

/// <summary>
/// Starts, finds and stops tweens. With <c>checkobj</c> a tween that already drives the same element is taken over: it keeps its id
/// and loses its callbacks, so the earlier tween ends silently.
/// </summary>
public sealed class TweenMgr : BaseMgr
{
    readonly EcsFilter<TweenSeqComponent> seq;
    /// <summary>
    /// Raised before use, so the first id is 1 and 0 can mean "no tween". Tweens and sequences draw
    /// from the same counter.
    /// </summary>
    uint tid;

    public TweenMgr(EcsWorld world) : base(world)
    {
        seq = world.Filter<TweenSeqComponent>();
        // the order in which the kinds run in a frame
        Kinds =
        [
            Kind<TweenWaitComponent>(), Kind<TweenMoveComponent>(), Kind<TweenRecMoveComponent>(searched: false),
            Kind<TweenScaleComponent>(), Kind<TweenRotateComponent>(), Kind<TweenCGAlphaComponent>(),
            Kind<TweenSpriteAlphaComponent>(), Kind<TweenUIAlphaComponent>(), Kind<TweenSliderComponent>(searched: false),
            Kind<TweenVertexAlpha>(), Kind<TweenNumMoveComponent>(), Kind<TweenCircleComponent>(), Kind<TweenColorComponent>(),
        ];

        TweenKind Kind<T>(bool searched = true) where T : TweenBaseComponent =>
            new TweenKind<T>(world.Filter<T>()) { IsSearched = searched };
    }

    internal TweenKind[] Kinds { get; }

    internal EcsFilter<TweenSeqComponent> Sequences => seq;

    public TweenWaitComponent Wait(float tmMove, object? goCallback, Action? callback)
    {
        // The waiting time is the move time of a record that moves nothing; its end calls the
        // callback.
        var tween = New<TweenWaitComponent>(tmMove);
        tween.OnComplete(goCallback, callback);
        return tween;
    }

    public TweenMoveComponent Move(Node tr, Vector3 fromPos, Vector3 toPos, float tmMove, bool checkObj = false)
    {
        var tween = Vector<TweenMoveComponent, Node>(tr, fromPos, toPos, tmMove, checkObj);
        // A record that was taken over may still have this off, as Reset does not touch it.
        tween.isLocal = true;
        // Puts the node at the start at once, so it already stands there during a delay.
        tr.LocalPosition = fromPos;
        return tween;
    }

    public TweenRecMoveComponent RecMove(Rectangle rec, Vector3 fromPos, Vector3 toPos, float tmMove, bool checkObj = false)
    {
        rec.AnchoredPosition = new(fromPos.X, fromPos.Y);
        return Vector<TweenRecMoveComponent, Rectangle>(rec, fromPos, toPos, tmMove, checkObj);
    }

    public TweenScaleComponent Scale(Node tr, Vector3 from, Vector3 to, float tmMove, bool checkObj = false)
    {
        // Unlike Move, this does not write the start value: until the first step after a delay the
        // node keeps its old scale.
        var tween = Vector<TweenScaleComponent, Node>(tr, from, to, tmMove, checkObj);
        tween.isLocal = true;
        return tween;
    }

    public TweenRotateComponent Rotate(Node tr, Vector3 from, Vector3 to, float tmMove, bool checkObj = false) =>
        Vector<TweenRotateComponent, Node>(tr, from, to, tmMove, checkObj, revives: true);

    public TweenCGAlphaComponent CGAlpha(Group cg, float fromAlpha, float toAlpha, float tmMove, bool checkObj = false) =>
        Alpha<TweenCGAlphaComponent, Group>(cg, fromAlpha, toAlpha, tmMove, checkObj);

    public TweenUIAlphaComponent UIAlpha(Graphic graphic, float fromAlpha, float toAlpha, float tmMove, bool checkObj = false) =>
        Alpha<TweenUIAlphaComponent, Graphic>(graphic, fromAlpha, toAlpha, tmMove, checkObj);

    public TweenSpriteAlphaComponent SpriteAlpha(Sprite sr, float fromAlpha, float toAlpha, float tmMove, bool checkObj = false) =>
        Alpha<TweenSpriteAlphaComponent, Sprite>(sr, fromAlpha, toAlpha, tmMove, checkObj);

    public TweenVertexAlpha VertexAlpha(Node mesh, float fromAlpha, float toAlpha, float tmMove, bool checkObj = false) =>
        Alpha<TweenVertexAlpha, Node>(mesh, fromAlpha, toAlpha, tmMove, checkObj);

    public TweenSliderComponent Slider(Slider slider, float fromValue, float toValue, float tmMove, bool checkObj = false)
    {
        var tween = For<TweenSliderComponent, Slider>(slider, tmMove, checkObj, revives: true);
        (tween.fromValue, tween.toValue) = (fromValue, toValue);
        return tween;
    }

    public TweenNumMoveComponent NumMove(Label text, string templ, int from, int to, float tmMove, bool checkObj = false)
    {
        var tween = For<TweenNumMoveComponent, Label>(text, tmMove, checkObj);
        (tween.templ, tween.from, tween.to, tween.cur) = (templ, from, to, from - 1); // so the first step shows a number
        return tween;
    }

    public TweenCircleComponent CircleMove(Image circle, int from, int to, float tmMove, bool checkObj = false)
    {
        var tween = For<TweenCircleComponent, Image>(circle, tmMove, checkObj);
        (tween.from, tween.to, tween.cur) = (from, to, from - 1);
        return tween;
    }

    public TweenColorComponent ColorMove(Color from, Color to, float tmMove)
    {
        // Has no element to compare, so each call makes a new record.
        var tween = New<TweenColorComponent>(tmMove);
        (tween.from, tween.to) = (from, to);
        return tween;
    }

    public TweenSeqComponent Sequence(object? goCallback = null, Action? callback = null)
    {
        var seq = world.New<TweenSeqComponent>();
        // A sequence starts with no levels; AddTween and JoinTween fill it afterwards.
        seq.id = ++tid;
        world.Apply();
        return seq.OnComplete(goCallback, callback);
    }

    public bool IsTweenExists(uint id)
    {
        // Passes over the kinds that are not searched, so a running slider or rectangle move gives
        // false. A paused tween still counts, a killed one does not.
        foreach (var kind in Kinds)
            if (kind.IsSearched && kind.Find(id) is { kill: false }) return true;
        return false;
    }

    /// <summary>Stops a tween where it stands, without its callback. A member of a sequence takes the whole sequence with it.</summary>
    public void Kill(uint id)
    {
        foreach (var kind in Kinds)
        {
            // Looks through all kinds, also those IsTweenExists leaves out. An id that matches
            // nothing, such as that of a removed tween, has no effect.
            if (kind.Find(id) is not { } tween) continue;
            // Only the sequence gets the flag here, not the member itself.
            if (tween.seq is { } seq) KillSeq(seq.id);
            else tween.kill = true;
        }
    }

    public void KillSeq(uint id)
    {
        foreach (var (_, seq) in seq.Backwards)
        {
            if (seq.id != id) continue;
            seq.kill = true;
            return;
        }
    }

    T Vector<T, TTarget>(TTarget target, Vector3 from, Vector3 to, float tmMove, bool checkObj, bool revives = false)
        where T : TweenVectorComponent<TTarget>, new() where TTarget : class
    {
        // The end points are set after this call because a record that was taken over still holds
        // its old ones.
        var tween = For<T, TTarget>(target, tmMove, checkObj, revives);
        (tween.frompos, tween.topos) = (from, to);
        return tween;
    }

    T Alpha<T, TTarget>(TTarget target, float from, float to, float tmMove, bool checkObj)
        where T : TweenAlphaComponent<TTarget>, new() where TTarget : class
    {
        var tween = For<T, TTarget>(target, tmMove, checkObj, revives: true);
        (tween.fromAlpha, tween.toAlpha) = (from, to);
        return tween;
    }

    // Fades, turns and sliders revive a tween that was killed in this frame; the others ignore it.
    T For<T, TTarget>(TTarget target, float tmMove, bool checkObj, bool revives = false)
        where T : TweenTargetComponent<TTarget>, new() where TTarget : class
    {
        // Searches from the newest record back and compares targets by reference. If a fade is
        // killed and started again with checkObj before its record is removed, the same record is
        // used again and Reset clears its kill flag; a Move in that case passes over the killed
        // record and gets a new one.
        T? tween = null;
        if (checkObj)
            foreach (var (_, there) in world.Filter<T>().Backwards)
                if (there.target == target && (revives || !there.kill)) { tween = there; break; }

        if (tween is null) tween = New<T>(tmMove);
        else
        {
            // Must come before the time is set, as it zeroes it. It also takes the tween out of
            // its sequence. The id stays, so whoever kept it now holds the new move.
            tween.Reset();
            tween.tmMove = tmMove;
        }
        // Needed in both cases: a new record has no target yet, and Reset leaves the old one in
        // place.
        tween.target = target;
        return tween;
    }

    T New<T>(float tmMove) where T : TweenBaseComponent, new()
    {
        var tween = world.New<T>();
        (tween.id, tween.tmMove) = (++tid, tmMove);
        world.Apply();
        return tween;
    }
}
