// Standing orders: one for each card, its cover and its modifier. They stay until the card goes.

public partial class CardView : BaseCardView;

/// <summary>The sun and the moon go together.</summary>
public abstract partial class PairCardView : BaseCardView;

public partial class CardSunView : PairCardView;

public partial class CardMoonView : PairCardView;

public partial class WildCardView : BaseCardView;

public partial class JackpotCardView : BaseCardView;

public partial class PlusCardView : BaseCardView
{
    public int cardcount; // the cards it adds
}

/// <summary>The cover over a card that lies face down.</summary>
public partial class CardSurpriceChanger : MoveView
{
    public float init_x, init_y, init_angle;
    public SuitType init_suit;
    public CardType init_card;
    public StartCardPlace init_place;
    public BaseCardView? card_view; // what it covers; found by the screen
    public MoveView? mod_view;
}

/// <summary>What all modifier badges have in common. It serves as it is for one that only lies there.</summary>
public partial class CardModifierView : MoveView
{
    public CardModifier mod_type;
    public float init_x, init_y, init_angle;
}

public partial class CardIceModifierView : CardModifierView;

public class CardCoinsModifierView : CardModifierView;

public class CardChipsModifierView : CardModifierView;

public class CardCupsModifierView : CardModifierView;

public class CardWandsModifierView : CardModifierView;

public class CardSwordsModifierView : CardModifierView;

public class CardPentaclesModifierView : CardModifierView;

public class CardUpDownModifierView : CardModifierView;

public class CardColorIceModifierView : CardModifierView;

public partial class CardBombModifierView : CardModifierView;

public partial class CardCurtainModifierView : CardModifierView;

public partial class CardSuitIceModifierView : CardModifierView
{
    public SuitType suit, suit_1, suit_2, suit_3;
}
