// How one combo takes the place of another.
public sealed partial class GameConsole
{
    /// <summary>Shows the field's combo as it is, with all its parts still folded away.</summary>
    public void SetCombo()
    {
        var field = Field;
        StopComboMoves();
        top_panel_go.Active = field.IsComboEnabled();
        if (!field.IsComboEnabled())
        {
            pt_coin_img.Alpha = 0f;
            return;
        }
        field.GetComboInfo(out var id, out var count, out var type);
        foreach (var (length, combo) in combodic)
        {
            combo.points_go.Active = length == count;
            if (length != count) continue;
            combo.combo_id = id;
            combo.points_go.LocalScale = Vector3.One;
            foreach (var light in combo.point_arr) light.Node.LocalScale = flat;
            foreach (var perk in combo.perk_arr) perk.Node.LocalScale = flat;
            TakeIcon(combo, type);
            IconTr.LocalScale = gone;
            (last_show_comobo_point, last_show_comobo_id) = (count, id);
            combo_anim.ResetTrigger("New");
            combo_anim.ResetTrigger("Complete");
            cur_combo_image_anim?.ResetTrigger("T3");
        }
        EmptyPoints();
    }

    /// <returns>Whether another combo has begun, which <see cref="ShowCombo"/> is to show.</returns>
    public bool SetNextCombo(int combo_id, int combo_count, ComboType combo)
    {
        if (combo_id != last_show_comobo_id)
        {
            ShowNextCombo(combo_id, combo_count, combo, shrink: combo != ComboType.star);
            return true;
        }
        SetCombo();
        IconTr.LocalScale = Vector3.One;
        cur_combo_image_anim?.SetTrigger("T3");
        return false;
    }

    // The full row shines for a moment, then it folds away, light by light, and its prize after it.
    void ShowNextCombo(int id, int count, ComboType type, bool shrink)
    {
        EmptyPoints(lights: false); // the tarot signs fly to the chest
        is_row_leaving = true;
        foreach (var combo in combodic.Values)
        {
            if (!combo.points_go.Active) continue;
            PointImgToPool(combo.point_arr, FullRowSeconds);
            PointImgToPool(combo.perk_arr, FullRowSeconds);
            break;
        }
        StartComboImage(up: false, down: shrink, wait: combo_point_pool.Count * PointDelay);
        StartComboPoints(up: false);
        combo_anim.ResetTrigger("New");
        combo_anim.SetTrigger("Complete");
        if (combodic.TryGetValue(count, out var next))
        {
            (cur_combo_image_tr, cur_combo_image_anim) = type == ComboType.star ? (next.anim.Node, next.anim) : (next.image.Node, null);
            next.combo_id = id;
        }
        (last_show_comobo_point, last_show_comobo_id) = (count, id);
        Burst("Windows/Element/GameConsole/ComboCompleteParticles", Part("Top/Container/Combo/Grid/Icon"));
    }

    /// <summary>The last row's lights go out when it has folded away, or earlier for the first light of the next.</summary>
    void EmptyLeavingRow()
    {
        if (is_row_leaving) EmptyPoints();
    }

    public void ShowCombo(int combo_id, ComboType combo, bool show_points)
    {
        EmptyLeavingRow();
        foreach (var shown in combodic.Values)
        {
            if (shown.combo_id != combo_id) continue;
            foreach (var other in combodic.Values) other.points_go.Active = other == shown;
            TakeIcon(shown, combo);
            StartComboImage(up: true, down: false, wait: 0f);
            PointImgToPool(shown.point_arr);
            PointImgToPool(shown.perk_arr);
            if (show_points)
            {
                StartComboPoints(up: true);
                combo_anim.ResetTrigger("Complete");
                combo_anim.SetTrigger("New");
            }
            else IconTr.LocalScale = Vector3.One;
            foreach (var point in combo_point_pool.Items) point.tr.LocalScale = show_points ? flat : Vector3.One;
            Burst("Windows/Element/GameConsole/ComboParticles", Part("Top/Container/Combo/Grid/Icon"));
        }
    }

    public void HideCombo(int combo_id)
    {
        foreach (var combo in combodic.Values)
        {
            if (combo.combo_id != combo_id) continue;
            combo.image.Node.Active = combo.anim.Node.Active = false;
            PointImgToPool(combo.point_arr);
            PointImgToPool(combo.perk_arr);
            FlattenPoints();
        }
    }

    /// <summary>The run has ended: its lights go out.</summary>
    public void ClearComboPoints(int combo_id, int combo_count)
    {
        if (RowOf(combo_id, combo_count) is not null) EmptyPoints();
    }

    /// <summary>The shown row and its prize stand at once.</summary>
    public void SetComboNormalScale()
    {
        if (!combodic.TryGetValue(last_show_comobo_point, out var combo)) return;
        foreach (var light in combo.point_arr) light.Node.LocalScale = Vector3.One;
        foreach (var perk in combo.perk_arr) perk.Node.LocalScale = Vector3.One;
    }

    public void ClearComboId()
    {
        foreach (var combo in combodic.Values) combo.combo_id = -1;
    }

    public void DisableComboImg()
    {
        xbt_go.Active = false;
        if (cur_combo_image_tr is { } icon) icon.LocalScale = gone;
    }

    /// <summary>Writes a higher bet on the prize.</summary>
    public void SetXbtNum()
    {
        xbt_go.Active = Bet > 1;
        xbt_text.Text = $"x{Bet}";
    }

    /// <summary>The wild booster offers itself.</summary>
    public void ShowWildCardCombo() => wild_anim.SetTrigger("Dance");

    Node IconTr => cur_combo_image_tr ?? combo_image.Node;

    void TakeIcon(ComboUIInfo combo, ComboType type)
    {
        var star = type == ComboType.star;
        combo.image.Node.Active = !star;
        combo.anim.Node.Active = star;
        (cur_combo_image_tr, cur_combo_image_anim) = star ? (combo.anim.Node, combo.anim) : (combo.image.Node, null);
        if (GetSprite(PrizeSprite(type)) is { } picture) combo.image.Picture = picture;
    }

    static string PrizeSprite(ComboType type) => type switch
    {
        ComboType.add_gold_200 => "Combo_Coins",
        ComboType.add_card_2 => "Combo_2Plus",
        ComboType.add_wild_card => "Combo_Wild",
        ComboType.add_jackpot => "Combo_Jackpot",
        ComboType.star => "Combo_Star",
        _ => "",
    };

    /// <summary>Particles at a part of the panel, over all of it. They clear up after themselves; nothing bursts where nothing is shown.</summary>
    void Burst(string template, Node at)
    {
        if (!at.ActiveInTree) return;
        if (App.Resources.Template(template)?.Create(Body) is not { } burst) return;
        burst.Position = at.Position;
        burst.Destroy(EffectSeconds);
    }
}
