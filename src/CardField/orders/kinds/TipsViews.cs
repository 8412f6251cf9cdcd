// Tips over the field: back plane, balloon, arrows, lifted cards and buttons.

/// <summary>The dark plane behind the tips.</summary>
public class BackTipsView : MoveView;

public class BackTipsAlphaMove : MoveView
{
    public float from, to, cur, tmwait, tmmove, curtmmove;
    public bool clear_back;
}

public class BaloonTipsView : MoveView
{
    public WndElAnchor anchor;
    public Vector2 pos; // canvas units, like all positions of tips
    public string lockey = "";
    public bool is_drag, is_close_on_exit, is_anim_sleep_enabled, is_anim_close_enabled;
    public float field_bottom_y;
}

public class BaloonTipsMoveView : BaseView
{
    public WndElAnchor anchor;
    public float scale_factor;
    public Vector2 pos;
    public string lockey = "";
    public float tmwait, curtmwait, tmshow, curtmshow;
}

public class BaloonTipsHideView : BaseView
{
    public float tmwait, tmshow, curtmshow;
}

public class BaloonTipsWaitAndClose : MoveView
{
    public float tm_wait;

    /// <summary>Takes over the balloon's character, which goes on cheering after the balloon's own order has ended.</summary>
    public void TakeOver(BaloonTipsView baloon)
    {
        tm_wait = 1;
        held = baloon.held;
        (baloon.held, baloon.init) = (null, false);
    }
}

/// <summary>A balloon with this text was closed; analytics wants to know.</summary>
public class BaloonCloseTipsView : BaseView
{
    public string lockey = "";
}

public class BaloonTipsAnimationView : BaseView
{
    public string anim_name = "";
    public float tm_wait_del, tm_wait;
}

public enum NapState { tired, falling_asleep, asleep, woken, waking_up }

/// <summary>The character of a balloon nods off.</summary>
public class BaloonTipsSleepAnimation : BaseView
{
    public NapState state;
    public float tm_wait_del, tm_wait;
}

public class ArrowTipsView : MoveView
{
    public WndElAnchor anchor;
    public Vector2 pos;
    public bool is_arrow, is_hand_left, is_hand_right, is_drag;
}

public class ArrowTipsMoveView : BaseView
{
    public WndElAnchor anchor;
    public float scale_factor;
    public Vector2 pos;
    public float angle, tmwait, curtmwait;
}

public class CardTipsView : MoveView
{
    public float init_x, init_y, init_angle;
    public bool is_arrow;
    public float tmwait, curtmwait;
}

public class CardTipsDepthMove : BaseView
{
    public int depth;
}

public class CardTipsDepthBackMove : BaseView
{
    public int depth;
}

public class TipsBtnView : MoveView
{
    public bool isup;
    public int index;
    public TipsGCBtnType gcb;
    public int stage;
}

public class CloseTipsBtnView : MoveView
{
    public int index;
}

/// <summary>While it runs the field takes no tap.</summary>
public class TipsActWaitView : BaseView
{
    public TipsGCBtnType tips_btn;
    public float tmwait, curtmwait;
}

public class TipsNoClickWaitView : BaseView
{
    public float tmwait, curtmwait;
}

public class ShowNextTipsView : BaseView
{
    public float tmwait, curtmwait;
}

public class TipsTimerView : BaseView
{
    public float tmwait, curtmwait;
}
