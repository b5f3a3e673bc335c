using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

// Where the player taps, there he goes; to whom he taps, with him he deals.
public sealed partial class ClickToMove
{
    [Ref(typeof(ResGameResInfo))] const uint TapMark = 11200002;
    /// <summary>What is seen of the mark between high stalks.</summary>
    const byte InGrowth = 77;
    /// <summary>A tapped point counts as reached from here, somebody from a little farther off than he was gone to.</summary>
    const float PointReach = .1f, Grace = .5f;

    /// <summary>Who taps a house or a tree means the place before it. Out on the water he means nothing of the kind.</summary>
    const float Doorstep = 1.5f;
    /// <summary>
    /// Who taps the water beside him doesn't want to run to the other bank, over a bridge: a way so many times as long, and some steps more, is only
    /// for who taps the ground there, or its very edge.
    /// </summary>
    const float Roundabout = 3, Steps = 4, Edge = .3f;
    const float Ridge = .45f;

    /// <summary>How far off one stands to talk, and the room that one needs there.</summary>
    const float Abreast = .95f, Elbow = .6f;

    const float WorkSeconds = 2, WorkSoundPeriod = 1;

    /// <summary>A finger that moves less than this, in pixels of the design, has only tapped.</summary>
    const float Unsteady = 12;

    /// <summary>What he is gathering or opening just now. Who taps there twice means it, and must not spoil it.</summary>
    Plant2D? workedAt;
    Plant2D? lit;
    bool isPressed;
    Vector2 finger, touched, pointed;

    /// <summary>What he would use if asked to: somebody to talk to, a passage, or something to take. Fights begin only when he runs into them.</summary>
    Plant2D? AtHand => mapdata?.Of<Plant2D>().Where(plant => plant is Npc2D or Transfer2D or Box2D or Drop2D && plant.HadPlant && IsWithinReach(plant))
        .MinBy(plant => Vector2.DistanceSquared(plant.Position, agent.Position));

    /// <summary>Whoever moves the pointer over somebody sees whom he would tap.</summary>
    void LightUpPointed()
    {
        if (CameraFollow.theCamera is not { } eye || eye.ToWorld(Input.Pointer) is var place && place == pointed) return;
        pointed = place;
        Plant2D? now = Pointer.IsOverInterface ? null : Plant2D.At(place);
        if (now == lit) return;
        if (lit.Exists()) lit.LightUp(false);
        now?.LightUp(true);
        lit = now;
    }

    void ReadTaps()
    {
        if (Pointer.IsOverInterface || !Input.HasTouch)
        {
            isPressed = false;
            return;
        }
        if (CameraFollow.theCamera is not { } eye) return;
        if (Input.Pressed(0)) (isPressed, finger, touched) = (true, Input.PointPosition, eye.ToWorld(Input.PointPosition));
        if (!isPressed || !Input.Released(0)) return;
        // While he walks, the land moves on under the finger: what counts is who was there when it came down.
        bool isTap = Vector2.Distance(Input.PointPosition, finger) < Unsteady * Screen.Scale;
        Clickmove(isTap ? eye.ToScreen(touched) : Input.PointPosition);
    }

    public void Clickmove(Vector2 pixel)
    {
        if (CameraFollow.theCamera is not { } eye || WalkArea.Current is not { } area || CGameRoot.HasSystemOn2()) return;
        MainGamePageSys.Instance.HideSubModulePanel();
        Vector2 place = eye.ToWorld(pixel);
        Plant2D? plant = Plant2D.At(place);
        if (plant != null && plant == workedAt) return;
        if (plant == null && Get<TaskArrow>()!.IsAt(place) && ProgressSys.TryInterrupt())
        {
            FollowArrow();
            return;
        }
        Aim.Meet(Incident.Sent);
        Vector2 near = area.Nearest(place, agent.Position);
        float off = Vector2.Distance(near, place);
        bool isGround = off <= Edge || off <= Doorstep && !IsRoundabout(area, near);
        if (isGround && plant == null) place = OffTheRoof(area, near);
        if (isGround) Mark(place);
        else if (plant == null) LookTowards(place);
        if (plant == null && !isGround || !ProgressSys.TryInterrupt() || !mCanMove) return;
        if (plant != null) Seek(plant);
        else agent.SetDestination(place, PointReach);
    }

    /// <summary>Right behind a house he would seem to stand on its ridge: there he keeps some ground in sight between it and his feet.</summary>
    static Vector2 OffTheRoof(WalkArea area, Vector2 place)
    {
        Vector2 half = new(0, Ridge / 2);
        return !area.IsWalkable(place - half) && area.IsWalkable(place + half) && area.IsWalkable(place + half * 2) ? place + half * 2 : place;
    }

    bool IsRoundabout(WalkArea area, Vector2 place)
    {
        List<Vector2> way = [];
        Vector2 from = area.Nearest(agent.Position);
        return area.FindPath(from, place, way)
            && way.Zip(way.Skip(1), Vector2.Distance).Sum() > Roundabout * Vector2.Distance(from, place) + Steps;
    }

    /// <summary>Who taps the arrow means what it points to.</summary>
    void FollowArrow()
    {
        TaskSys.GoOn();
    }

    /// <summary>Nobody walks on water: he has seen it, though.</summary>
    void LookTowards(Vector2 place)
    {
        AudioManager.Instance.PlaySound(Sounds.Refused);
        if (!agent.IsWalking && !CGameRoot.SystemIsOn(SystemEnum.Progress)) agent.PlayAnimation(AnimationType.Idle, place - agent.Position);
    }

    public void Seek(Plant2D plant)
    {
        Aim.Now = new Tapped(plant);
        GoTo(plant);
    }

    /// <summary>Goes to somebody and deals with him.</summary>
    public void GoTo(Plant2D plant)
    {
        Vector2 there = plant.Position;
        Vector2? beside = plant is Npc2D ? Beside(there) : null;
        agent.SetDestination(beside ?? there, beside != null ? PointReach : plant.GetRadio, hasArrived =>
        {
            bool hasStrolledOn = hasArrived && plant.HadPlant && plant.Position != there && !IsWithinReach(plant);
            if (hasStrolledOn) GoTo(plant);
            else OnReachedCallback(plant, hasArrived);
        });
    }

    /// <summary>Two who talk stand side by side, where nobody hides them; null where there is no such place.</summary>
    Vector2? Beside(Vector2 person)
    {
        if (WalkArea.Current is not { } area || mapdata is not { } map) return null;
        Vector2[] free = [.. ((Vector2[])[person - new Vector2(Abreast, 0), person + new Vector2(Abreast, 0)]).Where(place =>
            area.Nearest(place, agent.Position) == place
            && !map.Of<Plant2D>().Any(other => other.HadPlant && other.Position != person && Vector2.Distance(other.Position, place) < Elbow))];
        return free.Length == 0 ? null : free.MinBy(place => Vector2.DistanceSquared(place, agent.Position));
    }

    void OnReachedCallback(Plant2D plant, bool hasArrived)
    {
        Aim.Meet(Incident.There);
        if (!hasArrived && plant is Monster2D foe) exceptTargets.Add(foe);
        if (hasArrived && plant.HadPlant && IsWithinReach(plant)) plant.OnReached(this);
    }

    bool IsWithinReach(Plant2D plant) => Vector2.Distance(plant.Position, agent.Position) <= plant.GetRadio + Grace;

    /// <summary>Something that takes two seconds; a step away ends it.</summary>
    public void Work(AnimationType deed, Plant2D at, string label, uint sound, Action<bool> done)
    {
        agent.PlayAnimation(deed, at.Position - agent.Position);
        SoundSource? heard = AudioManager.Instance.PlayLoopAudio(sound, WorkSoundPeriod);
        ProgressSys.Show(label, WorkSeconds, true, isDone =>
        {
            workedAt = null;
            AudioManager.Instance.StopLoopAudio(heard);
            if (agent.Exists()) agent.PlayAnimation(AnimationType.Idle);
            done(isDone);
        });
        workedAt = at;   // only now: whatever he did before has just ended
    }

    void Mark(Vector2 place)
    {
        if (ResPoolMgr.CreateGoRes(TapMark) is not { } mark || Map.gridMapMgr is not { } map) return;
        mark.obj.MoveTo(map.Object, keepPlace: false);
        mark.obj.LocalPosition = new(place, 0);
        if (mark.obj.GetBelow<SpriteRenderer>() is { } picture)
            (picture.Order, picture.Colour) = (FootLine.Ground, SKColors.White.WithAlpha(map.mapData!.IsCovered(place) ? InGrowth : byte.MaxValue));
        if (mark.obj.GetBelow<Animator>() is { } animator) animator.Speed = 2;
        mark.obj.GetOrAdd<DelayDestroyObject>().Init(mark, 0);
    }

    // What the stick and the hand ask for.
    bool IWalker.HasReach => workedAt == null && AtHand != null;
    void IWalker.WalkTo(Vector2 pixel) => Clickmove(pixel);
    void IWalker.Stop() => RoleStopMove();

    void IWalker.Reach()
    {
        if (workedAt == null && ProgressSys.TryInterrupt() && AtHand is { } plant) OnReachedCallback(plant, true);
    }

    void IWalker.Step(Vector2 way)
    {
        if (!mCanMove || IsJump || !ProgressSys.TryInterrupt()) return;
        Aim.Meet(Incident.Sent);
        agent.SetDestination(agent.Position + way, PointReach);
    }
}
