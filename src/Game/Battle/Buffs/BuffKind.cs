namespace Qelmarch.Game;

/// <summary>What a kind of buff does: changes values while it lasts, or acts once or in each round.</summary>
sealed class BuffKind
{
    public static readonly BuffKind Plain = new();

    public Change[] Changes { get; init; } = [];
    public Action<BuffBase>? Start { get; init; }
    public Action<BuffBase>? End { get; init; }
    /// <summary>True when `Start` is repeated in each round.</summary>
    public bool EachRound { get; init; }
    /// <summary>True when nothing is left of a buff's effect, such as a dodge that was made. Null for effects that last.</summary>
    public Predicate<BuffBase>? IsUsedUp { get; init; }
    /// <summary>True when its changes depend on how many enemies burn.</summary>
    public bool DependsOnFire { get; init; }
}

/// <summary>Change of a value while a buff lasts. The end takes back exactly what was added.</summary>
/// <param name="AmountOf">Computes the amount to add.</param>
readonly record struct Change(Action<BuffBase, float> Add, Action<BuffBase, float> TakeBack, Func<BuffBase, float> AmountOf)
{
    public Change(Func<RoleData, Modifier> value, Func<BuffBase, float> amountOf)
        : this((buff, amount) => value(buff.bearer.data).Add(buff, amount), (buff, _) => value(buff.bearer.data).TakeBack(buff), amountOf) { }

    /// <summary>Change of an attribute that is a share.</summary>
    public static Change Rate(HeroAttrEnum attr, Func<BuffBase, float> amountOf) =>
        new((buff, amount) => buff.bearer.data.attrEx.Rate(attr) += amount, (buff, amount) => buff.bearer.data.attrEx.Rate(attr) -= amount, amountOf);

    /// <summary>Change of an attribute that is a whole number.</summary>
    public static Change Attr(HeroAttrEnum attr, Func<BuffBase, float> amountOf) => Attr(static data => data.attrEx, attr, amountOf);

    /// <summary>Change of a whole-number attribute on the sheet that `sheet` picks.</summary>
    public static Change Attr(Func<RoleData, HeroAttrSheet> sheet, HeroAttrEnum attr, Func<BuffBase, float> amountOf)
    {
        return new((buff, amount) => Add(buff.bearer, (int)amount), (buff, amount) => Add(buff.bearer, -(int)amount), amountOf);

        void Add(RoleBase role, int amount)
        {
            sheet(role.data)[attr] += amount;
            if (attr == HeroAttrEnum.E_Speed) role.battle.SortTurnOrder();
        }
    }
}
