namespace Qelmarch.Game;

// Whoever has joined can fight at once: the player is asked as soon as he has time for it, and needn't look for the line-up.
public sealed partial class MainGamePageSys
{
    /// <summary>As soon as he has read what he got, even if the name of the next task still stands there: whoever is fast would fight without them.</summary>
    bool HasTimeForNewcomers => Account.newcomers.Count > 0 && !autoMove && IsSysEnter && Map.HasEnterMap && !CGameRoot.HasSystemOn()
        && !MessageTipSys.IsTelling && Preferences.Player.Get(GuideLeft, 0) == 0;

    void AskNewcomers()
    {
        HeroOneCS[] all = [.. Account.newcomers.Where(static hero => !hero.is_battle).OrderByDescending(Wardrobe.Strength)];
        Account.newcomers.Clear();   // after a no nobody asks for the others
        if (all is not [{ } best, .. var others]) return;

        List<HeroOneCS> team = Account.heroDataCS.heros.FindAll(static hero => hero.is_battle);
        string name = Yellow(best);
        if (team.Count < BattleArraySys.TeamLimit)
        {
            Ask($"{name}来了，队伍里还有空位。", "上阵", () => Account.ChangeHeroStation(best.id, FreeStation(best, team), true));
            return;
        }
        HeroOneCS weakest = team.Where(static hero => !hero.is_player).MinBy(Wardrobe.Strength)!;
        if (Wardrobe.Strength(best) > Wardrobe.Strength(weakest))
            Ask($"{name}来了，比{Yellow(weakest)}还能打。", "换上", () => Account.SwapHeroStation(weakest.id, -1, false, best.id, weakest.station, true));

        void Ask(string news, string yes, Action then) => ConfirmWinSys.Ask(news, () =>
        {
            then();
            AudioManager.Instance.PlaySound(Sounds.PutDown);
            Account.newcomers.AddRange(others);
            SetArrayRedFlag(others.Length > 0);
        }, no: "先歇着", yes: yes);

        static string Yellow(HeroOneCS hero) => GameUtil.ColorText(GameUtil.GetItemName(hero.id), ETextColor.Normal_Yellow);
    }

    /// <summary>Where he likes to stand, or else as near to the front as there is room.</summary>
    static int FreeStation(HeroOneCS hero, List<HeroOneCS> team) => Enumerable.Range(0, BattleField.Stations).Prepend(hero.station)
        .First(station => station >= 0 && !team.Exists(one => one.station == station));
}
