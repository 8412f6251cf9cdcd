/// <summary>The expression that the event <see cref="EventMsgType.MimicSwitch"/> asks for.</summary>
public enum MimicSwitchType { none, idle, sad, joy }
