using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    const int CardInStore = 1;
    const string DefaultSalonGuest = "BEATRIX";
    static readonly string[] panelGuests = [DefaultSalonGuest, "BENKING", "DAFNA", "DANIEL", "SUNNY", "REDSWAN", "TANYA"];

    public int GetPlayerSalonSeanceIndex() => GetPlayerGeneralInfo().salon_seance_index;
    public void SetPlayerSalonSeanceIndex(int index) => GetPlayerGeneralInfo().salon_seance_index = index;

    public void AddPlayerSalonSeanceIndex() => salon.GoOn();

    public bool IsPlayerSalonSeanceComplete() => GetPlayerGeneralInfo().salon_seance_complete;
    public bool IsPlayerSalonSeanceShowComplete() => GetPlayerGeneralInfo().salon_seance_show_complete;
    public void SetPlayerSalonSeanceShowComplete() => GetPlayerGeneralInfo().salon_seance_show_complete = true;
    public bool IsPlayerSalonSeanceShowOpen() => GetPlayerGeneralInfo().salon_seance_show_open;
    public void SetPlayerSalonSeanceShowOpen() => GetPlayerGeneralInfo().salon_seance_show_open = true;
    public bool IsPlayerSalonSeanceFirstTime() => GetPlayerGeneralInfo().first_time_player_seance;
    public void SetPlayerSalonSeanceFirstTime() => GetPlayerGeneralInfo().first_time_player_seance = true;
    public void SetPlayerSalonSeanceFirstTimeFalse() => GetPlayerGeneralInfo().first_time_player_seance = false;
    public bool GetSalonSeanceFirstTimeSession() => GetPlayerGeneralInfo().first_time_salon_open_session;
    public void SetSalonSeanceFirstTimeSession() => GetPlayerGeneralInfo().first_time_salon_open_session = true;

    /// <summary>The card that was drawn last. "CanChangeCard" means that it was drawn and no new day has begun since.</summary>
    public SalonCardsPlayer GetCardTypePlayer() => GetPlayerGeneralInfo().card_type_player;
    public void SetCardTypePlayer(SalonCardsPlayer cardType) => GetPlayerGeneralInfo().card_type_player = cardType;
    public bool GetPlayerCanChangeCard() => GetPlayerGeneralInfo().can_change_card;
    public void SetPlayerCanChangeCardTrue() => GetPlayerGeneralInfo().can_change_card = true;
    public void SetPlayerCanChangeCardFalse() => GetPlayerGeneralInfo().can_change_card = false;

    /// <summary>Today's card is drawn: the next one comes after midnight.</summary>
    public bool HasDayCard() => GetPlayerCanChangeCard() && LocalDate(GetPlayerGeneralInfo().day_card_time) == LocalTime.Date;

    public bool IsDayCardForSale() => ServerValue(PVServerPropertyType.day_card_logic_price_) == CardInStore;

    public bool IsDayCardPaid() => salon.IsCardPaid;

    /// <summary>In coins, by the place of the map.</summary>
    public int GetDayCardPrice() => GetPlayerStageData().level_table is ['L', '0', '0', >= '1' and <= '8' and var place] ? SalonBook.GetCardPrice(place - '1') : 0;

    public bool TryPayDayCard()
    {
        if (!salon.TryPayCard(GetDayCardPrice())) return false;

        SaveData();
        return true;
    }

    /// <summary>The price group of the card of the day, chosen by the server's test group.</summary>
    public int CreatePlayerCardDayPack()
    {
        var active = Array.FindAll(GetCSVTable<CSVOfferCardDay>(), row => row.active > 0);
        var pack = active.Length > 0 ? active[Math.Clamp(GetPlayerTestGroup(), 0, active.Length - 1)].pack : -1;
        return GetPlayerGeneralInfo().offer_pack = pack;
    }

    /// <summary>Books the card, its day and what it brings for the levels, and saves.</summary>
    public void DrawDayCard(SalonCardsPlayer card)
    {
        salon.DrawCard(card);
        GetPlayerGeneralInfo().day_card_time = GetCurrentUnixTime();
        SetTimeToBuff();
        SaveData();
    }

    public int GetPlayerSalonLevelIndex() => GetPlayerGeneralInfo().salon_level_index;

    public void AddPlayerSalonLevelIndex() => salon.Grow();

    public int GetPlayerSalonBlitzIndex() => GetPlayerGeneralInfo().salon_blitz_index;
    public void SetPlayerSalonBlitzIndex(int index) => GetPlayerGeneralInfo().salon_blitz_index = index;

    public void AddPlayerSalonBlitzIndex() => salon.NextQuiz();

    public int GetPlayerLastCrescentShow() => GetPlayerGeneralInfo().last_crescent_show;
    public void SetPlayerLastCrescentShow(int count) => GetPlayerGeneralInfo().last_crescent_show = count;

    public void SetPlayerLastCrescentShow() => salon.NoteMissingCrescents();
    public bool IsSalonBlitzReady() => salon.IsQuizReady;

    /// <summary>The first visit brings a gift, which is saved with it.</summary>
    public void OpenSalon()
    {
        if (salon.Open()) SaveData();
    }

    public int GetLastSalonNote() => salon.LastNote;

    /// <summary>The player has looked at the shelf with the newest note.</summary>
    public void NoteSalonNotes()
    {
        if (salon.LastNote == GetPlayerLastNoteShow()) return;
        SetPlayerLastNoteShow(salon.LastNote);
        SaveData();
    }

    /// <summary>The answers of a quiz that was broken off.</summary>
    public bool[] GetSalonBlitzAnswers() => salon.QuizAnswers;

    /// <summary>Saves each answer at once, so that it counts whatever happens before the last one.</summary>
    public void AddSalonBlitzAnswer(bool right)
    {
        salon.NoteQuizAnswer(right);
        SaveData();
    }

    /// <summary>Takes the crescents of the quiz, pays for the three answers, goes on in the story when one was right, and saves.</summary>
    public bool FinishSalonBlitz(bool first, bool second, bool third, out int coins)
    {
        if (!salon.FinishQuiz(first, second, third, GetPlayerLevelData(), out coins)) return false;

        SaveData();
        return true;
    }

    /// <summary>Takes what an answer costs, and saves.</summary>
    /// <returns>false when the player has too little; then nothing is taken.</returns>
    public bool PaySalonAnswer(PlayerItemType item, int count)
    {
        if (!salon.TryPayAnswer(item, count)) return false;

        if (item != PlayerItemType.none) SaveData();
        return true;
    }

    public void ForgetPaidSalonAnswer() => salon.ForgetPaidAnswer();

    public bool TakeBackPaidSalonAnswer() => salon.TakeBackPaidAnswer();

    /// <summary>Gives what the guest leaves, goes on in the story and saves.</summary>
    public void FinishSalonSeance(IEnumerable<KeyValuePair<PlayerItemType, int>> gifts)
    {
        salon.FinishVisit(gifts);
        SaveData();
    }

    public int GetPlayerLastNoteShow() => GetPlayerGeneralInfo().last_note_show;
    public void SetPlayerLastNoteShow(int number) => GetPlayerGeneralInfo().last_note_show = number;
    public bool IsSeanceNoteShow(int number) => GetPlayerNoteShowInfo(number).show;
    public void SetSeanceNoteShow(int number) => GetPlayerNoteShowInfo(number).show = true;

    PlayerNoteShowInfo GetPlayerNoteShowInfo(int number) => records.Row<PlayerNoteShowInfo, int>(
        number, static (row, key) => row.note_number == key, static (row, key) => row.note_number = key);

    public bool TryGetSalonSeanceData(int index, [NotNullWhen(true)] out CSVSalonSeanceData? row) => tables.TryGetRow(index, out row);
    public bool TryGetSalonSeanceData([NotNullWhen(true)] out CSVSalonSeanceData? row) => tables.TryGetRow(GetPlayerSalonSeanceIndex(), out row);
    public bool TryGetSalonLevelData(int index, [NotNullWhen(true)] out CSVSalonLevelData? row) => tables.TryGetRow(index, out row);

    /// <summary>The next guest with a story. Without one, false and the last row that was looked at.</summary>
    public bool TryGetNextSalonSeanceData(out CSVSalonSeanceData? row)
    {
        row = null;
        for (var i = GetPlayerSalonSeanceIndex(); TryGetSalonSeanceData(i, out var next); i++)
        {
            row = next;
            if (next.type == SalonSeanceType.seance) return true;
        }
        return false;
    }

    public bool TryGetSalonBlitzData(out CSVSalonBlitz? row) => salon.TryGetQuiz(out row);

    public int GetLastSeanceId(int index)
    {
        for (var i = Math.Min(index, GetCSVTable<CSVSalonSeanceData>().Length - 1); TryGetSalonSeanceData(i, out var row); i--)
            if (row.type == SalonSeanceType.seance) return row.id;
        return 1;
    }

    /// <summary>The salon's level, counted from 1, by the visits that are over.</summary>
    public int GetLastSalonLevel()
    {
        for (var i = GetPlayerSalonSeanceIndex() - 1; TryGetSalonSeanceData(i, out var row); i--)
            if (row.level_up > 0) return row.level_up + 1;
        return 1;
    }

    public string GetSalonMainPanelSpriteName() =>
        !IsPlayerSalonSeanceComplete() && TryGetSalonSeanceData(out var row) && panelGuests.Contains(row.persname) ? row.persname : DefaultSalonGuest;
}
