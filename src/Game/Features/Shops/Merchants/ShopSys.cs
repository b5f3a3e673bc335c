namespace Qelmarch.Game;

public sealed class ShopSys : CGameOverlapSys<ShopSys>;
