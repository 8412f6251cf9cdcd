/// <summary>
/// What the screen holds for an order: an object of its own, which ends with the order, or a borrowed card, which its standing order goes on
/// showing. Order players reach it through the order, as <c>order.tr</c>.
/// </summary>
sealed class HeldObject : IHeld
{
    public Node? Object, Shadow, Shade;

    /// <summary>What changes with the order: a standing one layers all sprites of its object, a move darkens or fades those of its card.</summary>
    public readonly List<Sprite> Sprites = [];

    /// <summary>Of a jackpot card: from the middle to its place.</summary>
    public BezierHelper? Way;

    public bool IsBorrowed;

    public void LetGo(BaseView order)
    {
        if (IsBorrowed)
        {
            LeaveWhole(order);
            return;
        }
        Object?.Destroy();
        Shadow?.Destroy();
        Shade?.Destroy();
    }

    // A move may be taken back while its card still turns, shakes or fades.
    void LeaveWhole(BaseView order)
    {
        Shadow?.Active = false;
        switch (order)
        {
            case MoveDeckHandView:
                Object?.LocalScale = Vector3.One;
                Motion.SetGrey(Sprites, 1f);
                break;
            case CardTurnView:
                Motion.SetGrey(Sprites, 1f);
                break;
            case MoveDestroyCardBack or MoveDestroyCardFromDeck or MoveDestroyCardToHandView:
                Object?.LocalScale = Vector3.One;
                Motion.SetAlpha(Sprites, 1f);
                break;
            case CardModUndoView fade:
                Motion.SetAlpha(Sprites, fade.to_alpha);
                break;
            case EmptyMoveView shake:
                Motion.Put(Object, new(shake.init_x, shake.init_y), shake.init_angle);
                break;
            case UndoCardEmptyMove swing:
                Motion.Put(Object, new(swing.init_x, swing.init_y), swing.init_angle);
                break;
        }
    }
}

/// <summary>Orders as the screen sees them: with what it holds for them.</summary>
public static class HeldObjects
{
    extension(BaseView order)
    {
        /// <summary>The object that the order drives; found or made by the screen.</summary>
        public Node? tr { get => (order.held as HeldObject)?.Object; set => order.Hold().Object = value; }

        /// <summary>Of a card: what it throws on the table while it is in the air.</summary>
        public Node? shadow_tr { get => (order.held as HeldObject)?.Shadow; set => order.Hold().Shadow = value; }

        /// <summary>Of a card: what darkens it.</summary>
        public Node? shade_tr { get => (order.held as HeldObject)?.Shade; set => order.Hold().Shade = value; }

        public Animator? anim => order.tr?.Get<Animator>();

        /// <summary>The sprites that change with the order. If none are named, <c>SetDepth</c> takes all of its object.</summary>
        public List<Sprite> sprites => order.Hold().Sprites;

        /// <summary>A sprite of the order's object.</summary>
        public Sprite? Layer(string path) => order.tr?.Find(path)?.Get<Sprite>();

        /// <summary>Takes a card, or a part of one, that stays when the order ends.</summary>
        public void Borrow(Node? card, Node? shadow = null)
        {
            var held = order.Hold();
            (held.Object, held.Shadow, held.IsBorrowed) = (card, shadow, true);
        }

        /// <summary>The same with its shadow, which is hidden in the end.</summary>
        public void Borrow(BaseCardView card) => order.Borrow(card.tr, card.shadow_tr);

        HeldObject Hold()
        {
            if (order.held is HeldObject known) return known;
            var held = new HeldObject();
            order.held = held;
            return held;
        }
    }

    extension(StartJackpotShowView order)
    {
        public BezierHelper? bezier { get => (order.held as HeldObject)?.Way; set => order.Hold().Way = value; }
    }

    extension(MoveView order)
    {
        /// <summary>Layers its sprites. They keep the order that the template gives them among themselves.</summary>
        public void SetDepth(int depth)
        {
            if (order.held is HeldObject held)
            {
                if (held.Sprites.Count == 0)
                    foreach (var part in (ReadOnlySpan<Node?>)[held.Object, held.Shadow, held.Shade]) part?.Collect(held.Sprites);
                foreach (var sprite in held.Sprites) sprite.Order += depth - (order.init ? order.depth : 0);
            }
            order.depth = depth;
            if (order is not CardSurpriceChanger cover) return;
            if (cover.IsCovered(cover.card_view)) cover.card_view.SetDepth(depth);
            if (cover.IsCovered(cover.mod_view)) cover.mod_view.SetDepth(depth);
        }

        public int GetDepth() => order.depth;

        public void SetAlpha(float alpha)
        {
            if (order.held is HeldObject held) Motion.SetAlpha(held.Sprites, alpha);
            order.alpha = alpha;
        }
    }
}
