/*
 * Fills the talk lists of the window with fixed text keys, so that the layout can be seen without
 * a visit or a running talk. Both samples go through Fill, which finds the list by the phase's
 * name.
 */
using Korva.Nodes;

public sealed partial class SalonSeance
{
    [Sample("Windows/Prefabs/SalonSeance")]
    public static void ShowTalk(Node window) => Fill(window, "Phase1", "ida_1_05", "ida_1_06", "ida_1_07a", "ida_1_07b");

    [Sample("Windows/Prefabs/SalonSeance", "Card")]
    public static void ShowQuestion(Node window)
    {
        // Only one phase may be on, or the two talks would be drawn together.
        window.Part("SafeAria/Center/Phase1").Active = false;
        window.Part("SafeAria/Center/Phase2").Active = true;
        Fill(window, "Phase2", "ida_1_10", "ida_1_11", "ida_1_12a", "ida_1_12b");
    }

    static void Fill(Node window, string phase, string told, string said, string first, string second)
    {
        var list = window.Part<MainSalonWrapContent>($"SafeAria/Center/{phase}/Scroll View/Viewport");
        // Same order as in a real question: a heading with is_select, then the answers, counted
        // from 0 by question_index.
        list.AddDataItem(
            new() { type = TextGraph.NodeType.narrator, key = told },
            new() { type = TextGraph.NodeType.speech_client, key = said },
            new() { type = TextGraph.NodeType.question, is_select = true, key = "" },
            new() { type = TextGraph.NodeType.question, key = first },
            new() { type = TextGraph.NodeType.question, key = second, question_index = 1 });
    }
}
