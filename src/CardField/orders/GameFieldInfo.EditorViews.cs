// What only the level editor shows.
public sealed partial class GameFieldInfo
{
    public void PrepareEditModSuitColor(Cell card)
    {
        var view = AddView<EditorModSuitColor>(card.card_id);
        view.card_type = card.card;
        view.mod_type = card.modifier;
    }

    public void CreateEditorUpdateInfoView() => AddView<EditorUpdateInfoView>(-1);

    void CreateFieldBoundView()
    {
        var (min, max) = (FieldMin, FieldMax);
        AddBound(min, new(min.X, max.Y));
        AddBound(new(max.X, min.Y), max);
        AddBound(new(min.X, max.Y), max);
        AddBound(min, new(max.X, min.Y));
    }

    void AddBound(Vector2 start, Vector2 end)
    {
        var view = AddView<FieldBoundsView>(-1);
        view.start = start;
        view.end = end;
    }
}
