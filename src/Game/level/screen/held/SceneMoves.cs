// Orders that move the object of a card's standing order. The object is borrowed: when such an order ends, it lets go and leaves the
// card whole.

public partial class ShowFieldMoveView
{
    public Node? shadow_tr;
    /// <summary>
    /// Filled while the order runs and emptied when it ends, so that a later run cannot darken the
    /// sprites of an earlier card.
    /// </summary>
    public readonly List<Sprite> sr_base = []; // everything that darkens with the card

    public override void OnClearView()
    {
        tr = shadow_tr = null;
        sr_base.Clear();
    }
}

public partial class ShowDeckMoveView
{
    public Node? shadow_tr;

    /// <summary>
    /// Lets go of both nodes and leaves the shadow as it is, without switching it off.
    /// </summary>
    public override void OnClearView() => tr = shadow_tr = null;
}

public partial class MoveHandView
{
    public Node? shadow_tr;

    /// <summary>
    /// The card stays where the move has brought it; only its flying shadow is switched off.
    /// </summary>
    public override void OnClearView() => Borrowed.Return(ref tr, ref shadow_tr);
}

public partial class MoveHandUndoView
{
    public Node? shadow_tr;

    public override void OnClearView() => Borrowed.Return(ref tr, ref shadow_tr);
}

public partial class MoveDeckHandView
{
    public Node? shadow_tr;
    public readonly List<Sprite> sprite_arr = [];

    public override void OnClearView()
    {
        // the draw may be taken back while the card is turning
        if (tr is not null) tr.LocalScale = Vector3.One;
        // The list holds what was darkened for the turn; without this a draw that is cut short
        // would leave the card dark.
        Borrowed.Brighten(sprite_arr);
        // Comes last because it sets tr to null, and the scale above is reset through tr.
        Borrowed.Return(ref tr, ref shadow_tr);
    }
}

public partial class MoveDeckHandUndoView
{
    public override void OnClearView() => tr = null;
}

public partial class MoveCardView
{
    public override void OnClearView() => tr = null;
}

public partial class MoveHandDeckUpDown
{
    public override void OnClearView() => tr = null;
}

public partial class ExtraAddMoveCardView
{
    public Node? shadow_tr;

    public override void OnClearView() => Borrowed.Return(ref tr, ref shadow_tr);
}

public partial class WildCardMoveView
{
    public Node? shadow_tr;

    public override void OnClearView() => Borrowed.Return(ref tr, ref shadow_tr);
}

public partial class EmptyMoveView
{
    public Node? shade_tr;
    public Sprite? sr_shade;

    public override void OnClearView()
    {
        // However far the shake has got, the card goes back to the place and angle it had at the
        // start.
        Borrowed.Place(ref tr, init_x, init_y, init_angle);
        (shade_tr, sr_shade) = (null, null);
    }
}

public partial class UndoCardEmptyMove
{
    /// <summary>
    /// The same return to the starting place as in EmptyMoveView; there is no shade to let go.
    /// </summary>
    public override void OnClearView() => Borrowed.Place(ref tr, init_x, init_y, init_angle);
}

public partial class MoveDestroyCardBack
{
    public readonly List<Sprite> sprite_arr = [];

    /// <summary>
    /// The card's object outlives this order, so its size and alpha are made whole for whoever
    /// shows it next.
    /// </summary>
    public override void OnClearView() => Borrowed.Heal(ref tr, sprite_arr);
}

public partial class MoveDestroyCardFromDeck
{
    public readonly List<Sprite> sprite_arr = [];

    public override void OnClearView() => Borrowed.Heal(ref tr, sprite_arr);
}

public partial class MoveDestroyCardToHandView
{
    public readonly List<Sprite> sprite_arr = [];

    public override void OnClearView() => Borrowed.Heal(ref tr, sprite_arr);
}

public partial class SetCardAlphaView
{
    public override void OnClearView() => tr = null;
}

/// <summary>The falling card is the order's own by now.</summary>
public partial class CardFallView
{
    public readonly List<MoveView> mod_arr = [];

    public override void OnClearView()
    {
        base.OnClearView();
        // Only the list is emptied; the modifiers in it are not cleared from here.
        mod_arr.Clear();
    }
}

public partial class BotCardTapView
{
    public Sprite? sr;

    public override void OnClearView()
    {
        base.OnClearView();
        sr = null;
    }
}

/// <summary>How a borrowed object goes back to its card.</summary>
static class Borrowed
{
    /// <summary>
    /// Both come by ref, so the order's own fields turn null and a second call does nothing. The
    /// shadow is switched off, not destroyed, because it stays with the card.
    /// </summary>
    public static void Return(ref Node? card, ref Node? shadow)
    {
        if (shadow is not null) shadow.Active = false;
        card = shadow = null;
    }

    /// <summary>
    /// Sets the full local position and rotation: x 3, y -2 and angle 15 give position (3, -2, 0)
    /// and angles (0, 0, 15). A missing card is passed over.
    /// </summary>
    public static void Place(ref Node? card, float x, float y, float angle)
    {
        if (card is not null)
        {
            card.LocalPosition = new(x, y, 0f);
            card.LocalAngles = new(0f, 0f, angle);
        }
        card = null;
    }

    /// <summary>Takes off the dark that cards turn in.</summary>
    public static void Brighten(List<Sprite> sprites)
    {
        // White is the neutral tint: the picture shows in its own colours.
        foreach (var sprite in sprites) sprite.Color = Color.White;
        sprites.Clear();
    }

    /// <summary>
    /// Undoes shrinking and fading wherever they stopped. The sprites are healed even when the card
    /// reference is already null, and the list is emptied so that the order keeps no hold on them.
    /// </summary>
    public static void Heal(ref Node? card, List<Sprite> sprites)
    {
        if (card is not null) card.LocalScale = Vector3.One;
        foreach (var sprite in sprites) sprite.Alpha = 1f;
        sprites.Clear();
        card = null;
    }
}
