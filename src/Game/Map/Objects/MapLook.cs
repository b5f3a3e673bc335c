using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Parts of what is seen on a map: pictures, effects, names over heads.</summary>
static class MapLook
{
    /// <summary>Names lie over everything that stands on the map.</summary>
    const int NameOrder = 200000;
    const float NameSize = 17, NameLine = .2f, NameOutline = 2.4f, Above = .04f;

    /// <summary>What glitters can be picked up.</summary>
    [Ref(typeof(ResGameResInfo))] public const uint Sparkle = 11200006;

    /// <summary>Soft enough to lie over painted land all day.</summary>
    public static readonly SKColor Foe = SKColor.Parse("#FFA48C"), Friend = SKColor.Parse("#C4F0A6"), Find = SKColor.Parse("#FFE680"), Way = SKColors.White;

    /// <summary>People are the last that the night takes: they must be found in it.</summary>
    const float OfTheHour = .55f;

    /// <summary>What the hour makes of whoever stands on the open map.</summary>
    public static SKColor Light { get; private set; } = SKColors.White;

    public static void LetIn(SKColor hour)
    {
        Light = new(Dim(hour.Red), Dim(hour.Green), Dim(hour.Blue));
        static byte Dim(byte part) => (byte)(byte.MaxValue - (byte.MaxValue - part) * OfTheHour);
    }

    /// <summary>A thing of the map's own, as small beside the role as it is drawn beside a fighter.</summary>
    public static void Picture(SceneObject look, FootLine line, string name)
    {
        var thing = new SceneObject(name, look) { LocalScale = new(MapFigure.Size, MapFigure.Size, 1) };
        line.Add(thing.Add(new SpriteRenderer { Sprite = Assets.Sprite("prefabs/map", name), Colour = Light }));
    }

    /// <summary>An effect of the resource table that goes on for as long as its bearer is there.</summary>
    /// <param name="above">Below 0 it lies under the figure.</param>
    public static void Effect(SceneObject look, FootLine line, uint id, float height = 0, int above = -1, float scale = 1)
    {
        if (TableResMgr.GetRecordById<TabGameResData>(id) is not { } row || ResPoolMgr.CreateGo(row.res_path, row.res_name) is not { } effect) return;
        effect.MoveTo(look, keepPlace: false);
        (effect.LocalPosition, effect.LocalScale) = (new(0, height, 0), new(row.scale * scale, row.scale_y * scale, 1));
        if (effect.GetBelow<SpriteRenderer>() is not { } picture) return;
        picture.Shines = above >= MapSky.Bright;
        line.Add(picture, above);
    }

    /// <summary>An effect that plays once where something of the map was until now.</summary>
    public static void Once(Plant2D place, uint id)
    {
        if (ResPoolMgr.CreateGoRes(id) is not { } effect) return;
        effect.obj.MoveTo(place.Object, keepPlace: false);
        (effect.obj.LocalPosition, effect.obj.LocalScale) = (default, new(MapFigure.Size, MapFigure.Size, 1));
        if (effect.obj.GetBelow<SpriteRenderer>() is { } picture) (picture.Order, picture.Colour) = (FootLine.OrderAt(place.Position.Y), Light);
        effect.obj.GetOrAdd<DelayDestroyObject>().Init(effect, 0);
    }

    /// <summary>A few words over a head.</summary>
    /// <param name="sign">What he is there for hangs over his name, in the colour of wood.</param>
    public static void Name(SceneObject look, float height, string text, SKColor colour, string sign = "")
    {
        int letters = text.Split('\n').Append(sign).Max(static line => line.Length);
        if (sign.Length > 0) text = $"<color=#E9C791>{sign}</color>\n{text}";
        int lines = text.Count(static c => c == '\n') + 1;
        float middle = height + Above + NameLine * lines / 2;
        var bar = new SceneObject("HeadBar", look) { LocalPosition = new(0, middle, 0) };
        bar.Add(new WorldText { Text = text, Font = "bold", Size = NameSize, Outline = NameOutline, Order = NameOrder, Colour = colour });
        bar.Add<HeadBar>().Measure(letters, lines);
    }
}
