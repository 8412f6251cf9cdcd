/*
 * Holds the harbour levels as plain data: each entry pairs a title with a lambda that builds the
 * card field on a sketch. Control runs left to right through the chain. A stroke or motif from the
 * two static imports yields a group of cards, Add or Twin puts it on the sketch, an optional Order
 * value goes with it, and calls such as Surprise, Ice, Lock or Bomb then mark cards by zero-based
 * position in the group added just before. A marker therefore has to stay directly behind its
 * group, because another Add or Twin in between would make the same number point into a different
 * group.
 */
using static Mirelune.Workshop.Levels.Motifs;
using static Mirelune.Workshop.Levels.Strokes;

namespace Mirelune.Workshop.Levels;

/// <summary>Location 7: ships, waves and cargo. Surprise covers come in.</summary>
public static class Harbour
{
    /// <summary>
    /// Bricks positions count row by row. In "Iceberg" the rows 6, 5, 4, 3 hold positions 0-5,
    /// 6-10, 11-14 and 15-17, so Ice(6, 10) takes both ends of the second row; changing a row count
    /// shifts the positions after it. Plus and Bomb take their own number first and positions after
    /// it: Plus(2, 2, 4) in "The great ship" marks 2 and 4, the same cards as Surprise(2, 4).
    /// "Three waves" repeats one nine-card curve around x = -600, 0 and 600, and In sits inside the
    /// lambda so that stacking is worked out per wave, not over all 27 cards.
    /// </summary>
    public static readonly Picture[] All =
    [
        new("Pier", s => s
            .Add(Line(-850, 250, 850, 250, 13), Order.SecondOnTop)
            .Twin(Column(-700, 130, 5, 85)).Twin(Column(-420, 130, 4, 85)).Twin(Column(-140, 130, 2, 85))
            .Add(0, -200)),
        new("Sailing boat", s => s
            .Add(Bricks(170, 290, 170, 80, 1, 2, 3, 4))
            .Add(Bricks(-390, 210, 170, 80, 1, 2, 3))
            .Add(Line(-690, -50, 690, -50, 11), Order.Thirds)
            .Add(Row(0, -190, 5, 240))),
        new("Crates", s => s
            .Twin(Row(-640, 40, 3, 185)).Twin(Row(-640, -60, 2, 185)).Surprise(0)
            .Twin(Row(-640, -170, 3, 185))
            .Add(Row(0, 240, 3, 185)).Add(Row(0, 140, 2, 185)).Surprise(1).Plus(2, 1)
            .Add(Row(0, 40, 3, 185)).Add(Column(0, -80, 2, 90))),
        new("Three waves", s => s
            .Add(new[] { -600.0, 0, 600 }.SelectMany(x => Curve(9, .5, (x - 250, -270), (x - 190, 0), (x - 20, 220), (x + 170, 190), (x + 200, 20)).In(Order.Thirds)))
            .Add(Line(-400, -270, 860, -270, 5))),
        new("Fishing net", s => s
            .Add(Zigzag(-780, 230, 780, 230, 9, 30), Order.SecondOnTop)
            .Add(Zigzag(-590, 50, 590, 50, 7, -30), Order.SecondOnTop).Surprise(1, 5)
            .Add(Zigzag(-390, -120, 390, -120, 5, 30), Order.FirstOnTop)
            .Add(Zigzag(-110, -260, 110, -260, 2, -30))
            .Twin(Column(-790, -20, 3, 80))),
        new("Anchor", s => s
            .Add(Ring(0, 230, 110, 70, 4, 0))
            .Add(Row(0, 90, 5, 150), Order.EndsOnTop)
            .Add(Column(0, 0, 4, 70))
            .Twin(Curve(7, .6, (-130, -280), (-400, -250), (-620, -110), (-720, 110)), Order.Forward)
            .Twin(-560, 200)),
        new("Cannon", s => s
            .Add(Line(-480, 80, 520, 240, 10, 7.5), Order.Thirds).Bomb(9, 7)
            .Add(Ring(-330, -90, 260, 190, 11, .4), Order.Thirds)
            .Add(Bricks(560, -60, 185, 85, 1, 2, 3))),
        new("Treasure map", s => s
            .Add(Slide(-820, -170, 3, 25, -35, 0, 5)).Add(Slide(-600, 60, 3, 25, -35, 5, -5)).Add(Slide(-370, 240, 3, 25, -35, -5, 5))
            .Add(Slide(-130, 60, 3, 25, -35, 0, 5)).Add(Slide(110, -165, 3, 25, -35, 5, -5))
            .Add(Line(370, 230, 790, -200, 6, 45), Order.MiddleOnTop).Surprise(0, 1)
            .Add(Line(370, -200, 790, 230, 6, -45), Order.MiddleOnTop)),
        new("Lighthouse", s => s
            .Add(Bricks(0, 170, 185, 95, 1, 2, 2, 2, 3))
            .Twin(Line(-170, 290, -830, 290, 6, 0), Order.Backward)
            .Twin(Line(-250, 130, -820, 20, 5, 10), Order.Backward)
            .Add(0, 295).Add(0, -130)),
        new("Padlock", s => s
            .Add(Arc(0, 40, 310, 250, 180, 0, 9, .6), Order.Thirds)
            .Add(Bricks(0, -40, 185, 85, 4, 3, 4)).Lock(1, 8)
            .Add(Column(0, 80, 2, 75))
            .Twin(Column(-720, 200, 5, 85))),
        new("Scallop", s => s
            .Twin(Line(-110, -190, -820, 60, 7, 30), Order.Forward)
            .Twin(Line(-80, -100, -560, 250, 6, 15), Order.Forward)
            .Add(Column(0, 290, 6, 90).Reverse(), Order.Forward)),
        new("Iceberg", s => s
            .Add(Bricks(0, 295, 170, 85, 1, 2)).Ice(0)
            .Add(Line(-800, 50, 800, 50, 11), Order.SecondOnTop)
            .Add(Bricks(0, -40, 185, 80, 6, 5, 4, 3)).Ice(6, 10).Surprise(1, 4).Plus(2, 4)),
        new("Fish", s => s
            .Add(Arc(-120, 0, 540, 280, 170, -170, 17, .35), Order.Thirds)
            .Add(Row(-150, 0, 4, 150), Order.EndsOnTop)
            .Add(Line(560, 60, 830, 270, 3, -15)).Add(Line(560, -60, 830, -270, 3, 15))),
        new("High tide", s => s
            .Twin(-600, 230).Heavens()
            .Twin(Slide(-600, 200, 3, 20, -60, -5, 5))
            .Add(Wave(-840, 840, 10, 60, 2, 13, .5), Order.Thirds)
            .Add(Wave(-780, 780, -190, 60, 2, 11, .5), Order.Thirds)),
        new("Octopus", s => s
            .Add(Ring(0, 170, 260, 120, 9, .3), Order.Thirds)
            .Twin(Curve(4, .5, (-345, 70), (-570, 180), (-800, 240)), Order.Forward).Surprise(1)
            .Twin(Curve(4, .5, (-300, -30), (-560, -60), (-830, -60)), Order.Forward)
            .Twin(Curve(4, .5, (-150, -70), (-330, -220), (-560, -280)), Order.Forward).Surprise(1).Plus(2, 1)),
        new("Flock of gulls", s => s
            .Add(Slide(-45, 250, 2, 0, -40, 37.5)).Add(Slide(150, 250, 2, 0, -40, -37.5))
            .Twin(Slide(-470, 130, 3, 0, -40, 37.5)).Twin(Slide(-280, 130, 3, 0, -40, -37.5))
            .Twin(Slide(-850, -55, 3, 0, -40, 37.5)).Twin(Slide(-660, -55, 3, 0, -40, -37.5))
            .Add(Column(0, -80, 3, 80))),
        new("Sails up, sails down", s => s
            .Add(Slide(-640, 250, 4, -45, -85, -10)).Add(Column(-520, 290, 5, 85)).Curtain(4)
            .Add(Slide(-70, 250, 4, -45, -85, -10)).Add(Column(50, 290, 5, 85))
            .Add(Slide(500, 250, 4, -45, -85, -10)).Add(Column(620, 290, 5, 85)).Curtain(4)
            .Add(Line(-780, -200, 800, -200, 11), Order.Thirds)),
        new("Harbour crane", s => s
            .Add(Column(-620, 270, 7, 85))
            .Add(Line(-440, 290, 640, 290, 9), Order.SecondOnTop)
            .Add(Column(560, 180, 5, 85)).Up(4).Surprise(1)
            .Add(Column(120, 180, 4, 85)).Down(3)
            .Add(Slide(-330, 130, 4, 20, -85))),
        new("Starfish", s => s
            .Add(Column(0, 290, 4, 75).Reverse(), Order.Backward)
            .Twin(Line(-150, 60, -640, 160, 5, 0), Order.Forward)
            .Twin(Line(-100, -110, -430, -280, 4, 0), Order.Forward)
            .Add(Row(0, -20, 3, 110), Order.MiddleOnTop)
            .Twin(Column(-830, -60, 3, 80))),
        new("Signal flags", s => s
            .Twin(Line(-820, -230, -130, 220, 9, 0), Order.Thirds).SuitCard(4)
            .Add(Column(0, 290, 5, 80))
            .Twin(Row(-250, -170, 2, 150))
            .Twin(Column(-560, 290, 2, 80))),
        new("Crab", s => s
            .Add(Ring(0, -40, 330, 180, 12, .3), Order.Thirds)
            .Add(Row(0, -40, 2, 150))
            .Twin(Curve(4, .6, (-440, 40), (-610, 130), (-640, 290)), Order.Forward)
            .Twin(Slide(-790, 250, 2, 20, -70, 20))
            .Twin(Slide(-480, -190, 3, -110, -25, 20))),
        new("Palm island", s => s
            .Add(Curve(6, .4, (90, -130), (20, 20), (40, 170)), Order.Forward)
            .Twin(Curve(5, .7, (-110, 270), (-330, 280), (-500, 120)), Order.Forward)
            .Add(Arc(0, -330, 640, 130, 165, 15, 9, .5), Order.Thirds).Surprise(0).Plus(3, 0)
            .Add(Column(-780, 180, 4, 80)).Sun(1).Add(Column(780, 180, 4, 80)).Moon(1)),
        new("Buoys", s => s
            .Twin(Bricks(-640, 210, 170, 85, 1, 2, 3)).RedIce(3, 5)
            .Add(Bricks(0, 270, 170, 85, 1, 2, 3)).BlackIce(4)
            .Add(Wave(-840, 840, -160, 40, 2.5, 13, .5), Order.Thirds)),
        new("Ship's wheel", s => s
            .Add(Ring(0, 0, 300, 190, 12, .35), Order.Thirds)
            .Add(Column(0, 300, 2, 60)).Add(Column(0, -300, 2, -60))
            .Twin(Line(-400, 0, -760, 0, 4, 0), Order.Forward)
            .Twin(Line(-330, 200, -580, 280, 3, 0), Order.Forward).Twin(Line(-330, -200, -580, -280, 3, 0), Order.Forward)),
        new("Pirate chest", s => s
            .Add(Arc(0, 30, 460, 240, 180, 0, 11, .5), Order.Thirds).Bomb(9, 9)
            .Add(Row(0, 90, 4, 185)).Surprise(1, 2).Plus(2, 2)
            .Add(Row(0, -70, 5, 185)).Add(Row(0, -170, 4, 185))
            .Twin(Column(-800, 130, 4, 85))),
        new("Whale", s => s
            .Add(Curve(15, .45, (-820, 20), (-560, 210), (-100, 230), (300, 60), (600, -60), (820, 110)), Order.Thirds)
            .Add(Curve(9, .45, (-780, -130), (-480, -230), (-100, -220), (260, -120)), Order.Thirds)
            .Add(Row(-330, 20, 3, 185))
            .Add(Column(820, 290, 2, 70))),
        new("Message in a bottle", s => s
            .Add(Line(-560, 10, -40, 10, 4, 10)).Surprise(1, 2)
            .Add(Line(-780, 180, 80, 180, 8), Order.Thirds).Add(Line(-780, -180, 80, -180, 8), Order.Thirds)
            .Add(230, 100, -30).Add(230, -100, 30)
            .Add(Line(400, 0, 720, 0, 4)).Lock(1, 1)
            .Add(840, 0)),
        new("Harbour bridge", s => s
            .Twin(Column(-480, 290, 4, 85))
            .Add(Garland(-370, 260, 370, 260, 170, 7, .5), Order.Thirds)
            .Twin(Curve(4, .5, (-610, 230), (-750, 110), (-870, 20)), Order.Forward)
            .Add(Line(-840, -170, 840, -170, 13), Order.Thirds)),
        new("Regatta", s => s
            .Add(Slide(-710, 230, 3, -30, -80, -10)).Add(Slide(-530, 250, 3, 25, -80, 10)).Add(Row(-620, -190, 4, 130), Order.EndsOnTop).Up(3)
            .Add(Slide(-90, 290, 4, -30, -80, -10)).Add(Slide(90, 290, 4, 25, -80, 10)).Add(Row(0, -250, 4, 130), Order.EndsOnTop)
            .Add(Slide(530, 250, 3, -30, -80, -10)).Add(Slide(710, 230, 3, 25, -80, 10)).Add(Row(620, -190, 4, 130), Order.EndsOnTop).Down(3)),
        new("The great ship", s => s
            .Twin(Bricks(-470, 270, 175, 90, 1, 2, 3))
            .Add(Bricks(0, 290, 175, 90, 2, 3, 4)).Surprise(2, 4).Plus(2, 2, 4)
            .Add(Line(-800, -30, 800, -30, 12), Order.Thirds).Ice(0)
            .Twin(-600, -130).Stage(0).Twin(Column(-200, -130, 2, 80))),
    ];
}
