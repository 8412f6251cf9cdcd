/// <summary>Stands for the teams until they open.</summary>
public sealed class PlayerTeamFake : BaseWindow;
