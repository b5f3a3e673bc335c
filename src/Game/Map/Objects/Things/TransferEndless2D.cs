namespace Qelmarch.Game;

/// <summary>A door in the tower.</summary>
public sealed class TransferEndless2D : Transfer2D
{
    public const int TopFloor = 20;
    const int StrayThoughts = 9;

    /// <summary>Nobody is left to beat, and no stairs lead on.</summary>
    public static bool IsAtTheTop => Account.roomCS is { boss_over: true, layer: >= TopFloor };

    /// <summary>Up the stairs, and not into another room of this floor.</summary>
    public bool IsUp => Place.Way == "center";
    bool IsToBoss => Place.Way == "right";

    /// <summary>To the heart demon, and from him to the next floor.</summary>
    public bool LeadsOn => Map.IsEndlessRoomBoss() ? IsUp : IsToBoss;

    /// <summary>Nobody knows where stray thoughts lead this time.</summary>
    protected override uint GetPlantID() => Place.Id != 0 ? (uint)Place.Id : Chance.Of(MapSceneSys.EndlessTowerErrorMapIDs);

    protected override (string, SkiaSharp.SKColor) Label =>
        IsUp ? ("下一层入口", MapLook.Friend) : IsToBoss ? ("心魔", MapLook.Friend) : (Thought, MapLook.Foe);

    /// <summary>Which of them it is, without the family name.</summary>
    string Thought => TableResMgr.GetRecordById<ResMapData>(plantId)!.name.Split('·')[^1];

    protected override bool LeadsOut => false;

    protected override void Leave()
    {
        Account.EnterEndless(plantId, sameLayer: !IsUp);
        Map.ChangeMap(plantId, EMapLoadType.E_Dir);
    }

    protected override bool IsPlant()
    {
        if (!Map.IsEndlessRoomBoss()) return IsUp || IsToBoss || Account.roomCS.kill_num <= StrayThoughts;
        return IsUp ? Account.roomCS.boss_over && !IsAtTheTop : !Account.roomCS.boss_over;
    }
}
