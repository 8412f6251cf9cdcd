/*
 * Keeps a centred row of cloned portraits and animates it. The order of the list is the order on
 * screen, and adding or removing an entry gives the others new places. The public methods only
 * queue timed moves and fades, which Run advances, so it has to be called every frame. While an
 * entry is fading out, Run holds back the other moves and fades; when it is gone, the rest are
 * placed anew.
 */
namespace SalonLobbyWrapContent;

/// <summary>What the row shows of a record.</summary>
public interface ISalonLobbyItem<T>
{
    T GetData();
    void SetData(T data);
    void SetActive(bool active, float tmWait);
    void Hide();
    void Show(float tmWait);
    void Shine(float tmWait);
}

/// <summary>
/// A row of portraits in the middle of its place. They slide in from either side; when one leaves, all others stand still until it is gone, and then
/// close up.
/// </summary>
public sealed class SalonLobbyChildSystem<T, M>(Rectangle grid, Node itemGo, float size) where M : Behaviour, ISalonLobbyItem<T>, new()
{
    const float SlideSeconds = .3f, RoomSeconds = .25f;

    sealed class ItemInfo
    {
        public required Rectangle rec_tr;
        public required Group cg;
        public required M item;
        /// <summary>
        /// The X at which the entry's centre belongs, counted from the middle of the grid; the node
        /// may still be on its way there. With a size of 250 and a grid of 1000, two entries belong
        /// at -125 and 125. Five don't fit, so the first belongs at -375, with its left side on the
        /// grid's edge at -500.
        /// </summary>
        public float pos;
    }

    sealed class ItemMoveInfo : WaitMove
    {
        public required ItemInfo item;
        public float from, to;
        public Easing.Ease ease;
    }

    sealed class ItemFadeInfo : WaitMove
    {
        public required ItemInfo item;
        public float from, to;
    }

    readonly List<ItemInfo> items = [];
    readonly List<ItemMoveInfo> moves = [];
    readonly List<ItemFadeInfo> shows = [], hides = [];

    /// <summary>
    /// An entry added with hide no longer counts once its slide is over, even if it is still
    /// invisible.
    /// </summary>
    public bool IBusy() => moves.Count > 0 || shows.Count > 0 || hides.Count > 0; // sic

    /// <summary>
    /// From left to right, including an entry that is fading out, so that indexes taken from here
    /// stay valid until Run removes it.
    /// </summary>
    public T[] GetItemsData() => [.. items.Select(static info => info.item.GetData())];

    /// <summary>Where an entry belongs in the row, whether or not it has arrived.</summary>
    public bool TryGetItremPos(int index, out Vector2 pos) // sic
    {
        pos = index >= 0 && index < items.Count ? new(items[index].pos, 0f) : default;
        return index >= 0 && index < items.Count;
    }

    // ---- coming ----

    /// <summary>One entry comes in from the left.</summary>
    /// <param name="hide">It takes its place invisibly, until it is shown.</param>
    public void AddItemMoveFront(T data, float tmWait, bool hide)
    {
        // Inserted before anything is placed, as places depend on the number of entries.
        items.Insert(0, Create(data));
        SlideIn(0, -size, tmWait, hide);
        MakeRoom(1, items.Count, tmWait);
    }

    /// <summary>Several come in from the left, the last of them first, once the others have made room.</summary>
    public void AddItemMoveFront(T[] data, float tmWait, bool hide)
    {
        var before = items.Count;
        foreach (var entry in data.Reverse()) items.Insert(0, Create(entry));
        var first = tmWait + (before > 0 ? RoomSeconds : 0f);
        // The entries follow each other one slide apart, the rightmost first. Three that join a
        // filled row with no wait start at 1.15, .85 and .55 seconds, from left to right.
        for (var i = 0; i < data.Length; i++) SlideIn(i, -size, first + (data.Length - i) * SlideSeconds, hide);
        MakeRoom(data.Length, items.Count, tmWait);
    }

    /// <summary>One entry comes in from the right.</summary>
    public void AddItemMoveBack(T data, float tmWait, bool hide)
    {
        items.Add(Create(data));
        SlideIn(items.Count - 1, size, tmWait, hide);
        // The newcomer, now last, is left out, as it has its own slide. The others move too, since
        // the row stays centred.
        MakeRoom(0, items.Count - 1, tmWait);
    }

    ItemInfo Create(T data)
    {
        // The template itself is kept inactive, so the copy has to be switched on.
        var entry = itemGo.Clone(itemGo.Parent);
        entry.Active = true;
        var info = new ItemInfo { rec_tr = entry.MakeRect(), cg = entry.GetOrAdd<Group>(), item = entry.GetOrAdd<M>() };
        info.item.SetData(data);
        return info;
    }

    void SlideIn(int index, float beside, float tmWait, bool hide)
    {
        var info = items[index];
        Place(index);
        info.rec_tr.AnchoredPosition = new(info.pos + beside, 0f);
        // RunMove switches the node on when its slide begins. With hide there is no fade-in, and
        // Alpha stays 0 until ShowItem or PlayShine sets it.
        info.rec_tr.Node.Active = false;
        info.cg.Alpha = 0f;
        Move(info, Easing.Ease.EaseOutQuad, SlideSeconds, tmWait);
        if (!hide) shows.Add(new() { item = info, to = 1f, tm_wait = tmWait, tm_move = SlideSeconds });
    }

    void MakeRoom(int from, int to, float tmWait)
    {
        for (var i = from; i < to; i++)
        {
            Place(i);
            Move(items[i], Easing.Ease.Linear, RoomSeconds, tmWait);
        }
    }

    // Lessons point at entries by their places, whoever was there before.
    void Place(int index) => (items[index].pos, items[index].rec_tr.Node.Name) = (PlaceOf(index), $"Item_{index + 1}");

    // A row that doesn't fit begins at the left edge.
    float PlaceOf(int index) => index * size + size / 2f - Math.Max(grid.Size.X, 0f) / 2f + Math.Max((grid.Size.X - items.Count * size) / 2f, 0f);

    void Move(ItemInfo info, Easing.Ease ease, float tmMove, float tmWait)
    {
        // An entry has at most one move. A second call redirects it from where the entry is now,
        // so that it doesn't jump, and the ease of the first call stays.
        var move = moves.Find(move => move.item == info);
        if (move is null) moves.Add(move = new() { item = info, tm_move = tmMove, tm_wait = tmWait, ease = ease });
        else
        {
            // Zero means no new wait: a newcomer that hasn't started keeps its own when the row
            // closes up.
            if (tmWait > 0f) move.tm_wait = tmWait;
            // A move under way starts its time again with the new length; one that hasn't begun
            // keeps its length.
            if (move.cur_tm_move > 0f) (move.tm_move, move.cur_tm_move) = (tmMove, 0f);
        }
        (move.from, move.to) = (info.rec_tr.AnchoredPosition.X, info.pos);
    }

    // ---- going ----

    public void AddItemHideAndDestroy(int index, float tmMove, float tmWait)
    {
        // The entry stays in the row until Run has faded it out. An index out of range, or an
        // entry that is already leaving, is ignored.
        if (index < 0 || index >= items.Count || hides.Exists(hide => hide.item == items[index])) return;
        var info = items[index];
        // Otherwise the fade-in would go on changing the same Alpha. The fade-out starts from
        // whatever was reached.
        shows.RemoveAll(show => show.item == info);
        hides.Add(new() { item = info, from = info.cg.Alpha, tm_wait = tmWait, tm_move = tmMove });
    }

    /// <summary>
    /// Drops the queued moves and fades along with the nodes, so that Run doesn't touch a destroyed
    /// one.
    /// </summary>
    public void ClearWrap()
    {
        moves.Clear();
        shows.Clear();
        hides.Clear();
        foreach (var info in items) info.rec_tr.Node.Destroy();
        items.Clear();
    }

    // ---- what its entries do ----

    public void SetItemActive(bool active, int index, float tmWait) => items[index].item.SetActive(active, tmWait);

    /// <summary>
    /// The index must exist, unlike in TryGetItremPos, which answers false for the -1 of a failed
    /// search.
    /// </summary>
    public void ShowItem(int index, float tmWait)
    {
        items[index].item.Show(tmWait);
        items[index].cg.Alpha = 1f;
    }

    public void PlayShine(int index, float tmWait)
    {
        items[index].item.Shine(tmWait);
        items[index].cg.Alpha = 1f;
    }

    public void Run(float delta)
    {
        // During a fade-out the waits of the others stand still as well: after a leave of .35 and
        // .2 seconds, a newcomer's wait begins about .55 seconds late.
        if (hides.Count == 0)
        {
            // Backwards, as finished ones are removed on the way.
            for (var i = moves.Count - 1; i >= 0; i--)
                if (RunMove(moves[i], delta)) moves.RemoveAt(i);
            for (var i = shows.Count - 1; i >= 0; i--)
                if (Fade(shows[i], delta)) shows.RemoveAt(i);
            return;
        }
        for (var i = hides.Count - 1; i >= 0; i--)
        {
            var hide = hides[i];
            if (!Fade(hide, delta)) continue;
            hides.RemoveAt(i);
            // Its move has to go too, or RunMove would later work on the destroyed node.
            moves.RemoveAll(move => move.item == hide.item);
            items.Remove(hide.item);
            hide.item.rec_tr.Node.Destroy();
            for (var other = 0; other < items.Count; other++)
            {
                Place(other);
                Move(items[other], Easing.Ease.EaseOutQuad, SlideSeconds, 0f);
            }
        }
    }

    static bool RunMove(ItemMoveInfo move, float delta)
    {
        if (!move.Run(delta)) return false;
        move.item.rec_tr.Node.Active = true;
        // The end is set exactly, whatever the ease gives there.
        var way = move.IsOver ? 1f : Easing.EaseTween(move.ease, move.Share);
        move.item.rec_tr.AnchoredPosition = new(float.Lerp(move.from, move.to, way), 0f);
        return move.IsOver;
    }

    static bool Fade(ItemFadeInfo fade, float delta)
    {
        if (!fade.Run(delta)) return false;
        // Share is capped, as the last step may run past the end.
        fade.item.cg.Alpha = float.Lerp(fade.from, fade.to, Math.Min(fade.Share, 1f));
        return fade.IsOver;
    }
}
