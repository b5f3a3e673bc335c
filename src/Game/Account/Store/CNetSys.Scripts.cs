namespace Qelmarch.Game.Account;

// For scripts only.
public sealed partial class CNetSys
{
    /// <summary>What a script can close while something is wrong with it.</summary>
    public bool openBattleGround = true, openGameble = true;
    /// <summary>The steps of the advert rewards stay as they are.</summary>
    public bool closeDay;

    /// <summary>A stage that scripts keep for themselves.</summary>
    [Promised] public bool CheckOpflag(uint stage) => gameCfg.opflag < stage;

    [Promised] public void SetOpflag(uint stage)
    {
        if (gameCfg.opflag == stage) return;
        gameCfg.opflag = stage;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    // Scripts can't make pairs: they give items and their counts as two lists.

    [Promised] public void AddItems(List<uint> itemIds, List<uint> counts, bool notify)
    {
        if (itemIds.Count == counts.Count) AddItems(itemIds.Zip(counts, (id, count) => new RewardEntry(id, count)), notify);
    }

    [Promised] public bool ReduceItems(List<uint> itemIds, List<uint> counts, bool notify) =>
        itemIds.Count == counts.Count && ReduceItems([.. itemIds.Zip(counts, (id, count) => new KeyPairVal(id, count))], notify);
}
