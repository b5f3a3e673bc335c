namespace Qelmarch.Game.Account;

// At some levels the player opens a parcel that was packed for him.
public sealed partial class CNetSys
{
    static bool HasParcel(uint level) => level % 5 == 0 && level is >= 5 and <= 70 and not 65;

    public bool TakeAwayAwards(uint level, IReadOnlyCollection<RewardEntry> awards)
    {
        bool isFirst = HasParcel(level) && Parcel(level) == 0;
        if (isFirst)
        {
            Parcel(level) = 1;
            AddItems(awards);
            RecordItemsAction(3009, awards);
            LocalSave(SaveRequestId.E_GrowUpWelfCs);
        }
        NotifyNet.Event.Fire(CNetMsgID.E_Equip_GrowUpUpdate);
        return isFirst;
    }

    ref int Parcel(uint level)
    {
        switch (level)
        {
            case 5: return ref growUpWelfCS.Lv5;
            case 10: return ref growUpWelfCS.Lv10;
            case 15: return ref growUpWelfCS.Lv15;
            case 20: return ref growUpWelfCS.Lv20;
            case 25: return ref growUpWelfCS.Lv25;
            case 30: return ref growUpWelfCS.Lv30;
            case 35: return ref growUpWelfCS.Lv35;
            case 40: return ref growUpWelfCS.Lv40;
            case 45: return ref growUpWelfCS.Lv45;
            case 50: return ref growUpWelfCS.Lv50;
            case 55: return ref growUpWelfCS.Lv55;
            case 60: return ref growUpWelfCS.Lv60;
            case 70: return ref growUpWelfCS.Lv70;
            default: throw new ArgumentOutOfRangeException(nameof(level), level, "Nobody has packed one.");
        }
    }
}
