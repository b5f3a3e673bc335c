using System.Reflection;

namespace Qelmarch.Game.Account;

/// <summary>
/// The account: everything that a player owns and has done, and every operation that changes it, one file a subject. An
/// operation tests first and changes afterwards, asks for the touched components to be saved, and tells
/// <see cref="NotifyNet.Event"/>.
/// </summary>
public sealed partial class CNetSys : CGameSys<CNetSys>, IPlayerState
{
    public MainDBKeyCS mainDbKeyCS = new();
    public PubCS pubCS = new();
    public EnrollRefreshCS enrollRefreshCS = new();
    public CopyMapCS copyMapCS = new();
    public GameCfgCS gameCfg = new();
    public AccountDataCS accountCS = new();
    public RoleSpawnCS roleSpawnCS = new();
    public ItemCs bagCS = new();
    public EquipCs equipCS = new();
    public EquipBackUpCs equipCS_backup = new();
    public HeroDataCS heroDataCS = new();
    public TaskListCS tasklistCS = new();
    public MapSpawnCS mapSpawnCS = new();
    public BossSpawnCS bossSpawnCS = new();
    public ShopRefreshCs shopRefreshCS = new();
    public PurgatoryCs purgatoryCs = new();
    public HeroTravelCS heroTravelCS = new();
    public WelfareBackCS welfareBackCS = new();
    public DayWelfareBackCS dayWelfareBackCS = new();
    public AdWelfareBackCS adWelfareCS = new();
    public ShopDiscountCS shopDiscountCS = new();
    public GameRecordCS gameRecordCS = new();
    public AccountRecordCS accountRecordCS = new();
    public BattleGroundCS battleGroundCS = new();
    public GrowUpWelfCs growUpWelfCS = new();
    public EntryAttr entryAttrCS = new();
    public ActivityGiftCS activityGiftCS = new();
    public ActivitySwapCS activitySwapCS = new();
    public YearMonsterCS yearMonsterCS = new();
    public PracticeCS practiceCS = new();
    public StoreReceiptCS storeReceiptCS = new();
    public RealNameCS realnameCS = new();
    public MonthCardCS monthcardCS = new();
    public AdCDTimeCs adCDTimeCS = new();
    public EndlessTowerCS roomCS = new();
    public DailyCS dailyCS = new();

    /// <summary>Brought by fights and sweeps, and not given yet.</summary>
    internal Winnings Winnings { get; } = new();

    /// <summary>The records above by the request that saves them, which is named after their type.</summary>
    static readonly SortedDictionary<SaveRequestId, FieldInfo> Components = new(typeof(CNetSys).GetFields()
        .Where(static field => field.FieldType.IsAssignableTo(typeof(ISaveRecord)))
        .ToDictionary(static field => Enum.Parse<SaveRequestId>($"E_{field.FieldType.Name}")));

    AccountDataCS IPlayerState.accountCS => accountCS;
    HeroDataCS IPlayerState.heroDataCS => heroDataCS;

    protected override void SysAwake()
    {
        base.SysAwake();
        GameUtil.Player = this;
    }

    protected override void SysInit()
    {
        base.SysInit();
        foreach (SaveRequestId request in Enum.GetValues<SaveRequestId>()) Notify.Event.Register(request, this, () => Take(request));
    }

    /// <summary>How most operations end: what they changed is saved, and whoever shows it hears of it.</summary>
    static void Tell(SaveRequestId component, CNetMsgID notice)
    {
        LocalSave(component);
        NotifyNet.Event.Fire(notice);
    }

    /// <summary>A control value that counts something.</summary>
    static uint Value(uint id) => (uint)GameUtil.GetControlVal(id);

    /// <summary>How most operations say no.</summary>
    static bool Refuse(int text, params object[] args)
    {
        MessageTipSys.ShowMessage(text, args);
        return false;
    }

    static bool Refuse(string text)
    {
        MessageTipSys.ShowMessage(text);
        return false;
    }
}
