/// <summary>
/// The orders that a field gives to the screen: one pooled table for each kind. The level on screen plays them and
/// drops them. There are no rules here.
/// </summary>
public abstract partial class ScreenOrders(uint seed)
{
    internal readonly FieldRandom random = new(seed); // the field's only random numbers; the looks of flying coins come from them, too

    /// <summary>Traces for developers. Without a listener no text is built.</summary>
    public Action<string>? LogTrace { get; set; }

    /// <summary>What went wrong inside the field. The game goes on.</summary>
    public Action<string>? LogError { get; set; } = App.Log.Error;

    readonly Dictionary<Type, IlPoolView> tableViewDic = [];
    internal readonly List<IlPoolView> viewTables = []; // in the order in which they were made
    internal readonly List<IlPoolView> modifierTables = []; // those of what lies on cards

    internal IReadOnlyDictionary<Type, IlPoolView> ViewTables => tableViewDic;

    public lPoolInfoView<T> AddViewTable<T>() where T : BaseView, new()
    {
        if (GetViewTable<T>() is { } known) return known;

        var table = new lPoolInfoView<T>();
        tableViewDic.Add(typeof(T), table);
        viewTables.Add(table);
        if (typeof(T).IsAssignableTo(typeof(CardModifierView))) modifierTables.Add(table);
        return table;
    }

    public lPoolInfoView<T>? GetViewTable<T>() where T : BaseView, new() =>
        tableViewDic.GetValueOrDefault(typeof(T)) as lPoolInfoView<T>;

    /// <summary>A new order to the screen. Fields that the caller doesn't set have their initial values, even when the object was used before.</summary>
    /// <param name="cardId">The card it belongs to, -1 for none.</param>
    public T AddView<T>(int cardId) where T : BaseView, new()
    {
        var table = AddViewTable<T>();
        var view = table.AddItem();
        FirstValues<T>.PutInto(view);
        view.card_id = cardId;
        view.active = true;
        table.Changed = true;
        return view;
    }

    public void RemoveView<T>(T order) where T : BaseView, new()
    {
        if (GetViewTable<T>() is not { } table) return;
        for (var i = table.Count - 1; i >= 0; i--)
        {
            if (!ReferenceEquals(table.Items[i], order)) continue;
            RemoveAt(table, i);
            return;
        }
    }

    public void RemoveView<T>(int cardId) where T : BaseView, new()
    {
        if (GetViewTable<T>() is not { } table) return;
        for (var i = table.Count - 1; i >= 0; i--)
            if (table.Items[i].card_id == cardId) RemoveAt(table, i);
    }

    /// <summary>For orders that are told apart by more than their card.</summary>
    internal void RemoveViews<T>(Func<T, bool> match) where T : BaseView, new()
    {
        if (GetViewTable<T>() is not { } table) return;
        for (var i = table.Count - 1; i >= 0; i--)
            if (match(table.Items[i])) RemoveAt(table, i);
    }

    internal static void RemoveAt<T>(lPoolInfoView<T> table, int index) where T : BaseView, new()
    {
        var view = table.Items[index];
        view.active = view.init = false;
        view.OnClearView();
        view.OnRemove();
        table.RemoveItem(index);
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

    public bool IsViewExists<T>(int cardId) where T : BaseView, new()
    {
        if (GetViewTable<T>() is not { } table) return false;
        foreach (var view in table.Items)
            if (view.card_id == cardId) return true;
        return false;
    }

    internal bool IsAnyView<T>() where T : BaseView, new() => GetViewTable<T>() is { Count: > 0 };

    internal T? FirstView<T>() where T : BaseView, new() => GetViewTable<T>() is { Count: > 0 } table ? table[0] : null;

    internal T? FirstView<T>(int cardId) where T : BaseView, new()
    {
        foreach (var view in Views<T>())
            if (view.card_id == cardId) return view;
        return null;
    }

    internal ReadOnlySpan<T> Views<T>() where T : BaseView, new() => GetViewTable<T>() is { } table ? table.Items : default;

    public void ClearViewTables()
    {
        foreach (var table in viewTables)
        {
            if (table.Count == 0) continue;
            table.ClearViews();
            table.RemoveViews();
            table.Clear();
        }
    }

    public void UpdateViewTables()
    {
        foreach (var table in viewTables) table.Changed = true;
    }

    public void ClearViews(Cell card) => ClearViews(card.card_id);

    public void ClearViews(int cardId)
    {
        foreach (var table in viewTables)
        {
            if (table.Count == 0) continue;
            table.ClearViewById(cardId);
            table.RemoveById(cardId);
        }
    }
}
