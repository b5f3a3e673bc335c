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

    public static void Strengthen()
    {
        const int Fair = 50;
        foreach (HeroOneCS hero in PlainPlayer.Team)
            foreach (ItemOneCs piece in CNetSys.Getarmlist(hero))
                while (CNetSys.EnhanceChance(piece.enhance_lv, hero.id) >= Fair && Account.EnhanceEquip(piece.guid, hero.id)) { }
    }

    static void DrawWhile(ECoinType coin, int count, ulong kept)
    {
        var price = (ulong)GameUtil.GetControlVal(CNetSys.GetDrawPriceId(coin, count));
        while (Account.GetMoney(coin) >= kept * price && Account.Draw(coin, count).Count > 0) { }
    }
}
