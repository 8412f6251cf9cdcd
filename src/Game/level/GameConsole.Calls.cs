public sealed partial class GameConsole
{
    /// <summary>
    /// The methods from here down have empty bodies, so calling them returns at once and changes
    /// nothing on the panel.
    /// </summary>
    public void SetCardNum() { }

    public void SetLabelFieldCardInfo() { }

    public void SetWildCardFieldScale() { }

    public void EnableBooster(PlayerItemType type, bool enable) { }

    public void SetBoosterLabel(PlayerItemType booster) { }

    public void ShowBooster(PlayerItemType booster) { }

    public void StartShowPiggiBankCoins(int start_coins, int end_coins) { }
}
