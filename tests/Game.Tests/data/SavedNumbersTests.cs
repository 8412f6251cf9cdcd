/// <summary>
/// Passes only while SavedNumbers.Complaints() is empty; otherwise xUnit shows its entries.
/// </summary>
public sealed class SavedNumbersTests
{
    [Fact]
    public void A_new_value_goes_to_the_end() => Assert.Empty(SavedNumbers.Complaints());
}
