using System.Numerics;

namespace Qelmarch.Game;

static class Amounts
{
    /// <summary>A sum that stops at the largest value of its type, so that a rich player's gold doesn't start again at 0.</summary>
    public static T Plus<T>(this T have, ulong more) where T : struct, IBinaryInteger<T> =>
        T.CreateSaturating(Int128.CreateChecked(have) + more);
}
