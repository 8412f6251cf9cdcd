using static SlotLocation;

/// <summary>One reel: a ring of symbols, sharp at rest and blurred while they fall fast.</summary>
sealed class SlotReel
{
    /// <summary>World units.</summary>
    const float Width = 450f, Height = 360f, Top = 1010f, PayLine = -70f, Ring = Height * Rows;

    /// <summary>At this distance from the pay line a symbol is behind the machine. It goes no farther, or it would show above or below it.</summary>
    const float Hidden = 750f;

    const int Rows = 6, PayRow = 3;

    /// <summary>From top to bottom, on every reel.</summary>
    static readonly SlotType[] typesArr = [SlotType.free, SlotType.plus, SlotType.undo, SlotType.wild, SlotType.coins_many, SlotType.coins];

    readonly record struct SlotItemInfo(SlotType type, Sprite sr, Sprite sr_blur);

    readonly SlotItemInfo[] items;
    readonly float x;
    float fallen;
    bool isBlur;

    public SlotReel(int number, Node symbols, Node field)
    {
        x = Width * (number - 1);
        items = [.. typesArr.Select(type => new SlotItemInfo(type, Make(type, ""), Make(type, "_blur")))];
        foreach (var item in items) item.sr_blur.Node.Active = false;

        Sprite Make(SlotType type, string looks) =>
            symbols.Find(TemplateOf(type) + looks) is { } pattern ? pattern.Clone(field).GetOrAdd<Sprite>()
            : throw new InvalidOperationException($"can't get slot by path: [Items/{TemplateOf(type)}{looks}]");
    }

    public bool IsBlurred
    {
        set
        {
            if (value == isBlur) return;
            isBlur = value;
            foreach (var item in items) (item.sr.Node.Active, item.sr_blur.Node.Active) = (!value, value);
        }
    }

    public float Alpha
    {
        set
        {
            foreach (var item in items) item.sr.Alpha = value;
        }
    }

    public void Fall(float way)
    {
        fallen = (fallen + way) % Ring;
        Place();
    }

    /// <summary>How far a symbol still has to fall to the pay line; below 0 when it has passed.</summary>
    public float Above(SlotType type) => PlaceOf(IndexOf(type)) - PayLine;

    public void Stop(SlotType type)
    {
        fallen = (PayRow - IndexOf(type) + Rows) % Rows * Height;
        IsBlurred = false;
        Place();
    }

    /// <param name="sunk">How far all symbols stand below their places.</param>
    public void Place(float sunk = 0f)
    {
        for (var i = 0; i < items.Length; i++)
            items[i].sr.Node.LocalPosition = items[i].sr_blur.Node.LocalPosition = new(x, Math.Clamp(PlaceOf(i) - sunk, PayLine - Hidden, PayLine + Hidden), 0f);
    }

    static int IndexOf(SlotType type) => Math.Max(Array.IndexOf(typesArr, type), 0);

    float PlaceOf(int index) => Top - (Height * index + fallen) % Ring;
}
