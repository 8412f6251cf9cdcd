/*
 * Draws the page for one level: file buttons, picture buttons that edit the field, level settings
 * and the chosen card. The Gui calls return the current text or click at each draw, so each
 * setting is compared with its stored string and passed on when it differs. RefreshFieldData goes
 * the other way and fills these strings from the field; it has to run after the field was
 * replaced, as OnLoad does.
 */
namespace AIMGUI;

/// <summary>The page of the level and of the card that is chosen.</summary>
public sealed partial class AIMGUIEditConsole
{
    const float PressTime = .2f, PressSize = .85f; // seconds; share of its size that a pressed picture begins with

    sealed class SpriteClickAct(string sprite, Action<GameFieldInfo> action)
    {
        public readonly Picture? Sprite = wndMgr.GetSpriteCompressCashe(sprite);
        public readonly Action<GameFieldInfo> Action = action;
        /// <summary>
        /// Starts at PressTime, so a picture that was not pressed has its full size.
        /// </summary>
        public float Time = PressTime;
    }

    SpriteClickAct[] spriteClickArr = [];
    string descretenessStr = "", deckCountStr = "", startExpaCountStr = "";
    string cardXStr = "", cardYStr = "", cardAngleStr = "", cardDepthStr = "";
    /// <summary>
    /// DrawCard is called for values above 0 only, and EditCard refuses the rest.
    /// </summary>
    int selectedCardId; // 0 = none, -1 while playing

    void InitSprite() => spriteClickArr =
    [
        new("Btn_MirrorX", static field => field.RotateByHorizont()),
        new("Btn_MirrorY", static field => field.RotateByVerticalCenter()),
        new("Btn_SetY2", static field => field.RotateByHorizontNocopy()),
        new("Btn_SetX2", static field => field.RotateByVerticalCenterNoCopy()),
        new("Btn_CreateCopy", static field => field.CopySelectedLocal()),
        new("Btn_NewCard_Common", static field => Choose(field, field.CreateCard())),
        new("Btn_Delete", static field => field.RemoveSelectedCards()),
        new("Btn_RangeY", static field =>
        {
            field.SetAllCardCenter();
            field.AddEditorUndo();
        }),
    ];

    // A new card is there to be moved next.
    static void Choose(GameFieldInfo field, Cell card)
    {
        field.SetSingleSelectCard(card.card_id);
        field.SetSingleSelectCardView(card.card_id);
        field.AddEditorUndo();
    }

    /// <summary>
    /// Brings the window back to the state of a field that was just loaded, emptied or returned to
    /// editing. It also drops the chosen card and sets the depth list to "[All]".
    /// </summary>
    void RefreshFieldData()
    {
        if (FieldInfo is not { } field) return;
        // The pictures are looked up at the first refresh that finds a field, and kept from then
        // on.
        if (spriteClickArr.Length == 0) InitSprite();
        DataToUI(field.GetTipsArr());
        field.CheckAllCardDepth();
        InitDepthDropBox(0);
        currentErrorsListView.ClearData(); // they were those of another state
        deckCountStr = $"{field.GetDeckCount()}";
        selectedCardId = 0;
        // Has to come before the next line, which makes the editor's level name from this text.
        if (matchMgr.GetGameStart() is { play_level_num: > 0 and var number }) levelNumStr = $"{number}"; // a trial keeps its name
        matchMgr.GetGameEditor()?.level = levelNumStr.Length > 0 ? GetLevelFileName(levelNumStr) : "";
        levelSpecialType = field.GetSpecialType();
        descretenessStr = ToText(matchMgr.GetDescreteness());
        startExpaCountStr = $"{field.GetStartExpaCount()}";
    }

    void DrawWorkLevelArea()
    {
        if (FieldInfo is not { } field) return;
        DrawMainBtnToolbar();
        Gui.Space(3f);
        DrawEditBtnToolbar(field);
        Gui.Space(3f);

        Gui.BeginRow();
        levelNumStr = DrawLabelTextArea("Уровень", levelNumStr, 90f, 62f);
        if (Gui.Button("Load")) OnLoad();
        Gui.EndGroup();
        Row("сп. тип", ref levelSpecialType, 90f, 62f, field.SetSpecilaType);
        Row("Дескретность", ref descretenessStr, 40f, 100f, static text =>
        {
            // An empty text changes nothing, so the field can be cleared before typing. A text for
            // which GetFloat gives 0 sets a step of 2.5.
            if (text.Length > 0) matchMgr.SetDescreteness(GetFloat(text) is not 0f and var step ? step : 2.5f);
        });
        DrawDepthList();
        Gui.BeginRow();
        var deck = DrawLabelTextArea("Колода", deckCountStr, 30f, 55f);
        // The button just replaces the text, so its count takes the same way as a typed one. If it
        // equals the text that is there, no new deck is made.
        if (Gui.Button("60+", 35f)) deck = $"{field.GetCreateDeckCardCount(.6f)}";
        if (deck != deckCountStr) OnDeckCountChange(field, deckCountStr = deck);
        // Written at each draw, changed or not, unlike the texts around it.
        field.SetStartExpa(Gui.Toggle(field.IsStartExpa(), "tutor"));
        var extra = Gui.Field(startExpaCountStr, 40f);
        if (extra != startExpaCountStr) field.SetStartExpaCount(GetInt(startExpaCountStr = extra));
        Gui.EndGroup();
        if (selectedCardId > 0) DrawCard(field);
    }

    void DrawMainBtnToolbar()
    {
        Gui.BeginRow();
        if (Gui.Button("<-", 25f)) LoadLevelPrevious();
        if (Gui.Button("->", 25f)) LoadLevelNext();
        saveAsFilename = Gui.Field(saveAsFilename);
        if (Gui.Button("Save As", 62f)) OnSaveAs();
        Gui.EndGroup();

        Gui.BeginRow();
        if (Gui.Button("Save")) OnSave();
        if (Gui.Button("Edit")) OnEdit();
        if (Gui.Button("New")) OnNew();
        Gui.EndGroup();

        Gui.BeginRow();
        if (Gui.Button("Play")) OnPlay();
        if (Gui.Button("Bot")) OnBot();
        Gui.EndGroup();

        Gui.BeginRow();
        // The toggles act as one choice: pressing ex:3 while ex is 2 gives 3, and pressing ex:2
        // again gives 0. ex:0 can't be switched off.
        for (var i = 0; i <= 3; i++)
            if (Gui.Toggle(ex == i, $"ex:{i}") != (ex == i)) ex = ex == i ? 0 : i;
        Gui.EndGroup();

        Gui.BeginRow();
        starLimit = DrawLabelTextArea("star:", starLimit, 32f, 34f);
        gameCombo = DrawLabelTextArea("combo:", gameCombo, 40f, 50f);
        fuu = DrawLabelTextArea("fuu:", fuu, 25f, 30f);
        Gui.EndGroup();
    }

    void DrawEditBtnToolbar(GameFieldInfo field)
    {
        Gui.BeginRow();
        foreach (var click in spriteClickArr)
        {
            // The button has no text and shares its place with the picture drawn over it.
            var place = Gui.Place(25f, 25f);
            if (Gui.Button(place, ""))
            {
                click.Action(field);
                click.Time = 0f;
            }
            // The size grows with Time: .85 at 0, .925 at .1 and 1 from .2 seconds on.
            Gui.Picture(place, click.Sprite, PressSize + (1f - PressSize) * Math.Clamp(click.Time / PressTime, 0f, 1f));
        }
        Gui.EndGroup();
    }

    void DrawDepthList()
    {
        Gui.BeginRow();
        Gui.Text("Глубина рд.", 90f);
        depthDropDown.Draw();
        Gui.EndGroup();
    }

    static void Row(string label, ref string text, float textWidth, float labelWidth, Action<string> changed)
    {
        Gui.BeginRow();
        var now = DrawLabelTextArea(label, text, textWidth, labelWidth);
        Gui.EndGroup();
        // The new text is stored before the callback runs. The callback gets it as an argument,
        // because a lambda can't capture a ref parameter.
        if (now != text) changed(text = now);
    }

    static void OnDeckCountChange(GameFieldInfo field, string count)
    {
        // an unfinished number must not throw the stock away
        if (!int.TryParse(count, out var cards) || cards < 0) return;
        // Here 0 is a valid count, while "" and "-1" have left the deck alone. The typed text
        // stays until FollowSelection writes the field's real count over it.
        field.CreateDeck(cards);
        field.selection.IsChanged = true;
        field.AddEditorUndo();
        CDebug.LogFormat("recreate dekc count={0}", cards);
    }
}
