/*
 * Holds the event levels as data, each a title and a lambda that chains shapes and markers on a
 * sketch. Shapes come from the static imports or, for special outlines, from a formula handed to
 * Trace, and markers count zero-based within the group just added. Rewards are part of the
 * drawing: every picture places Coins, and every one after the first also places Chips, so
 * redrawing a field must keep these calls. The array index equals the number of the card in the
 * major arcana, from 0 for "The Fool" to 21 for "The World", which makes the order part of the
 * data.
 */
using static Mirelune.Workshop.Levels.Motifs;
using static Mirelune.Workshop.Levels.Strokes;

namespace Mirelune.Workshop.Levels;

/// <summary>
/// The levels of the time-limited event: the 22 cards of the major arcana, in their order. They carry their own rewards, since the map adds none to
/// them.
/// </summary>
public static class MajorArcana
{
    /// <summary>
    /// "The Empress" turns 12 arc points into two cards each, 24 in all, so Coins(1, 23) reaches
    /// the last one; In comes before SelectMany and so orders the arc points, not the pairs. The
    /// formula in "The Magician" draws a lying figure eight: t = 0 and t = .5 both give (0, 190), t
    /// = .25 gives (430, 190). "The Emperor" winds a spiral around (-420, 60), with radii growing
    /// from 60 and 40 at t = 0 to 270 and 230 at t = 1. In "The Tower" Bomb(9, 5) marks position 5,
    /// where the third row begins after rows of 3 and 2.
    /// </summary>
    public static readonly Picture[] All =
    [
        new("The Fool", s => s
            .Add(Line(-820, -220, 60, 60, 9, 15), Order.Thirds).Coins(6, 8)
            .Add(Column(250, 290, 5, 85)).Add(Column(450, 180, 5, 85)).Coins(2)
            .Add(Slide(-400, 250, 4, -45, -45, 20, -5))
            .Add(Slide(800, 250, 4, 0, -90, -5))),
        new("The Magician", s => s
            .Add(Trace(t => (430 * Math.Sin(t * 2 * Math.PI), 190 + 90 * Math.Sin(t * 4 * Math.PI)), 13, .2, closed: true), Order.Thirds).Chips(10)
            .Twin(Column(-720, 140, 4, 80)).Coins(0)
            .Add(Line(-560, -190, 560, -190, 8), Order.SecondOnTop).Plus(2, 0)),
        new("The High Priestess", s => s
            .Twin(Column(-760, 290, 7, 88)).Ice(6).Twin(Column(-560, 290, 3, 88))
            .Add(Arc(0, 210, 300, 190, 190, 350, 9, .5), Order.Thirds).Coins(7)
            .Add(Column(0, -60, 3, 80)).Chips(0)),
        new("The Empress", s => s
            .Add(Arc(0, 0, 620, 290, 200, -20, 12, .4).In(Order.SecondOnTop).SelectMany(p => Slide(p.X, p.Y, 2, 0, -35, p.A, -p.A))).Coins(1, 23)
            .Add(Trace(t => Heart(t, 12, 8, -120), 8, .2, closed: true), Order.Thirds).Chips(2)),
        new("The Emperor", s => s
            .Twin(Trace(t => (-420 + (60 + 210 * t) * Math.Cos((.9 + t * 2.1) * Math.PI), 60 + (40 + 190 * t) * Math.Sin((.9 + t * 2.1) * Math.PI)), 12, .3), Order.Thirds).Coins(11)
            .Add(Column(0, 230, 5, 90)).Chips(1)),
        new("The Hierophant", s => s
            .Add(Bricks(0, 290, 185, 80, 1, 3, 5)).Sun(1)
            .Twin(Line(-640, 60, -230, -260, 6, 30), Order.Thirds).Coins(5)
            .Twin(Slide(-640, 290, 3, -40, -60)).Add(Column(0, -30, 4, 75)).Moon(0).Chips(1)),
        new("The Lovers", s => s
            .Twin(Column(-470, 120, 5, 80)).Heavens(2).Twin(Line(-620, 60, -800, -170, 4, -15)).Coins(3)
            .Add(Arc(0, 110, 360, 170, 180, 0, 9, .6), Order.Thirds).Chips(6)),
        new("The Chariot", s => s
            .Add(Row(0, 290, 6, 185)).Twin(Column(-460, 190, 3, 75)).Twin(Column(-155, 190, 3, 75)).Coins(0)
            .Twin(Petals(-560, -110, 165, 6), Order.Thirds).Up(5).Add(Row(0, -150, 3, 185)).Chips(1)),
        new("Strength", s => s
            .Add(Petals(0, 0, 250, 14), Order.Thirds).Up(12).Coins(13)
            .Add(Column(0, 60, 2, 80)).Chips(0)
            .Twin(Slide(-480, 230, 3, -50, -70, 20)).Twin(Slide(-560, -110, 3, -50, -60, -20))),
        new("The Hermit", s => s
            .Add(Bricks(-240, 290, 185, 95, 1, 2, 3, 4, 5)).Coins(4)
            .Add(Petals(560, 60, 180, 8), Order.Thirds).Down(7)
            .Add(Column(560, 60, 2, 80)).Chips(0).Add(Column(860, -60, 3, 80))),
        new("Wheel of Fortune", s => s
            .Add(Ring(0, 0, 430, 290, 18, .4), Order.Thirds).Coins(12, 15)
            .Add(Petals(0, 0, 110, 4, 45), Order.Thirds).Chips(3)
            .Twin(Slide(-780, 270, 3, 15, -60)).Twin(Slide(-780, -150, 2, 15, -60))),
        new("Justice", s => s
            .Add(Column(0, 290, 7, 92)).Twin(Line(-170, 230, -560, 230, 4), Order.Forward)
            .Twin(Arc(-620, -10, 200, 120, 180, 360, 6, .5), Order.Thirds).Coins(5)
            .Twin(Column(-620, 190, 2, 70)).Chips(1)),
        new("The Hanged Man", s => s
            .Add(Line(-700, 290, 700, 290, 12), Order.Thirds).Coins(9)
            .Twin(Column(-700, 180, 5, 80))
            .Add(Bricks(0, 170, 185, 80, 1, 2, 3)).Ice(4).Add(Row(0, -150, 3, 185)).Chips(1)),
        new("The Change", s => s
            .Add(Curve(10, .5, (-840, -220), (-500, -120), (-200, -200), (60, -100)), Order.Thirds).Coins(9)
            .Add(Petals(330, 60, 190, 6, 120), Order.Forward).Add(Petals(650, 60, 190, 6, 60), Order.Forward).Chips(5)
            .Add(Column(490, 150, 4, 85)).Ice(3)),
        new("Temperance", s => s
            .Add(Bricks(-640, 270, 185, 80, 3, 2, 1)).Add(Row(-640, 10, 2, 185)).Coins(0)
            .Add(Curve(12, .5, (-420, 260), (-60, 230), (120, -40), (420, -60)), Order.Thirds).Chips(11)
            .Add(Bricks(660, 20, 185, 80, 3, 2, 1)).Add(Row(660, -230, 2, 185)).Coins(1)),
        new("The Chain", s => s
            .Twin(Ring(-640, 0, 230, 200, 9, .35), Order.Thirds)
            .Add(Ring(0, 0, 270, 220, 10, .35), Order.Thirds).Coins(8)
            .Twin(Row(-330, 0, 2, 90)).Chips(1)),
        new("The Tower", s => s
            .Add(Bricks(0, 290, 185, 82, 3, 2, 2, 2, 2, 3, 3)).Bomb(9, 5)
            .Add(Line(-800, 290, -330, -100, 6).Tilted(-20, 20)).Coins(3)
            .Add(Line(800, 230, 400, -170, 6).Tilted(20, -20)).Chips(3)),
        new("The Star", s => s
            .Add(Column(0, 90, 3, -90)).Add(Column(0, -90, 3, 90))
            .Twin(Line(-130, 0, -560, 0, 5)).Twin(Slide(-210, 150, 2, -70, 60, 40)).Twin(Slide(-210, -150, 2, -70, -60, -40)).Coins(1)
            .Add(0, 0).Twin(Spark(-780, 190, -40, 40, 0)).Chips(0).Twin(Spark(-780, -180, -40, 40, 0))),
        new("The Moon", s => s
            .Twin(Bricks(-760, 240, 170, 85, 2, 2, 2))
            .Add(0, 130).Moon().Add(Ring(0, 130, 230, 160, 9, .35), Order.SecondOnTop).Coins(8)
            .Add(Curve(7, .4, (0, -90), (130, -170), (-120, -240), (30, -300)), Order.SecondOnTop).Chips(1)
            .Add(Column(-460, -40, 3, 80)).Add(Column(460, -40, 4, 75)).Sun(0)),
        new("The Sun", s => s
            .Add(0, 60).Sun()
            .Add(Petals(0, 60, 235, 13), Order.Thirds).Coins(11, 12)
            .Twin(Fan(-640, -330, 330, 125, 55, 5), Order.Thirds).Chips(4)
            .Add(Column(-850, 300, 2, 80)).Add(Column(850, 300, 2, 80)).Moon(0)
            .Twin(Slide(-560, 290, 2, 0, -70))),
        new("The Call", s => s
            .Add(Line(-800, 250, 120, 30, 9, -12.5), Order.Thirds).Coins(7)
            .Add(Curve(7, .5, (260, 290), (430, 100), (430, -100), (260, -290)), Order.SecondOnTop)
            .Add(Column(-560, -60, 3, 80)).Add(Column(-320, -60, 3, 80)).Add(Column(-80, -100, 3, 80)).Add(Column(760, 180, 6, 80)).Chips(1)),
        new("The World", s => s
            .Add(Ring(0, 0, 480, 290, 18, .45), Order.Thirds).Coins(13, 16)
            .Add(Column(0, 140, 4, 85)).Show(CardType.jackpot_1, 0)
            .Twin(Slide(-790, 280, 4, 15, -30, -10, 5)).Chips(1).Twin(Slide(-790, -150, 4, 15, -30, 10, -5)).Coins(1)),
    ];
}
