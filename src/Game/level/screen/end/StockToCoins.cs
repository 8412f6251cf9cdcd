/// <summary>What is left of the stock after a win.</summary>
public sealed class StockToCoins(LevelScene scene) : OrderPlayer(scene)
{
    /// <summary>
    /// Filled elsewhere; this class only plays the orders in it and takes them out when they are
    /// done.
    /// </summary>
    readonly lPoolInfoView<MoveToScoreView> moveToScoreTable = scene.Table<MoveToScoreView>();

    /// <summary>Cards left in the stock turn into coins, one after the other.</summary>
    public void RunMoveToScore()
    {
        // Runs from the end because RemoveView shortens the table during the walk; the indexes
        // still to come stay valid.
        for (var i = moveToScoreTable.Count - 1; i >= 0; i--)
        {
            var card = moveToScoreTable.Items[i];
            if (!IsDue(ref card.curtmwait, card.tmwait)) continue;
            // Count is read afresh here, so the closing sound goes to whichever order is at the
            // end now: of three orders, index 2.
            if (!card.init) TurnIntoCoins(card, last: i == moveToScoreTable.Count - 1);
            card.curtmmove += DtTime;
            if (card.curtmmove >= card.tmmove) FieldInfo.RemoveView(card);
        }
    }

    void TurnIntoCoins(MoveToScoreView card, bool last)
    {
        var tr = Scene.CreateCanvasGO(App.Resources.Template("Windows/Element/GameConsole/SavedCard"));
        card.tr = tr;
        tr.MakeRect().AnchoredPosition = Scene.FieldToCanvas(card.x, card.y);
        tr.SetFirst();
        // A scale of .01 or less is ignored and the template keeps its own size, or the card would
        // shrink to nothing.
        if (wndMgr.GetScaleFactor() is var scale and > .01f) tr.LocalScale = new(scale, scale, 1f);
        // The order counts coins for a bet of one: 50 coins at a bet of 2 show as 100.
        tr.Find("Card/Coin/Text")?.Get<Label>()?.Text = LocalizationUtility.GetFormatNumber(card.coins_count * Gs.Bet);
        if (card.card == CardType.wild) tr.Find("Card")?.Get<Image>()?.Picture = matchMgr.GetSpriteCashe("CardWild");
        RemoveStockCard(card);
        soundMgr.SendWwiseEvent(last ? WwiseName.coins_restcard_last : WwiseName.coins_restcard);
        card.init = true;
    }

    void RemoveStockCard(MoveToScoreView card)
    {
        // Each kind of card is kept under its own view type, so the id alone does not find it.
        if (card.card == CardType.jackpot) FieldInfo.RemoveView<JackpotCardView>(card.card_id);
        else if (card.card == CardType.wild) FieldInfo.RemoveView<WildCardView>(card.card_id);
        else FieldInfo.RemoveView<CardView>(card.card_id);
    }

    /// <summary>
    /// Ends the show at once: cards still waiting for their turn leave the stock too, without coins
    /// or sound.
    /// </summary>
    public void ClearMoveToScoreTable()
    {
        foreach (var move in moveToScoreTable.Backwards)
        {
            RemoveStockCard(move);
            FieldInfo.RemoveView(move);
        }
    }
}
