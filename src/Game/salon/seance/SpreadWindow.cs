/// <summary>A window in which cards are spread on a table and one is read; and how its parts come and go.</summary>
public abstract class SpreadWindow : BaseWindow
{
    protected const float Quick = .2f; // seconds
    const float Faint = .7f; // a pulsing line stays readable
    const float SpreadsAfter = 1f, Opens = 1f, FromTheMiddle = .25f, Lifts = 1.15f, Shines = .6f; // seconds; the light behind a card

    /// <summary>Holds the spread, the card that flies and what it says: "Center", "FlyCard", "Info", "TapToContinueText".</summary>
    protected abstract Node Table { get; }

    /// <summary>The card that was laid.</summary>
    protected Node? Card { get; private set; }

    protected static SalonLocation? Room => locMgr.GetCurrentLocObj<SalonLocation>();

    /// <summary>Shows the deck, which then opens into a fan, from the middle outwards.</summary>
    protected void SpreadCards()
    {
        Play(WwiseName.ui_salon_entrance);
        Fade(Table.Part<Group>("Center"), 1f, .1f);
        var cards = Table.Part("Center").Children;
        for (var i = 0; i < cards.Count; i++)
        {
            var fromMiddle = MathF.Abs(2f * i / (cards.Count - 1) - 1f);
            tweenMgr.Rotate(cards[i], default, cards[i].LocalAngles, Opens).SetDelay(SpreadsAfter + FromTheMiddle * (1f - fromMiddle))
                .SetEase(Easing.Ease.EaseInOutSine);
            cards[i].LocalAngles = default;
        }
        for (var i = 1; i <= 3; i++) Play(WwiseName.salon_tarot_card_spread, SpreadsAfter + i * .2f);
    }

    /// <summary>One card leaves the fan and grows on its way to the place where it is read.</summary>
    protected Rectangle LiftCard(int cardIndex)
    {
        var card = Table.Part($"Center/Cards{cardIndex + 1:00}/Card (1)");
        var flying = Table.Part<Group>("FlyCard");
        Card = flying.Node;
        (Card.Position, Card.Angles, flying.Alpha) = (card.Position, card.Angles, 1f);
        card.Active = false;
        if (Card.Find("CardBack") is { } face && face.Rect is { } size && card.Rect is { } before)
        {
            var small = before.Height / size.Height;
            tweenMgr.Scale(face, new(small, small, 1f), face.LocalScale, Lifts).SetEase(Easing.Ease.EaseInOutSine);
            face.LocalScale = new(small, small, 1f);
        }
        if (Card.Find("Light")?.Get<Image>() is { } light) tweenMgr.UIAlpha(light, 0f, Shines, Lifts).SetDelay(Lifts);
        Play(WwiseName.salon_tarot_card_unfold);
        return Card.MakeRect();
    }

    /// <summary>Shows or hides a part of the window; a part that is fading out takes no taps.</summary>
    protected void Fade(string path, bool show, float tmMove, float tmWait = 0f) => Fade(Part(path).GetOrAdd<Group>(), show ? 1f : 0f, tmMove, tmWait);

    protected static void Fade(Group part, float alpha, float tmMove, float tmWait = 0f)
    {
        var show = alpha > 0f;
        part.Interactable = part.TakesTouches = show;
        if (show && !part.Node.Active) (part.Alpha, part.Node.Active) = (0f, true);
        tweenMgr.CGAlpha(part, part.Alpha, alpha, tmMove, checkObj: true).SetDelay(tmWait).OnComplete(part.Node, () => part.Node.Active = show);
    }

    /// <summary>Fades in a line that asks for a tap, and lets it pulse.</summary>
    protected static void Breathe(Group hint, float faint = Faint)
    {
        (hint.Node.Active, hint.TakesTouches) = (true, false);
        tweenMgr.CGAlpha(hint, hint.Alpha, 1f, 1f, checkObj: true).SetEase(Easing.Ease.EaseInSine).OnComplete(hint.Node, () =>
            tweenMgr.CGAlpha(hint, 1f, faint, 2f, checkObj: true).SetEase(Easing.Ease.EaseInOutSine).SetLoop(LoopType.PingPong, -1));
    }

    protected static void Play(WwiseName name, float tmWait = 0f) => soundMgr.SendWwiseEvent(name, tmWait, 0f);

    protected void After(float seconds, Action action) => tweenMgr.Wait(seconds, Node, action);
}
