/*
 * Turns the cards left in the stock into coin cards on the canvas, each after its own wait.
 * RunMoveToScore makes the coin card, removes the stock card it stands for and drops the order
 * when its time is over. LevelEnd waits until the table is empty, or calls ClearMoveToScoreTable
 * to cut it short.
 */
using static Motion;

/// <summary>What is left of the stock after a win.</summary>
public sealed class StockToCoins(LevelScene scene) : OrderPlayer(scene)
{
    readonly lPoolInfoView<MoveToScoreView> movetoscore_table = scene.Table<MoveToScoreView>();

    /// <summary>Cards left in the stock turn into coins, one after the other.</summary>
    public void RunMoveToScore()
    {
        for (var i = movetoscore_table.Count - 1; i >= 0; i--)
        {
            // The index is needed to know the order at the table's end, which gets the closing
            // sound.
            var card = movetoscore_table.Items[i];
            if (!IsDue(ref card.curtmwait, card.tmwait)) continue;
            if (!card.init) TurnIntoCoins(card, last: i == movetoscore_table.Count - 1);
            card.curtmmove += dtTime;
            if (card.curtmmove >= card.tmmove) fieldinfo.RemoveView(card);
        }
    }

    void TurnIntoCoins(MoveToScoreView card, bool last)
    {
        card.tr = Scene.CreateCanvasGO(App.Resources.Template("Windows/Element/GameConsole/SavedCard"));
        card.tr.MakeRect().AnchoredPosition = Scene.FieldToCanvas(card.x, card.y);
        card.tr.SetFirst();
        if (wndMgr.GetScaleFactor() is var scale and > .01f) card.tr.LocalScale = new(scale, scale, 1f);
        // coins_count is in bets: 5 at a bet of 100 reads as 500.
        card.tr.Find("Card/Coin/Text")?.Get<Label>()?.Text = LocalizationUtility.GetFormatNumber(card.coins_count * gs.Bet);
        if (card.card == CardType.wild) card.tr.Find("Card")?.Get<Image>()?.Picture = matchMgr.GetSpriteCashe("CardWild");
        RemoveStockCard(card);
        soundMgr.SendWwiseEvent(last ? WwiseName.coins_restcard_last : WwiseName.coins_restcard);
        card.init = true;
    }

    void RemoveStockCard(MoveToScoreView card)
    {
        // The view has to be removed from the table of its own kind, so the type is looked at
        // first.
        if (card.card == CardType.jackpot) fieldinfo.RemoveView<JackpotCardView>(card.card_id);
        else if (card.card == CardType.wild) fieldinfo.RemoveView<WildCardView>(card.card_id);
        else fieldinfo.RemoveView<CardView>(card.card_id);
    }

    public void ClearMoveToScoreTable()
    {
        foreach (var move in movetoscore_table.Backwards)
        {
            // An order that is still waiting has its stock card on the table, so that goes as
            // well.
            RemoveStockCard(move);
            fieldinfo.RemoveView(move);
        }
    }
}
