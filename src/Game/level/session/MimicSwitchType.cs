/// <summary>How whoever watches the player looks from now on.</summary>
public enum MimicSwitchType { none, idle, sad, joy }
