using static GameFieldInfo;

// Checks for cards that neither clearly touch nor clearly lie apart.
public static partial class LayoutChecks
{
    public static ErrorInfo[] GetCheckErrors(this GameFieldInfo field)
    {
        var errors = new List<ErrorInfo>();
        AddError(errors, "между картами недопустимое расстояние [{0}]", field.GetDistError());
        AddError(errors, "между картами недопустимое расстояние(на перекрытие) [{0}]", field.GetDistErrorIntersect());
        AddError(errors, "установленные карты в доп колоде [{0}]", field.GetDeckCardNotDefaultError());
        return [.. errors];
    }

    public static string[] GetCheckErrorsString(this GameFieldInfo field) => Array.ConvertAll(field.GetCheckErrors(), e => e.msg);

    public static int[] GetDistError(this GameFieldInfo field) =>
        field.Ids(c => c.place == StartCardPlace.field && field.GetCardMinDistance(c) is > .01f and <= .9f);

    public static int[] GetDistErrorIntersect(this GameFieldInfo field) =>
        field.Ids(c => c.place == StartCardPlace.field && field.GetCardIntersectArea(c) is > -1 and <= 220);

    public static int[] GetDeckCardNotDefaultError(this GameFieldInfo field) => field.Ids(c => c.place == StartCardPlace.add_deck && c.card != CardType.none);
}
