using System.Diagnostics;

namespace Qelmarch.Game;

// What would have helped most, and one button that does it and fights again.
public sealed partial class BattleResultSys
{
    /// <summary>Of each frame, in milliseconds: nothing on the page stands still for it.</summary>
    const double ThinkingTime = 6;

    /// <summary>With what lies around it.</summary>
    const float ButtonWidth = 190;

    static readonly string[] Depths = ["前排", "中排", "后排"];

    Rehearsal? rehearsal;

    /// <summary>A boss keeps his wounds, and in the fog ours keep theirs.</summary>
    void BeginRehearsal()
    {
        rehearsal = fight is { setup.type: not (BattleType.E_BattleGround or BattleType.E_Boss or BattleType.E_Deadman) } && !HasFled
            ? new(fight, Volunteers(fight)) : null;
        View.Remedy.Active = rehearsal != null;
        if (rehearsal == null) return;
        ShowRemedy("换个人，换个站法呢？", "拿筷子在桌上摆几遍……");
        View.Invite.Object.Active = false;
    }

    void Rehearse()
    {
        if (rehearsal == null || CGameRoot.SystemIsOn(SystemEnum.Grown)) return;   // there he may still do something for them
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
        if (tried.Best is not { } change)
        {
            string[] chores = [.. WholeTeam.Chores.Take(3)];
            ShowRemedy("光换人、换站法还不够，得先长点本事。", chores.Length > 0 ? $"大伙儿还能{string.Join('、', chores)}。" : Growth().First());
            if (chores.Length > 0) Offer("全队培养", () =>
            {
                HeroGrowSys.HelpTeam();
                BeginRehearsal();
            });
            return;
        }
        string proof = $"拿筷子摆了{Rehearsal.Tries}遍：照旧赢{tried.WinsBefore}遍，这么来赢{change.Wins}遍。";
        if (change.IsLed)
        {
            ShowRemedy("人没带错，也没站错。点住一个，一起打。", proof, Danger?.Who.data.id);
            Offer("再打一回", FightAgain);
            return;
        }
        (HeroEntry? mover, HeroEntry? other) = (change.At(change.Mover), change.At(change.To));
        string move = mover == null ? ""
            : other != null ? $"{NameOf(mover)}跟{NameOf(other)}换个位子"
            : BattleField.Column(change.To) == BattleField.Column(change.Mover) ? $"{NameOf(mover)}往边上挪一步"
            : $"{NameOf(mover)}站到{Depths[BattleField.Column(change.To)]}";
        string guest = change.Guest == null ? "" : $"请{NameOf(change.Guest)}来，{NameOf(change.Host!)}歇一场";
        if (change.Guest != null) ShowRemedy(move == "" ? $"{guest}。" : $"{guest}，{move}。", proof, change.Host!.HeroId, "→", change.Guest.HeroId);
        else ShowRemedy($"{move}。", proof, mover!.HeroId, "换", other?.HeroId);
        Offer(change.Guest != null ? "换上再打" : "换位再打", () =>
        {
            change.Apply();
            FightAgain();
        });

        static string NameOf(HeroEntry hero) => GameUtil.ColorText(hero.HeroData.hero_name, ETextColor.Normal_Yellow);
    }

    /// <param name="first">Who leaves, or changes places with the other one.</param>
    void ShowRemedy(string text, string proof, uint? first = null, string sign = "", uint? second = null)
    {
        const float Margin = 22, Face = 66, Sign = 36;
        View.Leaves.Object.Active = first != null;
        View.Comes.Object.Active = View.Sign.Object.Active = second != null;
        if (first is { } leaves) ShowFace(View.Leaves.Frame, View.Leaves.HeadIcon, leaves);
        if (second is { } comes) ShowFace(View.Comes.Frame, View.Comes.HeadIcon, comes);
        View.Sign.Text = sign;
        View.Change.Text = text;
        View.Proof.Text = proof;
        float from = Margin + (first == null ? 0 : Face + 10) + (second == null ? 0 : Face + Sign);
        View.Told.Rect!.AnchoredPosition = new(from, 0);
        foreach (RectPlace line in (RectPlace[])[View.Change.Object.Rect!, View.Proof.Object.Rect!])
            line.Resize(line.Size with { X = View.Remedy.Rect!.Size.X - from - ButtonWidth });
    }

    void Offer(string text, Action act)
    {
        View.Invite.Object.Active = true;
        View.Invite.Object.Find<Label>("Text")!.Text = text;
        View.Invite.Clicked = () =>
        {
            AudioManager.Instance.PlaySound(Sounds.Tap);
            act();
        };
    }

    /// <summary>Where that would cost something, he goes there himself.</summary>
    void FightAgain()
    {
        if (MapSceneSys.Instance.MayFightAgain) closeAction = static _ => MapSceneSys.Instance.FightAgain();
        Close();
    }
}
