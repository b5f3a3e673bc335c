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

    /// <summary>Where on the way up from that floor the chests hold something that is nowhere else. Null: he has it all.</summary>
    public (uint Floor, uint Thing)? TowerGiftFrom(uint floor)
    {
        for (; TableResMgr.GetRecordById<ResDropData>(UsualBox + floor) != null; floor++)
            if (KeepsakeIn([UsualBox + floor]) is not 0 and var thing) return (floor, thing);
        return null;
    }

    /// <summary>What lies deepest in the chests of that floor. 0: he has it all.</summary>
    public uint BestTowerGift(uint floor) =>
        TableResMgr.GetRecordById<ResDropData>(UsualBox + floor)!.drop.FindLast(find => KeepsakeAmong([find.id]) != 0)?.id ?? 0;

    public bool OpenTowerBox(int keys)
    {
        if (!ReduceEndlessKey(keys)) return Refuse("钥匙不足!");
        uint box = Floor + UsualBox;
        if (keys == 1) Open(() => Winnings.SetBossDrops(TowerBoxes, box, EBattleResultType.EndlessTowerBox));
        else Open(() => Winnings.SetELBoxDrops(TowerBoxes, box, EBattleResultType.EndlessTowerBox, keys));
        return true;
    }

    /// <summary>As long as the heart demon of the floor stands, he sits on what has a name.</summary>
    void Open(Action chest)
    {
        if (roomCS.boss_over) chest();
        else LetThrough(chest);
    }

    public bool OpenTowerBoxForDiamonds()
    {
        if (!ReduceMoney(ECoinType.Diamond, TowerBoxPrice)) return Refuse("元宝不足!");
        bool isSurprise = SurpriseChance >= Chance.Whole(0, 100);
        roomCS.diamond_num = isSurprise ? 0 : roomCS.diamond_num + 1;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
        MessageTipSys.ShowMessage(isSurprise ? "元宝打开惊喜礼盒!!" : "元宝打开礼盒!!");
        Open(() => Winnings.SetBossDrops(TowerBoxes, Floor + (isSurprise ? SurpriseBox : UsualBox), EBattleResultType.EndlessTowerBox));
        return true;
    }
}
