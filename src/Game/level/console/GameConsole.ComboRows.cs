// How one combo takes the place of another.
public sealed partial class GameConsole
{
    /// <summary>Shows the field's combo as it is, with all its parts still folded away.</summary>
    public void SetCombo()
    {
        var field = Field;
        StopComboMoves();
        TopPanelGo.Active = field.IsComboEnabled();
        if (!field.IsComboEnabled())
        {
            PtCoinImg.Alpha = 0f;
            return;
        }
        field.GetComboInfo(out var id, out var count, out var type);
        foreach (var (length, combo) in comboDic)
        {
            combo.points_go.Active = length == count;
            if (length != count) continue;
            combo.combo_id = id;
            combo.points_go.LocalScale = Vector3.One;
            foreach (var light in combo.point_arr) light.Node.LocalScale = flat;
            foreach (var perk in combo.perk_arr) perk.Node.LocalScale = flat;
            TakeIcon(combo, type);
            IconTr.LocalScale = gone;
            (lastShowComboPoint, lastShowComboId) = (count, id);
            ComboAnim.ResetTrigger("New");
            ComboAnim.ResetTrigger("Complete");
            curComboImageAnim?.ResetTrigger("T3");
        }
        EmptyPoints();
    }

    /// <returns>Whether another combo has begun, which <see cref="ShowCombo"/> is to show.</returns>
    public bool SetNextCombo(int comboId, int comboCount, ComboType combo)
    {
        if (comboId != lastShowComboId)
        {
            ShowNextCombo(comboId, comboCount, combo, shrink: combo != ComboType.star);
            return true;
        }
        SetCombo();
        IconTr.LocalScale = Vector3.One;
        SetXbtNum();
        curComboImageAnim?.SetTrigger("T3");
        return false;
    }

    // The full row shines for a moment, then it folds away, light by light, and its prize after it.
    void ShowNextCombo(int id, int count, ComboType type, bool shrink)
    {
        EmptyPoints(lights: false); // the tarot signs fly to the chest
        isRowLeaving = true;
        foreach (var combo in comboDic.Values)
        {
            if (!combo.points_go.Active) continue;
            PointImgToPool(combo.point_arr, FullRowSeconds);
            PointImgToPool(combo.perk_arr, FullRowSeconds);
            break;
        }
        FoldPrize(shrink ? Fold.away : Fold.none, wait: comboPointPool.Count * PointDelay);
        rowFold = Fold.away;
        ComboAnim.ResetTrigger("New");
        ComboAnim.SetTrigger("Complete");
        if (comboDic.TryGetValue(count, out var next))
        {
            (curComboImageTr, curComboImageAnim) = type == ComboType.star ? (next.anim.Node, next.anim) : (next.image.Node, null);
            next.combo_id = id;
        }
        (lastShowComboPoint, lastShowComboId) = (count, id);
        Burst("Windows/Element/GameConsole/ComboCompleteParticles", Part("Top/Container/Combo/Grid/Icon"));
    }

    /// <summary>The last row's lights go out when it has folded away, or earlier for the first light of the next.</summary>
    void EmptyLeavingRow()
    {
        if (isRowLeaving) EmptyPoints();
    }

    public void ShowCombo(int comboId, ComboType combo, bool showPoints)
    {
        EmptyLeavingRow();
        foreach (var shown in comboDic.Values)
        {
            if (shown.combo_id != comboId) continue;
            foreach (var other in comboDic.Values) other.points_go.Active = other == shown;
            TakeIcon(shown, combo);
            FoldPrize(Fold.open);
            PointImgToPool(shown.point_arr);
            PointImgToPool(shown.perk_arr);
            if (showPoints)
            {
                rowFold = Fold.open;
                ComboAnim.ResetTrigger("Complete");
                ComboAnim.SetTrigger("New");
            }
            else IconTr.LocalScale = Vector3.One;
            foreach (var point in comboPointPool.Items) point.tr.LocalScale = showPoints ? flat : Vector3.One;
            Burst("Windows/Element/GameConsole/ComboParticles", Part("Top/Container/Combo/Grid/Icon"));
        }
    }

    public void HideCombo(int comboId)
    {
        foreach (var combo in comboDic.Values)
        {
            if (combo.combo_id != comboId) continue;
            combo.image.Node.Active = combo.anim.Node.Active = false;
            PointImgToPool(combo.point_arr);
            PointImgToPool(combo.perk_arr);
            FlattenPoints();
        }
    }

    /// <summary>The run has ended: its lights go out.</summary>
    public void ClearComboPoints(int comboId, int comboCount)
    {
        if (RowOf(comboId, comboCount) is not null) EmptyPoints();
    }

    /// <summary>Unfolds all lights of the shown row at once.</summary>
    public void SetComboNormalScale()
    {
        if (!comboDic.TryGetValue(lastShowComboPoint, out var combo)) return;
        foreach (var light in combo.point_arr) light.Node.LocalScale = Vector3.One;
        foreach (var perk in combo.perk_arr) perk.Node.LocalScale = Vector3.One;
    }

    public void ClearComboId()
    {
        foreach (var combo in comboDic.Values) combo.combo_id = -1;
    }

    public void DisableComboImg()
    {
        BetMark.Active = false;
        if (curComboImageTr is { } icon) icon.LocalScale = gone;
    }

    /// <summary>Writes a higher bet on the prize.</summary>
    public void SetXbtNum()
    {
        BetMark.Active = Bet > 1;
        BetText.Text = $"x{Bet}";
    }

    /// <summary>The wild booster offers itself.</summary>
    public void ShowWildCardCombo() => WildAnim.SetTrigger("Dance");

    Node IconTr => curComboImageTr ?? ComboImage.Node;

    void TakeIcon(ComboUIInfo combo, ComboType type)
    {
        var star = type == ComboType.star;
        combo.image.Node.Active = !star;
        combo.anim.Node.Active = star;
        (curComboImageTr, curComboImageAnim) = star ? (combo.anim.Node, combo.anim) : (combo.image.Node, null);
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
