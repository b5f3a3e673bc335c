namespace Qelmarch.Game.Account;

// The climb through the tower, the keys that its fights bring, and the best climb so far.
public sealed partial class CNetSys
{
    /// <summary>Keys found one by one are only picked up below this.</summary>
    const int FoundKeys = 6;
    const uint HeartDemons = 510000;

    /// <summary>A climb begins. Whoever has paid for better chances at the chests keeps them.</summary>
    public void EnterEndlessFirst()
    {
        (roomCS.layer, roomCS.max_key_cache, roomCS.kill_num, roomCS.boss_over) = (1, 0, 0, false);
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    internal static ResMonsterData HeartDemonOf(uint layer) => TableResMgr.GetRecordById<ResMonsterData>(HeartDemons + layer)!;

    /// <summary>The next room, on this layer or above it. Everything that was beaten in the last one is forgotten.</summary>
    public void EnterEndless(uint mapId, bool sameLayer)
    {
        if (!sameLayer) (roomCS.layer, roomCS.kill_num, roomCS.boss_over) = (roomCS.layer + 1, 0, false);
        roomCS.mapId = mapId;
        ClearEndlessMapSpawn();
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    /// <summary>One more was beaten on this layer.</summary>
    public void SetEL_killnum()
    {
        roomCS.kill_num++;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    public void SetEL_bossOver()
    {
        roomCS.boss_over = true;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    /// <summary>Keys of a fight. The record is the highest layer, and on it the most keys.</summary>
    public void SetELDrop_Key(int count)
    {
        roomCS.max_key_cache = roomCS.max_key_cache.Plus((uint)Math.Max(count, 0));
        if ((roomCS.layer, roomCS.max_key_cache).CompareTo((roomCS.max_layer, roomCS.max_key)) > 0)
            (roomCS.max_layer, roomCS.max_key) = (roomCS.layer, roomCS.max_key_cache);
        SetEL_key(count);
    }

    /// <summary>Keys that fights and sweeps bring come on top, however many there are.</summary>
    public void SetEL_key(int count)
    {
        roomCS.total_key = roomCS.total_key.Plus((uint)Math.Max(count, 0));
        if (count > 0) TellGain(GetItemData(AppHelper.SecretkeyID)!, (uint)count);
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    public bool ReduceEndlessKey(int count)
    {
        if (count < 0 || roomCS.total_key < count) return false;
        roomCS.total_key -= count;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
        return true;
    }

    /// <summary>One climb a day needs no ticket.</summary>
    public bool IsEL_free() => roomCS.free < AppHelper.Room_free_num_max;

    public bool TryUseEL_free()
    {
        if (!IsEL_free()) return false;
        roomCS.free++;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
        return true;
    }

    /// <summary>A box was opened for diamonds: the next one costs more.</summary>
    [Promised] public void SetEL_DiamondNum()
    {
        roomCS.diamond_num++;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    [Promised] public void ResetEL_DiamondNum()
    {
        roomCS.diamond_num = 0;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    void ResetEL_Daily()
    {
        roomCS.free = 0;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    void AddEndlessKey(uint count)
    {
        roomCS.total_key = Math.Max(roomCS.total_key, (int)Math.Min(FoundKeys, roomCS.total_key + (long)count));
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }
}
