namespace Qelmarch.Game;

/// <summary>A monster in the endless tower; each floor has others.</summary>
public sealed class MonsterEndless2D : Monster2D
{
    protected override uint GetPlantID() => (uint)Place.Id + (uint)Math.Max(Account.roomCS.layer, 1) - 1;

    protected override string TitleOf(ResMonsterData monster) => monster.monster_type == MonsterType.E_BossMonster ? "首领（危）\n" : base.TitleOf(monster);
    protected override string LevelOf() => $"第{Account.roomCS.layer}层\n";

    protected override bool Fight(ResMonsterData monster) =>
        Fight(BattleType.E_Endless, EBattleResultType.EndlessRoom, $"{LevelOf().TrimEnd()}-{monster.monster_name}");
}
