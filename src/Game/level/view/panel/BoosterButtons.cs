/// <summary>The panel's boosters, as the field switches them.</summary>
public sealed class BoosterButtons(LevelScene scene) : OrderPlayer(scene)
{
    /// <summary>
    /// How long an order stays in its table after its button was switched; the switch itself isn't
    /// delayed.
    /// </summary>
    const float BoosterSeconds = .15f;

    readonly lPoolInfoView<EditorUpdateInfoView> editor_update_info_table = scene.Table<EditorUpdateInfoView>();
    readonly lPoolInfoView<EnableBoosterView> enable_booster_table = scene.Table<EnableBoosterView>();
    readonly lPoolInfoView<UpdateBoosterLabelView> update_booster_label_table = scene.Table<UpdateBoosterLabelView>();

    public void RunEnableBooster()
    {
        // in the order in which they were given: a move may switch a button on and off again
        foreach (var set in enable_booster_table.Items)
        {
            // Orders outlive their switch, so init keeps a later pass from switching the button
            // again.
            if (set.init) continue;
            game_console?.EnableBooster(set.booster_type, set.enable);
            (set.tmmove, set.init) = (BoosterSeconds, true);
        }
        foreach (var set in enable_booster_table.Backwards)
        {
            // The countdown starts in the same call as the switch: with steps of 0.1 an order is
            // at 0.05 after the first pass and goes on the second.
            set.tmmove -= dtTime;
            if (set.tmmove <= 0f) fieldinfo.RemoveView(set);
        }
    }

    public void RunUpdateBoosterLabel()
    {
        foreach (var set in update_booster_label_table.Backwards)
        {
            // Only the type is passed, no number, so the label's text is up to the console.
            game_console?.SetBoosterLabel(set.booster_type);
            fieldinfo.RemoveView(set);
        }
    }

    public void RunEditorUpdateInfo()
    {
        // However many orders have gathered, the labels are refreshed once and the table is
        // emptied whole.
        if (editor_update_info_table.Count == 0) return;
        game_console?.SetLabelFieldCardInfo();
        game_console?.SetCardNum();
        fieldinfo.ClearViewTable<EditorUpdateInfoView>();
    }
}
