namespace Qelmarch.Game;

// Paints pages before they are opened, one a second, while the player walks about.
public sealed partial class MainGamePageSys
{
    /// <summary>Systems whose pages haven't been painted yet.</summary>
    readonly Queue<CGameSystem> unpainted = [];
    /// <summary>True when the next fight has to be prepared anew: map or team may have changed.</summary>
    bool hasReturned;

    protected override void SysBuild()
    {
        base.SysBuild();
        // The map of the world comes first, because its picture takes longest.
        foreach (CGameSystem system in CGameRoot.mSysDic.Values.OrderByDescending(static system => system.State == SystemEnum.WorldMap))
            if (system.HasPage) unpainted.Enqueue(system);
    }

    /// <summary>Paints what the next fight shows, and then one page at each call.</summary>
    void PrepareNextPage()
    {
        if (Assets.IsPainting) return;
        if (hasReturned)
        {
            hasReturned = false;
            BattlePlace.PictureOf(Map.mapid)?.Picture.Foresee();
            BattleUISys.ForeseeTeam();
        }
        else if (unpainted.TryDequeue(out CGameSystem? next)) next.Foresee();
    }
}
