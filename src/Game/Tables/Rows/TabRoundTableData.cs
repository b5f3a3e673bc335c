namespace Qelmarch.Game.Tables;

/// <summary>One slice of a wheel of 100: a number from min to max gives this item, a number that no slice holds gives none.</summary>
public sealed record TabRoundTableData(uint id, float minRate, float maxRate, uint num);
