namespace Qelmarch.Game;

public sealed class UITrusteeshipPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, StartBtn = null!, AddAdBtn = null!, TakeBtn = null!, RedueTimeBtn = null!;
    [Bind] public readonly SceneObject Tabs = null!, Gates = null!;
    [Bind] public readonly UIHostedPanelView Treasure = null!, Tower = null!, Secret = null!;
    [Bind] public readonly Toggle Usual = null!, ToBoss = null!;
    [Bind] public readonly UIBagItemView Lots = null!;
    [Bind] public readonly Label TotalTime = null!, Tip = null!, HurryCost = null!;

    public UIHostedPanelView PanelOf(ETrusteeshipType kind) => kind switch
    {
        ETrusteeshipType.Treasure => Treasure,
        ETrusteeshipType.EndlessTower => Tower,
        _ => Secret,
    };
}

/// <summary>The panel of one kind of run.</summary>
public sealed class UIHostedPanelView : BaseUIView
{
    /// <summary>Covers the numbers while runs are booked. A tap tells the player so.</summary>
    [Bind] public readonly Button Cover = null!;
    [Bind] public readonly Label OnText = null!;
    [Bind(Optional = true)] public readonly Label? Note;
    [Bind(Optional = true)] public readonly SceneObject? Waits, Runs;
}

/// <summary>A run that can be booked, with the chosen number.</summary>
public sealed class UIHostedRunView : BaseUIView
{
    [Bind] public readonly UIBagItemView Ticket = null!;
    [Bind] public readonly Label Name_Text = null!, Desc_Text = null!, Count_Text = null!;
    [Bind] public readonly AmountView Amount = null!;
    [Bind] public readonly SceneObject Flag = null!;
}

/// <summary>A secret map in the list; its gate stands open while it is chosen.</summary>
public sealed class UIHostedGateView : BaseUIView
{
    [Bind] public readonly Label Name_Text = null!, Chosen_Text = null!;
    [Bind] public readonly SceneObject Shut = null!, Open_Gate = null!, Completed = null!, Completed_Boss = null!;
    [Bind] public readonly Image Plate = null!;
}
