namespace Qelmarch.Game;

/// <summary>One of several outcomes: a code or an id, its count, and its range on the scale of all weights.</summary>
[OpenToScripts]
public sealed record TabCardData(int cardType, float minRate, float maxRate, uint num);
