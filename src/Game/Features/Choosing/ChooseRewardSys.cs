/*
 * Builds a jade from three picks in one table of attributes. Opening the page loads the table,
 * fills three lists from it and sets each to its first entry. Taps and the Select methods both end
 * in Choose, which keeps `chosen`, the lit cell and the result text in step. The sure button asks
 * first, and consent hands the chosen ids to the account.
 */
namespace Qelmarch.Game;

public sealed class UIChooseRewardPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, Sure_Button = null!;
    [Bind] public readonly UIBagItemView MainItem = null!;
    [Bind] public readonly Label MainItemName_Text = null!, ResultText = null!;
    [Bind("MainTweener/First/Attributes")] public readonly ScrollViewLooper First = null!;
    [Bind("MainTweener/Second/Attributes")] public readonly ScrollViewLooper Second = null!;
    [Bind("MainTweener/Third/Attributes")] public readonly ScrollViewLooper Third = null!;
}

public sealed class ChooseAttrCellView : BaseUIView
{
    [Bind] public readonly Label Name_Text = null!, Range_Text = null!;
    [Bind] public readonly SceneObject SelImg_Image = null!;
}

/// <summary>An attribute that the jade can have, with its range.</summary>
public sealed class ChooseAttrCell : BaseUIViewCell<ChooseAttrCellView, ResJadeAttrData>
{
    protected override void Fill(ChooseAttrCellView view, ResJadeAttrData data)
    {
        view.Name_Text.Text = data.name;
        // The lower bound is in `value` and the upper one in `enhance`: 10 and 20 show as 10-20.
        view.Range_Text.Text = $"{data.attr.data.value}-{data.attr.data.enhance}";
    }

    public override void ChooseBlockData(bool selected) { if (View != null) View.SelImg_Image.Active = selected; }
}

/// <summary>Makes a jade with three attributes of the player's choice. An attribute can be chosen more than once.</summary>
public sealed class ChooseRewardSys() : PageSys<ChooseRewardSys, UIChooseRewardPageView>("uireward/uichooserewardpage")
{
    [Ref(typeof(ResItemInfo))] const uint Jade = 510004;

    /// <summary>Number of each chosen attribute in `attrs`.</summary>
    readonly int[] chosen = new int[3];
    List<ResJadeAttrData> attrs = [];

    [Promised] public static void OpenSys() => CGameRoot.OverlapState(SystemEnum.ChooseReward);

    protected override void AddFunction()
    {
        attrs = [.. TableResMgr.All<ResJadeAttrData>()];
        ItemCellRenderer.FillItemCell(View.MainItem, new BagItem(Jade, 1));
        View.MainItemName_Text.Text = GameUtil.GetItemName(Jade);
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.Sure_Button, Sounds.Tap, AskToMake);
        for (int i = 0; i < chosen.Length; i++)
        {
            // Each handler needs its own copy: the loop has a single `i`, which is 3 by the time a
            // tap comes.
            int place = i;
            Lists[i].OnTap(attr => Choose(place, attr));
            Lists[i].BindDataSource(attrs);
            Choose(i, 0);
        }
    }

    [Promised] public void SelectFirst(int attr) => Choose(0, attr);
    [Promised] public void SelectSecond(int attr) => Choose(1, attr);
    [Promised] public void SelectThird(int attr) => Choose(2, attr);

    ScrollViewLooper[] Lists => [View.First, View.Second, View.Third];

    /// <summary>Chooses an attribute, by its number in `attrs`, for one of the jade's three places.</summary>
    void Choose(int place, int attr)
    {
        // Names indexes `attrs` without a check, so a bad number must stop here: with 5
        // attributes, 0 to 4 pass, while -1 and 5 leave the earlier choice.
        if (!IsSysEnter || attr < 0 || attr >= attrs.Count) return;
        chosen[place] = attr;
        Lists[place].SelectCell(attr);
        View.ResultText.Text = GameUtil.GetText(ItemTexts.ChosenAttributes, Names);
    }

    object[] Names => [.. chosen.Select(attr => attrs[attr].name)];

    /// <summary>
    /// The names in the question are fixed when it is asked, but the ids are read from `chosen` on
    /// consent. The page then closes even when the account returns false; only the sound depends on
    /// that.
    /// </summary>
    void AskToMake() => ConfirmWinSys.Ask(GameUtil.GetText(ItemTexts.AskForAttributes, Names), () =>
    {
        if (Account.AddRefredJade(Jade, 1, chosen.Select(attr => attrs[attr].data.id))) AudioManager.Instance.PlaySound(Sounds.Done);
        Close();
    });
}
