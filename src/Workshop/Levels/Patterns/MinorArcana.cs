/*
 * Builds a table of 56 card pictures, each a name paired with a delegate that draws on the Sketch
 * it is given. Creating the table runs no stroke; spots are worked out whenever Draw is called, so
 * a mistake inside an entry shows up only then. An entry sits at 14 × suit + rank, both counted
 * from zero, which puts the Ace of Swords at 2 × 14 + 0 = 28. Cup, Sword and Coin turn a centre
 * into a group of spots that entries hand to Add or Twin. Calls such as Ice or Bomb stand right
 * after the stroke they belong to.
 */
using static Mirelune.Workshop.Levels.Motifs;
using static Mirelune.Workshop.Levels.Strokes;

namespace Mirelune.Workshop.Levels;

/// <summary>
/// Levels that belong to no place: the 56 cards of the minor arcana. Every number shows that many cups, wands, swords or coins; the court cards show
/// one of them in their owner's frame.
/// </summary>
public static class MinorArcana
{
    /// <summary>In the order cups, wands, swords, coins, each from the ace to the king.</summary>
    public static readonly Picture[] All =
    [
        new("Ace of Cups", s => s
            .Add(Row(0, 290, 8, 185), Order.SecondOnTop).Add(Bricks(0, 200, 185, 80, 7, 5, 3))
            .Add(Column(0, -30, 2, 80)).Add(Row(0, -200, 4, 150), Order.EndsOnTop)),
        new("Two of Cups", s => s
            .Twin(Cup(-440, 0, 12)).Add(Column(0, 200, 4, 90))),
        new("Three of Cups", s => s
            .Twin(Cup(-620, -30, 9)).Ice(-1).Add(Cup(0, 40, 9)).Twin(-330, 230)),
        new("Four of Cups", s => s
            .Add(Cup(-660, -20, 7)).Add(Cup(-250, -20, 7)).Add(Cup(160, -20, 7))
            .Add(Arc(650, 20, 190, 110, 180, 360, 5, .4), Order.MiddleOnTop).Add(Cup(650, 160, 3))),
        new("Five of Cups", s => s
            .Add(Cup(-700, -60, 6).Turned(35, -700, -60)).Add(Cup(-330, 60, 6).Turned(-35, -330, 60)).Add(Cup(20, -80, 6).Turned(35, 20, -80)).Ice(-1)
            .Add(Cup(390, 60, 5)).Add(Cup(730, 60, 5))),
        new("Six of Cups", s => s
            .Twin(Cup(-740, -150, 5)).Twin(Cup(-460, 40, 5)).Twin(Cup(-160, 190, 5)).Add(Column(0, -100, 3, 80))),
        new("Seven of Cups", s => s
            .Twin(Cup(-780, -140, 4)).Twin(Cup(-600, 140, 4)).Ice(-1).Twin(Cup(-250, 190, 4)).Add(Cup(0, -20, 4))
            .Twin(Column(-390, -120, 2, 80))),
        new("Eight of Cups", s => s
            .Add(Line(-800, -230, 800, -230, 11), Order.Thirds)
            .Twin(Column(-640, 0, 2, 70)).Twin(Column(-320, 0, 2, 70)).Add(Column(0, 0, 2, 70))
            .Twin(Column(-420, 290, 3, 70)).Add(Column(0, 290, 4, 70))),
        new("Nine of Cups", s => s
            .Add(Arc(0, -270, 830, 430, 172, 8, 9, .5).SelectMany(p => Cup(p.X, p.Y, 3))).Ice(2, 26)
            .Add(Column(0, 30, 4, 80))),
        new("Ten of Cups", s => s
            .Add(Arc(0, -330, 860, 570, 165, 15, 10, .5).SelectMany(p => Slide(p.X - 10, p.Y + 25, 3, 10, -25, p.A, -p.A / 2)), Order.SecondOnTop)
            .Twin(Column(-110, -60, 3, 85))),
        new("Page of Cups", s => s.Twin(Column(-700, 220, 6, 85)).Add(Cup(0, 0, 12))),
        new("Knight of Cups", s => s.Add(Wave(-820, 820, -200, 40, 1.5, 14, .4), Order.Thirds).Add(Cup(0, 60, 12)).Ice(-1)),
        new("Queen of Cups", s => s.Add(Arc(0, -130, 740, 420, 180, 0, 16, .5), Order.Thirds).Add(Cup(0, -60, 12))),
        new("King of Cups", s => s.Twin(Column(-800, 290, 6, 85)).Twin(Column(-560, 290, 4, 85)).Add(Cup(0, 0, 12)).Ice(-1)),

        new("Ace of Wands", s => s
            .Add(Line(-640, -270, 640, 270, 14, -20), Order.Thirds)
            .Add(Slide(-660, 130, 3, 25, 35, 15, -5)).Add(Slide(-240, 220, 3, 25, 35, 15, -5))
            .Add(Slide(190, -270, 3, 25, 35, 15, -5)).Add(Slide(620, -190, 3, 25, 35, 15, -5))),
        new("Two of Wands", s => s
            .Twin(Line(-820, -260, -500, 270, 8, -20), Order.Thirds)
            .Add(Ring(0, 0, 230, 190, 10, .35), Order.Thirds)),
        new("Three of Wands", s => s
            .Add(Row(0, -230, 8, 200), Order.SecondOnTop)
            .Twin(Column(-600, 290, 7, 85).Tilted(5, -5)).Up(6).Add(Column(0, 290, 7, 85).Tilted(5, -5))),
        new("Four of Wands", s => s
            .Twin(Column(-760, 60, 5, 75)).Twin(Column(-290, 0, 5, 75)).SuitCard(3)
            .Add(Garland(-760, 295, 760, 295, 40, 12, .5), Order.Thirds)),
        new("Five of Wands", s => s
            .Add(Line(-700, -230, 60, 260, 7, -25), Order.Thirds).Add(Line(-350, 280, 520, -220, 7, 25), Order.Thirds).Down(6)
            .Add(Line(160, 280, 760, -180, 6, 25), Order.Thirds).Add(Line(-760, 190, -330, -260, 5, 25), Order.Thirds).Add(Line(300, -260, 800, 240, 6, -25), Order.Thirds)),
        new("Six of Wands", s => s
            .Twin(Line(-840, -190, -480, 190, 5, -20)).Twin(Line(-480, -190, -840, 190, 5, 20))
            .Add(Line(-190, -190, 190, 190, 5, -20)).Add(Line(190, -190, -190, 190, 6, 20))),
        new("Seven of Wands", s => s
            .Twin(Column(-760, 20, 4, 80)).Twin(Column(-460, -30, 4, 80)).Up(3).Twin(Column(-160, -80, 3, 80))
            .Add(Line(-780, 180, 780, 300, 12, 5), Order.Thirds)),
        new("Eight of Wands", s => s
            .Add(Enumerable.Range(0, 8).SelectMany(i => Slide(-840 + 230 * i, (i % 2 == 0 ? 40 : 230), 4, 20, -60, -20))).SuitCard(2, 14)),
        new("Nine of Wands", s => s
            .Twin(Column(-800, 230, 4, 90)).Twin(Column(-600, 270, 4, 90)).Down(3).Twin(Column(-400, 230, 4, 90)).Twin(Column(-200, 270, 3, 90))
            .Add(Line(-60, 250, 60, -250, 6, 10))),
        new("Ten of Wands", s => s
            .Add(Fan(0, -560, 800, 128, 52, 10), Order.Thirds)
            .Add(Fan(0, -560, 610, 128, 52, 10), Order.SecondOnTop)
            .Add(Fan(0, -560, 420, 120, 60, 6), Order.Thirds)
            .Twin(Column(-840, -60, 3, 80))),
        new("Page of Wands", s => s.Twin(Column(-760, 220, 6, 85)).Add(Line(-330, -260, 330, 260, 14, -20), Order.Thirds)),
        new("Knight of Wands", s => s.Add(Wave(-820, 820, -200, 40, 1.5, 14, .4), Order.Thirds).Add(Line(-560, 40, 560, 270, 12, -10), Order.Thirds).Up(11)),
        new("Queen of Wands", s => s.Add(Arc(0, -130, 740, 420, 180, 0, 16, .5), Order.Thirds).Twin(Line(-120, -230, -330, 110, 5, 15)).SuitCard(4).Add(0, -60)),
        new("King of Wands", s => s.Twin(Column(-800, 290, 6, 85)).Twin(Column(-560, 290, 4, 85)).Add(Line(-260, -260, 260, 260, 11, -20), Order.Thirds)),

        new("Ace of Swords", s => s
            .Add(Row(0, 110, 7, 160), Order.EndsOnTop).Add(Column(0, 60, 6, 70))
            .Add(Arc(0, 190, 330, 110, 200, -20, 9, .4), Order.Thirds).Twin(Slide(-640, 200, 3, -50, -80, 10))),
        new("Two of Swords", s => s
            .Add(Line(-760, 220, 560, -270, 13, 22.5), Order.Thirds).Add(Line(760, 220, -560, -270, 13, -22.5), Order.Thirds).RedIce(12)),
        new("Three of Swords", s => s
            .Add(Trace(t => Heart(t, 30, 19), 18, .3, closed: true), Order.Thirds).Bomb(9, 4)
            .Add(Column(0, 200, 4, 80))
            .Twin(Line(-700, 270, -560, -60, 5, 15))),
        new("Four of Swords", s => s
            .Twin(Sword(-560, 140, 6)).Add(Sword(0, 140, 6))
            .Add(Line(-600, -230, 600, -230, 9), Order.Thirds)),
        new("Five of Swords", s => s
            .Add(Sword(-740, 60, 7)).Add(Sword(-390, 60, 7)).Add(Sword(-40, 60, 7)).BlackIce(6)
            .Add(Line(280, 190, 820, 60, 5, -12.5), Order.Thirds).Add(Line(280, -90, 820, -210, 5, -12.5), Order.Thirds)),
        new("Six of Swords", s => s
            .Twin(Column(-620, 230, 4, 80)).Twin(Column(-370, 270, 4, 80)).Twin(Column(-125, 290, 4, 80))
            .Add(Arc(0, -20, 840, 200, 190, 350, 14, .5), Order.Thirds)),
        new("Seven of Swords", s => s
            .Add(Fan(-280, -560, 830, 118, 62, 6), Order.SecondOnTop).Add(Fan(-280, -560, 650, 118, 62, 5), Order.FirstOnTop).Add(Fan(-280, -560, 470, 112, 68, 4), Order.Forward).Bomb(9, 1)
            .Add(Column(490, 200, 6, 80)).Add(Column(760, 200, 6, 80))),
        new("Eight of Swords", s => s
            .Twin(Column(-800, 290, 5, 80)).Twin(Column(-600, 230, 4, 80)).Twin(Column(-400, 170, 3, 80)).Twin(Column(-200, 230, 4, 80))
            .Add(Column(0, 60, 4, 80))),
        new("Nine of Swords", s => s
            .Add(Enumerable.Range(0, 9).SelectMany(i => Slide(-820 + 205 * i, 280 - 50 * Math.Abs(i - 4), 3, 0, -90))).RedIce(2, 26)
            .Add(Row(0, -230, 4, 170), Order.EndsOnTop)),
        new("Ten of Swords", s => s
            .Add(Line(-760, -210, 760, -210, 11), Order.Thirds)
            .Add(Enumerable.Range(0, 10).SelectMany(i => Slide(-810 + 180 * i, 270 - 8 * i, 2, 12, -90, -7.5)))
            .Add(0, -120)),
        new("Page of Swords", s => s.Twin(Column(-700, 220, 6, 85), Order.SecondOnTop).Add(Row(0, 180, 5, 150), Order.SecondOnTop).Add(Column(0, 290, 7, 85))),
        new("Knight of Swords", s => s.Add(Wave(-820, 820, -200, 40, 1.5, 14, .4), Order.Thirds).Add(Line(-520, 230, 620, 80, 10, -7.5), Order.Thirds).ColourIce(9).Add(Slide(-330, 280, 3, 25, -75, -7.5))),
        new("Queen of Swords", s => s.Add(Arc(0, -130, 740, 420, 180, 0, 16, .5), Order.Thirds).Add(Row(0, -20, 4, 150), Order.EndsOnTop).Add(Column(0, 90, 4, 95))),
        new("King of Swords", s => s.Twin(Column(-800, 290, 6, 85)).Twin(Column(-560, 290, 4, 85)).Add(Row(0, 180, 4, 150), Order.EndsOnTop).Add(Column(0, 290, 7, 85)).Bomb(9, 0)),

        new("Ace of Coins", s => s
            .Add(Ring(0, 0, 390, 290, 16, .4), Order.Thirds).Add(Ring(0, 0, 140, 110, 6, .2), Order.SecondOnTop)
            .Twin(Slide(-640, 240, 5, -40, -85, 10))),
        new("Two of Coins", s => s
            .Twin(-460, 0).Heavens().Twin(Ring(-460, 0, 310, 250, 12, .5), Order.Thirds)
            .Add(Column(0, 215, 5, 90))),
        new("Three of Coins", s => s
            .Twin(Petals(-560, -60, 190, 8), Order.Thirds).Add(Petals(0, 90, 190, 8), Order.Thirds).Add(Column(0, -170, 2, 80))),
        new("Four of Coins", s => s
            .Twin(Petals(-700, 0, 165, 7), Order.Thirds).Twin(Petals(-240, 0, 165, 7), Order.Forward).Lock(1, 6)
            .Add(0, 0)),
        new("Five of Coins", s => s
            .Twin(Coin(-330, 170)).Twin(Coin(-330, -150)).Surprise(0).Add(Coin(0, 10))
            .Twin(Column(-760, 260, 5, 85)).Twin(Column(-620, 60, 2, 85))),
        new("Six of Coins", s => s
            .Add(Line(-700, 180, 700, 180, 11), Order.SecondOnTop).Add(Column(0, 290, 5, 85))
            .Twin(Coin(-655, -70)).Heavens(0).Twin(Coin(-320, -70))),
        new("Seven of Coins", s => s
            .Add(Column(0, -60, 4, 65))
            .Twin(Coin(-250, -70)).Twin(Coin(-460, 130)).Add(Coin(0, 200)).Twin(Coin(-720, -60)).Twin(-680, 240)),
        new("Eight of Coins", s => s
            .Add(Column(-760, 270, 6, 95).SelectMany(p => Spark(p.X, p.Y, 20, -20)))
            .Add(Ring(0, 0, 330, 250, 13, .4), Order.Thirds).Surprise(0)
            .Add(Column(760, 270, 6, 95).SelectMany(p => Spark(p.X, p.Y, 20, -20))).Surprise(4)),
        new("Nine of Coins", s => s
            .Add(Arc(0, -380, 860, 580, 162, 18, 9, .5).SelectMany(p => Spark(p.X, p.Y, 25, -25, 0)))
            .Twin(Column(-330, -110, 2, 80)).Add(Column(0, -20, 3, 85))),
        new("Ten of Coins", s => s
            .Add(Coin(0, 200)).Twin(Coin(-330, 120)).Twin(Coin(-650, 10)).Heavens(0).Add(Coin(0, -150)).Twin(Coin(-330, -170)).Twin(-840, -150)),
        new("Page of Coins", s => s.Twin(Column(-700, 220, 6, 85)).Add(Petals(0, 0, 220, 12), Order.Thirds)),
        new("Knight of Coins", s => s.Add(Wave(-820, 820, -200, 40, 1.5, 14, .4), Order.Thirds).Add(Petals(0, 110, 180, 10), Order.Thirds).Twin(Slide(-560, 260, 2, 20, -80))),
        new("Queen of Coins", s => s.Add(-110, -60).Sun().Add(110, -60).Moon().Add(Petals(0, -60, 210, 10), Order.Thirds).Add(Arc(0, -130, 780, 420, 180, 0, 16, .5), Order.Thirds)),
        new("King of Coins", s => s.Twin(Column(-800, 290, 6, 85)).Twin(Column(-560, 290, 4, 85)).Add(Petals(0, 0, 220, 12), Order.Thirds).Lock(2, -1)),
    ];

    /// <summary>
    /// Builds a cup around (x, y) from parts whose sizes add up to cards, for instance 7 = 2 + 2 +
    /// 2 + 1 and 9 = 3 + 2 + 2 + 2. The last arm gives 4 + 3 + 2 + 1 + 2 = 12, and a count without
    /// an arm of its own, such as 8, lands there too, so a new size needs a new arm. In and Tilted
    /// act on the one row they are called on, not on the spots joined after it. With 12 the first
    /// row lies at y + 250, so Knight of Cups, centred at y = 60, starts at 310.
    /// </summary>
    static Spot[] Cup(double x, double y, int cards) => cards switch
    {
        3 => [new(x - 55, y + 20, 12.5), new(x + 55, y + 20, -12.5), new(x, y - 30)],
        4 => [.. Row(x, y + 30, 3, 95).Tilted(15, 0, -15).In(Order.MiddleOnTop), new(x, y - 40)],
        5 => [.. Row(x, y + 40, 3, 120).In(Order.EndsOnTop), .. Column(x, y - 30, 2, 40)],
        6 => [.. Row(x, y + 50, 3, 130), .. Row(x, y - 10, 2, 130), new(x, y - 60)],
        7 => [.. Row(x, y + 150, 2, 185), .. Row(x, y + 60, 2, 110), .. Column(x, y - 30, 2, 70), new(x, y - 170)],
        9 => [.. Row(x, y + 190, 3, 150), .. Row(x, y + 100, 2, 150), .. Column(x, y + 20, 2, 80), .. Row(x, y - 160, 2, 130)],
        _ => [.. Bricks(x, y + 250, 185, 85, 4, 3, 2), new(x, y - 20), .. Row(x, y - 150, 2, 185)],
    };

    /// <summary>
    /// Splits the count into a crosspiece of two and a column of cards - 2, so 6 gives 2 + 4 and 7
    /// gives 2 + 5, the sizes used by Four and Five of Swords. Below 2 the column count turns
    /// negative, which is outside the range this shape covers. The column starts at y + 130 and
    /// steps by 65, so for 6 its spots lie at y + 130, y + 65, y and y - 65, and the row at y + 60
    /// crosses close to the second one. The start is fixed, so extra cards lengthen only the far
    /// end.
    /// </summary>
    static Spot[] Sword(double x, double y, int cards) =>
        [.. Row(x, y + 60, 2, 190), .. Column(x, y + 130, cards - 2, 65)];

    /// <summary>
    /// A coin is one Spark at a single point with the angles -45, 45 and 0, so there is no size to
    /// choose and it tilts equally both ways. Five, Six, Seven and Ten of Coins draw through this
    /// method and change together when the angles do. Eight and Nine of Coins call Spark
    /// themselves, with 20 and -20 or with 25, -25 and 0, on each point of a column or an arc, so
    /// an edit here leaves them as they are.
    /// </summary>
    static Spot[] Coin(double x, double y) => Spark(x, y, -45, 45, 0);
}
