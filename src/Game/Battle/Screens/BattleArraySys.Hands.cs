namespace Qelmarch.Game;

// Below the field, who throws the others about, and who goes on from there. Whoever is thought of stands there with them.
public sealed partial class BattleArraySys
{
    const string Explained = """
        站位：普攻打正对面那一行，谁站最前谁先挨，脚边有“挡”字。怕疼的站到别人身后。
        前排：不少奥义打一整排，从最前的一排打起。
        换位：点一下人，再点一下位子；拖过去也行。
        搭手：底下三格，左边的人把敌人打得浮空、击退、倒地，右边的人接着追打。哪边空着，灰脸的那位补得上，点他就行。
        名字边上的“搭2”，是他上了场能跟两个人搭手。
        """;

    /// <summary>How wide the bar below the field is, also where the way into a fight lies beside it.</summary>
    const float WholeBar = 966, BesideWayIn = 740;
    /// <summary>Of a face on it, and of the words between them.</summary>
    const float FaceSize = 46, FaceApart = 4, RowWords = 292;

    List<HeroEntry> Team => heroList.FindAll(IsInTeam);

    void ShowHands()
    {
        HeroEntry? guest = skillHero is { } hero && !IsInTeam(hero) ? hero : null;
        List<HeroEntry> team = Team;
        if (guest != null) team.Add(guest);
        // Null is the arrow between them.
        HeroEntry?[][] rows = [.. Teamwork.Throws.Select(state =>
        {
            List<HeroEntry> begin = team.FindAll(one => Teamwork.Begins(one, state)), follow = team.FindAll(one => Teamwork.Follows(one, state));
            if (begin.Count == 0 && follow.Count > 0) begin = Missing(one => Teamwork.Begins(one, state));
            else if (follow.Count == 0 && begin.Count > 0) follow = Missing(one => Teamwork.Follows(one, state));
            return (HeroEntry?[])[.. begin, null, .. follow];
        })];
        View.HandsNote.Active = rows.Any(static row => row.Length > 1);
        float apart = Math.Min(FaceApart, (View.HandsNote.Rect!.Size.X - RowWords) / rows.Sum(static row => row.Length) - FaceSize);
        View.Hands.BindDataSource(rows.Length, (cell, row) =>
        {
            cell.Active = rows[row].Length > 1;
            UIHandsView view = cell.Get<UIHandsView>()!;
            view.State.Text = GameUtil.GetText(Words.Floating + (int)Teamwork.Throws[row] - 1);
            view.Faces.Get<RowLayout>()!.Spacing = new(apart, 0);
            view.Faces.BindDataSource(rows[row].Length, (face, at) => ShowHand(face.Get<UIHandView>()!, rows[row][at], guest));
        });

        List<HeroEntry> Missing(Func<HeroEntry, bool> does) =>
            [.. heroList.Where(one => !IsInTeam(one) && !Account.GetHeroDefeatState(one.HeroId) && does(one)).Take(1)];
    }

    void ShowHand(UIHandView view, HeroEntry? who, HeroEntry? guest)
    {
        view.Arrow.Active = who == null;
        view.Head.Object.Active = who != null;
        view.Ring.Active = who != null && who == guest;
        view.Get<Button>()!.Interactable = who != null;
        if (who == null) return;
        view.Get<Button>()!.Clicked = () => ThinkOf(who);
        view.HeadIcon_Image.Sprite = Assets.Sprite(who.ItemData.head_icon);
        view.Frame_Image.Sprite = Assets.Sprite($"head/{who.ItemData.quality}");
        view.Head.Tone = who == guest || IsInTeam(who) ? Tone.Colour : Tone.Grey;
    }

    /// <summary>Once, as soon as two of them work hand in hand.</summary>
    void ExplainHands()
    {
        const string Known = "HandsKnown";
        List<HeroEntry> team = Team;
        if (Preferences.Player.Get(Known, false) || !team.Exists(one => Teamwork.Partners(one, team).Any())) return;
        Preferences.Player.Set(Known, true);
        MessageTipSys.ShowMessage("底下这排是谁跟谁搭手：左边的把人打得东倒西歪，右边的接着打。");
    }

    /// <summary>Opens the page with somebody for whom another may make room.</summary>
    public static void Offer(HeroEntry hero)
    {
        HeroInfoSys.Open(ETabType.Hero_Team, hero.HeroId);
        Instance.ThinkOf(hero);
        Instance.suggested = hero;
        MessageTipSys.ShowMessage($"点谁，谁就把位子让给{hero.HeroData.hero_name}。");
    }

    /// <summary>As if he had been tapped on the field or in the list, where he may be out of sight.</summary>
    void ThinkOf(HeroEntry hero)
    {
        Unpick();
        if (IsInTeam(hero))
        {
            TapStation(Account.GetHeroStation(hero.HeroId));
            return;
        }
        int index = heroList.IndexOf(hero);
        View.Looper.Reveal(index);
        Pick(hero, index);
    }
}
