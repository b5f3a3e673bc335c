namespace Qelmarch.Game;

public sealed class UIChoosePageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, Beside = null!, UseBtn = null!;
    [Bind("MainTweener/Ribbon/Title_Text")] public readonly Label Title_Text = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;
    [Bind] public readonly UIItemDetailsView Details = null!;
    [Bind] public readonly SceneObject Empty_Text = null!;
}

/// <summary>Lets the player choose one item of a list, such as a gem for a hole.</summary>
public sealed class UIChooseSys() : PageSys<UIChooseSys, UIChoosePageView>("uibag/uichoosepage")
{
    /// <summary>Cells of the list; empty ones fill it up.</summary>
    const int Places = 24;

    string title = "";
    List<BagItem> choices = [];
    Action<BagItem>? callback;
    BagItem? choosedItem;

    /// <summary>Number of the chosen item in the list; -1 for none. Setting it is like a tap.</summary>
    [Promised] public int ChoosedIndex { get => View?.ScrollLooper.Choice ?? -1; set => View?.ScrollLooper.Tap(value); }

    /// <param name="callback">Called with the choice after the page has closed; not called when the player cancels.</param>
    public static void OpenSys(string title, IEnumerable<BagItem> choices, Action<BagItem> callback)
    {
        Instance.title = title;
        Instance.choices = [.. choices];
        Instance.callback = callback;
        while (Instance.choices.Count < Places) Instance.choices.Add(new());
        CGameRoot.OverlapState(SystemEnum.ChoosePage);
    }

    protected override void AddFunction()
    {
        View.Title_Text.Text = title;
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.Beside, Sounds.Close, Close);
        View.AddListeners(View.UseBtn, Sounds.Tap, Take);
        View.ScrollLooper.OnTap(Choose);
        ChoiceFrame.Follow(View.ScrollLooper, GameMsgID.E_CellCheck);
        View.ScrollLooper.BindDataSource(choices);
        View.Empty_Text.Active = choices[0].HasNoRecord;
        Choose(0);
    }

    // Scripts take the choice back by firing the event without a cell.
    protected override void AddEventListener() =>
        Listen(GameMsgID.E_CellCheck, args => { if (args is not GameNotify { objContent: not null }) Show(null); });

    void Choose(int index)
    {
        View.ScrollLooper.SelectCell(index);
        Show(choices[index]);
    }

    void Show(BagItem? item)
    {
        choosedItem = item;
        ItemDetails.Show(View.Details, item);
        View.UseBtn.Object.Active = item is { HasNoRecord: false };
    }

    void Take()
    {
        BagItem? chosen = choosedItem;
        Action<BagItem>? then = callback;
        callback = null;   // a second tap must not choose again
        Close();
        if (chosen is { HasNoRecord: false }) then?.Invoke(chosen);
    }
}
