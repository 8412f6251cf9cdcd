namespace Plugins.NativePlugin;

// What travels between the game and the platform, as JSON; the fields are its keys.
partial class NativePlugin
{
    /// <summary>The store that the program was built for. The game server knows the numbers.</summary>
    public enum StoreType
    {
        None = 0,
        AppleAppStore = 1,
        GooglePlay = 2,
        UDPStore = 3,
        AmazonAppStore = 7,
        HuaweiAppGallery = 8,
        XiaomiMiGetApps = 9,
        WindowsStore = 10,
    }

    public enum ProductType { NonConsumable, Consumable, Subscription }

    /// <summary>The social network's access token for the player.</summary>
    public sealed class AccessToken : BaseData
    {
        public string user_id = "", email = "", access_token = "", expires_in = "";
        public long created;
    }

    /// <summary>Tells the game server which program asks.</summary>
    public sealed class AppVersion : BaseData
    {
        public int storeId;
        public string version = "", url = "", dateAt = "";

        public AppVersion()
        {
            storeId = NativeBridge.GetStoreId();
            version = typeof(NativePlugin).Assembly.GetName().Version?.ToString(3) ?? "";
        }

        public AppVersion(string jsonString) => FromJson(jsonString);

        public string toJson() => ToJson();
    }

    public sealed class ProductIds : BaseData
    {
        public ProductId[] ids = [];
    }

    public sealed class ProductId : BaseData
    {
        public string id = "";
        public ProductType type;

        public override string ToString() => $"productId:{id}\n";
    }

    public sealed class Product : BaseData
    {
        public string productId = "", type = "", price = "";
        public float price_amount;
        public string price_currency_code = "", title = "", description = "";
    }

    public sealed class Purchase : BaseData
    {
        public string orderId = "", productId = "", token = "";
        public long time;
        public string type = "", receipt = "", signature = "";

        public bool isTest() => type == "test";
    }

    public sealed class Inventory : BaseData
    {
        public Product[] products = [];
        public Purchase[] purchases = [];
    }

    public sealed class AreaInsets : BaseData
    {
        public int top, right, bottom, left;

        public AreaInsets() { }

        public AreaInsets(int[] arr) => (top, right, bottom, left) = (arr[0], arr[1], arr[2], arr[3]);
    }

    /// <summary>Who is signed in to the game service.</summary>
    public sealed class Player : BaseData
    {
        public string id = "", name = "", google_account_id = "";

        public Player() { }

        public Player(string id, string name, string googleAccountId) =>
            (this.id, this.name, this.google_account_id) = (id, name, googleAccountId);
    }
}
