/*
 * Draws the level editor's outlines as Line objects in the field. RunCardSelect, RunBoxSelect and
 * RunFieldBounds create a line for each new view and mark it init; the two position methods then
 * move lines that exist and empty their own tables. Creation therefore has to come before a
 * position order, which is dropped if its line isn't there. Card outlines are pulled slightly
 * inward by Surround, while boxes and field edges use their points as given.
 */
using static Motion;

/// <summary>Lines of the level editor: round chosen cards, round what is being chosen, and along the field's edges.</summary>
public sealed class EditorLines(LevelScene scene) : OrderPlayer(scene)
{
    const float BoxWidth = 4f;
    const int BoxOrder = 170, BoundsOrder = -1;

    readonly lPoolInfoView<CardSelectView> card_select_table = scene.Table<CardSelectView>();
    readonly lPoolInfoView<CardSelectPosView> card_select_pos_table = scene.Table<CardSelectPosView>();
    readonly lPoolInfoView<BoxSelectView> box_select_table = scene.Table<BoxSelectView>();
    readonly lPoolInfoView<BoxSelectPosView> box_select_pos_table = scene.Table<BoxSelectPosView>();
    readonly lPoolInfoView<FieldBoundsView> field_bounds_table = scene.Table<FieldBoundsView>();

    static readonly Color SelectColor = new(.86f, .14f, .14f), BoxColor = new(.2f, .4f, .87f), BoundsColor = new(.178f, .59f, .058f);

    /// <summary>
    /// Used for the field's edges as well as for chosen cards, so a change widens both.
    /// </summary>
    readonly float select_line_width = 6f;

    public void RunCardSelect()
    {
        if (!card_select_table.Changed) return;
        foreach (var select in card_select_table.Items)
        {
            // A view that has its line is skipped; later movement comes through
            // RunCardSelectPosition.
            if (!select.active || select.init) continue;
            (select.tr, select.ln_ren) = CreateLine(select_line_width, SelectColor, OverCard(select.depth), closed: true);
            Surround(select.ln_ren, select.up_left_corner, select.up_right_corner, select.down_right_corner, select.down_left_corner);
            select.init = true;
        }
        card_select_table.Changed = false;
    }

    public void RunBoxSelect()
    {
        if (!box_select_table.Changed) return;
        foreach (var box in box_select_table.Items)
        {
            // The init mark keeps a box from getting a second line when the table is walked again.
            if (!box.active || box.init) continue;
            (box.tr, box.ln_ren) = CreateLine(BoxWidth, BoxColor, BoxOrder, closed: true);
            SetPoints(box.ln_ren, box.up_left_corner, box.up_right_corner, box.down_rigth_corner, box.down_left_corner);
            box.init = true;
        }
    }

    public void RunFieldBounds()
    {
        if (!field_bounds_table.Changed) return;
        // Counts by index because the number goes into the node's name: FieldBorder_0,
        // FieldBorder_1 and so on. An edge is an open line between two points, not a closed
        // outline.
        for (var i = 0; i < field_bounds_table.Count; i++)
        {
            var edge = field_bounds_table.Items[i];
            if (edge.init) continue;
            (edge.tr, edge.ln_ren) = CreateLine(select_line_width, BoundsColor, BoundsOrder, closed: false);
            edge.tr.Name = $"FieldBorder_{i}";
            SetPoints(edge.ln_ren, edge.start, edge.end);
            edge.init = true;
        }
        field_bounds_table.Changed = false;
    }

    public void RunCardSelectPosition()
    {
        foreach (var place in card_select_pos_table.Items)
        {
            // Moves the existing line instead of making a new one. The order is set again too,
            // because the card's depth may have changed with its place.
            if (card_select_table.Find(place.card_id) is not { ln_ren: { } line }) continue;
            Surround(line, place.up_left_corner, place.up_right_corner, place.down_right_corner, place.down_left_corner);
            line.Order = OverCard(place.depth);
        }
        RemoveAll(card_select_pos_table);
    }

    public void RunBoxSelectPosition()
    {
        foreach (var place in box_select_pos_table.Items)
        {
            // The box is looked up under the id -1, not under a card's. If several places wait,
            // they all go to that line and the last one stands.
            if (box_select_table.Find(-1) is not { ln_ren: { } line }) continue;
            SetPoints(line, place.up_left_corner, place.up_right_corner, place.down_rigth_corner, place.down_left_corner);
            line.Order = BoxOrder;
        }
        RemoveAll(box_select_pos_table);
    }

    // Ice and curtains, too, lie below the line; the next card lies above it.
    static int OverCard(int depth) => DepthOrder(depth + 1) - 1;

    (Node Node, Line Line) CreateLine(float width, Color color, int order, bool closed)
    {
        var node = Scene.CreateFieldGO(loadMgr.GetResourse("Field/Card/EditorLine"));
        node.LocalPosition = default;
        // Takes the template's own Line if it has one and adds one otherwise.
        var line = node.GetOrAdd<Line>();
        (line.Width, line.Color, line.Order, line.Closed) = (width, color, order, closed);
        return (node, line);
    }

    // The line runs a unit inside the corners, so that it covers the card's edge.
    static void Surround(Line line, Vector2 upLeft, Vector2 upRight, Vector2 downRight, Vector2 downLeft)
    {
        // Each corner is paired with the one diagonally across, so all four move towards the
        // middle.
        SetPoints(line, Inward(upLeft, downRight), Inward(upRight, downLeft), Inward(downRight, upLeft), Inward(downLeft, upRight));

        static Vector2 Inward(Vector2 corner, Vector2 opposite)
        {
            var way = corner - opposite;
            var length = way.Length();
            // Steps one unit along the diagonal: corner (30, 40) with its opposite at (0, 0) has
            // length 50 and becomes (29.4, 39.2). Corners that coincide give no direction and
            // would divide by zero, so the corner stays as it is.
            return length > .00001f ? corner - way / length : corner;
        }
    }

    static void SetPoints(Line line, params ReadOnlySpan<Vector2> points)
    {
        // Cleared first, because the same line is given new points when its card or box moves;
        // otherwise the old outline would remain in it.
        line.Points.Clear();
        line.Points.AddRange(points);
    }
}
