namespace Qelmarch.Game;

/// <summary>An item, its count, and its range on a scale from 0 to 100. A roll that falls into no range gives nothing.</summary>
[OpenToScripts]
public sealed record TabRoundTableData(uint id, float minRate, float maxRate, uint num);
