/*
 * Ties each key combination to the deed that it sets off. AddKeys, called while the developer
 * windows are registered, stores the combination through AddKeyCodeInfo and the delegate in deeds,
 * both under the same KeyAction. In a frame of the open console RunGetKeyCode notes the action
 * whose keys are pressed, and RunKeys then takes it and runs its delegate. The order of
 * registration matters, because the last of several matching combinations wins.
 */
using static AIMGUI.KeyAction;

namespace AIMGUI;

/// <summary>What a developer can do with a key.</summary>
public sealed partial class AIMGUIManager
{
    /// <summary>
    /// Three doublings or halvings from a scale of 1 reach these ends.
    /// </summary>
    const float Fastest = 8f, Slowest = .125f;

    readonly Dictionary<KeyAction, Action> deeds = [];

    void AddKeys()
    {
        Edit(editor_undo, "Undo an edit", Key.Control, Key.Z, static field => field.EditorUndo());
        // Control+Shift+Z also fulfils Control+Z, since further held keys aren't ruled out. Redo
        // wins because it is registered after undo; the other way round, Shift would make no
        // difference.
        Edit(editor_redo, "Redo an edit", Key.Control, Key.Z, static field => field.EditorRedo(), Key.Shift);
        Edit(editor_copy_selected, "Copy what is chosen", Key.Control, Key.C, static field => field.CopySelectedLocal());
        Edit(editor_del_selected, "Delete what is chosen", 0, Key.Delete, static field => field.RemoveSelectedCards());
        Edit(card_depth_up, "A layer up", 0, Key.PageUp, static field => field.SetCardDepthUp());
        Edit(card_depth_down, "A layer down", 0, Key.PageDown, static field => field.SetCardDepthDown());
        Edit(card_depth_change, "Outlines over all cards", 0, Key.Tab, static field => field.SetSelectedDepthChange());
        Add(card_descretness_up, "A step up", 0, Key.Up, static () => EditorTouches.Nudge(0f, 1f));
        Add(card_descretness_down, "A step down", 0, Key.Down, static () => EditorTouches.Nudge(0f, -1f));
        Add(card_descretness_left, "A step to the left", 0, Key.Left, static () => EditorTouches.Nudge(-1f, 0f));
        Add(card_descretness_rigth, "A step to the right", 0, Key.Right, static () => EditorTouches.Nudge(1f, 0f));

        Modify(cardmod_none, Key.D0, CardModifier.none);
        Modify(cardmod_ice, Key.D1, CardModifier.ice);
        Modify(cardmod_coins, Key.D2, CardModifier.coins);
        Modify(cardmod_card_up, Key.D3, CardModifier.c_up);
        Modify(cardmod_card_down, Key.D4, CardModifier.c_down);
        Modify(cardmod_color_ice, Key.D5, CardModifier.color_ice);
        Modify(cardmod_color_ice_black, Key.D6, CardModifier.color_ice_black);
        Modify(cardmod_color_ice_red, Key.D7, CardModifier.color_ice_red);
        Modify(cardmod_bomb9, Key.D8, CardModifier.bomb_9);
        Modify(card_curtain, Key.D9, CardModifier.curtain);
        Make(card_rabbit, Key.S, CardType.sun);
        Make(card_carrot, Key.M, CardType.moon);
        Make(card_suit, Key.U, CardType.suit);
        Make(card_plus_2, Key.Equals, CardType.plus_2);
        Make(card_plus_3, Key.Minus, CardType.plus_3);

        Add(editor_screenshot, "Picture of the level", Key.Control, Key.P, () => editor?.TakePicture());
        // Control+Right fulfils the bare Right too, so this has to stand after the steps above.
        Add(editor_level_next, "Next level", Key.Control, Key.Right, () => editor?.LoadLevelNext());
        Add(editor_level_prev, "Previous level", Key.Control, Key.Left, () => editor?.LoadLevelPrevious());
        Add(game_undo, "Undo a move", Key.Control, Key.Backspace, static () => matchMgr.GetFieldInfo()?.CardPlayUndo());
        Add(game_level_complete, "Complete the level", Key.Control, Key.W, CompleteLevel);
        Add(time_scale_up, "Time x2", Key.Control, Key.Equals, static () => ChangeTime(2f));
        Add(time_scale_down, "Time /2", Key.Control, Key.Minus, static () => ChangeTime(.5f));

        void Modify(KeyAction action, Key key, CardModifier modifier) =>
            Add(action, $"Lay {modifier} on the card", Key.Alt, key, () => EditorTouches.SetEditorCardMod(modifier));

        void Make(KeyAction action, Key key, CardType type) =>
            Add(action, $"Make the card a {type}", Key.Alt, key, () => EditorTouches.SetEditorCardType(type));

        void Edit(KeyAction action, string label, Key held, Key down, Action<GameFieldInfo> edit, Key alsoHeld = 0) =>
            Add(action, label, held, down, () => EditorTouches.WithField(edit), alsoHeld);

        // A held of 0 means that no other key is needed, and alsoHeld is then not looked at. A
        // second Add for the same action would replace its deed but leave two combinations in the
        // list.
        void Add(KeyAction action, string label, Key held, Key down, Action deed, Key alsoHeld = 0)
        {
            AddKeyCodeInfo(action, label, held, alsoHeld, down);
            deeds[action] = deed;
        }
    }

    /// <summary>
    /// Runs one deed a frame at most. The action is taken out of the noted ones before its deed
    /// runs, so a single press can't run it again in the next frame.
    /// </summary>
    void RunKeys()
    {
        foreach (var (action, deed) in deeds)
        {
            if (!GetActKeyCodeAndClear(action)) continue;
            deed();
            return;
        }
    }

    static void CompleteLevel()
    {
        if (matchMgr.GetEditorState() != GameEditorState.edit) matchMgr.GetFieldInfo()?.SetEditLevelComplete(); // not while it is edited
    }

    /// <summary>
    /// At 4 a doubling gives 8, and a further one stays there; a scale of 0 comes back as .125 with
    /// either factor.
    /// </summary>
    static void ChangeTime(float by) => App.Clock.Scale = Math.Clamp(App.Clock.Scale * by, Slowest, Fastest);
}
