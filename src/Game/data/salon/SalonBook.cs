namespace Korva.Utilites;

/// <summary>The salon's story: its visits in their order, the quizzes between them, and the room that grows.</summary>
public sealed class SalonBook(PlayerTables records, GameTables tables, Purse purse)
{
    const int FirstThings = 5;
    const char Right = '1', Wrong = '0';

    PlayerGeneralInfo Player => records.General;

    public CSVSalonSeanceData? Visit => tables.TryGetRow<CSVSalonSeanceData>(Player.salon_seance_index, out var row) ? row : null;

    /// <summary>On the first visit, gives what the aunt has left to pay for answers. False from then on.</summary>
    public bool Open()
    {
        if (Player.salon_seance_show_open) return false;

        foreach (var thing in (ReadOnlySpan<PlayerItemType>)[PlayerItemType.wands, PlayerItemType.pentacles, PlayerItemType.cups])
            purse.Add(thing, FirstThings);
        Player.salon_seance_show_open = true;
        return true;
    }

    /// <summary>The newest of the aunt's notes that the visits up to now have brought; 0 = none yet.</summary>
    public int LastNote
    {
        get
        {
            for (var i = Player.salon_seance_index; tables.TryGetRow<CSVSalonSeanceData>(i, out var row); i--)
                if (row.note > 0) return row.note;
            return 0;
        }
    }

    /// <summary>A quiz is next, and the player can pay for it.</summary>
    public bool IsQuizReady => Visit is { type: SalonSeanceType.blitz } visit && purse.Of(PlayerItemType.crescent).count >= visit.blitz_cost;

    /// <summary>The current quiz; past the end of the table the first one, and false.</summary>
    public bool TryGetQuiz(out CSVSalonBlitz? row)
    {
        if (tables.TryGetRow(Player.salon_blitz_index, out row)) return true;
        tables.TryGetRow(0, out row);
        return false;
    }

    /// <summary>What was answered, right or wrong, in a quiz that isn't over. After an interruption the quiz goes on from there.</summary>
    public bool[] QuizAnswers => [.. Player.quiz_answers.Select(static mark => mark == Right)];

    public void NoteQuizAnswer(bool right) => Player.quiz_answers += right ? Right : Wrong;

    /// <summary>Takes the crescents and pays for the right answers, one of which is enough to go on in the story.</summary>
    /// <param name="prices">Of the player's level.</param>
    /// <returns>false when there is no quiz, or not enough for it: then nothing is taken nor given.</returns>
    public bool FinishQuiz(bool first, bool second, bool third, CSVStageLevelData prices, out int coins)
    {
        coins = 0;
        TryGetQuiz(out var quiz);
        if (quiz is null || !IsQuizReady || Visit is not { } visit) return false;

        purse.Remove(PlayerItemType.crescent, visit.blitz_cost);
        Player.quiz_answers = "";
        coins = (first ? prices.blitz_answer1 : 0) + (second ? prices.blitz_answer2 : 0) + (third ? prices.blitz_answer3 : 0);
        if (first || second || third)
        {
            GoOn();
            NextQuiz();
        }
        else coins = prices.blitz_lose_coins;
        purse.Add(PlayerItemType.coins, coins);
        NoteMissingCrescents();
        return true;
    }

    /// <summary>Takes what an answer costs: all of it or nothing.</summary>
    public bool TryPayAnswer(PlayerItemType item, int count)
    {
        if (item == PlayerItemType.none) return true;
        if (purse.Of(item).count < count) return false;

        purse.Remove(item, count);
        (Player.paid_answer_item, Player.paid_answer_count) = (item, count); // until the guest has left
        return true;
    }

    public void ForgetPaidAnswer() => Player.paid_answer_count = 0;

    /// <summary>Gives back the price of an answer when the game ended before the guest had left: his talk begins anew.</summary>
    public bool TakeBackPaidAnswer()
    {
        if (Player.paid_answer_count <= 0) return false;

        purse.Add(Player.paid_answer_item, Player.paid_answer_count);
        ForgetPaidAnswer();
        return true;
    }

    /// <summary>A guest leaves: his gifts stay, the story goes on, and now and then the room grows.</summary>
    public void FinishVisit(IEnumerable<KeyValuePair<PlayerItemType, int>> gifts)
    {
        var levelUp = Visit is { level_up: > 0 };
        ForgetPaidAnswer();
        purse.Add(gifts);
        GoOn();
        if (levelUp) Grow();
        NoteMissingCrescents();
    }

    /// <summary>The first card of the day is free; after that each is paid for, and stays so until it is drawn.</summary>
    public bool IsCardPaid => !Player.first_time_player_seance;

    /// <param name="place">Of the map, counted from 0.</param>
    public static int GetCardPrice(int place) => 2000 + 500 * place;

    /// <returns>false when there aren't enough coins.</returns>
    public bool TryPayCard(int price)
    {
        if (IsCardPaid) return true;
        if (purse.Of(PlayerItemType.coins).count < price) return false;

        purse.Remove(PlayerItemType.coins, price);
        Player.first_time_player_seance = false;
        return true;
    }

    public void DrawCard(SalonCardsPlayer card)
    {
        Player.player_card_day_count++;
        Player.card_type_player = card;
        Player.first_time_player_seance = Player.can_change_card = true;
    }

    /// <summary>After the last visit the salon is complete, and the index stays on it.</summary>
    public void GoOn()
    {
        if (Player.salon_seance_index + 1 < tables.Get<CSVSalonSeanceData>().Length)
        {
            Player.salon_seance_index++;
            return;
        }
        Player.salon_seance_complete = true;
        Player.salon_seance_show_complete = false;
    }

    public void Grow()
    {
        if (Player.salon_level_index + 1 < tables.Get<CSVSalonLevelData>().Length) Player.salon_level_index++;
    }

    public void NextQuiz() => Player.salon_blitz_index = Player.salon_blitz_index + 1 < tables.Get<CSVSalonBlitz>().Length ? Player.salon_blitz_index + 1 : 0;

    /// <summary>Remembers what the current quiz costs while the player can't pay it.</summary>
    public void NoteMissingCrescents() => Player.last_crescent_show = Visit is { type: SalonSeanceType.blitz } visit && !IsQuizReady ? visit.blitz_cost : 0;
}
