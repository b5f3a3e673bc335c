namespace Qelmarch.Game;

/// <summary>A passage in the endless tower.</summary>
public sealed class TransferEndless2D : Transfer2D
{
    public const int TopFloor = 20;
    /// <summary>The side passages of a floor disappear when more monsters than this are beaten there.</summary>
    const int MaxKillsForSidePassages = 9;

    /// <summary>True when the boss of the last floor is beaten.</summary>
    public static bool IsAtTheTop => Account.roomCS is { boss_over: true, layer: >= TopFloor };

    /// <summary>True for the way to the next floor.</summary>
    public bool IsUp => Place.Way == "center";
    bool IsToBoss => Place.Way == "right";

    /// <summary>True for the way that brings the player further: to the boss, and from there to the next floor.</summary>
    public bool LeadsOn => Map.IsEndlessRoomBoss() ? IsUp : IsToBoss;

    /// <summary>A passage without a fixed goal leads to a random map of <see cref="MapSceneSys.EndlessTowerErrorMapIDs"/>.</summary>
    protected override uint GetPlantID() => Place.Id != 0 ? (uint)Place.Id : Chance.Of(MapSceneSys.EndlessTowerErrorMapIDs);

    protected override (string, SkiaSharp.SKColor) Label
    {
        get
        {
            if (IsUp) return (GameUtil.GetText(MapTexts.NextFloor), MapLook.Friend);
            return IsToBoss ? (GameUtil.GetText(MapTexts.HeartDemon), MapLook.Friend) : (GameUtil.GetText(MapTexts.StrayThoughts), MapLook.Foe);
        }
    }

    protected override bool LeadsOut => false;

    protected override void Leave()
    {
        Account.EnterEndless(plantId, sameLayer: !IsUp);
        Map.ChangeMap(plantId, EMapLoadType.E_Dir);
    }

    /// <summary>On the boss's map, the way up replaces the side passages when the boss is beaten.</summary>
    protected override bool IsPlant()
    {
        if (!Map.IsEndlessRoomBoss()) return IsUp || IsToBoss || Account.roomCS.kill_num <= MaxKillsForSidePassages;
        return IsUp ? Account.roomCS.boss_over && !IsAtTheTop : !Account.roomCS.boss_over;
    }
}
