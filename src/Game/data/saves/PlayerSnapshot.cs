/*
 * Moves the player's tables into one record for saving, and back again after a load. Take copies
 * each table on the spot, so the worker that writes the record doesn't meet rows that play is
 * changing; Put hands loaded rows to the tables they belong to. A new table needs a line in both,
 * or it would be saved and never come back. pdi is the exception: it is saved empty and not put
 * back.
 */
namespace Korva.Utilites;

/// <summary>The whole player as one saved record, and back.</summary>
static class PlayerSnapshot
{
    /// <summary>Copies of all tables, taken within the frame.</summary>
    public static WrapData Take(PlayerTables records)
    {
        return new()
        {
            v = WrapData.Version,
            pi = Copy<PlayerItemInfo>(),
            pli = Copy<PlayerLevelIndexInfo>(),
            ps = Copy<PlayerTotalStat>(),
            pp = Copy<PlayerPurchaseInfo>(),
            ppp = Copy<PlayerPurchasePackInfo>(),
            pg = Copy<PlayerGeneralInfo>(),
            pdq = Copy<PlayerDailyQuestInfo>(),
            ai = Copy<PlayerAchievInfo>(),
            ct = Copy<PlayerCustomTipsInfo>(),
            lt = Copy<PlayerLevelTipsInfo>(),
            psi = Copy<PlayerStatisticInfo>(),
            pci = Copy<PlayerContestInfo>(),
            pcr = Copy<PlayerContestReward>(),
            pfc = Copy<PlayerFreeCoinsInfo>(),
            pbi = Copy<PlayerBuffInfo>(),
            pdi = [],
            si = Copy<PlayerSlotInfo>(),
            sii = Copy<PlayerSlotItemsInfo>(),
            ti = Copy<PlayerTarotData>(),
            di = Copy<PlayerDialogInfo>(),
            pads = Copy<PlayerAdsInfo>(),
            tle = Copy<PlayerTLEInfo>(),
            lc = Copy<PlayerLevelCounter>(),
            pns = Copy<PlayerNoteShowInfo>(),
            ppb = Copy<PlayerPiggiBank>(),
            po2 = Copy<PlayerOffer2Info>(),
            po2v = Copy<PlayerOffer2VariantInfo>(),
            po3 = Copy<PlayerOffer3Info>(),
            po3v = Copy<PlayerOffer3VariantInfo>(),
            po4 = Copy<PlayerOffer4Info>(),
            po4v = Copy<PlayerOffer4VariantInfo>(),
            po = Copy<PlayerOrderInfo>(),
            ptd = Copy<PlayerTeamDeal>(),
            later = records.Later,
        };

        // The type alone picks the table, so two fields of one row type would hold the same rows.
        T[] Copy<T>() where T : BaseData<T>, new() => PlayerTables.Copy(records.Get<T>());
    }

    /// <summary>A table that the record lacks stays as it is.</summary>
    public static void Put(PlayerTables records, WrapData data)
    {
        Set(data.pi);
        Set(data.pli);
        Set(data.ps);
        Set(data.pp);
        Set(data.ppp);
        Set(data.pg);
        Set(data.pdq);
        Set(data.ai);
        Set(data.ct);
        Set(data.lt);
        Set(data.psi);
        Set(data.pci);
        Set(data.pcr);
        Set(data.pfc);
        Set(data.pbi);
        Set(data.si);
        Set(data.sii);
        Set(data.ti);
        Set(data.di);
        Set(data.pads);
        Set(data.tle);
        Set(data.lc);
        Set(data.pns);
        Set(data.ppb);
        Set(data.po2);
        Set(data.po2v);
        Set(data.po3);
        Set(data.po3v);
        Set(data.po4);
        Set(data.po4v);
        Set(data.po);
        Set(data.ptd);
        // Set without a check for null, unlike the tables: whatever the record holds here, even
        // nothing, replaces the present value.
        records.Later = data.later;

        void Set<T>(T[]? rows) where T : BaseData
        {
            // Null means that the record has no such table; an empty array is a table without rows
            // and is passed on like the others.
            if (rows is null) return;

            // Each row is made ready before the table gets it. The rows of the record itself are
            // changed and passed on, not copies made here, so the record shouldn't serve anything
            // else afterwards.
            foreach (var row in rows) row.AfterJson();
            records.Set(rows);
        }
    }
}
