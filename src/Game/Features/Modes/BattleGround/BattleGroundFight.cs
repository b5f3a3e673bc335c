namespace Qelmarch.Game;

/// <summary>A fight on a floor of the battleground. Both sides keep their wounds.</summary>
sealed class BattleGroundFight : BattlePlan
{
    readonly TabBattleGroundData floor;

    BattleGroundFight(TabBattleGroundData floor) : base(BattleType.E_BattleGround, floor.data.battle_id, floor.data.battle_level)
    {
        this.floor = floor;
        (Id, enemyDamageRate) = (floor.data.id, floor.damage_rate);
    }

    /// <summary>The fight on a floor; null when there is no such floor.</summary>
    public static BattleGroundFight? Of(uint floor) => TableResMgr.GetRecordById<TabBattleGroundData>(floor) is { } row ? new(row) : null;

    internal override Action Onward => MapSceneSys.Instance.ChangeBattleGroundMap;

    protected override int? HealthLeft(CSTeamOne enemy) => Account.GetBattleGroundEnemy(enemy.longId)?.challenge_hp;
    protected override HeroAttrSheet AttributesOf(CSTeamOne enemy) => AttributesOf(enemy.hero, floor);

    /// <summary>Attributes of an enemy on a floor.</summary>
    public static HeroAttrSheet AttributesOf(HeroOneCS enemy, TabBattleGroundData floor)
    {
        HeroAttrSheet sheet = HeroAttrSheet.OfMonster(enemy);
        int speed = sheet.speed;
        sheet.Times(floor.hp_rate, floor.attr_rate).speed = speed;
        sheet.Multiply(HeroAttrEnum.E_Speed, floor.speed_rate);
        return sheet;
    }

    /// <summary>Gives a hero the health that earlier fights have left, and the medicines of the run. Those for health heal, up to full health.</summary>
    protected override void Prepare(CSTeamOne hero, FighterStart start)
    {
        BattleGroundCS run = Account.battleGroundCS;
        long health = run.heros.Find(left => left.id == hero.id && left.had_battle)?.hp ?? int.MaxValue;
        foreach (uint id in run.buffs)
            foreach (MedicineAttr bonus in TableResMgr.GetRecordById<ResGoodsMedicineData>(id)?.attr_list ?? [])
            {
                if (bonus.type == HeroAttrEnum.E_Hp) health += (long)(start.attr.hp * (bonus.rate * .01f) + bonus.value);
                else start.Add(bonus);
            }
        start.health = Math.Min(health, start.attr.hp + start.attrEx.hp);
    }

    internal override void SetRewards() =>
        Account.Winnings.SetBattleGroundDrops(Id, EBattleResultType.PiaoMiao, $"{GameUtil.GetText(ModeTexts.Floor, Id)}-{GameUtil.GetMonsterName(Monster)}");

    /// <summary>Books the wounds. Giving up books nothing.</summary>
    internal override void Book(BattleResult result)
    {
        if (result.IsWin) Account.SetBattleGroundWin(result.Heroes);
        else if (!result.HasGivenUp) Account.SetBattleGroundLose(result.Heroes, result.Enemies);
    }
}
