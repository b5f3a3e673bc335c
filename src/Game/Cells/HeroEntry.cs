namespace Qelmarch.Game;

/// <summary>A hero as lists show it, joined or not. Every property reads the account anew.</summary>
[OpenToScripts]
public sealed class HeroEntry(ResHeroData hero)
{
    /// <summary>Buff by which suits raise damage reduction.</summary>
    const uint DamReduceBuff = 10062;
    /// <summary>Buff by which suits raise the cap of damage reduction.</summary>
    const uint DamReduceMaxBuff = 10085;

    public ResHeroData HeroData { get; } = hero;
    public ResItemData ItemData { get; } = TableResMgr.GetRecordById<ResItemData>(hero.data.id)!;

    public uint HeroId => HeroData.data.id;
    public bool IsMainHero => HeroData.is_main;

    /// <summary>Null when the hero hasn't joined.</summary>
    public HeroOneCS? Record => CNetSys.Instance.GetHero(HeroId);

    /// <summary>All attributes, computed at each call; null when the hero hasn't joined.</summary>
    public HeroAttrSheet? Attr => Record is { } record ? HeroAttrSheet.Compute(record) : null;
    /// <summary>Share of all damage that the hero doesn't take.</summary>
    public float DamReduceRate => WithSuits(HeroAttrEnum.E_DamReduce, DamReduceBuff);
    /// <summary>Share by which crits against the hero are rarer.</summary>
    public float CritResistRate => 1 - 2 / (WithSuits(HeroAttrEnum.E_CritResist, BuffIds.CritResistance) + 2);
    /// <summary>Added to the cap of <see cref="DamReduceRate"/>, which depends on the hero's kind of growth.</summary>
    public float DamReduceMax => WithSuits(HeroAttrEnum.E_DamReduceMax, DamReduceMaxBuff);
    public int GongExp => Record?.gong_exp ?? 0;
    /// <summary>True when the special effect of the martial art in use is unlocked.</summary>
    public bool UnlockYx => UsedGong?.unlock_yx == true;
    /// <summary>True when that effect is on in fights.</summary>
    public bool OpenYx => UsedGong?.open_yx == true;
    public uint StarLimit => CNetSys.Instance.GetStarLimit(HeroId);
    public uint SkillLimit => CNetSys.Instance.GetSkillLimit(HeroId);

    /// <summary>Skills in use, or those that the hero would bring.</summary>
    public IEnumerable<ResSkillData> Skills =>
        (Record?.skill_lst.Where(skill => skill.used).Select(skill => skill.id) ?? HeroData.skillList)
        .Select(id => TableResMgr.GetRecordById<ResSkillData>(id)).OfType<ResSkillData>();

    /// <summary>Chips of the hero in the bag, and how many the next star or joining costs; 0 at the last star.</summary>
    public (uint Have, uint Need) ChipsForStar
    {
        get
        {
            uint star = Record == null ? HeroData.data.star : Record.star + 1;
            if (Record != null && star > StarLimit) star = 0;
            return (CNetSys.Instance.GetItemCount(ItemData.data.chip_id), (uint)GameUtil.GetLevelLimitByKind((int)star));
        }
    }

    /// <summary>True when there are enough chips for the hero to join.</summary>
    public bool CanBeCalled
    {
        get
        {
            (uint have, uint need) = ChipsForStar;
            return Record == null && have >= need;
        }
    }

    public uint GetMedicineCount(uint itemId) => Record?.medicine_lst.Find(eaten => eaten.itemId == itemId)?.num ?? 0;

    public BagItem? GetWornItem(int slot) => CNetSys.Instance.Getarmlist(HeroId).Select(piece => new BagItem(piece)).FirstOrDefault(item => item.Slot == slot);

    /// <summary>Rate of an attribute with what suits add to it; 0 when the hero hasn't joined.</summary>
    float WithSuits(HeroAttrEnum attr, uint buff) => Attr is not { } sheet ? 0
        : sheet.Rate(attr) + sheet.suitList.Where(effect => effect.Attr.buff_attr_id == buff && IsPermanent(effect.Attr)).Sum(effect => effect.Value * .01f);

    /// <summary>False for effects on enemies, and for those that last some rounds or wait for a moment of the fight.</summary>
    static bool IsPermanent(SuitAttrData effect) => effect is
    {
        round: 0, tgt_type: TargetRule.Self or TargetRule.Friends,
        trigger: EBuffTriggerEnum.E_Triggernone or EBuffTriggerEnum.E_BatNone or EBuffTriggerEnum.E_BatBegin or EBuffTriggerEnum.E_BatReady,
    };

    HeroGongCS? UsedGong => CNetSys.Instance.GetHeroGonglist(HeroId).FindLast(gong => gong.isUse);
}
