namespace Qelmarch.Game;

/// <summary>An item and its count, as drops and recipes use them.</summary>
[OpenToScripts]
public sealed class KeyPairVal(uint id, uint itemNum)
{
    public readonly uint id = id;
    public uint itemNum = itemNum;
    public ResItemData? itemKey => TableResMgr.GetRecordById<ResItemData>(id);
}
