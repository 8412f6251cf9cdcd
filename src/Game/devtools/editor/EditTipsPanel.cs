/*
 * Edits one tip record through the controls of one panel. Init pairs controls with record fields,
 * putting closures into fill and write; SetData then runs fill to show a record, and Write runs
 * write to take back what the controls hold. Typed values reach the record at that moment, so
 * GetWrapData, Deselect, OnDisable and Show all call Write. The cards that the tip points at are
 * kept apart as rows in cellsInfoArr and become the record's cls array in Write. Cards and places
 * picked on the field come in through OnAddCell, SetBaloonPos and SetArrowPos.
 */
using System.Globalization;

/// <summary>One tip of a level's lesson with all its values, in a list of such panels. What it doesn't show stays as it is.</summary>
public sealed class EditTipsPanel : Behaviour
{
    static readonly Color selectedColor = new(.505162f, .538197f, .8301887f, .45f), plainColor = new(1f, 1f, 1f, .45f);
    /// <summary>
    /// A value's position here is its index in the dropdown, because Choice fills the options in
    /// this order and looks values up by it.
    /// </summary>
    static readonly WndElAnchor[] anchors = [WndElAnchor.none, WndElAnchor.center, WndElAnchor.top, WndElAnchor.bottom, WndElAnchor.left, WndElAnchor.right];

    /// <summary>A card that the tip points at.</summary>
    sealed class CellsInfo(Node tr, int id, bool isArrow)
    {
        public readonly Node tr = tr;
        /// <summary>
        /// Follows the number typed into the row, so it can differ from the id the row was made
        /// with.
        /// </summary>
        public int id = id;
        public bool is_arrow = isArrow;
    }

    /// <summary>
    /// Both lists run in the order in which Init registered the controls.
    /// </summary>
    readonly List<Action> fill = [], write = []; // from the record to the controls, and back
    readonly List<CellsInfo> cellsInfoArr = [];
    GameTipsWrapData data = new();
    int orderNum;
    bool isSelected, init;

    public Action<EditTipsPanel>? onSelect;

    Node CellsPanel => Node.Part("Panel/CellsPanel");

    Node CellStartBtn => CellsPanel.Part("ButtonStart");

    public void CreateNew(int num) => SetData(new() { num = num });

    /// <summary>
    /// The closures of Init read the data field when they run, not when they are made, so the panel
    /// can be given another record without being wired again. Init has to come before Fill, which
    /// would otherwise find no controls to fill.
    /// </summary>
    public void SetData(GameTipsWrapData data)
    {
        this.data = data;
        orderNum = data.num;
        Init();
        Fill();
    }

    public GameTipsWrapData GetWrapData()
    {
        Write();
        return data;
    }

    /// <summary>
    /// Changes the number in the title and the one that Show sends; data.num keeps its value.
    /// </summary>
    public void SetOredrNum(int num) // sic
    {
        orderNum = num;
        ShowTitle();
    }

    /// <summary>
    /// Other panels are not touched here: whoever listens to onSelect learns which panel was
    /// chosen. The listener is called even when this panel was selected already.
    /// </summary>
    public void SetSelected()
    {
        isSelected = true;
        ShowTitle();
        Node.Part<Image>("Panel").Color = selectedColor;
        onSelect?.Invoke(this);
    }

    public void Deselect()
    {
        // A panel that isn't selected returns before Write, so its controls are not stored by this
        // call.
        if (!isSelected) return;
        isSelected = false;
        ShowTitle();
        Write();
        Node.Part<Image>("Panel").Color = plainColor;
    }

    /// <summary>
    /// Compares the current ids, including typed ones and the -1 of a row made without a card.
    /// </summary>
    public bool IsCellTipsExists(int id) => cellsInfoArr.Exists(cell => cell.id == id);

    /// <summary>A card of the field was offered to whichever panel is selected.</summary>
    public void OnAddCell(AddCellInfo info)
    {
        CDebug.LogFormat("EditTipsPanel OnAddCell is_selected={0}", isSelected);
        if (!init || !isSelected) return;
        // A card has one row at most by this route; a new one goes to place 0, above the rows
        // already there.
        if (IsCellTipsExists(info.id)) CDebug.LogFormat("tipps cell already exists id={0}", info.id);
        else AddCell(info.id, true, 0);
    }

    /// <summary>A place on the canvas, picked on the field.</summary>
    public void SetBaloonPos(float x, float y) => SetPlace("BodyVert", x, y);

    public void SetArrowPos(int index, float x, float y)
    {
        // The field's pick goes to the first arrow's vertical row, and is ignored while the
        // preview toggle is on.
        if (index == 0 && !Node.Part<Toggle>("Panel/CellsRequerePanel/PreviewToggle").On) SetPlace("Arrow1Vert", x, y);
    }

    void SetPlace(string row, float x, float y)
    {
        // With an editor whose is_aimgui is false, the field's own x, converted to UI units, is
        // taken off; otherwise world 0 is converted. With an offset of 200, a picked x of 350 is
        // written as 150. The record gets it at the next Write.
        var offset = wndMgr.WorldToUISpace(new(matchMgr.GetGameEditor() is { is_aimgui: false } ? matchMgr.GetEditorFieldPosX() : 0f, 0f, 0f)).X;
        Node.Part<InputField>($"Panel/{row}/XPos").Text = ToText(x - offset);
        Node.Part<InputField>($"Panel/{row}/YPos").Text = ToText(y);
    }

    protected override void OnStart() => Init();

    protected override void OnDisable()
    {
        // Without Init there are no registered controls, and Write would replace the record's cls
        // with an empty array.
        if (init) Write();
    }

    void Init()
    {
        // SetData and OnStart both come here, in either order. A second run would register the
        // controls and handlers twice and double the dropdown options.
        if (init) return;
        init = true;
        Node.Part<Button>("Panel").Clicked += SetSelected;
        Text("LocPanel/InputField", () => data.lk, text => data.lk = text);
        Place("BodyVert", () => data.bpv, place => data.bpv = place);
        Choice("BodyVert/AnchorDrop", anchors, () => data.banv, anchor => data.banv = anchor);
        Place("BodyHor", () => data.bph, place => data.bph = place);
        Choice("BodyHor/AnchorDrop", anchors, () => data.banh, anchor => data.banh = anchor);
        Flag("Arrow1Vert/Toggle", () => data.a1ev, on => data.a1ev = on);
        Place("Arrow1Vert", () => data.a1pv, place => data.a1pv = place);
        Number("Arrow1Vert/Angle", () => data.a1av, angle => data.a1av = angle);
        Choice("Arrow1Vert/AnchorDrop", anchors, () => data.a1anv, anchor => data.a1anv = anchor);
        Flag("Arrow1Hor/Toggle", () => data.a1eh, on => data.a1eh = on);
        Place("Arrow1Hor", () => data.a1ph, place => data.a1ph = place);
        Number("Arrow1Hor/Angle", () => data.a1ah, angle => data.a1ah = angle);
        Choice("Arrow1Hor/AnchorDrop", anchors, () => data.a1anh, anchor => data.a1anh = anchor);
        Flag("Arrow2Vert/Toggle", () => data.a2ev, on => data.a2ev = on);
        Place("Arrow2Vert", () => data.a2pv, place => data.a2pv = place);
        Number("Arrow2Vert/Angle", () => data.a2av, angle => data.a2av = angle);
        Choice("Arrow2Vert/AnchorDrop", anchors, () => data.a2anv, anchor => data.a2anv = anchor);
        Flag("Arrow2Hor/Toggle", () => data.a2eh, on => data.a2eh = on);
        Place("Arrow2Hor", () => data.a2ph, place => data.a2ph = place);
        Number("Arrow2Hor/Angle", () => data.a2ah, angle => data.a2ah = angle);
        Choice("Arrow2Hor/AnchorDrop", anchors, () => data.a2anh, anchor => data.a2anh = anchor);
        Choice("ConsoleBtnPanel/Dropdown", Enum.GetValues<TipsGCBtnType>(), () => data.gcb, button => data.gcb = button);
        Choice("ShowPanel/Dropdown", Enum.GetValues<TipsShowType>(), () => data.st, type => data.st = type);
        Number("TimePanel/InputField", () => data.at, time => data.at = time);
        Number("TimePanel/NoClickInputField", () => data.nct, time => data.nct = time);
        Flag("ClickPanel/Toggle", () => data.dc, on => data.dc = on);
        Flag("CellsRequerePanel/RequiredToggle", () => data.rc, on => data.rc = on);
        Flag("CellsRequerePanel/PreviewToggle", () => data.pa, on => data.pa = on);
        // filled, but stored nowhere
        Node.Part<Dropdown>("Panel/ShowBtnPanel/ScreenPanel/Dropdown").Options.Add("vertical");
        Node.Part<Dropdown>("Panel/MainPanel/AnchorDrop").Options.AddRange(["start", "card_down", "card_up", "card_tap", "card_in_deck"]);

        Node.Part<Button>("Panel/ShowBtnPanel/Panel/ShowBtn").Clicked += Show;
        CellStartBtn.Get<Button>()?.Clicked += AddSelectedCells;
    }

    // ---- controls ----

    void Text(string path, Func<string> get, Action<string> set)
    {
        // The control is looked up once and held by both closures, so it must stay the same object
        // for the panel's life.
        var field = Node.Part<InputField>("Panel/" + path);
        fill.Add(() => field.Text = get());
        write.Add(() => set(field.Text));
    }

    void Number(string path, Func<float> get, Action<float> set) => Text(path, () => ToText(get()), text => set(ToNumber(text)));

    void Place(string row, Func<Vector2> get, Action<Vector2> set)
    {
        // Each half replaces one coordinate and keeps the other. From (10, 20) with 15 typed for
        // x, the first write gives (15, 20) and the second reads that value back before it sets y.
        Number(row + "/XPos", () => get().X, x => set(get() with { X = x }));
        Number(row + "/YPos", () => get().Y, y => set(get() with { Y = y }));
    }

    void Flag(string path, Func<int> get, Action<int> set)
    {
        var toggle = Node.Part<Toggle>("Panel/" + path);
        // Any number but 0 shows as on, and is stored as 1 by the next Write.
        fill.Add(() => toggle.On = get() != 0);
        write.Add(() => set(toggle.On ? 1 : 0));
    }

    // A value that isn't offered shows as none and stays until another one is chosen.
    void Choice<T>(string path, T[] values, Func<T> get, Action<T> set) where T : struct, Enum
    {
        var list = Node.Part<Dropdown>("Panel/" + path);
        list.Options.AddRange(values.Select(static value => value.ToString()));
        fill.Add(() => list.Value = Array.IndexOf(values, get()));
        write.Add(() =>
        {
            // An index of -1 means the record's value is not among the options; skipping it leaves
            // that value in the record.
            if (list.Value >= 0) set(values[list.Value]);
        });
    }

    static string ToText(float number) => number.ToString(CultureInfo.CurrentCulture);

    static float ToNumber(string text)
    {
        // An empty field counts as 0 without a message. Other text that is no number, or that
        // overflows to infinity such as 1e99, is logged and also gives 0.
        if (text.Length == 0) return 0f;
        // Uses the same culture as ToText, so a number written with a decimal comma is read back
        // with one.
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.CurrentCulture, out var number) && float.IsFinite(number)) return number;
        App.Log.Error($"can't get float from val={text}");
        return 0f;
    }

    void ShowTitle()
    {
        var title = Node.Part<Label>("Panel/Text");
        (title.Text, title.Style) = ($"Tips {orderNum}", isSelected ? "semibold" : "text");
    }

    void Fill()
    {
        ShowTitle();
        foreach (var control in fill) control();
        while (cellsInfoArr.Count > 0) RemoveCell(cellsInfoArr[^1]);
        // Rows of the former record are gone by now, so that their ids can't make AddCell refuse a
        // new one. The index keeps the record's order.
        for (var i = 0; i < data.cls.Length; i++) AddCell(data.cls[i].id, data.cls[i].ar != 0, i);
    }

    void Write()
    {
        foreach (var control in write) control();
        // Rebuilt from the rows in the order shown, so adding, removing or retyping a row needs no
        // change to the record itself.
        data.cls = [.. cellsInfoArr.Select(static cell => new CellTipsData { id = cell.id, ar = cell.is_arrow ? 1 : 0 })];
    }

    void Show()
    {
        CDebug.LogFormat("show tips: EditTipsPanel orderNum={0}", orderNum);
        // Stores the controls before the event goes out, so that a listener asking for this tip
        // gets the values on screen.
        Write();
        SetSelected();
        wndMgr.ClearBtnTipsCmp();
        eventMgr.AddSender(Node, EventMsgType.EditorShowTipsVert, orderNum);
    }

    // ---- cards ----

    void AddSelectedCells()
    {
        // Without a field, or with nothing chosen, the array is empty and one row with id -1 is
        // added, which the maker can fill in by typing.
        var cards = matchMgr.GetFieldInfo()?.GetSelectedCards().Items.ToArray() ?? [];
        for (var i = 0; i < cards.Length; i++) AddCell(cards[i].card_id, true, i);
        if (cards.Length == 0) AddCell(-1, true, 0);
    }

    void AddCell(int id, bool isArrow, int place)
    {
        // Keeps ids from being added twice. Otherwise place must lie between 0 and the number of
        // rows, as Insert demands.
        if (IsCellTipsExists(id)) return;
        var pattern = CellsPanel.Part("Cells");
        var row = pattern.Clone(CellsPanel);
        (row.Name, row.Active) = ("Row", true);
        var cell = new CellsInfo(row, id, isArrow);
        // The first row uses room the panel already has, so three rows of height 40 add 80, not
        // 120. RemoveCell mirrors this by not shrinking after the last row.
        if (cellsInfoArr.Count > 0) Grow(pattern.MakeRect().Height);
        cellsInfoArr.Insert(place, cell);
        CellStartBtn.Active = false;

        var (number, arrow) = (row.Part<InputField>("IdInput"), row.Part<Toggle>("Toggle"));
        (number.Text, arrow.On) = ($"{id}", isArrow);
        // The handlers are attached after the first values are set. Text that is no whole number
        // leaves the id as it was and logs a warning.
        number.Changed += text =>
        {
            if (int.TryParse(text, out var value)) cell.id = value;
            else App.Log.Warning($"incorect value for cell x index={cellsInfoArr.IndexOf(cell)}");
        };
        arrow.Changed += on => cell.is_arrow = on;
        row.Part<Button>("ButtonAdd").Clicked += () => AddCell(id, true, cellsInfoArr.IndexOf(cell) + 1);
        row.Part<Button>("ButtonRem").Clicked += () => RemoveCell(cell);
        PlaceCells();
    }

    void RemoveCell(CellsInfo cell)
    {
        cell.tr.Destroy();
        cellsInfoArr.Remove(cell);
        if (cellsInfoArr.Count > 0) Grow(-CellsPanel.Part("Cells").MakeRect().Height);
        else CellStartBtn.Active = true;
        PlaceCells();
    }

    void PlaceCells()
    {
        // The pattern marks the place of the first row; row i lies i heights below it. Run after
        // every insertion or removal, because later rows shift.
        var pattern = CellsPanel.Part("Cells").MakeRect();
        for (var i = 0; i < cellsInfoArr.Count; i++)
            cellsInfoArr[i].tr.MakeRect().AnchoredPosition = pattern.AnchoredPosition - new Vector2(0f, pattern.Height * i);
    }

    // The list around it follows the panel's own height.
    void Grow(float height)
    {
        // Both the inner panel and the whole tip change by the same height; a negative one shrinks
        // them.
        foreach (var part in (ReadOnlySpan<Node>)[CellsPanel, Node]) part.MakeRect().SizeDelta += new Vector2(0f, height);
    }
}
