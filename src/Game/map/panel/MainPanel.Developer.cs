// What the developers' console asks of the panel.
public sealed partial class MainPanel
{
    /// <summary>Offers cheaper levels, whether the time for it has come or not.</summary>
    public void CreateOffer() => OpenForPlayer<DiscountLevel>();

    /// <summary>All quests of today are gone; the quest book draws new ones.</summary>
    public void RemoveQuest()
    {
        dataMgr.RemoveQuest();
        dataMgr.SaveData();
    }

    /// <summary>All quests are done, and the quest book pays for them.</summary>
    public void CompleteQuest()
    {
        dataMgr.CompleteQuest();
        dataMgr.SaveData();
    }

    /// <summary>Stars that still fly are gone, and the counter shows them all.</summary>
    public void OnAIMGUICheckLevelStar()
    {
        ClearStarPool();
        RefreshStarCount();
    }
}
