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
    [Bind] public readonly GridLayoutHelper RewardList = null!;
}

/// <summary>An entry of the list on the left.</summary>
public sealed class UITask_ToggleView : BaseUIView
{
    [Bind] public readonly SceneObject Slip = null!, SlipOn = null!;
    [Bind] public readonly Label Slip_Text = null!, SlipOn_Text = null!;
}
