using System.Runtime.CompilerServices;

namespace Qelmarch.Game.Tests.Account;

/// <summary>An operation that a page, a fight or a script could call, with sensible arguments or not.</summary>
delegate bool Deed(CNetSys account);

/// <summary>A condition that every account meets at any time.</summary>
delegate bool Truth(CNetSys account);

sealed record Operation(string Name, Deed Run);

sealed record Law(string Name, Truth Holds);

/// <summary>
/// Operations and laws of the random play: every Operation[] and Law[] of this class, one file for each subject.
/// </summary>
static partial class Sweep
{
    /// <summary>An operation that returns whether it did anything. After false nothing may have changed.</summary>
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

    // mostly ids that the account has, sometimes others of the table, seldom invalid ones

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
