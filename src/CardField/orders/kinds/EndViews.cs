// The end of a level.

/// <summary>A leftover stock card flies off and turns into coins.</summary>
public class MoveToScoreView : MoveView
{
    public CardType card;
    public float x, y, tmmove, curtmmove, tmwait, curtmwait;
    public int coins_count;
}

/// <summary>The cards of the hand fan out into the piggy bank.</summary>
public class PiggiBankView : MoveView
{
    public struct CardPoint
    {
        public int card_id;
        public Vector2 pos;
    }

    public PouringState state;
    public float tm_wait;
    public readonly sPoolInfo<CardPoint> points = new();
    public int cur_point_item;
    public Vector2 move_pos, create_pos;
    public float speed;
}

public enum PouringState { waits, begins, pours, fades }

public class MovePiggiBankCard : MoveView
{
    public float tm_wait;
    public Vector2 start_pos, pos, tarject_pos;
    public float speed;
    public bool is_sound;
}

public class AnglePiggiBankCard : MoveView
{
    public float tm_wait, angle, tarject_angle, speed;
}

public class PiggiBankCoinsCountView : BaseView
{
    public float tm_wait;
    public int state;
}

/// <summary>Starts and carries the sequence after a won or lost level.</summary>
public class GameCompleteView : BaseView
{
    public GameCompleteState state;
    public float tmmove, curtmmove, tmwait, curtmwait;
    public bool isend_game_blur_hide;
    public int deck_end_count;
    public bool show_piggi_bank;
}

public class GameBlurShow : BaseView
{
    public float tmcountmove, curtmmove;
}

public class GameBlurHide : BaseView
{
    public float start_val, tmcountmove, curtmmove;
}
