namespace Qelmarch.Game;

// What gets ready while the player walks about and waits for nothing.
public sealed partial class MainGamePageSys
{
    readonly Queue<CGameSystem> unopened = [];
    /// <summary>He may have come to another place, or have changed his team.</summary>
    bool hasReturned;

    protected override void SysBuild()
    {
        base.SysBuild();
        // The largest picture first: somebody may soon want to know where he is.
        foreach (CGameSystem system in CGameRoot.mSysDic.Values.OrderByDescending(static system => system is WorldMapSys))
            if (system.HasPage) unopened.Enqueue(system);
    }

    /// <summary>The next fight and the team's page, then all other pages one by one.</summary>
    void GetReady()
    {
        if (Assets.IsPainting) return;
        if (hasReturned)
        {
            hasReturned = false;
            BattlePlace.PictureOf(Map.mapid)?.Picture.Foresee();
            BattleUISys.ForeseeTeam();
        }
        else if (unopened.TryDequeue(out CGameSystem? next)) next.Foresee();
    }
}
