namespace Qelmarch.Game.Account;

/// <summary>How somebody comes out of a fight. Without life: he fell.</summary>
/// <param name="Id">Hero or monster.</param>
/// <param name="LongId">The same person in every fight against these enemies.</param>
/// <param name="MaxHp">
/// What his losses are counted from. A boss who came wounded is counted from the next full ten million, so that no loss is rewarded
/// twice.
/// </param>
public readonly record struct FighterState(uint Id, ulong LongId, int Hp, int MaxHp);
