/// <summary>The cards on the table, and how parts of a reading come and go.</summary>
public abstract partial class SeanceWindow
{
    protected const float Quick = .2f; // seconds
    const float SpreadsAfter = 1f, Lifts = 1.15f, Shines = .6f; // seconds; the light behind a card

    /// <summary>The card that was laid, once it has come to its place.</summary>
    protected Node? Card { get; private set; }

    public abstract void SetFlyCard(Rectangle rec_card);

    /// <summary>The deck is there, then it opens to a fan.</summary>
    protected void SpreadCards()
    {
        Play(WwiseName.ui_salon_entrance);
        Fade("SafeAria/Center/Phase3/Center", true, .1f);
        After(SpreadsAfter, () =>
        {
            Part<Animator>("SafeAria/Center/Phase3/Center").SetTrigger("Start");
            for (var i = 1; i <= 3; i++) Play(WwiseName.salon_tarot_card_spread, i * .2f);
        });
    }

    /// <summary>One card leaves the fan and grows on its way to the place where it is read.</summary>
    /// <param name="number">From 1.</param>
    protected Rectangle LiftCard(int number)
    {
        var card = Part($"SafeAria/Center/Phase3/Center/Cards{number:00}/Card (1)");
        var flying = Part<Group>("SafeAria/Center/Phase3/FlyCard");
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

    /// <summary>Shows or hides a part of the window; while it goes it is out of reach.</summary>
    protected void Fade(string path, bool show, float tm_move, float tm_wait = 0f) => Fade(Part(path).GetOrAdd<Group>(), show ? 1f : 0f, tm_move, tm_wait);

    protected static void Fade(Group part, float alpha, float tm_move, float tm_wait = 0f)
    {
        var show = alpha > 0f;
        part.Interactable = part.TakesTouches = show;
        if (show && !part.Node.Active) (part.Alpha, part.Node.Active) = (0f, true);
        tweenMgr.CGAlpha(part, part.Alpha, alpha, tm_move, checkobj: true).SetDelay(tm_wait).OnComplete(part.Node, () => part.Node.Active = show);
    }

    /// <summary>A line that asks for a tap: it comes, then it breathes between two strengths.</summary>
    protected static void Breathe(Group hint, float from, float to)
    {
        (hint.Node.Active, hint.TakesTouches) = (true, false);
        tweenMgr.CGAlpha(hint, hint.Alpha, from, 1f, checkobj: true).SetEase(Easing.Ease.EaseInSine).OnComplete(hint.Node, () =>
            tweenMgr.CGAlpha(hint, from, to, 2f, checkobj: true).SetEase(Easing.Ease.EaseInOutSine).SetLoop(LoopType.PingPong, -1));
    }
}
