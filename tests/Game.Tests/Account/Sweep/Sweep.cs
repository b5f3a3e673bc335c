using System.Runtime.CompilerServices;

namespace Qelmarch.Game.Tests.Account;

/// <summary>Something that a page, a fight or a script could ask of the account, wisely or not.</summary>
delegate bool Deed(CNetSys account);

/// <summary>Something that is true of every account at any time.</summary>
delegate bool Truth(CNetSys account);

sealed record Operation(string Name, Deed Run);

sealed record Law(string Name, Truth Holds);

/// <summary>
/// What the random play consists of: every Operation[] and Law[] of this class. Each subject has a file of its own with them.
/// </summary>
static partial class Sweep
{
    /// <summary>An operation that says whether it did anything. After "no" nothing may have changed.</summary>
    static Operation Try(Deed deed, [CallerArgumentExpression(nameof(deed))] string name = "") => new(name, deed);

    static Operation Do(Action<CNetSys> deed, [CallerArgumentExpression(nameof(deed))] string name = "") => new(name, account =>
    {
        deed(account);
        return true;
    });

    static Law Always(Truth truth, [CallerArgumentExpression(nameof(truth))] string name = "") => new(name, truth);

    public static T[] All<T>() =>
    [
        .. typeof(Sweep).GetFields(System.Reflection.BindingFlags.Static | System.Reflection.BindingFlags.NonPublic)
            .Where(field => field.FieldType == typeof(T[])).SelectMany(field => (T[])field.GetValue(null)!),
    ];

    // Mostly what the account has, sometimes what there is, now and then what there isn't.

    static uint Item(CNetSys account) => Chance.Whole(0, 20) switch
    {
        0 => 7,
        < 5 => AnyItem(),
        _ => Entry(account).itemId,
    };

    static uint Hero(CNetSys account) => Chance.Whole(0, 20) switch
    {
        0 => 7,
        < 3 => AnyRow<ResHeroData>().data.id,
        _ => Chance.Of(account.heroDataCS.heros).id,
    };

    static uint AnyItem() => AnyRow<ResItemData>().data.id;

    static T AnyRow<T>() where T : class => Chance.Of(Rows<T>.All);

    static class Rows<T> where T : class
    {
        public static readonly T[] All = [.. TableResMgr.All<T>()];
    }

    static ItemOneCs Entry(CNetSys account) => account.bagCS.array is { Count: > 0 } bag ? Chance.Of(bag) : new();

    static uint Count() => Chance.Whole(0, 20) switch { 0 => 0, 1 => uint.MaxValue, 2 => 1000, _ => (uint)Chance.Whole(1, 12) };

    static uint Few() => (uint)Chance.Whole(0, 6);

    static bool Coin() => Chance.Whole(0, 2) == 0;

    static T Any<T>() where T : struct, Enum => Chance.Of(Enum.GetValues<T>());
}
