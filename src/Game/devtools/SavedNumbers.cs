/// <summary>Saves and level files hold the numbers of these values: a new value in front of them would change what those files mean.</summary>
public static class SavedNumbers
{
    static readonly (Enum Value, int Number)[] known = [(DailyQuest.none, 19), (CardType.plus_9, 32), (CardModifier.pentacles, 17), (SuitType.disabled, 5)];

    /// <summary>One line for each list whose numbers have moved.</summary>
    public static IEnumerable<string> Complaints() =>
        from value in known
        let number = Convert.ToInt32(value.Value)
        where number != value.Number
        select $"{value.Value.GetType().Name}.{value.Value} was {value.Number} and is {number} now: saves and level files hold these numbers, so move the new value to the end";
}
