/// <summary>Finds mistakes with saved numbers, which would show only in the saves that players already have.</summary>
public static class SavedNumbers
{
    const int ThreeYears = 3 * 365 * 86400; // seconds

    // Saves and level files hold the numbers of these values: a new value in front of them would change what those files mean.
    static readonly (Enum Value, int Number)[] known = [(DailyQuest.none, 19), (CardType.plus_9, 32), (CardModifier.pentacles, 17), (SuitType.disabled, 5)];

    /// <summary>One line for each list whose numbers have moved.</summary>
    public static IEnumerable<string> Complaints() =>
        from value in known
        let number = Convert.ToInt32(value.Value)
        where number != value.Number
        select $"{value.Value.GetType().Name}.{value.Value} was {value.Number} and is {number} now: saves and level files hold these numbers, so move the new value to the end";

    /// <summary>
    /// One line for each moment in a player's progress that bears no <see cref="MomentAttribute"/>. No other number comes so close to the present one.
    /// </summary>
    public static IEnumerable<string> ForgottenMoments(WrapData progress) =>
        from rows in typeof(WrapData).GetFields().Select(table => table.GetValue(progress)).OfType<BaseData[]>()
        from row in rows
        from field in row.GetType().GetFields()
        where field.GetValue(row) is int number && Math.Abs((long)number - GlobalUtilites.ToUnix(App.Clock.Now)) < ThreeYears
        where !field.IsDefined(typeof(MomentAttribute), false)
        select $"{row.GetType().Name}.{field.Name} holds a moment: say with [Moment] what becomes of it when the clock is turned";
}
