namespace Qelmarch.Game;

/// <summary>A buff in the battleground. The role gets it by touching it.</summary>
public sealed class Buff2D : Plant2D
{
    const float Height = .82f;
    /// <summary>Items that give the buffs.</summary>
    [Ref(typeof(ResItemInfo))] static readonly uint[] Dishes = [190001, 190002, 190003, 190004];
    /// <summary>Effects of the dishes, in the same order.</summary>
    [Ref(typeof(ResGameResInfo))] static readonly uint[] Looks = [11200011, 11200017, 11200018, 11200019];

    /// <summary>The role has to walk into it.</summary>
    public override float GetRadio => .3f;

    protected override uint GetPlantID() => Place.Id != 0 ? (uint)Place.Id : DrawOnce(static () => Chance.Of(Dishes));

    protected override float? OnPlant(SceneObject look)
    {
        MapLook.AddEffect(look, Line, Looks[Math.Max(0, Array.IndexOf(Dishes, plantId))]);
        MapLook.AddName(look, Height, TableResMgr.GetRecordById<ResItemData>(plantId)?.item_name ?? "", MapLook.Find);
        return Height;
    }

    protected override void OnTrigger()
    {
        if (!Map.HasEnterMap) return;
        MessageTipSys.ShowMessage(NoticeTexts.TookBattleGroundBuff, TableResMgr.GetRecordById<ResItemData>(plantId)?.item_desc ?? "");
        Account.AddBattleGroundBuff(plantId);
        Account.SetPlantSpawn(Map.mapid, plantId, uid, PlantKind.Other);
        Clear2D();
    }
}
