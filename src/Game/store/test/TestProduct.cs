/*
 * Fills the "Product" part that the dialogs TestStore and TestPayment share: the cell with the
 * goods, the title and the price. The dialogs build a TestProduct with Of and call Show from their
 * first Init; the samples send fixed goods through the same Show.
 */
namespace Korva.Utilites;

/// <summary>What is bought in a test dialog, and its price: the shared part "TestProduct" of the templates.</summary>
public sealed record TestProduct(ProductGoods Goods, string Price)
{
    public static TestProduct Of(string productId, string price) => new(dataMgr.GetProductGoods(productId), price);

    public void Show(Node part)
    {
        RewardCell.Fill(part.Part("Goods/Item"), Goods);
        // Only the two rights have a title of their own; a bundle of items such as coins and undos
        // gets an empty key.
        part.Part<Label>("Name").Key = Goods.Right switch
        {
            ProductRight.no_adverts => "ui_noads_title",
            ProductRight.day_card => "card_day_title",
            _ => "",
        };
        part.Part<Label>("Price").Text = Price;
    }

    [Sample("Windows/Prefabs/TestStore"), Sample("Windows/Prefabs/TestPayment")]
    public static void Sample(Node window) => new TestProduct(new(new()
    {
        [PlayerItemType.coins] = 11000, [PlayerItemType.undo] = 15, [PlayerItemType.extra] = 15, [PlayerItemType.wild] = 15, [PlayerItemType.free] = 20,
    }), "$12.99").Show(window.Part("Product"));

    [Sample("Windows/Prefabs/TestStore", "Right")]
    public static void SampleOfRight(Node window) => new TestProduct(new([], ProductRight.no_adverts), "$4.99").Show(window.Part("Product"));
}
