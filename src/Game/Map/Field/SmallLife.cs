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
    /// <summary>What falls into its place falls from so high, in so many seconds.</summary>
    const float High = 3, Falling = .45f;
    /// <summary>How near somebody has to come to a lamp to light it.</summary>
    const float Reach = 2.2f;
    /// <summary>What is left of a thing that would hide the role, how fast it gives way, and what is too low for that.</summary>
    const float SeenThrough = .4f, GivesWay = 5, Low = 1.2f;

    static HashSet<MapLife> Kindled => MapSceneSys.Instance.Kindled;

    sealed class Being(MapLife life, IClip clip, SceneObject thing)
    {
        /// <summary>From 0 to 1; below 0 it hasn't been looked at yet.</summary>
        public float Strength = -1;
        /// <summary>1, and less while it stands before the role.</summary>
        public float Clear = 1;
        /// <summary>Seconds until it lies where it belongs; only of what is watched.</summary>
        public float Falls;
        public readonly MapLife Life = life;
        public readonly IClip Clip = clip;
        public readonly SceneObject Thing = thing;
        /// <summary>Seconds since it has been there; only of what goes somewhere.</summary>
        public float Since;
        /// <summary>Of people only.</summary>
        public readonly Sidestep? Sidestep = life.IsSomebody ? new() : null;
        public readonly SpriteRenderer Picture = thing.Get<SpriteRenderer>()!;
    }

    readonly List<Being> beings = [];
    /// <summary>People who are seen in one of them, and those of the last frame.</summary>
    HashSet<uint> shown = [], wereShown = [];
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
            Vector2 foot = MapLand.ToWorld(being.Life.To == default ? being.Life.Where(now) : being.Life.After(being.Since));
            Vector2 far = half + new Vector2(Room * Math.Max(1, being.Life.Scale));
            bool isNear = Math.Abs(foot.X - middle.X) < far.X && Math.Abs(foot.Y - middle.Y) < far.Y;
            bool isSeen = (isNear || being.Life.Watched) && FollowStory(being);
            if (being.Thing.Active != isSeen) being.Thing.Active = isSeen;
            if (!isSeen)
            {
                being.Since = 0;
                continue;
            }
            if (being.Falls > 0) Fall(being, foot);
            if (being.Sidestep is { } step && step.Follow(foot, hasLegs: true, isWalking: false)) Place(being, foot + step.Offset);
            if (being.Life.Drift != default || being.Life.To != default || being.Picture.Sprite == null) Place(being, foot);
            being.Since += Clock.Step;
            float moment = being.Life.HasArrived(being.Since) ? 0 : (now / being.Clip.Seconds + being.Life.Start) % 1;
            being.Picture.Sprite = being.Clip.At(moment * being.Clip.Seconds);
            being.Clear = Math.Clamp(being.Clear + (HidesRole(being, foot) ? -GivesWay : GivesWay) * Clock.Step, SeenThrough, 1);
            SKColor light = being.Life.IsThing ? being.Life.Light.Times(MapSky.OnThings) : being.Life.Light;
            being.Picture.Colour = light.WithAlpha((byte)(Math.Abs(being.Strength) * being.Clear * byte.MaxValue));
        }
        LeaveOutWhoIsShown();
        Being? told = CGameRoot.HasSystemOn2() ? beings.Find(static being => being is { Life.Told: true, Thing.Active: true }) : null;
        CameraFollow.Stay(told != null ? MapLand.ToWorld(told.Life.At) : null);
    }

    /// <summary>Whoever hangs from a broken bridge doesn't stand beside it.</summary>
    void LeaveOutWhoIsShown()
    {
        (shown, wereShown) = (wereShown, shown);
        shown.Clear();
        foreach (Being being in beings) if (being.Life.Shows.Count > 0 && being.Thing.Active) shown.UnionWith(being.Life.Shows);
        if (shown.SetEquals(wereShown)) return;
        foreach (Npc2D person in MapSceneSys.Instance.gridMapMgr?.mapData?.Of<Npc2D>() ?? []) person.Look?.Active = !shown.Contains(person.plantId);
        if (ClickToMove.Instance is { agent.Animator: { } figure }) figure.Object.Active = !shown.Contains(ResHeroData.MainHero);
    }

    /// <summary>Some things are only there in a part of the story: they come and go with it.</summary>
    /// <returns>Whether there is anything of it to be seen.</returns>
    static bool FollowStory(Being being)
    {
        MapLife life = being.Life;
        if (life is { Chapter: (0, 0), Kindled: 0 }) return true;
        Kindle(life);
        bool isThere = CNetSys.Instance.IsIn(life.Chapter) || IsLit(life);
        if (life.Watched && isThere && being.Strength == 0)
        {
            bool isWatched = CameraFollow.IsStaying;
            if (!isWatched && CGameRoot.HasSystemOn2()) return false;
            float seen = isWatched ? Fade : CameraFollow.Glance(MapLand.ToWorld(life.At));
            if (life.Falls) being.Falls = seen + Falling;
        }
        // Nobody fades while he changes places with himself, and whoever is wanted after the talk stands where he can be found.
        if (life.Shows.Count > 0) isThere &= CGameRoot.HasSystemOn2();
        if (being.Strength < 0 || life.Shows.Count > 0) being.Strength = isThere ? 1 : 0;
        else being.Strength = Math.Clamp(being.Strength + (isThere ? Clock.Step : -Clock.Step) / Fade, 0, 1);
        return being.Strength > 0;
    }

    /// <summary>A board or a house of the story, with somebody behind it who should be seen. People are never that large.</summary>
    static bool HidesRole(Being being, Vector2 foot)
    {
        if (being.Life.Over || being.Life.Shows.Count > 0) return false;
        if (being.Picture.Sprite is not { } sprite || ClickToMove.Instance is not { } role) return false;
        Vector2 face = (role.agent.Position + new Vector2(0, MapFigure.Eyes) - foot) / being.Life.Scale, low = sprite.Low, high = sprite.High;
        if (being.Life.Flip) face.X = -face.X;
        return role.agent.Position.Y > foot.Y && (high.Y - low.Y) * being.Life.Scale > Low
            && face.X > low.X && face.X < high.X && face.Y > low.Y && face.Y < high.Y;
    }

    /// <summary>First everybody looks; then it comes down, and the ground feels it.</summary>
    static void Fall(Being being, Vector2 foot)
    {
        being.Falls = Math.Max(0, being.Falls - Clock.Step);
        float way = Math.Min(1, being.Falls / Falling);
        Place(being, foot + new Vector2(0, High * (1 - (1 - way) * (1 - way))));
        if (being.Falls > 0) return;
        CameraFollow.Shake();
        AudioManager.Instance.PlaySound(Sounds.BoardLaid);
    }

    static bool IsLit(MapLife lamp) => IsToBeLit(lamp) && Kindled.Contains(lamp);

    static bool IsToBeLit(MapLife lamp) => lamp.Kindled != 0 && CNetSys.Instance.GetTaskId(TaskType.E_Main) == lamp.Kindled;

    /// <summary>Whoever was sent to light it only has to come near.</summary>
    static void Kindle(MapLife lamp)
    {
        if (!IsToBeLit(lamp) || ClickToMove.Instance is not { } role || Vector2.Distance(role.agent.Position, MapLand.ToWorld(lamp.At)) > Reach) return;
        if (Kindled.Add(lamp)) AudioManager.Instance.PlaySound(Sounds.Kindled);
    }

    static void Place(Being being, Vector2 foot)
    {
        being.Thing.LocalPosition = new(foot, 0);
        being.Picture.Order = FootLine.OrderAt(foot.Y) + (being.Life.Over ? FootLine.Sky : 0);
    }
}
