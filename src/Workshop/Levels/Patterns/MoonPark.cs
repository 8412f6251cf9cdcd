/*
 * Lists 24 park pictures as chains of calls on a Sketch, kept as delegates that run only when a
 * Picture's Draw is invoked. Within a chain the imported helpers produce spots, Add or Twin puts
 * them on the sketch, and a call such as RedIce, Chips or Sun is written straight after the stroke
 * it belongs to. Keep such a pair together when inserting a new stroke. The delegates use only
 * constants and the Sketch they receive, so one picture can be edited without touching the others.
 */
using static Mirelune.Workshop.Levels.Motifs;
using static Mirelune.Workshop.Levels.Strokes;

namespace Mirelune.Workshop.Levels;

/// <summary>Location 3: trees, ponds and the moon. Colour ice comes in, then chips, then the sun and the moon.</summary>
public static class MoonPark
{
    /// <summary>
    /// Order is part of the data: counted from zero, TwoIces first appears at index 2, Chips at 7,
    /// Heavens at 11 and SuitCard at 15, so moving an entry can bring a feature in too early. Sun,
    /// Moon and Heavens take no argument after a plain point, as in Eclipse, but do after a stroke
    /// of several spots, as in Bridge of day and night. In Swan pond, In and Nudged sit inside Add
    /// and work on the curve's spots before they are placed; RedIce comes afterwards. The three
    /// ducklings repeat one shape shifted by 330, with slides at 10, 340 and 670.
    /// </summary>
    public static readonly Picture[] All =
    [
        new("Crescent moon", s => s
            .Add(Arc(-40, 0, 330, 290, 55, 305, 14, .4), Order.Thirds)
            .Add(Arc(90, 0, 190, 170, 80, 280, 6, .4), Order.SecondOnTop)
            .Add(Spark(520, 170, -45, 45, 0))
            .Add(Spark(760, -60, -45, 45, 0))
            .Add(Spark(460, -170, -45, 45, 0))),
        new("Winding path", s => s
            .Add(Curve(17, .35, (-150, 300), (240, 220), (-60, 80), (-440, -40), (130, -160), (560, -290)), Order.Thirds)
            .Twin(Bricks(-760, 160, 175, 90, 1, 2, 2))
            .Add(Bricks(560, 210, 175, 90, 1, 2))
            .Add(-740, -200)),
        new("Tulip beds", s => s
            .Twin(Column(-720, -90, 3, 75)).Twin(Fan(-720, -20, 180, 125, 55, 3), Order.MiddleOnTop).TwoIces(2)
            .Twin(Column(-360, -140, 3, 75)).Twin(Fan(-360, -70, 180, 125, 55, 3), Order.EndsOnTop)
            .Add(Column(0, -40, 4, 75)).Add(Fan(0, 50, 180, 125, 55, 3), Order.MiddleOnTop)),
        new("Weeping willow", s => s
            .Add(Column(0, 280, 6, 90))
            .Twin(Curve(6, .35, (-100, 240), (-300, 250), (-400, 60), (-420, -190)), Order.Forward)
            .Twin(Curve(7, .35, (-130, 290), (-500, 300), (-690, 80), (-740, -200)), Order.Forward)),
        new("Swan pond", s => s
            .Add(Curve(9, .5, (-330, 260), (-520, 220), (-470, 40), (-330, -40), (-140, -60)), Order.Forward).BlackIce(2)
            .Add(Curve(7, .5, (-60, 20), (160, 120), (330, 60), (430, -60)).In(Order.SecondOnTop).Nudged((3, 10, 15))).RedIce(4)
            .Add(Wave(-840, 840, -220, 25, 2, 12), Order.Thirds).BlackIce(9).RedIce(10)
            .Add(Column(630, 210, 3, 80))),
        new("Swings", s => s
            .Add(Row(0, 290, 9, 185))
            .Twin(Column(-740, 180, 5, 80))
            .Twin(Slide(-410, 170, 4, 35, -85, 0, 5)).Up(3)
            .Add(Column(0, 180, 4, 85)).Down(3)),
        new("Butterfly", s => s
            .Twin(Petals(-340, 100, 220, 7, 90), Order.Thirds)
            .Twin(Fan(-330, -60, 210, 190, 290, 4), Order.EndsOnTop)
            .Add(Column(0, 190, 5, 85))),
        new("Picnic blanket", s => s
            .Add(Row(0, 270, 6, 240)).Chips(1)
            .Add(Row(0, 150, 5, 240)).Coins(2)
            .Add(Row(0, 30, 6, 240))
            .Add(Row(0, -90, 5, 240)).Chips(4)
            .Add(Row(0, -210, 6, 240)).Coins(0)),
        new("Winter firs", s => s
            .Twin(Bricks(-630, 210, 175, 80, 1, 2, 3, 2)).TwoIces(3)
            .Twin(Column(-630, -150, 2, 60)).Ice(1)
            .Add(Bricks(0, 290, 175, 80, 1, 2, 3, 4)).ColourIce(6, 9)
            .Add(Column(0, -40, 3, 75))),
        new("Old oak", s => s
            .Add(Row(0, 150, 5, 150), Order.MiddleOnTop)
            .Add(Ring(0, 140, 560, 160, 15, .25), Order.Thirds)
            .Add(Column(0, -40, 3, 80))
            .Twin(Line(-180, -210, -620, -260, 4, 12.5), Order.SecondOnTop)),
        new("Stepping stones", s => s
            .Add(Slide(-790, 160, 3, 25, -40, -5, 5)).Add(Slide(-560, -110, 3, 25, -40, 5, -5))
            .Add(Slide(-330, 200, 3, 25, -40, -5, 5)).Add(Slide(-110, -70, 3, 25, -40, 5, -5))
            .Add(Slide(120, 240, 3, 25, -40, -5, 5)).Add(Slide(340, -80, 3, 25, -40, 5, -5))
            .Add(Slide(560, 190, 3, 25, -40, -5, 5)).Add(Slide(780, -90, 3, 25, -40, 5, -5))
            .Add(-820, -190).Add(820, 260)),
        new("Sunrise and moonrise", s => s
            .Twin(-480, 40).Heavens()
            .Twin(Petals(-480, 40, 220, 8), Order.Thirds)
            .Add(Column(0, 200, 5, 85))
            .Twin(Row(-480, -260, 3, 130), Order.MiddleOnTop)),
        new("Fireflies", s => s
            .Twin(Spark(-780, 190, -40, 40, 0)).Twin(Spark(-640, -140, 40, -40, 0))
            .Twin(Spark(-440, 130, -40, 40, 0)).Twin(Spark(-260, -170, 40, -40, 0))
            .Add(Spark(0, 200, -40, 40, 0)).Add(Column(0, -40, 4, 75))),
        new("Eclipse", s => s
            .Add(-230, 0).Sun().Add(230, 0).Moon()
            .Add(Ring(-240, 0, 300, 280, 13, .3), Order.Thirds)
            .Add(Ring(240, 0, 300, 280, 13, .3), Order.Thirds)
            .Twin(Column(-800, 130, 3, 90))),
        new("Rose hedge", s => s
            .Add(Wave(-840, 840, 200, 60, 3, 14, .4), Order.Thirds).RedIce(10)
            .Add(Wave(-770, 770, 0, 60, 3, 12, .4), Order.Thirds).BlackIce(11)
            .Twin(Column(-780, -100, 2, 85)).Twin(Column(-470, -130, 2, 85)).Twin(Column(-160, -130, 2, 85))),
        new("Cards in the grass", s => s
            .Twin(Fan(-700, -330, 330, 130, 50, 5), Order.Forward)
            .Twin(Fan(-330, -180, 330, 130, 50, 5), Order.Backward).SuitCard(3)
            .Add(Fan(0, -330, 330, 125, 55, 5), Order.FirstOnTop)
            .Add(Column(0, 280, 3, 80))),
        new("Seesaw", s => s
            .Add(Line(-720, 130, 720, -130, 11, -10), Order.Thirds)
            .Add(Bricks(0, -40, 185, 90, 1, 2, 3))
            .Twin(Slide(-760, 290, 4, 15, -55, 10, -5)).Seesaw(3)
            .Add(Column(-60, 290, 3, 75)).Sun(0)
            .Add(Column(330, 240, 3, 75)).Moon(0)),
        new("Nightingale", s => s
            .Twin(Curve(7, .7, (-150, 20), (-380, 190), (-620, 250), (-860, 180)), Order.Forward)
            .Twin(Curve(5, .7, (-160, -110), (-380, 0), (-640, 20)), Order.Forward)
            .Add(Column(0, 150, 5, 85))
            .Add(Fan(0, -20, 230, 240, 300, 3), Order.MiddleOnTop)),
        new("Bridge of day and night", s => s
            .Add(Arc(0, -200, 780, 380, 175, 5, 15, .5), Order.Thirds).Sun(0).Moon(4)
            .Twin(Column(-640, 290, 2, 75))
            .Add(Arc(0, -200, 430, 190, 180, 0, 8, .5), Order.SecondOnTop).RedIce(4).BlackIce(7)
            .Add(Column(0, -140, 2, 65))),
        new("Ducklings", s => s
            .Add(Ring(-540, -100, 310, 170, 11, .35), Order.Thirds).Add(Row(-540, -100, 2, 185))
            .Add(Slide(-850, 295, 4, 35, -45, 10))
            .Add(Line(30, -230, 110, -230, 2)).Add(Slide(10, 20, 3, 0, -40))
            .Add(Line(360, -230, 440, -230, 2)).Add(Slide(340, 20, 3, 0, -40))
            .Add(Line(690, -230, 770, -230, 2)).Add(Slide(670, 20, 3, 0, -40))),
        new("Frozen lake", s => s
            .Add(Ring(0, 0, 800, 285, 22, .15), Order.Thirds).Ice(16)
            .Add(Row(0, 0, 7, 150), Order.SecondOnTop).Ice(4)),
        new("Two moons", s => s
            .Twin(Arc(-330, 0, 310, 285, 60, 300, 12, .4), Order.Thirds)
            .Twin(-330, 0).Heavens()
            .Twin(Column(-250, 80, 2, 85))
            .Add(Column(0, 120, 4, 80))),
        new("Hedgehog", s => s
            .Add(Fan(-120, -260, 530, 172, 24, 14), Order.Thirds)
            .Add(Fan(-120, -260, 290, 165, 35, 7), Order.Thirds)
            .Add(Line(470, -150, 800, -260, 4, -15), Order.Forward)
            .Add(Row(-120, -260, 3, 230))),
        new("Full moon over the park", s => s
            .Twin(-90, 50).Heavens()
            .Add(Ring(0, 45, 315, 255, 15, .25), Order.Thirds).ColourIce(10, 13)
            .Add(Column(0, 110, 3, 65))
            .Twin(Bricks(-720, 230, 170, 80, 1, 2, 2, 1)).TwoIces(5)
            .Twin(Column(-720, -130, 2, 70))),
    ];
}
