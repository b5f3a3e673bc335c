namespace Qelmarch.Game;

/// <summary>The leader of a sealed map: he only comes when the place has the mood for him.</summary>
public sealed class MonsterSealed2D : Monster2D
{
    protected override bool IsPlant() => Account.IsContainMapEntry(Map.mapid, (uint)Place.When) && base.IsPlant();

    protected override float? OnPlant(SceneObject look)
    {
        float? height = base.OnPlant(look);
        if (height != null) MapLook.Effect(look, Line, LeaderAura);
        return height;
    }
}
