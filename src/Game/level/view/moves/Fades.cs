/*
 * Plays orders that fade cards and modifiers, some of them moving or resizing a card as well. A
 * pass over a table takes the nodes and sprites on an order's first turn, then adds dtTime to its
 * clock and sets alpha between the order's two ends. TakeSprites does that first turn for the
 * three card fades, while modifiers gather their own. The fade to the hand also reads the two
 * hand-move tables, so that the pile is told only when all of these moves are over.
 */
using static Motion;

/// <summary>Cards and modifiers that fade away, or come back when a move is undone.</summary>
public sealed class Fades(LevelScene scene, TableCards cards, HandPile pile) : OrderPlayer(scene)
{
    readonly lPoolInfoView<MoveHandView> move_hand_table = scene.Table<MoveHandView>();
    readonly lPoolInfoView<MoveDeckHandView> move_deck_hand_table = scene.Table<MoveDeckHandView>();
    readonly lPoolInfoView<MoveDestroyCardBack> move_destroy_card_back_undo_table = scene.Table<MoveDestroyCardBack>();
    readonly lPoolInfoView<MoveDestroyCardFromDeck> move_destroy_card_from_deck_undo_table = scene.Table<MoveDestroyCardFromDeck>();
    readonly lPoolInfoView<MoveDestroyCardToHandView> move_destroy_card_to_hand_undo_table = scene.Table<MoveDestroyCardToHandView>();
    readonly lPoolInfoView<CardModUndoView> move_card_mod_undo_table = scene.Table<CardModUndoView>();

    public void RunMoveDestroyCardBackUndo()
    {
        // Walks backwards because finished orders are taken out of the table inside the loop.
        foreach (var move in move_destroy_card_back_undo_table.Backwards)
        {
            if (!move.init && !TakeSprites(move, move.sprite_arr)) continue;

            // Time is added before drawing, so the last pass is drawn with the full time behind it
            // and nothing has to be set afterwards.
            move.curtmmove += dtTime;
            var t = Share(move.curtmmove, move.tmmove);
            var size = float.Lerp(move.from_scale, move.to_scale, t);
            move.tr?.LocalScale = new(size, size, 1f);
            SetAlpha(move.sprite_arr, float.Lerp(move.from_alpha, move.to_alpha, t));
            if (move.curtmmove >= move.tmmove) fieldinfo.RemoveView(move);
        }
    }

    public void RunMoveDestroyCardFromDeck()
    {
        foreach (var move in move_destroy_card_from_deck_undo_table.Backwards)
        {
            if (!move.init && !TakeSprites(move, move.sprite_arr)) continue;
            // The node can go while its card is still fading. Then there is nothing left to draw,
            // and only the order is dropped.
            if (!move.tr.Exists())
            {
                fieldinfo.RemoveView(move);
                continue;
            }

            FadeAlong(move.tr, move.sprite_arr, move.from, move.to, move.from_alpha, move.to_alpha, Share(move.curtmmove, move.tmmove));
            move.curtmmove += dtTime;
            if (move.curtmmove < move.tmmove) continue;
            // The end goes by card id, not by this one order as in the other fades.
            fieldinfo.ClearViews(move.card_id);
            CDebug.LogFormat("undo problem: MoveDestroyCardFromDeck remove count={0}", move_destroy_card_from_deck_undo_table.Count);
        }
    }

    public void RunMoveDestroyCardToHand()
    {
        foreach (var move in move_destroy_card_to_hand_undo_table.Backwards)
        {
            if (!move.init)
            {
                if (!TakeSprites(move, move.sprite_arr)) continue;
                // Done once, on the first turn, so the card keeps its in-flight depth for the
                // whole way.
                cards.GetCardView(move.card_id)?.SetDepth(Scene.InFlight(DepthOrder(move.depth)));
            }

            FadeAlong(move.tr, move.sprite_arr, move.from, move.to, move.from_alpha, move.to_alpha, Share(move.curtmmove, move.tmmove));
            move.curtmmove += dtTime;
            if (move.curtmmove < move.tmmove) continue;
            // Drawing comes before the clock is advanced, so the last drawn place falls short of
            // the end. With tmmove 0.5 and steps of 0.25 the card is drawn at times 0 and 0.25,
            // and this puts it on its target.
            Put(move.tr, move.to);
            fieldinfo.RemoveView(move);
            // The finished order must already be removed here: if it still counted, the last card
            // would never find the three tables empty.
            if (move_hand_table.Count == 0 && move_deck_hand_table.Count == 0 && move_destroy_card_to_hand_undo_table.Count == 0)
                pile.DisableHandCardOnMove();
        }
    }

    static void FadeAlong(Node? card, List<Sprite> sprites, Vector2 from, Vector2 to, float from_alpha, float to_alpha, float t)
    {
        Put(card, Vector2.Lerp(from, to, t));
        SetAlpha(sprites, float.Lerp(from_alpha, to_alpha, t));
    }

    /// <summary>
    /// Returns true only when the card was found and the order is ready; on false, init stays unset
    /// and the caller skips the order for this pass. The list is emptied first, so only this card's
    /// sprites are faded.
    /// </summary>
    bool TakeSprites<T>(T move, List<Sprite> sprites) where T : MoveView, new()
    {
        if (!cards.TryCard(move, cards.GetCardView(move.card_id), out var card, "cant find CardView RunMoveDestroyCardBackUndo")) return false;
        move.tr = card.tr;
        sprites.Clear();
        move.tr?.Collect(sprites);
        return move.init = true;
    }

    public void RunModUndo()
    {
        foreach (var move in move_card_mod_undo_table.Backwards)
        {
            if (!move.init)
            {
                move.mod_arr_sprite.Clear();
                var mods = cards.GetCardModPool(move.card_id);
                foreach (var mod in mods.Items) mod.tr?.Collect(move.mod_arr_sprite);
                // A card without modifiers has nothing to fade, so its order ends before any
                // waiting.
                if (mods.Count == 0)
                {
                    fieldinfo.RemoveView(move);
                    continue;
                }
                // Hidden for the whole wait, whatever from_alpha says; from_alpha counts only once
                // the fade starts.
                SetAlpha(move.mod_arr_sprite, 0f);
                move.init = true;
            }

            move.curtmwait += dtTime;
            if (move.curtmwait < move.tmwait) continue;
            move.curtmmove += dtTime;
            SetAlpha(move.mod_arr_sprite, float.Lerp(move.from_alpha, move.to_alpha, Share(move.curtmmove, move.tmmove)));
            if (move.curtmmove > move.tmmove) fieldinfo.RemoveView(move);
        }
    }
}
