namespace Qelmarch.Game;

public sealed class UIChoosePageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, Beside = null!, UseBtn = null!;
    [Bind("MainTweener/Ribbon/Title_Text")] public readonly Label Title_Text = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;
    [Bind] public readonly UIItemDetailsView Details = null!;
    [Bind] public readonly SceneObject Empty_Text = null!;
}

/// <summary>One thing out of several, for whoever asks: a gem for a hole, a jade to be used up.</summary>
public sealed class UIChooseSys() : PageSys<UIChooseSys, UIChoosePageView>("uibag/uichoosepage")
{
    /// <summary>So many places are seen, also when there is less to choose from.</summary>
    const int Places = 24;

    string title = "";
    List<BagItem> choices = [];
    Action<BagItem>? callback;
    BagItem? choosedItem;

    /// <param name="callback">Gets the choice, once the page has closed. Without one it isn't called.</param>
    public static void OpenSys(string title, IEnumerable<BagItem> choices, Action<BagItem> callback)
    {
        (Instance.title, Instance.choices, Instance.callback) = (title, [.. choices], callback);
        while (Instance.choices.Count < Places) Instance.choices.Add(new());
        CGameRoot.OverlapState(SystemEnum.ChoosePage);
    }

    protected override void AddFunction()
    {
        View.Title_Text.Text = title;
        foreach (Button button in (Button[])[View.Close_Button, View.Beside]) View.AddListeners(button, Sounds.Close, Close);
        View.AddListeners(View.UseBtn, Sounds.Tap, Take);
        View.ScrollLooper.OnTap(Choose);
        View.ScrollLooper.BindDataSource(choices);
        View.Empty_Text.Active = choices[0].HasNoRecord;
        Choose(0);
    }

    void Choose(int index)
    {
        choosedItem = choices[index];
        View.ScrollLooper.SelectCell(index);
        ItemDetails.Show(View.Details, choosedItem);
        View.UseBtn.Object.Active = !choosedItem.HasNoRecord;
    }

    void Take()
    {
        (BagItem? chosen, Action<BagItem>? then) = (choosedItem, callback);
        callback = null;   // a second tap is no second choice
        Close();
        if (chosen is { HasNoRecord: false }) then?.Invoke(chosen);
    }
}
