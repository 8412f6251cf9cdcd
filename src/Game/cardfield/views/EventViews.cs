// Sounds, vibrations and reports. Each goes once it is handed on.

public partial class SoundEventView : BaseView
{
    public WwiseName name;
    public float value, tmwait, curtmwait;
    public bool is_single;
}

/// <summary>A sound that runs until its record is removed.</summary>
public partial class SoundLoopEventView : BaseView
{
    public uint event_id; // 0: not started yet
    public WwiseName start_name, stop_name;
    /// <summary>
    /// Only the wait is held here, without the passed seconds that SoundEventView keeps beside its
    /// own.
    /// </summary>
    public float value, tmwait;
}

public partial class VibrationEventView : BaseView
{
    public VibrationType name;
    public float tmwait;
}

public partial class CardAnalyticView : BaseView
{
    public CardType card;
    public int count;
}

public partial class CoinsAnalyticView : BaseView
{
    /// <summary>
    /// Values follow the order here, from combo_200 as 0 to level_win as 6, so a new first member
    /// would change what an unset record means.
    /// </summary>
    public enum CoinsType { combo_200, combo_jackpot, combo_progress, card, deck_card, stars, level_win }

    /// <summary>
    /// Left unset, this reads as combo_200.
    /// </summary>
    public CoinsType coins_type;
    public int coins;
}

public partial class ComboAnalyticView : BaseView
{
    public int combo, step, wild_count;
}

public partial class ComboWildAnalyticView : BaseView
{
    public int combo, step, field_card_count;
}

public partial class UndoAnalyticView : BaseView
{
    public int lose_card;
}

public partial class CardToPosHoverView : BaseView
{
    public float x, y;
    /// <summary>
    /// Declared here because the base is BaseView; the depth of MoveView is not inherited.
    /// </summary>
    public int depth;
}
