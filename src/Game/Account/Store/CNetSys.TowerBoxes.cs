namespace Qelmarch.Game.Account;

// The chests of the tower: for keys one gets what one expects, for diamonds perhaps something better.
public sealed partial class CNetSys
{
    const uint TowerBoxes = 1110405, UsualBox = 520000, SurpriseBox = 530000;
    const int FirstPrice = 500, MoreEachTime = 100;

    public ulong TowerBoxPrice => (ulong)(roomCS.diamond_num * MoreEachTime + FirstPrice);
    /// <summary>Of a hundred.</summary>
    public int SurpriseChance => (int)roomCS.diamond_num * 10;

    uint Floor => (uint)Math.Max(1, (int)roomCS.layer);

    public bool OpenTowerBox(int keys)
    {
        if (!ReduceEndlessKey(keys)) return Refuse("钥匙不足!");
        uint box = Floor + UsualBox;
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
        MessageTipSys.ShowMessage(isSurprise ? "元宝打开惊喜礼盒!!" : "元宝打开礼盒!!");
        Winnings.SetBossDrops(TowerBoxes, Floor + (isSurprise ? SurpriseBox : UsualBox), EBattleResultType.EndlessTowerBox);
        return true;
    }
}
