namespace Qelmarch.Game;

/// <summary>Look-ups in the tables: texts, numbers, names and rolls. One file for each subject; those in Account/Lookups ask the account, too.</summary>
[OpenToScripts]
public static partial class GameUtil;
