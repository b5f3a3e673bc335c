namespace Qelmarch.Game;

public sealed class MessageTipSys : CGameOverlapSys<MessageTipSys>;
