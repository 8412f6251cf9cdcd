/*
 * Fills a window about one guest from the values SetData has stored, so SetData must run before
 * Init. The texts are looked up by key, the reputation is held against the rep_lobby of the table
 * row, and the perk icons come from what the answers in the guest's text graph cost. A tap or the
 * back key closes it, but only after the opening time.
 */
using Korva.Nodes;
using Korva.Nodes.TextNodes;

/// <summary>About a guest in the list of the lobby: who he is, what he expects of the salon, and what a good answer costs.</summary>
public sealed class SalonClientInfo : BaseWindow
{
    const float Opens = .6f, Darkens = .2f, Darkness = .4f, Leaves = .2f; // seconds

    int reputation;
    string pathToGraph = "", descKey = "", persName = "";
    bool animComplete, closeInit;

    public void SetData(int reputation, string pathToGraph, string descKey, string persName) =>
        (this.reputation, this.pathToGraph, this.descKey, this.persName) = (reputation, pathToGraph, descKey, persName);

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Part<Label>("back2/Ribbon/Text").Text = LocalizationUtility.Get(persName);
        Part<Label>("TextDescr").Text = LocalizationUtility.Get(descKey);
        var text = Part<Label>("Reputation/Text");
        text.Text = LocalizationUtility.GetFormatNumber(reputation);
        // Equal is enough: 50 against 50 keeps its colour, 51 turns red. Without a table row the
        // salon counts as having 0.
        if (reputation > GetCurrentRepLobby()) text.Color = Color.Red;

        var perks = GetGraphResources();
        // An icon is on if at least one answer costs that item.
        foreach (var (perk, icon) in (ReadOnlySpan<(PlayerItemType, string)>)
            [(PlayerItemType.pentacles, "Perk1"), (PlayerItemType.sword, "Perk2"), (PlayerItemType.cups, "Perk3"), (PlayerItemType.wands, "Perk4")])
            Part("Perks_Grid").Part(icon).Active = perks.Contains(perk);
        Part("Perks_Caption").Active = perks.Length > 0;

        tweenMgr.UIAlpha(Part<Image>("backImage"), 0f, Darkness, Darkens);
        tweenMgr.Wait(Opens, Node, () => animComplete = true);
    }

    public void OnClickClose()
    {
        // closeInit keeps a second tap during the fade from starting another one.
        if (!animComplete || closeInit || canvasGroup is not { } all) return;
        closeInit = true;
        tweenMgr.CGAlpha(all, all.Alpha, 0f, Leaves, checkObj: true).OnComplete(Node, CloseWindow);
    }

    public override void OnBackKey() => OnClickClose();

    static int GetCurrentRepLobby() => dataMgr.TryGetSalonSeanceData(out var row) ? row.rep_lobby : 0;

    /// <summary>
    /// An empty path or a graph that doesn't load gives an empty list. Repeats stay in, as answers
    /// costing cups, none and cups give two cups, which doesn't matter because Init asks only for
    /// Contains and whether there are any.
    /// </summary>
    PlayerItemType[] GetGraphResources() => pathToGraph.Length == 0 || TextGraphFile.Load(pathToGraph) is not { } graph ? [] :
        [.. graph.GetNodes().OfType<QuestionNode>().SelectMany(static question => question.questions)
            .Select(static answer => answer.item_pay).Where(static item => item != PlayerItemType.none)];
}
