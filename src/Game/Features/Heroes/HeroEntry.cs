namespace Qelmarch.Game;

/// <summary>
/// A hero as pages list him: one of the player's, or one who could still come. It reads the account's own record, so it always
/// shows the newest state; only his attributes wait for <see cref="Refresh"/>.
/// </summary>
public sealed class HeroEntry
{
    /// <summary>What suits give to damage reduction, crit resistance and their caps only counts in fights, but pages show it.</summary>
    const uint DamReduceBuff = 10062, CritResistBuff = 10077, DamReduceMaxBuff = 10085;

    HeroAttrSheet? attr;

    public ResHeroData HeroData { get; }
    public ResItemData ItemData { get; }

    /// <summary>None for a hero who isn't here.</summary>
    public HeroOneCS? Record { get; private set; }

    public HeroEntry(ResHeroData hero)
    {
        HeroData = hero;
        ItemData = TableResMgr.GetRecordById<ResItemData>(hero.data.id)!;
        Refresh();
    }

    public void Refresh() => (Record, attr) = (CNetSys.Instance.GetHero(HeroId), null);

    public uint HeroId => HeroData.data.id;
    public bool IsMainHero => HeroData.is_main;
    public HeroAttrSheet? Attr => Record == null ? null : attr ??= HeroAttrSheet.Compute(Record);
    public int GongExp => Record?.gong_exp ?? 0;
    public bool UnlockYx => UsedGong?.unlock_yx == true;
    public bool OpenYx => UsedGong?.open_yx == true;
    public uint StarLimit => CNetSys.Instance.GetStarLimit(HeroId);
    public uint SkillLimit => CNetSys.Instance.GetSkillLimit(HeroId);

    /// <summary>The skills that he uses, or would bring along.</summary>
    public IEnumerable<ResSkillData> Skills =>
        (Record?.skill_lst.Where(skill => skill.used).Select(skill => skill.id) ?? HeroData.skillList)
        .Select(id => TableResMgr.GetRecordById<ResSkillData>(id)).OfType<ResSkillData>();

    // For a hero of the player's.
    public float DamReduceRate => Suits(DamReduceBuff) + Attr!.damReduce;
    public float CritResistRate => 1 - 2 / (Suits(CritResistBuff) + Attr!.critResist + 2);
    public float DamReduceMax => Suits(DamReduceMaxBuff) + Attr!.damReduceMax;

    public uint GetMedicineCount(uint itemId) => Record?.medicine_lst.Find(eaten => eaten.itemId == itemId)?.num ?? 0;

    public BagItem? GetWornItem(int slot) => Record == null ? null : CNetSys.Getarmlist(Record).Select(piece => new BagItem(piece)).FirstOrDefault(item => item.Slot == slot);

    HeroGongCS? UsedGong => Record == null ? null : CNetSys.GetHeroGonglist(Record).FindLast(gong => gong.isUse);

    float Suits(uint buff) => Attr!.suitList.Where(effect => effect.Attr.buff_attr_id == buff).Sum(effect => effect.Value * .01f);
}
