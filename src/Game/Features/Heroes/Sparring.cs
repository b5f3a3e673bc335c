namespace Qelmarch.Game;

/// <summary>
/// Numbers grow until nobody can weigh them. From then on one reads what they come to against an ordinary enemy of the player's own level, in half blows.
/// </summary>
static class Sparring
{
    const uint Unreadable = 100_000;

    static ResMonsterAttrInfo? Enemy =>
        TableResMgr.GetRecordById<TabMonsterAttrData>(AccountMag.Level)?.tab_data is { hp: >= Unreadable } enemy ? enemy : null;

    public static bool IsDue => Enemy != null;

    /// <summary>After so many blows of such strength he lies there.</summary>
    public static int HalvesToFell(int blow) => (int)Math.Ceiling(2f * Enemy!.hp / Math.Max(blow, 1));

    /// <summary>Whoever has so much life stands so many of his.</summary>
    public static int HalvesToBear(int life) =>
        (int)(2 * life / Calculator.UsualBlow(FeatureEnum.E_Power, new() { attack = int.CreateSaturating(Enemy!.atk) }, 1));

    public static string InWords(int halves) => halves == 1 ? "半下" : halves % 2 == 0 ? $"{halves / 2}下" : $"{halves / 2}下半";

    /// <summary>What of it can be seen in a fight.</summary>
    public static string Sum(Strides one)
    {
        int fewer = HalvesToFell(one.Blow.Had) - HalvesToFell(one.Blow.Has), more = HalvesToBear(one.Life.Has) - HalvesToBear(one.Life.Had);
        return string.Join('，', new[] { fewer > 0 ? $"少打{InWords(fewer)}就放倒一个" : "", more > 0 ? $"多扛{InWords(more)}" : "" }
            .Where(static word => word != ""));
    }
}
