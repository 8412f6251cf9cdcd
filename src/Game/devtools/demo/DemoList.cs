/*
 * Fills a scroll list of 5000 rows from nothing but their index, so no row data is stored; the
 * handler is set before ReInit, so that it is there for the rows ReInit asks for.
 */
using Korva.WrapContent;

/// <summary>A list as long as the leaderboards, opened far down.</summary>
public static class DemoList
{
    const int Rows = 5000, Opened = 4321, Badges = 25;

    [Sample("Demo/List")]
    public static void Show(Node window)
    {
        var list = window.Part<WrapScroll>("Scroll View");
        list.onInitializeItem = static (row, _, index) => Fill(row, index);
        list.ReInit(Rows, Opened, list.itemSize);
    }

    /// <summary>
    /// Index 4321 gives position 4322, level 679, score 4753 and badge 022.
    /// </summary>
    static void Fill(Node row, int index)
    {
        row.Part<Label>("back/position").Text = $"{index + 1}";
        row.Part<Label>("back/fullName").Text = string.Format(LocalizationUtility.Get("level_n"), Rows - index);
        row.Part<Label>("back/score").Text = LocalizationUtility.GetFormatNumber((Rows - index) * 7);
        row.Part<Image>("back/badge").Picture = App.Resources.Picture($"AtlasUICompress/UI_Badge{index % Badges + 1:000}");
    }
}
