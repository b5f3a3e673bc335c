namespace Qelmarch.Game;

/// <summary>What a won chip battle brings, and what it costs to sweep it.</summary>
static class ChipBattleRewards
{
    /// <summary>Percent of fights that bring diamonds.</summary>
    const int DiamondPercent = 35;
    /// <summary>Percent of fights that bring diamonds in a sweep after an advert.</summary>
    const int FreeDiamondPercent = 40;

    public static uint FightsLeft(ChipBattleOneCs battle) => battle.chance + CNetSys.Tries * battle.refresh;

    /// <summary>Diamonds for sweeping all tries that are left, refills included.</summary>
    public static ulong PriceOfAll(ChipBattleOneCs battle) =>
        (ulong)GameUtil.GetControlValInt(PriceValues.ChipBattleSweep) * FightsLeft(battle)
        + (ulong)GameUtil.GetControlValInt(PriceValues.ChipBattleRefill) * battle.refresh;

    /// <summary>Adds the rewards of one won fight.</summary>
    public static void AddFight(Spoils won, ResChipBattleInfo battle)
    {
        won.Add(0, battle.gold, RollDiamonds(battle, DiamondPercent));
        won.Add(battle.reward.Where(item => item.id != 0).Select(item => new KeyPairVal(item.id, RollChips())));
    }

    /// <summary>Rewards of a sweep after an advert. The gold is always that of three fights.</summary>
    public static Spoils SweepForAdvert(ResChipBattleInfo battle, uint fights)
    {
        var won = new Spoils(gold: (ulong)battle.gold * CNetSys.Tries);
        for (uint i = 0; i < fights; i++) won.Add(0, 0, RollDiamonds(battle, FreeDiamondPercent));
        return won.Add(battle.reward.Select(item => new KeyPairVal(item.id, item.count * fights)));
    }

    /// <summary>Draws the number of chips that a fight brings.</summary>
    static uint RollChips() => Chance.Whole(0, 100) switch { <= 50 => 1, <= 80 => 2, _ => 3 };

    static ulong RollDiamonds(ResChipBattleInfo battle, int percent) => Chance.Whole(0, 100) < percent ? battle.diamond : 0;
}
