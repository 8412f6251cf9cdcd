// Where things of the panel are: cards, coins and stars fly there and from there.
public sealed partial class GameConsole
{
    // the wild card at the field's smallest scale, in canvas units
    const float card_y = 190f, card_width = 192.4528f, card_heigth = 273.5849f, free_x = 88f, free_y = 98f; // sic

    /// <summary>From the row of buttons up to the plate that belongs to them.</summary>
    const float PlateAbove = 208f;

    /// <summary>At this scale of the cards the buttons have the size in which they are drawn.</summary>
    const float DrawnScale = 1.25f;

    static readonly Vector2 star1 = new(-57f, -29.5f), star2 = new(-17.6f, -29.5f), star3 = new(409.8f, -29.5f);

    float wild_image_y;
    Node? wild_body, wild_marker, wild_free, wild_image;

    public Vector2 GetChestPos() => ToCanvas(chest_tr);

    public Vector2 GetModPos(CardModifier modifier) => modifier switch
    {
        CardModifier.coins => PrizePos(PlayerItemType.coins),
        CardModifier.chips => PrizePos(PlayerItemType.chips),
        _ => PerkItem(modifier) is var item and not PlayerItemType.none ? PrizePos(item) : default,
    };

    public Vector2 GetStarIconPos() => PrizePos(PlayerItemType.star);

    public Vector3 GetStarIconWorldPos() => game_chest_dic.TryGetValue(PlayerItemType.star, out var star) ? star.icon_tr.Position : default;

    public Vector2 GetComboImgPos() => ToCanvas(combo_image.Node);

    public Vector3 GetComboImgWorldPos() => combo_image.Node.Position;

    /// <summary>A light of the combo strip in the world.</summary>
    /// <param name="combo_count">The strip's length; 0 = the first one.</param>
    /// <param name="point_count">Counted from 1.</param>
    public Vector3 GetPointPos(int combo_count, int point_count)
    {
        if (!combodic.TryGetValue(combo_count == 0 ? ShortestCombo : combo_count, out var combo)) return default;
        return combo.point_arr[Math.Clamp(point_count, 1, combo.point_arr.Count) - 1].Node.Position;
    }

    /// <summary>The wild booster's button in the world, wherever its bar is.</summary>
    public Vector2 GetWildWorldPos() => Flat(wild_image);

    /// <summary>The row of the hand and the stock in the world; it stays when the bar leaves.</summary>
    public Vector2 GetWildWorldStaticPos() => Flat(wild_marker);

    public Vector3 GetWorldCoinImgPos() => coin_icon.Position;

    public static Vector2 GetStar1Pos() => star1;

    public static Vector2 GetStar2Pos() => star2;

    public static Vector2 GetStar3Pos() => star3;

    Vector2 PrizePos(PlayerItemType item) => game_chest_dic.TryGetValue(item, out var prize) ? ToCanvas(prize.icon_tr) : default;

    Vector2 ToCanvas(Node node) => wndMgr.WorldToUISpace(node.Position) is var place ? new(place.X, place.Y) : default;

    static Vector2 Flat(Node? node) => node is null ? default : new(node.Position.X, node.Position.Y);

    /// <summary>Keeps the boosters in the measure of the cards beside them.</summary>
    public void SetWildCardFieldScale()
    {
        if (!built || wild_body is null || wild_marker is null || wild_free is null) return;
        var scale = wndMgr.GetScaleFactor();
        if (scale < 0f) return;

        var rise = (scale * card_heigth - card_heigth) * .5f;
        wild_body.LocalScale = new(scale, scale, 1f);
        wild_body.LocalPosition = new(wild_body.LocalPosition.X, rise, 0f);
        wild_marker.LocalPosition = new(wild_marker.LocalPosition.X, rise + card_y, 0f);
        wild_free.LocalPosition = new((scale * card_width - card_width) * .5f + free_x, rise * 2f + free_y, 0f);
        button_scale = scale / DrawnScale;
        var row = start_wild_pos.Y + rise + scale * wild_image_y; // the height of the wild booster's picture
        foreach (var button in scaled_buttons)
        {
            button.LocalScale = new(button_scale, button_scale, 1f);
            button.LocalPosition = button.LocalPosition with { Y = row };
        }
        no_card_fits.Node.LocalScale = new(button_scale, button_scale, 1f);
        no_card_fits.Node.LocalPosition = no_card_fits.Node.LocalPosition with { Y = row + button_scale * PlateAbove };
    }
}
