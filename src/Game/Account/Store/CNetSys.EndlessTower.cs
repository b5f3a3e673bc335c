namespace Qelmarch.Game;

// The endless tower: the current run, the keys that its fights bring, and the best run so far.
public sealed partial class CNetSys
{
    /// <summary>Keys that aren't won in fights only fill up to this number.</summary>
    const int MaxFoundKeys = 6;
    /// <summary>Added to a layer, it gives the monster id of the layer's heart demon.</summary>
    [Ref(typeof(ResMonsterInfo), First = 1, Last = 20)] const uint HeartDemons = 510000;

    /// <summary>Starts a run on the first layer. Price and chance of boxes for diamonds start anew, too.</summary>
    public void EnterEndlessFirst()
    {
        roomCS.layer = 1;
        roomCS.max_key_cache = roomCS.kill_num = roomCS.diamond_num = 0;
        roomCS.boss_over = false;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    /// <summary>Boss at the end of a layer.</summary>
    internal static ResMonsterData HeartDemonOf(uint layer) => TableResMgr.GetRecordById<ResMonsterData>(HeartDemons + layer)!;

    /// <summary>Enters the next room, on this layer or the one above. The monsters of the map are there again.</summary>
    public void EnterEndless(uint mapId, bool sameLayer)
    {
        if (!sameLayer)
        {
            roomCS.layer++;
            roomCS.kill_num = 0;
            roomCS.boss_over = false;
        }
        roomCS.mapId = mapId;
        ClearEndlessMapSpawn();
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    /// <summary>Counts a monster that was beaten on this layer.</summary>
    public void SetEL_killnum()
    {
        roomCS.kill_num++;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    public void SetEL_bossOver(bool isOver = true)
    {
        roomCS.boss_over = isOver;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    /// <summary>Adds the keys of a fight. The best run is the one with the highest layer, then with the most keys.</summary>
    public void SetELDrop_Key(int count)
    {
        roomCS.max_key_cache = roomCS.max_key_cache.Plus((uint)Math.Max(count, 0));
        bool isBest = roomCS.layer == roomCS.max_layer ? roomCS.max_key_cache > roomCS.max_key : roomCS.layer > roomCS.max_layer;
        if (isBest)
        {
            roomCS.max_layer = roomCS.layer;
            roomCS.max_key = roomCS.max_key_cache;
        }
        SetEL_key(count);
    }

    /// <summary>Adds keys from fights and sweeps, without a limit.</summary>
    public void SetEL_key(int count)
    {
        roomCS.total_key = roomCS.total_key.Plus((uint)Math.Max(count, 0));
        if (count > 0) TellGain(GetItemData(AppHelper.SecretkeyID)!, (uint)count);
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    /// <summary>Takes keys. False, with nothing taken, when there are too few.</summary>
    public bool ReduceEndlessKey(int count)
    {
        if (count < 0 || roomCS.total_key < count) return false;
        roomCS.total_key -= count;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
        return true;
    }

    /// <summary>True when a run without a ticket is left today.</summary>
    public bool IsEL_free() => roomCS.free < AppHelper.Room_free_num_max;

    /// <summary>Uses a run of the day that needs no ticket. False when none is left.</summary>
    public bool TryUseEL_free()
    {
        if (!IsEL_free()) return false;
        roomCS.free++;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
        return true;
    }

    /// <summary>Counts a box that was opened for diamonds, which makes the next one dearer.</summary>
    [Promised]
    public void SetEL_DiamondNum()
    {
        roomCS.diamond_num++;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    [Promised]
    public void ResetEL_DiamondNum()
    {
        roomCS.diamond_num = 0;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    void ResetEL_Daily()
    {
        roomCS.free = 0;
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }

    /// <summary>Adds keys that weren't won in fights, up to <see cref="MaxFoundKeys"/>.</summary>
    void AddEndlessKey(uint count)
    {
        roomCS.total_key = Math.Max(roomCS.total_key, (int)Math.Min(MaxFoundKeys, roomCS.total_key + (long)count));
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }
}
