/// <summary>Asks for the field and the level's panel to make room for the level editor.</summary>
public sealed class GameEditorPosComponent
{
    public const float delta_field_x = 500f;
    public const float delta_console_x = 0f;

    /// <summary>The field has moved.</summary>
    public bool is_field_pos;

    /// <summary>The level's panel has moved.</summary>
    public bool is_game_console_pos;

    public bool is_show_tips;
    public bool is_hide_tips;
    public float editor_delta_field_x = -delta_field_x;
    public float editor_delta_game_console_x = delta_console_x;
}
