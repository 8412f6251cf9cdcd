/// <summary>Asks whether the level shall really be given up.</summary>
public sealed partial class LevelQuit : BaseWindow;
