namespace Qelmarch.Game;

/// <summary>A reward box in the endless tower. Keys or diamonds open it.</summary>
public sealed class BoxEndless2D : Box2D
{
    const int Seldom = 50;

    protected override bool IsPlant() =>
        (HadPlant || (Map.IsEndlessRoomBoss() ? Account.roomCS.boss_over : Chance.Whole(0, 100) > Seldom)) && base.IsPlant();

    public override void OnReached(ClickToMove role) => Map.FireReached(this);
}
