/*
 * Decides which engine call a plain request becomes. SoundProcessing.Apply looks its name up in
 * States, then in Switches, then in Parameters, and the first hit wins; a name in none of them,
 * apart from music_intense, is posted as an event. So a name that is to set something needs an
 * entry here, and one that is to play must stay out. Requests for an emitter don't pass through
 * these tables.
 */
namespace Korva.Utilites;

/// <summary>The names that set something instead of playing an event.</summary>
static class SoundStates
{
    /// <summary>
    /// The tables and Followed take their group and parameter names from here, so a change reaches
    /// both. Values such as idle, On and off are written out in each place instead and have to be
    /// kept the same by hand, with their case: the overlay uses On, the gameplay music on.
    /// </summary>
    const string Screen = "STATE_Current_Screen", Overlay = "STATE_Screen_Overlay", Place = "STATE_Location",
        Tarot = "STATE_Taro", Gameplay = "STATE_Music_Gameplay", Status = "switch_user_status", Guest = "guest_character",
        SoundVolume = "volume_sfx", MusicVolume = "volume_music", Phase = "music_phase";

    /// <summary>
    /// It has no entry in Parameters because those hold fixed numbers, while a music_intense
    /// request brings its own: sent with .5, it sets this parameter to .5.
    /// </summary>
    public const string Intensity = "music_intense";

    /// <summary>Those that music and ambience follow by themselves.</summary>
    public static readonly SoundNames Followed = new()
    {
        Screen = Screen, Place = Place, Guest = Guest, Resting = (Status, "idle"), Covered = (Overlay, "On"), Hushed = (Gameplay, "off"),
        Phase = Phase, Intensity = Intensity, MusicVolume = MusicVolume, SoundVolume = SoundVolume,
    };

    public static readonly Dictionary<WwiseName, (string Group, string Value)> States = new()
    {
        [WwiseName.music_state_lobby] = (Screen, "lobby"),
        [WwiseName.music_state_gameplay] = (Screen, "solitaire"),
        [WwiseName.music_state_slotmachine] = (Screen, "slotmachine"),
        [WwiseName.music_state_taro] = (Screen, "TaroCards"),
        [WwiseName.music_state_newyear] = (Screen, "NewYearEvent"),
        [WwiseName.music_state_salon] = (Screen, "Salon"),
        [WwiseName.music_state_salon_quiz] = (Screen, "SalonQuiz"),
        [WwiseName.state_screen_overlay_on] = (Overlay, "On"),
        [WwiseName.state_screen_overlay_off] = (Overlay, "Off"),
        [WwiseName.ambience_library] = (Place, "Library"),
        [WwiseName.ambience_square] = (Place, "Square"),
        [WwiseName.ambience_park] = (Place, "Park"),
        [WwiseName.ambience_petra] = (Place, "Petra"),
        [WwiseName.ambience_notredame] = (Place, "NotreDame"),
        [WwiseName.ambience_garden] = (Place, "Garden"),
        [WwiseName.ambience_citybay] = (Place, "CityBay"),
        [WwiseName.ambience_nolocation] = (Place, "NoLocation"),
        [WwiseName.ambience_balcony] = (Place, "Balcony"),
        [WwiseName.ambience_newyearevent] = (Place, "NewYearEvent"),
        [WwiseName.taro_state_card_1] = (Tarot, "N"),
        [WwiseName.taro_state_card_fool] = (Tarot, "N"),
        [WwiseName.taro_state_card_2] = (Tarot, "I"),
        [WwiseName.taro_state_card_magician] = (Tarot, "I"),
        [WwiseName.taro_state_card_3] = (Tarot, "II"),
        [WwiseName.taro_state_card_priestess] = (Tarot, "II"),
        [WwiseName.taro_state_card_4] = (Tarot, "III"),
        [WwiseName.taro_state_card_empress] = (Tarot, "III"),
        [WwiseName.taro_state_card_5] = (Tarot, "IV"),
        [WwiseName.taro_state_card_emperor] = (Tarot, "IV"),
        [WwiseName.taro_state_card_6] = (Tarot, "V"),
        [WwiseName.taro_state_card_hierophant] = (Tarot, "V"),
        [WwiseName.taro_state_card_7] = (Tarot, "VI"),
        [WwiseName.taro_state_card_lovers] = (Tarot, "VI"),
        [WwiseName.taro_state_card_8] = (Tarot, "VII"),
        [WwiseName.taro_state_card_chariot] = (Tarot, "VII"),
        [WwiseName.taro_state_card_justice] = (Tarot, "VIII_Justice"),
        [WwiseName.taro_state_card_hermit] = (Tarot, "IX_Hermit"),
        [WwiseName.taro_state_card_strength] = (Tarot, "XI_Strength"),
        [WwiseName.taro_state_card_temperance] = (Tarot, "XIV_Temperance"),
        [WwiseName.taro_state_card_tower] = (Tarot, "XVI_Tower"),
        [WwiseName.taro_state_card_sun] = (Tarot, "XIX_Sun"),
        [WwiseName.taro_state_card_wands_13] = (Tarot, "Card_Wands_13"),
        [WwiseName.taro_state_card_swords_7] = (Tarot, "Card_Swords_7"),
        [WwiseName.taro_state_card_pentacles_6] = (Tarot, "Card_Pentacles_6"),
        [WwiseName.taro_state_card_cups_10] = (Tarot, "Card_Cups_10"),
        [WwiseName.taro_state_workshop] = (Tarot, "Workshop"),
        [WwiseName.state_music_gameplay_on] = (Gameplay, "on"),
        [WwiseName.state_music_gameplay_off] = (Gameplay, "off"),
    };

    /// <summary>
    /// Unlike a state, a switch is set on a node, here the service node of SoundProcessing.
    /// WatchPlayer sends the two status names, and only when the player's status changes.
    /// </summary>
    public static readonly Dictionary<WwiseName, (string Group, string Value)> Switches = new()
    {
        [WwiseName.switch_user_status_idle] = (Status, "idle"),
        [WwiseName.switch_user_status_active] = (Status, "active"),
        [WwiseName.guest_character_daniel] = (Guest, "Daniel"),
        [WwiseName.guest_character_daphna] = (Guest, "Daphna"),
        [WwiseName.guest_character_sunny] = (Guest, "Sunny"),
        [WwiseName.guest_character_tanya] = (Guest, "Tanya"),
        [WwiseName.guest_character_redswan] = (Guest, "RedSwan"),
        [WwiseName.guest_character_benking] = (Guest, "BenKing"),
        [WwiseName.guest_character_beatrix] = (Guest, "Beatrix"),
    };

    /// <summary>
    /// Start and stop in the pause names mean the pause, not the sound: sound_pause_start sets
    /// volume_sfx to 0, and sound_pause_stop sets it back to 1. A value sent along with one of
    /// these names is ignored, so music_phase_2 sets music_phase to 2 whatever the caller passes.
    /// </summary>
    public static readonly Dictionary<WwiseName, (string Name, float Value)> Parameters = new()
    {
        [WwiseName.sound_pause_start] = (SoundVolume, 0f),
        [WwiseName.sound_pause_stop] = (SoundVolume, 1f),
        [WwiseName.music_pause_start] = (MusicVolume, 0f),
        [WwiseName.music_pause_stop] = (MusicVolume, 1f),
        [WwiseName.music_phase_minus] = (Phase, -1f),
        [WwiseName.music_phase_0] = (Phase, 0f),
        [WwiseName.music_phase_1] = (Phase, 1f),
        [WwiseName.music_phase_2] = (Phase, 2f),
        [WwiseName.music_phase_3] = (Phase, 3f),
    };
}
