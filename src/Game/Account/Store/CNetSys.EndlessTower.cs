namespace Qelmarch.Game.Account;

public sealed partial class CNetSys
{
    /// <summary>Keys that sweeps bring come on top, however many there are.</summary>
    public void SetEL_key(int count)
    {
        roomCS.total_key = roomCS.total_key.Plus((uint)Math.Max(count, 0));
        LocalSave(SaveRequestId.E_EndlessTowerCS);
    }
}
