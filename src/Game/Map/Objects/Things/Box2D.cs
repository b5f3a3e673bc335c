namespace Qelmarch.Game;

/// <summary>A box. On sealed and treasure maps it holds up to five items.</summary>
public class Box2D : Plant2D
{
    [Ref(typeof(ResGameResInfo))] const uint FirstOpening = 11200030;
    const float SparkleHeight = .5f, Height = .7f;
    const int MostLevel = 4, MostThings = 5;

    readonly List<uint> things = [];

    /// <summary>Ids of the items in the box.</summary>
    [Promised] public IReadOnlyList<uint> boxIds => things;

    int Level => (int)Math.Clamp(Place.Id, 1, MostLevel);

    protected override uint GetPlantID()
    {
        things.Clear();
        for (int count = Map.IsTreasureMap() || Map.IsSealedPlace() ? Chance.Whole(1, MostThings + 1) : 1; count > 0; count--)
            if (GameUtil.RandomEnrollReward() is { } thing) things.Add(thing.id);
        return things.FirstOrDefault();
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
            MapLook.Once(this, FirstOpening + (uint)Level - 1);
            Account.TakeFound(things, ItemLogIds.OpenedOnMap, AchieveEnum.E_GetBox);
            Account.SetPlantSpawn(Map.mapid, plantId, uid, PlantKind.Box);
            Clear2D();
        });
    }

    protected override float? OnPlant(SceneObject look)
    {
        MapLook.Picture(look, Line, $"baoxiang{Level}");
        MapLook.Effect(look, Line, MapLook.Sparkle, SparkleHeight, above: MapSky.Bright);
        return Height;
    }
}
