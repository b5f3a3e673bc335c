namespace Qelmarch.Game;

public sealed partial class HeroGrowSys
{
    /// <summary>
    /// Food, chips and books at once, whichever tab is open. First it says who can do something new, or better, and what that is: numbers only stand
    /// where nobody can.
    /// </summary>
    public static void HelpTeam()
    {
        const int InLine = 2;
        bool hadFood = WholeTeam.CanEat;
        Practice[] moves =
            [.. WholeTeam.People.SelectMany(static hero => hero.skill_lst, static (hero, move) => new Practice(hero, move, move.islock, move.level))];
        string[] gains = [];
        string changes = HeroAttrTexts.Changes(WholeTeam.People, () =>
        {
            var (levels, stars, practice, dishes) = WholeTeam.Grow();
            gains = [stars.Told("{0}{1}添了{2}颗星"), practice.Told("{0}的招式{1}长了{2}级"), levels.Told("{0}{1}升了{2}级"), dishes.Told("{0}{1}补了{2}回身子")];
        });
        gains = [.. gains.Where(static gain => gain.Length > 0)];
        string[] news = [.. NewsOf(moves)];
        string all = string.Join('\n', news.Length > 0 ? news.Concat(gains.Take(1))
            : gains.Chunk(InLine).Select(static line => string.Join('，', line)).Append(changes));
        MessageTipSys.ShowMessage(all.Length > 0 ? all.TrimEnd() : hadFood ? "吃是吃了，还差一点升级" : "吃的、欠条、秘籍，眼下都用不上");
    }

    /// <summary>The first moves that somebody has just learnt; or else one of those that do more than before. In the next fight he is seen to use it.</summary>
    static IEnumerable<string> NewsOf(Practice[] moves)
    {
        const int Most = 2;
        Practice[] learnt = [.. moves.Where(static one => one.IsNew).Take(Most)];
        foreach (Practice one in learnt) yield return $"{CNetSys.NewsOf(one.Hero, one.Move)}\n{one.Does(one.Move.level)}";
        if (learnt.Length > 0 || moves.Where(static one => one.IsBetter).ToArray() is not { Length: > 0 } better) yield break;
        Practice chosen = Chance.Of(better);
        FirstUse.Await(chosen.Hero.id, chosen.Move.id, "长进了！");
        string name = GameUtil.ColorText(chosen.Row.skill_name, ETextColor.Normal_Yellow);
        yield return $"{GameUtil.GetItemName(chosen.Hero.id)}的“{name}”长进了\n{chosen.Does(chosen.Move.level)}";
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
