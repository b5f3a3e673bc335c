using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>What a player does with his money when he has time for it: he asks people in as long as that leaves enough, and the hammer has the rest.</summary>
sealed class Purse
{
    /// <summary>Tasks of an hour. Whoever has played for so long goes to bed, and on another day there is a gift, and a draw that costs nothing.</summary>
    const int Day = 33;
    /// <summary>Nobody counts his coins after every goose: a beginner does once a level, later on it has time.</summary>
    const int Beginner = 10, Levels = 5;
    const ulong CoinsKept = 3;
    /// <summary>Lowest chance in percent at which the player still enhances a piece.</summary>
    const int FairChance = 50;

    int tasks;
    uint nextLook;

    static CNetSys Account => CNetSys.Instance;

    public bool IsMorning { get; private set; }

    /// <summary>After a task. False: he goes on at once.</summary>
    public bool HasTime()
    {
        IsMorning = tasks++ % Day == 0;
        if (IsMorning)
        {
            if (tasks > 1) PlatformTime.Set(PlatformTime.Now.AddDays(1));
            Account.TakeWeekSign();
        }
        uint level = Account.accountCS.level;
        if (!IsMorning && level < nextLook) return false;
        nextLook = level + (level < Beginner ? 1u : Levels);
        return true;
    }

    public static void AskIn()
    {
        foreach (ECoinType coin in (ECoinType[])[ECoinType.Gold, ECoinType.Diamond]) if (CNetSys.IsFreeDraw(coin)) Account.Draw(coin, 1);
        DrawWhile(ECoinType.Diamond, 10, kept: 1);
        DrawWhile(ECoinType.Gold, 100, CoinsKept);
        DrawWhile(ECoinType.Gold, 10, CoinsKept);
    }

    /// <summary>Enhances what the team wears, the cheapest level first, as long as the next one is likelier to succeed than to fail.</summary>
    public static void Enhance()
    {
        while (NextToEnhance() is { } next && Account.EnhanceEquip(next.Piece.guid, next.Hero)) { }
    }

    static (ItemOneCs Piece, uint Hero)? NextToEnhance() => PlainPlayer.Team
        .SelectMany(static hero => CNetSys.Getarmlist(hero), static (hero, piece) => ((ItemOneCs Piece, uint Hero)?)(piece, hero.id))
        .Where(static one => CNetSys.GetItemData(one!.Value.Piece.itemId) is { sub_type: not (ItemType.E_Jade or ItemType.E_Duskfang) }
            && one.Value.Piece.enhance_lv < CNetSys.GetEquiAttrData(one.Value.Piece.itemId)?.Top
            && CNetSys.EnhanceChance(one.Value.Piece.enhance_lv, one.Value.Hero) >= FairChance)
        .MinBy(static one => CNetSys.GetEquiAttrData(one!.Value.Piece.itemId)!.PriceAfter(one.Value.Piece.enhance_lv));

    static void DrawWhile(ECoinType coin, int count, ulong kept)
    {
        var price = (ulong)GameUtil.GetControlVal(CNetSys.GetDrawPriceId(coin, count));
        while (Account.GetMoney(coin) >= kept * price && Account.Draw(coin, count).Count > 0) { }
    }
}
