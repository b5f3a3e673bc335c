using System.Numerics;

namespace Qelmarch.Game;

/// <summary>A hero's figure on a map: smaller than in a fight, with its feet on the object's place.</summary>
static class MapFigure
{
    /// <summary>Figures are drawn 112 pixels high, and houses fit people of 70 pixels.</summary>
    public const float Size = .62f;

    /// <summary>Adds the figure of a hero to an object. Null when the hero has no record.</summary>
    public static Animator? Create(uint heroId, SceneObject parent)
    {
        if (TableResMgr.GetRecordById<ResHeroData>(heroId) is not { } hero) return null;
        var model = new SceneObject("model", parent) { LocalScale = new(Size, Size, 1) };
        model.Add(new SpriteRenderer { Colour = MapLook.Light });
        return model.Add(new Animator { Clips = new BundleClips($"animations/{hero.source_name}"), First = MapClips.Of(AnimationType.Idle, EMapDir.down) });
    }
}
