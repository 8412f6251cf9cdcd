/*
 * Defines the teaching levels, each as a Lesson with a starting hand card, a drawing lambda and
 * the tips to show. The lambda is only stored here and runs when a caller invokes Draw with a
 * sketch. Inside it, Call gives one card of the latest group a label, a rank and a suit, and a Tip
 * refers to that card by the same label, so the two strings must match exactly. A Tip may instead
 * name a bar button, or nothing at all. Ranks and suits are written bare through the static
 * imports, and calls such as Ice or Plus in a lambda are sketch methods, not the fields of that
 * name.
 */
using static Mirelune.Workshop.Levels.Motifs;
using static Mirelune.Workshop.Levels.Order;
using static Mirelune.Workshop.Levels.Strokes;
using static CardType;
using static SuitType;

namespace Mirelune.Workshop.Levels;

/// <summary>
/// The levels that teach. Their cards keep to the upper half of the field: the balloon stands below.
/// In every lesson the first steps are laid out card by card, the rest is a small level of its own.
/// </summary>
public static class Lessons
{
    /// <summary>
    /// The hand 7 is followed by 8, 9 and 10 in tip order, each one rank higher. Their positions 9,
    /// 10 and 8 lie side by side in the garland of 13, so a shorter garland would need new
    /// positions. The fourth tip has no label and points at no card.
    /// </summary>
    public static readonly Lesson Play = new("First page", c_7, clubs, s => s
            .Add(Garland(-780, 290, 780, 290, 130, 13, .5), FirstOnTop)
            .Call("one", 9, c_8, heart).Call("two", 10, c_9, spades).Call("three", 8, c_10, heart),
        new Tip("tips003", "one"),
        new Tip("tip_l1_2", "two"),
        new Tip("tip_l1_3", "three"),
        new Tip("tip_l1_4"))
    { Prepared = true };

    /// <summary>
    /// The path needs the stock: no named card is next to the hand 5. The queen in Stock leads to
    /// the king, the king to the ace and the ace to the two, so ranks wrap around at the king.
    /// "stock1" has no Call behind it; it goes with the single Stock entry. Changing any of these
    /// ranks breaks the chain.
    /// </summary>
    public static readonly Lesson Draw = new("Two candles", c_5, diamonds, s => s
            .Twin(Bricks(-480, 290, 185, 110, 1, 2, 3)).Call("ace", 4, c_a, spades).Call("two", 5, c_2, diamonds)
            .Add(Column(0, 290, 4, 100)).Call("king", 3, c_k, heart),
        new Tip("tips004", "stock1"),
        new Tip("tip_l2_3", "king"),
        new Tip("tip_l2_2", "ace"))
    { Prepared = true, Stock = [(c_q, clubs)] };

    /// <summary>
    /// The 8 lies one rank under the hand 9. It is a group of its own, which is why its position is
    /// 0 and why Call must follow that Add directly. The second tip names the Undo button instead
    /// of a card.
    /// </summary>
    public static readonly Lesson CoverAndUndo = new("Bookmark", c_9, spades, s => s
            .Add(Bricks(0, 290, 200, 85, 3, 4, 5)).Twin(Column(-700, 250, 4, 85))
            .Add(0, 30).Call("top", 0, c_8, diamonds),
        new Tip("tip_l3_1", "top"),
        new Tip("tip_l3_2") { Button = BarButton.Undo },
        new Tip("tip_l3_3"))
    { Prepared = true };

    /// <summary>
    /// Coins(3) and Call use the same position, the last of the column of four, so the card the tip
    /// points at is also the one with the coin. The queen follows the hand jack.
    /// </summary>
    public static readonly Lesson Coins = new("Coin tray", c_j, heart, s => s
            .Twin(Petals(-560, 150, 110, 7), Thirds).Coins(3, 5)
            .Add(Row(0, 290, 3, 150), MiddleOnTop).Add(Column(0, 190, 4, 75)).Coins(3).Call("coin", 3, c_q, spades),
        new Tip("tip_coins_1", "coin"));

    /// <summary>
    /// The named cards 7, 9 and jack are all more than one rank from the hand 3 and from each
    /// other, so none of them offers an ordinary step. That leaves the Wild button as the first tip
    /// and "key" as the second; a 2 or 4 among them would spoil the lesson.
    /// </summary>
    public static readonly Lesson WildBooster = new("The joker comes in", c_3, clubs, s => s
            .Twin(Slide(-700, 270, 4, 20, -70, -5, 5)).Call("left", 3, c_9, heart)
            .Twin(Slide(-350, 290, 4, 10, -70, -5, 5)).Call("mid", 3, c_j, spades)
            .Add(Bricks(0, 290, 185, 85, 2, 1, 2)).Add(0, 20).Call("key", 0, c_7, diamonds),
        new Tip("tip_wild_1") { Button = BarButton.Wild },
        new Tip("tip_wild_2", "key"));

    /// <summary>
    /// The labelled cards continue the hand 6 with 7, 8 and 9, which gives an unbroken run of
    /// three. The single tip points at the combo row button, so these labels serve no tip here.
    /// </summary>
    public static readonly Lesson ComboRow = new("Fairy lights", c_6, heart, s => s
            .Add(Garland(-820, 290, 820, 290, 80, 14, .5), Thirds)
            .Twin(Column(-560, 100, 2, 70)).Call("one", 1, c_7, spades)
            .Twin(Column(-190, 70, 2, 70)).Call("two", 1, c_8, heart).Add(Column(0, 180, 4, 60)).Call("three", 3, c_9, clubs),
        new Tip("tips026") { Button = BarButton.ComboRow });

    /// <summary>
    /// Both tips point at the same card, the iced 8 at position 3. It can be matched twice: the
    /// hand 7 is one rank below it and the 9 waiting in Stock is one above. Changing either rank
    /// would leave one of the two tips without a fitting card.
    /// </summary>
    public static readonly Lesson Ice = new("First frost", c_7, clubs, s => s
            .Twin(Arc(-540, 90, 260, 170, 180, 0, 6, .5), Thirds).Twin(Column(-540, 100, 2, 80))
            .Add(Column(0, 290, 4, 80)).Ice(3).Call("ice", 3, c_8, diamonds)
            .Twin(Column(-205, 200, 3, 75)),
        new Tip("tip_ice_1", "ice"),
        new Tip("tip_ice_2", "ice"))
    { Stock = [(c_9, spades)] };

    /// <summary>
    /// Badges(5, 6) reaches the last card of the seven-card fan, so it has to come before the
    /// column of two is added. The jack follows the hand 10, while the tip itself points at the
    /// combo row button.
    /// </summary>
    public static readonly Lesson Badges = new("Four signs", c_10, spades, s => s
            .Twin(Fan(-560, -260, 420, 125, 55, 5), Thirds).Badges(2, 4)
            .Add(Fan(0, -260, 480, 125, 55, 7), Thirds).Badges(5, 6).Add(Column(0, 60, 2, 70)).Call("jack", 1, c_j, heart),
        new Tip("tip_perk_1") { Button = BarButton.ComboRow });

    /// <summary>
    /// The first argument of Plus is its amount and the later ones are positions: Plus(2, 3) marks
    /// position 3 of seven bricks, Plus(2, 2) the last of three cards. The 5 that follows the hand
    /// 4 is added afterwards as its own group, so it carries no Plus.
    /// </summary>
    public static readonly Lesson Plus = new("More evening", c_4, diamonds, s => s
            .Twin(Bricks(-560, 290, 185, 85, 2, 3, 2)).Plus(2, 3)
            .Twin(Column(-205, 200, 2, 85))
            .Add(Column(0, 290, 3, 80)).Plus(2, 2).Add(0, 40).Call("five", 0, c_5, clubs),
        new Tip("tip_plus_1", "five"),
        new Tip("tip_plus_2"));

    /// <summary>
    /// The hand 7 leads to the 8, but the 10 is two ranks above that. Down(4) marks this same 10,
    /// and one step down to 9 makes it fit. Keep the starting rank and the marker in step with each
    /// other.
    /// </summary>
    public static readonly Lesson Steps = new("Lamps up, lamps down", c_7, heart, s => s
            .Twin(Column(-740, 290, 5, 70)).Up(4)
            .Twin(Column(-400, 290, 4, 70)).Call("eight", 3, c_8, clubs)
            .Add(Column(0, 290, 5, 70)).Down(4).Call("down", 4, c_10, diamonds),
        new Tip("tip_raice_1", "eight"),
        new Tip("tip_raice_2", "down"));

    /// <summary>
    /// Hand 5, suit card and king share only hearts, since 5 and king are far apart in rank. The
    /// suit card is the bridge between them, so all three suits must change together. SuitCard(4)
    /// and Call both address the last card of the column.
    /// </summary>
    public static readonly Lesson Suits = new("Flag day", c_5, heart, s => s
            .Twin(Slide(-780, 290, 5, 25, -65)).Twin(Slide(-440, 250, 4, 25, -65)).Call("king", 3, c_k, heart)
            .Add(Column(0, 290, 5, 65)).SuitCard(4).Call("suit", 4, suit, heart),
        new Tip("tip_suit_1", "suit"),
        new Tip("tip_suit_2", "king"));

    /// <summary>
    /// The 9 and the 7 both lie one rank from the hand 8. The hand is red and both named cards are
    /// black, and the tips lead to the black 9 before the card under black ice. Changing a suit
    /// here can change the colour the lesson is built on.
    /// </summary>
    public static readonly Lesson ColourIce = new("Red frost, black frost", c_8, diamonds, s => s
            .Twin(Curve(6, .5, (-180, 290), (-460, 260), (-640, 60)), Thirds)
            .Twin(Column(-330, 100, 2, 80)).Call("nine", 1, c_9, spades)
            .Add(Column(0, 290, 6, 60)).BlackIce(5).Call("ice", 5, c_7, clubs).Twin(Column(-830, 220, 2, 80)),
        new Tip("tip_bcolor_1", "nine"),
        new Tip("tip_bcolor_2", "ice"));

    /// <summary>
    /// Each Chips call belongs to the row before it, so the three rows are added one at a time
    /// instead of as one shape. Only position 3 of the last row is also labelled; its king follows
    /// the hand queen.
    /// </summary>
    public static readonly Lesson Chips = new("Lucky picnic", c_q, clubs, s => s
            .Add(Row(0, 290, 6, 230)).Chips(1).Add(Row(0, 175, 5, 230)).Chips(3).Add(Row(0, 60, 6, 230)).Chips(3).Call("chip", 3, c_k, diamonds),
        new Tip("tip_chips_1", "chip"));

    /// <summary>
    /// The sun stands at x = -110 and the moon at 110, with the 7 and the 8 at the same x values,
    /// 110 units lower. The hand 6 takes 7 and then 8, so the tips go first to the sun's side and
    /// then to the moon's. Each card is its own group, hence position 0.
    /// </summary>
    public static readonly Lesson Heavens = new("Day meets night", c_6, spades, s => s
            .Twin(Petals(-560, 150, 150, 7), Thirds)
            .Add(-110, 170).Sun().Add(110, 170).Moon()
            .Add(-110, 60).Call("seven", 0, c_7, heart).Add(110, 60).Call("eight", 0, c_8, clubs),
        new Tip("tip_pair_3", "seven"),
        new Tip("tip_pair_4", "eight"));

    /// <summary>
    /// In Bomb(9, 4) only the 4 is a position, the last of five cards; the 9 is the bomb's own
    /// number. The hand 9 leads to the 10 and then to the jack on the bomb, so the tip order is
    /// also the playing order.
    /// </summary>
    public static readonly Lesson Bombs = new("Short fuse", c_9, diamonds, s => s
            .Twin(Bricks(-580, 290, 185, 85, 2, 3, 2)).Call("ten", 5, c_10, heart)
            .Add(Column(0, 290, 5, 70)).Bomb(9, 4).Call("bomb", 4, c_j, clubs).Twin(Column(-250, 120, 2, 75)),
        new Tip("tip_bomb_1", "ten"),
        new Tip("tip_bomb_2", "bomb"));

    /// <summary>
    /// The run is 3, 4, 5, and the 5 is the card with the curtain. Curtain(5) and Call share the
    /// last position of the column of six, so a change in its length has to reach both.
    /// </summary>
    public static readonly Lesson Curtains = new("Curtain up", c_3, heart, s => s
            .Twin(Slide(-800, 290, 5, 20, -70)).Twin(Slide(-440, 290, 5, 20, -70)).Call("four", 4, c_4, spades)
            .Add(Column(0, 290, 6, 60)).Curtain(5).Call("stage", 5, c_5, diamonds),
        new Tip("tip_curtain_1", "four"),
        new Tip("tip_curtain_2", "stage"));

    /// <summary>
    /// Lock takes a suit first and the position second, and the queen named by the first tip has
    /// that same suit, hearts. Change the two together. The 10 behind the lock is one rank below
    /// the hand jack.
    /// </summary>
    public static readonly Lesson Locks = new("The first lock", c_j, spades, s => s
            .Twin(Arc(-560, 90, 210, 195, 180, 0, 6, .5), Thirds).Twin(Column(-560, 90, 2, 60)).Call("queen", 1, c_q, heart)
            .Add(Column(0, 290, 6, 60)).Lock(heart, 5).Call("lock", 5, c_10, clubs).Twin(Column(-220, 110, 2, 75)),
        new Tip("tip_bsuit_1", "queen"),
        new Tip("tip_bsuit_2", "lock"));

    /// <summary>
    /// Plus is called twice because the amounts differ: position 1 gets 2 and position 2 gets 3,
    /// the same two cards that Surprise(1, 2) marks. The first tip points at no card; the second
    /// leads from the hand 2 to the 3.
    /// </summary>
    public static readonly Lesson Surprises = new("What the tide brought", c_2, diamonds, s => s
            .Add(Wave(-840, 840, 230, 40, 2, 13, .5), Thirds).Surprise(1)
            .Add(Row(0, 130, 4, 260)).Surprise(1, 2).Plus(2, 1).Plus(3, 2)
            .Twin(-130, 20).Call("three", 0, c_3, clubs).Twin(Column(-390, 50, 2, 60)),
        new Tip("tip_surprice_1"),
        new Tip("tip_surprice_2", "three"));
}
