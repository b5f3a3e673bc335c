namespace Qelmarch.Game;

/// <summary>A fight with a year monster, which is gone afterwards, won or lost.</summary>
sealed class YearMonsterFight(uint monster, uint number = 0, uint level = 0) : MonsterFight(BattleType.E_YearMonster, monster, number, level)
{
    const int Stars = 6;

    protected override EBattleResultType? Pay => EBattleResultType.YearMonster;

    internal override int DrawStars() => Stars;
    internal override void Book(BattleResult result) { }
}
