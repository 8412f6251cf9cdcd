/*
 * Describes 26 pictures of cliffs, caves and desert scenes as data, where calling a Picture's Draw
 * replays its chain of calls on the given Sketch. Imported helpers compute the spots, Add and Twin
 * place them, and calls like Bomb, Ice or Seesaw come straight after the stroke they belong to.
 * The chains share nothing but the helpers, so an edit to one leaves the rest alone. An
 * out-of-range number in a chain cannot show up when the class is loaded, only when that picture
 * is drawn, so draw a picture after changing it.
 */
using static Mirelune.Workshop.Levels.Motifs;
using static Mirelune.Workshop.Levels.Strokes;

namespace Mirelune.Workshop.Levels;

/// <summary>Location 4: cliffs, caves and powder barrels. Bombs come in.</summary>
public static class RockGate
{
    /// <summary>
    /// The readonly field fixes the array, not its elements, so callers should not write to it.
    /// Bomb first appears at index 3; it follows an Add in each entry that uses it, while LoneBomb
    /// follows a Twin, as in Ore carts. Sun over the cliffs gives its columns at -780 and 780 as
    /// two Adds, so Moon(0) comes after the right one alone. Snow peaks rests on a step of 186: the
    /// outer peaks stand 3 × 186 = 558 from the middle, so their bases of three join evenly, and
    /// the row at -20 continues 250, 160, 70 by the same 90.
    /// </summary>
    public static readonly Picture[] All =
    [
        new("Stone gate", s => s
            .Add(Row(0, 290, 6, 185))
            .Add(Row(0, 210, 5, 185))
            .Twin(Bricks(-465, 110, 185, 75, 2, 2, 2, 2))
            .Add(Column(0, 40, 3, 80))
            .Twin(Column(-820, 80, 2, 80))),
        new("Canyon", s => s
            .Twin(Column(-830, 290, 6, 75))
            .Twin(Column(-640, 290, 5, 75))
            .Twin(Column(-450, 290, 3, 75))
            .Twin(Column(-260, 290, 2, 75))
            .Add(Column(0, 0, 4, 80))),
        new("Sun over the cliffs", s => s
            .Add(0, 90).Sun()
            .Add(Petals(0, 90, 205, 9), Order.Thirds)
            .Add(Column(-780, 220, 5, 80)).Add(Column(780, 220, 5, 80)).Moon(0)
            .Twin(Column(-570, 60, 3, 80))
            .Twin(Slide(-360, -160, 2, 20, -50)).Add(0, -200)),
        new("First fuse", s => s
            .Add(Curve(14, .6, (-860, -200), (-560, 130), (-300, -150), (-40, 120), (200, 40)), Order.Thirds)
            .Add(520, 10).Bomb(9)
            .Add(Ring(520, 10, 250, 215, 12, .35), Order.Thirds)
            .Add(830, -170)),
        new("Bear track", s => s
            .Twin(Slide(-670, 130, 4, 15, -40, 20)).Twin(Slide(-240, 295, 4, 8, -35, 10))
            .Add(Arc(0, -300, 420, 150, 180, 0, 11, .4), Order.Thirds)
            .Add(Row(0, -290, 4, 150), Order.EndsOnTop)),
        new("Mine shaft", s => s
            .Add(Row(0, 290, 7, 190), Order.SecondOnTop).Bomb(9, 4)
            .Twin(Column(-570, 190, 5, 80))
            .Add(Zigzag(0, 190, 0, -200, 6, 17.5)).Bomb(9, 0)
            .Twin(Line(-370, 40, -200, -210, 4))),
        new("Amphora", s => s
            .Add(Bricks(0, 290, 185, 73, 3, 2, 3, 4, 5, 4, 3, 2))
            .Twin(Curve(5, .4, (-400, 280), (-590, 170), (-560, -30)), Order.Forward)),
        new("Rock slide", s => s
            .Add(Line(-800, 270, 300, -260, 12).Tilted(-15, 10, -25, 20, 5, -10), Order.Thirds)
            .Add(Line(-420, 290, 620, -210, 11).Tilted(15, -20, 10, -5, 25, -15), Order.Thirds).Bomb(9, 4)
            .Add(Slide(680, 200, 4, 40, -50, -10, 10))),
        new("Crystal cave", s => s
            .Twin(Slide(-820, 230, 4, 25, -75, 10)).RedIce(3)
            .Twin(Slide(-560, 270, 5, 25, -75, 10)).BlackIce(2)
            .Twin(Slide(-250, 210, 4, 15, -75, 5)).ColourIce(3)
            .Add(Column(0, 290, 5, 75))),
        new("Lizard", s => s
            .Add(Curve(16, .5, (-820, 150), (-520, 250), (-220, 20), (150, -60), (430, 110), (800, 60)), Order.Thirds)
            .Add(Slide(-400, -100, 3, -35, -70, -15)).Add(Slide(-60, 200, 3, 30, 35, -15))
            .Add(Slide(270, -150, 3, 35, -45, 15)).Add(Slide(560, 250, 2, 60, 25, -15))),
        new("Ice grotto", s => s
            .Add(Arc(0, 60, 830, 230, 180, 0, 13, .4), Order.Thirds)
            .Twin(Column(-620, 40, 4, 70)).Ice(3)
            .Twin(Column(-410, 90, 3, 70)).ColourIce(2)
            .Twin(Column(-200, 120, 4, 70))
            .Add(Column(0, 130, 4, 75)).Ice(3)),
        new("Camel", s => s
            .Add(Arc(-430, -60, 230, 220, 180, 0, 7, .4), Order.Thirds)
            .Add(Arc(80, -60, 230, 220, 180, 0, 7, .4), Order.Thirds)
            .Add(Curve(5, .5, (400, -60), (580, 20), (640, 200)), Order.Forward).Add(Line(690, 290, 840, 270, 2))
            .Add(Column(-600, -180, 2, 70)).Add(Column(-270, -180, 2, 70)).Add(Column(-60, -180, 2, 70)).Add(Column(270, -180, 2, 70))),
        new("Lifts", s => s
            .Add(Row(0, 290, 9, 160), Order.SecondOnTop)
            .Twin(Column(-690, 190, 5, 85)).Seesaw(4)
            .Twin(Column(-345, 190, 3, 85)).Up(2)
            .Add(Column(0, 190, 6, 75)).Down(5)),
        new("Powder barrels", s => s
            .Twin(Bricks(-600, 210, 185, 85, 2, 3, 2, 3)).Plus(2, 1)
            .Add(Bricks(0, 280, 185, 85, 2, 3, 2, 3)).Bomb(9, 1)
            .Add(Column(0, -100, 2, 80))),
        new("Eagle", s => s
            .Twin(Row(-500, 220, 6, 135), Order.Forward)
            .Twin(Line(-830, 120, -830, 40, 2)).Twin(Line(-620, 110, -620, -60, 3)).Twin(Line(-410, 90, -410, -110, 3))
            .Twin(-200, 60)
            .Add(Column(0, 270, 6, 90))),
        new("Caravan", s => s
            .Twin(Arc(-690, 40, 170, 190, 180, 0, 5, .4), Order.Thirds).SuitCard(4)
            .Twin(Arc(-235, 40, 170, 190, 180, 0, 5, .4), Order.Thirds)
            .Add(Wave(-800, 800, -180, 35, 2, 12, .3), Order.Thirds)),
        new("Ore carts", s => s
            .Twin(Row(-630, -60, 2, 185)).LoneBomb(9, 0, mirrored: true).Twin(Column(-630, 120, 2, 80)).Up(1)
            .Twin(Slide(-860, 200, 3, 25, -75, 15)).Twin(Slide(-400, 200, 3, -25, -75, -15))
            .Add(Row(0, 20, 2, 185)).Add(Column(0, 200, 3, 80))
            .Add(Slide(-225, 270, 3, 25, -75, 15)).Add(Slide(225, 270, 3, -25, -75, -15))),
        new("Rope bridge", s => s
            .Twin(Column(-870, 240, 4, 85))
            .Add(Garland(-690, 80, 690, 80, 170, 13, .4), Order.Thirds)
            .Add(Garland(-690, 290, 690, 290, 170, 10, .4), Order.SecondOnTop)),
        new("Sundial", s => s
            .Add(0, -60).Sun()
            .Add(Arc(0, -230, 720, 460, 180, 0, 15, .5), Order.Thirds)
            .Add(Line(0, 90, -290, -160, 4, 0), Order.Backward)
            .Add(Column(290, 20, 3, 85)).Moon(0)
            .Add(Row(0, -260, 3, 185))),
        new("Scorpion", s => s
            .Add(Curve(11, .5, (-690, 20), (-720, 210), (-480, 290), (-260, 180), (-160, 0)), Order.Backward).Bomb(9, 3)
            .Add(Row(60, -40, 5, 130), Order.SecondOnTop)
            .Add(Slide(430, 130, 4, 80, 40, -10)).Add(Slide(430, -120, 4, 80, -35, 10))
            .Add(Slide(-60, -240, 2, 30, -20)).Add(Slide(190, -230, 2, 30, -25))),
        new("Three obelisks", s => s
            .Twin(Column(-600, 290, 5, 80)).Twin(Row(-600, -120, 3, 150), Order.EndsOnTop)
            .Add(Column(0, 290, 6, 80)).Add(Row(0, -200, 4, 150), Order.EndsOnTop)
            .Twin(Column(-300, -60, 2, 90)).Add(0, -60)),
        new("Geode", s => s
            .Add(0, 0).Bomb(9)
            .Add(Ring(0, 0, 270, 175, 8, 0), Order.Thirds).ColourIce(3, 6)
            .Add(Ring(0, 0, 590, 290, 18, .3), Order.Thirds).RedIce(13).BlackIce(16)),
        new("Tents", s => s
            .Twin(Slide(-860, -130, 3, 55, 90, -20)).Twin(Slide(-470, -130, 3, -55, 90, 20))
            .Twin(Slide(-270, -50, 3, 55, 90, -20)).Add(Column(0, 240, 4, 90))
            .Add(Row(0, -230, 5, 185))),
        new("Snow peaks", s => s
            .Twin(Bricks(-558, 250, 186, 90, 1, 2, 3)).Ice(0)
            .Add(Bricks(0, 250, 186, 90, 1, 2, 3)).Ice(0)
            .Add(Row(0, -20, 10, 186))
            .Twin(Column(-744, -110, 1, 80)).Twin(Column(-279, -110, 1, 80))),
        new("Shadow of the gate", s => s
            .Add(Arc(0, -160, 700, 430, 180, 0, 17, .5), Order.Thirds).Bomb(9, 2)
            .Twin(Column(-300, 40, 4, 80)).Heavens(0)
            .Add(Column(0, 110, 4, 80))),
        new("The Rock Gate", s => s
            .Twin(Bricks(-740, 290, 185, 70, 2, 3, 2, 3, 2)).LoneBomb(9, 3)
            .Add(Row(0, 290, 4, 185), Order.EndsOnTop).Plus(2, 1)
            .Twin(Column(-370, 210, 4, 75)).ColourIce(3)
            .Add(Column(0, 200, 6, 78)).Ice(5)),
    ];
}
