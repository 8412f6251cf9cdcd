/// <summary>Coins burst out of one place and fly, turning, to a counter. The owner moves them on every frame.</summary>
/// <param name="parent">They are drawn with it.</param>
/// <param name="target">Where they go, also when it moves meanwhile.</param>
public sealed class CoinFlight(Node parent, Node target)
{
    public const int Coins = 20;

    const int Frames = 16;
    const float FrameSeconds = .04f, GrowSeconds = .15f;

    sealed class Coin : WaitMove
    {
        public required Node node;
        public required Image image;
        public int frame;
        public float frameTime, growTime, size;
        public Vector3 from;
    }

    readonly List<Coin> coins = [];
    Picture?[] frames = [];

    /// <summary>Seconds between two coins, and those that each flies.</summary>
    public float Delay { get; init; } = .1f;

    public float Time { get; init; } = 1f;

    /// <summary>How far from each other they appear, in world units.</summary>
    public float Scatter { get; init; } = 150f;

    /// <summary>Tells how many have arrived.</summary>
    public event Action<int>? Landed;

    public bool IsFlying => coins.Count > 0;

    /// <param name="place">In the world.</param>
    public void Start(Vector3 place)
    {
        Clear();
        if (App.Resources.Template("Windows/Element/MainPanel/FlyCoins_Coin") is not { } template) return;
        frames = [.. Enumerable.Range(1, Frames).Select(i => wndMgr.GetSpriteCoinsAnim(WindowMgr.GetCoinsSpriteName(i)))];
        for (var k = 0; k < Coins; k++)
        {
            var node = template.Create(parent);
            node.Active = false;
            var (sin, cos) = MathF.SinCos(App.Scatter.NextSingle() * MathF.Tau);
            coins.Add(new()
            {
                node = node, image = node.GetOrAdd<Image>(), frame = App.Scatter.Next(Frames), tm_wait = Delay * k, tm_move = Time,
                size = .3f + App.Scatter.NextSingle() * .2f, from = place + App.Scatter.NextSingle() * Scatter * new Vector3(cos, sin, 0f),
            });
        }
    }

    public void Run(float delta)
    {
        for (var i = 0; i < coins.Count; i++)
        {
            var coin = coins[i];
            if (!Move(coin, delta)) continue;
            coin.node.Destroy();
            coins.RemoveAt(i--);
            Landed?.Invoke(Coins - coins.Count);
        }
    }

    public void Clear()
    {
        foreach (var coin in coins) coin.node.Destroy();
        coins.Clear();
    }

    /// <returns>true when it has arrived.</returns>
    bool Move(Coin coin, float delta)
    {
        coin.tm_wait -= delta;
        if (coin.tm_wait > 0f) return false;
        if (!coin.node.Active)
        {
            coin.node.Active = true;
            coin.node.Position = coin.from;
            coin.image.Picture = frames[coin.frame];
        }
        coin.frameTime += delta;
        if (coin.frameTime > FrameSeconds)
        {
            (coin.frame, coin.frameTime) = ((coin.frame + 1) % Frames, 0f);
            coin.image.Picture = frames[coin.frame];
        }
        if (coin.growTime < GrowSeconds)
        {
            coin.growTime += delta;
            var scale = float.Lerp(coin.size, 1f, Math.Min(coin.growTime / GrowSeconds, 1f));
            coin.node.LocalScale = new(scale, scale, 1f);
            return false;
        }
        coin.cur_tm_move += delta;
        if (coin.IsOver) return true;
        coin.node.Position = coin.from + (target.Position - coin.from) * Easing.EaseInBack(coin.Share);
        return false;
    }
}
