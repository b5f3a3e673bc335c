namespace Qelmarch.Game;

/// <summary>A monster in the endless tower; each floor has others.</summary>
public sealed class MonsterEndless2D : Monster2D
{
    /// <summary>The map's file names the monsters of the first floor. Those of the next floor have the next ids.</summary>
    protected override uint GetPlantID()
    {
        int floor = Math.Max(Account.roomCS.layer, 1);
        return (uint)(Place.Id + floor - 1);
    }

    protected override string TitleOf(ResMonsterData monster) =>
        monster.monster_type == MonsterType.E_BossMonster ? $"{GameUtil.GetText(MapTexts.EndlessTowerBoss)}\n" : base.TitleOf(monster);

    protected override string LevelLine() => $"{GameUtil.GetText(MapTexts.Floor, Account.roomCS.layer)}\n";

    protected override float? OnPlant(SceneObject look)
    {
        float? height = base.OnPlant(look);
        if (look.GetBelow<SpriteRenderer>() is { } figure) figure.Colour = figure.Colour.Times(Place.Tint);
        return height;
    }

    protected override bool Fight(ResMonsterData monster) => Map.Begin(new EndlessTowerFight(plantId, uid, (uint)level));
}
