namespace Qelmarch.Game;

// What the player has.
public static partial class GameUtil
{
    /// <summary>Set by the map scene: a chance in percent, with what the current map adds to it.</summary>
    public static Func<float, float> MapDropRate { get; set; } = rate => rate;

    static CNetSys Account => CNetSys.Instance;

    [Promised]
    public static ulong GetCoinAmount(ECoinType coin) => coin switch
    {
        ECoinType.Gold => Account.accountCS.coin,
        ECoinType.Diamond => Account.accountCS.diamond,
        _ => 0,
    };

    /// <summary>Heroes whom the player doesn't have yet and can get.</summary>
    public static List<ResHeroData> GetHeroList()
    {
        HashSet<uint> owned = [.. Account.heroDataCS.heros.Select(hero => hero.id)];
        return [.. TableResMgr.All<ResHeroData>().Where(hero => hero.is_hero && !IsItemLocked(hero.data.id) && !owned.Contains(hero.data.id))];
    }

    /// <summary>Experience with what the medicines at work add to it.</summary>
    public static uint GetMedicineAttrSum(uint value)
    {
        IEnumerable<MedicineAttr> bonuses = Account.accountCS.medicine_lst
            .SelectMany(medicine => TableResMgr.GetRecordById<ResGoodsMedicineData>(medicine.id)?.attr_list ?? [])
            .Where(attr => attr.type is HeroAttrEnum.E_Exp or HeroAttrEnum.E_ExpRate);
        return uint.CreateSaturating(bonuses.Aggregate((ulong)value, (sum, attr) => sum + attr.value + (ulong)value * attr.rate / 100));
    }
}
