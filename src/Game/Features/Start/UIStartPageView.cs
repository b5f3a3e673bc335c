namespace Qelmarch.Game;

/// <summary>The start page.</summary>
public sealed class UIStartPageView : BaseUIView
{
    [Bind("ViewRoot/VersionText")] public readonly Label VersionText = null!;
    [Bind("ViewRoot/fileRequest")] public readonly Button fileRequest = null!;
    [Bind("ViewRoot/MessageTip")] public readonly SceneObject MessageTip = null!;
    [Bind("ViewRoot/Btmpanel/EnterPanel")] public readonly SceneObject EnterPanel = null!;
    [Bind] public readonly Button BtnText = null!, GooseBtn = null!, YonghuXieyiBtn = null!, YinsibaohuBtn = null!;
    [Bind] public readonly Toggle ActionToggle = null!;
    [Bind("ViewRoot/YonghuPanel")] public readonly Button YonghuPanel = null!;
    [Bind("ViewRoot/YonghuPanel/Background/YonghuToggle")] public readonly Toggle YonghuToggle = null!;
    [Bind("ViewRoot/YInsiPanel")] public readonly Button YInsiPanel = null!;
    [Bind("ViewRoot/YInsiPanel/Background/YinsiToggle")] public readonly Toggle YinsiToggle = null!;
    [Bind("ViewRoot/Waiting")] public readonly SceneObject Waiting = null!;
    /// <summary>Asks for the age again.</summary>
    [Bind("ViewRoot/BtnAnti")] public readonly Button BtnAnti = null!;
}
