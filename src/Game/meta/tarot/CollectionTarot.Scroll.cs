// The row of cards: it follows the finger, coasts after a flick, and always comes to rest with a card in the middle.
public sealed partial class CollectionTarot
{
    const int Seen = 2; // cards on each side
    const float DeltaScroll = .2f; // from one card to the next
    const float FingerWay = -.2f / 400f; // for each canvas unit
    const float SnapSeconds = .15f, StepSeconds = .25f, NextSeconds = .4f, UntapGap = .07f;
    const float Slowest = .6f, Loud = 2.7f, Friction = .12f; // speeds a second; what is left of one after a second
    const float DragWay = 40f; // pixels; less is a tap

    float scrollDeltaPos, scrollCenterFrom, scrollCenterTo, scrollCenterTime, scrollCenterCurTime;
    float velocity;
    double wooshTime;
    Vector2 startMousePos, lastMousePos;
    bool startHover, isHover, startInertia, isScrollCenter;

    static float PlaceOf(int card) => DeltaScroll * card;

    void RunScroll(float delta)
    {
        if (viewArr.Count == 0) return;
        if (interactiveState == InteractiveState.start && !isBusy && !isLeaving && wndMgr.GetActiveWndType() == WndType.none && !wndMgr.IsLessonOpen()) RunInput(delta);
        if (startInertia) Coast(delta);
        if (!isScrollCenter) return;
        scrollCenterCurTime += delta;
        var share = Math.Clamp(scrollCenterCurTime / scrollCenterTime, 0f, 1f);
        SetScrollPos(float.Lerp(scrollCenterFrom, scrollCenterTo, Easing.EaseOutCubic(share)));
        if (share < 1f) return;
        isScrollCenter = false;
        // a small bounce makes the card feel heavy
        tweenMgr.Scale(View.card_tr, new(1.022f, 1.022f, 1f), Vector3.One, StepSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
    }

    void RunInput(float delta)
    {
        var input = App.Input;
        var step = (input.WasPressed(Key.Right) ? 1 : 0) - (input.WasPressed(Key.Left) ? 1 : 0) - Math.Sign(input.Wheel);
        if (step != 0) StartScroll((isScrollCenter ? (int)MathF.Round(scrollCenterTo / DeltaScroll) : viewIndex) + step, StepSeconds);
        if (input.Count != 1) return;
        var touch = input.Now[0];
        switch (touch.Phase)
        {
            case TouchPhase.Began: OnTapStart(touch.Position); break;
            case TouchPhase.Moved or TouchPhase.Stationary when startHover: OnTapHover(touch.Position, delta); break;
            case TouchPhase.Ended or TouchPhase.Cancelled when startHover: OnTapEnd(); break;
        }
    }

    void OnTapStart(Vector2 place)
    {
        (startHover, isHover, startInertia, isScrollCenter, velocity) = (true, false, false, false, 0f);
        startMousePos = lastMousePos = place;
        HideToolTips();
    }

    void OnTapHover(Vector2 place, float delta)
    {
        if (MathF.Abs(place.X - startMousePos.X) > DragWay) isHover = true;
        var way = (wndMgr.ScreenToUISpace(place).X - wndMgr.ScreenToUISpace(lastMousePos).X) * FingerWay;
        lastMousePos = place;
        // a finger that stops before it lets go leaves no speed
        if (delta > 0f) velocity = float.Lerp(velocity, way / delta, .35f);
        if (way != 0f) SetScrollPos(scrollDeltaPos + way);
    }

    void OnTapEnd()
    {
        startHover = false;
        if (isHover && MathF.Abs(velocity) > Slowest)
        {
            startInertia = true;
            if (MathF.Abs(velocity) > Loud) soundMgr.SendWwiseEvent(WwiseName.taro_card_whoosh);
        }
        else if (!isHover && FindCard(lastMousePos) is >= 0 and var card && card != viewIndex) StartScroll(card, StepSeconds);
        else if (scrollDeltaPos != PlaceOf(viewIndex)) StartScroll(viewIndex, SnapSeconds);
    }

    void Coast(float delta)
    {
        SetScrollPos(scrollDeltaPos + velocity * delta);
        velocity *= MathF.Pow(Friction, delta);
        if (MathF.Abs(velocity) >= Slowest) return;
        startInertia = false;
        StartScroll(viewIndex, SnapSeconds);
    }

    /// <summary>The card beside the middle one under a finger; -1 when there is none, or a button.</summary>
    int FindCard(Vector2 pixel)
    {
        if (App.Pointers.Top(pixel) is not null) return -1;
        for (var away = 0; away <= Seen; away++)
            foreach (var card in (ReadOnlySpan<int>)[viewIndex - away, viewIndex + away])
                if (card >= 0 && card < viewArr.Count && viewArr[card].card_tr.Part("Border").Rect is { } edge && wndMgr.IsScreenPosInsideRectTransform(edge, pixel)) return card;
        return -1;
    }

    public void StartScrollToCentre() => StartScroll(viewIndex, SnapSeconds);

    void StartScroll(int card, float time)
    {
        if (card < 0 || card >= viewArr.Count) return;
        (scrollCenterFrom, scrollCenterTo) = (scrollDeltaPos, PlaceOf(card));
        (scrollCenterCurTime, scrollCenterTime, isScrollCenter, startInertia) = (0f, time, true, false);
    }

    void SetScrollPos(float pos)
    {
        scrollDeltaPos = Math.Clamp(pos, 0f, PlaceOf(viewArr.Count - 1));
        if (scrollDeltaPos != pos) velocity = 0f;
        SetNewPos();
    }

    // Like a wheel seen from the front: cards at the sides are smaller, darker and closer together.
    void SetNewPos()
    {
        var nearest = viewIndex;
        for (var card = 0; card < viewArr.Count; card++)
        {
            var away = MathF.Abs(scrollDeltaPos - PlaceOf(card));
            if (away < MathF.Abs(scrollDeltaPos - PlaceOf(nearest)) - .0001f) nearest = card;
            if (Stand(viewArr[card].main_tr, card)) viewArr[card].SetLight(1f - .5f * MathF.Sin(MathF.Min(away, .5f) * MathF.PI / 2f));
        }
        Stand(Part("Body/Before"), -1);
        Stand(Part("Body/After"), viewArr.Count);
        if (nearest == viewIndex) return;
        viewIndex = nearest;
        AfterIndexSelect();
        if (App.Clock.Real - wooshTime < UntapGap) return;
        wooshTime = App.Clock.Real;
        soundMgr.SendWwiseEvent(WwiseName.taro_card_untap);
    }

    /// <returns>Whether it is near enough to be seen.</returns>
    bool Stand(Node node, int place)
    {
        var away = scrollDeltaPos - PlaceOf(place);
        var isSeen = MathF.Abs(away) < DeltaScroll * (Seen + .5f);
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
        for (var away = viewArr.Count; away >= 0; away--)
            foreach (var card in (ReadOnlySpan<int>)[viewIndex - away, viewIndex + away])
                if (card >= 0 && card < viewArr.Count) viewArr[card].main_tr.SetLast();
    }
}
