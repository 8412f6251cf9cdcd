/// <summary>Where on the screen a part of the interface keeps its place. The numbers are saved in level files.</summary>
public enum WndElAnchor { none, center, left, right, top, bottom, field_bottom }
