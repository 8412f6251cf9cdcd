/// <summary>The states of a level that its editor can go back to.</summary>
sealed class EditorHistory
{
    readonly cPoolInfo<GameWrapData> data_change_save_array = new();
    int selected_change_save_index;

    public void Clear()
    {
        data_change_save_array.Clear();
        selected_change_save_index = 0;
    }

    public void Add(GameWrapData data) => data_change_save_array.AddItem(data);

    /// <summary>
    /// Adds a state behind the one that is shown: what was taken back before it is forgotten, and that one with it. The level as it was
    /// loaded always stays.
    /// </summary>
    public void Change(GameWrapData data)
    {
        var last = data_change_save_array.Count - 1;
        if (selected_change_save_index < last)
            for (var i = last; i >= Math.Max(selected_change_save_index, 1); i--) data_change_save_array.RemoveItem(i);
        data_change_save_array.AddItem(data);
        selected_change_save_index = data_change_save_array.Count - 1;
    }

    /// <summary>One state back or forward, none at the end.</summary>
    public GameWrapData? Step(int step)
    {
        var index = selected_change_save_index + step;
        if (index < 0 || index >= data_change_save_array.Count) return null;

        selected_change_save_index = index;
        return data_change_save_array[index];
    }

    public override string ToString() => $"selected_change_save_index={selected_change_save_index} data_change_save_array.Count={data_change_save_array.Count}";
}
