/// <summary>What the level's maker has chosen on a field, and whether the field has changed since the last step that can be taken back.</summary>
sealed class EditorSelection
{
    public readonly cPoolInfo<Cell> Cards = new();

    /// <summary>Those that nothing touched: a drag slides them over whatever they cross.</summary>
    public readonly cPoolInfo<Cell> OnTop = new();

    public bool IsChanged;

    /// <summary>What was done to single cards, the newest last.</summary>
    public readonly List<EditActionInfo> EditActions = [];
}
