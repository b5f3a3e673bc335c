namespace Qelmarch.Game;

// On the field and below it, how an enemy goes from hand to hand. Whoever is thought of has a hand in it there.
public sealed partial class BattleArraySys
{
    const string Explained = """
        站位：普攻打正对面那一行，谁站最前谁先挨，脚边有“挡”字。怕疼的站到别人身后。
        前排：不少奥义打一整排，从最前的一排打起。
        换位：点一下人，再点一下位子；拖过去也行。
        搭手：头一位把敌人打得浮空、击退、倒地，下一位接着追打，一路传下去。顺手的话，一回合就像地上画的那样。
        名字边上的“搭3”，是换他上场，一回合能接三手。底下灰脸的那几位，来了能添一手。
        """;

    /// <summary>How wide the bar below the field is, also where the way into a fight lies beside it.</summary>
    const float WholeBar = 966, BesideWayIn = 740;
    /// <summary>Where they are written, from the left; how wide a face is there, what stands before it, and before those who would add a hand.</summary>
    const float HandsFrom = 118, Face = 52, Step = 42, Adding = 88, Apart = 16, Between = 4;
    const int MostAdding = 3;
    const string Pause = " ";
    static readonly string[] Ways = ["浮→", "退→", "倒→"];

    /// <summary>How enemies go from hand to hand; and how they would with each of those who sit at home.</summary>
    List<Hand[]> relays = [];
    readonly Dictionary<HeroEntry, List<Hand[]>> relaysBy = [];
    /// <summary>For whom that was found: one tap tells of many changes, and hardly any of them is one of the team.</summary>
    HashSet<HeroEntry>? related;

    List<HeroEntry> Team => heroList.FindAll(IsInTeam);

    void FindRelays()
    {
        List<HeroEntry> team = Team;
        if (related?.SetEquals(team) != true)
        {
            related = [.. team];
            relays = Teamwork.Relays(team);
            relaysBy.Clear();
            foreach (HeroEntry hero in heroList)
                if (!IsInTeam(hero) && !Account.GetHeroDefeatState(hero.HeroId) && Teamwork.RelaysWith(hero, team, TeamLimit) is { } found)
                    relaysBy[hero] = found;
        }
        View.Board.ShowRelays(relays.Select(static relay => relay.Select(static hand => Account.GetHeroStation(hand.Who.HeroId))));
    }

    /// <summary>How many hands there would be by him. Empty: fewer than there are.</summary>
    string HandsBy(HeroEntry hero)
    {
        int now = Teamwork.Count(relays), then = relaysBy.TryGetValue(hero, out List<Hand[]>? found) ? Teamwork.Count(found) : 0;
        return then == 0 || then < now ? "" : then > now ? GameUtil.ColorText($"搭{then}", ETextColor.Normal_Green) : $"搭{then}";
    }

    void ShowHands()
    {
        HeroEntry? guest = skillHero is { } hero && relaysBy.ContainsKey(hero) ? hero : null;
        List<Hand[]> shown = guest == null ? relays : relaysBy[guest];
        int count = Teamwork.Count(shown);
        (HeroEntry Who, string Before, int Relay)[] hands = [.. shown.SelectMany(static (relay, i) => relay.Select((hand, at) =>
            (hand.Who, at > 0 ? Ways[Array.IndexOf(Teamwork.Throws, relay[at - 1].Into)] : i > 0 ? Pause : "", i)))];
        (float space, float wide) = (View.HandsNote.Rect!.Size.X - HandsFrom, hands.Length * Face + count * Step + shown.Count * Apart);
        View.Hands.Object.LocalScale = new(wide > space ? space / wide : 1);   // beside the bar may lie the way into the fight
        float room = space - wide - Adding;
        HeroEntry[] adding = guest != null ? [] : [.. relaysBy.Where(one => Teamwork.Count(one.Value) > count)
            .OrderByDescending(static one => Teamwork.Count(one.Value)).Select(static one => one.Key).Take(Math.Clamp((int)(room / Face), 0, MostAdding))];
        View.HandsNote.Active = hands.Length + adding.Length > 0;
        View.HandsCount.Text = $"搭手x{count}";
        View.Hands.BindDataSource(hands.Length + adding.Length, (cell, i) =>
        {
            UIHandView view = cell.Get<UIHandView>()!;
            bool isIn = i < hands.Length;
            ShowHand(view, isIn ? hands[i].Who : adding[i - hands.Length], guest, isIn ? hands[i].Before : i == hands.Length ? "添一手：" : "");
            view.Before.Object.Rect!.Resize(view.Before.Object.Rect.Size with { X = (!isIn ? Adding : hands[i].Before == Pause ? Apart : Step) - Between });
            view.Before.Colour = isIn ? RelayLines.ColourOf(hands[i].Relay) : View.HandsCount.Colour;
        });
    }

    void ShowHand(UIHandView view, HeroEntry who, HeroEntry? guest, string before)
    {
        view.Before.Text = before;
        view.Before.Object.Active = before.Length > 0;
        view.Ring.Active = who == guest;
        view.Face.Clicked = () => ThinkOf(who);
        view.HeadIcon_Image.Sprite = Assets.Sprite(who.ItemData.head_icon);
        view.Frame_Image.Sprite = Assets.Sprite($"head/{who.ItemData.quality}");
        view.Head.Tone = who == guest || IsInTeam(who) ? Tone.Colour : Tone.Grey;
    }

    /// <summary>Once, as soon as there is something to see.</summary>
    void ExplainHands()
    {
        const string Known = "HandsKnown";
        if (Preferences.Player.Get(Known, false) || relays.Count == 0) return;
        Preferences.Player.Set(Known, true);
        MessageTipSys.ShowMessage("地上画的是搭手：头一位把人打飞，后头的一个接一个。换个人，画就变。");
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
