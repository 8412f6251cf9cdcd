/*
 * Lists card layouts as data: each picture has a name and a delegate that draws its groups of
 * cards on a sketch. Nothing is laid out while the array is built. A picture takes shape when its
 * Draw is called, as Collection.Draw does with a new Sketch, which it then finishes and hands to
 * Stock.Deal. The delegates capture no variables, so one drawing leaves nothing behind for the
 * next. Places and shapes come from the static helpers imported here, while the chained calls on
 * the sketch add the groups and the special cards.
 */
using static Mirelune.Workshop.Levels.Motifs;
using static Mirelune.Workshop.Levels.Strokes;

namespace Mirelune.Workshop.Levels;

/// <summary>Location 6: flowers, small animals and doors that stay shut. Suit locks come in.</summary>
public static class SecretGarden
{
    /// <summary>
    /// A changed picture still has to pass the layout checks: 24 to 44 field cards, no multiple of
    /// five, and as many suns as moons, so the one Sun and the one Moon of the sunflower stay or go
    /// together. Numbers after a group, as in Lock(1, 3), have to be looked at again when that
    /// group changes. Two pictures compute places themselves. The snail's spiral widens with t,
    /// from about (249, 88) at t = 0 to about (-171, -3) at t = 1. The climbing vines shift cards
    /// with an odd index by 30, so a column at -780 alternates with -750.
    /// </summary>
    public static readonly Picture[] All =
    [
        new("Garden gate", s => s
            .Add(Arc(0, 20, 560, 260, 180, 0, 11, .6), Order.Thirds)
            .Twin(Column(-640, -20, 4, 75))
            .Twin(Column(-350, 80, 4, 80))
            .Add(Column(0, 130, 5, 80))),
        new("Hedge maze", s => s
            .Add(Row(0, 300, 10, 150), Order.Thirds)
            .Twin(Column(-790, 240, 6, 90))
            .Add(Row(0, -290, 8, 150), Order.Thirds)
            .Twin(Column(-330, 130, 3, 85))),
        new("Locked arbour", s => s
            .Twin(Curve(6, .5, (-640, -160), (-620, 100), (-380, 270)), Order.Forward)
            .Twin(Column(-400, 80, 4, 80)).Lock(1, 3)
            .Add(Row(0, 290, 4, 150), Order.EndsOnTop)
            .Add(Column(0, 180, 5, 85))),
        new("Tulip", s => s
            .Twin(Curve(5, .5, (-150, -20), (-330, 60), (-300, 290)), Order.Forward)
            .Add(Column(0, 270, 3, 80))
            .Add(Column(0, -20, 4, 75))
            .Twin(Curve(6, .6, (-190, -230), (-480, -170), (-760, 60)), Order.Forward)),
        new("Four beds", s => s
            .Twin(Row(-660, 230, 3, 150), Order.MiddleOnTop).Twin(-660, 130).Lock(1)
            .Twin(Row(-660, -120, 3, 150), Order.EndsOnTop).Twin(-660, -220)
            .Twin(Row(-190, 230, 2, 150)).Twin(Column(-190, 130, 2, 90))
            .Twin(Column(-190, -160, 2, 80))
            ),
        new("Sunflower", s => s
            .Add(0, 110).Sun()
            .Add(Column(0, -160, 3, 55))
            .Add(Petals(0, 110, 190, 12), Order.Thirds)
            .Add(Curve(6, .6, (-230, -250), (-560, -170), (-800, 70)), Order.Thirds)
            .Add(Curve(6, .6, (230, -250), (560, -170), (800, 70)), Order.Thirds).Moon(1)),
        new("Two butterflies", s => s
            .Twin(Petals(-520, 60, 190, 5, 126), Order.Forward)
            .Twin(Column(-520, 120, 3, 80))
            .Add(Column(0, 290, 4, 75)).Add(Row(0, -150, 5, 150), Order.SecondOnTop)
            .Twin(-860, -180)),
        new("Trellis", s => s
            .Add(Zigzag(-780, 170, 780, 170, 9, 25), Order.SecondOnTop)
            .Add(Zigzag(-690, -20, 690, -20, 8, -25), Order.SecondOnTop).Lock(1, 5)
            .Add(Zigzag(-780, -180, 780, -180, 9, 25), Order.FirstOnTop)),
        new("Beehive", s => s
            .Add(Bricks(0, 290, 185, 72, 2, 3, 4, 5, 4, 5))
            .Add(Row(0, -170, 3, 185))
            .Twin(Slide(-780, 200, 2, 40, -40, 20, -10)).Twin(Slide(-820, -60, 2, 40, -40, -20, 10)).Twin(Slide(-600, -200, 2, 30, -40))),
        new("Greenhouse", s => s
            .Add(Bricks(0, 290, 200, 65, 2, 4, 6, 8))
            .Twin(Column(-700, -20, 3, 80)).Twin(Column(-300, -20, 3, 80)).Stage(2)
            .Add(Column(0, -20, 4, 75))),
        new("Ladybird", s => s
            .Add(Arc(0, 0, 460, 290, 160, -160, 16, .35).In(Order.Thirds).Nudged((2, 10, -10), (3, 10, 10)))
            .Twin(Column(-190, 100, 3, 90))
            .Add(Column(0, 180, 4, 80))
            .Twin(Slide(-760, 210, 2, 40, -60, 20)).Twin(Slide(-790, -130, 2, 40, -60, -20))),
        new("Frost on the roses", s => s
            .Twin(Column(-620, 100, 2, 80)).Twin(Petals(-620, 60, 175, 6), Order.Thirds)
            .Add(0, 60).Add(Petals(0, 60, 175, 6), Order.Thirds).Ice(5)
            .Twin(Column(-310, 200, 4, 80)).Lock(1, 3)),
        new("Snail", s => s
            .Add(Trace(t => (200 + (60 + 330 * t) * Math.Cos((.2 + t * 2.9) * Math.PI), 70 + (30 + 205 * t) * Math.Sin((.2 + t * 2.9) * Math.PI)), 17, .3), Order.Thirds)
            .Add(Row(-60, -220, 8, 150), Order.SecondOnTop)
            .Add(Slide(-690, -150, 4, -25, 80, 10))),
        new("Wasps' nest", s => s
            .Add(Row(0, 300, 6, 150), Order.SecondOnTop)
            .Add(Bricks(0, 210, 185, 75, 2, 3, 4, 3)).Bomb(9, 1)
            .Add(Row(0, -110, 4, 150), Order.EndsOnTop)
            .Twin(Column(-640, 180, 5, 80))),
        new("Rabbit", s => s
            .Twin(Slide(-270, 295, 4, 35, -60, 15))
            .Add(Ring(0, -140, 330, 150, 13, .3), Order.Thirds)
            .Add(Row(0, -130, 2, 185))
            .Twin(Slide(-830, 230, 4, 30, -85, 10))),
        new("Watering can", s => s
            .Add(Curve(7, .6, (-210, -200), (-480, 0), (-700, 190)), Order.Forward).Add(-830, 270, 35)
            .Add(Bricks(60, 110, 170, 95, 3, 4, 3, 4)).Lock(1, 6)
            .Add(Arc(60, 170, 260, 120, 180, 0, 7, .5), Order.SecondOnTop)
            .Add(Arc(420, 0, 330, 240, 70, -70, 7, .5), Order.Thirds)),
        new("Berries", s => s
            .Add(Curve(11, .5, (-840, 250), (-400, 300), (0, 240), (400, 300), (840, 250)), Order.Thirds)
            .Twin(Bricks(-720, 90, 150, 80, 2, 1)).RedIce(2)
            .Twin(Bricks(-370, 60, 150, 80, 3, 2, 1)).BlackIce(5)
            .Add(Bricks(0, 60, 150, 80, 2, 1))),
        new("Peacock", s => s
            .Add(Fan(0, -330, 600, 152, 28, 13), Order.Thirds)
            .Add(Fan(0, -330, 380, 140, 40, 7), Order.SecondOnTop)
            .Add(Row(0, -220, 3, 150), Order.EndsOnTop)
            .Twin(Column(-820, 230, 4, 85))),
        new("Climbing vines", s => s
            .Twin(Column(-780, 290, 6, 85).Select((p, i) => p with { X = p.X + 30 * (i % 2) })).Seesaw(5)
            .Twin(Column(-430, 290, 4, 85).Select((p, i) => p with { X = p.X + 30 * (i % 2) })).Lock(1, 3)
            .Add(Column(0, 290, 6, 85).Select((p, i) => p with { X = i % 2 == 0 ? -15 : 15 })).Up(5)
            .Twin(-215, 20)),
        new("Ripples", s => s
            .Twin(Arc(-890, 0, 330, 290, 80, -80, 9, .3), Order.Thirds)
            .Twin(Arc(-890, 0, 680, 290, 50, -50, 7, .2), Order.SecondOnTop)
            .Add(Column(0, 60, 2, 90))),
        new("Seed packets", s => s
            .Twin(Slide(-780, 220, 5, 15, -50, -7.5, 2.5)).SuitCard(3)
            .Twin(Slide(-470, 130, 5, 15, -50, 7.5, -2.5)).SuitCard(1)
            .Twin(Slide(-180, 240, 5, 10, -50, -5, 2.5)).SuitCard(2)
            .Twin(-380, -210)),
        new("Heart of ivy", s => s
            .Add(Trace(t => Heart(t, 33, 21), 18, .3, closed: true), Order.Thirds)
            .Add(Column(0, 130, 4, 75))
            .Twin(Curve(5, .4, (-700, 250), (-820, 40), (-710, -200)), Order.Forward)),
        new("Day lilies", s => s
            .Twin(Column(-600, 0, 4, 80)).Heavens(0)
            .Twin(Fan(-600, -110, 330, 130, 50, 5), Order.Thirds)
            .Add(Column(0, 60, 4, 80)).Lock(1, 3)
            .Add(Fan(0, -50, 330, 130, 50, 5), Order.Thirds)
            .Twin(Column(-300, -130, 2, 80))),
        new("Four-leaf clover", s => s
            .Twin(Petals(-300, 150, 100, 3, 135), Order.MiddleOnTop).Twin(Petals(-300, -150, 100, 3, 225), Order.FirstOnTop)
            .Twin(Slide(-120, 120, 2, 30, -45, 40)).Twin(Slide(-120, -120, 2, 30, 45, -40))
            .Add(0, 0)
            .Twin(Curve(4, .5, (-600, 240), (-780, 110), (-800, -120)), Order.FirstOnTop)),
        new("Snowflake", s => s
            .Add(Column(0, 290, 7, 96)).Ice(0)
            .Twin(Line(-180, 60, -620, 240, 4, 0), Order.Forward).Ice(3)
            .Twin(Line(-180, -60, -620, -240, 4, 0), Order.Forward).Ice(3)
            .Twin(Column(-830, 80, 3, 80))),
        new("Secret door", s => s
            .Twin(Bricks(-600, 290, 185, 85, 3, 4, 3))
            .Twin(Column(-785, 20, 3, 85)).Twin(Column(-600, 20, 3, 85)).Lock(1, 2).Twin(Column(-415, 20, 2, 85))
            .Add(Column(0, 280, 6, 80)).Curtain(5)),
        new("Wreath", s => s
            .Add(Ring(0, 0, 620, 290, 20, .4), Order.Thirds)
            .Add(Ring(0, 0, 330, 100, 8, .2), Order.Thirds)
            .Add(0, 0)),
        new("The secret garden", s => s
            .Add(Arc(0, 10, 380, 270, 180, 0, 9, .6), Order.Thirds).ColourIce(8)
            .Add(Column(0, 120, 5, 80)).Lock(2, 4)
            .Twin(Column(-420, -80, 3, 70))
            .Twin(Petals(-760, 110, 150, 6), Order.Thirds).Ice(5)
            .Twin(Column(-740, -190, 2, 60)).Up(1)),
    ];
}
