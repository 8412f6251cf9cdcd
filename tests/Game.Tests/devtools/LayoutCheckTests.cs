using static GameFieldInfo;
using static LayoutGroups;

public class LayoutCheckTests
{
    static GameFieldInfo Field(params CellData[] cards)
    {
        var field = new GameFieldInfo(1);
        field.SetConfig(new Config { perk_proportion_arr = [], bot_no_editor_view = true });
        field.CreateField(new GameWrapData { carr = [.. cards, new CellData { id = 90, pl = StartCardPlace.hand, y = -672 }] }, FieldMode.edit);
        return field;
    }

    static CellData At(int id, float x, float y, float angle = 0, int depth = 0, CardType kind = CardType.none, CardModifier modifier = CardModifier.none) =>
        new() { id = id, x = x, y = y, a = angle, d = depth, c = kind, m = modifier };

    public static TheoryData<string, CellData[], int[]> Faults => new()
    {
        { "перекрывающие", [At(1, 0, 100), At(2, 100, 100)], [2, 1] },
        { "за пределами", [At(1, 880, 100), At(2, 900, 100)], [2] },
        { "перевернутые", [At(1, 0, 100, 90), At(2, 400, 100, 90.5f), At(3, -400, 100, 269.5f), At(4, -700, 100, 270)], [2, 3] },
        { "слишком близко", [At(1, 0, 100), At(2, 19, 100, .5f, 1), At(3, 500, 100), At(4, 519, 100, 1, 1)], [2, 1] },
        { "не полные", [At(1, 0, 100, 0, 0, CardType.sun), At(2, 400, 100, 0, 0, CardType.moon), At(3, -400, 100, 0, 0, CardType.sun)], [1, 2, 3] },
        { "бонусных типов", [At(1, 0, 100, 0, 0, CardType.wild), At(2, 400, 100, 0, 0, CardType.plus_2), At(3, -400, 100, 0, 0, CardType.none, CardModifier.chips)], [1, 3] },
        { "расетные:3 установленные:0", [At(1, 0, 100, 0, 0, CardType.none, CardModifier.ice), At(2, 400, 100), At(3, -400, 100)], [] },
    };

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_layout_fault_names_its_cards(string message, CellData[] cards, int[] named)
    {
        var error = Assert.Single(Field(cards).GetFieldErrors(CheckType.card_type | CheckType.deck_count), e => e.msg.Contains(message));
        Assert.Equal(named.Order(), error.cards.Order());
    }

    [Fact]
    public void Cards_that_almost_touch_are_too_close()
    {
        Assert.Equal([1, 2], Field(At(1, 0, 100), At(2, 175.5f, 100), At(3, 500, 100), At(4, 676, 100)).GetDistError());
    }

    [Fact]
    public void Cards_that_lie_on_each_other_are_named_and_single_ones_are_not()
    {
        Assert.Equal([1, 2], Field(At(1, 0, 100), At(2, 50, 100, depth: 1), At(3, 500, 100)).GetDistErrorIntersect());
    }

    [Fact]
    public void Blocks_and_lines_show_how_a_layout_opens()
    {
        // one card opens two; another stands on a file of three; one lies alone
        var field = Field(
            At(1, 0, 100, 0, 1), At(2, -100, 100), At(3, 100, 100),
            At(4, 600, 200, 0, 2), At(5, 600, 150, 0, 1), At(6, 600, 100),
            At(7, -600, 100));
        var groups = field.GetCardGroups();
        Assert.Equal((2, 1), (GetCardGroupsCount(groups), GetCardSingleGroupsCount(groups)));
        Assert.Equal([2, 3], GetGroupDepth(groups));

        field.GetBlocksByConnections(out var layout, out _);
        Assert.Equal(["Блок 1-2", "Линия  3"], layout);

        Assert.Equal("", field.GetBlocksByUpCard(out var played, out var totals, out var codes));
        Assert.Equal([" Одиночные открытые карты", "Блок 1-2", "Линия  3"], played.Order(StringComparer.Ordinal));
        Assert.Equal(["B2", "L", "S"], codes.Order(StringComparer.Ordinal));
        Assert.Equal(1, totals["Блок 1-2 Количество"]);
    }

    [Fact]
    public void A_field_that_blocks_itself_is_reported_and_not_played_for_ever()
    {
        Assert.Equal("GetBlocksByUpCard total error", Field(At(1, 0, 100), At(2, 50, 100)).GetBlocksByUpCard(out _, out _, out _));
    }
}
