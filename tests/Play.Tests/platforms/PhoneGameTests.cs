/*
 * Starts the game on an IosPhone whose native calls go to the local function Answer, and checks
 * that player and price arrive in the game. Signing in is answered by a message to the receiver
 * named in the call, prices through the handle that the call passes along.
 */
using Plugins.NativePlugin;

/// <summary>The whole game on a phone, whose own part signs in and knows the prices.</summary>
public sealed class PhoneGameTests
{
    [Fact]
    public void A_phone_signs_the_player_in_and_tells_the_prices()
    {
        const string player = """{"id":"phone7","name":"Anna"}""";
        var isSignedIn = false;
        // Set before the game starts, since it signs in and asks for prices on its way to the map,
        // and cleared in the end because the field is static.
        OtherPlatform.Own = new IosPhone(Answer);
        try
        {
            using var game = new MapGame();
            Assert.Equal("phone7", NativeBridge.playerGameService.id);
            Assert.True(game.Data.GetDataCount(StoreSettings.ProductId("pack1"), out _, out _, out var label, out var currency));
            // The store's text has a comma, "€7,99", but the label must come out with a point.
            Assert.Equal(("€7.99", "EUR"), (label, currency));
        }
        finally { OtherPlatform.Own = null; }

        object? Answer(string name, params object[] arguments)
        {
            switch (name)
            {
                case "_gkConnect":
                    isSignedIn = true;
                    OtherPlatform.Send((string)arguments[0], "OnGameServiceConnected", player);
                    break;
                case "InvokeQuerySkuDetails":
                    NativeHandles.Entry((nint)arguments[1], $$"""[{"sku":"{{StoreSettings.ProductId("pack1")}}","price":"€7,99","priceCurrencyCode":"EUR","priceAmount":7990}]""", true);
                    break;
            }
            // The player counts as signed in only after _gkConnect has been called.
            return name switch { "_gkIsAuthenticated" => isSignedIn, "_gkLocalPlayer" => player, _ => null };
        }
    }
}
