namespace Qelmarch.Game;

// What changes on the maps while time goes by, and what works on whoever walks there.
public sealed partial class MapSceneSys
{
    /// <summary>The hours at which the beast of the year's end chooses its maps.</summary>
    public static readonly int[] Times = [0, 12];

    const int MostBeasts = 25;
    const uint MoreDrops = 3002;
    const float Pace = 5, UsualBonus = 50;

    protected override void SysInit()
    {
        GameUtil.MapDropRate = GetMapDropRate;
        Notify.Event.Register(GameMsgID.E_OnlineHour, this, heard => OnOnlineTime(((NotifyOnlineHour)heard!).online));
        Notify.Event.Register(GameMsgID.E_MedicineUpdate, this, RefreshRoleSpeed);
    }

    void OnOnlineTime(int hour)
    {
        CNetSys account = CNetSys.Instance;
        if (!account.CheckIsInSwapActivity())
        {
            account.CleanYearMonster();
            gridMapMgr?.mapData?.CleanYearMonster();
        }
        else if (Times.Contains(hour))
        {
            account.SetYearMonsterMap(DrawYearMaps());
            Notify.Event.Fire(GameMsgID.E_SpawnYearMonster);
        }
    }

    /// <summary>The festival may have ended while the player was away.</summary>
    static void EnterCheckYearMonster()
    {
        if (!CNetSys.Instance.CheckIsInSwapActivity()) CNetSys.Instance.CleanYearMonster();
    }

    static List<ResMapData> DrawYearMaps()
    {
        List<ResMapData> maps = [.. TableResMgr.All<ResMapData>().Where(static map => map.data.year_monster && WorldMapSys.IsMapUnlocked(map.data.id))];
        while (maps.Count > MostBeasts) maps.RemoveAt(Chance.Whole(0, maps.Count));
        return maps;
    }

    /// <summary>Everybody walks half as fast again as he used to. Who takes something for his legs gets what that gives, be it less.</summary>
    public void RefreshRoleSpeed()
    {
        float bonus = UsualBonus;
        if (CNetSys.Instance.GetAccountMedicine().Exists(static taken => taken.id == CNetSys.SpeedBuffId)
            && TableResMgr.GetRecordById<ResGoodsMedicineData>(CNetSys.SpeedBuffId)?.attr_list.LastOrDefault(static attr =>
                attr.type == HeroAttrEnum.E_MoveSpeed) is { } legs)
            bonus = legs.rate;
        roleSpeed = Math.Max(Pace, (bonus * .01f + 1) * Pace);
        if (gridMapMgr?.mainRole is { } role && role.Exists()) role.agent.MaxSpeed = roleSpeed;
    }

    /// <summary>What the place makes of the chance of a drop.</summary>
    public float GetMapDropRate(float rate)
    {
        if (Isonemap()) return rate;
        if (CNetSys.Instance.IsContainMapEntry(mapid, MoreDrops)) rate += TableResMgr.GetRecordById<ResMapEntryData>(MoreDrops)?.data.value ?? 0;
        return rate * RemoteSetControl.Instance.GlobalDropRate;
    }
}
