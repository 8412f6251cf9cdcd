// The lights of a combo unfold one after the other, and fold away again; so does its prize.
public sealed partial class GameConsole
{
    const float ComboSeconds = .25f, PointDelay = .04f, FullRowSeconds = .3f;

    struct ComboPointScaleInfo
    {
        public Node tr;
        public float tmmove, curtmmove, tmwait, curtmwait;
    }

    readonly sPoolInfo<ComboPointScaleInfo> combo_point_pool = new();

    float tm_combo_image, curtm_combo_image, tm_wait_combo_image, curtm_wait_combo_image;
    bool play_combo_img_up, play_combo_img_down, play_combo_point_up, play_combo_point_down;

    void StartComboImage(bool up, bool down, float wait)
    {
        (tm_combo_image, curtm_combo_image) = (ComboSeconds, 0f);
        (tm_wait_combo_image, curtm_wait_combo_image) = (wait, 0f);
        (play_combo_img_up, play_combo_img_down) = (up, down);
    }

    void StartComboPoints(bool up) => (play_combo_point_up, play_combo_point_down) = (up, !up);

    /// <summary>A row that is set up anew must not fold away with the one before it.</summary>
    void StopComboMoves()
    {
        play_combo_img_up = play_combo_img_down = play_combo_point_up = play_combo_point_down = false;
        combo_point_pool.Clear();
    }

    /// <summary>Lets lights take part in the next move, each a moment after the one before it.</summary>
    void PointImgToPool(List<Image> images, float wait = 0f)
    {
        for (var k = 0; k < images.Count; k++)
        {
            var move = new ComboPointScaleInfo { tr = images[k].Node, tmmove = ComboSeconds, tmwait = wait + Math.Max(0, k - 1) * PointDelay };
            var known = IndexOf(move.tr);
            if (known < 0) combo_point_pool.AddItem(move);
            else combo_point_pool.SetItem(known, move);
        }
    }

    int IndexOf(Node tr)
    {
        for (var i = 0; i < combo_point_pool.Count; i++)
            if (combo_point_pool.GetByRefItem(i).tr == tr) return i;
        return -1;
    }

    void FlattenPoints()
    {
        foreach (var point in combo_point_pool.Items) point.tr.LocalScale = flat;
    }

    void RunComboPoints()
    {
        if (!play_combo_point_up && !play_combo_point_down) return;
        var moving = false;
        for (var i = 0; i < combo_point_pool.Count; i++)
        {
            ref var point = ref combo_point_pool.GetByRefItem(i);
            if (point.curtmwait < point.tmwait) point.curtmwait += App.Clock.Delta;
            else if (point.curtmmove < point.tmmove)
            {
                point.curtmmove += App.Clock.Delta;
                var t = Math.Min(point.curtmmove / point.tmmove, 1f);
                point.tr.LocalScale = new(1f, play_combo_point_up ? Easing.EaseOutBack(t) : 1f - Easing.EaseInBack(t), 1f);
            }
            else continue;
            moving = true;
        }
        if (moving) return;
        foreach (var point in combo_point_pool.Items) point.tr.LocalScale = play_combo_point_up ? Vector3.One : flat;
        if (play_combo_point_down) EmptyLeavingRow();
        play_combo_point_up = play_combo_point_down = false;
        combo_point_pool.Clear();
    }

    void RunComboImage()
    {
        if (!play_combo_img_up && !play_combo_img_down || cur_combo_image_tr is not { } icon) return;
        if (play_combo_img_down && curtm_wait_combo_image < tm_wait_combo_image)
        {
            curtm_wait_combo_image += App.Clock.Delta;
            return;
        }
        curtm_combo_image += App.Clock.Delta;
        if (curtm_combo_image < tm_combo_image)
        {
            var t = curtm_combo_image / tm_combo_image;
            var size = play_combo_img_up ? Easing.EaseOutBack(t) : 1f - Easing.EaseInBack(t);
            icon.LocalScale = new(size, size, 1f);
            return;
        }
        icon.LocalScale = play_combo_img_up ? Vector3.One : gone;
        icon.Active = play_combo_img_up;
        play_combo_img_up = play_combo_img_down = false;
    }
}
