/// <summary>The panel's boosters, as the field switches them.</summary>
public sealed class BoosterButtons(LevelScene scene) : OrderPlayer(scene)
{
    /// <summary>
    /// How long an order stays in its table after its switch has been made.
    /// </summary>
    const float BoosterSeconds = .15f;

    readonly lPoolInfoView<EditorUpdateInfoView> editorUpdateInfoTable = scene.Table<EditorUpdateInfoView>();
    readonly lPoolInfoView<EnableBoosterView> enableBoosterTable = scene.Table<EnableBoosterView>();
    readonly lPoolInfoView<UpdateBoosterLabelView> updateBoosterLabelTable = scene.Table<UpdateBoosterLabelView>();

    public void RunEnableBooster()
    {
        // in the order in which they were given: a move may switch a button on and off again
        foreach (var set in enableBoosterTable.Items)
        {
            // Marks orders whose switch has been made; they stay in the table for some frames and
            // would otherwise be applied again on each.
            if (set.init) continue;
            GameConsole?.EnableBooster(set.booster_type, set.enable);
            (set.tmmove, set.init) = (BoosterSeconds, true);
        }
        // Removal has a walk of its own from the end, as the one above has to go forward and must
        // not lose entries on the way.
        foreach (var set in enableBoosterTable.Backwards)
        {
            set.tmmove -= DtTime;
            if (set.tmmove <= 0f) FieldInfo.RemoveView(set);
        }
    }

    public void RunUpdateBoosterLabel()
    {
        foreach (var set in updateBoosterLabelTable.Backwards)
        {
            GameConsole?.SetBoosterLabel(set.booster_type);
            FieldInfo.RemoveView(set);
        }
    }

    public void RunEditorUpdateInfo()
    {
        // However many orders have gathered, the panel is refreshed once and the table is emptied
        // in one go.
        if (editorUpdateInfoTable.Count == 0) return;
        GameConsole?.SetLabelFieldCardInfo();
        GameConsole?.SetCardNum();
        FieldInfo.ClearViewTable<EditorUpdateInfoView>();
    }
}
