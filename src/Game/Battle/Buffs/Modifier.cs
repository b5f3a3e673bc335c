namespace Qelmarch.Game;

/// <summary>
/// Value of a fighter that buffs raise or lower within bounds. When a buff ends, the value is added up anew from the other buffs:
/// subtracting would give a wrong result where a bound has cut something off.
/// </summary>
public sealed class Modifier(float usual = 0, float least = float.NegativeInfinity, float most = float.PositiveInfinity)
{
    readonly float usual = usual;
    List<(BuffBase By, float Amount)>? added;
    float value = usual;

    public static implicit operator float(Modifier modifier) => modifier.value;

    internal void Add(BuffBase by, float amount)
    {
        (added ??= []).Add((by, amount));
        value = Math.Clamp(value + amount, least, most);
    }

    internal void TakeBack(BuffBase by)
    {
        added?.RemoveAll(change => change.By == by);
        value = usual;
        foreach ((_, float amount) in added ?? []) value = Math.Clamp(value + amount, least, most);
    }
}
