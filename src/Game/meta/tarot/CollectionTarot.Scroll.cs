// The row of cards: it follows the finger, coasts after a flick, and always comes to rest with a card in the middle.
public sealed partial class CollectionTarot
{
    const int Seen = 2; // cards on each side
    const float delta_scroll = .2f; // from one card to the next
    const float FingerWay = -.2f / 400f; // for each canvas unit
    const float SnapSeconds = .15f, StepSeconds = .25f, NextSeconds = .4f, UntapGap = .07f;
    const float Slowest = .6f, Loud = 2.7f, Friction = .12f; // speeds a second; what is left of one after a second
    const float DragWay = 40f; // pixels; less is a tap

    float scroll_delta_pos, scroll_center_from, scroll_center_to, scroll_center_time, scroll_center_curtime;
    float velocity;
    double woosh_time;
    Vector2 start_mouse_pos, last_mouse_pos;
    bool start_hover, is_hover, start_inertia, is_scroll_center;

    static float PlaceOf(int card) => delta_scroll * card;

    void RunScroll(float delta)
    {
        if (view_arr.Count == 0) return;
        if (interactiveState == InteractiveState.start && !isBusy && !isLeaving && wndMgr.GetActiveWndType() == WndType.none && !wndMgr.IsLessonOpen()) RunInput(delta);
        if (start_inertia) Coast(delta);
        if (!is_scroll_center) return;
        scroll_center_curtime += delta;
        var share = Math.Clamp(scroll_center_curtime / scroll_center_time, 0f, 1f);
        SetScrollPos(float.Lerp(scroll_center_from, scroll_center_to, Easing.EaseOutCubic(share)));
        if (share < 1f) return;
        is_scroll_center = false;
        // a card has weight
        tweenMgr.Scale(View.card_tr, new(1.022f, 1.022f, 1f), Vector3.One, StepSeconds, checkobj: true).SetEase(Easing.Ease.EaseOutBack);
    }

    void RunInput(float delta)
    {
        var input = App.Input;
        var step = (input.WasPressed(Key.Right) ? 1 : 0) - (input.WasPressed(Key.Left) ? 1 : 0) - Math.Sign(input.Wheel);
        if (step != 0) StartScroll((is_scroll_center ? (int)MathF.Round(scroll_center_to / delta_scroll) : view_index) + step, StepSeconds);
        if (input.Count != 1) return;
        var touch = input.Now[0];
        switch (touch.Phase)
        {
            case TouchPhase.Began: OnTapStart(touch.Position); break;
            case TouchPhase.Moved or TouchPhase.Stationary when start_hover: OnTapHover(touch.Position, delta); break;
            case TouchPhase.Ended or TouchPhase.Cancelled when start_hover: OnTapEnd(); break;
        }
    }

    void OnTapStart(Vector2 place)
    {
        (start_hover, is_hover, start_inertia, is_scroll_center, velocity) = (true, false, false, false, 0f);
        start_mouse_pos = last_mouse_pos = place;
        HideToolTips();
    }

    void OnTapHover(Vector2 place, float delta)
    {
        if (MathF.Abs(place.X - start_mouse_pos.X) > DragWay) is_hover = true;
        var way = (wndMgr.ScreenToUISpace(place).X - wndMgr.ScreenToUISpace(last_mouse_pos).X) * FingerWay;
        last_mouse_pos = place;
        // a finger that rests before it lets go has no speed left
        if (delta > 0f) velocity = float.Lerp(velocity, way / delta, .35f);
        if (way != 0f) SetScrollPos(scroll_delta_pos + way);
    }

    void OnTapEnd()
    {
        start_hover = false;
        if (is_hover && MathF.Abs(velocity) > Slowest)
        {
            start_inertia = true;
            if (MathF.Abs(velocity) > Loud) soundMgr.SendWwiseEvent(WwiseName.taro_card_whoosh);
        }
        else if (!is_hover && FindCard(last_mouse_pos) is >= 0 and var card && card != view_index) StartScroll(card, StepSeconds);
        else if (scroll_delta_pos != PlaceOf(view_index)) StartScroll(view_index, SnapSeconds);
    }

    void Coast(float delta)
    {
        SetScrollPos(scroll_delta_pos + velocity * delta);
        velocity *= MathF.Pow(Friction, delta);
        if (MathF.Abs(velocity) >= Slowest) return;
        start_inertia = false;
        StartScroll(view_index, SnapSeconds);
    }

    /// <summary>The card beside the middle one under a finger; -1 when there is none, or a button.</summary>
    int FindCard(Vector2 pixel)
    {
        if (App.Pointers.Top(pixel) is not null) return -1;
        for (var away = 0; away <= Seen; away++)
            foreach (var card in (ReadOnlySpan<int>)[view_index - away, view_index + away])
                if (card >= 0 && card < view_arr.Count && view_arr[card].card_tr.Part("Border").Rect is { } edge && wndMgr.IsScreenPosInsideRectTransform(edge, pixel)) return card;
        return -1;
    }

    public void StartScrollToCentre() => StartScroll(view_index, SnapSeconds);

    void StartScroll(int card, float time)
    {
        if (card < 0 || card >= view_arr.Count) return;
        (scroll_center_from, scroll_center_to) = (scroll_delta_pos, PlaceOf(card));
        (scroll_center_curtime, scroll_center_time, is_scroll_center, start_inertia) = (0f, time, true, false);
    }

    void SetScrollPos(float pos)
    {
        scroll_delta_pos = Math.Clamp(pos, 0f, PlaceOf(view_arr.Count - 1));
        if (scroll_delta_pos != pos) velocity = 0f;
        SetNewPos();
    }

    // On a wheel that is seen from the front: aside cards are smaller, darker and nearer to each other.
    void SetNewPos()
    {
        var nearest = view_index;
        for (var card = 0; card < view_arr.Count; card++)
        {
            var away = MathF.Abs(scroll_delta_pos - PlaceOf(card));
            if (away < MathF.Abs(scroll_delta_pos - PlaceOf(nearest)) - .0001f) nearest = card;
            if (Stand(view_arr[card].main_tr, card)) view_arr[card].SetLight(1f - .5f * MathF.Sin(MathF.Min(away, .5f) * MathF.PI / 2f));
        }
        Stand(Part("Body/Before"), -1);
        Stand(Part("Body/After"), view_arr.Count);
        if (nearest == view_index) return;
        view_index = nearest;
        AfterIndexSelect();
        if (App.Clock.Real - woosh_time < UntapGap) return;
        woosh_time = App.Clock.Real;
        soundMgr.SendWwiseEvent(WwiseName.taro_card_untap);
    }

    /// <returns>Whether it is near enough to be seen.</returns>
    bool Stand(Node node, int place)
    {
        var away = scroll_delta_pos - PlaceOf(place);
        var isSeen = MathF.Abs(away) < delta_scroll * (Seen + .5f);
        if (node.Active != isSeen) node.Active = isSeen;
        if (!isSeen) return false;
        var size = MathF.Cos(away * MathF.PI);
        node.LocalPosition = new(-900f * MathF.Sin(away * MathF.PI), 0f, 0f);
        node.LocalScale = new(size, size, 1f);
        return true;
    }

    /// <summary>The card in the middle lies on top, then its neighbours.</summary>
    void OrderCards()
    {
        for (var away = view_arr.Count; away >= 0; away--)
            foreach (var card in (ReadOnlySpan<int>)[view_index - away, view_index + away])
                if (card >= 0 && card < view_arr.Count) view_arr[card].main_tr.SetLast();
    }
}
