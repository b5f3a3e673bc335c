namespace Qelmarch.Game;

/// <summary>A fight in the endless tower. Each beaten monster of a floor weakens the floor's boss.</summary>
sealed class EndlessTowerFight(uint monster, uint number = 0, uint level = 0) : MonsterFight(BattleType.E_Endless, monster, number, level)
{
    /// <summary>Share by which each beaten monster of the floor weakens its boss.</summary>
    const float LossOfKill = .05f;
    /// <summary>Lowest share of its attributes that a boss keeps.</summary>
    const float MinBossShare = .5f;

    protected override EBattleResultType? Pay => EBattleResultType.EndlessRoom;
    protected override string Title => $"{GameUtil.GetText(MapTexts.Floor, Account.roomCS.layer)}-{MonsterName}";
    protected override PlantKind? Return => PlantKind.Monster;

    bool IsBoss => Kind == MonsterType.E_BossMonster;
    static ResEndlessTowerInfo? Floor => AppHelper.GetEndlessTowerTable(Account.roomCS.layer)?.data;

    internal override int DrawStars() => (int)((IsBoss ? Floor?.b_star : Floor?.m_star) ?? 0);

    /// <summary>Multiplies all attributes but health.</summary>
    protected override HeroAttrSheet AttributesOf(CSTeamOne enemy)
    {
        HeroAttrSheet sheet = base.AttributesOf(enemy);
        if (Floor is not { } floor) return sheet;
        (float damage, float resist, float others) = IsBoss ? (floor.b_dam, floor.b_def, floor.b_attr) : (floor.m_dam, floor.m_def, floor.m_attr);
        float left = IsBoss ? Math.Max(1 - LossOfKill * Account.roomCS.kill_num, MinBossShare) : 1;
        for (HeroAttrEnum attr = HeroAttrEnum.E_Attack; attr <= HeroAttrEnum.E_Control; attr++)
            sheet.Multiply(attr, left * attr switch
            {
                HeroAttrEnum.E_Attack or HeroAttrEnum.E_MagAttack => damage,
                HeroAttrEnum.E_Defence or HeroAttrEnum.E_MagDefence => resist,
                _ => others,
            });
        return sheet;
    }

    /// <summary>Counts the win. A boss gives two keys when no other monster of the floor was beaten, otherwise one.</summary>
    protected override void CountKill()
    {
        if (!IsBoss)
        {
            Account.SetEL_killnum();
            return;
        }
        Account.SetEL_bossOver();
        Account.SetELDrop_Key(Account.roomCS.kill_num == 0 ? 2 : 1);
    }
}
