namespace Qelmarch.Game;

/// <summary>
/// What a kind of buff does to its bearer. Most change some of his values as long as they hold; others do something once, or each
/// round.
/// </summary>
sealed class BuffKind
{
    public static readonly BuffKind Plain = new();

    public Change[] Changes { get; init; } = [];
    public Action<BuffBase>? Start { get; init; }
    public Action<BuffBase>? End { get; init; }
    /// <summary>Its start comes again with each round that it lives to see.</summary>
    public bool EachRound { get; init; }
    /// <summary>How much it changes depends on who is on fire.</summary>
    public bool MindsFire { get; init; }
}

/// <summary>Something that a buff changes while it holds, and by how much. What comes back at its end is what it has added.</summary>
readonly record struct Change(Action<BuffBase, float> Add, Action<BuffBase, float> TakeBack, Func<BuffBase, float> By)
{
    public Change(Func<RoleData, Modifier> value, Func<BuffBase, float> by)
        : this((buff, amount) => value(buff.bearer.data).Add(buff, amount), (buff, _) => value(buff.bearer.data).TakeBack(buff), by) { }

    /// <summary>A share among his attributes, or the chance that goes with a rating.</summary>
    public static Change Rate(HeroAttrEnum attr, Func<BuffBase, float> by) =>
        new((buff, amount) => buff.bearer.data.attrEx.Rate(attr) += amount, (buff, amount) => buff.bearer.data.attrEx.Rate(attr) -= amount, by);

    /// <summary>An attribute that is a whole number.</summary>
    public static Change Attr(HeroAttrEnum attr, Func<BuffBase, float> by) => Attr(static data => data.attrEx, attr, by);

    /// <summary>That of one of his sheets.</summary>
    public static Change Attr(Func<RoleData, HeroAttrSheet> sheet, HeroAttrEnum attr, Func<BuffBase, float> by)
    {
        return new((buff, amount) => Add(buff.bearer, (int)amount), (buff, amount) => Add(buff.bearer, -(int)amount), by);

        void Add(RoleBase role, int amount)
        {
            sheet(role.data)[attr] += amount;
            if (attr == HeroAttrEnum.E_Speed) role.battle.SortTurnOrder();
        }
    }
}
