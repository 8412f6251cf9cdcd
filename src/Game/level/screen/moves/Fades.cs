/*
 * Fades cards and modifiers in or out; the direction comes from the alphas in the order, not from
 * the method. Each runner goes through one table per frame, and on an order's first turn collects
 * the sprites it will write to. Cards do this through TakeSprites, while modifiers gather the
 * sprites of all that lie on the card. Later frames blend alpha together with scale or place,
 * where the order has them. A finished order is removed, and the last card to reach the hand also
 * releases the hand pile.
 */
using static Motion;

/// <summary>Cards and modifiers that fade away, or come back when a move is undone.</summary>
public sealed class Fades(LevelScene scene, TableCards cards, HandPile pile) : OrderPlayer(scene)
{
    /// <summary>
    /// Only the counts of this table and the next are used here, to tell whether other cards are
    /// still on their way to the hand.
    /// </summary>
    readonly lPoolInfoView<MoveHandView> moveHandTable = scene.Table<MoveHandView>();
    readonly lPoolInfoView<MoveDeckHandView> moveDeckHandTable = scene.Table<MoveDeckHandView>();
    readonly lPoolInfoView<MoveDestroyCardBack> moveDestroyCardBackUndoTable = scene.Table<MoveDestroyCardBack>();
    readonly lPoolInfoView<MoveDestroyCardFromDeck> moveDestroyCardFromDeckUndoTable = scene.Table<MoveDestroyCardFromDeck>();
    readonly lPoolInfoView<MoveDestroyCardToHandView> moveDestroyCardToHandUndoTable = scene.Table<MoveDestroyCardToHandView>();
    readonly lPoolInfoView<CardModUndoView> moveCardModUndoTable = scene.Table<CardModUndoView>();

    public void RunMoveDestroyCardBackUndo()
    {
        foreach (var move in moveDestroyCardBackUndoTable.Backwards)
        {
            if (!move.init && !TakeSprites(move)) continue;

            move.curtmmove += DtTime;
            var t = Share(move.curtmmove, move.tmmove);
            // Size and alpha share one t: halfway from scale .5 to 1 and alpha 0 to 1, the card is
            // at .75 and .5.
            var size = float.Lerp(move.from_scale, move.to_scale, t);
            move.tr?.LocalScale = new(size, size, 1f);
            SetAlpha(move.sprites, float.Lerp(move.from_alpha, move.to_alpha, t));
            // The check comes after drawing, so the end values have been shown before the order
            // goes.
            if (move.curtmmove >= move.tmmove) FieldInfo.RemoveView(move);
        }
    }

    public void RunMoveDestroyCardFromDeck()
    {
        foreach (var move in moveDestroyCardFromDeckUndoTable.Backwards)
        {
            if (!move.init && !TakeSprites(move)) continue;
            // The card's object can disappear during the fade. Only the order is dropped then,
            // without clearing the card's views.
            if (!move.tr.Exists())
            {
                FieldInfo.RemoveView(move);
                continue;
            }

            // Drawn before the time is added, so an order whose clock is at 0 shows its exact
            // starting place first.
            FadeAlong(move.tr, move.sprites, move.from, move.to, move.from_alpha, move.to_alpha, Share(move.curtmmove, move.tmmove));
            move.curtmmove += DtTime;
            if (move.curtmmove < move.tmmove) continue;
            // Clears by card id, where the other fades remove just their own order. No final place
            // is needed, as the card's views go.
            FieldInfo.ClearViews(move.card_id);
            CDebug.LogFormat("undo problem: MoveDestroyCardFromDeck remove count={0}", moveDestroyCardFromDeckUndoTable.Count);
        }
    }

    public void RunMoveDestroyCardToHand()
    {
        foreach (var move in moveDestroyCardToHandUndoTable.Backwards)
        {
            if (!move.init)
            {
                if (!TakeSprites(move)) continue;
                cards.GetCardView(move.card_id)?.SetDepth(Scene.InFlight(DepthOrder(move.depth)));
            }

            FadeAlong(move.tr, move.sprites, move.from, move.to, move.from_alpha, move.to_alpha, Share(move.curtmmove, move.tmmove));
            move.curtmmove += DtTime;
            if (move.curtmmove < move.tmmove) continue;
            // The last step was drawn with the time before this frame, a little short of the end,
            // so the end place is put here.
            Put(move.tr, move.to);
            FieldInfo.RemoveView(move);
            // Three kinds of order can bring a card to the hand, and the pile is released only
            // when none is left. This order must be removed first, or it would count itself.
            if (moveHandTable.Count == 0 && moveDeckHandTable.Count == 0 && moveDestroyCardToHandUndoTable.Count == 0)
                pile.DisableHandCardOnMove();
        }
    }

    static void FadeAlong(Node? card, List<Sprite> sprites, Vector2 from, Vector2 to, float fromAlpha, float toAlpha, float t)
    {
        Put(card, Vector2.Lerp(from, to, t));
        SetAlpha(sprites, float.Lerp(fromAlpha, toAlpha, t));
    }

    /// <summary>
    /// Runs once per order. On failure init stays false and the caller skips the order for this
    /// frame. Sprites are listed only here, so one added to the card later takes no part in the
    /// fade.
    /// </summary>
    bool TakeSprites<T>(T move) where T : MoveView, new()
    {
        if (!cards.TryCard(move, cards.GetCardView(move.card_id), out var card, "cant find CardView RunMoveDestroyCardBackUndo")) return false;
        move.Borrow(card.tr);
        card.tr?.Collect(move.sprites);
        return move.init = true;
    }

    public void RunModUndo()
    {
        foreach (var move in moveCardModUndoTable.Backwards)
        {
            if (!move.init)
            {
                var mods = cards.GetCardModPool(move.card_id);
                // With no modifiers on the card there is nothing to fade, and Items[0] below would
                // fail.
                if (mods.Count == 0)
                {
                    FieldInfo.RemoveView(move);
                    continue;
                }
                // Only the first modifier's object is borrowed, but the sprites of all of them are
                // faded.
                move.Borrow(mods.Items[0].tr);
                foreach (var mod in mods.Items)
                {
                    mod.anim?.Prepare(); // or it would take the faded colours for those of the template
                    mod.tr?.Collect(move.sprites);
                }
                // Hidden before the wait begins; otherwise the modifiers would be seen at full
                // strength until the fade starts.
                SetAlpha(move.sprites, 0f);
                move.init = true;
            }

            move.curtmwait += DtTime;
            if (move.curtmwait < move.tmwait) continue;
            move.curtmmove += DtTime;
            SetAlpha(move.sprites, float.Lerp(move.from_alpha, move.to_alpha, Share(move.curtmmove, move.tmmove)));
            if (move.curtmmove > move.tmmove) FieldInfo.RemoveView(move);
        }
    }
}
