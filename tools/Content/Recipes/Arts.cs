using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>
/// The martial arts and the points on their charts. Percents are small numbers that somebody chose; they stay as they stand in the
/// tables.
/// </summary>
sealed class Arts(TableSet tables, Curve curve)
{
    /// <summary>By grade: how much of what a bare hero has at some level a full art gives.</summary>
    static readonly (int Level, double Share)[] Full = [(20, .18), (40, .18), (65, .26), (90, .36)];
    /// <summary>Much of it on the day one learns it, and the rest with the other nine layers.</summary>
    const double AtOnce = .4;
    /// <summary>Chance to get from one layer to the next. A failure takes all that was saved for it, so the first ones hardly ever fail.</summary>
    static readonly int[] Chances = [95, 93, 90, 80, 70, 60, 50, 40, 30];
    /// <summary>All points wide open together, against the art itself.</summary>
    const double Points = .6;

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
            IEnumerable<string> layers = Chances.Select((chance, i) => $"{i + 2};{300 * (i + 1) * (i + 1) * grade};{chance}");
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
            attr.value = AtLeastOne(whole / 2);
            attr.enhance = AtLeastOne(whole / 4);
            point.open_lv = (uint)(1 + Math.Round(i * 9.0 / (points.Length - 1)));
            point.open = 500 * grade * (uint)(i + 1);
        }
    }

    /// <summary>An attribute of the art at its last layer: the first counts most, and who does everything does nothing quite.</summary>
    double Whole(ResGongInfo art, HeroAttrEnum attr)
    {
        (int level, double share) = Full[art.quality - ItemQuality.E_Blue];
        double weight = art.type == GongTypeEnum.E_AllGong ? 1 / 4.0 : art.gong_attr[0].type == attr ? 1 : 2 / 3.0;
        return curve.Bare(attr, level) * share * weight;
    }

    static bool IsPercent(ResEquipAttr attr) =>
        attr.type is HeroAttrEnum.E_DamReduce or HeroAttrEnum.E_EatBlood or HeroAttrEnum.E_CritResist;

    static uint AtLeastOne(double value) => (uint)Math.Max(1, Math.Round(value));
}
