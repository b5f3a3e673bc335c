namespace Qelmarch.Game;

/// <summary>From where a skill is cast, as tables number it.</summary>
enum CastPlace
{
    Own = 1, FirstTarget, MiddleOfFoes, FrontOfFoes, RowOfTarget, OwnMiddle, OwnFront,
}
