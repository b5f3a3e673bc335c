namespace Qelmarch.Game;

/// <summary>A herb or ore that can be gathered.</summary>
public sealed class Drop2D : Plant2D
{
    /// <summary>Item whose name is shown for all herbs.</summary>
    [Ref(typeof(ResItemInfo))] const uint SomeHerb = 70000;
    /// <summary>Item whose name is shown for all ores.</summary>
    [Ref(typeof(ResItemInfo))] const uint SomeOre = 90000;
    /// <summary>Effects at the place of a herb and of an ore that was gathered.</summary>
    [Ref(typeof(ResGameResInfo))] const uint Picked = 11200034, Mined = 11200035;
    const float Height = .55f;
    /// <summary>Highest number, of 0 to 99, with which an ore is drawn; above it, a herb.</summary>
    const int MaxOre = 50;

    /// <summary>True for an ore, false for a herb.</summary>
    public bool isMine { get; private set; }

    protected override uint GetPlantID()
    {
        isMine = Chance.Whole(0, 100) <= MaxOre;
        return (isMine ? GameUtil.GetMapMineDrop(Map.mapid) : GameUtil.GetMapHerbDrop(Map.mapid))?.id ?? 0;
    }

    /// <summary>Gathers the herb or ore. It is used up even when the work is interrupted.</summary>
    public override void OnReached(ClickToMove role) =>
        role.Work(isMine ? AnimationType.Mine : AnimationType.Collect, this, MapTexts.Gather, isMine ? Sounds.Mine : Sounds.Gather, isDone =>
        {
            if (isDone)
            {
                Account.TakeFound([plantId], ItemLogIds.Gathered, isMine ? AchieveEnum.E_GetMine : AchieveEnum.E_GetHerbs);
                MapLook.PlayOnce(this, isMine ? Mined : Picked);
                if (isMine) AudioManager.Instance.PlaySound(Sounds.BrokenOff);
            }
            Account.SetPlantSpawn(Map.mapid, plantId, uid, PlantKind.Drop);
            Clear2D();
        });

    protected override float? OnPlant(SceneObject look)
    {
        if (plantId == 0 || TableResMgr.GetRecordById<ResItemData>(isMine ? SomeOre : SomeHerb) is not { } shown) return null;
        MapLook.AddPicture(look, Line, isMine ? "kuangshi" : "caoyao");
        MapLook.AddEffect(look, Line, MapLook.Sparkle, Height, above: MapSky.Bright);
        MapLook.AddName(look, Height, shown.item_name, MapLook.Find);
        return Height;
    }

    /// <summary>Clears the id, so that another item is drawn next time.</summary>
    protected override void OnClear2D() => plantId = 0;
}
