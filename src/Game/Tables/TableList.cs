namespace Qelmarch.Game.Tables;

public static partial class TableResMgr
{
    /// <summary>Every table: the name of its asset, and the row object that the game reads.</summary>
    static readonly Dictionary<TableIdx, TableEntry> Entries = new()
    {
        [TableIdx.cIdxPageValue] = new TableEntry<ResPageValueInfo>("PageValue", r => r.id, r => new TabPageValueData(r)),
        [TableIdx.cIdxHero] = new TableEntry<ResHeroInfo>("Hero", r => r.id, r => new ResHeroData(r)),
        [TableIdx.cIdxHeroExp] = new TableEntry<ResHeroExpInfo>("HeroExp", r => r.id, r => r),
        [TableIdx.cIdxSkill] = new TableEntry<ResSkillInfo>("Skill", r => r.id, r => new ResSkillData(r)),
        [TableIdx.cIdxItem] = new TableEntry<ResItemInfo>("Item", r => r.id, r => new ResItemData(r)),
        [TableIdx.cIdxBuff] = new TableEntry<ResBuffInfo>("Buff", r => r.id, r => new ResBuffData(r)),
        [TableIdx.cIdxBuffEffect] = new TableEntry<ResBuffEffectInfo>("BuffEffect", r => r.id, r => new TabBuffEffectData(r)),
        [TableIdx.cIdxPlayerSkill] = new TableEntry<ResPlayerSkillsInfo>("PlayerSkills", r => r.id, r => new ResPlayerSkillsData(r)),
        [TableIdx.cIdxPlayerRandomSkill] = new TableEntry<ResPlayerRandomSkillInfo>("PlayerRandomSkill", r => r.id, r => new ResPlayerRandomSkillData(r)),
        [TableIdx.cIdxItemComp] = new TableEntry<ResItemCompInfo>("ItemComp", r => r.id, r => new ResGoodsCompData(r)),
        [TableIdx.cIdxEquipAttr] = new TableEntry<ResEquipAttrInfo>("EquipAttr", r => r.id, r => new ResEquipData(r)),
        [TableIdx.cIdxHeroAttr] = new TableEntry<ResHeroAttrInfo>("HeroAttr", r => r.id, r => new TabHeroParamData(r)),
        [TableIdx.cIdxHeroTypeGrow] = new TableEntry<ResHeroTypeGrowInfo>("HeroTypeGrow", r => r.id, r => r),
        [TableIdx.cIdxHeroStarGrow] = new TableEntry<ResHeroStarGrowInfo>("HeroStarGrow", r => r.id, r => r),
        [TableIdx.cIdxItemMedicine] = new TableEntry<ResItemMedicineInfo>("ItemMedicine", r => r.id, r => new ResGoodsMedicineData(r)),
        [TableIdx.cIdxItemSuit] = new TableEntry<ResSuitAttrInfo>("SuitAttr", r => r.id, r => new TabSuitParamData(r)),
        [TableIdx.cIdxItemCard] = new TableEntry<ResItemCardInfo>("ItemCard", r => r.id, r => new ResGoodsCardData(r)),
        [TableIdx.cIdxShopItem] = new TableEntry<ResShopItemInfo>("ShopItem", r => r.id, r => new ResShopGoodsData(r)),
        [TableIdx.cIdxSkillGrow] = new TableEntry<ResSkillGrowInfo>("SkillGrow", r => r.id, r => new TabSkillGrowData(r)),
        [TableIdx.cIdxCoinRate] = new TableEntry<ResCoinRateInfo>("CoinRate", r => r.id, r => new TabCoinRateData(r)),
        [TableIdx.cIdxHeroAttrStarGrow] = new TableEntry<ResHeroAttrStarGrowInfo>("HeroAttrStarGrow", r => r.id, r => new TabHeroAttrStarGrowData(r)),
        [TableIdx.cIdxEquipQuality] = new TableEntry<ResEquipQualityInfo>("EquipQuality", r => r.id, r => new TabEquipQualityData(r)),
        [TableIdx.cIdxEquipDevour] = new TableEntry<ResEquipDevourInfo>("EquipDevour", r => r.id, r => new TabEquipDevourData(r)),
        [TableIdx.cIdxEquipDevourExp] = new TableEntry<ResEquipDevourExpInfo>("EquipDevourExp", r => r.id, r => new TabEquipDevourExpData(r)),
        [TableIdx.cIdxEquipEntry] = new TableEntry<ResEquipEntryInfo>("EquipEntry", r => r.id, r => new TabEquipEntryData(r)),
        [TableIdx.cIdxGong] = new TableEntry<ResGongInfo>("Gong", r => r.id, r => new TabGongData(r)),
        [TableIdx.cIdxAcupoint] = new TableEntry<ResAcupointInfo>("Acupoint", r => r.id, r => new TabAcupointData(r)),
        [TableIdx.cIdxSarira] = new TableEntry<ResSariraInfo>("Sarira", r => r.id, r => new TabSariraData(r)),
        [TableIdx.cIdxDuskfangUp] = new TableEntry<ResDuskfangUpInfo>("DuskfangUp", r => r.id, r => new TabDuskfangUpData(r)),
        [TableIdx.cIdxGem] = new TableEntry<ResGemInfo>("Gem", r => r.id, r => new ResGemData(r)),
        [TableIdx.cIdxJadeAttr] = new TableEntry<ResJadeAttrInfo>("JadeAttr", r => r.id, r => new ResJadeAttrData(r)),
        [TableIdx.cIdxGemCombineAttr] = new TableEntry<ResGemCombineAttrInfo>("GemCombineAttr", r => r.t_id, r => new ResGemCombineAttrData(r)),
        [TableIdx.cIdxHeroRise] = new TableEntry<ResHeroRiseInfo>("HeroRise", r => r.id, r => new TabHeroRiseData(r)),
        [TableIdx.cIdxControlVal] = new TableEntry<ResControlValInfo>("ControlVal", r => r.id, r => new TabControlValData(r)),
    };
}
