namespace Qelmarch.Game;

public enum ItemType
{
    E_All = 0,
    E_Equip = 1,
    E_Consume = 2,
    E_Material = 3,
    E_Task = 4,
    E_Hero = 5,
    E_Border = 6,
    E_Detached = 7,
    E_Suit = 8,
    E_Cooking = 9,
    E_Food = 10,
    E_Herbs = 11,
    E_Medicine = 12,
    E_Ore = 13,
    E_HeroChip = 14,
    E_Book = 15,
    E_Treasure = 16,
    E_Box = 17,
    E_Map = 18,
    E_Welfare = 19,
    E_Duskfang = 20,
    E_DuskfangChip = 21,
    E_Gift = 23,
    E_Activity = 24,
    E_KunfuBook = 25,
    E_KunfuRoll = 26,
    E_KunfuFull = 27,
    E_Gem = 28,
    E_Jade = 29,
    E_Jadechip = 30,
    E_JadeGem = 31,
}

public enum ItemQuality { E_White = 1, E_Green, E_Blue, E_Purple, E_Orange, E_Red }

public enum ItemSlot { E_Head, E_Necklace, E_Body, E_Wrist, E_Weapon, E_Shoes, E_Trump, E_Fashion }

public enum ItemStage { E_StageOne = 1, E_StageTwo, E_StageThree, E_StageFour, E_StageFive }

/// <summary>How long a medicine works: for good, for a while, or in the moment it is taken.</summary>
public enum EMedicineType { Perpetual, Temporary, Once }

/// <summary>Pools of recruit draws for items that are neither hero, equipment nor book.</summary>
public enum DrawPool { Materials = 1, Meals }

public enum MakeKind { Dish = 1, Medicine, Equipment, Book, Gem }

/// <summary>What a box gives: recruit draws, gold, items of drop groups, or one item of a drop group that the player chooses.</summary>
public enum BoxKind { Cards = 1, Gold, Drops, Choice }

public enum SuitKind { Attack = 1, Other }

/// <summary>
/// What opening a seal gives a piece of equipment: always an attribute, and by chance an effect. Weapons and necklaces have other effects than
/// clothes.
/// </summary>
public enum SealKind { Attribute = 1, OnClothes, OnWeapons }

/// <summary>Merchants, by the list of goods that they sell.</summary>
public enum MerchantKind { ShopOne = 1, ShopTwo, Purgatory }
