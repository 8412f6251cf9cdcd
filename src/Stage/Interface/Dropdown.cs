namespace Mirelune.Stage;

/// <summary>
/// A button that shows a choice and opens the list of all. Its part "Text" shows the choice; its part "List", hidden until then, holds
/// one row named "Item", which is copied for each.
/// </summary>
public class Dropdown : Button
{
    int chosen = -1;
    Node? list;

    public event Action<int>? Changed;

    public List<string> Options { get; } = [];

    /// <summary>Which one is chosen; -1 = none of them.</summary>
    public int Value
    {
        get => chosen;
        set
        {
            if (chosen == value) return;
            chosen = value;
            ShowChoice();
            Changed?.Invoke(value);
        }
    }

    public bool IsOpen => list.Exists();

    public override void Click()
    {
        Tell();
        if (IsOpen) Close();
        else Open();
    }

    protected override void OnEnable() => ShowChoice();

    protected override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    void Open()
    {
        if (Node.Find("List") is not { } pattern) return;
        list = pattern.Clone(Node);
        list.Name = "OpenList";
        var item = list.Part("Item");
        var height = item.MakeRect().Height;
        for (var i = 0; i < Options.Count; i++)
        {
            var (row, option) = (i == 0 ? item : item.Clone(list), i);
            row.MakeRect().AnchoredPosition = item.MakeRect().AnchoredPosition - new Vector2(0f, height * i);
            row.GetBelow<Label>()?.Text = Options[i];
            row.Get<Button>()?.OnlyOnClick(() =>
            {
                Close();
                Value = option;
            });
        }
        list.Active = Options.Count > 0;
        App.Pointers.Pressing += OnPress;
    }

    void Close()
    {
        App.Pointers.Pressing -= OnPress;
        if (list.Exists()) list.Destroy();
        list = null;
    }

    // A touch beside it closes the list and changes nothing.
    void OnPress(Graphic? hit)
    {
        for (var node = hit?.Node; node is not null; node = node.Parent)
            if (node == Node) return;
        Close();
    }

    void ShowChoice()
    {
        if (IsOnNode) Node.Find("Text")?.Get<Label>()?.Text = chosen >= 0 && chosen < Options.Count ? Options[chosen] : "";
    }
}
