// Coins that jump out of the open chest into their row while it counts.
public sealed partial class LevelComplete
{
    /// <summary>
    /// Caps the shower, however many coins are won; the counter itself still reaches the full sum.
    /// </summary>
    const int MostCoins = 14;
    const float CoinDelay = .06f, CoinSeconds = .5f, CoinFrameSeconds = .03f, CoinHop = 190f;

    sealed class CoinsMoveInfo
    {
        public required Rectangle rt;
        public required Image img;
        public Vector2 start_pos, to_pos;
        /// <summary>
        /// Seconds; curtmwait starts at or below zero and the flight begins once it reaches zero.
        /// </summary>
        public float curtmwait, curtmmove;
    }

    readonly List<CoinsMoveInfo> coinsArr = [];

    /// <summary>
    /// RunCount calls this before the counter moves, so the difference is what is still to be
    /// counted: 100 shown of 105 gives five coins, 100 of 500 gives fourteen.
    /// </summary>
    void ThrowCoins()
    {
        if (App.Resources.Template("Windows/Element/MainPanel/FlyCoins_Coin") is not { } template) return;
        var center = Part("Center");
        var (from, to) = (Place(Part("Center/Reward/Chest")), Place(Part("Center/Reward/Solitaire/Grid/Coins/Icon")));
        for (var i = 0; i < Math.Min(MostCoins, totalCoins - coinsVal); i++)
        {
            var coin = template.Create(center);
            if (coin.GetBelow<Image>() is not { } img) return;
            coin.Active = false;
            // The coins leave one after another: the one with i = 4 starts at -.24 and so waits
            // .24 seconds.
            coinsArr.Add(new()
            {
                rt = coin.MakeRect(), img = img, start_pos = from + new Vector2(Between(-90f, 90f), Between(-10f, 30f)), to_pos = to, curtmwait = -i * CoinDelay,
            });
        }

        Vector2 Place(Node node) => center.ToLocal(new(node.Position.X, node.Position.Y));
    }

    void RunCoins()
    {
        // Backwards, so that removing a landed coin doesn't make the loop skip another.
        for (var i = coinsArr.Count - 1; i >= 0; i--)
        {
            var coin = coinsArr[i];
            coin.curtmwait += App.Clock.Delta;
            if (coin.curtmwait < 0f) continue;
            coin.rt.Node.Active = true;
            coin.curtmmove += App.Clock.Delta;
            var t = Math.Min(coin.curtmmove / CoinSeconds, 1f);
            // The sine is 0 at both ends and 1 in the middle: at t = .5 the coin has covered a
            // quarter of the way and is 190 above it.
            coin.rt.AnchoredPosition = Vector2.Lerp(coin.start_pos, coin.to_pos, Easing.EaseInQuad(t)) + new Vector2(0f, CoinHop * MathF.Sin(MathF.PI * t));
            coin.img.Picture = wndMgr.GetSpriteCoinsAnim(WindowMgr.GetCoinsSpriteName((int)(coin.curtmmove / CoinFrameSeconds) % WindowMgr.CoinFrames + 1));
            if (t < 1f) continue;
            coin.rt.Node.Destroy();
            coinsArr.RemoveAt(i);
            tweenMgr.Scale(itemDic[PlayerItemType.coins].main_tr.Part("Icon"), new(1.18f, 1.18f, 1f), Vector3.One, .15f, checkObj: true);
        }
    }
}
