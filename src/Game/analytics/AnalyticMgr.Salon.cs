namespace Korva.Utilites;

/// <summary>Readings in the salon, quizzes, and the tarot collection.</summary>
public sealed partial class AnalyticMgr
{
    public void D2DSeanceStart(int location, int placement, string pers_name, int seance, int reputation, int seance_reputration, int level,
        int cups, int pentacles, int sword, int wands, int moons, int money) => // sic
        Send(AnalyticEventType.seance_start, location, placement, GetPersId(pers_name), seance, reputation, seance_reputration, level, cups,
            pentacles, sword, wands, moons, money);

    public void D2DSeanceEnd(int location, int placement, string pers_name, int seance, int level, PlayerItemType perk, int perk_amount,
        int reputation_get, int reputation, int answers, int time_spend, int moons, int money, int money_balance) =>
        Send(AnalyticEventType.seance_end, location, placement, GetPersId(pers_name), seance, level, GetPerkName(perk), perk_amount,
            reputation_get, reputation, answers, time_spend, moons, money, money_balance);

    public void SeanceAnswers(int location, int placement, string pers_name, int seance, int level, int q_number, int q_answer,
        PlayerItemType perk, int perk_amount, int perk_balance) =>
        Send(AnalyticEventType.seance_answers, location, placement, GetPersId(pers_name), seance, level, q_number, q_answer,
            GetPerkName(perk), perk_amount, perk_balance);

    public void SalonViewCard(int location, int placement, string pers_name, int seance, int level, string card_name) =>
        Send(AnalyticEventType.view_card, location, placement, GetPersId(pers_name), seance, level, card_name);

    public void SalonLevel(int location, int placement, int seance, string decore) =>
        Send(AnalyticEventType.salon_level, location, placement, seance, GetDecoreId(decore));

    public void D2DBlitzStart(int location, int placement, int seance, int moons) =>
        Send(AnalyticEventType.blitz_start, location, placement, seance, moons);

    public void D2DBlitzEnd(int location, int placement, int seance, int blitz, int moons, int moons_spend, int answer_1, int answer_2,
        int answer_3, int reward) =>
        Send(AnalyticEventType.blitz_end, location, placement, seance, blitz, moons, moons_spend, answer_1, answer_2, answer_3, reward);

    public void D2DMoonGet(int location, int placement, int amount, int player_amount) =>
        Send(AnalyticEventType.moon_get, location, placement, amount, player_amount);

    public void D2DMoonSpend(int location, int placement, int seance, int amount, int player_amount) =>
        Send(AnalyticEventType.moon_spend, location, placement, seance, amount, player_amount);

    public void PerksGet(int location, int placement, PlayerItemType perk, int amount) =>
        Send(AnalyticEventType.perks_get, location, placement, GetPerkName(perk), amount);

    /// <summary>A reading of the card of the day.</summary>
    public void CardDayStart(string card_day_start, int card_day_count) =>
        Send(AnalyticEventType.carddaystart, card_day_start, card_day_count);

    public void D2DTarotOpen(int location, int placement, int card_num, int piece_num) => Tarot(location, placement, card_num, piece_num, "Open");

    public void D2DTarotView(int location, int placement, int card_num, int piece_num) => Tarot(location, placement, card_num, piece_num, "View");

    public void D2DTarotRead(int location, int placement, int card_num, int piece_num) => Tarot(location, placement, card_num, piece_num, "Read");

    public void D2DTarotAttempt(int location, int placement, int card_num, int piece_num) =>
        Tarot(location, placement, card_num, piece_num, "Attempt");

    void Tarot(int location, int placement, int card_num, int piece_num, string action) =>
        Send(AnalyticEventType.taro, location, placement, card_num, piece_num, action);
}
