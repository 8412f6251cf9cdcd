public enum EditActType { created, copied, moved, turned, mirrored, layered, changed, removed }

/// <summary>What the level's maker has done to a card, and how it lay afterwards.</summary>
public readonly record struct EditActionInfo(EditActType act_type, int card_id, float x, float y, float angle, int depth);

/// <summary>The log of such actions: it tells how a card came to where it is.</summary>
public static class EditActions
{
    const int ActCount = 100; // the most that are kept

    public static IReadOnlyList<EditActionInfo> GetEditActions(this GameFieldInfo field) => field.selection.EditActions;

    /// <summary>Another level begins.</summary>
    public static void ClearEditActions(this GameFieldInfo field) => field.selection.EditActions.Clear();

    public static void AddEditAction(this GameFieldInfo field, EditActType type, Cell card)
    {
        var log = field.selection.EditActions;
        if (log.Count == ActCount) log.RemoveAt(0);
        log.Add(new(type, card.card_id, card.x, card.y, card.angle, card.depth));
    }

    /// <summary>The same for all that is chosen.</summary>
    public static void AddEditActions(this GameFieldInfo field, EditActType type)
    {
        foreach (var card in field.selection.Cards.Items) field.AddEditAction(type, card);
    }
}
