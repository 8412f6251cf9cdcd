// The names of these fields are the keys of the level files.

/// <summary>A level as it is stored: a few settings, its cards and its tips.</summary>
public sealed class GameWrapData : BaseData
{
    public int dc;
    public int tf;
    public int bf;
    public float cw; // the sizes of the layout; the field always plays with its own
    public float ch;
    public float cs;
    public string st = ""; // special type
    public int ise; // 1: the level sets its own count of extra-card boosters
    public int sec; // that count
    public CellData[] carr = [];
    public GameTipsWrapData[] tarr = [];

    public override void AfterJson() => LevelRecordCheck.Verify(carr);
}

public sealed class CellData : BaseData
{
    public int id;
    public SuitType s; // none: chosen when the card turns face up
    public CardType c; // none: chosen during play
    public CardChanger ch;
    public StartCardPlace pl;
    public CardModifier m;
    public SuitType ms; // the four suits of a suit lock; none: chosen at random, disabled: broken
    public SuitType ms1;
    public SuitType ms2;
    public SuitType ms3;
    public int mo; // 1: open; matters only under a curtain
    public float x;
    public float y;
    public float a;
    public int d;
}

/// <summary>One tip of a level. In the names v stands for the upright layout, h for the wide one.</summary>
public sealed class GameTipsWrapData : BaseData
{
    public int num;
    public string lk = ""; // text of the balloon
    public float sf; // scale of balloon and arrows
    public Vector2 bpv;
    public WndElAnchor banv;
    public Vector2 bph;
    public WndElAnchor banh;
    public int bcoe; // 1: no dark plane, and the balloon stays when the next tip has none
    public Vector2 a1pv;
    public Vector2 a1ph;
    public float a1av;
    public float a1ah;
    public int a1ev;
    public int hl1ev; // pointing hands from the left and from the right
    public int hr1ev;
    public int a1eh;
    public WndElAnchor a1anv;
    public WndElAnchor a1anh;
    public Vector2 a2pv;
    public Vector2 a2ph;
    public float a2av;
    public float a2ah;
    public int a2ev;
    public int a2eh;
    public WndElAnchor a2anv;
    public WndElAnchor a2anh;
    public TipsGCBtnType gcb; // the button that the tip points at
    public TipsShowType st;
    public int rc; // 1: the cards of the tip are required
    public int pa;
    public float at; // seconds before the tip shows
    public float nct; // seconds without taps
    public int dc; // 1: any tap goes on to the next tip
    public int ase; // 1: the character of the balloon may fall asleep
    public int ace; // 1: the balloon closes with an animation
    public int acc; // 1: every playable card joins the tip
    public int ndc; // 1: the cards of the tip keep their depth
    public CellTipsData[] cls = [];

    public GameTipsWrapData WithCards(CellTipsData[] cards)
    {
        var copy = (GameTipsWrapData)MemberwiseClone();
        copy.cls = cards;
        return copy;
    }
}

public sealed class CellTipsData : BaseData
{
    public int id;
    public int ar; // 1: an arrow points at the card
}

public sealed class TimeActInfo : BaseData<TimeActInfo>
{
    public uint cycle;
    public float dtTime;

    public override TimeActInfo CreateCopy() => new() { cycle = cycle, dtTime = dtTime };
}
