namespace Korva.Utilites;

/// <summary>The level that is being played, and what all levels share.</summary>
public sealed partial class MatchMgr(EcsWorld world) : BaseMgr(world)
{
    public Atlas? game_atlas;

    public void PrepareCardSprite() { }

    public bool IsGameStarted() => false;
}
