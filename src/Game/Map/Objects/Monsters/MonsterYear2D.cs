namespace Qelmarch.Game;

/// <summary>The beast of the year's end. Who fights it has had it: it doesn't wait for a second try.</summary>
public sealed class MonsterYear2D : Monster2D
{
    [Ref(typeof(ResGameResInfo))] const uint Aura = 11200012;

    protected override EMapDir FirstLook => EMapDir.down;
    protected override bool Strolls => false;

    protected override bool IsPlant() => Account.IsContainYearMonster(Map.mapid) && base.IsPlant();

    protected override float? OnPlant(SceneObject look)
    {
        float? height = base.OnPlant(look);
        if (height != null) MapLook.Effect(look, Line, Aura);
        return height;
    }

    protected override bool Fight(ResMonsterData monster)
    {
        if (!Fight(BattleType.E_YearMonster, EBattleResultType.YearMonster, monster.monster_name)) return false;
        Account.RemoveYearMonster(Map.mapid);
        return true;
    }
}
