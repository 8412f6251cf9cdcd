/*
 * Builds the events of the salon: readings from start to end with the answers between them, blitz
 * rounds, moons and perks got or spent, and tarot cards. Every method passes its values to Send by
 * position, and the row of the same event in AnalyticReports names them in that order, so a
 * signature, its Send call and its row have to change together. Names of persons, perks and decor
 * are first put through GetPersId, GetPerkName and GetDecoreId. The methods return nothing, so a
 * caller can't add values afterwards, and they don't check that a start came before its end.
 */
namespace Korva.Utilites;

/// <summary>Readings in the salon, quizzes, and the tarot collection.</summary>
public sealed partial class AnalyticMgr
{
    /// <summary>
    /// Thirteen values, up to item12_value. The salon level comes seventh here, after both
    /// reputations, but fifth in D2DSeanceEnd and SeanceAnswers, so positions can't be carried over
    /// from one event to another.
    /// </summary>
    public void D2DSeanceStart(int location, int placement, string persName, int seance, int reputation, int seanceReputration, int level,
        int cups, int pentacles, int sword, int wands, int moons, int money) => // sic
        Send(AnalyticEventType.seance_start, location, placement, GetPersId(persName), seance, reputation, seanceReputration, level, cups,
            pentacles, sword, wands, moons, money);

    /// <summary>
    /// Fourteen values, up to item13_value. The perk is sent as the text from GetPerkName, matching
    /// "$Perk_used" in the row, and reputationGet goes before reputation: a gain of 5 that leads to
    /// 40 is passed as 5, 40.
    /// </summary>
    public void D2DSeanceEnd(int location, int placement, string persName, int seance, int level, PlayerItemType perk, int perkAmount,
        int reputationGet, int reputation, int answers, int timeSpend, int moons, int money, int moneyBalance) =>
        Send(AnalyticEventType.seance_end, location, placement, GetPersId(persName), seance, level, GetPerkName(perk), perkAmount,
            reputationGet, reputation, answers, timeSpend, moons, money, moneyBalance);

    /// <summary>
    /// One event for one question. The first five values stand as in D2DSeanceEnd; the question's
    /// number and answer then push the perk from item5_value to item7_value.
    /// </summary>
    public void SeanceAnswers(int location, int placement, string persName, int seance, int level, int qNumber, int qAnswer,
        PlayerItemType perk, int perkAmount, int perkBalance) =>
        Send(AnalyticEventType.seance_answers, location, placement, GetPersId(persName), seance, level, qNumber, qAnswer,
            GetPerkName(perk), perkAmount, perkBalance);

    /// <summary>
    /// cardName is sent as it comes, without a lookup, and its row marks it as text.
    /// </summary>
    public void SalonViewCard(int location, int placement, string persName, int seance, int level, string cardName) =>
        Send(AnalyticEventType.view_card, location, placement, GetPersId(persName), seance, level, cardName);

    /// <summary>
    /// What is reported as Decor is the result of GetDecoreId, not the text passed in.
    /// </summary>
    public void SalonLevel(int location, int placement, int seance, string decore) =>
        Send(AnalyticEventType.salon_level, location, placement, seance, GetDecoreId(decore));

    public void D2DBlitzStart(int location, int placement, int seance, int moons) =>
        Send(AnalyticEventType.blitz_start, location, placement, seance, moons);

    /// <summary>
    /// The three answers are separate values, item6_value to item8_value, so another question would
    /// need a new parameter and a new name in the row, placed before Reward in both.
    /// </summary>
    public void D2DBlitzEnd(int location, int placement, int seance, int blitz, int moons, int moonsSpend, int answer1, int answer2,
        int answer3, int reward) =>
        Send(AnalyticEventType.blitz_end, location, placement, seance, blitz, moons, moonsSpend, answer1, answer2, answer3, reward);

    /// <summary>
    /// playerAmount goes out as Moons, next to the change itself in Amount.
    /// </summary>
    public void D2DMoonGet(int location, int placement, int amount, int playerAmount) =>
        Send(AnalyticEventType.moon_get, location, placement, amount, playerAmount);

    /// <summary>
    /// The extra seance value moves the amount to item3_value, where D2DMoonGet has it under
    /// item2_value.
    /// </summary>
    public void D2DMoonSpend(int location, int placement, int seance, int amount, int playerAmount) =>
        Send(AnalyticEventType.moon_spend, location, placement, seance, amount, playerAmount);

    /// <summary>
    /// Only the amount got is sent; unlike SeanceAnswers, this event has no place for a balance.
    /// </summary>
    public void PerksGet(int location, int placement, PlayerItemType perk, int amount) =>
        Send(AnalyticEventType.perks_get, location, placement, GetPerkName(perk), amount);

    /// <summary>A reading of the card of the day.</summary>
    public void CardDayStart(string cardDayStart, int cardDayCount) =>
        Send(AnalyticEventType.carddaystart, cardDayStart, cardDayCount);

    /// <summary>
    /// This and the three methods after it share one event type and differ only in the action text,
    /// which goes out as it is written; changing it splits the statistics of that action.
    /// </summary>
    public void D2DTarotOpen(int location, int placement, int cardNum, int pieceNum) => Tarot(location, placement, cardNum, pieceNum, "Open");

    public void D2DTarotView(int location, int placement, int cardNum, int pieceNum) => Tarot(location, placement, cardNum, pieceNum, "View");

    public void D2DTarotRead(int location, int placement, int cardNum, int pieceNum) => Tarot(location, placement, cardNum, pieceNum, "Read");

    /// <summary>
    /// The card and piece numbers take the same places as in the other three actions, so all four
    /// can be compared within one report.
    /// </summary>
    public void D2DTarotAttempt(int location, int placement, int cardNum, int pieceNum) =>
        Tarot(location, placement, cardNum, pieceNum, "Attempt");

    /// <summary>
    /// Keeps the order of values the same for all four actions; the action comes last, under
    /// item4_value, as the Taro row expects.
    /// </summary>
    void Tarot(int location, int placement, int cardNum, int pieceNum, string action) =>
        Send(AnalyticEventType.taro, location, placement, cardNum, pieceNum, action);
}
