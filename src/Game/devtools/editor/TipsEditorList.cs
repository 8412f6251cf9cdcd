/// <summary>The panels of all tips of the edited level. It shows a tip on the field and hands cards from there to the panel that is selected.</summary>
public sealed class TipsEditorList : Behaviour
{
    readonly List<EditTipsPanel> panels = [];
    ReceiverEventComponent[] receivers = [];
    EditTipsPanel? selected;

    /// <summary>Told when the list is closed, with all that was changed.</summary>
    public Action<GameTipsWrapData[]>? onClose;

    /// <summary>
    /// Gives null when there is no camera canvas or no template, so a caller has to check the
    /// result before it sets onClose.
    /// </summary>
    public static TipsEditorList? Open(GameTipsWrapData[] tips)
    {
        if (wndMgr.GetCameraCmp()?.canvas is not { } canvas || App.Resources.Template("Windows/Prefabs/EditTips") is not { } template) return null;
        var list = template.Create(canvas.Node).Get<TipsEditorList>();
        foreach (var tip in tips) list?.Add(tip.WithCards(tip.cls));
        return list;
    }

    public GameTipsWrapData[] GetTips() => [.. panels.Select(static panel => panel.GetWrapData())];

    public void Close()
    {
        // The tips are read from the panels, which hang below this node, so they have to be
        // collected before the node is destroyed.
        onClose?.Invoke(GetTips());
        wndMgr.ClearEditorMenu();
        Node.Destroy();
    }

    protected override void OnStart()
    {
        Node.Part<Button>("Add").Clicked += () => Add(new());
        Node.Part<Button>("Remove").Clicked += Remove;
        Node.Part<Button>("Close").Clicked += Close;
        // Kept so that OnDestroy can take them off eventMgr again; otherwise the lambdas would go
        // on being called for a destroyed list.
        receivers =
        [
            eventMgr.AddReceiver(null, EventMsgType.EditorShowTipsVert, (_, number) => Show((int)(number ?? 0))),
            eventMgr.AddReceiver(null, EventMsgType.EditorAddTipsCell, (_, card) =>
            {
                // Every panel gets the card, not just the selected one; what becomes of it is up
                // to OnAddCell.
                if (card is AddCellInfo info) panels.ForEach(panel => panel.OnAddCell(info));
            }),
        ];
    }

    protected override void OnDestroy() => Array.ForEach(receivers, eventMgr.RemoveReceiver);

    void Add(GameTipsWrapData tip)
    {
        if (App.Resources.Template("Windows/Element/TipsEditor/EditTipsPanel")?.Create(Node.Part("Scroll/Content")).Get<EditTipsPanel>() is not { } panel) return;
        panels.Add(panel);
        panel.onSelect = Select;
        panel.SetData(tip);
        // The panel is already in the list, so the first one gets number 1.
        panel.SetOredrNum(panels.Count);
    }

    void Remove()
    {
        if (selected is null) return;
        panels.Remove(selected);
        selected.Node.Destroy();
        selected = null;
        // Closes the gap in the numbers: with the second of three removed, the third becomes 2.
        for (var i = 0; i < panels.Count; i++) panels[i].SetOredrNum(i + 1);
    }

    void Select(EditTipsPanel panel)
    {
        // Choosing the selected panel again must not deselect it.
        if (selected != panel) selected?.Deselect();
        selected = panel;
    }

    /// <summary>
    /// The number counts from 1 as on the panels, while the field counts from 0: 3 shows the tip at
    /// index 2. An event without a number comes in as 0 and passes on -1. The field first gets the
    /// tips as they stand in the panels, so edits show before the list is closed.
    /// </summary>
    void Show(int number)
    {
        if (matchMgr.GetFieldInfo() is not { } field) return;
        field.SetEditorTipsData(GetTips());
        field.EditorShowTips(number - 1);
    }
}
