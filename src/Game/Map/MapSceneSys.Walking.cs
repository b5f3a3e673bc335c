namespace Qelmarch.Game;

// How fast the role walks, and how often monsters drop items.
public sealed partial class MapSceneSys
{
    /// <summary>Entry of a secret map that raises the chance of drops.</summary>
    [Ref(typeof(ResMapEntryInfo))] const uint MoreDrops = 3002;
    /// <summary>Units that the role walks in a second, without a bonus.</summary>
    const float BasicSpeed = 5;
    /// <summary>Percent by which the role usually walks faster.</summary>
    const float UsualBonus = 50;

    /// <summary>Units that the role walks in a second with its usual bonus.</summary>
    const float UsualSpeed = BasicSpeed * (1 + UsualBonus * .01f);

    /// <summary>Units that the role walks in a second now.</summary>
    public float roleSpeed { get; private set; } = UsualSpeed;

    /// <summary>True while a medicine makes the role run.</summary>
    public bool IsHurried => roleSpeed > UsualSpeed;

    /// <summary>Name under which the settings keep whether the role walks by itself.</summary>
    const string AutoMoveSetting = "IsBattleUIAuto";

    /// <summary>True when the role walks to monsters by itself.</summary>
    public bool autoMove { get; private set; }

    public void SetAutoMove(bool on)
    {
        if (on == autoMove) return;
        autoMove = on;
        Preferences.Player.Set(AutoMoveSetting, on ? 1 : 0);
        if (!on) StopAutoWalk();
    }

    /// <summary>A running speed medicine replaces the usual bonus, even when it gives less.</summary>
    public void RefreshRoleSpeed()
    {
        float bonus = UsualBonus;
        if (CNetSys.Instance.GetAccountMedicine().Exists(static taken => taken.id == CNetSys.SpeedBuffId))
        {
            ResGoodsMedicineData? medicine = TableResMgr.GetRecordById<ResGoodsMedicineData>(CNetSys.SpeedBuffId);
            bonus = medicine?.attr_list.LastOrDefault(static attr => attr.type == HeroAttrEnum.E_MoveSpeed)?.rate ?? UsualBonus;
        }
        roleSpeed = BasicSpeed * (1 + Math.Max(bonus, 0) * .01f);
        if (gridMapMgr?.mainRole is { } role && role.Exists()) role.agent.MaxSpeed = roleSpeed;
    }

    /// <summary>Gives a new role its speed. <see cref="GridMapMgr.LoadMoveRole"/> has put it on the map already.</summary>
    [Promised] public void SetRole(ClickToMove role) => RefreshRoleSpeed();

    /// <summary>Chance of a drop on this map, in percent, from its usual chance.</summary>
    public float GetMapDropRate(float rate)
    {
        if (Isonemap()) return rate;
        if (CNetSys.Instance.IsContainMapEntry(mapid, MoreDrops)) rate += TableResMgr.GetRecordById<ResMapEntryData>(MoreDrops)?.data.value ?? 0;
        return rate * RemoteSetControl.Instance.GlobalDropRate;
    }

    /// <summary>Has nothing to do, as <see cref="GetMapDropRate"/> looks at the map each time.</summary>
    [Promised] public void CalMapAttrExEntry() { }
}
