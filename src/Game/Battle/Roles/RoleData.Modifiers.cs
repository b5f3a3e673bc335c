namespace Qelmarch.Game;

// What buffs do to a fighter beside his attributes. Where a value has a bound, only what was really added may be taken back.
public sealed partial class RoleData
{
    /// <summary>Multiplies every shield that he gets.</summary>
    public float ShieldAdd { get; set => field = Math.Max(value, 0); } = 1;
    /// <summary>Multiplies what he takes.</summary>
    public float DamageResist { get; set => field = Math.Max(value, .1f); } = 1;
    /// <summary>Above 0 his blows always hit.</summary>
    public int mustAim;
    /// <summary>In percent of the target's defence, for each force.</summary>
    public float defPenetration { get; set => field = Math.Min(value, 100); }
    public float mdefPenetration { get; set => field = Math.Min(value, 100); }

    // Shares that are added to the damage of each force: what he deals, and what he takes.
    public float atkDamageEx { get; set => field = Math.Max(value, 0); }
    public float matkDamageEx { get; set => field = Math.Max(value, 0); }
    public float atkDamageExBe { get; set => field = Math.Max(value, 0); }
    public float matkDamageExBe { get; set => field = Math.Max(value, 0); }

    /// <summary>The share of his damage that heals him, and what multiplies that.</summary>
    public float attack2hp { get; set => field = Math.Clamp(value, 0, 1); }
    public float atk2HpRate { get => Math.Max(field, 0); set; } = 1;
    public float cureExBe { get; set => field = Math.Max(value, 0); }

    /// <summary>Chances in percent to hit, and to dodge.</summary>
    public float Aim { get; set => field = Math.Max(value, 0); } = 100;
    public float MissRate;

    // More damage to those who suffer over time, burn, or carry several bad states; as true damage; and to him, the weaker he is.
    public float DotDamEx { get; set => field = Math.Max(value, 0); }
    public float BurningDamEx { get; set => field = Math.Max(value, 0); }
    public float NegDamEx { get; set => field = Math.Max(value, 0); }
    public float TrueDamEx { get; set => field = Math.Max(value, 0); }
    public float SubHpExBe { get; set => field = Math.Max(value, 0); }

    public float NormalAtkDamEx;
    /// <summary>Others whom a normal attack hits too.</summary>
    public int NormalAtkCountEx;
    public bool NormalAtkTargetAll;
    /// <summary>Shares added to the ratio of normal attacks, ultimates and chases.</summary>
    public float NormalAtkRatioPercent, EsoAtkRatioPercent, ChaseAtkRatioPercent;

    /// <summary>Multiplies the price of his ultimate.</summary>
    public float EsoEnergyRate { get; set => field = Math.Max(value, 0); } = 1;
    /// <summary>Above 0 every blow takes this instead: a share of his life, or so much.</summary>
    public float DamMax { get; set => field = Math.Max(value, 0); }
    public float DamFixMax { get; set => field = Math.Max(value, 0); }
    /// <summary>What he sets on fire burns so many rounds longer.</summary>
    public int burnRoundEx;
}
