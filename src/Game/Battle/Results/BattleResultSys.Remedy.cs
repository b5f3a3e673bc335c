using System.Diagnostics;

namespace Qelmarch.Game;

// What would have helped: after the first defeat a hint, then several ways to choose from, each of which one tap goes, and fights again.
public sealed partial class BattleResultSys
{
    /// <summary>Of each frame, in milliseconds: nothing on the page stands still for it.</summary>
    const double ThinkingTime = 6;

    static readonly string[] Depths = ["前排", "中排", "后排"];

    Rehearsal? rehearsal;
    Feud? feud;

    /// <summary>What one tap does.</summary>
    /// <param name="Good">What speaks for it.</param>
    /// <param name="First">Who leaves, or changes places with the other one.</param>
    readonly record struct Way(string Deed, string Good, Action Go, uint? First = null, string Sign = "", uint? Second = null);

    /// <summary>A boss keeps his wounds, and in the fog ours keep theirs.</summary>
    void BeginRehearsal()
    {
        rehearsal = fight is { setup.type: not (BattleType.E_BattleGround or BattleType.E_Boss or BattleType.E_Deadman) } && !HasFled
            ? new(fight, Volunteers(fight), feud!) : null;
        View.Remedy.Active = rehearsal != null;
        if (rehearsal != null) ShowWays("换个人，换个站法呢？拿筷子在桌上摆几遍……");
    }

    void Rehearse()
    {
        if (rehearsal == null) return;   // there he may still do something for them
        for (long began = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(began).TotalMilliseconds < ThinkingTime;)
        {
            if (rehearsal.GoOn()) continue;
            TellWhatHelps(rehearsal);
            rehearsal = null;
            return;
        }
    }

    void TellWhatHelps(Rehearsal tried)
    {
        string how = feud!.HasAimed ? "点住一个，奥义照放" : "奥义让他们自己放";
        Way again = new("再打一回", "就这么站", FightAgain), lineUp = new("去布阵", "自己挑，自己摆", LineUp);
        // Whom to bring is the nicer riddle.
        Rehearsal.Change? hint = Array.Find(tried.Ways, way => way.Guest is { } able && Danger?.UseOf(able) != null) ?? tried.Ways.FirstOrDefault();
        if (hint != null && feud.Losses == 1) ShowWays($"{HintOf(hint)}先自己琢磨，再输一回，我就直说。", [again, lineUp]);
        else if (tried.Ways.Length > 0)
            ShowWays($"拿筷子摆了{Rehearsal.Tries}遍，{how}：照旧赢{tried.WinsBefore}遍。换个打法，挑一个：", [.. tried.Ways.Select(WayOf)]);
        else if (IsShort) ShowWays("光换一位还不够，得多换两位。", lineUp, again);
        else if (tried.WasClose) ShowWays($"就差一口气：{how}，照旧摆{Rehearsal.Tries}遍，赢{tried.WinsBefore}遍。", [again]);
        else ShowWays($"光换人、换站法还不够。{Growth().First()}");
    }

    /// <summary>He wants more people of a force than have come, which one guest alone doesn't always mend.</summary>
    bool IsShort => Danger is { Ward.Answer: WardAnswer.Power or WardAnswer.Magic or WardAnswer.BothForces, IsExpected: false };

    /// <summary>What kind of thing it is, and no name.</summary>
    string HintOf(Rehearsal.Change way) =>
        way.IsLed ? IsShort ? "人还没带齐，打的先后也不对。" : "先不忙换人，是打的先后不对。"
        : way.Guest is not { } guest ? $"{(IsShort ? "人还没带齐" : "先不忙换人")}，有人站错了地方。"
        : TrickOf(guest) is { } word ? $"边上坐着的人里，有一个会{GameUtil.ColorText(word, ETextColor.Normal_Yellow)}。"
        : "边上坐着一位，比场上的合适。";

    /// <summary>What he is called for. Null: he is only stronger.</summary>
    string? TrickOf(HeroEntry guest) => Danger?.UseOf(guest) ?? Understudy.NewsOf(guest);

    Way WayOf(Rehearsal.Change way)
    {
        string trick = way.Guest is { } able && TrickOf(able) is { } word ? $"会{GameUtil.ColorText(word, ETextColor.Normal_Yellow)}，" : "",
            good = $"{trick}赢{GameUtil.ColorText($"{way.Wins}", ETextColor.Normal_Green)}遍";
        if (way.IsLed) return new("点住一个，一起打", good, () =>
        {
            BattleUISys.Instance.IsLed = MapSceneSys.Instance.MayFightAgain;
            FightAgain();
        }, Danger?.Who.data.id);
        (HeroEntry? mover, HeroEntry? other) = (way.At(way.Mover), way.At(way.To));
        string move = mover == null ? ""
            : other != null ? $"{mover.HeroData.hero_name}跟{other.HeroData.hero_name}换位"
            : BattleField.Column(way.To) == BattleField.Column(way.Mover) ? $"{mover.HeroData.hero_name}往边上挪一步"
            : $"{mover.HeroData.hero_name}站到{Depths[BattleField.Column(way.To)]}";
        return way.Guest is { } guest ? new(move == "" ? $"请{guest.HeroData.hero_name}来" : $"请{guest.HeroData.hero_name}来，{move}", good, Go,
            way.Host!.HeroId, "→", guest.HeroId) : new(move, good, Go, mover!.HeroId, "换", other?.HeroId);

        void Go()
        {
            way.Apply();
            FightAgain();
        }
    }

    void ShowWays(string heading, params Way[] ways)
    {
        const float Margin = 14, Face = 60, Sign = 32, Apart = 10;
        View.Told.Text = heading;
        View.Ways.BindDataSource(ways.Length, (cell, i) =>
        {
            UIWayView view = cell.Get<UIWayView>()!;
            (_, _, Action go, uint? first, string sign, uint? second) = ways[i];
            view.Leaves.Object.Active = first != null;
            view.Comes.Object.Active = view.Sign.Object.Active = second != null;
            if (first is { } leaves) ShowFace(view.Leaves.Frame, view.Leaves.HeadIcon, leaves);
            if (second is { } comes) ShowFace(view.Comes.Frame, view.Comes.HeadIcon, comes);
            (view.Sign.Text, view.Deed.Text, view.Good.Text) = (sign, ways[i].Deed, ways[i].Good);
            view.Deed.Align = view.Good.Align = first == null ? Align.Centre : Align.Left;
            float from = Margin + (first == null ? 0 : Face + Apart) + (second == null ? 0 : Face + Sign);
            foreach (RectPlace line in (RectPlace[])[view.Deed.Object.Rect!, view.Good.Object.Rect!])
            {
                line.AnchoredPosition = line.AnchoredPosition with { X = from };
                line.Resize(line.Size with { X = cell.Rect!.Size.X - from - Margin });
            }
            cell.Get<Button>()!.Clicked = () =>
            {
                AudioManager.Instance.PlaySound(Sounds.Tap);
                go();
            };
        });
    }

    /// <summary>Where that would cost something, he goes there himself.</summary>
    void FightAgain()
    {
        if (MapSceneSys.Instance.MayFightAgain) closeAction = static _ => MapSceneSys.Instance.FightAgain();
        Close();
    }

    void LineUp()
    {
        MainGamePageSys.Instance.Remedy = static () => CGameRoot.OverlapState(SystemEnum.BattleArray);
        Close();
    }
}
