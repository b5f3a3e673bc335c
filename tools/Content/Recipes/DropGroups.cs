using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>The drop groups that follow a rule: what a region gives, books, pieces of heroes, pages of martial arts.</summary>
sealed class DropGroups(TableSet tables)
{
    /// <summary>Qualities of each family of equipment that lie about, the common one first.</summary>
    static readonly int[][] Qualities = [[2], [2, 3], [3, 4], [3, 4], [3, 4, 5], [4, 5], [4, 5], [4, 5]];
    static readonly int[] QualityWeights = [75, 20, 5];
    /// <summary>Who finds something finds enough to cook or forge with: it comes seldom, and one to four at a time.</summary>
    const int Handful = 5;
    static readonly int[] Slots = [0, 1, 2, 4, 5];

    /// <summary>Skill books from white to purple, by how far one has come.</summary>
    static readonly int[][] Books = [[100, 0, 0, 0], [60, 40, 0, 0], [35, 40, 25, 0], [20, 35, 30, 15], [10, 30, 35, 25], [0, 25, 40, 35]];

    /// <summary>A corner is common, half a book is luck.</summary>
    static readonly int[] PageWeights = [40, 28, 18, 10, 4];
    const int Schools = 5, ArtsOfSchool = 2;

    readonly Dictionary<uint, ResDropInfo> groups = tables.Rows<ResDropInfo>().ToDictionary(group => group.id);

    public void Write()
    {
        foreach (Region region in Region.All)
        {
            Harvest harvest = region.Harvest;
            One(region.Group(1), (harvest.Food, Handful, 40), (harvest.OtherFood, Handful, 15), (harvest.Herb, Handful, 33), (harvest.OtherHerb, Handful, 12));
            One(region.Group(2), (harvest.Ore, Handful, 70), (harvest.OtherOre, Handful, 30));
            int family = Enumerable.Range(1, Qualities.Length).Last(family => new Piece(family, 0, 0).Level <= Math.Max(1, region.High - 2));
            One(region.Group(3),
            [
                .. from slot in Slots
                from piece in Qualities[family - 1].Zip(QualityWeights)
                select (Piece.Id(family, slot, piece.First), 1, piece.Second),
            ]);
        }

        foreach ((int band, int[] weights) in Books.Index())
        {
            var lying = weights.Index().Where(book => book.Item > 0);
            One((uint)(20001 + band), [.. lying.Select(book => ((uint)(60001 + book.Index), 2, book.Item))]);
        }

        foreach (IGrouping<uint, ResHeroInfo> star in tables.Rows<ResHeroInfo>().Where(hero => hero.pub_diamond > 0).GroupBy(hero => hero.star))
            One(21000 + star.Key, [.. star.Select(hero => (hero.id + 1000, 2, 1))]);

        // Blue pages have their groups from 30001 on, the better ones from 31002, 32002 and 33002.
        for (int school = 0; school < Schools; school++)
            for (int grade = 0; grade < 4; grade++)
            {
                int group = 30001 + school + grade * 1000 + (grade > 0 ? 1 : 0), firstBook = 81001 + grade * 1000 + school;
                One((uint)group, [.. Enumerable.Range(0, ArtsOfSchool).SelectMany(i => Pages(firstBook + i * Schools))]);
            }
        One(30006, [.. Enumerable.Range(81001, Schools * ArtsOfSchool).SelectMany(Pages)]);
    }

    static IEnumerable<(uint, int, int)> Pages(int book) => PageWeights.Select((weight, i) => ((uint)(book * 10 + i + 1), 1, weight));

    /// <summary>
    /// The group gives exactly one thing. It is rolled until one alone hits, so a chance of w / (all + w) falls on each by its weight.
    /// </summary>
    void One(uint group, params (uint Item, int Most, int Weight)[] things)
    {
        double all = things.Sum(thing => thing.Weight);
        groups[group].drop = string.Join('#', things.Select(thing =>
            FormattableString.Invariant($"{thing.Item};{thing.Most};{Percent(thing.Weight)}")));

        double Percent(int weight) => things.Length == 1 ? 100 : Math.Round(100 * weight / (all + weight), 2);
    }
}
