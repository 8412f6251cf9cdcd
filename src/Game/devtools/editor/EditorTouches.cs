/// <summary>Touches while the field is edited: they choose, drag and turn cards instead of playing them.</summary>
public sealed class EditorTouches
{
    /// <summary>
    /// Applies to the start of a drag; once it has begun, smaller moves count too.
    /// </summary>
    const float FirstWay = 5f; // pixels; less is no drag yet
    const float TurnWay = 20f, TurnStep = 2.5f; // field units for each step in degrees

    /// <summary>
    /// Null unless the level is in edit mode; the touch handlers that ask for it then do nothing.
    /// </summary>
    static GameEditorComponent? Editor => matchMgr.GetGameEditor() is { editorstate: GameEditorState.edit } editor ? editor : null;

    enum Turning { none, begun, done }

    /// <summary>
    /// Lives from one call of RunSecondButton to the next, and tells on release whether the press
    /// was a click or a turn.
    /// </summary>
    Turning turning;

    /// <returns>true when a balloon or an arrow of the lesson was taken; it may lie over the interface.</returns>
    public static bool TakeLesson(GameFieldInfo field, Vector2 p)
    {
        // Both keys must be held; without them the touch is left to the cards.
        if (Editor is null || !App.Input.IsHeld(Key.Shift) || !App.Input.IsHeld(Key.Control)) return false;
        // Arrows are tried before balloons, so an arrow lying over a balloon is taken. The search
        // ends at the first hit, and one touch takes one thing.
        foreach (var arrow in field.AddViewTable<ArrowTipsView>().Items)
            if (Covers(arrow.tr, "body/UI_Arrow", p)) return arrow.is_drag = true;
        foreach (var baloon in field.AddViewTable<BaloonTipsView>().Items)
            if (Covers(baloon.tr, "body", p)) return baloon.is_drag = true;
        return false;

        // False when the node is gone, or has no such part or no rectangle.
        static bool Covers(Node? tr, string part, Vector2 p) =>
            tr.Exists() && tr.Find(part) is { Rect: { } rect } && wndMgr.IsScreenPosInsideRectTransform(rect, p);
    }

    public static void MoveLesson(GameFieldInfo field, Vector2 from, Vector2 to)
    {
        // The way is added to the present place, so from must be where the previous call ended.
        // Passing the start of the drag again would add the earlier part twice.
        var way = wndMgr.ScreenToUISpace(to) - wndMgr.ScreenToUISpace(from);
        foreach (var arrow in field.AddViewTable<ArrowTipsView>().Items) Move(arrow.is_drag, arrow.tr);
        foreach (var baloon in field.AddViewTable<BaloonTipsView>().Items) Move(baloon.is_drag, baloon.tr);

        void Move(bool taken, Node? tr)
        {
            // Moves the body inside the view and leaves the view's own node where it is.
            if (taken && tr.Exists()) tr.Find("body")?.MakeRect().AnchoredPosition += way;
        }
    }

    /// <summary>
    /// Ends the drag without moving anything; a flag left set would let the next MoveLesson carry
    /// the thing along.
    /// </summary>
    static void LeaveLesson(GameFieldInfo field)
    {
        foreach (var arrow in field.AddViewTable<ArrowTipsView>().Items) arrow.is_drag = false;
        foreach (var baloon in field.AddViewTable<BaloonTipsView>().Items)
        {
            if (baloon.is_drag) CDebug.Log("tips drag problem: drag end");
            baloon.is_drag = false;
        }
    }

    public static void OnTapStart(GameFieldInfo field, Camera camera, Vector2 p)
    {
        if (Editor is not { } editor) return;
        var card = matchMgr.GetTapCard(camera.ScreenToWorld(p));
        // Id 0 stands for a tap on no card; OnTapHover then draws a box instead of dragging.
        editor.select_card_id = card?.card_id ?? 0;
        editor.tapstart_top_depth = field.GetTotalTopDepth();
        (editor.last_angle_pos, editor.fist_time_check) = (p, true);
        CDebug.Log($"ID: {editor.select_card_id}");
        if (card is null)
        {
            field.CheckAllCardDepth();
            var place = GetFieldPos(camera, p, 0f);
            // The box begins with a size of 1 by 1, down and to the right of the tap.
            // AddSelectBoxView also empties the selection.
            field.AddSelectBoxView(place.X, place.Y, place.X + 1f, place.Y - 1f);
        }
        else Choose(field, editor, card);
        // Must follow the choice, since it looks at the cards chosen now. The drag goes on using
        // this list, even after those cards have come to lie over others.
        field.AddSelectedMoveTop();
    }

    static void Choose(GameFieldInfo field, GameEditorComponent editor, Cell card)
    {
        editor.start_card_angle = card.angle;
        // Shift switches one card in or out and leaves the rest of the selection alone.
        if (App.Input.IsHeld(Key.Shift))
        {
            var selected = field.IsSelectedCard(card);
            CDebug.LogFormat(selected ? "select problem: remove card={0}" : "select problem: add card={0}", card.card_id);
            if (selected)
            {
                field.RemoveSingleSelectCard(card.card_id);
                field.RemoveView<CardSelectView>(card.card_id);
            }
            else
            {
                field.AddSingleSelectCard(card.card_id);
                field.AddSingleSelectCardView(card.card_id);
            }
        }
        else if (!field.IsMultiplyCardSelected() || !field.IsSelectedCard(card))
        {
            field.CheckAllCardDepth();
            field.SetSingleSelectCard(card.card_id);
            field.SetSingleSelectCardView(card.card_id);
        }
    }

    public static void OnTapHover(GameFieldInfo field, Camera camera, TouchComponent touch, Vector2 p)
    {
        if (Editor is not { } editor || p == touch.taplastpos) return;
        // Also true when the tapped card was taken out of the selection by Shift: the drag then
        // draws a box.
        if (editor.select_card_id <= 0 || !field.IsSelectedCard(editor.select_card_id))
        {
            var (from, to) = (GetFieldPos(camera, touch.tapdownpos, 0f), GetFieldPos(camera, p, 0f));
            field.AddSelectBoxPosView(from.X, from.Y, to.X, to.Y, editor.tapstart_top_depth);
            field.AddSelectedMoveTop();
            return;
        }
        // A shaky click must not shift a card, so the first move has to reach 5 pixels from where
        // the tap began.
        if (editor.fist_time_check && Vector2.Distance(p, touch.tapdownpos) < FirstWay) return;
        // The first step is measured from the tap itself, so the pixels held back by the threshold
        // are not lost. Later steps start at the last position.
        var start = editor.fist_time_check ? touch.tapdownpos : touch.taplastpos;
        editor.fist_time_check = false;
        // Both ends are put on the grid before they are subtracted, so the way is a difference of
        // two grid points. Moves within one grid cell come out as 0 and add up later, when the
        // next point is reached.
        var way = GetFieldPos(camera, p, editor.descreteness) - GetFieldPos(camera, start, editor.descreteness);
        // Control with X keeps the drag horizontal, Control with Y vertical; with both letters
        // held nothing moves.
        if (App.Input.IsHeld(Key.Control) && App.Input.IsHeld(Key.X)) way.Y = 0f;
        if (App.Input.IsHeld(Key.Control) && App.Input.IsHeld(Key.Y)) way.X = 0f;
        // A way of 0, 0 would still layer the cards again, so it is not passed on.
        if (way != default) field.SetNewCardDeltaPosHover(way.X, way.Y);
        TellLine(field);
    }

    public static void OnTapEnd(GameFieldInfo field)
    {
        if (Editor is null) return;
        // Depths are settled before the log and the undo step are written, since a log entry holds
        // the card's depth.
        field.CheckAllCardDepth();
        field.ClearBoxSelectView();
        LeaveLesson(field);
        // Logged once at the end and not while hovering: the log holds 100 entries, and one for
        // each small move would soon push out the older ones.
        if (field.selection.IsChanged) field.AddEditActions(EditActType.moved);
        field.AddEditorUndo();
        eventMgr.AddSender(null, EventMsgType.AddEditDepth);
    }

    /// <summary>Reports whether all chosen cards are in one line.</summary>
    static void TellLine(GameFieldInfo field)
    {
        if (field.IsSingleCardSelected()) return;
        // A shared x means a vertical line. It is asked first, so cards that share both x and y
        // are reported by x. Fewer than two cards share nothing.
        if (field.GetSelecetdHorCoord(out var x)) eventMgr.AddSender(null, EventMsgType.SelectVertIdent, x);
        else if (field.GetSelecetdVertCoord(out var y)) eventMgr.AddSender(null, EventMsgType.SelectHorIdent, y);
        else eventMgr.AddSender(null, EventMsgType.SelectDisable);
    }

    /// <summary>
    /// Dragging with the mouse's second button turns the chosen cards step by step. A click with it opens the menu that adds a card to
    /// the lesson.
    /// </summary>
    public void RunSecondButton(GameFieldInfo field, Camera camera)
    {
        if (Editor is not { } editor || App.Input.Mouse is not { } mouse) return;
        // On release, a turn that took at least one step becomes one log pass and one undo step. A
        // press that never turned anything is a click, and opens the menu if it isn't over the
        // interface.
        if (!App.Input.IsSecondHeld)
        {
            if (turning == Turning.done)
            {
                field.AddEditActions(EditActType.turned);
                field.AddEditorUndo();
            }
            else if (turning == Turning.begun && !wndMgr.IsPointerOverGameObject()) OfferToLesson(camera.ScreenToWorld(mouse));
            turning = Turning.none;
            return;
        }
        // The first call of a press notes where it began; the way is measured from there.
        if (turning == Turning.none) (turning, editor.last_angle_pos) = (Turning.begun, mouse);
        var way = GetFieldPos(camera, mouse, 0f).X - GetFieldPos(camera, editor.last_angle_pos, 0f).X;
        // Exactly 20 is not enough. A jump of 45 in one call still gives a single step of 2.5
        // degrees, because the start then moves to the mouse and not 20 units on.
        if (MathF.Abs(way) <= TurnWay) return;
        (turning, editor.last_angle_pos) = (Turning.done, mouse);
        // The sign of the horizontal way sets the direction: right adds 2.5 degrees, left takes
        // them off. One card turns about itself, several about their common centre.
        if (field.IsSingleCardSelected()) field.SetSelectedSingleCardDeltaAngle(MathF.CopySign(TurnStep, way));
        else field.SetSelectedCardDeltaAngle(MathF.CopySign(TurnStep, way));
    }

    static void OfferToLesson(Vector2 place)
    {
        // The menu needs an open TipsEditorList below the canvas and a card under the pointer;
        // otherwise the click does nothing.
        if (wndMgr.GetCameraCmp()?.canvas?.Node.GetBelow<TipsEditorList>() is null || matchMgr.GetTapCard(place) is not { } card) return;
        wndMgr.CreateEditorMenu(card.card_id, place.X, place.Y);
    }

    /// <summary>A point of the screen on the field, on the editor's grid.</summary>
    static Vector2 GetFieldPos(Camera camera, Vector2 p, float step) => matchMgr.WorldToFieldDiscrPos(camera.ScreenToWorld(p), step);

    // ---- for the keys of the editor ----

    public static void SetEditorCardMod(CardModifier modifier) => WithSingleCard((field, card) => field.SetEditCardMod(card, modifier));

    public static void SetEditorCardType(CardType type) => WithSingleCard((field, card) => field.SetEditCardType(card, type));

    /// <summary>Moves what is chosen by steps of the grid.</summary>
    public static void Nudge(float right, float up) => WithField(field =>
    {
        // With a step of 10, a right of -1 and an up of 0 move the cards by -10, 0.
        var step = matchMgr.GetDescreteness();
        field.SetNewCardDeltaPosHover(right * step, up * step);
        field.AddEditActions(EditActType.moved);
    });

    /// <summary>Saves a picture of the level as it is now.</summary>
    public static void UploadScreenshot(string screenName, Action<string> done)
    {
        // The picture is taken in the node's LateUpdate, so the name and the editor flag set next
        // are there in time.
        var shot = new Node(nameof(Screenshot), App.Scene.Root).Add(new Screenshot { OnDone = done });
        shot.SetLevelName(screenName);
        shot.SetIsEditor(Editor is not null);
    }

    static void WithSingleCard(Action<GameFieldInfo, int> edit) => WithField(field =>
    {
        // Skips the edit unless exactly one card is chosen.
        if (field.IsSingleCardSelected()) edit(field, field.GetSelectedCards().Items[0].card_id);
    });

    /// <summary>
    /// The common way in for edits by key: it does nothing outside edit mode, for a bot or without
    /// a field. The undo step is added after the edit, so callers don't add one themselves.
    /// </summary>
    public static void WithField(Action<GameFieldInfo> edit)
    {
        if (Editor is null || matchMgr.IsBot() || matchMgr.GetFieldInfo() is not { } field) return;
        edit(field);
        field.AddEditorUndo();
    }
}
