namespace Qelmarch.Game.Tables;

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
}
