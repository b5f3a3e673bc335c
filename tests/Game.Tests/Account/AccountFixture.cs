namespace Qelmarch.Game.Tests.Account;

/// <summary>A new account, and what it tells.</summary>
public abstract class AccountFixture : IDisposable
{
    readonly TestGame game = new TestGame().Load();
    readonly Witness witness = new();

    private protected CNetSys Account => game.Account;
    private protected HeroOneCS Main => Account.GetHero(CNetSys.MainHero)!;

    public void Dispose()
    {
        witness.Dispose();
        game.Dispose();
    }

    /// <summary>Everything since the last time.</summary>
    private protected string Told() => witness.Told();

    /// <summary>One new thing in the bag.</summary>
    private protected ItemOneCs Add(uint itemId)
    {
        Account.AddItemOne(itemId, 1);
        return Account.bagCS.array.Last(entry => entry.itemId == itemId);
    }

    private protected EquippedItem Piece(uint itemId) => new(Add(itemId), 0);

    private protected uint Have(uint itemId) => Account.GetItemCount(itemId);

    /// <summary>Exactly so much gold, and so many of these things.</summary>
    private protected void Pay(ulong gold, IEnumerable<KeyPairVal>? items = null)
    {
        Account.accountCS.coin = gold;
        foreach (KeyPairVal item in items ?? [])
        {
            Account.ReduceItem(item.id, Have(item.id));
            Account.AddItemOne(item.id, item.itemNum);
        }
        Told();
    }
}
