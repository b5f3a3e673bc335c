namespace Qelmarch.Game;

// What a place means: plain blows go along a row, and whoever stands foremost in it takes them for those behind him.
public sealed partial class BattleArraySys
{
    /// <summary>Who has an answer to what waits for them wears its sign also here.</summary>
    void ShowDepth()
    {
        Dictionary<int, HeroEntry> places = [];
        foreach (HeroEntry hero in Team) places[Account.GetHeroStation(hero.HeroId)] = hero;   // two who change places in the fog share one for a moment
        Sprite shield = Assets.Sprite("seal/挡")!;
        View.Board.ShowSeals(station => !places.TryGetValue(station, out HeroEntry? hero) ? null
            : ahead?.UseOf(hero) != null ? View.AheadSign.Sprite : IsFirst(station) ? shield : null);
        if (words.Length > 0 || IsHeroPick) return;
        View.Ahead.Active = true;
        View.AheadSign.Sprite = shield;
        View.AheadText.Text = "站在最前的，替身后那一路挡着。";

        bool IsFirst(int station) => !places.Keys.Any(other => other < station && BattleField.Row(other) == BattleField.Row(station));
    }
}
