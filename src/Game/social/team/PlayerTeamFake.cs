/// <summary>Opens in place of the team window until teams are unlocked.</summary>
public sealed class PlayerTeamFake : BaseWindow;
