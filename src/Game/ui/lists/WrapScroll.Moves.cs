namespace Korva.WrapContent;

/// <summary>What a list does by itself: it brings a row to the middle, and closes the gap of a record that has gone.</summary>
public partial class WrapScroll
{
    const float GlideTime = .2f, GapTime = .5f; // seconds
    const float ShowWait = .7f, ShowTime = .8f;
    const float AtRest = 10f; // units a second

    sealed class Glide : WaitMove
    {
        public float from;
        public int index; // its record goes to the middle
        public Easing.Ease ease;
    }

    readonly List<int> slides = []; // the records that move up
    readonly WaitMove gap = new();
    Glide? glide;
    float gapSize;
    bool settles;

    /// <summary>A record has gone from the owner's data: those after it move up. Lists that run across just show what is left.</summary>
    public void OnSmoothHide(int goIndex, int index)
    {
        var way = Way;
        gapSize = SizeOf(index);
        itemCount = Math.Max(itemCount - 1, 0);
        SetContentSize();
        Way = Math.Clamp(way, 0f, Hidden);
        WrapContent(refill: true);
        slides.Clear();
        if (direction == ScrollDirection.Horizontal) return;

        foreach (var (_, item) in views)
            if (item.Index >= index && item.Index < itemCount) slides.Add(item.Index);
        (gap.tm_move, gap.cur_tm_move) = (GapTime, 0f);
        RunSlides(0f);
    }

    /// <summary>A moment after it has opened, the list moves to a record that is out of sight. A touch of the player ends that.</summary>
    public void GoTo(int index)
    {
        if (index < 0 || index >= itemCount || StartOf(index) >= Way && StartOf(index + 1) <= Way + ViewSize) return;
        glide = new() { from = Way, index = index, tm_wait = ShowWait, tm_move = ShowTime, ease = Easing.Ease.EaseInOutSine };
    }

    protected override void OnLand()
    {
        base.OnLand();
        glide = null;
    }

    protected override void OnBeginDrag(PointerEvent e)
    {
        (settles, glide) = (false, null);
        base.OnBeginDrag(e);
        foreach (var (_, item) in views) item.OnBeginDrag();
    }

    protected override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        settles = autoScrool == AutoScrollType.middle;
        if (Way < -PullWay) onPull?.Invoke(true);
        else if (Way > Hidden + PullWay) onPull?.Invoke(false);
    }

    /// <summary>The wheel can't go past an end, so turning it there counts as a pull.</summary>
    protected override void OnWheel(PointerEvent e)
    {
        var way = Way;
        (settles, glide) = (false, null);
        base.OnWheel(e);
        if (Way == way) onPull?.Invoke(e.Wheel > 0f);
    }

    void RunGlide(float delta)
    {
        if (settles && !IsDragged && MathF.Abs(Vector2.Dot(Velocity, Along(1f))) <= AtRest)
        {
            settles = false;
            glide = new() { from = Way, index = RowAt(Way + ViewSize / 2f), tm_move = GlideTime };
        }
        if (glide is null || !glide.Run(delta)) return;
        Velocity = default;
        Way = float.Lerp(glide.from, MiddleOf(glide.index), Easing.EaseTween(glide.ease, Math.Min(glide.Share, 1f)));
        if (glide.IsOver) glide = null;
    }

    /// <summary>How far the list must be moved for a record to lie in the middle, or as near to it as the ends allow.</summary>
    float MiddleOf(int index) => Math.Clamp(StartOf(index) + SizeOf(index) / 2f - ViewSize / 2f, 0f, Hidden);

    void RunSlides(float delta)
    {
        if (slides.Count == 0) return;
        gap.Run(delta);
        var left = Along(gapSize * (1f - Math.Min(gap.Share, 1f)));
        foreach (var (rect, item) in views)
            if (slides.Contains(item.Index)) rect.AnchoredPosition = PlaceOf(item.Index) + left;
        if (gap.IsOver) slides.Clear();
    }
}
