// What was bought besides coins flies to where it is used: boosters to the levels, chips to the slot machine.
public sealed partial class MainPanel
{
    const float GoodsWait = .9f, GoodsStep = .18f, GoodsRise = .35f, GoodsRest = .5f, GoodsFly = .55f; // seconds
    const float GoodsRoom = 210f, GoodsHeight = 830f; // world units between two, and above the lower edge

    /// <summary>Once the shop has closed and the bars are back.</summary>
    public void ShowGoods(IReadOnlyDictionary<PlayerItemType, int> goods) => tweenMgr.Wait(GoodsWait, Node, () =>
    {
        var shown = goods.Where(static item => item.Value > 0 && item.Key is not (PlayerItemType.coins or PlayerItemType.star)).ToArray();
        for (var i = 0; i < shown.Length; i++) FlyItem(shown[i].Key, shown[i].Value, (i - (shown.Length - 1) / 2f) * GoodsRoom, GoodsStep * i);
    });

    void FlyItem(PlayerItemType item, int count, float aside, float delay)
    {
        if (CreateElement("FlyItem") is not { } node) return;
        node.Part<Image>("Icon").Picture = wndMgr.GetSpriteCompressCashe(WindowMgr.GetUIPlayerItem_154SpriteName(item));
        node.Part<Label>("Text").Text = $"+{LocalizationUtility.GetFormatNumber(count)}";
        node.Position = Part("Bottom").Position + new Vector3(aside, GoodsHeight, 0f);
        node.LocalScale = new(0f, 0f, 1f);
        tweenMgr.Scale(node, node.LocalScale, Vector3.One, GoodsRise).SetEase(Easing.Ease.EaseOutBack).SetDelay(delay).OnComplete(node, () =>
        {
            var target = item is PlayerItemType.chips or PlayerItemType.chips_premium ? SlotActive : PlayButton;
            var (from, to) = (node.LocalPosition, node.LocalPosition + new Vector3(node.ToLocal(new Vector2(target.Position.X, target.Position.Y)), 0f));
            tweenMgr.Move(node, from, to, GoodsFly).SetEase(Easing.Ease.EaseInBack).SetDelay(GoodsRest).OnComplete(node, () =>
            {
                Sparkle(target);
                node.Destroy();
            });
        });
    }
}
