namespace Qelmarch.Game;

/// <summary>
/// A value of a fighter that buffs add to, one after the other, within its bounds. When one of them ends, it is added up anew from
/// those that are left: taking away alone would leave a rest wherever a bound has cut something off.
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
        added?.RemoveAll(one => one.By == by);
        value = usual;
        foreach ((_, float amount) in added ?? []) value = Math.Clamp(value + amount, least, most);
    }
}
