using static Mirelune.Workshop.Levels.Motifs;
using static Mirelune.Workshop.Levels.Strokes;

namespace Mirelune.Workshop.Levels;

/// <summary>Location 8: the sky over the town. Everything learned comes together.</summary>
public static class Balcony
{
    public static readonly Picture[] All =
    [
        new("Balustrade", s => s
            .Add(Line(-800, 290, 800, 290, 11), Order.SecondOnTop)
            .Twin(Column(-800, 170, 3, 75)).Twin(Column(-400, 170, 3, 75)).Add(Column(0, 170, 3, 75))
            .Add(Line(-790, -190, 790, -190, 12), Order.Thirds)),
        new("North star", s => s
            .Twin(Slide(-230, 170, 3, 45, -40, -45)).Twin(Slide(-230, -170, 3, 45, 40, 45))
            .Twin(Line(-170, 0, -830, 0, 7, 0), Order.Forward)
            .Add(Column(0, 90, 3, -95)).Add(Column(0, -90, 3, 95))
            .Add(0, 0)),
        new("Cold dawn", s => s
            .Add(0, -20).Sun()
            .Add(Arc(0, -190, 340, 320, 180, 0, 9, .6), Order.Thirds).Ice(7)
            .Twin(Line(-440, 90, -820, 240, 5, 20), Order.Forward).Ice(4)
            .Add(Line(-790, -200, 790, -200, 12), Order.Thirds).Moon(3)),
        new("Great Bear", s => s
            .Add(Slide(-850, 190, 4, 15, -30, -10, 5)).Add(Slide(-600, 250, 4, 15, -30, -10, 5)).Add(Slide(-370, 140, 4, 15, -30, -10, 5))
            .Add(Slide(-130, 30, 4, 15, -30, -10, 5)).Add(Slide(-60, -230, 4, 15, 10, -10, 5)).Add(Slide(380, -220, 4, 15, 10, -10, 5))
            .Add(Slide(470, 60, 4, 15, -30, -10, 5)).Add(780, 240)),
        new("Comet", s => s
            .Add(Ring(520, 130, 200, 160, 9, .4), Order.Thirds)
            .Add(520, 130).Bomb(9)
            .Add(Curve(8, .6, (260, 240), (-200, 270), (-820, 190)), Order.Forward).Up(6)
            .Add(Curve(7, .6, (230, 60), (-200, 30), (-760, -60)), Order.Forward)
            .Add(Curve(7, .6, (320, -90), (-60, -200), (-560, -270)), Order.Forward).Down(5)),
        new("Telescope", s => s
            .Add(Line(-780, -40, -340, 90, 5, 15), Order.Thirds)
            .Add(Line(-280, 50, 180, 190, 5, 15), Order.Thirds).Add(Line(-240, 170, 140, 290, 4, 15), Order.Forward)
            .Add(Line(250, 130, 760, 290, 5, 15), Order.Thirds).Add(Line(310, 0, 830, 150, 5, 15), Order.Thirds)
            .Add(Slide(-90, -90, 3, -60, -75, -20)).Add(Slide(60, -90, 4, 50, -60, 20))),
        new("Night owl", s => s
            .Twin(-380, 40).Heavens()
            .Twin(Ring(-380, 0, 300, 260, 11, .35), Order.Thirds)
            .Twin(-380, -20).Stage()
            .Add(Column(0, 20, 3, 85))),
        new("Saturn", s => s
            .Add(Ring(0, 60, 270, 200, 11, .35), Order.Thirds)
            .Add(Curve(17, .5, (-840, 200), (-560, -60), (0, -190), (560, -60), (840, 200)), Order.Thirds)),
        new("Frozen gate", s => s
            .Twin(Bricks(-560, 290, 185, 80, 2, 2, 2, 2, 2)).Ice(8)
            .Add(Row(0, 280, 4, 150), Order.EndsOnTop)
            .Add(Row(0, 180, 3, 185)).Lock(1, 1)
            .Twin(Column(-190, 60, 2, 80)).Ice(1)),
        new("Hourglass of stars", s => s
            .Add(Bricks(0, 290, 185, 140, 5, 3, 1, 3, 5))
            .Twin(Column(-720, 190, 5, 80)).Stage(4)),
        new("Meteor shower", s => s
            .Add(Slide(-860, 110, 5, 45, -70, -15)).Surprise(1)
            .Add(Slide(-560, 260, 5, 45, -70, -15))
            .Add(Slide(-230, 150, 5, 45, -70, -15)).Bomb(9, 2)
            .Add(Slide(80, 280, 5, 45, -70, -15)).Surprise(2).Plus(2, 2)
            .Add(Slide(390, 130, 5, 45, -70, -15))
            .Add(Slide(680, 270, 4, 45, -70, -15))),
        new("Orrery", s => s
            .Add(Ring(0, 0, 800, 290, 20, .2), Order.Thirds)
            .Add(Ring(0, 0, 380, 90, 9, .2), Order.Thirds)),
        new("Northern lights", s => s
            .Add(Column(-820, 140, 4, 75)).ColourIce(3).Add(Column(-615, 230, 4, 75)).Add(Column(-410, 280, 4, 75)).Curtain(3)
            .Add(Column(-205, 230, 4, 75)).RedIce(3).Add(Column(0, 140, 4, 75)).Add(Column(205, 60, 4, 75)).BlackIce(3)
            .Add(Column(410, 20, 4, 75)).Curtain(3).Add(Column(615, 60, 4, 75)).Add(Column(820, 140, 4, 75)).ColourIce(3)),
        new("The Swan", s => s
            .Add(Line(-830, -250, 640, 250, 14, 20), Order.Thirds)
            .Add(Curve(6, .6, (-140, 70), (-330, 200), (-560, 280)), Order.Forward)
            .Add(Curve(6, .6, (120, -80), (330, -190), (560, -260)), Order.Forward)
            .Add(Slide(780, 290, 2, 40, -60))),
        new("Planet dance", s => s
            .Twin(Row(-700, 170, 3, 110), Order.MiddleOnTop).Seesaw(2).Twin(Row(-640, -190, 3, 110), Order.MiddleOnTop)
            .Twin(Row(-260, 270, 3, 110), Order.MiddleOnTop).Twin(Row(-220, -280, 3, 110), Order.MiddleOnTop).SuitCard(0)
            .Add(Column(0, 90, 3, 80))),
        new("Lyre", s => s
            .Twin(Curve(8, .5, (-160, -280), (-440, -200), (-480, 60), (-620, 280)), Order.Forward)
            .Add(Row(0, 230, 6, 150), Order.EndsOnTop)
            .Twin(Column(-190, 130, 4, 75)).Add(Column(0, 130, 4, 75))),
        new("The last lantern", s => s
            .Add(Arc(0, 170, 230, 130, 180, 0, 7, .5), Order.Thirds)
            .Add(Row(0, 60, 5, 150), Order.EndsOnTop)
            .Twin(-95, -90).Heavens().Add(Column(0, -70, 2, 70))
            .Twin(Column(-330, -40, 3, 75)).Add(Row(0, -290, 3, 185))
            .Twin(Slide(-820, 190, 4, 30, -85, 5)).Lock(1, 3)),
        new("Dragon", s => s
            .Add(Curve(19, .5, (-830, -120), (-620, 190), (-360, -130), (-60, 180), (200, -120), (500, 165), (800, 60)), Order.Thirds)
            .Add(Curve(5, .5, (-175, 290), (60, 270), (320, 270)), Order.SecondOnTop)
            .Add(Slide(830, 290, 3, 0, -40, -10, 10))
            .Add(Row(-560, -215, 2, 185))),
        new("Balloon over the clouds", s => s
            .Add(Row(0, 110, 3, 150), Order.MiddleOnTop).Bomb(9, 0)
            .Add(Ring(0, 110, 400, 180, 14, .35), Order.Thirds)
            .Add(Row(0, -270, 3, 110), Order.MiddleOnTop)
            .Twin(Row(-700, -230, 4, 130), Order.MiddleOnTop).Ice(2)),
        new("Key to the sky", s => s
            .Add(Ring(-560, 0, 300, 280, 13, .35), Order.Thirds)
            .Add(Line(-210, 40, 840, 40, 9), Order.Thirds)
            .Add(Column(500, -80, 3, 85)).Lock(1, 2).Add(Column(800, -80, 3, 85)).Lock(1, 2)),
        new("Magic lantern", s => s
            .Add(Bricks(-680, 170, 185, 90, 2, 3, 2, 3)).Surprise(3)
            .Add(Line(-290, 90, 800, 280, 8, 10), Order.Thirds).Surprise(1).Plus(2, 1)
            .Add(Line(-290, -90, 800, -280, 8, -10), Order.Thirds)
            .Add(Column(420, 60, 3, 90)).Curtain(2).Add(Column(740, 90, 4, 90)).Curtain(3)),
        new("Galaxy", s => s
            .Add(Curve(11, .5, (300, -60), (330, 210), (0, 300), (-480, 290), (-830, 60)), Order.Thirds)
            .Add(Curve(11, .5, (-300, 60), (-330, -210), (0, -300), (480, -290), (830, -60)), Order.Thirds)
            .Add(Spark(0, 0, 90, 45, -45, 0))),
        new("Tides of the moon", s => s
            .Add(Row(0, 270, 5, 120), Order.EndsOnTop).Moon(0)
            .Add(Wave(-840, 840, 10, 90, 1, 13, .6), Order.Thirds).Up(9).Sun(1)
            .Add(Wave(-780, 780, -180, 90, 1, 12, .6), Order.Thirds).Down(9)
            .Twin(Column(-620, 290, 1, 50))),
        new("The Cat", s => s
            .Add(Ring(0, -60, 380, 220, 14, .3), Order.Thirds)
            .Twin(new Spot(-400, 220, 30), new Spot(-260, 280, -15))
            .Twin(-135, -20).Heavens().Add(Column(0, -80, 2, 70))
            .Twin(Line(-600, 0, -850, 60, 3, -10), Order.Forward).Twin(Line(-600, -190, -850, -250, 3, 10), Order.Forward)),
        new("Lock of the sky", s => s
            .Add(Column(0, 40, 2, 80)).Bomb(9, 0)
            .Add(Ring(0, 0, 300, 260, 13, .35), Order.Thirds).Lock(1, 12)
            .Twin(Column(-560, 220, 5, 80)).Twin(Column(-780, 140, 4, 80))),
        new("The Twins", s => s
            .Twin(Petals(-430, 210, 90, 3)).Twin(Column(-430, 60, 5, 80))
            .Twin(Line(-570, 60, -780, -180, 4, -15), Order.Forward)
            .Add(Row(0, 0, 5, 140), Order.MiddleOnTop)),
        new("Nebula", s => s
            .Add(Seeds(0, 0, 800, 290, 29, 35).In(Order.Thirds).Nudged((10, 10, -20), (23, 10, 0), (24, 25, 0), (25, -15, 0), (28, -25, 0)))
            .Surprise(2, 8).ColourIce(27).Plus(2, 8)),
        new("The Scales", s => s
            .Add(Column(0, 290, 7, 90))
            .Twin(Line(-150, 260, -620, 190, 5, 10), Order.Thirds)
            .Twin(Column(-640, 90, 2, 85))
            .Twin(Arc(-620, -60, 220, 110, 180, 360, 5, .5), Order.EndsOnTop)),
        new("Zodiac wheel", s => s
            .Add(Ring(0, 10, 770, 290, 12)).Sun(2).Moon(9)
            .Add(Ring(10, -18, 735, 255, 12).Tilted(5)).Surprise(0, 6).Plus(2, 6)
            .Add(Ring(20, -45, 700, 220, 12)).Ice(0, 6).Up(3).Down(9).ColourIce(1, 11)),
        new("Infinity", s => s
            .Add(Trace(t => { var u = t * 2 * Math.PI; var k = 1 + Math.Sin(u) * Math.Sin(u); return (840 * Math.Cos(u) / k, 640 * Math.Sin(u) * Math.Cos(u) / k); }, 28, .4, closed: true), Order.Thirds)),
        new("The world at night", s => s
            .Add(Ring(0, 0, 470, 280, 17, .35), Order.Thirds).ColourIce(13, 16)
            .Add(Column(0, 110, 4, 75)).Lock(1, 3)
            .Twin(Slide(-790, 240, 4, 20, -35, -10, 5)).Surprise(0).Plus(2, 0).Up(3)
            .Twin(Slide(-790, -150, 4, 20, -35, 10, -5)).Ice(3)
            .Twin(-190, 0)),
    ];
}
