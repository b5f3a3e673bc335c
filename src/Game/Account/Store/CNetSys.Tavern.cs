namespace Qelmarch.Game.Account;

// Who drinks at the tavern today.
public sealed partial class CNetSys
{
    public List<uint> GetPubList() => pubCS.list;

    public uint GetPubRefreshCount() => pubCS.refresh_count;

    public void SetPubData(IEnumerable<ResHeroData> heroes)
    {
        pubCS.list = [.. heroes.Select(hero => hero.data.id)];
        pubCS.refresh_count++;
        LocalSave(SaveRequestId.E_PubCS);
    }

    public void CleanPubData()
    {
        pubCS.list.Clear();
        LocalSave(SaveRequestId.E_PubCS);
    }

    void ResetPubData()
    {
        pubCS.refresh_count = 0;
        CleanPubData();
    }
}
