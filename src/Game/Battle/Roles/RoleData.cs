namespace Qelmarch.Game;

/// <summary>Life, shield and strength of a fighter, and all that a fight has changed of them.</summary>
public sealed partial class RoleData(RoleBase role, HeroOneCS hero, HeroAttrSheet basis)
{
    readonly HeroAttrSheet battle = new();

    public readonly RoleBase role = role;
    public readonly HeroOneCS hero = hero;
    /// <summary>What he came with.</summary>
    public readonly HeroAttrSheet attr = basis;
    /// <summary>What buffs and medicines have added. Buffs change this one.</summary>
    public readonly HeroAttrSheet attrEx = new();

    /// <summary>The sum of both, none of it lower than a fight can bear. Read it again after every change.</summary>
    public HeroAttrSheet attrBattle
    {
        get
        {
            battle.SetSum(attr, attrEx);
            return battle;
        }
    }

    /// <summary>What his losses are counted from; see <see cref="FighterState"/>.</summary>
    public int CurrentMaxhp { get; private set; }
    public int mHp { get; private set; }
    public int LifeBrought { get; private set; }
    public int mWall { get; private set; }
    /// <summary>The strongest that his present shield has been.</summary>
    public int maxWall { get; private set; }

    public int maxHP => attrBattle.maxHp;
    public float hpRate => mHp / (float)maxHP;
    public int subHp => maxHP - mHp;
    public float subHpRate => subHp / (float)maxHP;
    public int CurrentSubhp => CurrentMaxhp - mHp;

    /// <summary>The rate after the last loss or gain. Who grows in between can fall below half without being hit.</summary>
    internal float hpRateLast;

    internal void AddHp(int delta) => mHp = (int)Math.Clamp((long)mHp + delta, 0, maxHP);

    internal void AddWall(int delta)
    {
        long wall = (long)mWall + delta;
        maxWall = int.CreateSaturating(Math.Max(wall, maxWall));
        mWall = (int)Math.Clamp(wall, 0, maxWall);
        if (mWall == 0) maxWall = 0;
    }
}
