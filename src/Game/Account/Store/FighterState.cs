namespace Qelmarch.Game.Account;

/// <summary>How somebody comes out of a fight. Without life: he fell.</summary>
/// <param name="Id">Hero or monster.</param>
/// <param name="LongId">The same person in every fight against these enemies.</param>
public readonly record struct FighterState(uint Id, ulong LongId, int Hp, int MaxHp);
