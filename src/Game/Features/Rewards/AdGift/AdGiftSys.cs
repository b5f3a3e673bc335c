namespace Qelmarch.Game;

public sealed class AdGiftSys : CGameOverlapSys<AdGiftSys>;
