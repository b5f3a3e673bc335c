namespace Qelmarch.Game;

// How fast the player walks, and how much he finds on his way.
public sealed partial class MapSceneSys
{
    [Ref(typeof(ResMapEntryInfo))] const uint MoreDrops = 3002;
    /// <summary>In units a second; the bonus is a percentage.</summary>
    const float Pace = 5, UsualBonus = 50;

    public float roleSpeed { get; private set; } = Pace * (1 + UsualBonus * .01f);

    /// <summary>Who has taken something for his legs has the bonus of that in place of the usual one, be it less.</summary>
    public void RefreshRoleSpeed()
    {
        float bonus = UsualBonus;
        if (CNetSys.Instance.GetAccountMedicine().Exists(static taken => taken.id == CNetSys.SpeedBuffId)
            && TableResMgr.GetRecordById<ResGoodsMedicineData>(CNetSys.SpeedBuffId)?.attr_list.LastOrDefault(static attr =>
                attr.type == HeroAttrEnum.E_MoveSpeed) is { } legs)
            bonus = legs.rate;
        roleSpeed = Pace * (1 + Math.Max(bonus, 0) * .01f);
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
