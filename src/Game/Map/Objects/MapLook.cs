using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Makes pictures, effects and names of map objects.</summary>
static class MapLook
{
    /// <summary>Drawing order of names: over everything else on a map.</summary>
    const int NameOrder = 200000;
    /// <summary>Height of a name's letters, in pixels.</summary>
    const float NameSize = 17;
    /// <summary>Width of the dark edge around a name's letters, in pixels.</summary>
    const float NameOutline = 2.4f;
    /// <summary>Units between an object and its name.</summary>
    const float NameGap = .04f;

    /// <summary>Effect on objects that can be picked up.</summary>
    [Ref(typeof(ResGameResInfo))] public const uint Sparkle = 11200006;

    /// <summary>Colours of names: of monsters, of NPCs, of objects that can be picked up, and of passages.</summary>
    public static readonly SKColor Foe = SKColor.Parse("#FFA48C"), Friend = SKColor.Parse("#C4F0A6"), Find = SKColor.Parse("#FFE680"), Way = SKColors.White;

    /// <summary>Share of a map's darkness, from 0 to 1, that falls on figures. With all of it, they would be hard to find.</summary>
    const float DarknessOnFigures = .55f;

    /// <summary>The colour that white has on figures of the open map.</summary>
    public static SKColor Light { get; private set; } = SKColors.White;

    /// <param name="ground">The colour that white has on the map's ground.</param>
    public static void SetLight(SKColor ground)
    {
        Light = new(Dim(ground.Red), Dim(ground.Green), Dim(ground.Blue));
        static byte Dim(byte part) => (byte)(byte.MaxValue - (byte.MaxValue - part) * DarknessOnFigures);
    }

    /// <summary>Shows a picture in the scale of figures on maps.</summary>
    public static void AddPicture(SceneObject look, FootLine line, string name)
    {
        var holder = new SceneObject(name, look) { LocalScale = new(MapFigure.Size, MapFigure.Size, 1) };
        line.Add(holder.Add(new SpriteRenderer { Sprite = Assets.Sprite("prefabs/map", name), Colour = Light }));
    }

    /// <summary>Shows an effect of the resource table for as long as the object is there.</summary>
    /// <param name="height">Units over the object's feet.</param>
    /// <param name="above">Drawing order seen from the figure; below 0 the effect lies under it.</param>
    public static void AddEffect(SceneObject look, FootLine line, uint id, float height = 0, int above = -1, float scale = 1)
    {
        if (TableResMgr.GetRecordById<TabGameResData>(id) is not { } row || ResPoolMgr.CreateGo(row.res_path, row.res_name) is not { } effect) return;
        effect.MoveTo(look, keepPlace: false);
        effect.LocalPosition = new(0, height, 0);
        effect.LocalScale = new(row.scale * scale, row.scale_y * scale, 1);
        if (effect.GetBelow<SpriteRenderer>() is not { } picture) return;
        picture.Shines = above >= MapSky.Bright;
        line.Add(picture, above);
    }

    /// <summary>Plays an effect once at the place of a map object.</summary>
    public static void PlayOnce(Plant2D place, uint id)
    {
        if (ResPoolMgr.CreateGoRes(id) is not { } effect) return;
        effect.obj.MoveTo(place.Object, keepPlace: false);
        effect.obj.LocalPosition = default;
        effect.obj.LocalScale = new(MapFigure.Size, MapFigure.Size, 1);
        if (effect.obj.GetBelow<SpriteRenderer>() is { } picture)
        {
            picture.Order = FootLine.OrderAt(place.Position.Y);
            picture.Colour = Light;
        }
        effect.obj.GetOrAdd<DelayDestroyObject>().Init(effect, 0);
    }

    /// <summary>Writes a name over an object.</summary>
    /// <param name="height">Units from the object's feet to its upper edge.</param>
    /// <param name="sign">What an NPC offers; written over the name. Empty for nothing.</param>
    public static void AddName(SceneObject look, float height, string text, SKColor colour, string sign = "")
    {
        int letters = text.Split('\n').Append(sign).Max(static line => line.Length);
        if (sign.Length > 0) text = $"<color=#E9C791>{sign}</color>\n{text}";
        int lines = text.Count(static c => c == '\n') + 1;
        float middle = height + NameGap + HeadBar.LineHeight * lines / 2;
        var bar = new SceneObject("HeadBar", look) { LocalPosition = new(0, middle, 0) };
        bar.Add(new WorldText { Text = text, Font = "bold", Size = NameSize, Outline = NameOutline, Order = NameOrder, Colour = colour });
        bar.Add<HeadBar>().Measure(letters, lines);
    }
}
