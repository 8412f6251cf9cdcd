/*
 * Sends one event for each milestone, mostly without values. Nothing here remembers what was
 * already sent, so the caller has to see to it that a milestone is reported once. Some methods
 * return the map they get from Send, the others drop it.
 */
namespace Korva.Utilites;

/// <summary>What a player does for the first time, or reaches once; many carry no values.</summary>
public sealed partial class AnalyticMgr
{
    public AnalyticMap AppFistStart() => Send(AnalyticEventType.fiststart); // sic, as the "fist" ones below

    public AnalyticMap SlotFistSpin() => Send(AnalyticEventType.fist_spin);

    public AnalyticMap WildFistBuy() => Send(AnalyticEventType.wild_fist_buy);

    public AnalyticMap UndoFistBuy() => Send(AnalyticEventType.undo_fist_buy);

    public AnalyticMap ExtraFistBuy() => Send(AnalyticEventType.extra_fist_buy);

    public void AppsFlyerLevel10Win() => Send(AnalyticEventType.af_complete_level_10);

    public void AppsFlyerLevel18Win() => Send(AnalyticEventType.af_complete_level_18);

    public void AppsFlyerLevel32Win() => Send(AnalyticEventType.af_complete_level_32);

    public void AppsFlyerAdCounterRewarded() => Send(AnalyticEventType.ad_counter_rewarded);

    public void AppsFlyerAdCounterInterstitial() => Send(AnalyticEventType.ad_counter_interstitial);

    public void AFLocComplete(int locNum) => Send(AnalyticEventType.complete_loc, locNum);

    /// <summary>
    /// The event name mixes Cyrillic and Latin letters, so a text search for it in Latin letters
    /// doesn't find this line.
    /// </summary>
    public void AFTaroOpen(int cardNum, int pieceNum) => Send(AnalyticEventType.ореn_taro, cardNum, pieceNum);
}
