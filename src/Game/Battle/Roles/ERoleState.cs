namespace Qelmarch.Game;

/// <summary>What buffs forbid a fighter, make immune to or reflect. Each field counts the buffs that do so.</summary>
public sealed class ERoleState
{
    /// <summary>Above 0: the fighter can't use normal attacks.</summary>
    public int noattack;
    /// <summary>Above 0: the fighter can't use ultimates, nor the passive skills before the first turn.</summary>
    public int noskill;
    /// <summary>Above 0: the fighter can't chase.</summary>
    public int nophase;
    /// <summary>Above 0: normal attacks go to the fighter who taunted this one.</summary>
    public int joked;
    /// <summary>Above 0: normal attacks may hit the fighter's own side.</summary>
    public int mess;
    /// <summary>Above 0: debuffs have no effect on the fighter, except those that take control away.</summary>
    public int immuneneg;
    /// <summary>Above 0: debuffs that take control away, such as taunts, have no effect on the fighter.</summary>
    public int immunecontrol;
    /// <summary>Above 0: hits don't throw the fighter up.</summary>
    public int immunefly;
    /// <summary>Above 0: hits don't throw the fighter to the ground.</summary>
    public int immunedown;
    /// <summary>Above 0: hits don't push the fighter back.</summary>
    public int immuneback;
    /// <summary>Above 0: hits by inner force deal no damage to the fighter.</summary>
    public int immunemagic;
    /// <summary>Above 0: hits by outer force deal no damage to the fighter.</summary>
    public int immuneattack;
    /// <summary>Above 0: hits don't cancel the fighter's ultimate.</summary>
    public int immunebreak;
    /// <summary>Unused. Buffs of the tables may still raise it.</summary>
    public int bouncehurt;
    /// <summary>Above 0: debuffs that take control away go back to their caster.</summary>
    public int bouncecontrol;
    /// <summary>Above 0: all other debuffs go back to their caster.</summary>
    public int bounceneg;
    /// <summary>Above 0: targets can't resist this fighter's debuffs.</summary>
    public int nocontrol;
    /// <summary>Above 0: the fighter's skills don't heal.</summary>
    public int forbidcure;
    /// <summary>Above 0: the fighter steals no health.</summary>
    public int forbid2hp;

    /// <summary>Resets all states but two: `immunebreak` and `bounceneg` stay.</summary>
    public void Clear()
    {
        noattack = noskill = nophase = joked = mess = 0;
        immuneneg = immunecontrol = immunefly = immunedown = immuneback = immunemagic = immuneattack = 0;
        bouncehurt = bouncecontrol = nocontrol = forbidcure = forbid2hp = 0;
    }
}

/// <summary>Effects of buffs that the next hit uses up.</summary>
public sealed class FRoleTriggerOne
{
    /// <summary>The fighter's next hit is a crit.</summary>
    public bool mustcrit;
    /// <summary>The fighter dodges the next hit.</summary>
    public bool mustmiss;
    /// <summary>The fighter dodges the next normal attack.</summary>
    public bool mustmiss_attack;
    /// <summary>The next hit by inner force fells the fighter. No buff sets it.</summary>
    public bool matk_kill;
    /// <summary>The next hit by outer force fells the fighter. No buff sets it.</summary>
    public bool atk_kill;
    /// <summary>Share by which the next hit by outer force deals more damage. No buff sets it.</summary>
    public float atkDamEx;
    /// <summary>Share by which the next hit by inner force deals more damage. No buff sets it.</summary>
    public float matkDamEx;
    /// <summary>Share by which the next hit by any force deals more damage.</summary>
    public float damEx;
}
