namespace AIMGUI;

/// <summary>The card that is chosen, and the lists that say what it is.</summary>
public sealed partial class AIMGUIEditConsole
{
    static readonly SuitType[] suit_type_arr = [SuitType.none, SuitType.heart, SuitType.diamonds, SuitType.clubs, SuitType.spades, SuitType.disabled];
    static readonly string[] suit_names = ["[R]", "♥", "♦", "♣", "♠", "[X]"];

    static readonly CardType[] card_type_arr =
    [
        CardType.none, .. Enumerable.Range((int)CardType.c_2, 13).Select(static rank => (CardType)rank),
        CardType.wild, CardType.wild_black, CardType.wild_red,
        CardType.plus, CardType.plus_2, CardType.plus_3, CardType.plus_4, CardType.plus_5, CardType.plus_6, CardType.plus_7, CardType.plus_8, CardType.plus_9,
        CardType.jackpot_1, CardType.jackpot_2, CardType.jackpot_3, CardType.sun, CardType.moon, CardType.suit,
        .. Enum.GetValues<CardType>().Where(static card => card > CardType.plus_9), // and whatever came later
    ];

    static readonly CardChanger[] card_changer_arr = [CardChanger.none, CardChanger.surprice];

    static readonly CardModifier[] card_mod_arr = [CardModifier.none, .. Badge.All.SelectMany(static badge => badge.Modifiers)];

    readonly List<AIMGUILayoutDropDown> drop_down_pool = [];
    readonly AIMGUILayoutDropDown[] mod_suit_drop_downs = new AIMGUILayoutDropDown[4];
    AIMGUILayoutDropDown suit_drop_down = new(), card_drop_down = new(), changer_drop_down = new(), mod_drop_down = new();
    AIMGUILayoutDropDown mod_curtain_open_drop_down = new(), depth_drop_down = new();

    void InitDropDowns()
    {
        suit_drop_down = List(suit_names[..5], 4, index => EditCard(field => field.SetEditCardSuit(selected_card_id, suit_type_arr[index])));
        card_drop_down = List(Names(card_type_arr), 6, index => EditCard(field => field.SetEditCardType(selected_card_id, card_type_arr[index])));
        changer_drop_down = List(Names(card_changer_arr), 3, index => EditCard(field => field.SetEditCardChanger(selected_card_id, card_changer_arr[index])));
        mod_drop_down = List([.. card_mod_arr.Select(static mod => mod == CardModifier.none ? "[R]" : $"{mod}({LevelCheckHelper.GetFieldModifier(mod)})")], 5,
            index => EditCard(field => field.SetEditCardMod(selected_card_id, card_mod_arr[index])));
        for (var i = 0; i < mod_suit_drop_downs.Length; i++)
        {
            var slot = i;
            mod_suit_drop_downs[i] = List(suit_names, 3, index => EditCard(field => field.SetEditCardModSuit(selected_card_id, slot, suit_type_arr[index])));
        }
        mod_curtain_open_drop_down = List(["close", "open"], 2, index => EditCard(field => field.SetEditCardModOpen(selected_card_id, index != 0)));
        depth_drop_down = List([], 6, index =>
        {
            if (fieldinfo is not { } field) return;
            field.ClearCardSelected();
            field.SetSelectedDepth(GetSelecetdDepth(field, index));
        });
        depth_drop_down.onShowList = show =>
        {
            if (show) InitDepthDropBox(depth_drop_down.GetSelectedIndex()); // cards may have come, gone or moved
        };

        static string[] Names<T>(T[] values) where T : struct, Enum => [.. values.Select(static (value, i) => i == 0 ? "[R]" : $"{value}")];
    }

    AIMGUILayoutDropDown List(string[] values, int row_count, Action<int> onSelected)
    {
        var list = new AIMGUILayoutDropDown { row_count = row_count, onSelected = onSelected };
        list.SetValues(values);
        drop_down_pool.Add(list);
        return list;
    }

    void EditCard(Action<GameFieldInfo> edit)
    {
        if (fieldinfo is not { } field || selected_card_id <= 0) return;
        edit(field);
        OnSelectSingleCard(selected_card_id);
    }

    void InitDepthDropBox(int chosen)
    {
        if (fieldinfo is { } field) depth_drop_down.SetValues(chosen, ["[All]", .. field.GetDepthNumArr().Select(static number => $"{number}")]);
    }

    /// <summary>Each further entry hides one layer more, from the top.</summary>
    static int GetSelecetdDepth(GameFieldInfo field, int index) // sic
    {
        if (index == 0) return -1;
        var numbers = field.GetDepthNumArr();
        CDebug.LogFormat("fieldinfo: SetSelectedDepth={0}, arr={1}", index, numbers.Length);
        return numbers.Length - index is >= 0 and var place && place < numbers.Length ? numbers[place] : -1;
    }

    /// <summary>The window shows what is chosen on the field, also while it is dragged or changed by a key.</summary>
    void FollowSelection()
    {
        if (is_play_mode || Gui.IsWriting || fieldinfo is not { } field) return;
        deck_count_str = $"{field.GetDeckCount()}"; // a step back may have changed it
        OnSelectSingleCard(field.IsSingleCardSelected() ? field.GetSelectedCards().Items[0].card_id : 0);
    }

    public void OnSelectSingleCard(int card_id)
    {
        selected_card_id = Math.Max(card_id, 0);
        if (fieldinfo?.GetCard(card_id) is not { } card) return;
        (card_x_str, card_y_str, card_angle_str, card_depth_str) = (ToText(card.x), ToText(card.y), ToText(card.angle), $"{card.depth}");
        suit_drop_down.SetSelectedIndex(GetSuitIndex(card.suit));
        card_drop_down.SetSelectedIndex(Math.Max(Array.IndexOf(card_type_arr, card.card), 0));
        changer_drop_down.SetSelectedIndex(Array.IndexOf(card_changer_arr, card.changer));
        mod_drop_down.SetSelectedIndex(Math.Max(Array.IndexOf(card_mod_arr, card.modifier), 0));
        SuitType[] locks = [card.modifier_suit, card.modifier_suit_1, card.modifier_suit_2, card.modifier_suit_3];
        for (var i = 0; i < locks.Length; i++) mod_suit_drop_downs[i].SetSelectedIndex(GetSuitIndex(locks[i]));
        mod_curtain_open_drop_down.SetSelectedIndex(card.is_open ? 1 : 0);
    }

    static int GetSuitIndex(SuitType suit) => Math.Max(Array.IndexOf(suit_type_arr, suit), 0);

    void DrawCard(GameFieldInfo field)
    {
        Gui.BeginRow();
        Gui.Text($"id {selected_card_id}", 44f);
        suit_drop_down.Draw(50f);
        card_drop_down.Draw();
        Gui.EndGroup();
        mod_drop_down.Draw();
        switch (card_mod_arr[Math.Max(mod_drop_down.GetSelectedIndex(), 0)])
        {
            case CardModifier.curtain: mod_curtain_open_drop_down.Draw(); break;
            case CardModifier.bsuit:
                Gui.BeginRow();
                foreach (var list in mod_suit_drop_downs) list.Draw();
                Gui.EndGroup();
                break;
        }
        changer_drop_down.Draw();

        var before = (card_x_str, card_y_str, card_angle_str, card_depth_str);
        Gui.BeginRow();
        card_x_str = DrawLabelTextArea("X", card_x_str, 70f, 20f);
        card_y_str = DrawLabelTextArea("Y", card_y_str, 70f, 20f);
        Gui.EndGroup();
        Gui.BeginRow();
        card_angle_str = DrawLabelTextArea("angle", card_angle_str, 50f, 45f);
        card_depth_str = DrawLabelTextArea("depth", card_depth_str, 35f, 45f);
        Gui.EndGroup();
        if (before == (card_x_str, card_y_str, card_angle_str, card_depth_str)) return;
        // a number that is still being written is no place yet
        if (!IsNumber(card_x_str) || !IsNumber(card_y_str) || !IsNumber(card_angle_str) || !int.TryParse(card_depth_str, out var depth)) return;
        field.SetEditCardPos(selected_card_id, GetFloat(card_x_str), GetFloat(card_y_str), GetFloat(card_angle_str), depth);
        field.AddEditorUndo();

        static bool IsNumber(string text) => float.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out _);
    }
}
