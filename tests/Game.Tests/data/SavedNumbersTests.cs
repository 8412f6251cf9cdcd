/// <summary>Saves and level files hold the numbers of these values: whoever adds one before them changes what lies there.</summary>
public sealed class SavedNumbersTests
{
    [Theory]
    [InlineData(DailyQuest.none, 19)]
    [InlineData(CardType.plus_9, 32)]
    [InlineData(CardModifier.pentacles, 17)]
    [InlineData(SuitType.disabled, 5)]
    public void A_new_value_goes_to_the_end(Enum last, int number) => Assert.Equal(number, Convert.ToInt32(last));
}
