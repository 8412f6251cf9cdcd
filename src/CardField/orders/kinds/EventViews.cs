// Sounds, vibrations and reports. Each goes once it is handed on.

public class SoundEventView : BaseView
{
    public WwiseName name;
    public float value, tmwait, curtmwait;
    public bool is_single;
}

/// <summary>A sound that runs until its order is removed.</summary>
public class SoundLoopEventView : BaseView
{
    public uint event_id; // 0: not started yet
    public WwiseName start_name, stop_name;
    public float value, tmwait;
}

public class VibrationEventView : BaseView
{
    public VibrationType name;
    public float tmwait;
}

public class CardAnalyticView : BaseView
{
    public CardType card;
    public int count;
}

public class CoinsAnalyticView : BaseView
{
    public enum CoinsType { combo_200, combo_jackpot, combo_progress, card, deck_card, stars, level_win }

    public CoinsType coins_type;
    public int coins;
}

public class ComboAnalyticView : BaseView
{
    public int combo, step, wild_count;
}

public class ComboWildAnalyticView : BaseView
{
    public int combo, step, field_card_count;
}

public class UndoAnalyticView : BaseView
{
    public int lose_card;
}

public class CardToPosHoverView : BaseView
{
    public float x, y;
    public int depth;
}
