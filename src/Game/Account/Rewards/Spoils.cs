namespace Qelmarch.Game;

/// <summary>Rewards of one or more fights.</summary>
sealed class Spoils(uint exp = 0, ulong gold = 0, ulong diamonds = 0)
{
    /// <summary>Items, each once with its number.</summary>
    public List<KeyPairVal> Items { get; } = [];
    public uint Exp { get; set; } = exp;
    public ulong Gold { get; private set; } = gold;
    public ulong Diamonds { get; private set; } = diamonds;

    public Spoils Add(IEnumerable<KeyPairVal> items)
    {
        foreach (KeyPairVal item in items)
            if (item.id != 0 && item.itemNum != 0) GameUtil.AddReward(Items, new(item.id, item.itemNum));
        return this;
    }

    public void Add(uint exp, ulong gold, ulong diamonds = 0)
    {
        Exp = Exp.Plus(exp);
        Gold = Gold.Plus(gold);
        Diamonds = Diamonds.Plus(diamonds);
    }

    public void Add(BattleRewards won)
    {
        Add(won.items);
        Add(won.exp, won.gold);
    }

    /// <summary>Adds the bonus of the month card.</summary>
    public Spoils AddCardBonus()
    {
        Add(CardBonus(Exp), CardBonus(Gold));
        return this;
    }

    /// <summary>What the month card adds to an amount.</summary>
    public static T CardBonus<T>(T amount) where T : struct, System.Numerics.IBinaryInteger<T> =>
        T.CreateSaturating(Math.Round(double.CreateSaturating(amount) * CNetSys.Instance.GetMonthCardExpRate()));
}
