namespace Korva.Utilites;

// What the chat server was asked for and hasn't been booked yet.
partial class DataMgr
{
    PlayerTeamDeal[] savedDeals = []; // in the player's file

    /// <param name="account">Who asks: somebody else may sign in on the same device.</param>
    public void NoteTeamDeal(TeamDeal kind, uint id, uint account)
    {
        if (!Has(GetDataTable<PlayerTeamDeal>(), kind, id))
        {
            var deal = CreateDataTableItem<PlayerTeamDeal>();
            (deal.kind, deal.id, deal.account) = (kind, id, account);
        }
        SaveDataNoCheck();
    }

    /// <summary>Also true when nothing can be saved: the player goes on without a disk.</summary>
    public bool IsTeamDealSaved(TeamDeal kind, uint id) => Has(savedDeals, kind, id) || is_save_unwritten || !canLocalSaveData;

    public void CloseTeamDeal(TeamDeal kind, uint id) => records.Set(Array.FindAll(GetDataTable<PlayerTeamDeal>(), deal => deal.kind != kind || deal.id != id));

    static bool Has(PlayerTeamDeal[] deals, TeamDeal kind, uint id) => Array.Exists(deals, deal => deal.kind == kind && deal.id == id);
}
