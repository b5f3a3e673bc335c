namespace Qelmarch.Game;

/// <summary>Effect of a worn set or piece, with its present value.</summary>
public readonly record struct WornEffect(SuitAttrData Attr, float Value);

/// <summary>
/// Attributes of a fighter. Each fighter has three sheets: the attributes before the fight, the changes during the fight, and the sum
/// of both.
/// </summary>
public sealed partial class HeroAttrSheet
{
    // Indexed by attribute.
    readonly int[] whole = new int[(int)HeroAttrEnum.E_TrueDamage + 1];
    readonly float[] rates = new float[(int)HeroAttrEnum.E_AttrGongLvupRate + 1];

    /// <summary>Most health that the fighter can have in this fight.</summary>
    public int maxHp;
    /// <summary>Share of the damage taken that is reflected to the attacker.</summary>
    public float reflectRate;
    /// <summary>Percentage by which the fighter deals more damage.</summary>
    public float damBonus;
    /// <summary>Percentage by which the fighter takes less damage.</summary>
    public float damTakenCut;

    /// <summary>Effects of equipment that wait for a moment of the fight.</summary>
    public readonly List<WornEffect> suitList = [];
    /// <summary>Entries of seals that only work in fights.</summary>
    public readonly List<SealValue> entryList = [];

    /// <summary>Attributes that are whole numbers.</summary>
    public ref int this[HeroAttrEnum attr] => ref whole[(int)attr];

    /// <summary>Attributes that are shares, and what is added to the chances of a crit, a combo and control.</summary>
    public ref float Rate(HeroAttrEnum attr) => ref rates[(int)attr];

    public ref int hp => ref this[HeroAttrEnum.E_Hp];
    public ref int attack => ref this[HeroAttrEnum.E_Attack];
    public ref int defence => ref this[HeroAttrEnum.E_Defence];
    public ref int magAttack => ref this[HeroAttrEnum.E_MagAttack];
    public ref int magDefence => ref this[HeroAttrEnum.E_MagDefence];
    public ref int speed => ref this[HeroAttrEnum.E_Speed];
    public ref int crit => ref this[HeroAttrEnum.E_Crit];
    public ref int critDam => ref this[HeroAttrEnum.E_CritDam];
    public ref int combo => ref this[HeroAttrEnum.E_Combo];
    public ref int control => ref this[HeroAttrEnum.E_Control];
    /// <summary>Damage that each hit deals besides, and that no defence lowers. Nothing raises it.</summary>
    public ref int trueDamage => ref this[HeroAttrEnum.E_TrueDamage];
    public ref float critRateEx => ref Rate(HeroAttrEnum.E_Crit);
    public ref float comboRateEx => ref Rate(HeroAttrEnum.E_Combo);
    public ref float controlRateEx => ref Rate(HeroAttrEnum.E_Control);
    public ref float damReduce => ref Rate(HeroAttrEnum.E_DamReduce);
    public ref float damReduceMax => ref Rate(HeroAttrEnum.E_DamReduceMax);
    public ref float critResist => ref Rate(HeroAttrEnum.E_CritResist);
    /// <summary>Percentage of the damage dealt that heals the fighter.</summary>
    public ref float eatBlood => ref Rate(HeroAttrEnum.E_EatBlood);

    /// <summary>Adds an amount, and a percentage of the present value.</summary>
    public void AddAttr(HeroAttrEnum attr, int value, int percent = 0)
    {
        value = Math.Abs(value);
        percent = Math.Max(percent, 0);
        switch (attr)
        {
            case >= HeroAttrEnum.E_Hp and <= HeroAttrEnum.E_Control:
                this[attr] = int.CreateSaturating((long)this[attr] * (100 + percent) / 100 + value);
                break;
            case HeroAttrEnum.E_DamReduce or HeroAttrEnum.E_CritResist or HeroAttrEnum.E_DamReduceMax:
                Rate(attr) = Rate(attr) * (1 + percent * .01f) + value * .01f;
                break;
            case HeroAttrEnum.E_EatBlood:
                eatBlood = eatBlood * (1 + percent * .01f) + value;
                break;
        }
    }

    /// <summary>Adds the value of an effect, which is an amount or a percentage.</summary>
    public void AddAttrValue(HeroAttrEnum attr, float value, ValueKind kind)
    {
        float amount = MathF.Round(value), part = Math.Abs(value) * .01f;
        switch (kind, attr)
        {
            case (_, >= HeroAttrEnum.E_AttrEquipEnhanceRate and <= HeroAttrEnum.E_AttrGongLvupRate):
                Rate(attr) += amount;
                break;
            case (ValueKind.Percent, HeroAttrEnum.E_Crit or HeroAttrEnum.E_Combo or HeroAttrEnum.E_Control or HeroAttrEnum.E_DamReduce
                or HeroAttrEnum.E_CritResist or HeroAttrEnum.E_DamReduceMax):
                Rate(attr) += part;
                break;
            case (ValueKind.Percent, >= HeroAttrEnum.E_Hp and <= HeroAttrEnum.E_Control):
            case (ValueKind.PercentOfAttribute, HeroAttrEnum.E_Crit or HeroAttrEnum.E_Control):
                this[attr] = (int)Math.Round(this[attr] * (1 + Math.Abs((double)value) * .01));
                break;
            case (_, >= HeroAttrEnum.E_Hp and <= HeroAttrEnum.E_Control):
                this[attr] = int.CreateSaturating((long)this[attr] + (int)amount);
                break;
            case (_, HeroAttrEnum.E_DamReduce):
                damReduce += amount * .01f;
                break;
        }
    }

    /// <summary>Adds the effect of a medicine; its percentages refer to the attributes before the fight.</summary>
    public void AddDerived(HeroAttrSheet basis, HeroAttrEnum attr, uint value, uint percent)
    {
        if (attr is >= HeroAttrEnum.E_Hp and <= HeroAttrEnum.E_Control)
            this[attr] = int.CreateSaturating(this[attr] + (long)basis[attr] * percent / 100 + value);
        else if (attr == HeroAttrEnum.E_DamReduceMax) damReduceMax += percent * .01f;
    }

    /// <summary>Multiplies all whole attributes.</summary>
    public void Scale(float factor)
    {
        if (factor == 1) return;
        for (HeroAttrEnum attr = HeroAttrEnum.E_Hp; attr <= HeroAttrEnum.E_Control; attr++) this[attr] = (int)(this[attr] * factor);
    }

    /// <summary>Sets this sheet to the sum of two others, with a lower bound for each attribute.</summary>
    public void SetSum(HeroAttrSheet basis, HeroAttrSheet extra)
    {
        for (int i = 0; i < whole.Length; i++) whole[i] = int.CreateSaturating((long)basis.whole[i] + extra.whole[i]);
        for (int i = 0; i < rates.Length; i++) rates[i] = basis.rates[i] + extra.rates[i];
        maxHp = int.CreateSaturating((long)basis.maxHp + extra.maxHp);
        reflectRate = basis.reflectRate + extra.reflectRate;
        damBonus = basis.damBonus + extra.damBonus;
        damTakenCut = basis.damTakenCut + extra.damTakenCut;
        ApplyFloor();
    }

    void ApplyFloor()
    {
        maxHp = Math.Max(maxHp, 1);
        for (int i = 0; i < whole.Length; i++)
        {
            int least = (HeroAttrEnum)i is >= HeroAttrEnum.E_Attack and <= HeroAttrEnum.E_Speed ? 1 : 0;
            whole[i] = Math.Max(whole[i], least);
        }
        damReduce = Math.Max(damReduce, 0);
        damReduceMax = Math.Max(damReduceMax, 0);
        critResist = Math.Max(critResist, 0);
        reflectRate = Math.Max(reflectRate, 0);
    }
}
