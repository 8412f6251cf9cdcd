namespace AIMGUI;

/// <summary>
/// Chooses how kindly the running level deals: how many cards follow the next one that is drawn. Short runs are matches, long ones earn
/// a bonus.
/// </summary>
public sealed class AIMGUIAssistDataBox : AIMGUICustomDataBox
{
    public int min_match = 2, max_match = 5, min_bonus = 5, max_bonus = 10; // cards
    public int default_index = -1, current_index = -1; // as the level had planned it, and as it was chosen; -1 = none

    public Action<int> on_set_diff_index = static cards => matchMgr.GetFieldInfo()?.SetNextRun(cards);

    public override void OnWndInit()
    {
        base.OnWndInit();
        name = "Assistent"; // sic, like its panel
    }

    public override void OnOpenFromMain()
    {
        (default_index, current_index) = (matchMgr.GetFieldInfo()?.GetNextRun() ?? -1, -1);
        Fill();
    }

    void Fill()
    {
        ClearData();
        SetColumns([new("...", 60f, ColumnType.action), new("Next run", 260f), new("Now", 120f)]);
        for (var cards = min_match; cards <= max_bonus; cards++)
        {
            var index = cards;
            var kind = (cards <= max_match, cards >= min_bonus) switch
            {
                (true, true) => "match, bonus",
                (true, _) => "match",
                (_, true) => "bonus",
                _ => "",
            };
            AddData([new("->", (_, _) => Choose(index)), new($"{cards} cards, {kind}"), new(cards == current_index ? "chosen" : cards == default_index ? "planned" : "")]);
        }
    }

    void Choose(int index)
    {
        on_set_diff_index(current_index = index);
        Fill();
    }
}
