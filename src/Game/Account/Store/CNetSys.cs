using System.Reflection;

namespace Qelmarch.Game;

/// <summary>
/// The account store: all save records of the player and every operation that changes them, one file for each subject. An operation tests first,
/// then changes, asks for the touched records to be saved, and fires a notice on <see cref="NotifyNet.Event"/>.
/// </summary>
public sealed partial class CNetSys : CGameSys<CNetSys>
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

    /// <summary>Rewards of the last fight or sweep, until they are given to the account.</summary>
    internal Winnings Winnings { get; } = new();

    /// <summary>Fields of the records above, by the request that saves them. Requests are named after the type of the record.</summary>
    static readonly SortedDictionary<SaveRequestId, FieldInfo> Components = new(typeof(CNetSys).GetFields()
        .Where(static field => field.FieldType.IsAssignableTo(typeof(ISaveRecord)))
        .ToDictionary(static field => Enum.Parse<SaveRequestId>($"E_{field.FieldType.Name}")));

    protected override void SysInit()
    {
        base.SysInit();
        foreach (SaveRequestId request in Enum.GetValues<SaveRequestId>()) Notify.Event.Register(request, this, () => TakeRequest(request));
    }

    /// <summary>Asks for a record to be saved and fires a notice. Most operations end like this.</summary>
    static void SaveAndTell(SaveRequestId component, CNetMsgID notice)
    {
        LocalSave(component);
        NotifyNet.Event.Fire(notice);
    }

    /// <summary>The first entry of a list that matches. If there is none, a new one is added.</summary>
    static T FindOrAdd<T>(List<T> list, Predicate<T> match, Func<T> create) where T : class
    {
        if (list.Find(match) is { } found) return found;
        T added = create();
        list.Add(added);
        return added;
    }

    /// <summary>A control value as a whole number.</summary>
    static uint Value(uint id) => (uint)GameUtil.GetControlVal(id);

    /// <summary>Shows the reason of a refusal and returns false.</summary>
    static bool Refuse(int text, params object[] args)
    {
        Tips.Send(text, args);
        return false;
    }
}
