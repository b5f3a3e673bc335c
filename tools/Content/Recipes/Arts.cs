using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>
/// The martial arts and the points on their charts. Percents are small numbers that somebody chose; they stay as they stand in the
/// tables.
/// </summary>
sealed class Arts(TableSet tables, Curve curve)
{
    /// <summary>By grade: when one comes by an art that the story has nothing to do with.</summary>
    static readonly int[] Usual = [15, 40, 62, 85];
    /// <summary>What a full art adds to somebody who wears what one wears then.</summary>
    const double Full = .1;
    /// <summary>Much of it on the day one learns it, and the rest with the other layers.</summary>
    const double AtOnce = .4;
    /// <summary>Chance to get from one layer to the next. A failure takes all that was saved for it, so the first ones hardly ever fail.</summary>
    static readonly int[] Chances = [100, 80];
    /// <summary>True qi for the first step of a plain art: two chiefs of the fourth chapter leave as much behind.</summary>
    const uint Step = 1000;
    /// <summary>All points wide open together, against the art itself; and what one gives of it as soon as it is open.</summary>
    const double Points = 1, FirstOpen = .6;

    /// <summary>By the art: the level at which the story gives it.</summary>
    readonly Dictionary<uint, int> given = tables.Rows<ResTaskInfo>().Where(static task => task.type == TaskType.E_Main)
        .SelectMany(static task => task.reward, static (task, item) => (item.id, (int)task.level)).GroupBy(static one => one.id)
        .ToDictionary(static one => one.Key, static one => one.First().Item2);

    public void Write()
    {
        ILookup<uint, ResAcupointInfo> points = tables.Rows<ResAcupointInfo>().ToLookup(point => point.id / 10);
        foreach (ResGongInfo art in tables.Rows<ResGongInfo>())
        {
            uint grade = (uint)art.quality - 2;
            foreach (ResEquipAttr attr in art.gong_attr.Where(attr => !IsPercent(attr)))
            {
                double whole = Whole(art, attr.type);
                (attr.value, attr.enhance) = (AtLeastOne(whole * AtOnce), AtLeastOne(whole * (1 - AtOnce) / Chances.Length));
            }
            IEnumerable<string> layers = Chances.Select((chance, i) => $"{i + 2};{Step * (i + 1) * grade};{chance}");
            art.levelup_need = string.Join('#', layers.Prepend("1;0;100"));
            Open([.. points[art.id]], art, grade);
        }
    }

    void Open(ResAcupointInfo[] points, ResGongInfo art, uint grade)
    {
        foreach ((int i, ResAcupointInfo point) in points.Index())
        {
            ResEquipAttr attr = point.attr[0];
            double whole = Whole(art, attr.type) * Points / points.Count(other => other.attr[0].type == attr.type);
            attr.value = AtLeastOne(whole * FirstOpen);
            attr.enhance = AtLeastOne(whole * (1 - FirstOpen) / 2);
            point.open_lv = (uint)(1 + Math.Round(i * (double)Chances.Length / (points.Length - 1)));
            point.open = Step * grade;
            point.open_item = 1;
        }
    }

    /// <summary>An attribute of the art at its last layer: the first counts most, and who does everything does nothing quite.</summary>
    double Whole(ResGongInfo art, HeroAttrEnum attr)
    {
        int level = given.GetValueOrDefault(art.id, Usual[art.quality - ItemQuality.E_Blue]);
        double weight = art.type == GongTypeEnum.E_AllGong ? 1 / 2.0 : art.gong_attr[0].type == attr ? 1 : 2 / 3.0;
        return curve.Bare(attr, level) * curve.Power(level) / curve.Bare(HeroAttrEnum.E_Attack, level) * Full * weight;
    }

    static bool IsPercent(ResEquipAttr attr) =>
        attr.type is HeroAttrEnum.E_DamReduce or HeroAttrEnum.E_EatBlood or HeroAttrEnum.E_CritResist;

    static uint AtLeastOne(double value) => (uint)Math.Max(1, Math.Round(value));
}
