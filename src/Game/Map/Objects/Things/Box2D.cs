namespace Qelmarch.Game;

/// <summary>A box. On sealed and treasure maps it holds up to five items.</summary>
public class Box2D : Plant2D
{
    /// <summary>Effect of a box of level 1 that opens. Those of higher levels have the next ids.</summary>
    [Ref(typeof(ResGameResInfo))] const uint FirstOpening = 11200030;
    const float SparkleHeight = .5f, Height = .7f;
    const int MaxLevel = 4, MaxItems = 5;

    readonly List<uint> items = [];

    /// <summary>Ids of the items in the box.</summary>
    [Promised] public IReadOnlyList<uint> boxIds => items;

    /// <summary>Look of the box, from 1 for a plain one to 4.</summary>
    int Level => (int)Math.Clamp(Place.Id, 1, MaxLevel);

    /// <summary>Draws what the box holds. The first item's id stands for the box.</summary>
    protected override uint GetPlantID()
    {
        items.Clear();
        int count = Map.IsTreasureMap() || Map.IsSealedPlace() ? Chance.Whole(1, MaxItems + 1) : 1;
        for (int i = 0; i < count; i++)
            if (GameUtil.RandomEnrollReward() is { } item) items.Add(item.id);
        return items.FirstOrDefault();
    }

    public override void OnReached(ClickToMove role)
    {
        if (!PlatformTime.HasGotServerTime)
        {
            MessageTipSys.ShowMessage(RefusalTexts.BoxNeedsClock);
            return;
        }
        role.Work(AnimationType.Collect, this, MapTexts.Open, Sounds.Gather, isOpen =>
        {
            if (!isOpen) return;   // an interrupted opening leaves the box closed
            AudioManager.Instance.PlaySound(Sounds.Chest);
            MapLook.PlayOnce(this, FirstOpening + (uint)Level - 1);
            Account.TakeFound(items, ItemLogIds.OpenedOnMap, AchieveEnum.E_GetBox);
            Account.SetPlantSpawn(Map.mapid, plantId, uid, PlantKind.Box);
            Clear2D();
        });
    }

    protected override float? OnPlant(SceneObject look)
    {
        MapLook.AddPicture(look, Line, $"baoxiang{Level}");
        MapLook.AddEffect(look, Line, MapLook.Sparkle, SparkleHeight, above: MapSky.Bright);
        return Height;
    }
}
