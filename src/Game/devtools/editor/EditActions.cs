public enum EditActType { created, copied, moved, turned, mirrored, layered, changed, removed }

/// <summary>What the level's maker has done to a card, and how it lay afterwards.</summary>
public readonly record struct EditActionInfo(EditActType act_type, int card_id, float x, float y, float angle, int depth);

/// <summary>The log of such actions: it tells how a card came to where it is.</summary>
public static class EditActions
{
    const int act_count = 100; // the most that are kept

    public static IReadOnlyList<EditActionInfo> GetEditActions(this GameFieldInfo field) => field.selection.edit_actions;

    /// <summary>Another level begins.</summary>
    public static void ClearEditActions(this GameFieldInfo field) => field.selection.edit_actions.Clear();

    public static void AddEditAction(this GameFieldInfo field, EditActType type, Cell card)
    {
        var log = field.selection.edit_actions;
        if (log.Count == act_count) log.RemoveAt(0);
        log.Add(new(type, card.card_id, card.x, card.y, card.angle, card.depth));
    }

    /// <summary>The same for all that is chosen.</summary>
    public static void AddEditActions(this GameFieldInfo field, EditActType type)
    {
        foreach (var card in field.selection.cards.Items) field.AddEditAction(type, card);
    }
}
