/*
 * Builds the help text: fixed advice on stations, then one line for each state in Followed, naming
 * who in the team brings it about and who chases it. The team's moves are flattened once into
 * pairs of hero name and skill, which Names filters.
 */
using System.Text;

namespace Qelmarch.Game;

// What a place is good for, and whose moves follow on whose.
public sealed partial class BattleArraySys
{
    static readonly OneStateEnum[] Followed = [OneStateEnum.E_Floating, OneStateEnum.E_Back, OneStateEnum.E_Ground];

    static string Explained(IEnumerable<HeroEntry> team)
    {
        var text = new StringBuilder("""
            站位：普攻打正对面那一行，谁站最前谁先挨。怕疼的站到别人身后。
            前排：不少奥义打一整排，从最前的一排打起。
            换位：点一下人，再点一下位子；拖过去也行。
            接招：有人被打得浮空、击退、倒地，会追打的队友就接着打。眼下这几位——
            """);
        (string Name, ResSkillData Skill)[] moves = [.. team.SelectMany(hero => hero.Skills.Select(skill => (hero.HeroData.hero_name, skill)))];
        foreach (OneStateEnum state in Followed)
        {
            // State 1 gives Words.Floating itself, state 2 the text after it, so these texts must
            // keep the enum's order.
            string name = GameUtil.GetText(Words.Floating + (int)state - 1);
            string begin = Names(skill => skill.attach_flag == state), follow = Names(skill => skill.chase_type == state);
            text.Append($"\n{name}：{(begin == "" ? "没人打得出" : begin)} → {(follow == "" ? "没人接" : $"{follow}接着打")}");
        }
        return text.ToString();

        // Somebody with two fitting moves is named once; no fit gives "", which the caller words
        // as nobody.
        string Names(Func<ResSkillData, bool> does) => string.Join('、', moves.Where(move => does(move.Skill)).Select(static move => move.Name).Distinct());
    }
}
