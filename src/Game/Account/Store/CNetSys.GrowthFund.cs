using System.Reflection;

namespace Qelmarch.Game.Account;

// At some levels the player opens a parcel that was packed for him.
public sealed partial class CNetSys
{
    /// <summary>False: it is open already, or nobody has packed one.</summary>
    public bool TakeAwayAwards(uint level, IReadOnlyCollection<RewardEntry> awards)
    {
        FieldInfo? opened = FieldOf(level);
        bool isFirst = opened?.GetValue(growUpWelfCS) is 0;
        if (isFirst)
        {
            opened!.SetValue(growUpWelfCS, 1);
            AddItems(awards);
            RecordItemsAction(Deeds.TookGrowthFund, awards);
            LocalSave(SaveRequestId.E_GrowUpWelfCs);
        }
        NotifyNet.Event.Fire(CNetMsgID.E_Equip_GrowUpUpdate);
        return isFirst;
    }

    public bool IsLetterOpen(uint level) => FieldOf(level)?.GetValue(growUpWelfCS) is 1;

    static FieldInfo? FieldOf(uint level) => typeof(GrowUpWelfCs).GetField($"Lv{level}");
}
