namespace Qelmarch.Game.Account;

// Boxes of the tower. Those opened for diamonds can hold something better.
public sealed partial class CNetSys
{
    /// <summary>Map of the boxes, which decides about their rewards.</summary>
    const uint TowerBoxes = 1110405;
    /// <summary>Added to a layer, it gives the monster whose drops are in the usual box.</summary>
    const uint UsualBox = 520000;
    /// <summary>Added to a layer, it gives the monster whose drops are in the better box.</summary>
    const uint SurpriseBox = 530000;
    /// <summary>Diamonds for the first box.</summary>
    const int FirstBoxPrice = 500;
    /// <summary>Diamonds by which each box makes the next one dearer.</summary>
    const int BoxPriceStep = 100;

    public ulong TowerBoxPrice => (ulong)(roomCS.diamond_num * BoxPriceStep + FirstBoxPrice);
    /// <summary>Percent chance of the better box. It rises until such a box was found.</summary>
    public int SurpriseChance => (int)roomCS.diamond_num * 10;

    uint CurrentLayer => (uint)Math.Max(1, (int)roomCS.layer);

    public bool OpenTowerBox(int keys)
    {
        if (!ReduceEndlessKey(keys)) return Refuse("钥匙不足!");
        uint box = CurrentLayer + UsualBox;
        if (keys == 1) Winnings.SetBossDrops(TowerBoxes, box, EBattleResultType.EndlessTowerBox);
        else Winnings.SetELBoxDrops(TowerBoxes, box, EBattleResultType.EndlessTowerBox, keys);
        return true;
    }

    public bool OpenTowerBoxForDiamonds()
    {
        if (!ReduceMoney(ECoinType.Diamond, TowerBoxPrice)) return Refuse("元宝不足!");
        bool isSurprise = SurpriseChance >= Chance.Whole(0, 100);
        roomCS.diamond_num = isSurprise ? 0 : roomCS.diamond_num + 1;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
        Tips.Send(isSurprise ? "元宝打开惊喜礼盒!!" : "元宝打开礼盒!!");
        Winnings.SetBossDrops(TowerBoxes, CurrentLayer + (isSurprise ? SurpriseBox : UsualBox), EBattleResultType.EndlessTowerBox);
        return true;
    }
}
