namespace Qelmarch.Game;

// What a place means: plain blows go along a row, and whoever stands foremost in it takes them for those behind him.
public sealed partial class BattleArraySys
{
    /// <summary>So many times as much life behind somebody as before him is a waste. With less it depends on what else they can do.</summary>
    const double Tougher = 1.6;

    void ShowDepth()
    {
        Dictionary<int, HeroEntry> places = Team.ToDictionary(static hero => Account.GetHeroStation(hero.HeroId));
        ILookup<bool, HeroEntry> team = places.ToLookup(one => IsFirst(one.Key), static one => one.Value);
        HeroEntry? frail = team[true].MinBy(Life), tough = team[false].MaxBy(Life);
        bool isWaste = frail != null && tough != null && Life(tough) > Life(frail) * Tougher;
        View.Board.ShowSeals(station => !places.TryGetValue(station, out HeroEntry? hero) ? null
            : isWaste && hero == frail ? "疼" : isWaste && hero == tough ? "壮" : IsFirst(station) ? "挡" : null);
        if (words.Length > 0 || IsHeroPick) return;
        View.Ahead.Active = true;
        View.AheadSign.Sprite = Assets.Sprite(isWaste ? "seal/壮" : "seal/挡");
        View.AheadText.Text = isWaste ? $"{tough!.HeroData.hero_name}最经打，却躲在后头。拖{tough.HeroData.pronoun}去跟{frail!.HeroData.hero_name}换个位子。"
            : "站在最前的，替身后那一路挡着。";

        bool IsFirst(int station) => !places.Keys.Any(other => other < station && BattleField.Row(other) == BattleField.Row(station));
        static double Life(HeroEntry hero) => Might.Of(hero.Record!).Life;
    }
}
