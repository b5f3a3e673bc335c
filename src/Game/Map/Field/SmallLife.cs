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
    /// <summary>Farther from the screen than this, nothing of it is seen unless it is drawn larger.</summary>
    const float Room = 4.5f;

    /// <summary>Seconds in which something appears or vanishes when the story has gone on.</summary>
    const float Fade = .7f;

    sealed class Being(MapLife life, IClip clip, SceneObject thing)
    {
        /// <summary>From 0 to 1; below 0 it hasn't been looked at yet.</summary>
        public float Strength = -1;
        public readonly MapLife Life = life;
        public readonly IClip Clip = clip;
        public readonly SceneObject Thing = thing;
        /// <summary>Of people only.</summary>
        public readonly Sidestep? Sidestep = life.IsSomebody ? new() : null;
        public readonly SpriteRenderer Picture = thing.Get<SpriteRenderer>()!;
    }

    readonly List<Being> beings = [];
    float now;

    public static SmallLife Settle(SceneObject map, Art.Map plan)
    {
        var all = new SceneObject("Life", map).Add<SmallLife>();
        foreach (MapLife life in plan.Life)
        {
            if (Assets.Clip(life.Name) is not { } clip) continue;
            var thing = new SceneObject(life.Name, all.Object) { LocalScale = new(life.Scale, life.Scale, 1), Active = false };
            thing.Add(new SpriteRenderer { FlipX = life.Flip, Colour = life.Light });
            all.beings.Add(new(life, clip, thing));
        }
        return all;
    }

    /// <summary>One of those who only stand there has his.</summary>
    public bool HasFaceAt(Vector2 place)
    {
        foreach (Being being in beings)
            if (being.Life is { Solid: true } or { IsSomebody: true } && being.Thing.Active
                && MapFigure.HasFaceAt(place, new(being.Thing.LocalPosition.X, being.Thing.LocalPosition.Y))) return true;
        return false;
    }

    protected override void OnAfterUpdate()
    {
        if (CameraFollow.theCamera is not { } eye) return;
        if (Attention.IsMapSeen) now += Clock.Step;
        Vector2 half = Screen.Size / 2 * MapLand.UnitsPerPixel;
        Vector3 middle = eye.Object.WorldPosition;
        foreach (Being being in beings)
        {
            Vector2 foot = MapLand.ToWorld(being.Life.Where(now));
            Vector2 far = half + new Vector2(Room * Math.Max(1, being.Life.Scale));
            bool isNear = Math.Abs(foot.X - middle.X) < far.X && Math.Abs(foot.Y - middle.Y) < far.Y;
            bool isSeen = isNear && FollowStory(being);
            if (being.Thing.Active != isSeen) being.Thing.Active = isSeen;
            if (!isSeen) continue;
            if (being.Sidestep is { } step && step.Follow(foot, hasLegs: true, isWalking: false)) Place(being, foot + step.Offset);
            if (being.Life.Drift != default || being.Picture.Sprite == null) Place(being, foot);
            float moment = (now / being.Clip.Seconds + being.Life.Start) % 1;
            being.Picture.Sprite = being.Clip.At(moment * being.Clip.Seconds);
            SKColor light = being.Life.IsThing ? being.Life.Light.Times(MapSky.OnThings) : being.Life.Light;
            being.Picture.Colour = light.WithAlpha((byte)(Math.Abs(being.Strength) * byte.MaxValue));
        }
    }

    /// <summary>Some things are only there in a part of the story: they come and go with it.</summary>
    /// <returns>Whether there is anything of it to be seen.</returns>
    static bool FollowStory(Being being)
    {
        if (being.Life.Chapter == default) return true;
        bool isThere = CNetSys.Instance.IsIn(being.Life.Chapter);
        if (being.Strength < 0) being.Strength = isThere ? 1 : 0;
        else being.Strength = Math.Clamp(being.Strength + (isThere ? Clock.Step : -Clock.Step) / Fade, 0, 1);
        return being.Strength > 0;
    }

    static void Place(Being being, Vector2 foot)
    {
        being.Thing.LocalPosition = new(foot, 0);
        being.Picture.Order = FootLine.OrderAt(foot.Y) + (being.Life.Over ? FootLine.Sky : 0);
    }
}
