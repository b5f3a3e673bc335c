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
        [.. things.OrderByDescending(static thing => Keepsakes.Find(thing.TableId) != null).ThenByDescending(static thing => thing.Quality)];

    /// <summary>What stands on each line.</summary>
    public static List<BagItem[]> Lines(IReadOnlyCollection<BagItem> things, int readable = Readable) =>
        [.. things.GroupBy(thing => things.Count > readable ? KindOf(thing) : $"{thing.TableId}").Select(static kind => kind.ToArray())];

    public static void Show(UIPrizeView view, params BagItem[] line)
    {
        BagItem best = line[0];
        ItemCellRenderer.FillItemCell(view.Thing, line.Length == 1 ? best : new(best.TableId, (uint)line.Sum(static thing => thing.Count)));
        view.Name.Text = line.Length == 1 ? GameUtil.ColorText(best.DisplayName.Replace("》", "》\n").TrimEnd(), best.Quality)
            : string.Format(KindOf(best), line.Length);
        if (view.Effect != null) view.Effect.Text = ItemSections.EffectOf(best) is { Length: > 0 } effect ? effect : best.Description;
    }

    static string KindOf(BagItem thing) => (thing.Type, thing.SubType) switch
    {
        (ItemType.E_Hero, _) or (_, ItemType.E_HeroChip) => "{0}个人的欠条",
        (_, ItemType.E_Book) => "{0}种秘籍",
        (_, ItemType.E_Cooking or ItemType.E_Food) => "{0}样吃的",
        (_, ItemType.E_Medicine) => "{0}种药",
        (ItemType.E_Equip, _) => "{0}件行头",
        _ => "{0}样材料",
    };
}
