using static Mirelune.Workshop.Levels.Motifs;
using static Mirelune.Workshop.Levels.Strokes;

namespace Mirelune.Workshop.Levels;

/// <summary>Location 5: arches, bells and glass. Curtains come in.</summary>
public static class CathedralQuarter
{
    public static readonly Picture[] All =
    [
        new("Pointed arch", s => s
            .Twin(Curve(9, .45, (-640, -290), (-620, -40), (-420, 200), (-100, 300)), Order.Thirds)
            .Twin(Curve(5, .45, (-330, -290), (-290, -80), (-100, 90)), Order.Thirds)
            .Add(Column(0, -60, 3, 85))),
        new("Organ pipes", s => s
            .Twin(Column(-800, 290, 4, 70)).Twin(Column(-610, 220, 3, 70)).Twin(Column(-420, 150, 2, 70))
            .Twin(Column(-230, 220, 3, 70)).Add(Column(0, 290, 5, 70))
            .Add(Row(0, -150, 7, 250))),
        new("Two choirs", s => s
            .Twin(Bricks(-520, 270, 185, 95, 4, 3, 4, 3)).Stage(12)
            .Add(Column(0, 230, 5, 95))),
        new("Great bell", s => s
            .Add(Bricks(0, 290, 185, 75, 1, 2, 3, 3, 4, 5, 6))
            .Add(0, -240)
            .Twin(Slide(-650, 240, 3, -45, -80, -10))),
        new("Side chapels", s => s
            .Twin(Arc(-690, 0, 130, 190, 180, 0, 4, .5), Order.EndsOnTop).Twin(Column(-690, 10, 3, 80)).Stage(2)
            .Twin(Arc(-235, 60, 150, 190, 180, 0, 4, .5), Order.EndsOnTop).Twin(Column(-235, 70, 3, 80))
            .Add(Row(0, -210, 1, 230))),
        new("Great clockwork", s => s
            .Add(Column(-380, 40, 2, 80)).Bomb(9, 0)
            .Add(Ring(-380, 0, 340, 285, 14, .4), Order.Thirds)
            .Add(Ring(400, 60, 270, 210, 10, .4), Order.Thirds)
            .Add(Column(400, 90, 2, 80))
            .Add(Column(810, 20, 3, 80))),
        new("Opera boxes", s => s
            .Twin(Slide(-800, 260, 4, 15, -70)).Twin(Slide(-480, 260, 4, -15, -70)).Curtain(3)
            .Twin(Row(-640, -120, 3, 150), Order.EndsOnTop)
            .Add(Column(0, 290, 6, 85)).Plus(2, 1)),
        new("Rose window", s => s
            .Add(Petals(0, 0, 155, 6, 90), Order.Thirds)
            .Add(Ring(0, 0, 415, 310, 15, .6), Order.Thirds)
            .Twin(Column(-780, 180, 5, 80))),
        new("Cold nave", s => s
            .Twin(Column(-820, 280, 5, 90)).Ice(4)
            .Twin(Column(-590, 220, 4, 80)).Stage(3)
            .Twin(Column(-370, 170, 3, 70))
            .Add(Row(0, 110, 3, 150), Order.MiddleOnTop)
            .Add(Column(0, -20, 4, 65))),
        new("Stained sun", s => s
            .Add(-400, 0).Sun()
            .Add(Petals(-400, 0, 250, 9), Order.Thirds)
            .Add(Bricks(430, 270, 185, 85, 2, 3, 2, 3, 2)).Moon(1)
            .Add(Row(430, -180, 2, 185))),
        new("Angel wings", s => s
            .Twin(Fan(-50, -110, 430, 92, 165, 8), Order.Thirds)
            .Twin(Line(-250, -15, -555, -210, 4, 30), Order.Forward)
            .Add(Column(0, 130, 5, 90))),
        new("Ghost in the belfry", s => s
            .Add(Arc(0, -60, 380, 340, 200, -20, 13, .5), Order.Thirds)
            .Twin(-120, 80).Stage().Add(0, -190)
            .Add(Wave(-380, 380, -260, 25, 2, 6, .5), Order.SecondOnTop)
            .Twin(Slide(-840, 200, 5, 15, -75, 5))),
        new("Swinging bells", s => s
            .Add(Column(20, 290, 5, 90)).Up(4)
            .Add(Bricks(-500, 270, 150, 95, 2, 2, 3, 4).Turned(-20, -500, 290)).Add(-640, -250, -20).Down()
            .Add(Bricks(620, 270, 150, 95, 2, 2, 3, 4).Turned(-20, 620, 290)).Add(480, -250, -20).Down()),
        new("Winding stairs", s => s
            .Add(Line(-820, -290, 640, -90, 12), Order.SecondOnTop)
            .Add(Column(800, 130, 4, 60))
            .Add(Line(640, 70, -820, 290, 12), Order.Thirds)),
        new("Mosaic floor", s => s
            .Add(Enumerable.Range(0, 7).SelectMany(i => new[] { new Spot(-720 + 240 * i, 165, 45), new Spot(-720 + 240 * i, -165, -45) }), Order.Forward).RedIce(5)
            .Add(Enumerable.Range(0, 7).SelectMany(i => new[] { new Spot(-720 + 240 * i, 165, -45), new Spot(-720 + 240 * i, -165, 45) }), Order.Forward).BlackIce(8)
            .Add(Row(0, 0, 6, 255))),
        new("Marionettes", s => s
            .Add(Row(0, 290, 8, 185), Order.SecondOnTop)
            .Twin(Slide(-560, 170, 4, 15, -75, 5)).Curtain(2)
            .Twin(Slide(-200, 170, 4, 15, -75, -5)).Down(3)
            .Twin(-740, -130).Twin(-390, -230)),
        new("Cloister", s => s
            .Add(Row(0, 280, 9, 190))
            .Twin(Arc(-700, 20, 130, 150, 180, 0, 4, .4), Order.FirstOnTop)
            .Twin(Arc(-260, 20, 130, 150, 180, 0, 4, .4), Order.Forward)
            .Twin(Column(-480, -100, 3, 60))
            .Add(Column(0, -100, 3, 60))),
        new("Chandelier", s => s
            .Add(Column(0, 290, 4, 75))
            .Add(Curve(13, .5, (-800, 10), (-460, -170), (0, -230), (460, -170), (800, 10)), Order.Thirds).SuitCard(4)
            .Twin(Column(-800, 220, 3, 65)).Twin(Column(-500, 120, 3, 65)).Twin(Column(-230, 60, 2, 65))),
        new("Triptych", s => s
            .Add(Bricks(0, 290, 185, 90, 3, 4, 3, 4, 3))
            .Twin(Slide(-560, 250, 5, 0, -100, 10)).Stage(4)
            .Twin(Slide(-790, 200, 5, 0, -90, 10)).Plus(2, 1)),
        new("Harp", s => s
            .Add(Curve(9, .5, (-560, -280), (-620, 40), (-460, 270), (-180, 200), (150, 270), (420, 290)), Order.Thirds)
            .Add(Column(-370, 90, 4, 75)).Add(Column(-185, 60, 4, 75)).Add(Column(0, 90, 4, 75)).Add(Column(190, 130, 3, 75))
            .Add(Line(450, 170, -270, -260, 8, 0), Order.SecondOnTop)),
        new("Bell tower", s => s
            .Add(Bricks(0, 290, 185, 72, 1, 2, 3, 2, 3, 3, 3)).Bomb(9, 7)
            .Twin(Column(-440, 130, 4, 80))
            .Twin(Column(-700, 30, 3, 80)).Curtain(2)
            .Add(Row(0, -240, 2, 185))),
        new("Doves", s => s
            .Twin(Slide(-870, 230, 3, 45, -55, 15)).Twin(Slide(-490, 230, 3, -45, -55, -15))
            .Twin(Slide(-400, -90, 3, 40, -50, 15)).Twin(Slide(-130, 60, 3, -10, -80, -15))
            .Twin(Slide(-700, -130, 2, 0, -80))
            .Add(Column(0, 290, 3, 80))),
        new("Doors of sun and moon", s => s
            .Twin(Bricks(-430, 270, 185, 95, 3, 2, 3, 3)).Heavens(1)
            .Twin(Column(-430, -130, 2, 80)).Stage(1)
            .Add(Column(0, 200, 5, 90))),
        new("Frosted glass", s => s
            .Add(Row(0, 270, 7, 220))
            .Add(Row(0, 170, 6, 220).Tilted(10, -10)).Ice(1, 4)
            .Add(Row(0, 30, 7, 220).Tilted(-10, 10))
            .Twin(Column(-550, -80, 2, 90)).Twin(Column(-110, -80, 2, 90)).Ice(1)
            .Add(0, -200).Twin(Column(-820, 60, 1, 80))),
        new("Flying buttresses", s => s
            .Add(Column(0, 290, 7, 80))
            .Twin(Curve(6, .5, (-180, 270), (-480, 230), (-650, -20)), Order.SecondOnTop)
            .Twin(Curve(5, .5, (-180, 30), (-370, -20), (-470, -210)), Order.SecondOnTop)
            .Twin(Column(-810, 60, 4, 80))),
        new("Red and black veil", s => s
            .Add(Wave(-830, 830, 200, 50, 2, 13, .4), Order.Thirds).RedIce(9)
            .Add(Wave(-760, 760, 40, 50, 2, 12, .4), Order.Thirds).BlackIce(8)
            .Twin(Column(-630, -90, 2, 85)).Twin(Column(-210, -130, 2, 85)).Stage(1)),
        new("Crown", s => s
            .Twin(Column(-700, 260, 4, 75)).Twin(Column(-470, 120, 2, 75)).Twin(Column(-235, 260, 4, 75)).Add(Column(0, 120, 3, 75))
            .Add(Row(0, -90, 9, 186), Order.SecondOnTop)
            .Add(Row(0, -210, 4, 372))),
        new("The cathedral", s => s
            .Twin(Bricks(-760, 290, 185, 70, 1, 2, 2, 2, 2, 2)).Stage(10)
            .Add(Ring(0, 110, 270, 180, 11, .35), Order.Thirds).ColourIce(8, 10)
            .Twin(Column(-420, -10, 3, 75)).Ice(2)
            .Add(Column(0, -80, 3, 70))),
    ];
}
