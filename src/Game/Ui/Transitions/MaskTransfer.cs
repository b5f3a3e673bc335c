namespace Qelmarch.Game;

public sealed class MaskTransfer : CGameOverlapSys<MaskTransfer>;
