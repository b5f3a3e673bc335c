namespace Qelmarch.Game;

public sealed partial class HeroGrowSys
{
    /// <summary>
    /// All that costs no money, whichever tab is open: food, chips and books, and clothes. It tells what one will see of it in the next fight, or else what
    /// was done.
    /// </summary>
    public static void HelpTeam()
    {
        const int Lines = 2;
        const ulong Noted = 20;   // less of the purse comes back without a word
        (bool hadFood, bool hadQi) = (WholeTeam.CanEat, WholeTeam.CanStudy);
        List<HeroOneCS> people = WholeTeam.People;
        Practice[] moves = [.. people.SelectMany(static hero => hero.skill_lst, static (hero, move) => new Practice(hero, move, move.islock, move.level))];
        Strides strides = new(people);
        (HeroOneCS, HeroAttrSheet)[] before = [.. people.Select(static hero => (hero, HeroAttrSheet.Compute(hero)))];
        var (levels, stars, practice, dishes, arts) = WholeTeam.Grow();
        ulong coins = AccountMag.Coin;
        int dressed = WholeTeam.Dress();
        string change = AccountMag.Coin - coins > coins / Noted ? $"\n换下的旧货里，敲进去的{GameUtil.ShortNumber(AccountMag.Coin - coins)}铜钱退回来了" : "";

        string[] deeds =
        [
            stars.Told("{0}{1}添了{2}颗星"), practice.Told("{0}的招式{1}长了{2}级"), arts.Told("{0}的功法{1}长进了{2}回"),
            levels.Told("{0}{1}升了{2}级"), dishes.Told("{0}{1}补了{2}回身子"),
            dressed > 0 ? $"{dressed}人换上了更好的" : "", hadFood ? "吃是吃了，还差一点升级"
                : hadQi ? "功法差一口气，没练上去" : $"吃的、穿的、欠条、秘籍，能用的都用上了\n{Saving()}",
        ];
        string news = string.Join('\n', NewsOf(moves, strides).Take(Lines));
        string advice = Wardrobe.OutdoneAmong(people);
        if (advice == "" && news != "" && Hammer.Next(people).IsReady) advice = Saving();
        string[] told = [news != "" ? news : Array.Find(deeds, static deed => deed != "")!, Hammer.Told(before) + change, advice];
        MessageTipSys.ShowMessage(string.Join('\n', told.Select(static line => line.Trim('\n')).Where(static line => line != "")));
    }

    /// <summary>What still waits in the bag, or else what coins are good for next.</summary>
    static string Saving() => BagSys.Instance.ClosedBox is { } box ? $"行囊里还有“{GameUtil.GetItemName(box.TableId)}”没拆"
        : WholeTeam.Purchases is [var best, ..] ? $"钱袋还鼓着：{best}"
        : Hammer.Next(WholeTeam.People) is { Pieces.Count: > 0 } round ? round.Note : "";

    /// <summary>Line by line, what is new before what is better. Whoever takes a line also sees it in the next fight.</summary>
    static IEnumerable<string> NewsOf(Practice[] moves, Strides strides)
    {
        foreach (Practice one in moves.Where(static one => one.IsNew))
        {
            yield return CNetSys.NewsOf(one.Hero, one.Move);
            yield return one.Does(one.Move.level);
        }
        foreach (string art in strides.Arts) yield return art;
        if (strides.Longest is var (hero, words))
        {
            foreach (Practice blow in moves.Where(one => one.Hero == hero && one is { Move.used: true, Row.data.type: SkillTypeEnum.E_Normal }))
                FirstUse.Await(hero.id, blow.Row.skill_name, FirstUse.Stronger);
            yield return words;
        }
        if (moves.Where(static one => one.IsBetter).ToArray() is not { Length: > 0 } better) yield break;
        Practice chosen = Chance.Of(better);
        FirstUse.Await(chosen.Hero.id, chosen.Row.skill_name, $"{chosen.Row.skill_name}，长进了！");
        string name = GameUtil.ColorText(chosen.Row.skill_name, ETextColor.Normal_Yellow);
        yield return $"{GameUtil.GetItemName(chosen.Hero.id)}的“{name}”长进了";
        yield return chosen.Does(chosen.Move.level);
    }

    /// <summary>A move, and how he had it before.</summary>
    readonly record struct Practice(HeroOneCS Hero, SkillDataCS Move, bool WasLocked, uint Level)
    {
        public ResSkillData Row => TableResMgr.GetRecordById<ResSkillData>(Move.id)!;
        public bool IsNew => WasLocked && !Move.islock;
        /// <summary>And one sees it: what only makes him stronger before the fight doesn't count.</summary>
        public bool IsBetter => Move.used && Row.data is { is_condition: true } or { is_pre_battle: false } && Does(Move.level) != Does(Level);

        /// <summary>In one line, without what only a table wants to know.</summary>
        public string Does(uint level)
        {
            const int Line = 26;
            string all = SkillCellPresenter.BuildSkillDesc(Row, level).Trim('　').Split('\n')[0];
            return all.Length <= Line ? all : all.Split('。')[0];
        }
    }
}
