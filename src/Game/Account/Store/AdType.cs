namespace Qelmarch.Game.Account;

/// <summary>What an advert can be watched for.</summary>
public enum AdType
{
    All,
    Weak, Wash, God, Mijing, Chip, Dubo, ShopRefresh, XiuLian, OnLine, Gold, Diamond, Discount,
    Common,
    FireRoad, OfflineTreasure, OfflineEndlessTower, OfflineSecretMap,
}
