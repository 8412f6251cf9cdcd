namespace Mirelune.Stage;

/// <summary>Keeps the pages that are shown in memory, and releases those that have not been shown for the longest time.</summary>
sealed class Pages(string folder)
{
    const long Room = 112 << 20; // bytes; a large window may hold twice what it shows
    const int Recent = 60;      // frames
    const float SettleTime = .3f;

    readonly List<Page> held = [];
    float changing;

    public string Folder => folder;

    /// <summary>Counts the drawn frames.</summary>
    public long Frame { get; private set; }

    /// <summary>Frame after frame is shown, instead of single pictures of a run.</summary>
    public bool AreWatched { get; set; }

    /// <summary>Pixels of the window for each canvas unit, once the window has kept its size for a moment.</summary>
    public float Scale { get; private set; } = App.Screen.Unit;

    /// <summary>Starts to load all that the frame under way will draw from, so that its pages come at the same time.</summary>
    public Action? PrepareSeen { get; set; }

    public void Begun(Page page)
    {
        if (!held.Contains(page)) held.Add(page);
    }

    /// <summary>Before each drawing.</summary>
    public void Step(int width, int height, float seconds, bool waits)
    {
        Frame++;
        Follow(Screen.UnitOf(width, height), seconds, waits);

        // One upload a frame goes unnoticed, but would slow down the start. Pages that are needed at once are uploaded when they are drawn.
        if (Frame > Loop.FramesOfStart)
            foreach (var page in held)
                if (page.IsReady) { page.Take(); break; }
        LetGo();
    }

    public void ReleaseAll()
    {
        foreach (var page in held.ToArray()) Release(page);
    }

    // While the window changes, the pages stay as they are and are stretched.
    void Follow(float scale, float seconds, bool waits)
    {
        if (scale == Scale) changing = 0f;
        else if (waits || (changing += seconds) >= SettleTime)
        {
            Scale = scale;
            foreach (var page in held.ToArray())
            {
                if (page.UsedAt < Frame - Recent) Release(page);
                else
                {
                    page.Prepare();
                    if (waits) page.Take();
                }
            }
        }
    }

    void Release(Page page)
    {
        page.Release();
        if (!page.IsLoading) held.Remove(page);
    }

    void LetGo()
    {
        long sum = 0, shown = 0;
        foreach (var page in held)
        {
            sum += page.Bytes;
            if (page.UsedAt >= Frame - 1) shown += page.Bytes;
        }
        while (sum > Math.Max(Room, 2 * shown))
        {
            Page? oldest = null;
            foreach (var page in held)
                if (page.Bytes > 0 && page.UsedAt < Frame - 1 && (oldest is null || page.UsedAt < oldest.UsedAt)) oldest = page;
            if (oldest is null) return;
            sum -= oldest.Bytes;
            Release(oldest);
        }
    }
}
