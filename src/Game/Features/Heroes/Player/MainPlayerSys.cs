namespace Qelmarch.Game;

/// <summary>The player page, and the lists of heroes that all pages read.</summary>
public sealed partial class MainPlayerSys() : PageSys<MainPlayerSys, UIPlayerPageView>("uiplayer/uiplayerpage")
{
    /// <summary>Entries by hero. The same hero always has the same entry, so pages may keep it.</summary>
    readonly Dictionary<uint, HeroEntry> entries = [];
    List<HeroEntry>? owned, others;

    /// <summary>The player's heroes: the main hero, then the line-up, then the others, the highest level first.</summary>
    // At the same level, the line-up has heroes with few stars first, and the others have those with many.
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

    /// <summary>Entry of one of the player's heroes; null when the hero hasn't joined.</summary>
    public HeroEntry? GetHeroEntry(uint heroId) => Account.IsContainHero(heroId) ? EntryOf(heroId) : null;

    public HeroEntry? GetMainHeroEntry() => GetHeroEntry(ResHeroData.MainHero);

    /// <param name="heroId">0 is the main hero.</param>
    public HeroAttrSheet? GetHeroAttr(uint heroId) => GetHeroEntry(heroId == 0 ? ResHeroData.MainHero : heroId)?.Attr;

    public List<HeroEntry> GetBattleHeroes() => m_herosData.FindAll(entry => Account.GetHeroBattleState(entry.HeroId));

    /// <summary>Lets <see cref="m_herosData"/> be sorted anew when it is read next.</summary>
    public void SortOwnedHeroes() => owned = null;

    /// <summary>Entry of any hero, joined or not; null when the tables don't know the id.</summary>
    HeroEntry? EntryOf(uint heroId)
    {
        if (entries.TryGetValue(heroId, out HeroEntry? entry)) return entry;
        if (TableResMgr.GetRecordById<ResHeroData>(heroId) is not { } row) return null;
        entry = new(row);
        entries.Add(heroId, entry);
        return entry;
    }

    void RefreshHeroes()
    {
        owned = others = null;
        Notify.Event.Fire(GameMsgID.E_HeroUpdate);
    }
}
