using Qelmarch.Game.Tables;
using static Qelmarch.Game.Tables.HeroAttrEnum;

namespace Qelmarch.Content.Recipes;

/// <summary>What equipment and gems give, and what they grow by.</summary>
static class Gear
{
    /// <summary>
    /// A blue piece fresh from the anvil, by family: both attacks of the weapon and of the chain; defence of the robe and
    /// resistance of the hat; life of hat and shoes; speed; the fine one that each has besides.
    /// </summary>
    static readonly (double Weapon, double Chain, double Armour, double Life, double Speed, double Fine)[] Blue =
    [
        (22, 8, 16, 64, 5, 9), (81, 30, 59, 237, 7, 17), (147, 54, 107, 429, 9, 26), (279, 102, 203, 813, 11, 37),
        (477, 174, 347, 1389, 14, 51), (608, 221, 442, 1769, 16, 64), (1261, 459, 917, 3669, 21, 91), (2292, 834, 1667, 6670, 25, 121),
    ];
    static readonly double[] ByQuality = [.6, .8, 1, 1.25, 1.55, 1.9];

    /// <summary>Rolled lines come in five grades, each rarer and stronger.</summary>
    static readonly (float Weight, float Value)[] Grades = [(40, 1.4f), (30, 2.1f), (18, 3.1f), (9, 4.2f), (3, 5.6f)];

    /// <summary>What a level of each taste adds to a piece that devours others.</summary>
    static readonly double[] Tastes = [.8, 1, .5, 2, .8, 1, 1.2, .8, 1.2, .8];
    const int Hot = 7;

    /// <summary>What the first level of strength costs by family, in fights: coins are scarcer later on than their curve says.</summary>
    static readonly double[] Prices = [1.5, 1.5, 1.2, 1, .7, .42, .3, .3];
    /// <summary>
    /// How much dearer each further level is. The first clothes are all that the first coins are good for, the last ones are hammered for ever, and soon
    /// have nobody left to fear.
    /// </summary>
    const double FirstRise = 1, Rise = .125, LastRise = .25;
    /// <summary>How many levels the clothes of a family bear: nobody who does everything gets there before the next ones come.</summary>
    static readonly int[] Tops = [8, 12, 12, 14, 16, 24, 32, 99];
    /// <summary>What a level of strength adds: a few of them are seen in the next fight. The first clothes are next to nothing without.</summary>
    const double ByLevel = .16, FirstByLevel = .4;

    const double GemGrowth = 1.45, CombinationGrowth = .15;

    public static void Write(TableSet tables)
    {
        HashSet<uint> pieces = [.. tables.Rows<ResItemInfo>().Where(Piece.Is).Select(item => item.id)];
        foreach (ResEquipAttrInfo row in tables.Rows<ResEquipAttrInfo>())
            if (pieces.Contains(row.id)) Forge(row, Piece.Of(row.id));

        foreach (ResEquipQualityInfo row in tables.Rows<ResEquipQualityInfo>())
        {
            (row.one_rate, float value) = Grades[row.level - 1];
            foreach (ResSuitAttr line in row.suitAttr) line.value = value;
        }
        foreach (ResEquipDevourInfo row in tables.Rows<ResEquipDevourInfo>()) Feed(row, Math.Max(1, row.id / 100), (int)row.id % 100);

        Cut([.. tables.Rows<ResGemInfo>()]);
        foreach (ResSuitAttr line in tables.Rows<ResGemCombineAttrInfo>().SelectMany(row => row.suitAttr))
            line.value_enhance = (float)Math.Round(line.value * CombinationGrowth, 3);
    }

    /// <summary>The last two figures of a gem's number are its level; the first of each kind says what all of them give.</summary>
    static void Cut(ResGemInfo[] gems)
    {
        Dictionary<uint, uint> first = gems.Where(gem => gem.id % 100 == 1).ToDictionary(gem => gem.id / 100, gem => gem.attr[0].value);
        foreach (ResGemInfo gem in gems) gem.attr[0].value = (uint)Math.Round(first[gem.id / 100] * Math.Pow(GemGrowth, gem.id % 100 - 1));
    }

    static void Forge(ResEquipAttrInfo row, Piece piece)
    {
        double cost = Curve.FightGold(piece.Level) * Prices[piece.Strength - 1];
        row.need_level = (uint)piece.Level;
        row.coinbase = (uint)Math.Round(cost);
        row.coinup = (uint)Math.Round(cost * RiseOf(piece));
        row.enhance_level_max = Tops[Math.Min(piece.Strength, piece.IsGift ? Tops.Length - 1 : Tops.Length) - 1];
        double worth = ByQuality[piece.Quality - (piece.IsGift ? 2 : 1)];   // a gift isn't worn for its numbers
        row.attr = [.. Gives(piece).Select(line => Line(line.Attr, Math.Round(line.Value * worth)))];

        ResEquipAttr Line(HeroAttrEnum attr, double value) =>
            new() { type = attr, value = (uint)value, enhance = (uint)Math.Max(1, Math.Round(value * (piece.Strength == 1 ? FirstByLevel : ByLevel))) };
    }

    static double RiseOf(Piece piece) =>
        piece.Strength == 1 ? FirstRise : piece.Strength == Prices.Length && !piece.IsGift ? LastRise : Rise;

    static (HeroAttrEnum Attr, double Value)[] Gives(Piece piece)
    {
        var (weapon, chain, armour, life, speed, fine) = Blue[piece.Strength - 1];
        return (ItemSlot)piece.Slot switch
        {
            ItemSlot.E_Head => [(E_MagDefence, armour), (E_Hp, life), (E_Combo, fine)],
            ItemSlot.E_Necklace => [(E_Attack, chain), (E_MagAttack, chain), (E_Crit, fine)],
            ItemSlot.E_Body => [(E_Defence, armour), (E_Hp, life * 1.5)],
            ItemSlot.E_Weapon => [(E_Attack, weapon), (E_MagAttack, weapon), (E_CritDam, fine)],
            _ => [(E_Hp, life), (E_Speed, speed), (E_Control, fine)],
        };
    }

    static void Feed(ResEquipDevourInfo row, uint level, int taste)
    {
        foreach (ResSuitAttr line in row.suitAttr) line.value = (float)Math.Round(Tastes[taste - 1] * level, 3);
        if (taste != Hot) return;
        uint chance = 10 + 2 * level;
        ResSuitAttr fire = row.suitAttr[0];
        fire.value += 6;
        fire.trigger_rate = RolledTwice(chance);
        fire.desc = $"普攻有{chance}%的机会让他尝辣{{1}}回合（每回合{{0}}%伤害）";
    }

    /// <summary>What waits for a moment is rolled when the moment comes, and again when the buff is laid.</summary>
    static uint RolledTwice(uint percent) => (uint)Math.Round(10 * Math.Sqrt(percent));
}
