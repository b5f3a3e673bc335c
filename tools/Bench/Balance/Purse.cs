using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Bench;

/// <summary>Spends the player's gold and diamonds between tasks: on drawing heroes, then on enhancing equipment.</summary>
sealed class Purse
{
    /// <summary>Number of tasks that the player does on one day.</summary>
    const int TasksADay = 33;
    /// <summary>Level below which the player looks at the pages after each new level.</summary>
    const int BeginnerLevel = 10;
    /// <summary>Levels between two looks at the pages, from `BeginnerLevel` on.</summary>
    const int LevelsBetweenLooks = 5;
    /// <summary>The player draws for coins only when the purse holds this many times the price.</summary>
    const ulong CoinsKept = 3;
    /// <summary>Lowest chance in percent at which the player still enhances a piece.</summary>
    const int FairChance = 50;

    int tasks;
    uint nextLook;

    static CNetSys Account => CNetSys.Instance;

    public bool IsMorning { get; private set; }

    /// <summary>Called after each task. True when the player now opens the pages; a new day may begin with it.</summary>
    public bool HasTime()
    {
        IsMorning = tasks++ % TasksADay == 0;
        if (IsMorning)
        {
            if (tasks > 1) PlatformTime.Set(PlatformTime.Now.AddDays(1));
            Account.TakeWeekSign();
        }
        uint level = Account.accountCS.level;
        if (!IsMorning && level < nextLook) return false;
        nextLook = level + (level < BeginnerLevel ? 1u : LevelsBetweenLooks);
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

    static (ItemOneCs Piece, uint Hero)? NextToEnhance()
    {
        (ItemOneCs Piece, uint Hero)[] open =
        [
            .. from hero in PlainPlayer.Team
               from piece in CNetSys.Getarmlist(hero)
               where CanEnhance(piece, hero.id)
               select (piece, hero.id),
        ];
        return open.Length == 0 ? null : open.MinBy(static next => CNetSys.GetEquiAttrData(next.Piece.itemId)!.PriceAfter(next.Piece.enhance_lv));
    }

    static bool CanEnhance(ItemOneCs piece, uint hero) =>
        CNetSys.GetItemData(piece.itemId) is { sub_type: not (ItemType.E_Jade or ItemType.E_Duskfang) }
        && piece.enhance_lv < CNetSys.GetEquiAttrData(piece.itemId)?.Top
        && CNetSys.EnhanceChance(piece.enhance_lv, hero) >= FairChance;

    static void DrawWhile(ECoinType coin, int count, ulong kept)
    {
        var price = (ulong)GameUtil.GetControlVal(CNetSys.GetDrawPriceId(coin, count));
        while (Account.GetMoney(coin) >= kept * price && Account.Draw(coin, count).Count > 0) { }
    }
}
