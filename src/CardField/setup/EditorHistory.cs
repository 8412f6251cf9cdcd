/// <summary>The states of a level that its editor can go back to.</summary>
sealed class EditorHistory
{
    readonly cPoolInfo<GameWrapData> dataChangeSaveArray = new();
    int selectedChangeSaveIndex;

    public void Clear()
    {
        dataChangeSaveArray.Clear();
        selectedChangeSaveIndex = 0;
    }

    public void Add(GameWrapData data) => dataChangeSaveArray.AddItem(data);

    /// <summary>
    /// Adds a state after the one that is shown. If steps were taken back before, their states are forgotten, and the shown one with them. The
    /// level as it was loaded always stays.
    /// </summary>
    public void Change(GameWrapData data)
    {
        var last = dataChangeSaveArray.Count - 1;
        if (selectedChangeSaveIndex < last)
            for (var i = last; i >= Math.Max(selectedChangeSaveIndex, 1); i--) dataChangeSaveArray.RemoveItem(i);
        dataChangeSaveArray.AddItem(data);
        selectedChangeSaveIndex = dataChangeSaveArray.Count - 1;
    }

    /// <summary>One state back or forward, none at the end.</summary>
    public GameWrapData? Step(int step)
    {
        var index = selectedChangeSaveIndex + step;
        if (index < 0 || index >= dataChangeSaveArray.Count) return null;

        selectedChangeSaveIndex = index;
        return dataChangeSaveArray[index];
    }

    public override string ToString() => $"selected_change_save_index={selectedChangeSaveIndex} data_change_save_array.Count={dataChangeSaveArray.Count}";
}
