using System.Numerics;

namespace Qelmarch.Game;

static class Amounts
{
    /// <summary>A sum that stops at the most its type can hold. Nobody gets poor by getting rich.</summary>
    public static T Plus<T>(this T have, ulong more) where T : struct, IBinaryInteger<T> =>
        T.CreateSaturating(Int128.CreateChecked(have) + more);
}
