namespace Qelmarch.Game;

// Whoever has joined can fight at once: the player is asked as soon as he has time for it, and needn't look for the line-up.
public sealed partial class MainGamePageSys
{
    /// <summary>In every frame: whoever sets off doesn't wait a second.</summary>
    void WatchNewcomers()
    {
        if (Account.newcomers.Count > 0 && !autoMove && Attention.HasTimeForQuestions && Preferences.Player.Get(GuideLeft, 0) == 0) AskNewcomers();
    }

    void AskNewcomers()
    {
        HeroOneCS[] all = [.. Account.newcomers.Where(static hero => !hero.is_battle).OrderByDescending(Wardrobe.Strength)];
        Account.newcomers.Clear();   // after a no nobody asks for the others
        if (all.Length == 0) return;

        List<HeroOneCS> team = Account.heroDataCS.heros.FindAll(static hero => hero.is_battle);
        int room = Math.Min(BattleArraySys.TeamLimit - team.Count, all.Length);
        if (room > 0)
        {
            Ask(room, $"{string.Join("、", all.Take(room).Select(Introduced))}来了，\n队伍里还有空位。", "上阵", () =>
            {
                foreach (HeroOneCS hero in all.Take(room)) Account.ChangeHeroStation(hero.id, FreeStation(hero), true);
            });
            return;
        }
        HeroOneCS best = all[0];
        // Who alone heals the others is worth more than his strength.
        HeroOneCS? healer = !Heals(best) && team.FindAll(Heals) is [var only] ? only : null;
        List<HeroOneCS> others = team.FindAll(hero => !hero.is_player && hero != healer);
        // A doctor isn't the better fist: he is measured against his like, or else against those of whom there is more than one.
        List<HeroOneCS> rivals = others.FindAll(hero => KindOf(hero) == KindOf(best));
        if (rivals.Count == 0) rivals = others.FindAll(hero => others.Count(other => KindOf(other) == KindOf(hero)) > 1);
        if (rivals.MinBy(Wardrobe.Strength) is { } weakest && Wardrobe.Strength(best) > Wardrobe.Strength(weakest))
            Ask(1, $"{Introduced(best)}来了，\n比{Introduced(weakest)}还顶用。", "换上",
                () => Account.SwapHeroStation(weakest.id, -1, false, best.id, weakest.station, true));

        void Ask(int asked, string news, string yes, Action then) => ConfirmWinSys.Ask(news, () =>
        {
            then();
            foreach (HeroOneCS hero in all.Take(asked)) Wardrobe.FillGaps(MainPlayerSys.Instance.GetHeroEntry(hero.id)!);
            AudioManager.Instance.PlaySound(Sounds.PutDown);
            Account.newcomers.AddRange(all.Skip(asked));
            SetArrayRedFlag(all.Length > asked);
        }, no: "先歇着", yes: yes);

        static GrowthKind KindOf(HeroOneCS hero) => MainPlayerSys.Instance.GetHeroEntry(hero.id)!.HeroData.data.grow_type;
        static bool Heals(HeroOneCS hero) =>
            MainPlayerSys.Instance.GetHeroEntry(hero.id)!.Skills.Any(static skill => skill.data.effect == EffectEnum.E_Cure);
        static string Introduced(HeroOneCS hero) => GameUtil.ColorText(GameUtil.GetItemName(hero.id), ETextColor.Normal_Yellow)
            + $"（{string.Join('、', Knack.Of(MainPlayerSys.Instance.GetHeroEntry(hero.id)!).Take(2))}）";
    }

    /// <summary>Where he likes to stand, or else as near to the front as there is room.</summary>
    static int FreeStation(HeroOneCS hero) => Enumerable.Range(0, BattleField.Stations).Prepend(hero.station)
        .First(station => station >= 0 && !Account.heroDataCS.heros.Exists(one => one.is_battle && one.station == station));
}
