using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Somebody as he looks on maps: smaller than in a fight, his feet on the object's place.</summary>
static class MapFigure
{
    /// <summary>A person is drawn 112 pixels high, and houses are made for people of 70.</summary>
    public const float Size = .62f;
    /// <summary>Null for a hero that nobody knows.</summary>
    public static Animator? Create(uint heroId, SceneObject parent)
    {
        if (TableResMgr.GetRecordById<ResHeroData>(heroId) is not { } hero) return null;
        var model = new SceneObject("model", parent) { LocalScale = new(Size, Size, 1) };
        model.Add(new SpriteRenderer { Colour = MapLook.Light });
        return model.Add(new Animator { Clips = new BundleClips($"animations/{hero.source_name}"), First = MapClips.Of(AnimationType.Idle, EMapDir.down) });
    }
}
