using System.Numerics;

namespace Qelmarch.Game.Tests.Account;

/// <summary>A new account on a given day, and the notices that it fires.</summary>
public abstract class AccountFixture : IDisposable
{
    /// <summary>Hero with one star. Some of the skills wait for a level.</summary>
    protected const uint Companion = 20001;
    /// <summary>Hero with three stars. One of the skills waits for the fourth.</summary>
    protected const uint Star = 20006;

    readonly Witness witness;

    protected AccountFixture(string date = TestGame.SomeDay)
    {
        Game = new TestGame(date).Load();
        witness = new Witness();
        Told();
    }

    private protected TestGame Game { get; }
    private protected CNetSys Account => Game.Account;
    private protected HeroOneCS Main => Account.GetHero(CNetSys.MainHero)!;

    public virtual void Dispose()
    {
        witness.Dispose();
        Game.Dispose();
    }

    /// <summary>Notices, requests to save and tips since the last call.</summary>
    private protected string Told() => witness.Told();

    private protected HeroOneCS Join(uint heroId)
    {
        Account.AddHeroOne(heroId, true);
        return Account.GetHero(heroId)!;
    }

    private protected static uint ChipOf(uint heroId) => CNetSys.GetItemData(heroId)!.data.chip_id;

    /// <summary>Adds one item to the bag.</summary>
    private protected ItemOneCs Add(uint itemId)
    {
        Account.AddItemOne(itemId, 1);
        return Account.bagCS.array.Last(entry => entry.itemId == itemId);
    }

    private protected EquippedItem Piece(uint itemId) => new(Add(itemId), 0);

    private protected uint Have(uint itemId) => Account.GetItemCount(itemId);

    /// <summary>Sets the gold, and the numbers of some items.</summary>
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

    private protected void DoubleClick(SceneObject control)
    {
        Vector2 at = Pointer.PlaceOn(control, Camera.Interface!)!.Value;
        for (int i = 0; i < 4; i++)
        {
            Input.Button(0, i % 2 == 0, at);
            Game.Run(.05);
        }
    }
}
