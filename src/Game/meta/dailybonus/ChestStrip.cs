/// <summary>The 28 chests of the calendar side by side. The row moves, so that any day can stand in the middle.</summary>
sealed class ChestStrip
{
    public const int Days = 28, DaysOfWeek = 7;

    const float ItemWidth = 300f, LastItemPos = ItemWidth * (Days - 1); // canvas units
    const float Behind = .9f, Dark = .6f; // size and brightness of the row behind today's chest
    const float Room = 84f; // canvas units that its neighbours move aside

    public sealed class ItemInfo
    {
        public required Group cg;
        public required Node rec;
        public required Animator anim;
    }

    readonly ItemInfo[] itemArr = new ItemInfo[Days];
    readonly Node chests;
    readonly Rectangle row;
    readonly int today;
    (Graphic, Color)[] others = [];
    float scrollPos;

    /// <param name="chests">The part of the window with the patterns.</param>
    /// <param name="reached">The day before which all chests are open.</param>
    public ChestStrip(Node chests, int reached, int today)
    {
        (this.chests, this.today, row) = (chests, today, chests.Part("Body").MakeRect());
        for (var day = 1; day <= Days; day++) itemArr[day - 1] = Create(day, reached);
    }

    public ItemInfo this[int day] => itemArr[day - 1];

    public float Scroll
    {
        get => scrollPos;
        set => row.AnchoredPosition = new(-(scrollPos = Math.Clamp(value, 0f, LastItemPos)) * row.Node.LocalScale.X, 0f);
    }

    public static float PlaceOf(int day) => ItemWidth * (day - 1);

    /// <summary>Closes a chest again after a day was missed.</summary>
    public ItemInfo Renew(int day)
    {
        CDebug.Log($"copy object item={day}");
        this[day].rec.Destroy();
        return itemArr[day - 1] = Create(day, today);
    }

    /// <summary>Takes today's chest out of the row.</summary>
    public ItemInfo TakeToday()
    {
        this[today].rec.SetParent(chests, keepWorld: true);
        others = [.. row.Node.All<Graphic>(inactive: false).Select(static graphic => (graphic, graphic.Color))];
        return this[today];
    }

    /// <summary>The row steps back behind today's chest and goes dark.</summary>
    /// <param name="share">0 in front, 1 behind.</param>
    public void StepBack(float share)
    {
        var (size, light) = (float.Lerp(1f, Behind, share), float.Lerp(1f, Dark, share));
        row.Node.LocalScale = new(size, size, 1f);
        Scroll = scrollPos;
        for (var day = 1; day <= Days; day++)
            if (day != today) this[day].rec.LocalPosition = new(PlaceOf(day) + Math.Sign(day - today) * Room * share, 0f, 0f);
        foreach (var (graphic, color) in others) graphic.Color = color * Color.Grey(light);
    }

    public void FadeOut(float seconds)
    {
        foreach (var chest in itemArr) tweenMgr.CGAlpha(chest.cg, chest.cg.Alpha, 0f, seconds);
    }

    ItemInfo Create(int day, int reached)
    {
        var isWeek = day % DaysOfWeek == 0;
        var pattern = day < reached ? (isWeek ? "Chest0_Big" : "Chest0")
            : day == Days ? "Chest3"
            : isWeek ? "Chest2" : "Chest1";
        var chest = row.Node.Part(pattern).Clone(row.Node);
        chest.Name = $"Day{day}";
        chest.LocalPosition = new(PlaceOf(day), 0f, 0f);
        chest.Active = true;
        chest.Part<Label>("Chest/Text").Text = day == today ? LocalizationUtility.Get("dailybonustoday") : LocalizationUtility.GetFormatKey("dailybonusday", day);
        return new() { cg = chest.Part<Group>(""), rec = chest, anim = chest.Part<Animator>("") };
    }
}
