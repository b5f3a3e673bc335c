using System.Numerics;

namespace Qelmarch.Game;

// The cards are dealt and turn one after the other, somebody slower than something. Whoever is new comes last, and has the
// page to himself for a moment. A tap turns all that are left.
public sealed partial class EnrollSys
{
    const float Dealing = .05f, BeforeFirst = .35f, BetweenThings = .13f, BeforeHero = .45f, AfterLast = .25f, Turning = .11f, Breath = .5f, Greeting = 1.5f;

    /// <summary>Still face down, in their order.</summary>
    readonly List<UIEnrollItemView> covered = [];
    /// <summary>What lies there, to be looked at more closely.</summary>
    readonly List<(UIEnrollItemView Card, BagItem Item)> laid = [];
    double laidAt;

    void Reveal(List<BagItem> drawn, HashSet<uint> known)
    {
        bool isMany = drawn.Count > 10;
        drawn = Sort(isMany ? Merge(drawn) : drawn, known);
        if (isMany) drawn = Sift(drawn, known);
        View.OneItem_fm.Active = drawn.Count == 1;
        View.TenItems_fm.Active = drawn.Count > 1;
        View.HunContent_fm.Active = isMany;
        View.HunContent_fm.GetOrAdd<Group>().Alpha = 0;
        View.Guest_Text.Text = View.Story_Text.Text = View.Sure_Text.Text = "";
        View.Again.Active = View.CloseBtn_fm.Object.Active = false;
        covered.Clear();
        laid.Clear();
        AudioManager.Instance.PlaySound(Sounds.CardsDealt);

        Guest[] guests = [.. drawn.Select(item => new Guest(item, IsEvent(item, known) && known.Add(item.TableId)))];
        if (!isMany) guests = [.. guests.OrderByDescending(static one => one.Item.Type == ItemType.E_Hero)];
        List<UIEnrollItemView> cards = [];
        if (guests.Length == 1) cards.Add(View.UIEnrollItem);
        else LayOut(guests, cards, isMany);
        for (int i = 0; i < cards.Count; i++)
        {
            Fill(cards[i], guests[i].Item, guests[i].IsNew);
            Deal(cards[i], i * Dealing);
            covered.Add(cards[i]);
            laid.Add((cards[i], guests[i].Item));
        }
        float at = BeforeFirst;
        foreach (int i in Enumerable.Range(0, cards.Count).OrderBy(i => guests[i].IsNew))
        {
            (UIEnrollItemView card, BagItem item) = laid[i];
            bool isGreeted = guests[i].IsNew && drawn.Count > 1;
            at += item.Type == ItemType.E_Hero ? BeforeHero : BetweenThings;
            View.ResultPanel_fm.Tween.Later(at, () => { if (isGreeted) Greet(item); else Turn(card, item); });
            if (!isGreeted) continue;
            at += Greeting;
            View.ResultPanel_fm.Tween.Later(at, () => { StepBack(); covered.Remove(card); Open(card); });
        }
        View.ResultPanel_fm.Tween.Later(at + AfterLast, Finish);
        if (drawn is [var only]) View.ResultPanel_fm.Tween.Later(at + AfterLast, () => Introduce(only));
    }

    readonly record struct Guest(BagItem Item, bool IsNew);

    /// <summary>Somebody new, or what somebody has left for good.</summary>
    static bool IsEvent(BagItem item, HashSet<uint> known) =>
        item.Type == ItemType.E_Hero && !known.Contains(item.TableId);

    /// <summary>People above things, and who is new a head above the others. Where people don't fit on a line, all cards are alike.</summary>
    /// <param name="isMany">These are the best of many, and the others lie below.</param>
    void LayOut(Guest[] drawn, List<UIEnrollItemView> cards, bool isMany)
    {
        const int Line = 6;
        const float Wide = 1200, High = 350, Larger = 1.5f, Usual = 1.2f, Thing = .61f;
        Vector2 card = new(200, 262);
        int people = isMany ? drawn.Length : drawn.Count(static one => one.Item.Type == ItemType.E_Hero);
        bool fits = isMany || people is > 0 and <= Line;
        int above = fits ? people : drawn.Length / 2;
        float heads = drawn.Take(above).Sum(static one => one.IsNew ? Larger : 1), highest = Array.Exists(drawn, static one => one.IsNew) ? Larger : Usual,
            size = fits ? Math.Min(Wide / (heads * card.X), High / (highest * card.Y)) : 1;
        View.Guests_fm.BindDataSource(above, (cell, i) => Lay(cell, fits && drawn[i].IsNew ? size * Larger : size));
        View.Things_fm.BindDataSource(drawn.Length - above, (cell, _) => Lay(cell, fits ? Thing : 1));

        void Lay(SceneObject cell, float scale)
        {
            cell.Rect!.Resize(card * scale);
            cards.Add(cell.Get<UIEnrollItemView>()!);
        }
    }

    /// <summary>Before he takes his place among the others.</summary>
    void Greet(BagItem item)
    {
        AudioManager.Instance.PlaySound(Sounds.Joins((int)(TableResMgr.GetRecordById<ResHeroData>(item.TableId)?.data.star ?? 3)));
        View.TenItems_fm.Tween.FadeTo(.15f, Turning);
        View.OneItem_fm.Active = true;
        Fill(View.UIEnrollItem, item, isNew: true);
        Open(View.UIEnrollItem);
        Introduce(item);
        View.OneItem_fm.LocalScale = new(.8f);
        View.OneItem_fm.Tween.ScaleTo(1, Turning * 2);
        UICommonSys.Sparkle(View.UIEnrollItem.Object, new(64, 88), new(-70, 30));
    }

    void StepBack()
    {
        View.OneItem_fm.StopTweens();
        View.OneItem_fm.LocalScale = Vector3.One;
        View.OneItem_fm.Active = false;
        View.TenItems_fm.StopTweens();
        View.TenItems_fm.GetOrAdd<Group>().Alpha = 1;
    }

    static void Deal(UIEnrollItemView card, float after)
    {
        Group group = card.Object.GetOrAdd<Group>();
        group.Alpha = 0;
        card.CoverImg_fm.Active = true;
        card.HeroFx_fm.Active = false;
        ShowFace(card, false);
        card.Object.Tween.FadeTo(1, .12f).After(after);
    }

    void Turn(UIEnrollItemView card, BagItem item)
    {
        if (!covered.Remove(card)) return;
        ResHeroData? hero = card.HeroPart_fm.Active ? TableResMgr.GetRecordById<ResHeroData>(item.TableId) : null;
        AudioManager.Instance.PlaySound(hero != null ? Sounds.Joins((int)hero.data.star) : Sounds.CardTurned);
        SceneObject sheet = card.CoverImg_fm;
        sheet.Tween.ScaleTo(new Vector3(0, 1, 1), Turning).Then(() =>
        {
            Open(card);
            SceneObject face = hero != null ? card.HeroPart_fm : card.ItemPart_fm;
            face.LocalScale = new(0, 1, 1);
            face.Tween.ScaleTo(Vector3.One, Turning);
            if (hero != null) UICommonSys.Sparkle(card.Object, new(64, 88), new(-70, 30));
        });
    }

    static void Open(UIEnrollItemView card)
    {
        card.CoverImg_fm.LocalScale = Vector3.One;
        card.CoverImg_fm.Active = false;
        card.HeroFx_fm.Active = card.HeroPart_fm.Active;
        ShowFace(card, true);
    }

    /// <summary>Nobody sees who comes through the back of his card, nor past its edge.</summary>
    static void ShowFace(UIEnrollItemView card, bool isSeen)
    {
        foreach (SceneObject face in (SceneObject[])[card.HeroPart_fm, card.ItemPart_fm]) face.GetOrAdd<Group>().Alpha = isSeen ? 1 : 0;
    }

    /// <summary>Whoever hurries taps once too often.</summary>
    bool IsStartled => Clock.SinceStart - laidAt < Breath;

    /// <summary>Whoever has seen it a hundred times sees it at once.</summary>
    void Hurry()
    {
        if (View.Again.Active)
        {
            if (IsStartled) return;
            Vector2 finger = Camera.Interface!.ToWorld(Input.PointPosition);
            if (laid.Find(one => one.Card.Object.Rect!.Contains(finger)).Item is { } tapped) LookAt(tapped);
            return;
        }
        View.ResultPanel_fm.StopTweens();
        AudioManager.Instance.PlaySound(Sounds.CardTurned);
        foreach (UIEnrollItemView card in covered)
        {
            card.Object.StopTweens();
            card.Object.Get<Group>()!.Alpha = 1;
            Open(card);
        }
        covered.Clear();
        if (laid is [var only]) Introduce(only.Item);
        else StepBack();
        Finish();
    }

    static void LookAt(BagItem item)
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        if (item.Type == ItemType.E_Hero) HeroInfoSys.Open(ETabType.Hero_Enhance, item.TableId);
        else RapidUseSys.Open(item);
    }

    void Finish()
    {
        laidAt = Clock.SinceStart;
        View.HunContent_fm.GetOrAdd<Group>().Alpha = 1;
        View.Again.Active = View.CloseBtn_fm.Object.Active = true;
        Offer(View.OneBtn_fm, currency, 1);
        Offer(View.TenBtn_fm, currency, 10);
        View.HunBtn_fm.Object.Active = currency == ECoinType.Gold;
        if (currency == ECoinType.Gold) Offer(View.HunBtn_fm, currency, 100);
        ShowFree();
    }

    /// <summary>Who has come, whose note it is, or what one may do with it.</summary>
    void Introduce(BagItem drawn)
    {
        bool isNote = drawn.SubType == ItemType.E_HeroChip;
        uint who = isNote ? drawn.ItemData!.data.chip_id : drawn.TableId;
        if (TableResMgr.GetRecordById<ResHeroData>(who) is not { } hero)
        {
            (View.Guest_Text.Text, View.Story_Text.Text) = ("", $"{ItemSections.EffectOf(drawn)}\n{drawn.Description}".TrimStart());
            return;
        }
        View.Guest_Text.Text = isNote ? hero.hero_title : $"{hero.hero_title}　Lv.{Account.GetHero(who)?.level}";
        var entry = new HeroEntry(hero);
        // His story on the roster says the title once more.
        View.Story_Text.Text = CNetSys.GetItemData(who)!.item_desc;
        if (!isNote) return;
        (uint notes, uint needed) = entry.ChipsForStar;
        if (needed > 0) View.Story_Text.Text += $"\n欠条{notes}/{needed}，攒够了就{(entry.Record == null ? "请来入伙" : "升一颗星")}。";
    }

    /// <summary>Who is new first, what somebody left, whoever can rise now, whose notes have come, then the best things.</summary>
    static List<BagItem> Sort(List<BagItem> drawn, HashSet<uint> known) =>
    [
        .. from item in drawn
           let isPerson = item.Type == ItemType.E_Hero
           let isEvent = IsEvent(item, known)
           orderby isEvent descending, isEvent && isPerson descending, isPerson && Heap.Ripe(item) != "" descending,
               isPerson || item.SubType == ItemType.E_HeroChip descending, item.Quality descending, item.TableId
           select item,
    ];

    /// <summary>Ten can be counted; of a hundred equal ones share a card.</summary>
    static List<BagItem> Merge(List<BagItem> drawn) =>
        [.. drawn.GroupBy(static item => item.TableId, static (id, same) => new BagItem(id, (uint)same.Sum(static one => one.Count)))];

    /// <summary>Of a hundred one looks at a few. The others are told by kind.</summary>
    List<BagItem> Sift(List<BagItem> sorted, HashSet<uint> known)
    {
        const int Least = 4, Most = 10;
        int best = Math.Clamp(sorted.Count(item => IsEvent(item, known)), Least, Most);
        List<BagItem[]> kinds = Heap.Lines(sorted[best..], readable: 0), told = kinds;
        View.HunContent_ScrollRect_fm.onCellInit = (cell, index) => Heap.Show(cell.Get<UIPrizeView>()!, told[index]);
        // A tap tells them one by one, and another leads back.
        View.HunContent_ScrollRect_fm.onCellClick = (_, index) =>
        {
            told = told == kinds ? [.. kinds[index].Select(static one => new[] { one })] : kinds;
            View.HunContent_ScrollRect_fm.BindDataSource(told);
        };
        View.HunContent_ScrollRect_fm.BindDataSource(told);
        return sorted[..best];
    }

    /// <param name="isNew">Whoever is here already sends notes instead of himself.</param>
    static void Fill(UIEnrollItemView card, BagItem item, bool isNew)
    {
        if (item.ItemData is not { } row) return;
        ResHeroData? hero = item.Type == ItemType.E_Hero ? TableResMgr.GetRecordById<ResHeroData>(item.TableId) : null;
        card.HeroPart_fm.Active = hero != null;
        card.ItemPart_fm.Active = hero == null;
        if (hero != null)
        {
            card.HeroHeadImg_fm.Sprite = Assets.Sprite($"card/{item.Quality}/{item.TableId}");
            card.HeroNameText_fm.Text = hero.hero_name;
            card.StartPanel_fm.BindDataSource(isNew ? (int)Account.GetHeroStar(item.TableId) : 0, 5);
            card.New_fm.Active = isNew;
            card.Known_fm.Text = isNew ? "" : HeroInfoSys.HasStarUpgrade(new(hero)) ? "欠条够升星了"
                : $"老朋友，换欠条×{GameUtil.GetHeroStarLimit(item.TableId) * item.Count}";
            return;
        }
        // Whose note it is can be seen: grey until he is here himself.
        uint writer = item.SubType == ItemType.E_HeroChip ? row.data.chip_id : 0;
        card.ItemGround_fm.Sprite = Assets.Sprite(writer == 0 ? $"card/{item.Quality}" : $"card/{item.Quality}/{writer}");
        card.ItemGround_fm.Cover = writer != 0;   // he keeps his shape
        bool isAway = writer != 0 && !Account.heroDataCS.heros.Exists(hero => hero.id == writer);
        card.ItemGround_fm.Object.GetOrAdd<Group>().Tone = isAway ? Tone.Grey : Tone.Colour;
        (card.ItemImg_fm.Object.Active, card.NoteImg_fm.Object.Active) = (writer == 0, writer != 0);
        card.ItemImg_fm.Sprite = card.NoteImg_fm.Sprite = Assets.Sprite(row.item_icon);
        card.ItemNameText_fm.Text = GameUtil.ColorText(item.DisplayName, item.Quality);
        card.ItemCountText_fm.Text = $"×{item.Count}";
    }
}
