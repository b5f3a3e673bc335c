namespace Qelmarch.Game;

public sealed class UISelItemPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, SelCancelBtn_Button = null!, SelOkBtn_Button = null!;
    [Bind] public readonly ScrollViewLooper Choices = null!;
    [Bind] public readonly Label Question_Text = null!, Hint_Text = null!;
    [Bind("MainTweener/Ribbon/Title_Text")] public readonly Label Title_Text = null!;
    [Bind] public readonly SceneObject Things = null!;
    [Bind] public readonly GridLayoutHelper People = null!;
}

public sealed class UISelItemCellView : BaseUIView
{
    [Bind] public readonly UIBagItemView UIBagItem = null!;
    [Bind] public readonly Label ItemName = null!, Effect_Text = null!, Words_Text = null!;
    [Bind] public readonly Toggle SelToggle = null!;
    [Bind] public readonly SceneObject Chosen = null!;
}

/// <summary>Somebody who would come along, and what that would be good for.</summary>
public sealed class CompanionView : BaseUIView
{
    [Bind] public readonly Image Card_Image = null!;
    [Bind] public readonly Label Name_Text = null!, Title_Text = null!, Effect_Text = null!, Words_Text = null!;
    [Bind] public readonly SceneObject Chosen = null!;

    public void Show(HeroEntry hero)
    {
        Card_Image.Sprite = Assets.Sprite($"card/{hero.ItemData.quality}/{hero.HeroId}");
        (Name_Text.Text, Title_Text.Text) = (hero.HeroData.hero_name, hero.HeroData.hero_title);
        ResSkillData? own = hero.Skills.FirstOrDefault(static skill => skill.data.type is SkillTypeEnum.E_Chase or SkillTypeEnum.E_Passive);
        Effect_Text.Text = own == null ? "" : SkillCellPresenter.InBrief(own, 1);
        List<HeroEntry> team = MainPlayerSys.Instance.GetBattleHeroes();
        Words_Text.Text = Teamwork.Told(hero, team) is { Length: > 0 } hand ? hand
            : Understudy.NewsOf(hero) is { } news ? $"会{GameUtil.ColorText(news, ETextColor.Normal_Yellow)}，队里没人会" : "";
    }
}

/// <summary>One of the things that a box offers. Its tick chooses it, a tap on its picture tells more.</summary>
public sealed class SelItemCell : BaseUIViewCell<UISelItemCellView, BagItem>
{
    protected override void Fill(UISelItemCellView view, BagItem data)
    {
        ItemCellRenderer.FillItemCell(view.UIBagItem, data, clickable: true);
        view.ItemName.Text = GameUtil.ColorText(data.DisplayName, data.Quality);
        (view.Effect_Text.Text, view.Words_Text.Text) = (ItemSections.PointOf(data), data.Description);
    }

    public override void ChooseBlockData(bool selected)
    {
        if (View == null) return;
        View.Chosen.Active = selected;
        View.SelToggle.Changed = null;
        View.SelToggle.IsOn = selected;
        View.SelToggle.Changed = _ => controller!.onCellClick!(this, dataIndex);
    }
}

/// <summary>Offers several things, of which the player may take one.</summary>
public sealed class SelItemSys() : PageSys<SelItemSys, UISelItemPageView>("uiwelfare/uiselitempage")
{
    Func<RewardEntry, bool> take = _ => false;
    List<BagItem> items = [];
    int selected;
    string question = "";

    public IReadOnlyList<RewardEntry> Choices { get; private set; } = [];

    /// <param name="take">Gives the player his choice, for what that costs.</param>
    /// <param name="question">What is said to him by whoever offers them.</param>
    public static void Open(IEnumerable<RewardEntry> choices, Func<RewardEntry, bool> take, string question = "")
    {
        Instance.Choices = [.. choices.Where(choice => choice.id != 0 && choice.count > 0)];
        (Instance.take, Instance.question) = (take, question);
        if (Instance.Choices.Count > 0) CGameRoot.OverlapState(SystemEnum.SelItem);
    }

    protected override void AddFunction()
    {
        (items, selected) = ([.. Choices.Select(choice => new BagItem(choice.id, (uint)choice.count))], -1);
        View.Question_Text.Text = question;
        HeroEntry[] people = [.. items.Select(static item => TableResMgr.GetRecordById<ResHeroData>(item.TableId)).OfType<ResHeroData>()
            .Select(static hero => new HeroEntry(hero))];
        bool arePeople = people.Length > 0;
        View.People.Object.Active = arePeople;
        View.Things.Active = !arePeople;
        (View.Title_Text.Text, View.Hint_Text.Text) = arePeople ? ("先带谁", "两位都不赖。想想队里缺什么。") : ("挑一份带走", "只能挑一份。点图先看仔细。");
        if (arePeople) ShowPeople(people);
        foreach (Button button in (Button[])[View.Close_Button, View.SelCancelBtn_Button]) View.AddListeners(button, Sounds.Close, Close);
        View.AddListeners(View.SelOkBtn_Button, Sounds.Tap, () => Take(Choices.ElementAtOrDefault(selected)));
        View.Choices.OnTap(i =>
        {
            selected = i;
            View.Choices.SelectCell(i);
            View.SelOkBtn_Button.SetReady(true);
        });
        View.SelOkBtn_Button.SetReady(false);
        View.Choices.ClearSelectCell();
        View.Choices.BindDataSource(items);
    }

    void ShowPeople(HeroEntry[] people)
    {
        View.People.BindDataSource(people.Length, (cell, i) =>
        {
            CompanionView companion = cell.Get<CompanionView>()!;
            companion.Show(people[i]);
            companion.Chosen.Active = false;   // of the last question
            cell.Get<Button>()!.Clicked = () =>
            {
                AudioManager.Instance.PlaySound(Sounds.Tap);
                selected = i;
                for (int other = 0; other < people.Length; other++) View.People.Get(other).Get<CompanionView>()!.Chosen.Active = other == i;
                View.SelOkBtn_Button.SetReady(true);
            };
        });
    }

    /// <summary>The player has decided; nothing is a choice that he must still make.</summary>
    public void Take(RewardEntry? choice)
    {
        if (choice == null)
        {
            MessageTipSys.ShowMessage(Because.NothingChosen);
            return;
        }
        take(choice);
        Close();
    }
}
