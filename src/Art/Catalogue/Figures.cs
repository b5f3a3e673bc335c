using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Kind of voice in which a figure speaks.</summary>
public enum Voice { None, Man, Woman, Child, OldMan }

/// <summary>A person or a creature that can stand on a map or in a fight; either `Look` or `Creature` is null.</summary>
public sealed class Figure
{
    internal Figure(int id, string name, Look? look, Creature? creature)
    {
        Id = id;
        Name = name;
        Look = look;
        Creature = creature;
    }

    public int Id { get; }
    public string Name { get; }
    internal Look? Look { get; }
    internal Creature? Creature { get; }

    /// <summary>A companion of the same kind with other colours, so that three monsters of a group don't look like one.</summary>
    internal Figure Variant(int which)
    {
        if (which == 0) return this;
        Look? look = Look == null ? null : Foes.Variant(Look, which);
        return new(Id, Name, look, Creature?.Variant(which));
    }

    public Voice Voice => Look switch
    {
        null => Voice.None, { Build: Build.Child } => Voice.Child, { Female: true } => Voice.Woman, { Old: true } => Voice.OldMan,
        _ => Voice.Man,
    };

    /// <summary>Finds a movement by the name that maps, fights and skills use; null when the figure has none of that name.</summary>
    public Animation? Clip(string name) => Movements.Of(this, name);

    /// <summary>Draws the face into a square cell. Long and tall creatures show only their front, where the head is.</summary>
    internal void Head(SKCanvas g, int cell)
    {
        float edge = cell * .06f;
        using var box = Controls.RoundPath(new(edge, edge, cell - edge, cell - edge), cell * .1f);
        g.Inside(box, () =>
        {
            if (Look != null) Portrait.Head(g, Look, cell * .5f, cell * .52f, cell * .46f);
            else Fit(g, new(cell * .1f, cell * .1f, cell * .9f, cell * .9f), 1.6f);
        });
    }

    /// <summary>
    /// The figure from the belt up. Elbows, hats and brooms reach over the sides and the top of the box, but not below it.
    /// </summary>
    /// <param name="onBand">True on the band that announces an ultimate: small figures are then drawn higher, because its edge hides the lower third.</param>
    internal Picture Standing(Mood? mood, bool mirror, bool onBand = false)
    {
        const int Bleed = 40;
        // People are drawn anew, not mirrored: signs on them would be unreadable, and their robes would close on the side of the dead.
        if (mirror && Look != null) return new Figure(Id, Name, Look.Turned, null).Standing(mood, false, onBand);
        return new(Figures.HalfWidth + 2 * Bleed, Figures.HalfHeight + 2 * Bleed, g =>
        {
            g.Translate(Bleed, Bleed);
            if (mirror) g.Scale(-1, 1, Figures.HalfWidth / 2, 0);
            g.ClipRect(new(-Bleed, -Bleed, Figures.HalfWidth + Bleed, Figures.HalfHeight));
            Half(g, mood, onBand ? 130 : Figures.HalfHeight);
        })
        { Bleed = Bleed };
    }

    /// <summary>Draws the figure from the belt up without cutting it at the box, for cards.</summary>
    /// <param name="lowest">Pixels from the upper edge at which the highest point of the figure lies at most.</param>
    internal void Half(SKCanvas g, Mood? mood = null, float lowest = Figures.HalfHeight)
    {
        if (Look != null) Portrait.OnCard(g, Look, mood, lowest);
        else Fit(g, new(14, 80, Figures.HalfWidth - 14, MathF.Min(Figures.HalfHeight - 10, lowest + 240)), mood: mood, lowest: lowest);
    }

    /// <summary>
    /// Fits a creature into a room. Above 1, `nearest` lets it grow that much beyond the room: tail and feet are then cut off.
    /// </summary>
    void Fit(SKCanvas g, SKRect room, float nearest = 1, Mood? mood = null, float lowest = float.MaxValue)
    {
        void Stand(SKCanvas on) => Creature!.Draw(on, "idle", 0, Creature.Body, mood);
        var taken = Extent.Of(new(-300, -440, 320, 80), 2, Stand, 150);
        float across = room.Width / taken.Width, down = room.Height / taken.Height;
        float scale = MathF.Min(MathF.Max(across, down), MathF.Min(across, down) * nearest);
        // Creatures look right. Where one is larger than the room, its front and its upper edge stay in sight.
        float x = scale > across ? room.Right - taken.Right * scale : room.MidX - taken.MidX * scale, y = room.MidY - taken.MidY * scale;
        if (scale > down) y = room.Top - taken.Top * scale;
        else if (room.Height > room.Width) y = room.Bottom - taken.Bottom * scale;
        g.At(x, MathF.Min(y, lowest - taken.Top * scale), () => Stand(g), scale);
    }
}

/// <summary>All figures by number: heroes from 20000, enemies from 22000, villagers and talking things from 30000.</summary>
static class Figures
{
    public const int HalfWidth = 360, HalfHeight = 480;

    static readonly Dictionary<int, string> Creatures = new()
    {
        [22001] = "大白鹅",
        [22002] = "胖田鼠",
        [22004] = "蠹鱼",
        [22005] = "啃书羊",
        [22007] = "河狸匪",
        [22008] = "水猴子",
        [22010] = "瞌睡狸",
        [22012] = "醋坛精",
        [22013] = "酒糟獾",
        [22015] = "顶风羊",
        [22016] = "断线鸢",
        [22019] = "铁嘴鳖",
        [22020] = "石卒",
        [22021] = "蹩脚马",
        [22022] = "雪团子",
        [22023] = "泡澡猴",
        [22025] = "吐水驼",
        [22027] = "沙里蹦",
        [22029] = "荷叶蟾",
        [22031] = "见手青",
        [22032] = "跳舞小人",
        [22033] = "牛肝墩",
        [22034] = "扑灯蛾",
        [22035] = "崖壁猿",
        [22037] = "铜炉蟹",
        [22039] = "抢食鸥",
        [22040] = "牙石怪",
        [22042] = "暮影",
        [22045] = "抹布兽",
        [22048] = "旧账",
        [22049] = "暮",
        [22051] = "守财鼠",
        [22052] = "咬人箱",
        [22054] = "木人桩",
        [22061] = "不下来的老鸢",
        [22062] = "铁饭碗",
        [22063] = "将军石",
        [22064] = "雪团他爹",
        [22065] = "卖楼的蜃",
        [22066] = "见手青老祖",
        [22067] = "大扑棱",
        [22068] = "住船的大蟹",
        [22069] = "黑",
        [22070] = "总账",
        [22071] = "贪嘴",
        [22072] = "犯困",
        [22073] = "攀比",
        [22074] = "懊悔",
        [22136] = "吃撑的暮",
        [30102] = "老锅",
        [30307] = "桥头碑",
        [30405] = "哑鼓",
        [30408] = "醒鼓",
        [30503] = "百年老坛",
        [30704] = "会咬人的刀",
        [30903] = "大蒸笼",
        [31003] = "井口客栈",
        [31403] = "半截船",
        [31405] = "智齿",
        [31604] = "素斋锅",
        [31803] = "空锅",
    };

    /// <summary>Persons of the story have small numbers in the tables; their figures are numbered among the villagers.</summary>
    static int Number(int person) =>
        person switch { >= 10000 and < 10010 => person + 20001, >= 2000 and < 2100 => person + 28000, _ => person };

    public static readonly Dictionary<int, Figure> ById = People().Concat(Others()).ToDictionary(figure => figure.Id);

    static IEnumerable<Figure> People() => Heroes.ById.Concat(Foes.ById).Concat(Folk.ById)
        .Select(person => new Figure(Number(person.Key), person.Value.Name, person.Value.Look, null));

    static IEnumerable<Figure> Others() =>
        Creatures.Select(creature => new Figure(creature.Key, creature.Value, null, Bestiary.All[creature.Value]));
}
