namespace Qelmarch.Game;

/// <summary>A reward box in the endless tower. Keys or diamonds open it.</summary>
public sealed class BoxEndless2D : Box2D
{
    /// <summary>Highest number, of 0 to 99, with which no box is drawn.</summary>
    const int MaxBlank = 50;

    /// <summary>The box of a floor's boss comes when the boss is beaten, others are drawn at random. Once it is there, a box stays.</summary>
    protected override bool IsPlant()
    {
        bool hasCome = HadPlant || (Map.IsEndlessRoomBoss() ? Account.roomCS.boss_over : Draw());
        return hasCome && base.IsPlant();
    }

    /// <summary>Draws only when the map is shown. While it is loaded, objects are asked, too, and a second draw would bring more boxes.</summary>
    static bool Draw() => Map.HasEnterMap && Chance.Whole(0, 100) > MaxBlank;

    public override void OnReached(ClickToMove role) => Map.FireReached(this);
}
