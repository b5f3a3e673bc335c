namespace Qelmarch.Game;

public sealed class TrusteeshipSys : CGameOverlapSys<TrusteeshipSys>;
