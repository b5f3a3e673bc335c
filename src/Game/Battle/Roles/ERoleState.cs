namespace Qelmarch.Game;

/// <summary>What somebody may not do, what he is immune to and what he gives back. Each counts the buffs that say so.</summary>
public sealed class ERoleState
{
    // He can't strike, use ultimates, chase.
    public int noattack, noskill, nophase;
    /// <summary>Taunted: his blows go to whoever did it.</summary>
    public int joked;
    /// <summary>Confused: his blows may hit his own side.</summary>
    public int mess;
    public int immuneneg, immunecontrol, immunefly, immunedown, immuneback, immunemagic, immuneattack, immunebreak;
    public int bouncehurt, bouncecontrol, bounceneg;
    /// <summary>Nobody resists the buffs that he lays.</summary>
    public int nocontrol;
    public int forbidcure, forbid2hp;

    /// <summary>All but two: whoever can't be interrupted or throws bad buffs back keeps that.</summary>
    public void Clear()
    {
        noattack = noskill = nophase = joked = mess = 0;
        immuneneg = immunecontrol = immunefly = immunedown = immuneback = immunemagic = immuneattack = 0;
        bouncehurt = bouncecontrol = nocontrol = forbidcure = forbid2hp = 0;
    }
}

/// <summary>What only holds for one blow. Buffs set it, the blow that uses it clears it.</summary>
public sealed class FRoleTriggerOne
{
    /// <summary>His next blow is a crit.</summary>
    public bool mustcrit;
    /// <summary>He dodges the next blow, or the next normal attack.</summary>
    public bool mustmiss, mustmiss_attack;
    /// <summary>The next blow of this force finishes him.</summary>
    public bool matk_kill, atk_kill;
    /// <summary>Shares that the next blow takes more of him: of either force, or of any.</summary>
    public float atkDamEx, matkDamEx, damEx;
}
