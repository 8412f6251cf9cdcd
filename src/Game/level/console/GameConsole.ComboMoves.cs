// The lights of a combo unfold one after the other, and fold away again; so does its prize.
public sealed partial class GameConsole
{
    const float ComboSeconds = .25f, PointDelay = .04f, FullRowSeconds = .3f;

    enum Fold { none, open, away }

    struct ComboPointScaleInfo
    {
        public Node tr;
        public float curtmmove, tmwait, curtmwait;
    }

    readonly sPoolInfo<ComboPointScaleInfo> comboPointPool = new();
    Fold rowFold, prizeFold;
    float prizeSeconds, prizeWait, prizeWaited;

    void FoldPrize(Fold fold, float wait = 0f) => (prizeFold, prizeSeconds, prizeWait, prizeWaited) = (fold, 0f, wait, 0f);

    /// <summary>A new row must not fold away with the one before it.</summary>
    void StopComboMoves()
    {
        rowFold = prizeFold = Fold.none;
        comboPointPool.Clear();
    }

    /// <summary>Adds lights to the next move of the row, each a moment after the one before it.</summary>
    void PointImgToPool(List<Image> images, float wait = 0f)
    {
        for (var k = 0; k < images.Count; k++)
        {
            var move = new ComboPointScaleInfo { tr = images[k].Node, tmwait = wait + Math.Max(0, k - 1) * PointDelay };
            var known = IndexOf(move.tr);
            if (known < 0) comboPointPool.AddItem(move);
            else comboPointPool.SetItem(known, move);
        }
    }

    int IndexOf(Node tr)
    {
        for (var i = 0; i < comboPointPool.Count; i++)
            if (comboPointPool.GetByRefItem(i).tr == tr) return i;
        return -1;
    }

    void FlattenPoints()
    {
        foreach (var point in comboPointPool.Items) point.tr.LocalScale = flat;
    }

    static float SizeAt(Fold fold, float share) => fold == Fold.open ? Easing.EaseOutBack(share) : 1f - Easing.EaseInBack(share);

    void RunComboPoints()
    {
        if (rowFold == Fold.none) return;
        var moving = false;
        for (var i = 0; i < comboPointPool.Count; i++)
        {
            ref var point = ref comboPointPool.GetByRefItem(i);
            if (point.curtmwait < point.tmwait) point.curtmwait += App.Clock.Delta;
            else if (point.curtmmove < ComboSeconds)
            {
                point.curtmmove += App.Clock.Delta;
                point.tr.LocalScale = new(1f, SizeAt(rowFold, Math.Min(point.curtmmove / ComboSeconds, 1f)), 1f);
            }
            else continue;
            moving = true;
        }
        if (moving) return;
        foreach (var point in comboPointPool.Items) point.tr.LocalScale = rowFold == Fold.open ? Vector3.One : flat;
        if (rowFold == Fold.away) EmptyLeavingRow();
        rowFold = Fold.none;
        comboPointPool.Clear();
    }

    void RunComboImage()
    {
        if (prizeFold == Fold.none || curComboImageTr is not { } icon) return;
        if (prizeWaited < prizeWait)
        {
            prizeWaited += App.Clock.Delta;
            return;
        }
        prizeSeconds += App.Clock.Delta;
        if (prizeSeconds < ComboSeconds)
        {
            var size = SizeAt(prizeFold, prizeSeconds / ComboSeconds);
            icon.LocalScale = new(size, size, 1f);
            return;
        }
        icon.LocalScale = prizeFold == Fold.open ? Vector3.One : gone;
        icon.Active = prizeFold == Fold.open;
        prizeFold = Fold.none;
    }
}
