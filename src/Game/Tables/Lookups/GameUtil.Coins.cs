namespace Qelmarch.Game;

/// <summary>Currencies. Orders are won in purgatory.</summary>
public enum ECoinType { Gold = 1, Diamond, Order }

public static partial class GameUtil
{
    public static string GetCoinName(ECoinType coin) => coin switch
    {
        ECoinType.Gold => GetText(Words.Gold),
        ECoinType.Diamond => GetText(Words.Diamonds),
        _ => "",
    };

    public static string GetCoinIcon(ECoinType coin) => coin switch
    {
        ECoinType.Gold => "uis/uiatlas/qian-1",
        ECoinType.Diamond => "uis/uiatlas/qian-2",
        _ => "",
    };

    /// <summary>Gold of a lucky find when no row of the table CoinRate holds the roll.</summary>
    const uint UsualCoins = 300;

    /// <summary>Rolls how much gold a lucky find gives.</summary>
    [Promised]
    public static uint RollCoins()
    {
        float roll = Chance.Fraction(0, 100);
        TabCoinRateData? found = TableResMgr.All<TabCoinRateData>().FirstOrDefault(row => row.tab_data.rate_min <= roll && roll < row.tab_data.rate_max);
        return found == null ? UsualCoins : (uint)Chance.Whole((int)found.tab_data.coin_min, (int)found.tab_data.coin_max + 1);
    }
}
