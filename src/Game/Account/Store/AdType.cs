namespace Qelmarch.Game;

/// <summary>Purpose for which an advert is watched.</summary>
public enum AdType
{
    All,
    Weak, Wash, God, Mijing, Chip, Dubo, ShopRefresh, XiuLian, OnLine, Gold, Diamond, Discount,
    Common,
    FireRoad, OfflineTreasure, OfflineEndlessTower, OfflineSecretMap,
}
