namespace Qelmarch.Game;

/// <summary>The door of the game.</summary>
public sealed class UIStartPageView : BaseUIView
{
    [Bind("ViewRoot/VersionText")] public Label VersionText = null!;
    [Bind("ViewRoot/fileRequest")] public Button fileRequest = null!;
    [Bind("ViewRoot/MessageTip")] public SceneObject MessageTip = null!;
    [Bind("ViewRoot/Btmpanel/EnterPanel")] public SceneObject EnterPanel = null!;
    [Bind] public Button BtnText = null!, YonghuXieyiBtn = null!, YinsibaohuBtn = null!;
    [Bind] public Toggle ActionToggle = null!;
    [Bind("ViewRoot/YonghuPanel")] public Button YonghuPanel = null!;
    [Bind("ViewRoot/YonghuPanel/Background/YonghuToggle")] public Toggle YonghuToggle = null!;
    [Bind("ViewRoot/YInsiPanel")] public Button YInsiPanel = null!;
    [Bind("ViewRoot/YInsiPanel/Background/YinsiToggle")] public Toggle YinsiToggle = null!;
    /// <summary>Starts the check of time and age once more.</summary>
    [Bind("ViewRoot/BtnAnti")] public Button BtnAnti = null!;
}
