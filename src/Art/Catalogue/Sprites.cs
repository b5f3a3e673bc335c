using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>The small pictures that pages ask for by a fixed name.</summary>
static class Sprites
{
    static readonly string[] Steps = ["jingqiao", "youzhi", "zhuoyue", "wuxia", "wanmei"], Arts = ["入门", "上乘", "绝学", "顶级"];
    static readonly string[] Blades = ["门牙", "虎牙", "槽牙", "智齿", "乳牙"], BladeColors = ["#8A6A2E", "#9A3E24", "#4A6A5E", "#5A3A66", "#3F6F8C"];

    static Picture Square(int size, Action<SKCanvas> paint) => new(size, size, paint);
    static Picture Coin(string icon, string material) => Square(64, g => g.Icon(icon, 32, 31, 54, Ink.Hex(material)));
    static Picture Skill(char sign) => Square(48, g => Seals.Seal(g, sign, 48));
    static Picture Chest(int level) => Standing(128, 128, 112, g => Chests.Draw(g, level, 0));
    /// <summary>A picture that stands on a point, `foot` pixels below its upper edge.</summary>
    static Picture Standing(float width, float height, float foot, Action<SKCanvas> paint) =>
        new(width, height, g => g.At(width / 2, foot, () => paint(g))) { Pivot = new(.5f, foot / height) };
    /// <summary>A treasure chest with room for its glow. Open is from 0, closed, to 1.</summary>
    static Picture Prize(float open) => Square(192, g => g.At(96, 148, () => Chests.Draw(g, 4, open)));

    public static readonly Dictionary<string, Picture> All =
        new(Table().Select(sprite => KeyValuePair.Create(sprite.Name, sprite.Picture)), StringComparer.OrdinalIgnoreCase);

    static IEnumerable<(string Name, Picture Picture)> Table()
    {
        yield return ("uis/uiatlas/qian-1", Coin("two-coins", "#C9885A"));
        yield return ("uis/uiatlas/qian-2", Coin("gold-bar", "#EBC052"));
        foreach (var (number, sign) in ((int, char)[])[(3, '普'), (5, '赋'), (4, '追'),
            (2, '奥')]) yield return ($"uis/uiatlas/jineng-{number}", Skill(sign));
        for (int face = 1; face <= 6; face++)
        {
            int shown = face;
            yield return ($"uis/uiatlas/dice_{face}", Square(96, g => g.At(41, 89, () => Dice.Die(g, shown, 62))));
        }
        yield return ("uis/uiatlas/box_2", Prize(0));
        yield return ("uis/uiatlas/box_3", Prize(1));
        string[] hero = ["uis/uiatlas/xing", "uis/uiatlas/xing3", "uis/uiatlas5/xing4"],
            equip = ["uis/uiatlas/xing1", "uis/uiatlas/xing2", "uis/uiatlas5/xing5"];
        for (int tier = 0; tier < 3; tier++)
        {
            int t = tier;
            yield return (hero[t], Square(48, g => Marks.Star(g, t)));
            yield return (equip[t], Square(48, g => Marks.Stud(g, t)));
        }

        for (int i = 0; i < 5; i++)
        {
            int n = i;
            yield return ($"uis/uiatlas3/stage_{Steps[i]}", new(60, 92, g => Seals.Roll(g, 30, 46, n + 1)));
            yield return ($"uis/uiatlas4/dao{i + 1}", new(68, 150, g => Marks.Banner(g, Blades[n], Ink.Hex(BladeColors[n]))));
            yield return ($"uis/uigem/gem_atr_{i + 1}", Square(64, g => Seals.Element(g, "金木水火土"[n])));
        }
        for (int i = 0; i < 4; i++)
        {
            int n = i;
            yield return ($"uis/uiatlas3/wqwe{i + 1}", Square(96, g => g.Point(48, 48, n, false)));
            yield return ($"uis/uiatlas4/stage_{i + 1}", new(132, 44, g => Marks.Plate(g, Arts[n] + "功法", n + 3)));
            yield return ($"prefabs/map/baoxiang{i + 1}", Chest(n + 1));
        }
        for (int i = 1; i <= 3; i++)
        {
            int n = i;
            yield return ($"uis/uiatlas7/quality_{i}", new(72, 32, g => Marks.Pips(g, n)));
        }
        foreach (string ore in Ores.Names) yield return ("ore/" + ore, Square(128, g => g.At(64, 100, () => Ores.Draw(g, ore))));
        foreach (string crop in Crops.Names) yield return ("crop/" + crop, Square(128, g => g.At(64, 100, () => Crops.Draw(g, crop))));
        yield return ("prefabs/map/kuangshi", Standing(128, 96, 80, g => Ores.Draw(g, "矿脉")));
        yield return ("prefabs/map/caoyao", Standing(128, 96, 80, g => Crops.Draw(g, "草丛")));
        foreach (var (name, piece) in Kit.All) yield return ("kit/" + name, piece);
        foreach (var (name, ground) in Stages.All) yield return ("scene/" + name, ground);
        foreach (var (name, layer) in StartPicture.Layers) yield return ("start/" + name, layer);
        yield return ("uiprefabs/uiloading/loading", LoadingPicture.River);
        yield return ("uiprefabs/uiloading/morning", LoadingPicture.Morning);
        yield return ("uiprefabs/uiloading/moon", LoadingPicture.Moonlight);
        yield return ("uiprefabs/uiloading/ferry", LoadingPicture.Ferry);
    }
}
