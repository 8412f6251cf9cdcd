// Where the parts of the panel are: cards, coins and stars fly to them and from them.
public sealed partial class GameConsole
{
    // the wild card at the field's smallest scale, in canvas units
    const float CardY = 190f, CardWidth = 192.4528f, CardHeight = 273.5849f, FreeX = 88f, FreeY = 98f;

    /// <summary>From the row of buttons up to the plate that says that no card fits.</summary>
    const float PlateAbove = 208f;

    /// <summary>The scale of the cards at which the buttons are shown in the size of their pictures.</summary>
    const float DrawnScale = 1.25f;

    static readonly Vector2 star1 = new(-57f, -29.5f), star2 = new(-17.6f, -29.5f), star3 = new(409.8f, -29.5f);

    float wildImageY;
    Node? wildBody, wildMarker, wildFree, wildImage;

    public Vector2 GetChestPos() => ToCanvas(ChestTr);

    public Vector2 GetModPos(CardModifier modifier) => modifier switch
    {
        CardModifier.coins => PrizePos(PlayerItemType.coins),
        CardModifier.chips => PrizePos(PlayerItemType.chips),
        _ => PerkItem(modifier) is var item and not PlayerItemType.none ? PrizePos(item) : default,
    };

    public Vector2 GetStarIconPos() => PrizePos(PlayerItemType.star);

    public Vector3 GetStarIconWorldPos() => gameChestDic.TryGetValue(PlayerItemType.star, out var star) ? star.icon_tr.Position : default;

    public Vector2 GetComboImgPos() => ToCanvas(ComboImage.Node);

    public Vector3 GetComboImgWorldPos() => ComboImage.Node.Position;

    /// <summary>A light of the combo strip in the world.</summary>
    /// <param name="comboCount">The strip's length; 0 = the first one.</param>
    /// <param name="pointCount">Counted from 1.</param>
    public Vector3 GetPointPos(int comboCount, int pointCount)
    {
        if (!comboDic.TryGetValue(comboCount == 0 ? ShortestCombo : comboCount, out var combo)) return default;
        return combo.point_arr[Math.Clamp(pointCount, 1, combo.point_arr.Count) - 1].Node.Position;
    }

    /// <summary>The wild booster's button in the world, wherever its bar is.</summary>
    public Vector2 GetWildWorldPos() => Flat(wildImage);

    /// <summary>The row of the hand and the stock in the world; it stays when the bar leaves.</summary>
    public Vector2 GetWildWorldStaticPos() => Flat(wildMarker);

    public Vector3 GetWorldCoinImgPos() => CoinIcon.Position;

    public static Vector2 GetStar1Pos() => star1;

    public static Vector2 GetStar2Pos() => star2;

    public static Vector2 GetStar3Pos() => star3;

    Vector2 PrizePos(PlayerItemType item) => gameChestDic.TryGetValue(item, out var prize) ? ToCanvas(prize.icon_tr) : default;

    Vector2 ToCanvas(Node node) => wndMgr.WorldToUISpace(node.Position) is var place ? new(place.X, place.Y) : default;

    static Vector2 Flat(Node? node) => node is null ? default : new(node.Position.X, node.Position.Y);

    /// <summary>Gives the boosters the scale of the cards beside them.</summary>
    public void SetWildCardFieldScale()
    {
        if (!built || wildBody is null || wildMarker is null || wildFree is null) return;
        var scale = wndMgr.GetScaleFactor();
        if (scale < 0f) return;

        var rise = (scale * CardHeight - CardHeight) * .5f;
        wildBody.LocalScale = new(scale, scale, 1f);
        wildBody.LocalPosition = new(wildBody.LocalPosition.X, rise, 0f);
        wildMarker.LocalPosition = new(wildMarker.LocalPosition.X, rise + CardY, 0f);
        wildFree.LocalPosition = new((scale * CardWidth - CardWidth) * .5f + FreeX, rise * 2f + FreeY, 0f);
        buttonScale = scale / DrawnScale;
        var row = startWildPos.Y + rise + scale * wildImageY; // the height of the wild booster's picture
        foreach (var button in scaledButtons)
        {
            button.LocalScale = new(buttonScale, buttonScale, 1f);
            button.LocalPosition = button.LocalPosition with { Y = row };
        }
        NoCardFits.Node.LocalScale = new(buttonScale, buttonScale, 1f);
        NoCardFits.Node.LocalPosition = NoCardFits.Node.LocalPosition with { Y = row + buttonScale * PlateAbove };
    }
}
