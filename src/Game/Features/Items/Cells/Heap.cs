namespace Qelmarch.Game;

/// <summary>One thing that was won, or many of a kind.</summary>
public sealed class UIPrizeView : BaseUIView
{
    [Bind] public readonly UIBagItemView Thing = null!;
    [Bind] public readonly Label Name = null!;
    /// <summary>Where there is room to say what it does.</summary>
    [Bind(Optional = true)] public readonly Label? Effect;
}

/// <summary>Much at once. The best comes first; where there is too much to be read, the others are told by kind.</summary>
static class Heap
{
    const int Readable = 7;

    public static List<BagItem> Sort(IEnumerable<BagItem> things) =>
    [
        .. from thing in things
           orderby Ripe(thing) != "" descending, thing.Quality descending
           select thing,
    ];

    /// <summary>What somebody's notes are good for by now; nothing while they are too few.</summary>
    public static string Ripe(BagItem thing)
    {
        uint who = thing.SubType == ItemType.E_HeroChip ? thing.ItemData!.data.chip_id : thing.TableId;
        if (TableResMgr.GetRecordById<ResHeroData>(who) is not { } hero || !HeroInfoSys.HasStarUpgrade(new(hero))) return "";
        return CNetSys.Instance.IsContainHero(who) ? $"欠条够了，{hero.hero_name}能升一颗星。" : $"欠条够了，能请{hero.hero_name}入伙。";
    }

    /// <summary>What stands on each line.</summary>
    public static List<BagItem[]> Lines(IReadOnlyCollection<BagItem> things, int readable = Readable) =>
        [.. things.GroupBy(thing => things.Count > readable ? KindOf(thing) : $"{thing.TableId}").Select(static kind => kind.ToArray())];

    public static void Show(UIPrizeView view, params BagItem[] line)
    {
        BagItem best = line[0];
        ItemCellRenderer.FillItemCell(view.Thing, line.Length == 1 ? best : new(best.TableId, (uint)line.Sum(static thing => thing.Count)));
        view.Name.Text = line.Length == 1 ? GameUtil.ColorText(best.DisplayName.Replace("》", "》\n").TrimEnd(), best.Quality)
            : $"{line.Length}{KindOf(best)}";
        if (view.Effect != null) view.Effect.Text = Array.Find([Ripe(best), ItemSections.EffectOf(best)], static point => point != "") ?? best.Description;
    }

    /// <summary>As it follows a number.</summary>
    static string KindOf(BagItem thing) => (thing.Type, thing.SubType) switch
    {
        (ItemType.E_Hero, _) or (_, ItemType.E_HeroChip) => "个人的欠条",
        (_, ItemType.E_Book) => "种秘籍",
        (_, ItemType.E_Cooking or ItemType.E_Food) => "样吃的",
        (_, ItemType.E_Medicine) => "种药",
        (ItemType.E_Equip, _) => "件行头",
        (ItemType.E_Material, _) => "样材料",
        _ => "样零碎",
    };
}
