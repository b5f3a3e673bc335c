using System.Reflection;

namespace Qelmarch.Game.Account;

// Parcels that the player gets at certain levels.
public sealed partial class CNetSys
{
    /// <summary>Gives the parcel of a level. False when it was taken already, or there is none.</summary>
    public bool TakeAwayAwards(uint level, IReadOnlyCollection<RewardEntry> awards)
    {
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
