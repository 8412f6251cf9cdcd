/// <summary>A question of a quiz, with the card that asks it.</summary>
/// <param name="Right">The place of the right one among the answers.</param>
sealed record BlitzQuestion(SalonCards Card, string Text, string[] Answers, int Right)
{
    public static BlitzQuestion[] Of(CSVSalonBlitz row) =>
    [
        new(row.card1name, row.question1, [row.answer1_1, row.answer1_2], row.answer1_n - 1),
        new(row.card2name, row.question2, [row.answer2_1, row.answer2_2, row.answer2_3], row.answer2_n - 1),
        new(row.card3name, row.question3, [row.answer3_1, row.answer3_2, row.answer3_3, row.answer3_4], row.answer3_n - 1),
    ];
}
