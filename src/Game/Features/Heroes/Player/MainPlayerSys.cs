namespace Qelmarch.Game;

/// <summary>The player page, and the lists of heroes that all pages read.</summary>
public sealed partial class MainPlayerSys() : PageSys<MainPlayerSys, UIPlayerPageView>("uiplayer/uiplayerpage")
{
    /// <summary>Entries by hero. The same hero always has the same entry, so pages may keep it.</summary>
    readonly Dictionary<uint, HeroEntry> entries = [];
    List<HeroEntry>? owned, others;

    /// <summary>The player's heroes: main hero, line-up, then the others, each by level. Equal ones of the line-up have few stars first, others many.</summary>
    public List<HeroEntry> m_herosData => owned ??=
    [
        .. from hero in Account.heroDataCS.heros
           let entry = EntryOf(hero.id)
           where entry != null
           let fights = Account.GetHeroBattleState(hero.id)
           orderby hero.is_player descending, fights descending, hero.level descending, fights ? (int)hero.star : -(int)hero.star, hero.id
           select entry,
    ];

    /// <summary>Heroes who haven't joined yet, those with few stars first.</summary>
    public List<HeroEntry> m_unHasHerosData => others ??= [.. GameUtil.GetHeroList().OrderBy(hero => hero.data.star).Select(hero => EntryOf(hero.data.id)!)];

    protected override void SysInit()
    {
        NotifyNet.Event.Register(CNetMsgID.E_Hero_UpdateHero, this, RefreshHeroes);
        NotifyNet.Event.Register(CNetMsgID.E_Account_UpdateAttribute, this, () =>
        {
            RefreshHeroes();
            Notify.Event.Fire(GameMsgID.E_Account_Attribute);
        });
        NotifyNet.Event.Register(CNetMsgID.E_Account_UpdateMoney, this, () => Notify.Event.Fire(GameMsgID.E_Account_Money));
    }

    public HeroEntry? GetHeroEntry(uint heroId) => Account.IsContainHero(heroId) ? EntryOf(heroId) : null;

    public HeroEntry? GetMainHeroEntry() => GetHeroEntry(ResHeroData.MainHero);

    /// <param name="heroId">0 is the main hero.</param>
    public HeroAttrSheet? GetHeroAttr(uint heroId) => GetHeroEntry(heroId == 0 ? ResHeroData.MainHero : heroId)?.Attr;

    public List<HeroEntry> GetBattleHeroes() => m_herosData.FindAll(entry => Account.GetHeroBattleState(entry.HeroId));

    /// <summary>Has the list sorted anew when it is read next.</summary>
    public void SortOwnedHeroes() => owned = null;

    HeroEntry? EntryOf(uint heroId)
    {
        if (entries.TryGetValue(heroId, out HeroEntry? entry)) return entry;
        return TableResMgr.GetRecordById<ResHeroData>(heroId) is { } row ? entries[heroId] = new(row) : null;
    }

    void RefreshHeroes()
    {
        owned = others = null;
        Notify.Event.Fire(GameMsgID.E_HeroUpdate);
    }
}
