// One pooled table for each kind of record: those for the screen, and those that undo reads.
public sealed partial class GameFieldInfo
{
    /// <summary>
    /// Finds a table by the exact record type, while the sweeps go through view_tables.
    /// AddViewTable enters a new table in both; one that was missing from the list would never be
    /// swept.
    /// </summary>
    readonly Dictionary<Type, IlPoolView> table_view_dic = [];
    readonly Dictionary<Type, IlPool> table_undo_dic = [];
    internal readonly List<IlPoolView> view_tables = []; // in the order in which they were made
    internal readonly List<IlPoolView> modifier_tables = []; // those of what lies on cards

    internal IReadOnlyDictionary<Type, IlPoolView> ViewTables => table_view_dic;

    /// <summary>
    /// Makes the table on first use. Clearing empties a table but doesn't drop it, so a reference
    /// to it stays good.
    /// </summary>
    public lPoolInfoView<T> AddViewTable<T>() where T : BaseView, new()
    {
        if (GetViewTable<T>() is { } known) return known;

        var table = new lPoolInfoView<T>();
        table_view_dic.Add(typeof(T), table);
        view_tables.Add(table);
        // IsSubclassOf is strict: types derived from CardModifierView count, that class itself
        // doesn't.
        if (typeof(T).IsSubclassOf(typeof(CardModifierView))) modifier_tables.Add(table);
        return table;
    }

    public lPoolInfo<T> AddUndoTable<T>() where T : class, new()
    {
        if (GetUndoTable<T>() is { } known) return known;

        var table = new lPoolInfo<T>();
        table_undo_dic.Add(typeof(T), table);
        return table;
    }

    /// <summary>
    /// Null until the first record of T has been ordered. The key is the exact type, so asking for
    /// a base class doesn't find the records of its subclasses.
    /// </summary>
    public lPoolInfoView<T>? GetViewTable<T>() where T : BaseView, new() =>
        table_view_dic.GetValueOrDefault(typeof(T)) as lPoolInfoView<T>;

    public lPoolInfo<T>? GetUndoTable<T>() where T : class, new() => table_undo_dic.GetValueOrDefault(typeof(T)) as lPoolInfo<T>;

    /// <summary>A new command for the screen. The record may have served before: set every field that its player reads.</summary>
    /// <param name="card_id">The card it belongs to, -1 for none.</param>
    public T AddView<T>(int card_id) where T : BaseView, new()
    {
        var table = AddViewTable<T>();
        var view = table.AddItem();
        view.card_id = card_id;
        // init isn't touched here; RemoveAt and ClearViewTable set it to false together with
        // active.
        view.active = true;
        table.Changed = true;
        return view;
    }

    /// <summary>
    /// Fill the record after the call: Changed is already set, but the fields may still hold what
    /// an earlier use left.
    /// </summary>
    public T AddUndo<T>() where T : class, new()
    {
        var table = AddUndoTable<T>();
        table.Changed = true;
        return table.AddItem();
    }

    /// <summary>
    /// Looks for this very object and stops at it; a record no longer in the table is passed over
    /// quietly. T must be the type it was added under, or the wrong table is searched.
    /// </summary>
    public void RemoveView<T>(T record) where T : BaseView, new()
    {
        if (GetViewTable<T>() is not { } table) return;
        for (var i = table.Count - 1; i >= 0; i--)
        {
            if (!ReferenceEquals(table.Items[i], record)) continue;
            RemoveAt(table, i);
            return;
        }
    }

    /// <summary>
    /// Takes all records of the card, not just the first. With -1 it takes those that belong to no
    /// card.
    /// </summary>
    public void RemoveView<T>(int card_id) where T : BaseView, new()
    {
        if (GetViewTable<T>() is not { } table) return;
        for (var i = table.Count - 1; i >= 0; i--)
            if (table.Items[i].card_id == card_id) RemoveAt(table, i);
    }

    /// <summary>
    /// The record leaves the table last, since after RemoveItem the index no longer stands for it
    /// and the pool may hand it out again. Its hooks run with active already false, whereas
    /// ClearViewTable lowers the flags after them.
    /// </summary>
    static void RemoveAt<T>(lPoolInfoView<T> table, int index) where T : BaseView, new()
    {
        var view = table.Items[index];
        view.active = view.init = false;
        view.OnClearView();
        view.OnRemove();
        table.RemoveItem(index);
    }

    /// <summary>
    /// Undo records have no hooks to run, so taking one out of its table is all there is to do.
    /// </summary>
    public void RemoveUndo<T>(T record) where T : class, new()
    {
        if (GetUndoTable<T>() is not { } table) return;
        for (var i = table.Count - 1; i >= 0; i--)
        {
            if (!ReferenceEquals(table.Items[i], record)) continue;
            table.RemoveItem(i);
            return;
        }
    }

    public void ClearViewTable<T>() where T : BaseView, new()
    {
        if (GetViewTable<T>() is not { Count: > 0 } table) return;
        foreach (var view in table.Items)
        {
            view.OnClearView();
            view.OnRemove();
            view.active = view.init = false;
        }
        table.Clear();
    }

    public void ClearUndoTable<T>() where T : class, new() => GetUndoTable<T>()?.Clear();

    public bool IsViewExists<T>(int card_id) where T : BaseView, new()
    {
        if (GetViewTable<T>() is not { } table) return false;
        foreach (var view in table.Items)
            if (view.card_id == card_id) return true;
        return false;
    }

    /// <summary>
    /// A table that was never made and one that is empty both give false.
    /// </summary>
    internal bool IsAnyView<T>() where T : BaseView, new() => GetViewTable<T>() is { Count: > 0 };

    public void ClearViewTables()
    {
        foreach (var table in view_tables)
        {
            if (table.Count == 0) continue;
            // Both calls need the records, so Clear has to come after them.
            table.ClearViews();
            table.RemoveViews();
            table.Clear();
        }
    }

    public void ClearUndoTables()
    {
        foreach (var table in table_undo_dic.Values) table.Clear();
    }

    /// <summary>
    /// Marks the tables as changed without touching a record, empty ones included, so that whoever
    /// watches Changed reads them again.
    /// </summary>
    public void UpdateViewTables()
    {
        foreach (var table in view_tables) table.Changed = true;
    }

    public bool IsUndoExists()
    {
        foreach (var table in table_undo_dic.Values)
            if (table.Count > 0) return true;
        return false;
    }

    public void ClearViews(Cell card) => ClearViews(card.card_id);

    /// <summary>
    /// Goes through the view tables only; undo records of the card stay, so its moves can still be
    /// taken back.
    /// </summary>
    public void ClearViews(int card_id)
    {
        foreach (var table in view_tables)
        {
            if (table.Count == 0) continue;
            table.ClearViewById(card_id);
            table.RemoveById(card_id);
        }
    }
}
