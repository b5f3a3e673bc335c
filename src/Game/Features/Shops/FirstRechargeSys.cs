namespace Qelmarch.Game;

public sealed class FirstRechargeSys : CGameOverlapSys<FirstRechargeSys>;
