namespace Qelmarch.Game;

/// <summary>State of a fighter at the end of a fight. Health is 0 for the fallen.</summary>
/// <param name="Id">Id of the hero or monster.</param>
/// <param name="LongId">Id of the fighter, which stays the same in every fight against the same enemies.</param>
/// <param name="MaxHp">
/// Health from which damage is counted. That of a weakened boss is rounded up to the next reward, so that none is given twice.
/// </param>
[OpenToScripts]
public readonly record struct FighterState(uint Id, ulong LongId, int Hp, int MaxHp);
