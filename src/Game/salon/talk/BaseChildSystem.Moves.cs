using Korva.WrapContent;

namespace SalonWrapContent;

/// <summary>How entries come, make room and go.</summary>
public sealed partial class BaseChildSystem<T, M>
{
    const float GiveShare = .4f; // of what is seen
    const float BackSpeed = 3000f; // units a second
    const float Still = .1f, SlideIn = 70f, Squash = .025f, SlowerAbove = 7000f; // canvas units; a share of the height; units that add a second
    const float MakeRoom = .6f, RoomIsMade = .51f, NextOne = .1f; // seconds
    const float AnswerFades = .25f, AnswerRises = .5f;

    sealed class Slide : WaitMove
    {
        public bool on;
        public float from, to;

        /// <summary>How far beside the column it begins.</summary>
        public float aside;
    }

    sealed class Fade : WaitMove
    {
        public bool on;
    }

    readonly List<ItemInfo> leaving = [];
    (T[] data, float tm_wait)? later;

    /// <summary>Entries still come, go or make room.</summary>
    public bool IsBusy() => later is not null || leaving.Count > 0 || itemArr.Exists(static item => item.move.on);

    /// <summary>Older entries make room, then the new ones come in, one after the other.</summary>
    /// <param name="dx">From which side: -1 left, 1 right, 0 neither.</param>
    public void AddItemMove(T[] data, float tmWait, float dx)
    {
        swing.Stop();
        if (MathF.Abs(swing.Way) > Still)
        {
            later = (data, tmWait + NextOne);
            swing.GoTo(0f, MathF.Abs(swing.Way) / BackSpeed, 0f, Easing.Ease.EaseOutQuad);
            return;
        }
        var before = itemArr.Count;
        foreach (var entry in data) CreateItem(entry);
        Arrange();
        for (var i = data.Length; i < itemArr.Count; i++)
            Move(itemArr[i], PlaceOf(itemArr[i]), IsSeen(itemArr[i]) ? MakeRoom + itemArr[i].pos / SlowerAbove : MakeRoom, tmWait);
        if (before > 0) tmWait += RoomIsMade;
        for (var i = data.Length - 1; i >= 0; i--, tmWait += NextOne)
        {
            var lift = middleStartDelta > itemArr[i].size / 3f ? itemArr[i].size : 0f;
            Show(itemArr[i], MakeRoom, tmWait);
            Move(itemArr[i], itemArr[i].pos - lift, MakeRoom, tmWait, SlideIn * dx);
        }
    }

    /// <summary>The answers of a question fade away; the one that was chosen rises from its place.</summary>
    /// <param name="indexes">Of the question and its answers, counted from the oldest entry, as is that of the chosen one.</param>
    public void CreateHideQuestion(T data, int[] indexes, int triggerIndex)
    {
        swing.Stop();
        var origin = 0f;
        for (var (i, place) = (itemArr.Count - 1, 0); i >= 0; i--, place++)
        {
            if (!indexes.Contains(place)) continue;
            var gone = itemArr[i];
            if (place == triggerIndex) origin = PlaceOf(gone);
            Leave(gone);
            itemArr.RemoveAt(i);
        }
        var chosen = CreateItem(data);
        Arrange();
        Show(chosen, NextOne, 0f);
        foreach (var item in itemArr) Move(item, item == chosen ? origin : PlaceOf(item), AnswerRises, AnswerFades);
    }

    /// <summary>Fades in all entries but the oldest, without moving them.</summary>
    public void AddItemsFadeIn(float tmMove, float tmWait)
    {
        for (var i = 0; i < itemArr.Count - 1; i++) Show(itemArr[i], tmMove, tmWait);
    }

    /// <summary>From now on entries that fit into view stand in its middle.</summary>
    public void MoveItemsToMiddle(float tmMove, float tmWait)
    {
        middleStartDelta = Middle;
        if (Fits) swing.Reset();
        Arrange();
        foreach (var item in itemArr)
            if (MathF.Abs((item.move.on ? item.move.to : PlaceOf(item)) - item.pos) > Still) Move(item, PlaceOf(item), tmMove, tmWait);
    }

    /// <summary>Ends all moves at once, for a player who reads faster than entries appear.</summary>
    public void Hurry()
    {
        const float enough = 60f; // seconds
        RunMoves(enough);
    }

    public void OnDrag(Vector2 delta)
    {
        if (later is not null || leaving.Count > 0 || itemArr.Exists(static item => item.move.on || item.fade.on)) return;
        swing.Drag((config.direction.IsUpright() ? delta.Y : delta.X) * config.direction.Sign());
        SetViewsPosVal();
        bar?.Touch();
    }

    public void OnEndDrag() => swing.Release();

    /// <param name="step">Positive goes back in the talk.</param>
    public void OnWheel(float step)
    {
        if (IsBusy()) return;
        swing.Wheel(step);
        SetViewsPosVal();
        bar?.Touch();
    }

    public void StopInertia() => swing.Stop();

    public void Run(float dt)
    {
        if (later is null) RunMoves(dt);
        if (swing.Run(dt)) SetViewsPosVal();
        if (later is { } asked && !swing.IsOnItsWay)
        {
            later = null;
            AddItemMove(asked.data, asked.tm_wait, 0f);
        }
        bar?.Run(swing, dt);
    }

    bool IsSeen(ItemInfo item) => MathF.Abs(PlaceOf(item)) <= item.size + swing.Seen / 2f;

    // Moves an entry to where it belongs now.
    void Move(ItemInfo item, float from, float tmMove, float tmWait, float aside = 0f)
    {
        var move = item.move;
        move.tm_wait = move.on ? Math.Max(move.tm_wait, 0f) + tmWait : tmWait;
        (move.on, move.from, move.to, move.aside, move.tm_move, move.cur_tm_move) = (true, from, item.pos, aside, tmMove, 0f);
        Place(item, from, aside);
    }

    void Show(ItemInfo item, float tmMove, float tmWait)
    {
        item.shown = 0f;
        Light(item);
        StartFade(item, tmMove, tmWait);
    }

    void Leave(ItemInfo item)
    {
        StartFade(item, AnswerFades, 0f);
        leaving.Add(item);
    }

    static void StartFade(ItemInfo item, float tmMove, float tmWait)
    {
        item.cg.TakesTouches = false;
        (item.fade.on, item.fade.tm_move, item.fade.cur_tm_move, item.fade.tm_wait) = (true, tmMove, 0f, tmWait);
    }

    void RunMoves(float dt)
    {
        foreach (var item in itemArr)
        {
            if (item.move.on && item.move.Run(dt)) MoveOn(item, item.move);
            if (!item.fade.on || !item.fade.Run(dt)) continue;
            item.shown = Math.Min(item.fade.Share, 1f);
            Light(item);
            item.cg.TakesTouches = item.fade.IsOver;
            item.fade.on = !item.fade.IsOver;
        }
        for (var i = leaving.Count - 1; i >= 0; i--)
        {
            var (item, fade) = (leaving[i], leaving[i].fade);
            fade.Run(dt);
            item.shown = 1f - Math.Min(fade.Share, 1f);
            Light(item);
            if (!fade.IsOver) continue;
            item.rec_tr.Node.Destroy();
            leaving.RemoveAt(i);
        }
    }

    void MoveOn(ItemInfo item, Slide move)
    {
        var t = Math.Min(move.Share, 1f);
        var eased = Easing.EaseInOutSine(t);
        Place(item, float.Lerp(move.from, move.to, eased), move.aside * (1f - eased));
        item.rec_tr.Node.LocalScale = new(1f, 1f - Squash * MathF.Sin(MathF.PI * t), 1f);
        move.on = !move.IsOver;
    }
}
