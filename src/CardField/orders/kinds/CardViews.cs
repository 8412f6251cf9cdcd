// Standing orders: one for each card, its cover and its modifier. They stay until the card goes.

public class CardView : BaseCardView;

/// <summary>The sun and the moon go together.</summary>
public abstract class PairCardView : BaseCardView;

public class CardSunView : PairCardView;

public class CardMoonView : PairCardView;

public class WildCardView : BaseCardView;

public class JackpotCardView : BaseCardView;

public class PlusCardView : BaseCardView
{
    public int cardcount; // the cards it adds
}

/// <summary>The cover over a card that lies face down.</summary>
public class CardSurpriceChanger : MoveView
{
    public float init_x, init_y, init_angle;
    public SuitType init_suit;
    public CardType init_card;
    public StartCardPlace init_place;
    public BaseCardView? card_view; // what it covers; found by the screen
    public MoveView? mod_view;

    /// <summary>Whether it still covers the view: an order that has left its table may belong to another card by now.</summary>
    public bool IsCovered([NotNullWhen(true)] MoveView? view) => view is { active: true } && view.card_id == card_id;

    public override void OnRemove()
    {
        base.OnRemove();
        // what it covered stays, and shows itself again
        (card_view, mod_view) = (null, null);
    }
}

/// <summary>What all modifier badges have in common. A badge that only shows a picture uses this class itself.</summary>
public class CardModifierView : MoveView
{
    public CardModifier mod_type;
    public float init_x, init_y, init_angle;
}

public class CardIceModifierView : CardModifierView;

public class CardCoinsModifierView : CardModifierView;

public class CardChipsModifierView : CardModifierView;

public class CardCupsModifierView : CardModifierView;

public class CardWandsModifierView : CardModifierView;

public class CardSwordsModifierView : CardModifierView;

public class CardPentaclesModifierView : CardModifierView;

public class CardUpDownModifierView : CardModifierView;

public class CardColorIceModifierView : CardModifierView;

public class CardBombModifierView : CardModifierView;

public class CardCurtainModifierView : CardModifierView;

/// <summary>Two chains, each held by two locks; a lock opens to its suit.</summary>
public class CardSuitIceModifierView : CardModifierView
{
    public SuitType suit, suit_1, suit_2, suit_3;

    public bool IsChain1Enabled() => suit != SuitType.disabled || suit_1 != SuitType.disabled;

    public bool IsChain2Enabled() => suit_2 != SuitType.disabled || suit_3 != SuitType.disabled;
}
