namespace Qelmarch.Game;

public sealed class MainGamePageSys : CGameSys<MainGamePageSys>
{
    /// <summary>The role looks for fights by himself.</summary>
    public bool autoMove { get; private set; }
}
