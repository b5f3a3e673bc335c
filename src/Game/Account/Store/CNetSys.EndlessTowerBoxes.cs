namespace Qelmarch.Game;

// Boxes of the endless tower. Those opened for diamonds can hold something better.
public sealed partial class CNetSys
{
    public ulong TowerBoxPrice => EndlessTowerBox.PriceAfter(roomCS.diamond_num);
    /// <summary>Percent chance of the better box. It rises until such a box was found.</summary>
    public int SurpriseChance => EndlessTowerBox.ChanceAfter(roomCS.diamond_num);

    /// <summary>Opens a box for each key.</summary>
    public bool OpenTowerBox(int keys)
    {
        if (!ReduceEndlessKey(keys)) return Refuse(MissingTexts.EndlessTowerKeys);
        uint box = EndlessTowerBox.Find(roomCS.layer, isSurprise: false);
        if (keys == 1) Winnings.SetBossDrops(ModeMaps.HeartDemon, box, EBattleResultType.EndlessTowerBox);
        else Winnings.SetELBoxDrops(ModeMaps.HeartDemon, box, EBattleResultType.EndlessTowerBox, keys);
        return true;
    }

    /// <summary>Opens a box for diamonds, which can be the better one.</summary>
    public bool OpenTowerBoxForDiamonds()
    {
        if (!ReduceMoney(ECoinType.Diamond, TowerBoxPrice)) return Refuse(MissingTexts.DiamondsForRewards);
        bool isSurprise = SurpriseChance >= Chance.Whole(0, 100);
        roomCS.diamond_num = isSurprise ? 0 : roomCS.diamond_num + 1;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
        Tips.Send(isSurprise ? NoticeTexts.SurpriseBoxOpened : NoticeTexts.BoxOpened);
        Winnings.SetBossDrops(ModeMaps.HeartDemon, EndlessTowerBox.Find(roomCS.layer, isSurprise), EBattleResultType.EndlessTowerBox);
        return true;
    }
}
