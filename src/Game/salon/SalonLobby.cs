/// <summary>The panel over the salon.</summary>
public sealed class SalonLobby : BaseConsole;
