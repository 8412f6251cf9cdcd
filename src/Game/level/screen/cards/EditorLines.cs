/*
 * Draws the level editor's outlines as Line components on field nodes. RunCardSelect, RunBoxSelect
 * and RunFieldBounds create a line for each new entry and keep its node in the entry's tr, with
 * init guarding against a second one. RunCardSelectPosition and RunBoxSelectPosition find that
 * node again through the same tables and redraw the existing line, so the creating method has to
 * run before them.
 */
using static Motion;

/// <summary>Lines of the level editor: round chosen cards, round what is being chosen, and along the field's edges.</summary>
public sealed class EditorLines(LevelScene scene) : OrderPlayer(scene)
{
    const float BoxWidth = 4f;
    /// <summary>
    /// Fixed drawing orders, whereas the line round a card takes its order from the card's depth.
    /// </summary>
    const int BoxOrder = 170, BoundsOrder = -1;

    readonly lPoolInfoView<CardSelectView> cardSelectTable = scene.Table<CardSelectView>();
    readonly lPoolInfoView<CardSelectPosView> cardSelectPosTable = scene.Table<CardSelectPosView>();
    readonly lPoolInfoView<BoxSelectView> boxSelectTable = scene.Table<BoxSelectView>();
    readonly lPoolInfoView<BoxSelectPosView> boxSelectPosTable = scene.Table<BoxSelectPosView>();
    readonly lPoolInfoView<FieldBoundsView> fieldBoundsTable = scene.Table<FieldBoundsView>();

    static readonly Color selectColor = new(.86f, .14f, .14f), boxColor = new(.2f, .4f, .87f), boundsColor = new(.178f, .59f, .058f);

    readonly float selectLineWidth = 6f;

    public void RunCardSelect()
    {
        if (!cardSelectTable.Changed) return;
        foreach (var select in cardSelectTable.Items)
        {
            // Entries that already have their line are skipped; later moves reach them through
            // RunCardSelectPosition.
            if (!select.active || select.init) continue;
            var line = CreateLine(selectLineWidth, selectColor, OverCard(select.depth), closed: true);
            select.tr = line.Node;
            Surround(line, select.up_left_corner, select.up_right_corner, select.down_right_corner, select.down_left_corner);
            select.init = true;
        }
        cardSelectTable.Changed = false;
    }

    public void RunBoxSelect()
    {
        if (!boxSelectTable.Changed) return;
        foreach (var box in boxSelectTable.Items)
        {
            if (!box.active || box.init) continue;
            var line = CreateLine(BoxWidth, boxColor, BoxOrder, closed: true);
            box.tr = line.Node;
            SetPoints(line, box.up_left_corner, box.up_right_corner, box.down_rigth_corner, box.down_left_corner);
            box.init = true;
        }
    }

    public void RunFieldBounds()
    {
        if (!fieldBoundsTable.Changed) return;
        for (var i = 0; i < fieldBoundsTable.Count; i++)
        {
            var edge = fieldBoundsTable.Items[i];
            if (edge.init) continue;
            var line = CreateLine(selectLineWidth, boundsColor, BoundsOrder, closed: false);
            edge.tr = line.Node;
            // The number is the edge's index in the table, which tells the borders apart by name.
            line.Node.Name = $"FieldBorder_{i}";
            SetPoints(line, edge.start, edge.end);
            edge.init = true;
        }
        fieldBoundsTable.Changed = false;
    }

    public void RunCardSelectPosition()
    {
        foreach (var place in cardSelectPosTable.Items)
        {
            // If the card isn't selected or its line isn't made yet, the new place is passed over,
            // and it isn't kept for later because the table is emptied below.
            if (cardSelectTable.Find(place.card_id)?.tr?.Get<Line>() is not { } line) continue;
            Surround(line, place.up_left_corner, place.up_right_corner, place.down_right_corner, place.down_left_corner);
            // The order is set along with the corners, since the card's depth may have changed
            // too.
            line.Order = OverCard(place.depth);
        }
        RemoveAll(cardSelectPosTable);
    }

    public void RunBoxSelectPosition()
    {
        foreach (var place in boxSelectPosTable.Items)
        {
            // The selection box is looked up under the fixed id -1, not under an id from the
            // order.
            if (boxSelectTable.Find(-1)?.tr?.Get<Line>() is not { } line) continue;
            SetPoints(line, place.up_left_corner, place.up_right_corner, place.down_rigth_corner, place.down_left_corner);
            line.Order = BoxOrder;
        }
        RemoveAll(boxSelectPosTable);
    }

    // Ice and curtains, too, lie below the line; the next card lies above it.
    static int OverCard(int depth) => DepthOrder(depth + 1) - 1;

    Line CreateLine(float width, Color color, int order, bool closed)
    {
        var node = Scene.CreateFieldGO(loadMgr.GetResourse("Field/Card/EditorLine"));
        // With the node at zero, the points can be given as they stand, without an offset.
        node.LocalPosition = default;
        var line = node.GetOrAdd<Line>();
        (line.Width, line.Color, line.Order, line.Closed) = (width, color, order, closed);
        return line;
    }

    // The line runs a unit inside the corners, so that it covers the card's edge.
    static void Surround(Line line, Vector2 upLeft, Vector2 upRight, Vector2 downRight, Vector2 downLeft)
    {
        // Each corner is drawn towards the one diagonally opposite, so the pairs must match.
        SetPoints(line, Inward(upLeft, downRight), Inward(upRight, downLeft), Inward(downRight, upLeft), Inward(downLeft, upRight));

        static Vector2 Inward(Vector2 corner, Vector2 opposite)
        {
            var way = corner - opposite;
            var length = way.Length();
            // A corner at (0, 0) with its opposite at (30, 40) is 50 away and moves to (.6, .8).
            // When the two coincide there is no direction, and dividing by the length would give
            // no usable point, so the corner stays.
            return length > .00001f ? corner - way / length : corner;
        }
    }

    static void SetPoints(Line line, params ReadOnlySpan<Vector2> points)
    {
        // Old points go first, because the same line is filled again at every move. Points are
        // joined in the order given, so corners must be passed going round the outline.
        line.Points.Clear();
        line.Points.AddRange(points);
    }
}
