/*
 * Holds 14 library pictures, each a name and a delegate that draws by chaining calls on the Sketch
 * passed in. Nothing is drawn while the array is created, and a delegate keeps no state of its
 * own, so it can be run again on another Sketch. Add takes a stroke anywhere, while the strokes
 * given to Twin here lie at negative x. Ice and Plus follow the stroke they belong to, so their
 * place in the chain matters.
 */
using static Mirelune.Workshop.Levels.Motifs;
using static Mirelune.Workshop.Levels.Strokes;

namespace Mirelune.Workshop.Levels;

/// <summary>Location 1: books, lamps and quiet corners. Ice comes in.</summary>
public static class OldLibrary
{
    /// <summary>
    /// The first five entries use neither Ice nor Plus; Ice starts at index 5 and Plus at index 9,
    /// so reordering changes when each is met. In Hourglass the six upper rows step by 72 from y =
    /// 290 to -70 and the lower part starts at -150, so a new step or row count means moving that
    /// start too. Full shelves alternates 8 and 7 at a step of 200, which shifts neighbouring rows
    /// by 100, half a step. The three arcs of the great reading room share the centre (0, -260) and
    /// must move together.
    /// </summary>
    public static readonly Picture[] All =
    [
        new("Open book", s => s
            .Twin(Line(-105, 150, -760, 230, 6, 2.5, 12.5), Order.Thirds)
            .Twin(Line(-190, -20, -730, 40, 5, 2.5, 12.5), Order.SecondOnTop)
            .Add(Column(0, 40, 4, 80))),
        new("Reading lamp", s => s
            .Add(Fan(0, -160, 370, 155, 25, 10), Order.SecondOnTop)
            .Add(Fan(0, -160, 230, 130, 50, 4), Order.FirstOnTop)
            .Add(Row(0, -220, 4, 150), Order.EndsOnTop)
            .Twin(Column(-700, 150, 4, 80))),
        new("Spectacles", s => s
            .Twin(-430, 0)
            .Twin(Ring(-430, 0, 270, 240, 12, .45), Order.Thirds)
            .Add(Fan(0, -330, 420, 106, 74, 3), Order.MiddleOnTop)),
        new("Candelabrum", s => s
            .Twin(Column(-780, 260, 3, 75))
            .Twin(Column(-520, 180, 3, 75))
            .Twin(Column(-260, 110, 3, 75))
            .Add(Column(0, 290, 4, 75))
            .Add(Row(0, -190, 7, 150), Order.SecondOnTop)),
        new("Inkwells", s => s
            .Twin(Bricks(-620, 170, 185, 85, 1, 2, 3))
            .Twin(Row(-620, -100, 3, 150), Order.EndsOnTop)
            .Add(Bricks(0, 290, 185, 85, 1, 2, 3))
            .Add(Row(0, -20, 3, 150), Order.EndsOnTop)),
        new("Arched window", s => s
            .Add(Arc(0, -80, 440, 370, 180, 0, 11, .7), Order.FirstOnTop).Ice(-1, -3)
            .Twin(Column(-440, -130, 3, 60))
            .Add(Column(0, 120, 5, 75))
            .Twin(Column(-210, -10, 3, 75))),
        new("Hourglass", s => s
            .Add(Bricks(0, 290, 185, 72, 6, 5, 4, 3, 2, 1))
            .Add(Bricks(0, -150, 185, 72, 2, 3, 4))
            .Twin(Column(-830, 200, 4, 80))),
        new("Wax seal", s => s
            .Add(Petals(0, 0, 265, 8), Order.SecondOnTop).Ice(0, 2)
            .Add(Row(0, 0, 4, 100), Order.EndsOnTop)
            .Twin(Line(-500, 200, -820, -60, 5, 15))
            .Twin(Slide(-560, -150, 2, 30, -50, -15))),
        new("Wise owl", s => s
            .Twin(Ring(-250, 70, 190, 160, 9, .4), Order.SecondOnTop)
            .Twin(-250, 70)
            .Add(Column(0, -20, 4, 70))
            .Twin(Line(-600, 150, -760, -160, 4, 15))),
        new("Old globe", s => s
            .Add(Ring(0, 30, 330, 260, 14, .35), Order.SecondOnTop).Ice(0, 6)
            .Add(Line(-200, -70, 200, 130, 5, 0), Order.MiddleOnTop).Plus(2, 0)
            .Twin(Curve(5, .5, (-560, 230), (-660, 0), (-520, -240)), Order.FirstOnTop)),
        new("Full shelves", s => s
            .Add(Row(0, 270, 8, 200))
            .Add(Row(0, 130, 7, 200))
            .Add(Row(0, -10, 8, 200))
            .Add(Row(0, -150, 7, 200))
            .Add(Row(0, -270, 2, 1200))),
        new("Keyhole", s => s
            .Add(Ring(0, 100, 270, 190, 12, .4), Order.Thirds).Ice(10)
            .Add(Bricks(0, -90, 185, 95, 2, 3, 4)).Ice(0)
            .Twin(Slide(-560, 250, 5, -50, -90))),
        new("Scroll", s => s
            .Add(Wave(-830, 830, 130, 60, 1, 13), Order.Thirds).Ice(9, 12)
            .Add(Wave(-760, 760, -60, 60, 1, 12), Order.Thirds).Ice(8)
            .Add(Row(0, -220, 3, 560))),
        new("The great reading room", s => s
            .Add(Arc(0, -260, 800, 520, 180, 0, 17, .5), Order.Thirds).Ice(12, 16)
            .Add(Arc(0, -260, 500, 330, 180, 0, 11, .5), Order.Thirds).Plus(2, 1, 3)
            .Add(Arc(0, -260, 220, 150, 180, 0, 5, .5), Order.FirstOnTop)),
    ];
}
