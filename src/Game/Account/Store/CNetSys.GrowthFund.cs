using System.Reflection;

namespace Qelmarch.Game;

// Parcels that the player gets at certain levels.
public sealed partial class CNetSys
{
    /// <summary>Gives the player the growth fund, which has a parcel for each of these levels.</summary>
    [Promised]
    public void BuyGrowUpSuccess()
    {
        growUpWelfCS.flag = 1;
        SaveAndTell(SaveRequestId.E_GrowUpWelfCs, CNetMsgID.E_Equip_GrowUpUpdate);
    }

    /// <summary>Gives the parcel of a level. False without the growth fund, when it was taken already, or when there is none.</summary>
    public bool TakeAwayAwards(uint level, IReadOnlyCollection<RewardEntry> awards)
    {
        if (growUpWelfCS.flag == 0) return false;
        FieldInfo? opened = FieldOf(level);
        bool isFirst = opened?.GetValue(growUpWelfCS) is 0;
        if (isFirst)
        {
            opened!.SetValue(growUpWelfCS, 1);
            AddItems(awards);
            RecordItemsAction(ItemLogIds.TookGrowthFund, awards);
            LocalSave(SaveRequestId.E_GrowUpWelfCs);
        }
        NotifyNet.Event.Fire(CNetMsgID.E_Equip_GrowUpUpdate);
        return isFirst;
    }

    /// <summary>True when the parcel of a level was taken.</summary>
    public bool IsLetterOpen(uint level) => FieldOf(level)?.GetValue(growUpWelfCS) is 1;

    /// <summary>Field that notes whether the parcel of a level was taken; null when the level has none.</summary>
    static FieldInfo? FieldOf(uint level) => typeof(GrowUpWelfCs).GetField($"Lv{level}");
}
