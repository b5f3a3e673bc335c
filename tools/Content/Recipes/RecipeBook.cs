namespace Qelmarch.Content.Recipes;

/// <summary>
/// Columns that follow a curve are computed, all others belong to whoever edits the tables. Change a number here, run
/// "recipes", and everything that follows from it is written anew.
/// </summary>
static class RecipeBook
{
    public static void Write(TableSet tables)
    {
        var curve = new Curve(tables);
        Fighters.Write(tables, curve);
        Bosses.Write(tables, curve);
        Lands.Write(tables);
        new DropGroups(tables).Write();
        new Prices(tables).Write();
        Skills.Write(tables);
        Crafts.Write(tables);
        Gear.Write(tables);
        new Arts(tables, curve).Write();
        Modes.Write(tables, curve);
        Tasks.Write(tables);
    }
}
