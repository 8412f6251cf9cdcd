namespace Mirelune.Stage;

public enum Flow { Row, Column, Grid }

/// <summary>
/// Sets the active children side by side, one below the other, or in rows of a grid, and closes up when one is switched off.
/// Rows run to the right, columns and grids down. Children keep their sizes; a grid gives all the same cell.
/// </summary>
public sealed class Arranger : Behaviour, ILateUpdate
{
    public Flow Flow { get; set; }

    /// <summary>Between neighbours, across and down.</summary>
    public Vector2 Gap { get; set; }

    /// <summary>The size of a grid's cells.</summary>
    public Vector2 Cell { get; set; }

    /// <summary>How many cells stand in a row of a grid; 0 = as many as fit.</summary>
    public int Columns { get; set; }

    /// <summary>How many cells of a grid stand below each other before the next column begins; 0 = it fills row by row.</summary>
    public int Rows { get; set; }

    /// <summary>A column that is as high as the rectangle goes on in another one beside it.</summary>
    public bool Wraps { get; set; }

    /// <summary>Where the whole stands in the rectangle, as shares: 0 left or bottom, 1 right or top.</summary>
    public Vector2 Hold { get; set; } = new(.5f);

    /// <summary>Gives the rectangle the size of its contents, with this much room around: lists that scroll.</summary>
    public bool Fits { get; set; }

    public Vector2 Room { get; set; }

    protected override void OnEnable() => Arrange();

    public void LateUpdate() => Arrange();

    /// <summary>Puts everything in its place now; it happens by itself on every frame.</summary>
    public void Arrange()
    {
        var rect = Node.MakeRect();
        if (Wraps)
        {
            var width = WalkColumns(rect, puts: false) + 2f * Room.X;
            if (Fits && MathF.Abs(rect.Width - width) > .1f) rect.Size = new(width, rect.Height);
            WalkColumns(rect, puts: true);
            return;
        }
        var columns = 1;
        var whole = Flow == Flow.Grid ? GridSize(rect, out columns) : LineSize();
        if (Fits && Vector2.DistanceSquared(rect.Size, whole + 2f * Room) > .01f) rect.Size = whole + 2f * Room;

        var area = rect.Local;
        var free = area.Size - 2f * Room - whole;
        var corner = new Vector2(area.X + Room.X + free.X * Hold.X, area.Top - Room.Y - free.Y * (1f - Hold.Y));
        var way = Vector2.Zero;
        var index = 0;
        var children = Node.Children; // by index: every frame comes here, and an enumerator of the list would cost memory
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is not { Active: true } child) continue;
            var size = SizeOf(child);
            var place = Flow switch
            {
                Flow.Row => new(corner.X + way.X, corner.Y - (whole.Y - size.Y) / 2f),
                Flow.Column => new(corner.X + (whole.X - size.X) / 2f, corner.Y - way.Y),
                _ when Rows > 0 => corner + new Vector2(index / Rows, -(index % Rows)) * (Cell + Gap),
                _ => corner + new Vector2(index % columns, -(index / columns)) * (Cell + Gap),
            };
            way += size + Gap;
            index++;
            Put(child, new(place.X, place.Y - size.Y), size);
        }
    }

    /// <summary>What a row or a column takes.</summary>
    Vector2 LineSize()
    {
        var whole = Vector2.Zero;
        var gap = Vector2.Zero; // none before the first
        var children = Node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is not { Active: true } child) continue;
            var size = SizeOf(child);
            whole = Flow == Flow.Row
                ? new(whole.X + gap.X + size.X, MathF.Max(whole.Y, size.Y))
                : new(MathF.Max(whole.X, size.X), whole.Y + gap.Y + size.Y);
            gap = Gap;
        }
        return whole;
    }

    Vector2 GridSize(Rectangle rect, out int columns)
    {
        var count = 0;
        var children = Node.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Active) count++;
        var fitting = (int)((rect.Width - 2f * Room.X + Gap.X) / MathF.Max(1f, Cell.X + Gap.X));
        columns = Rows > 0 ? (count + Rows - 1) / Rows : Columns > 0 ? Columns : Math.Max(1, fitting);
        if (count == 0) return Vector2.Zero;

        var (across, down) = (Math.Min(columns, count), Rows > 0 ? Math.Min(Rows, count) : (count + columns - 1) / columns);
        return new Vector2(across, down) * (Cell + Gap) - Gap;
    }

    /// <returns>The width of all columns.</returns>
    float WalkColumns(Rectangle rect, bool puts)
    {
        var corner = new Vector2(rect.Local.X, rect.Local.Top) + Room * new Vector2(1f, -1f);
        var (across, down, width) = (0f, 0f, 0f);
        var children = Node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is not { Active: true } child) continue;
            var size = SizeOf(child);
            if (down > 0f && down + size.Y > rect.Height - 2f * Room.Y + .1f) (across, down, width) = (across + width + Gap.X, 0f, 0f);
            if (puts) Put(child, corner + new Vector2(across, -down - size.Y), size);
            (down, width) = (down + size.Y + Gap.Y, MathF.Max(width, size.X));
        }
        return across + width;
    }

    Vector2 SizeOf(Node child)
    {
        if (Flow == Flow.Grid) return Cell;
        var scale = child.LocalScale;
        var size = child.Get<Label>()?.TextSize ?? child.Rect?.Size ?? Vector2.Zero;    // texts take the room of their letters
        return size * Vector2.Abs(new(scale.X, scale.Y));
    }

    // Only what has moved is touched: a steady row costs no new transforms.
    static void Put(Node child, Vector2 lowerLeft, Vector2 size)
    {
        var place = lowerLeft + size * (child.Rect?.Pivot ?? new(.5f));
        var now = child.LocalPosition;
        if (MathF.Abs(now.X - place.X) > .01f || MathF.Abs(now.Y - place.Y) > .01f) child.LocalPosition = new(place, now.Z);
    }
}
