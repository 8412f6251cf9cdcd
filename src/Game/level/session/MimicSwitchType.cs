/// <summary>The face of the one who watches the player.</summary>
public enum MimicSwitchType { none, idle, sad, joy }
