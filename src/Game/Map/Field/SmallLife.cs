using System.Numerics;
using Qelmarch.Art;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Animated scenery of a map that can't be used: smoke, ducks, a cat, people who only stand there.</summary>
public sealed class SmallLife : Component
{
    /// <summary>Units from the screen's edge beyond which scenery of scale 1 can't be seen.</summary>
    const float EdgeMargin = 4.5f;
    /// <summary>Seconds in which scenery appears or disappears when a task has changed the map.</summary>
    const float FadeSeconds = .7f;

    sealed class Being(MapLife life, IClip clip, SceneObject thing)
    {
        public readonly MapLife Life = life;
        public readonly IClip Clip = clip;
        public readonly SceneObject Thing = thing;
        public readonly SpriteRenderer Picture = thing.Get<SpriteRenderer>()!;
        /// <summary>Opacity from 0 to 1; null until the first look at the tasks.</summary>
        public float? Alpha;
    }

    readonly List<Being> beings = [];
    /// <summary>Seconds for which the map was seen.</summary>
    double now;

    /// <summary>Adds the animated scenery of a map, and people who stroll there.</summary>
    public static void Settle(SceneObject map, Art.Map plan)
    {
        var all = new SceneObject("Life", map).Add<SmallLife>();
        foreach (MapLife life in plan.Life)
        {
            if (life.Stroll.Count > 0)
            {
                MoveBetween.Create(all.Object, life);
                continue;
            }
            if (Assets.Clip(life.Name) is not { } clip) continue;
            var thing = new SceneObject(life.Name, all.Object) { LocalScale = new(life.Scale, life.Scale, 1), Active = false };
            thing.Add(new SpriteRenderer { FlipX = life.Flip, Colour = life.Light });
            all.beings.Add(new(life, clip, thing));
        }
    }

    protected override void OnAfterUpdate()
    {
        if (CameraFollow.theCamera is not { } eye) return;
        if (MapSceneSys.IsMapSeen) now += Clock.Step;
        Vector2 half = Screen.Size / 2 * MapLand.UnitsPerPixel;
        Vector3 middle = eye.Object.WorldPosition;
        foreach (Being being in beings)
        {
            Vector2 foot = MapLand.ToWorld(being.Life.Where((float)now));
            Vector2 reach = half + new Vector2(EdgeMargin * Math.Max(1, being.Life.Scale));
            bool isNear = Math.Abs(foot.X - middle.X) < reach.X && Math.Abs(foot.Y - middle.Y) < reach.Y;
            bool isSeen = isNear && FollowStory(being);
            if (being.Thing.Active != isSeen) being.Thing.Active = isSeen;
            if (isSeen) Play(being, foot);
        }
    }

    /// <summary>Lets scenery come and go with the tasks that it is bound to. False when nothing of it can be seen.</summary>
    static bool FollowStory(Being being)
    {
        bool isThere = CNetSys.Instance.IsIn(being.Life.Chapter);
        if (being.Alpha == null) being.Alpha = isThere ? 1 : 0;
        else
        {
            float change = isThere ? Clock.Step : -Clock.Step;
            being.Alpha = Math.Clamp(being.Alpha.Value + change / FadeSeconds, 0, 1);
        }
        return being.Alpha > 0;
    }

    /// <summary>Shows the picture of this moment.</summary>
    /// <param name="foot">Place on the map, in units.</param>
    void Play(Being being, Vector2 foot)
    {
        being.Thing.LocalPosition = new(foot, 0);
        being.Picture.Order = FootLine.OrderAt(foot.Y) + (being.Life.Over ? FootLine.Sky : 0);
        float moment = (float)((now / being.Clip.Seconds + being.Life.Start) % 1);
        being.Picture.Sprite = being.Clip.At(moment * being.Clip.Seconds);
        SKColor light = being.Life.IsThing ? being.Life.Light.Times(MapSky.OnThings) : being.Life.Light;
        being.Picture.Colour = light.WithAlpha((byte)(being.Alpha!.Value * byte.MaxValue));
    }
}
