namespace Mirelune.Stage;

/// <summary>
/// Controls that find their own places, in columns and rows. The first pass notes what each of them needs, the second one finds its
/// place in the same order. Whatever a click has changed in between has no place until the next frame.
/// </summary>
public sealed partial class Gui
{
    const float Gap = 4f;

    sealed class Slot
    {
        public readonly List<Slot> Parts = [];
        public Vector2 Size, Content; // Content: of a view that scrolls
        public bool IsRow, Stretches, Scrolls;
        public Area Place;
        public int Next;
    }

    readonly Stack<Slot> groups = [];
    readonly Dictionary<int, Slot> roots = [];

    /// <summary>The place of the control before, within its window.</summary>
    public Area Last { get; private set; }

    /// <summary>The same on the whole surface.</summary>
    public Area LastOnScreen => new(origin.X + Last.X, origin.Y + Last.Y, Last.Width, Last.Height);

    /// <summary>A window whose controls find their own places. Its title is its handle.</summary>
    /// <param name="id">A different one for each window.</param>
    /// <returns>Where it is now.</returns>
    public Area Window(int id, Area place, string title, Action content, GuiStyle? style = null)
    {
        style ??= GuiStyle.Box;
        var top = title.Length > 0 ? style.FontSize * 1.3f + 6f : 0f;
        var edge = style.Face is null ? 0f : 6f;
        if (IsMeasuring || !roots.TryGetValue(id, out var root)) roots[id] = root = new();
        root.Next = 0;
        Layer(place, () =>
        {
            if (!IsMeasuring && top > 0f) place = Drag(place, top);
            Box(place, title, style);
            var outer = origin;
            origin += place.Min + new Vector2(edge, top + edge);
            groups.Push(root);
            content();
            groups.Pop();
            origin = outer;
            if (IsMeasuring) Arrange(root, new(0f, 0f, place.Width - 2f * edge, place.Height - top - 2f * edge));
        });
        return place;
    }

    public void BeginRow() => Enter(isRow: true, default);

    public void EndGroup() => groups.Pop();

    public void Space(float size) => Take(new(size), stretches: false);

    public void Text(string text, float width = 0f, GuiStyle? style = null)
    {
        style ??= GuiStyle.Label;
        Text(Take(Need(text, width, style), stretches: style.WordWrap), text, style);
    }

    public bool Button(string text, float width = 0f, float height = 0f, bool chosen = false)
    {
        var need = Need(text, width, GuiStyle.Button);
        return Button(Take(height > 0f ? need with { Y = height } : need, stretches: width <= 0f), text, GuiStyle.Button, chosen);
    }

    public bool Toggle(bool on, string text, float width = 0f) =>
        Toggle(Take(Need(text, width, GuiStyle.Toggle) + (width > 0f ? default : new Vector2(20f, 0f)), stretches: false), on, text);

    public string Field(string text, float width = 0f) =>
        Field(Take(new(width > 0f ? width : 30f, 21f), stretches: width <= 0f), text);

    /// <summary>A view that scrolls down only; it takes the height that is left in its column.</summary>
    public Vector2 BeginScroll(Vector2 scroll, float least = 60f)
    {
        var view = Enter(isRow: false, new(0f, least));
        view.Scrolls = true;
        return BeginScroll(view.Place, scroll, new(0f, 0f, view.Content.X, view.Content.Y), across: false);
    }

    public void EndScrollColumn()
    {
        EndScroll();
        EndGroup();
    }

    /// <summary>A place for whatever the caller draws itself.</summary>
    public Area Place(float width, float height) => Take(new(width, height), stretches: width <= 0f);

    static Vector2 Need(string text, float width, GuiStyle style)
    {
        var size = style.Measure(text, style.WordWrap && width > 0f ? width - 2f * Inset : 0f);
        return new(width > 0f ? width : MathF.Ceiling(size.X) + 2f * Inset + 1f, MathF.Max(MathF.Ceiling(size.Y) + 4f, 21f));
    }

    Slot Enter(bool isRow, Vector2 size)
    {
        var slot = Next(size, stretches: true);
        (slot.IsRow, slot.Next) = (isRow, 0);
        groups.Push(slot);
        return slot;
    }

    Area Take(Vector2 size, bool stretches) => Last = Next(size, stretches).Place;

    Slot Next(Vector2 size, bool stretches)
    {
        var group = groups.Peek();
        if (!IsMeasuring) return group.Next < group.Parts.Count ? group.Parts[group.Next++] : new();
        var slot = new Slot { Size = size, Stretches = stretches };
        group.Parts.Add(slot);
        return slot;
    }

    // From the inside out: what each group needs at least.
    static Vector2 Measure(Slot slot)
    {
        if (slot.Parts.Count == 0) return slot.Size;
        var (along, across) = (Gap * (slot.Parts.Count - 1), 0f);
        foreach (var part in slot.Parts)
        {
            part.Size = Measure(part);
            along += slot.IsRow ? part.Size.X : part.Size.Y;
            across = MathF.Max(across, slot.IsRow ? part.Size.Y : part.Size.X);
        }
        var own = slot.IsRow ? new Vector2(along, across) : new(across, along);
        if (slot.Scrolls)
        {
            slot.Content = own;
            return slot.Size;
        }
        return new(slot.Size.X > 0f ? slot.Size.X : own.X, MathF.Max(slot.Size.Y, own.Y));
    }

    static void Arrange(Slot root, in Area place)
    {
        root.Size = Measure(root);
        Put(root, place);
    }

    // From the outside in: rows share their spare width among those that stretch, columns their height among views that scroll.
    static void Put(Slot slot, in Area place)
    {
        slot.Place = place;
        var inner = slot.Scrolls ? new Area(0f, 0f, place.Width - BarWidth - 2f, slot.Content.Y) : place;
        if (slot.Scrolls) slot.Content.X = inner.Width;
        var (needed, sharing) = (Gap * (slot.Parts.Count - 1), 0);
        foreach (var part in slot.Parts)
        {
            needed += slot.IsRow ? part.Size.X : part.Size.Y;
            if (slot.IsRow ? part.Stretches : part.Scrolls) sharing++;
        }
        var spare = sharing > 0 ? ((slot.IsRow ? inner.Width : inner.Height) - needed) / sharing : 0f;
        var at = inner.Min;
        foreach (var part in slot.Parts)
        {
            if (slot.IsRow)
            {
                var width = MathF.Max(part.Size.X + (part.Stretches ? spare : 0f), 0f);
                Put(part, new(at.X, at.Y, width, part.Parts.Count > 0 ? inner.Height : part.Size.Y));
                at.X += width + Gap;
            }
            else
            {
                var height = MathF.Max(part.Size.Y + (part.Scrolls ? spare : 0f), part.Scrolls ? 40f : 0f);
                Put(part, new(at.X, at.Y, part.Stretches || part.IsRow ? inner.Width : MathF.Min(part.Size.X, inner.Width), height));
                at.Y += height + Gap;
            }
        }
    }

    Area Drag(in Area place, float top)
    {
        var name = Number();
        if (isDown && IsOver(ToPixels(place with { Height = top }))) (pressed, grabbed) = (name, true);
        if (pressed != name || isDown) return place;
        var way = (mouse - lastMouse) / Scale;
        return place with { X = place.X + way.X, Y = place.Y + way.Y };
    }
}
