/*
 * Keeps the lists and text fields for the chosen card in step with the field. OnSelectSingleCard
 * copies a card into the widgets; a choice in a card's list goes the other way through EditCard,
 * which then reads the card back. DrawCard draws the widgets and applies typed positions itself.
 * InitDropDowns has to run before a card is shown, since the array of suit lists is empty until
 * then. Each list's row number is an index into the table it was filled from, so tables and names
 * must keep the same order.
 */
namespace AIMGUI;

/// <summary>The card that is chosen, and the lists that say what it is.</summary>
public sealed partial class AIMGUIEditConsole
{
    /// <summary>
    /// Runs parallel to suitNames. GetSuitIndex sends a suit that is missing here to row 0, which
    /// is none.
    /// </summary>
    static readonly SuitType[] suitTypeArr = [SuitType.none, SuitType.heart, SuitType.diamonds, SuitType.clubs, SuitType.spades, SuitType.disabled];
    static readonly string[] suitNames = ["[R]", "♥", "♦", "♣", "♠", "[X]"];

    /// <summary>
    /// Rows are found with IndexOf, so if a type stands here twice, the first of its rows is the
    /// one shown. The range takes c_2 and the twelve values after it.
    /// </summary>
    static readonly CardType[] cardTypeArr =
    [
        CardType.none, .. Enumerable.Range((int)CardType.c_2, 13).Select(static rank => (CardType)rank),
        CardType.wild, CardType.wild_black, CardType.wild_red,
        CardType.plus, CardType.plus_2, CardType.plus_3, CardType.plus_4, CardType.plus_5, CardType.plus_6, CardType.plus_7, CardType.plus_8, CardType.plus_9,
        CardType.jackpot_1, CardType.jackpot_2, CardType.jackpot_3, CardType.sun, CardType.moon, CardType.suit,
        .. Enum.GetValues<CardType>().Where(static card => card > CardType.plus_9), // and whatever came later
    ];

    static readonly CardChanger[] cardChangerArr = [CardChanger.none, CardChanger.surprice];

    /// <summary>
    /// The modifiers come from the badges, so one that belongs to no badge can't be chosen here and
    /// shows as row 0.
    /// </summary>
    static readonly CardModifier[] cardModArr = [CardModifier.none, .. Badge.All.SelectMany(static badge => badge.Modifiers)];

    readonly List<AIMGUILayoutDropDown> dropDownPool = [];
    readonly AIMGUILayoutDropDown[] modSuitDropDowns = new AIMGUILayoutDropDown[4];
    AIMGUILayoutDropDown suitDropDown = new(), cardDropDown = new(), changerDropDown = new(), modDropDown = new();
    AIMGUILayoutDropDown modCurtainOpenDropDown = new(), depthDropDown = new();

    void InitDropDowns()
    {
        // Takes the first five suits: disabled is offered in the lists of modifier suits, not as
        // the suit of a card.
        suitDropDown = List(suitNames[..5], 4, index => EditCard(field => field.SetEditCardSuit(selectedCardId, suitTypeArr[index])));
        cardDropDown = List(Names(cardTypeArr), 6, index => EditCard(field => field.SetEditCardType(selectedCardId, cardTypeArr[index])));
        changerDropDown = List(Names(cardChangerArr), 3, index => EditCard(field => field.SetEditCardChanger(selectedCardId, cardChangerArr[index])));
        modDropDown = List([.. cardModArr.Select(static mod => mod == CardModifier.none ? "[R]" : $"{mod}({LevelCheckHelper.GetFieldModifier(mod)})")], 5,
            index => EditCard(field => field.SetEditCardMod(selectedCardId, cardModArr[index])));
        for (var i = 0; i < modSuitDropDowns.Length; i++)
        {
            // The callbacks run long after the loop. They would all share i, which is 4 by then,
            // so each gets its own copy.
            var slot = i;
            modSuitDropDowns[i] = List(suitNames, 3, index => EditCard(field => field.SetEditCardModSuit(selectedCardId, slot, suitTypeArr[index])));
        }
        modCurtainOpenDropDown = List(["close", "open"], 2, index => EditCard(field => field.SetEditCardModOpen(selectedCardId, index != 0)));
        // Starts empty: the depths depend on the level, and InitDepthDropBox fills them in later.
        depthDropDown = List([], 6, index =>
        {
            if (FieldInfo is not { } field) return;
            field.ClearCardSelected();
            field.SetSelectedDepth(GetSelectedDepth(field, index));
        });
        depthDropDown.onShowList = show =>
        {
            if (show) InitDepthDropBox(depthDropDown.GetSelectedIndex()); // cards may have come, gone or moved
        };

        // Row 0 is the none of its table and shows as "[R]" instead of its name.
        static string[] Names<T>(T[] values) where T : struct, Enum => [.. values.Select(static (value, i) => i == 0 ? "[R]" : $"{value}")];
    }

    AIMGUILayoutDropDown List(string[] values, int rowCount, Action<int> onSelected)
    {
        var list = new AIMGUILayoutDropDown { row_count = rowCount, onSelected = onSelected };
        list.SetValues(values);
        dropDownPool.Add(list);
        return list;
    }

    void EditCard(Action<GameFieldInfo> edit)
    {
        // No card (0) and play (-1) both stop here, so a list that is used then changes nothing.
        if (FieldInfo is not { } field || selectedCardId <= 0) return;
        edit(field);
        // Reads the card back, so the widgets show what the field has made of the edit, not what
        // was asked for.
        OnSelectSingleCard(selectedCardId);
    }

    void InitDepthDropBox(int chosen)
    {
        if (FieldInfo is { } field) depthDropDown.SetValues(chosen, ["[All]", .. field.GetDepthNumArr().Select(static number => $"{number}")]);
    }

    /// <summary>Each further entry hides one layer more, from the top.</summary>
    static int GetSelectedDepth(GameFieldInfo field, int index)
    {
        if (index == 0) return -1;
        var numbers = field.GetDepthNumArr();
        CDebug.LogFormat("fieldinfo: SetSelectedDepth={0}, arr={1}", index, numbers.Length);
        // Counts from the end of the array: with four depths, entry 1 gives numbers[3] and entry 4
        // gives numbers[0]. Entry 5 would be place -1 and gives -1, the same as "[All]"; this can
        // happen when depths have gone since the list was filled.
        return numbers.Length - index is >= 0 and var place && place < numbers.Length ? numbers[place] : -1;
    }

    /// <summary>The window shows what is chosen on the field, also while it is dragged or changed by a key.</summary>
    void FollowSelection()
    {
        // While somebody writes, nothing is copied, or the half-typed text would be replaced by
        // the card's value.
        if (isPlayMode || Gui.IsWriting || FieldInfo is not { } field) return;
        deckCountStr = $"{field.GetDeckCount()}"; // a step back may have changed it
        OnSelectSingleCard(field.IsSingleCardSelected() ? field.GetSelectedCards().Items[0].card_id : 0);
    }

    public void OnSelectSingleCard(int cardId)
    {
        // The id is kept even if the field has no such card; the widgets then hold the values of
        // the card before.
        selectedCardId = Math.Max(cardId, 0);
        if (FieldInfo?.GetCard(cardId) is not { } card) return;
        (cardXStr, cardYStr, cardAngleStr, cardDepthStr) = (ToText(card.x), ToText(card.y), ToText(card.angle), $"{card.depth}");
        suitDropDown.SetSelectedIndex(GetSuitIndex(card.suit));
        cardDropDown.SetSelectedIndex(Math.Max(Array.IndexOf(cardTypeArr, card.card), 0));
        changerDropDown.SetSelectedIndex(Array.IndexOf(cardChangerArr, card.changer));
        modDropDown.SetSelectedIndex(Math.Max(Array.IndexOf(cardModArr, card.modifier), 0));
        // The order is that of the slots that InitDropDowns passes to SetEditCardModSuit.
        SuitType[] locks = [card.modifier_suit, card.modifier_suit_1, card.modifier_suit_2, card.modifier_suit_3];
        for (var i = 0; i < locks.Length; i++) modSuitDropDowns[i].SetSelectedIndex(GetSuitIndex(locks[i]));
        modCurtainOpenDropDown.SetSelectedIndex(card.is_open ? 1 : 0);
    }

    static int GetSuitIndex(SuitType suit) => Math.Max(Array.IndexOf(suitTypeArr, suit), 0);

    void DrawCard(GameFieldInfo field)
    {
        Gui.BeginRow();
        Gui.Text($"id {selectedCardId}", 44f);
        suitDropDown.Draw(50f);
        cardDropDown.Draw();
        Gui.EndGroup();
        modDropDown.Draw();
        // Curtain and bsuit are the modifiers with settings of their own, so their lists appear
        // just for these.
        switch (cardModArr[Math.Max(modDropDown.GetSelectedIndex(), 0)])
        {
            case CardModifier.curtain: modCurtainOpenDropDown.Draw(); break;
            case CardModifier.bsuit:
                Gui.BeginRow();
                foreach (var list in modSuitDropDowns) list.Draw();
                Gui.EndGroup();
                break;
        }
        changerDropDown.Draw();

        // The fields return their text at each draw, so comparing with the texts from before shows
        // whether something was typed. Without this, each draw would add an undo step.
        var before = (cardXStr, cardYStr, cardAngleStr, cardDepthStr);
        Gui.BeginRow();
        cardXStr = DrawLabelTextArea("X", cardXStr, 70f, 20f);
        cardYStr = DrawLabelTextArea("Y", cardYStr, 70f, 20f);
        Gui.EndGroup();
        Gui.BeginRow();
        cardAngleStr = DrawLabelTextArea("angle", cardAngleStr, 50f, 45f);
        cardDepthStr = DrawLabelTextArea("depth", cardDepthStr, 35f, 45f);
        Gui.EndGroup();
        if (before == (cardXStr, cardYStr, cardAngleStr, cardDepthStr)) return;
        // a number that is still being written is no place yet
        if (!IsNumber(cardXStr) || !IsNumber(cardYStr) || !IsNumber(cardAngleStr) || !int.TryParse(cardDepthStr, out var depth)) return;
        // All four values go in together once each of them parses. Typing "-5" does nothing at "-"
        // and moves the card at "-5"; typing "12" moves it twice and adds two undo steps.
        field.SetEditCardPos(selectedCardId, GetFloat(cardXStr), GetFloat(cardYStr), GetFloat(cardAngleStr), depth);
        field.AddEditorUndo();

        static bool IsNumber(string text) => float.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out _);
    }
}
