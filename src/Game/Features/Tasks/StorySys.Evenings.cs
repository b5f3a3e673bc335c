namespace Qelmarch.Game;

// What people tell, and what happens among them, once the main line is over.
public sealed partial class StorySys
{
    /// <summary>
    /// What somebody says from then on stands in the row of this number and his own; what he says some evenings later, so many millions further on.
    /// Where that isn't the last line, something happens, and others speak, too.
    /// </summary>
    const uint DayAfter = 900000, Evening = CNetSys.Evening;
    /// <summary>What he says once when the player has come to the end of something stands there.</summary>
    const uint Praise = 600000;
    /// <summary>What he says by turns on evenings that have brought him nothing new.</summary>
    const uint SmallTalk = 700000, OtherTalk = 750000;
    const string Heard = "Heard";
    /// <summary>The fog has no end, but from that floor on it is far away from home.</summary>
    const uint DeepInTheFog = 20;

    /// <summary>After so many evenings everything has been told.</summary>
    static readonly Lazy<int> LastEvening = new(static () => (int)(TableResMgr.All<TabStoryData>().Max(static line => line.tab_data.id) / Evening));

    /// <summary>What has to be achieved before somebody speaks of it.</summary>
    static readonly Dictionary<uint, Func<bool>> Deeds = new()
    {
        [30101] = static () => Account.shopRefreshCS.heroIsland_lst.topLevel >= GameUtil.GetIslandMaxLevel(),   // 崔婶
        [30107] = static () => Account.roomCS.max_layer > 0,   // 邓三更
        [31802] = static () => Account.battleGroundCS.level_max >= DeepInTheFog,   // 不欠
    };

    /// <summary>The main line is over, and since the player last listened to him something has happened.</summary>
    public static bool HasNews(TabNPCData npc) => PraiseOf(npc) != null || HasNewLine(npc);

    public static bool HasAnyNews => Tellers.Any();

    /// <summary>What those are called who have news, first of all whoever is in the middle of something.</summary>
    public static IEnumerable<string> Tellers => Account.IsMainLineOver
        ? TableResMgr.All<TabNPCData>().Where(HasNews).OrderByDescending(HasScene).Select(static npc => npc.npc_name) : [];

    /// <summary>The name of what is to happen at the shed and hasn't yet. Null: nothing is.</summary>
    public static string? Tonight => Account.IsMainLineOver && Account.IsEveningOpen ? NameOf(Account.tasklistCS.days_after) : null;

    static string? NameOf(int evening) => Line((uint)evening * Evening + CNetSys.Scene)?.dialog_content;

    /// <summary>Whoever goes to him now sees something happen.</summary>
    public static bool HasScene(TabNPCData npc) => PraiseOf(npc) == null && HasNewLine(npc) && !IsLast(LineOfToday(npc)!);

    static bool HasNewLine(TabNPCData npc) => LineOfToday(npc) is { tab_data.id: var latest } line && (IsLast(line)
        ? latest > Evening && Preferences.Player.Get($"{Heard}{npc.tab_data.id}", 0) != latest
        : Account.IsEveningOpen && latest / Evening == Account.tasklistCS.days_after);

    static bool TryScene(TabNPCData npc)
    {
        if (!HasScene(npc)) return false;
        TabStoryData first = LineOfToday(npc)!;
        // Nobody opens his shop on that, and who is called away sees it again from the beginning.
        Instance.Open(first, SpeechOf(first), static _ => SilenceSys.Keep());
        return true;
    }

    /// <summary>He needn't say it again.</summary>
    static void Remember(TabNPCData npc)
    {
        if (PraiseOf(npc) is { } praise) Preferences.Player.Set($"{Heard}{praise.tab_data.id}", true);
        else if (LineOfToday(npc) is { } line) Preferences.Player.Set($"{Heard}{npc.tab_data.id}", (int)line.tab_data.id);
    }

    /// <summary>Null: the player hasn't yet heard what he has to tell, or he never talks of anything else.</summary>
    static TabStoryData? SmallTalkOf(TabNPCData npc)
    {
        int today = Account.tasklistCS.days_after;
        return PraiseOf(npc) == null && LineOfToday(npc) is { tab_data.id: var latest } line && latest / Evening < today
            && (!IsLast(line) || Preferences.Player.Get($"{Heard}{npc.tab_data.id}", 0) == latest)
            ? Line((today % 2 == 0 ? SmallTalk : OtherTalk) + npc.tab_data.id) : null;
    }

    /// <summary>What he says now; null as long as the main line isn't over. Of what has happened today, everybody repeats his own last word.</summary>
    static TabStoryData? LatestOf(TabNPCData npc)
    {
        if (SmallTalkOf(npc) is { } talk) return talk;
        TabStoryData? latest = PraiseOf(npc) ?? LineOfToday(npc);
        for (TabStoryData? line = latest; line != null; line = After(line)) if (line.tab_data.npc_id == npc.tab_data.id) latest = line;
        return latest;
    }

    static TabStoryData? PraiseOf(TabNPCData npc) =>
        Account.IsMainLineOver && Deeds.TryGetValue(npc.tab_data.id, out Func<bool>? isDone) && Line(Praise + npc.tab_data.id) is { } line
        && !Preferences.Player.Get($"{Heard}{line.tab_data.id}", false) && isDone() ? line : null;

    static TabStoryData? LineOfToday(TabNPCData npc)
    {
        if (!Account.IsMainLineOver) return null;
        for (int evening = Math.Min(Account.tasklistCS.days_after, LastEvening.Value); evening >= 0; evening--)
            if (Line((uint)evening * Evening + DayAfter + npc.tab_data.id) is { } line) return line;
        return null;
    }
}
