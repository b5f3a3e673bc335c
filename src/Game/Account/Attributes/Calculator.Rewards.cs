namespace Qelmarch.Game;

public static partial class Calculator
{
    [Ref(typeof(ResControlValInfo))] const uint ExpSlope = 7001, ExpExponent = 7002, ExpScale = 7004;
    [Ref(typeof(ResControlValInfo))] const uint GoldConstant = 7005, GoldExponent = 7006, GoldScale = 7007;
    /// <summary>Control value with the share that each place in a ring adds to the pay of its bounty.</summary>
    [Ref(typeof(ResControlValInfo))] const uint PlaceBonus = 7003;
    /// <summary>Levels above the map's level from which on experience shrinks with each level.</summary>
    const int OutgrownFrom = 10;
    /// <summary>Rings of bounties a day that are paid in full.</summary>
    const int FullRings = 10;
    /// <summary>Share of the pay that each later ring takes off. As much is always left.</summary>
    const float RingLoss = .2f;

    /// <summary>Experience of a bounty.</summary>
    /// <param name="ring">Ring of the day.</param>
    /// <param name="number">Place of the bounty in its ring.</param>
    public static int CalExpByLevel(uint level, int ring, int number) =>
        (int)MathF.Round((level * (float)level + C(ExpSlope) * level) * MathF.Pow(level, C(ExpExponent)) * C(ExpScale) * TaskFactor(ring, number));

    /// <summary>Gold of a bounty.</summary>
    /// <param name="ring">Ring of the day.</param>
    /// <param name="number">Place of the bounty in its ring.</param>
    public static int CalGoldByLevel(uint level, int ring, int number) =>
        (int)MathF.Round(C(GoldScale) * (level * (float)level + C(GoldConstant)) * MathF.Pow(level, C(GoldExponent)) * TaskFactor(ring, number));

    static float TaskFactor(int ring, int number)
    {
        float share = ring <= FullRings ? 1 : Math.Max(1 - RingLoss * (ring - FullRings), RingLoss);
        return (C(PlaceBonus) * number + 1) * share;
    }

    /// <summary>Price of a piece of equipment: what its enhancement cost, and with `self` its own price, too.</summary>
    [Promised]
    public static ulong CalSellPrice(ItemOneCs? piece, bool self)
    {
        if (piece == null || CNetSys.GetItemData(piece.itemId) is not { type: ItemType.E_Equip }) return 0;
        return self ? ItemPrices.Worth(piece, 1) : ItemPrices.SpentOn(piece);
    }

    /// <summary>Experience of a fight, less when the hero's level is far above that of the map.</summary>
    public static uint CalExpAttenuate(uint exp, uint mapId, uint level)
    {
        if (TableResMgr.GetRecordById<ResMapData>(mapId) is not { } map) return exp;
        long beyond = (long)level - map.data.level - OutgrownFrom;
        return beyond <= 0 ? exp : (uint)Math.Round(exp * Math.Max(10 - beyond, 1) / 10.0);
    }
}
