namespace Qelmarch.Game;

public sealed class UITaskPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, BtnSweep = null!, BtnGo = null!, BtnComplete = null!, BtnGet = null!;
    [Bind] public readonly ScrollViewLooper TaskLooper = null!;
    [Bind] public readonly Label Name_Text = null!, Content_Text = null!, Todo_Text = null!, TaskReqContent_Text = null!;
    [Bind] public readonly Label Where_Text = null!, TaskReward_Text = null!, MoneyExp_Text = null!;
    [Bind] public readonly SceneObject Person = null!, Matter = null!;
    [Bind] public readonly Image Person_Image = null!;
    [Bind] public readonly Label Person_Text = null!;
    [Bind] public readonly GridLayoutHelper RewardList = null!, WishList = null!;
    /// <summary>When the story is over: what else there is.</summary>
    [Bind] public readonly SceneObject Wishes = null!;
}

/// <summary>A line of the ledger that isn't crossed out yet.</summary>
public sealed class UIWishView : BaseUIView
{
    [Bind] public readonly Button Row = null!;
    [Bind] public readonly Image Thing = null!;
    [Bind] public readonly Label Wish_Text = null!, Next_Text = null!, Done_Text = null!;
}

/// <summary>A slip of paper in the ledger.</summary>
public sealed class UITask_ToggleView : BaseUIView
{
    [Bind] public readonly SceneObject Slip = null!, SlipOn = null!;
    [Bind] public readonly Label Slip_Text = null!, SlipOn_Text = null!;
}
