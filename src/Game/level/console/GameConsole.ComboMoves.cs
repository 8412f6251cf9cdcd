// The lights of a combo unfold one after the other, and fold away again; so does its prize.
public sealed partial class GameConsole
{
    const float ComboSeconds = .25f, PointDelay = .04f, FullRowSeconds = .3f;

    struct ComboPointScaleInfo
    {
        public Node tr;
        public float tmmove, curtmmove, tmwait, curtmwait;
    }

    readonly sPoolInfo<ComboPointScaleInfo> comboPointPool = new();

    float tmComboImage, curTmComboImage, tmWaitComboImage, curTmWaitComboImage;
    bool playComboImgUp, playComboImgDown, playComboPointUp, playComboPointDown;

    void StartComboImage(bool up, bool down, float wait)
    {
        (tmComboImage, curTmComboImage) = (ComboSeconds, 0f);
        (tmWaitComboImage, curTmWaitComboImage) = (wait, 0f);
        (playComboImgUp, playComboImgDown) = (up, down);
    }

    void StartComboPoints(bool up) => (playComboPointUp, playComboPointDown) = (up, !up);

    /// <summary>A row that is set up anew must not fold away with the one before it.</summary>
    void StopComboMoves()
    {
        playComboImgUp = playComboImgDown = playComboPointUp = playComboPointDown = false;
        comboPointPool.Clear();
    }

    /// <summary>Lets lights take part in the next move, each a moment after the one before it.</summary>
    void PointImgToPool(List<Image> images, float wait = 0f)
    {
        for (var k = 0; k < images.Count; k++)
        {
            var move = new ComboPointScaleInfo { tr = images[k].Node, tmmove = ComboSeconds, tmwait = wait + Math.Max(0, k - 1) * PointDelay };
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

    void RunComboPoints()
    {
        if (!playComboPointUp && !playComboPointDown) return;
        var moving = false;
        for (var i = 0; i < comboPointPool.Count; i++)
        {
            ref var point = ref comboPointPool.GetByRefItem(i);
            if (point.curtmwait < point.tmwait) point.curtmwait += App.Clock.Delta;
            else if (point.curtmmove < point.tmmove)
            {
                point.curtmmove += App.Clock.Delta;
                var t = Math.Min(point.curtmmove / point.tmmove, 1f);
                point.tr.LocalScale = new(1f, playComboPointUp ? Easing.EaseOutBack(t) : 1f - Easing.EaseInBack(t), 1f);
            }
            else continue;
            moving = true;
        }
        if (moving) return;
        foreach (var point in comboPointPool.Items) point.tr.LocalScale = playComboPointUp ? Vector3.One : flat;
        if (playComboPointDown) EmptyLeavingRow();
        playComboPointUp = playComboPointDown = false;
        comboPointPool.Clear();
    }

    void RunComboImage()
    {
        if (!playComboImgUp && !playComboImgDown || curComboImageTr is not { } icon) return;
        if (playComboImgDown && curTmWaitComboImage < tmWaitComboImage)
        {
            curTmWaitComboImage += App.Clock.Delta;
            return;
        }
        curTmComboImage += App.Clock.Delta;
        if (curTmComboImage < tmComboImage)
        {
            var t = curTmComboImage / tmComboImage;
            var size = playComboImgUp ? Easing.EaseOutBack(t) : 1f - Easing.EaseInBack(t);
            icon.LocalScale = new(size, size, 1f);
            return;
        }
        icon.LocalScale = playComboImgUp ? Vector3.One : gone;
        icon.Active = playComboImgUp;
        playComboImgUp = playComboImgDown = false;
    }
}
