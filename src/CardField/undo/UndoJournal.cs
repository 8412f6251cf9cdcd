/// <summary>Notes what each move has changed, until the move is taken back.</summary>
sealed class UndoJournal
{
    readonly Dictionary<Type, IlPool> tableUndoDic = [];

    /// <summary>Moves up to this one can't be taken back.</summary>
    int floor;

    /// <summary>The moves made so far.</summary>
    public int Move { get; private set; }

    public bool IsUndoLeft => Move > floor;

    public void Clear()
    {
        Move = floor = 0;
        foreach (var table in tableUndoDic.Values) table.Clear();
    }

    public void BeginMove() => Move++;

    /// <summary>Makes all moves so far final.</summary>
    public void Bar() => floor = Move;

    /// <summary>A new note of the current move. The object may have been used before: set all of its fields.</summary>
    public T Add<T>() where T : UserActInfo, new()
    {
        var act = Table<T>().AddItem();
        act.move_index = Move;
        return act;
    }

    public bool Exists<T>(Func<T, bool> match) where T : UserActInfo, new()
    {
        foreach (var act in Table<T>().Items)
            if (act.move_index == Move && match(act)) return true;
        return false;
    }

    /// <summary>Hands out the last move's notes of one kind, the latest first. Restored ones are forgotten.</summary>
    /// <param name="restore">False leaves the note for a later step.</param>
    public void TakeBack<T>(Func<T, bool> restore) where T : UserActInfo, new()
    {
        var table = Table<T>();
        for (var i = table.Count - 1; i >= 0; i--)
            if (table.Items[i].move_index == Move && restore(table.Items[i])) table.RemoveItem(i);
    }

    public void TakeBack<T>(Action<T> restore) where T : UserActInfo, new() => TakeBack<T>(act =>
    {
        restore(act);
        return true;
    });

    public void EndTakeBack() => Move--;

    lPoolInfo<T> Table<T>() where T : UserActInfo, new()
    {
        if (tableUndoDic.TryGetValue(typeof(T), out var known)) return (lPoolInfo<T>)known;

        var table = new lPoolInfo<T>();
        tableUndoDic.Add(typeof(T), table);
        return table;
    }
}
