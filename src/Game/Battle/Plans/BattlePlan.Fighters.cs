namespace Qelmarch.Game;

// Strength of the fighters, which the rules get from here.
public abstract partial class BattlePlan
{
    /// <summary>Share of their attributes that heroes keep after one defeat. Further defeats divide it.</summary>
    const float ShareOfWeakened = .5f;

    /// <summary>Draws the stars of an enemy whose line-up names none. 0 takes those of the enemy's own row.</summary>
    internal virtual int DrawStars() => 0;

    protected virtual HeroAttrSheet AttributesOf(CSTeamOne enemy) => HeroAttrSheet.OfMonster(enemy.hero);

    /// <summary>Draws stars that the row of the map gives its ordinary or elite monsters; 0 when it gives none.</summary>
    protected int DrawStarsOfMap(bool isElite) =>
        (isElite ? MapRow?.elite_star : MapRow?.normal_star) is [var low, var high, ..] ? Chance.Whole(low, high + 1) : 0;

    /// <summary>Draws a factor from a range; 1 from an empty one.</summary>
    protected static float Draw(List<float> range) => range is [var least, var most, ..] ? Chance.Fraction(least, most) : 1;

    /// <summary>Health that earlier fights have left to an enemy. Null for an unhurt one, 0 for a beaten one, who doesn't fight again.</summary>
    protected virtual int? HealthLeft(CSTeamOne enemy) => null;

    /// <summary>Adds what a kind of fight gives its heroes, or takes from them.</summary>
    protected virtual void Prepare(CSTeamOne hero, FighterStart start) { }

    /// <summary>Sets all that the rules need to know.</summary>
    internal void PrepareFighters()
    {
        LeaveOutInvalid();
        foreach (CSTeamOne hero in blue.team_hero) hero.longId = CSTeamOne.LongIdOf(false, instanceId, hero.station);
        foreach (CSTeamOne enemy in red.team_hero) enemy.longId = CSTeamOne.LongIdOf(true, instanceId, enemy.station);
        red.team_hero.RemoveAll(enemy => HealthLeft(enemy) == 0);
        if (IsOnMap) mapEntries = [.. Account.GetMapEntry(mapId)];
        seed = (ulong)Chance.Whole(0, int.MaxValue);
        foreach (CSTeamOne hero in blue.team_hero) hero.start = StartOf(hero);
        // Chance may decide their strength, so their order must stay the same.
        foreach (CSTeamOne enemy in red.ByStation)
            enemy.start = new(AttributesOf(enemy), Account.GetHeroFeature(enemy.id)) { health = HealthLeft(enemy) ?? 0 };
    }

    FighterStart StartOf(CSTeamOne hero)
    {
        FighterStart start = new(HeroAttrSheet.Compute(hero.hero), Account.GetHeroFeature(hero.id)) { artSkill = Account.GetArtSkill(hero.hero) };
        foreach (MedicineOneCS taken in Account.GetAccountMedicine())
            if (TableResMgr.GetRecordById<ResGoodsMedicineData>(taken.id) is { data.type: not 0 } medicine)
                foreach (MedicineAttr bonus in medicine.attr_list) start.Add(bonus);
        if (Weakness > 0) start.attr.Scale(ShareOfWeakened / Weakness);
        Prepare(hero, start);
        return start;
    }
}
