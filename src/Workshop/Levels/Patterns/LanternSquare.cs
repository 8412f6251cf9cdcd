/*
 * Holds the lantern square levels as data, each a title plus a lambda that draws the field on a
 * sketch. The lambda chains calls: a shape from the static imports goes in through Add or Twin,
 * with an Order value where the stacking matters, and Up, Down, Seesaw, Ice or SuitCard then mark
 * cards in the latest group by zero-based position. List order carries meaning too, since new
 * kinds of card appear step by step: Seesaw, Up and Down are in use before the first SuitCard,
 * which comes in "Four flags". Moving an entry forward can show a player a card kind too early.
 */
using static Mirelune.Workshop.Levels.Motifs;
using static Mirelune.Workshop.Levels.Strokes;

namespace Mirelune.Workshop.Levels;

/// <summary>Location 2: lamps, stalls and music. Rising and falling cards come in, then suit cards.</summary>
public static class LanternSquare
{
    /// <summary>
    /// Marker positions depend on the card count of the group before them, so change both together.
    /// "Winter stall" has rows of 3, 4, 5 and 6, which makes 18 cards; the last row is 12-17, and
    /// Ice(13, 16) takes its second and second-last card. In "Coach wheel" SuitCard(1, 6) does the
    /// same in a row of eight, while Ice(13) before it still belongs to the ring of 18. After a
    /// Twin the positions stay within the count of the one shape passed in: "Carousel" uses Up(2)
    /// on a column of three, its last card, not a number up to five.
    /// </summary>
    public static readonly Picture[] All =
    [
        new("Town gate", s => s
            .Add(Row(0, 265, 9, 190), Order.SecondOnTop)
            .Twin(Bricks(-665, 150, 190, 85, 3, 2, 3, 2))
            .Add(Row(0, 150, 3, 190))
            .Add(Column(0, 30, 4, 75))),
        new("Two lanterns", s => s
            .Twin(Bricks(-520, 290, 185, 80, 1, 2, 3, 4, 3, 2))
            .Add(Column(0, 200, 4, 90))),
        new("Street lamps", s => s
            .Twin(Column(-720, 0, 4, 65))
            .Twin(Row(-720, 200, 3, 120), Order.MiddleOnTop).Seesaw(2)
            .Add(Column(0, 0, 4, 65))
            .Add(Row(0, 200, 3, 120), Order.MiddleOnTop)
            .Twin(Column(-360, -60, 4, 65))
            .Twin(-360, 150)),
        new("Fountain", s => s
            .Twin(Curve(6, .6, (-110, 210), (-330, 290), (-600, 130), (-690, -100)), Order.SecondOnTop)
            .Twin(Curve(3, .6, (-190, 50), (-300, 60), (-400, -50)), Order.SecondOnTop)
            .Add(Row(0, -190, 6, 190))
            .Add(Column(0, 260, 5, 85))),
        new("Carousel", s => s
            .Add(Bricks(0, 290, 200, 65, 1, 3, 5, 7))
            .Twin(Column(-600, -60, 3, 70)).Up(2)
            .Twin(Column(-200, -60, 3, 70)).Down(2)),
        new("Frozen fountain", s => s
            .Add(Row(0, 290, 3, 130), Order.EndsOnTop)
            .Add(Arc(0, 0, 420, 140, 180, 0, 9, .4), Order.SecondOnTop).Ice(5, 8)
            .Twin(Column(-640, 90, 5, 75)).Ice(2)
            .Add(Row(0, -120, 4, 185))
            .Add(Row(0, -220, 1, 185))),
        new("Hot-air balloon", s => s
            .Add(Ring(0, 60, 350, 230, 14, .35), Order.SecondOnTop).Up(8, 12)
            .Add(Row(0, 70, 3, 150), Order.MiddleOnTop)
            .Add(Row(0, -230, 2, 185))
            .Twin(Slide(-600, 230, 4, -50, -75))
            .Twin(-620, -200)),
        new("Market awnings", s => s
            .Twin(Row(-630, 230, 3, 185))
            .Add(Row(0, 230, 3, 185))
            .Twin(Fan(-630, -120, 200, 130, 50, 4), Order.EndsOnTop)
            .Add(Fan(0, -120, 200, 130, 50, 4), Order.EndsOnTop)
            .Twin(Row(-630, -190, 2, 190))
            .Add(Row(0, -190, 2, 190))),
        new("Clock face", s => s
            .Add(Ring(0, 0, 640, 290, 18, .25), Order.Thirds)
            .Add(Column(0, 170, 4, 75)).Down(2)
            .Add(Line(400, 40, 110, -20, 5), Order.Forward).Ice(1)),
        new("Kite", s => s
            .Add(Bricks(-420, 290, 180, 80, 1, 2, 3, 4, 3, 2))
            .Add(Curve(12, .5, (-110, -190), (120, -120), (330, 90), (560, 180), (860, 60)), Order.SecondOnTop)),
        new("Four flags", s => s
            .Twin(Bricks(-720, 270, 180, 75, 2, 2, 2)).SuitCard(0)
            .Twin(Column(-810, 20, 3, 70))
            .Twin(Bricks(-260, 200, 180, 75, 2, 2, 2)).SuitCard(3)
            .Twin(Column(-350, -50, 3, 70))),
        new("Bunting", s => s
            .Twin(Bricks(-680, 90, 160, 85, 2, 1))
            .Twin(Bricks(-240, 10, 160, 85, 2, 1))
            .Twin(Bricks(-460, 10, 160, 85, 1, 1))
            .Add(Garland(-800, 260, 800, 260, 90, 11), Order.SecondOnTop)
            .Add(Row(0, -210, 1, 10))),
        new("Puppet theatre", s => s
            .Add(Row(0, 280, 7, 185))
            .Twin(Column(-650, 180, 5, 75))
            .Add(Row(0, 190, 5, 185)).SuitCard(0, 4)
            .Twin(Slide(-190, -20, 3, 20, -65, -10, 10))
            .Add(Row(0, -210, 4, 290))),
        new("Weather vane", s => s
            .Add(Line(-770, 110, 770, 110, 10), Order.SecondOnTop).Up(6).Down(9)
            .Add(Column(0, 295, 7, 92))
            .Twin(-780, 260).Twin(-780, -50)
            .Twin(Bricks(-440, -60, 185, 90, 2, 1))),
        new("Paving star", s => s
            .Twin(Column(-580, 60, 2, 80))
            .Twin(Petals(-580, 0, 190, 6, 90), Order.Thirds)
            .Add(0, 0)
            .Add(Petals(0, 0, 240, 9), Order.Thirds)),
        new("Carnival masks", s => s
            .Twin(Ring(-450, 20, 320, 230, 13, .35), Order.SecondOnTop).Seesaw(7, 11)
            .Twin(Row(-450, 60, 2, 190)).SuitCard(1)
            .Add(0, -180)),
        new("Winter stall", s => s
            .Add(Bricks(0, 290, 200, 75, 3, 4, 5, 6)).Ice(13, 16)
            .Twin(Column(-500, 0, 3, 80)).Ice(2)
            .Add(Row(0, -120, 4, 185))
            .Add(Row(0, -230, 3, 185))),
        new("Umbrellas", s => s
            .Twin(Column(-610, -10, 3, 80))
            .Twin(Fan(-610, -150, 330, 135, 45, 6), Order.Thirds)
            .Add(Column(0, 60, 5, 80))
            .Add(Fan(0, -20, 330, 134, 46, 8), Order.Thirds)),
        new("Drum", s => s
            .Add(Arc(0, 170, 560, 100, 180, 0, 9, .4), Order.SecondOnTop)
            .Add(Zigzag(-560, 10, 560, 10, 10, 22.5), Order.SecondOnTop).SuitCard(1, 3)
            .Add(Arc(0, -140, 560, 100, 180, 360, 9, .4), Order.SecondOnTop)),
        new("Fireworks", s => s
            .Twin(Petals(-620, 40, 180, 6), Order.Thirds).Up(4, 5)
            .Twin(Slide(-320, -120, 2, 0, -80, -10, 10))
            .Add(Petals(0, 110, 180, 6, 90), Order.Thirds).Down(4)
            .Add(Column(0, -130, 2, 80))),
        new("Cat on the roof", s => s
            .Twin(Line(-190, -80, -860, -230, 7, 12.5), Order.Thirds)
            .Add(Bricks(0, 20, 185, 90, 3, 2, 1))
            .Twin(Slide(-250, 260, 2, 45, -60, 20, -10))
            .Add(Row(0, 180, 3, 150), Order.EndsOnTop)),
        new("Coach wheel", s => s
            .Add(Ring(0, 0, 640, 290, 18, .3), Order.Thirds).Ice(13)
            .Add(Row(0, 0, 8, 105), Order.EndsOnTop).SuitCard(1, 6)),
        new("Festival of lanterns", s => s
            .Add(Garland(-860, 290, 860, 290, 110, 14), Order.Thirds)
            .Twin(Diamond(-680, 70, 160, 80, 2)).Seesaw(3)
            .Twin(Diamond(-330, -10, 160, 80, 2)).SuitCard(1)
            .Add(Diamond(0, -20, 160, 80, 3)).Up(8)),
    ];
}
