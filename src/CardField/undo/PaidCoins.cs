/// <summary>
/// What has been paid in this game, and for what. Coins stay after an undo, so whatever is played again pays only what
/// it hasn't paid yet.
/// </summary>
sealed class PaidCoins
{
    readonly lPoolInfo<UserActCoinsInfo> acts = new();

    public void Clear() => acts.Clear();

    /// <summary>Notes a payment. False when all of it was paid before.</summary>
    /// <param name="id">The card that pays; for combos how many were filled before, since another card may fill it the next time.</param>
    /// <param name="due">What is left to pay.</param>
    public bool Pay(CoinsActType source, int id, int coins, out int due)
    {
        due = coins;
        foreach (var act in acts.Items)
        {
            if (act.coins_source_type != source || act.card_id != id) continue;

            due = Math.Max(0, coins - act.count);
            act.count += due;
            return due > 0;
        }

        var first = acts.AddItem();
        (first.coins_source_type, first.card_id, first.count) = (source, id, coins);
        return true;
    }
}
