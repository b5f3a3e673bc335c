namespace Qelmarch.Game;

public sealed class ShopMallSys : CGameOverlapSys<ShopMallSys>;
