/*
 * Computes a hero's attribute sheet from tables and account data, for the equipment worn or for
 * any other list of items. A Builder made for one computation writes whole attributes straight
 * into the sheet, while summable percentages, suit counts and the duskfang wait in its fields
 * until all pieces are read. Effects tied to a moment of the fight and seal entries of other kinds
 * are not computed here but listed in the sheet. Star percentages and the rise bonus come last, so
 * stars also raise what equipment and martial arts gave.
 */
namespace Qelmarch.Game;

public sealed partial class HeroAttrSheet
{
    /// <summary>Attributes of a hero with growth, medicines, equipment and martial arts.</summary>
    public static HeroAttrSheet Compute(HeroOneCS hero) => Compute(hero, CNetSys.Getarmlist(hero));

    /// <summary>Attributes that the hero would have with other equipment.</summary>
    public static HeroAttrSheet Compute(HeroOneCS hero, List<ItemOneCs> worn) => new Builder(hero, worn).Build();

    /// <summary>Adds up the sources in a fixed order: a percentage only applies to what was added before it.</summary>
    sealed class Builder(HeroOneCS hero, List<ItemOneCs> worn)
    {
        readonly HeroAttrSheet sheet = new();
        /// <summary>
        /// Throws for an unknown hero, so no sheet is begun without a row.
        /// </summary>
        readonly ResHeroData row = FindHero(hero.id);
        readonly List<HeroGongCS> gongs = CNetSys.GetHeroGonglist(hero);
        /// <summary>Sums of percentages by attribute. They are applied once, after all amounts.</summary>
        readonly float[] percents = new float[(int)HeroAttrEnum.E_AttrGongLvupRate + 1];
        readonly List<(uint Suit, uint Pieces)> suits = [];
        ItemOneCs? duskfang;

        /// <summary>
        /// Call it once per Builder: the fields keep their sums, and a second call would add
        /// everything again.
        /// </summary>
        public HeroAttrSheet Build()
        {
            AddGrowth();
            AddMedicines();
            foreach (ItemOneCs piece in worn) AddPiece(piece);
            // Needs all pieces read first, as both the number of pieces in a suit and the
            // duskfang's level are known only then.
            AddSuits();
            AddGongs();
            // Two bonuses of 10 percent give 20 percent here, not 21. For crit, combo and control
            // the sum goes to the added chance instead of the whole number.
            for (int attr = 0; attr < percents.Length; attr++)
                if (percents[attr] != 0) sheet.AddAttrValue((HeroAttrEnum)attr, percents[attr], ValueKind.Percent);
            AddStars();
            AddRise();
            return sheet;
        }

        void AddGrowth()
        {
            List<GrowValue> kind = TypeGrowth(row);
            // The list of the type starts with health at index 0, hence attr - 1. A growth of 200
            // with a type value of 150 gives 300.
            for (int attr = (int)HeroAttrEnum.E_Hp; attr <= (int)HeroAttrEnum.E_Control; attr++)
                sheet.whole[attr] = (int)Math.Round(Growth((uint)attr) * (double)kind[attr - 1].value / 100);
        }

        uint Growth(uint attr)
        {
            uint level = hero.level;
            // Health comes from the table of levels, the other attributes from start values and
            // stages.
            if (attr == (uint)HeroAttrEnum.E_Hp) return TableResMgr.GetRecordById<TabMonsterAttrData>(level)?.tab_data.herohp ?? 0;
            // Level 0 must leave here, because level - 1 below is unsigned and would wrap around.
            if (level == 0 || TableResMgr.GetRecordById<ResHeroStarGrowInfo>(attr) is not { } grow) return 0;
            // Level 60 gives the start value plus 24 steps of stage one, 25 of stage two and 10 of
            // stage three. From level 99 on nothing more is added.
            return grow.start_value
                + grow.stage_one * (level < 24 ? level - 1 : 24)
                + grow.stage_two * Steps(25)
                + grow.stage_three * Steps(50)
                + grow.stage_four * Steps(75);

            // The last level of a band counts for two steps, the first level of the next one for none.
            uint Steps(uint first)
            {
                if (level < first) return 0;
                return level < first + 24 ? level - first : 25;
            }
        }

        void AddMedicines()
        {
            // AddAttr applies the percentage before it adds the amount: at 1000, three medicines
            // of amount 50 and rate 10 give 1300 + 150 = 1450.
            foreach (AttrMedicineCs eaten in hero.medicine_lst)
                foreach (MedicineAttr attr in TableResMgr.GetRecordById<ResGoodsMedicineData>(eaten.itemId)?.attr_list ?? [])
                    if (attr.type is not (HeroAttrEnum.E_Exp or HeroAttrEnum.E_ExpRate))
                        sheet.AddAttr(attr.type, (int)(attr.value * eaten.num), (int)(attr.rate * eaten.num));
        }

        void AddPiece(ItemOneCs piece)
        {
            if (TableResMgr.GetRecordById<ResItemData>(piece.itemId) is not { } item) return;
            // Without details a piece still gives its basic attributes and counts for its suit,
            // but has no traits, qualities or seals.
            EquipOneCs? details = CNetSys.Instance.GetEquipOneCs(piece.guid);
            if (item.slots == ItemSlot.E_Fashion)
            {
                // Fashion ends here: it gives only jade and gems, and never counts for a suit.
                if (details != null) AddJade(piece, item, details);
                return;
            }

            ResEquipData? equip = CNetSys.GetEquiAttrData(piece.itemId);
            AddFlat(equip?.attr, piece.enhance_lv);
            if (item.data.suitid != 0) CountSuit(item.data.suitid);
            if (item.sub_type == ItemType.E_Duskfang) duskfang = piece;
            if (details == null) return;

            if (details.eatLevel != 0 && TableResMgr.GetRecordById<TabEquipDevourData>(details.eatID) is { } trait)
                foreach (SuitAttrData attr in trait.suitParam) Apply(attr, attr.value);
            // The row of the equipment supplies the factor for its qualities, so without a row
            // they are skipped.
            if (equip != null)
                foreach (uint id in details.qualityList)
                    foreach (SuitAttrData attr in TableResMgr.GetRecordById<TabEquipQualityData>(id)?.suitParam ?? [])
                        Apply(attr, attr.value * equip.data.eat_float);
            foreach (SealValue seal in details.sealList)
            {
                if (TableResMgr.GetRecordById<TabEquipEntryData>(seal.sealId) is not { } entry) continue;
                // The full value goes to each attribute of the entry: a seal of 5 on two
                // attributes adds 5 percent to both.
                if (entry.tab_data.type == SealKind.Attribute) foreach (uint attr in entry.attrs) AddPercent(attr, seal.sealValue);
                else sheet.entryList.Add(seal);
            }
        }

        void AddJade(ItemOneCs piece, ResItemData item, EquipOneCs details)
        {
            foreach (SealValue attr in details.jade_attr_list)
            {
                if (TableResMgr.GetRecordById<ResJadeAttrData>(attr.sealId) is not { } jade) continue;
                // A growth of 0.1 at enhancement 5 turns a jade value of 100 into 150.
                float growth = jade.GrowthAt(item.quality) * piece.enhance_lv;
                sheet.AddAttr(jade.attr.data.type, (int)(attr.sealValue * (1 + growth)));
            }
            foreach (uint gem in details.gem_ids)
                if (gem != 0) AddFlat(TableResMgr.GetRecordById<ResGemData>(gem)?.attr, 0);

            if (AppHelper.GetGemCombineAttr(details.gem_ids) is not { } set) return;
            // Ids of 0 are in the count too. A gem level of 12 with 4 ids gives 8 steps.
            long steps = AppHelper.GetGemLevel(details.gem_ids) - details.gem_ids.Count;
            foreach (SuitAttrData attr in set.attr) ApplyTogether(attr, attr.value + attr.value_enhance * steps);
        }

        void CountSuit(uint id)
        {
            int at = suits.FindIndex(suit => suit.Suit == id);
            if (at < 0) suits.Add((id, 1));
            else suits[at] = (id, suits[at].Pieces + 1);
        }

        void AddSuits()
        {
            uint grown = duskfang?.enhance_lv ?? 0;
            // Smaller stages stay active: four pieces bring the effects for two and for four. Only
            // effects that need a single piece grow with the duskfang.
            foreach ((uint id, uint pieces) in suits)
                foreach (SuitAttrData attr in TableResMgr.GetRecordById<TabSuitParamData>(id)?.suitParam ?? [])
                    if (attr.needNum <= pieces) ApplyTogether(attr, attr.needNum == 1 ? attr.ValueAt(grown) : attr.value);
        }

        /// <summary>All martial arts count; acupoints only those of the one in use.</summary>
        void AddGongs()
        {
            foreach (HeroGongCS gong in gongs)
            {
                // Level 1 gives the plain table value, so steps start at 0, unlike enhancement,
                // where level 0 does.
                AddFlat(TableResMgr.GetRecordById<TabGongData>(gong.book_id)?.gong_attr, gong.level - 1);
                if (!gong.isUse) continue;
                foreach (AcupointOneCS point in gong.open_list)
                    AddFlat(TableResMgr.GetRecordById<TabAcupointData>(point.id)?.attr, point.level - 1);
            }
        }

        void AddStars()
        {
            // The first star gives the plain value: 10 with an enhancement of 5 makes 20 percent
            // at three stars. Crit and control need the other kind, since a plain percentage would
            // raise their added chance, not the whole number.
            foreach ((int type, ResAttr attr) in FindHeroAttr(hero.id)?.dic ?? [])
                sheet.AddAttrValue((HeroAttrEnum)type, attr.value + attr.enhance * (hero.star - 1f),
                    (HeroAttrEnum)type is HeroAttrEnum.E_Crit or HeroAttrEnum.E_Control ? ValueKind.PercentOfAttribute : ValueKind.Percent);
        }

        void AddRise()
        {
            // A balanced hero with a sum of 10 deals 5 percent more and takes 5 percent less.
            float sum = RiseSteps.SumTo(hero.rise.level, static step => step.attr_rate);
            (sheet.damBonus, sheet.damTakenCut) = row.data.grow_type switch
            {
                GrowthKind.Attacker => (sum, 0),
                GrowthKind.Balanced => (sum / 2, sum / 2),
                GrowthKind.Sturdy => (0, sum),
                _ => (0f, 0f),
            };
        }

        void AddFlat(List<ResEquipAttr>? attrs, float steps)
        {
            // Decimals are cut after the steps are added: 50 with 3 steps of 2.5 gives 57.
            foreach (ResEquipAttr attr in attrs ?? []) sheet.AddAttr(attr.type, (int)(attr.value + steps * attr.enhance));
        }

        /// <summary>Adds an effect without a moment at once; others wait for the fight.</summary>
        void Apply(SuitAttrData attr, float value)
        {
            // A percentage applied here multiplies the present value at once, so those of traits
            // and qualities compound, and later amounts don't profit from them.
            if (attr.trigger == EBuffTriggerEnum.E_BatNone) sheet.AddAttrValue((HeroAttrEnum)attr.buff_attr_id, value, attr.buff_attr_type);
            else sheet.suitList.Add(new(attr, value));
        }

        /// <summary>Applies an effect, and sums up its percentage with those of other pieces.</summary>
        void ApplyTogether(SuitAttrData attr, float value)
        {
            if (attr is { trigger: EBuffTriggerEnum.E_BatNone, buff_attr_type: ValueKind.Percent }) AddPercent(attr.buff_attr_id, value);
            else Apply(attr, value);
        }

        void AddPercent(uint attr, float value)
        {
            // The id comes from a table, so it is checked before it serves as an index.
            if (attr < percents.Length) percents[attr] += value;
            else Log.Warning($"Nothing has a percentage of attribute {attr}.");
        }
    }
}
