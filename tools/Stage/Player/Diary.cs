using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Stage;

/// <summary>
/// Records a played game: a line for every task of the main story, the time of everything new, and how often each control was tapped.
/// </summary>
sealed class Diary(Session game, Touch touch)
{
    const string Head = "task   min   took  lv  team                            won  rounds  lost  gold        diamonds  spent on; delays";

    /// <summary>Lines with the minute and the name of everything that the player met for the first time.</summary>
    readonly List<string> news = [];
    readonly HashSet<string> known = [];
    /// <summary>Seconds spent on each kind of activity during this task.</summary>
    readonly Dictionary<string, double> spent = [];
    /// <summary>What delayed this task.</summary>
    readonly List<string> delays = [];
    /// <summary>Numbers of rounds of the fights that were won and lost during this task.</summary>
    readonly List<int> won = [], lost = [];
    /// <summary>Minutes of play at which this task began and at which the last new thing was met, and the longest time without one.</summary>
    double began, lastNews, longestSame;

    static CNetSys Account => CNetSys.Instance;
    double Minutes => game.Played / 60;

    public int Lost => lost.Count;

    /// <summary>Does something and counts its time under `what`.</summary>
    public void Do(string what, Action act)
    {
        double from = game.Played;
        act();
        spent[what] = spent.GetValueOrDefault(what) + game.Played - from;
    }

    public void Fought(bool isWon, int rounds, string enemy)
    {
        Meet($"{enemy}, to fight");
        (isWon ? won : lost).Add(rounds);
        if (!isWon) Held($"lost to {enemy}");
    }

    public void Held(string why) => delays.Add(why);

    /// <summary>Notes heroes, skills, the map and NPCs that are new to the player.</summary>
    public void Look()
    {
        foreach (HeroOneCS hero in Account.heroDataCS.heros) Meet(CNetSys.GetItemData(hero.id)!.item_name);
        foreach (SkillDataCS skill in Account.GetHero(CNetSys.MainHero)!.skill_lst)
            if (!skill.islock) Meet(TableResMgr.GetRecordById<ResSkillData>(skill.id)!.skill_name);
        if (TableResMgr.GetRecordById<ResMapData>(MapSceneSys.Instance.mapid) is { name: var place }) Meet(place);
        foreach (Npc2D person in MapSceneSys.Instance.gridMapMgr?.mapData?.Of<Npc2D>() ?? [])
            if (person.HadPlant && TableResMgr.GetRecordById<TabNPCData>(person.plantId) is { npc_type: not NPCType.E_StoryNpc } row)
                Meet(AppHelper.GetNpcTypeName(row));
    }

    public void Meet(string what)
    {
        if (!known.Add(what)) return;
        longestSame = Math.Max(longestSame, Minutes - lastNews);
        news.Add($"{Minutes,6:0.0}  {what}");
        lastNews = Minutes;
    }

    /// <summary>Writes the line of a task that is done, and begins the next one.</summary>
    public void Close(uint task)
    {
        HeroOneCS[] team = [.. Account.heroDataCS.heros.Where(static hero => hero.is_battle).OrderByDescending(static hero => hero.is_player)];
        string times = string.Join(' ',
            spent.OrderByDescending(static one => one.Value).Where(static one => one.Value >= 6).Select(static one => $"{one.Key} {one.Value / 60:0.0}"));
        string why = string.Join(", ", delays.CountBy(static one => one).Select(static one => one.Value == 1 ? one.Key : $"{one.Key} x{one.Value}"));
        string levels = string.Join(' ', team.Select(static hero => $"{hero.level}*{hero.star}"));
        Write($"{task}  {Minutes,6:0.0} {Minutes - began,5:0.0}  {Account.accountCS.level,2}  {levels,-30}  {won.Count,3}  {Range(won),6}  "
            + $"{lost.Count,4}  {Account.accountCS.coin,-10}  {Account.accountCS.diamond,-8}  {times}{(why == "" ? "" : "; ")}{why}");
        began = Minutes;
        spent.Clear();
        delays.Clear();
        won.Clear();
        lost.Clear();
    }

    /// <summary>Writes the files at the end, and prints the longest time without anything new.</summary>
    public void Sum()
    {
        File.WriteAllLines(game.FileFor("news.txt"), news);
        File.WriteAllLines(game.FileFor("taps.txt"), touch.Taps);
        Console.WriteLine($"  {Minutes:0} minutes, {longestSame:0} of them at most without anything new");
    }

    void Write(string line)
    {
        string file = game.FileFor("diary.txt");
        if (began == 0) File.WriteAllText(file, Head + "\n");
        File.AppendAllText(file, line + "\n");
        Console.WriteLine($"  {line}");
    }

    static string Range(List<int> rounds)
    {
        if (rounds.Count == 0) return "";
        int least = rounds.Min(), most = rounds.Max();
        return least == most ? $"{least}" : $"{least}-{most}";
    }
}
