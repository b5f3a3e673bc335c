using System.Numerics;
using Qelmarch.Art;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>
/// Smoke, ducks, a cat: what moves on a map for ever and is only looked at. Its moment follows from a clock that stands while the map is
/// covered, so what nobody sees costs nothing.
/// </summary>
public sealed class SmallLife : Component
{
    /// <summary>Farther from the screen than this, nothing of it is seen.</summary>
    const float Room = 4.5f;

    sealed class Being(MapLife life, IClip clip, SceneObject thing)
    {
        public readonly MapLife Life = life;
        public readonly IClip Clip = clip;
        public readonly SceneObject Thing = thing;
        public readonly SpriteRenderer Picture = thing.Get<SpriteRenderer>()!;
    }

    readonly List<Being> beings = [];
    float now;

    public static void Settle(SceneObject map, Art.Map plan)
    {
        var all = new SceneObject("Life", map).Add<SmallLife>();
        foreach (MapLife life in plan.Life)
        {
            if (Assets.Clip(life.Name) is not { } clip) continue;
            var thing = new SceneObject(life.Name, all.Object) { LocalScale = new(life.Scale, life.Scale, 1), Active = false };
            thing.Add(new SpriteRenderer { FlipX = life.Flip, Colour = life.Light });
            all.beings.Add(new(life, clip, thing));
        }
    }

    protected override void OnAfterUpdate()
    {
        if (CameraFollow.theCamera is not { } eye) return;
        if (!CGameRoot.HasSystemOn2()) now += Clock.Step;
        Vector2 half = Screen.Size / 2 * MapLand.UnitsPerPixel + new Vector2(Room);
        Vector3 middle = eye.Object.WorldPosition;
        foreach (Being being in beings)
        {
            Vector2 foot = MapLand.ToWorld(being.Life.Where(now));
            bool isNear = Math.Abs(foot.X - middle.X) < half.X && Math.Abs(foot.Y - middle.Y) < half.Y;
            if (being.Thing.Active != isNear) being.Thing.Active = isNear;
            if (!isNear) continue;
            if (being.Life.Drift != default || being.Picture.Sprite == null) Place(being, foot);
            float moment = (now / being.Clip.Seconds + being.Life.Start) % 1;
            being.Picture.Sprite = being.Clip.At(moment * being.Clip.Seconds);
        }
    }

    static void Place(Being being, Vector2 foot)
    {
        being.Thing.LocalPosition = new(foot, 0);
        being.Picture.Order = FootLine.OrderAt(foot.Y) + (being.Life.Over ? FootLine.Sky : 0);
    }
}
