namespace Qelmarch.Game.Tables;

/// <summary>An item and how many of it, as rolls and recipes hand them on.</summary>
public sealed class KeyPairVal(uint id, uint itemNum)
{
    public readonly uint id = id;
    public uint itemNum = itemNum;
    public ResItemData? itemKey => TableResMgr.GetRecordById<ResItemData>(id);
}
