namespace Qelmarch.Game;

/// <summary>Boxes of the endless tower. Those opened for diamonds can hold something better.</summary>
static class EndlessTowerBox
{
    /// <summary>Added to a layer, it gives the monster whose drops are in the usual box.</summary>
    [Ref(typeof(ResMonsterInfo), First = 1, Last = 20)] const uint UsualBox = 520000;
    /// <summary>Added to a layer, it gives the monster whose drops are in the better box.</summary>
    [Ref(typeof(ResMonsterInfo), First = 1, Last = 20)] const uint SurpriseBox = 530000;
    /// <summary>Diamonds for the first box.</summary>
    const int FirstPrice = 500;
    /// <summary>Diamonds by which each box makes the next one dearer.</summary>
    const int PriceStep = 100;
    /// <summary>Percent by which each box raises the chance of the better one.</summary>
    const int ChanceStep = 10;

    /// <param name="opened">Boxes that were opened for diamonds since the last better one.</param>
    public static ulong PriceAfter(int opened) => (ulong)(opened * PriceStep + FirstPrice);

    /// <summary>Percent chance of the better box.</summary>
    /// <param name="opened">Boxes that were opened for diamonds since the last better one.</param>
    public static int ChanceAfter(int opened) => opened * ChanceStep;

    /// <summary>Monster that has the drops of a box.</summary>
    /// <param name="layer">0 counts as the first layer.</param>
    public static uint Find(int layer, bool isSurprise) => (uint)Math.Max(1, layer) + (isSurprise ? SurpriseBox : UsualBox);
}
