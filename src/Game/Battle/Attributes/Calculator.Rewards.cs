namespace Qelmarch.Game;

public static partial class Calculator
{
    [Ref(typeof(ResControlValInfo))] const uint ExpSlope = 7001, ExpExponent = 7002, ExpScale = 7004;
    [Ref(typeof(ResControlValInfo))] const uint GoldConstant = 7005, GoldExponent = 7006, GoldScale = 7007;
    [Ref(typeof(ResControlValInfo))] const uint PlaceBonus = 7003;
    /// <summary>More levels above a map than this, it teaches less with each.</summary>
    const int OutgrownFrom = 10;
    /// <summary>Bounties pay in full for so many rings a day.</summary>
    const int FullRings = 10;

    public static int CalExpByLevel(uint level, int ring, int number) =>
        (int)MathF.Round((level * (float)level + C(ExpSlope) * level) * MathF.Pow(level, C(ExpExponent)) * C(ExpScale) * TaskFactor(ring, number));

    public static int CalGoldByLevel(uint level, int ring, int number) =>
        (int)MathF.Round(C(GoldScale) * (level * (float)level + C(GoldConstant)) * MathF.Pow(level, C(GoldExponent)) * TaskFactor(ring, number));

    static float TaskFactor(int ring, int number) => (C(PlaceBonus) * number + 1) * (ring <= FullRings ? 1 : Math.Max(1 - .2f * (ring - FullRings), .2f));

    /// <summary>What a piece of equipment is worth: with its own price when it is sold, without when only its strength is refunded.</summary>
    public static ulong CalSellPrice(ItemOneCs? piece, bool self)
    {
        if (piece == null || CNetSys.GetItemData(piece.itemId) is not { type: ItemType.E_Equip } item) return 0;
        return (self ? item.data.price_sell : 0) + CNetSys.SpentOn(piece);
    }

    /// <summary>What a fight on a map that somebody has outgrown still teaches.</summary>
    public static uint CalExpAttenuate(uint exp, uint mapId, uint level)
    {
        if (TableResMgr.GetRecordById<ResMapData>(mapId) is not { } map) return exp;
        long beyond = (long)level - map.data.level - OutgrownFrom;
        return beyond <= 0 ? exp : (uint)Math.Round(exp * Math.Max(10 - beyond, 1) / 10.0);
    }
}
