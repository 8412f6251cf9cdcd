// Checks for cards that neither clearly touch nor clearly lie apart.
public sealed partial class GameFieldInfo
{
    public ErrorInfo[] GetCheckErrors()
    {
        var errors = new List<ErrorInfo>();
        AddError(errors, "между картами недопустимое расстояние [{0}]", GetDistError());
        AddError(errors, "между картами недопустимое расстояние(на перекрытие) [{0}]", GetDistErrorIntersect());
        AddError(errors, "установленные карты в доп колоде [{0}]", GetDeckCardNotDefaultError());
        return [.. errors];
    }

    public string[] GetCheckErrorsString() => Array.ConvertAll(GetCheckErrors(), e => e.msg);

    public int[] GetDistError() =>
        Ids(c => c.place == StartCardPlace.field && GetCardMinDistance(c) is > 0.01f and <= 0.9f);

    public int[] GetDistErrorIntersect() =>
        Ids(c => c.place == StartCardPlace.field && GetCardIntersectArea(c) is > -1 and <= 220);

    public int[] GetDeckCardNotDefaultError() => Ids(c => c.place == StartCardPlace.add_deck && c.card != CardType.none);
}
