namespace Qelmarch.Game;

/// <summary>A practice against wooden men, which has neither losers nor rewards.</summary>
sealed class TrainingFight(uint monster, uint number = 0, uint level = 0) : MonsterFight(BattleType.E_Deadman, monster, number, level)
{
    const int Stars = 10;

    public override bool IsOnMap => false;
    public override bool IsTraining => true;
    public override int FleeQuestion => FightTexts.AskToStopTraining;

    internal override int DrawStars() => Stars;
    internal override void Book(BattleResult result) { }
}
