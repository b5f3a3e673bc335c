using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

// Taps on the ground and on map objects, and what the keys and the joystick ask for.
public sealed partial class ClickToMove
{
    [Ref(typeof(ResGameResInfo))] const uint TapMark = 11200002;
    /// <summary>Opacity of the tap's mark in high growth.</summary>
    const byte CoveredAlpha = 77;
    /// <summary>Units from a tapped point at which the walk ends.</summary>
    const float PointReach = .1f;
    /// <summary>Units by which a map object may be farther away than its radius and still be used.</summary>
    const float ReachTolerance = .5f;
    /// <summary>Units from the walkable area beyond which a tap on the ground does nothing.</summary>
    const float MaxOffGround = 1.5f;

    /// <summary>Seconds that opening a box or gathering takes.</summary>
    const float WorkSeconds = 2;
    /// <summary>Seconds after which the sound of the work begins anew.</summary>
    const float WorkSoundSeconds = 1;

    /// <summary>Pixels of the design that a finger may move and still tap.</summary>
    const float TapMove = 12;

    /// <summary>The map object that the role is gathering or opening. Another tap on it doesn't interrupt the work.</summary>
    Plant2D? workedAt;
    /// <summary>The map object under the pointer, which is brightened; null for none.</summary>
    Plant2D? lit;
    /// <summary>Place of the map under the pointer.</summary>
    Vector2 pointedPlace;

    /// <summary>True while a finger that came down on the map, not on a page, is still down.</summary>
    bool isPressed;
    /// <summary>Pixel of the screen where the finger came down.</summary>
    Vector2 fingerPixel;
    /// <summary>Place of the map where the finger came down.</summary>
    Vector2 fingerPlace;

    /// <summary>The nearest map object that the action button would use; null when none is near enough. Monsters are fought by contact.</summary>
    Plant2D? AtHand
    {
        get
        {
            if (mapdata == null || IsJump) return null;
            Plant2D? nearest = null;
            float shortest = float.PositiveInfinity;
            foreach (Plant2D plant in mapdata.Plants)
            {
                if (plant is not (Npc2D or Transfer2D or Box2D or Drop2D) || !plant.HadPlant || !IsWithinReach(plant)) continue;
                float distance = Vector2.DistanceSquared(plant.Position, agent.Position);
                if (distance < shortest) (nearest, shortest) = (plant, distance);
            }
            return nearest;
        }
    }

    /// <summary>Brightens the map object that a tap would mean.</summary>
    void LightUpPointed()
    {
        if (CameraFollow.theCamera is not { } eye) return;
        Vector2 place = eye.ToWorld(Input.Pointer);
        if (place == pointedPlace) return;
        pointedPlace = place;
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
        if (Input.Pressed(0))
        {
            isPressed = true;
            fingerPixel = Input.PointPosition;
            fingerPlace = eye.ToWorld(fingerPixel);
        }
        if (!isPressed || !Input.Released(0)) return;
        // The camera moves while the role walks: a tap means the place where the finger came down.
        bool isTap = Vector2.Distance(Input.PointPosition, fingerPixel) < TapMove * Screen.Scale;
        Clickmove(isTap ? eye.ToScreen(fingerPlace) : Input.PointPosition);
    }

    /// <summary>Does what a tap on a pixel of the screen means: uses the map object there, or walks to the ground there.</summary>
    public void Clickmove(Vector2 pixel)
    {
        if (CameraFollow.theCamera is not { } eye || WalkArea.Current is not { } area || CGameRoot.HasSystemOn2()) return;
        Map.FireTapped();
        Vector2 place = eye.ToWorld(pixel);
        Plant2D? plant = Plant2D.At(place);
        if (plant != null && plant == workedAt) return;
        Vector2 ground = area.Nearest(place, agent.Position);
        bool isGround = Vector2.Distance(ground, place) <= MaxOffGround;
        if (isGround) Mark(plant == null ? ground : place);
        if (plant == null && !isGround) return;
        if (!ProgressSys.TryInterrupt() || !mCanMove) return;
        if (plant != null) Seek(plant);
        else
        {
            autoLockTarget = null;
            agent.SetDestination(ground, PointReach);
        }
    }

    /// <summary>Walks to a map object and uses it. Interrupts gathering and leaving, as every walk does.</summary>
    public void Seek(Plant2D plant)
    {
        if (!ProgressSys.TryInterrupt()) return;
        autoLockTarget = null;
        GoTo(plant);
    }

    /// <summary>Walks to a map object, after it when it walks itself, and uses it.</summary>
    void GoTo(Plant2D plant)
    {
        Vector2 goal = plant.Position;
        agent.SetDestination(goal, plant.GetRadio, hasArrived =>
        {
            bool hasEscaped = plant.HadPlant && plant.Position != goal && !IsWithinReach(plant);
            if (hasArrived && hasEscaped) GoTo(plant);
            else FinishWalk(plant, hasArrived);
        });
    }

    /// <summary>Uses a map object at the end of a walk. Remembers a monster that the role couldn't reach.</summary>
    void FinishWalk(Plant2D plant, bool hasArrived)
    {
        if (hasArrived) exceptTargets.Clear();
        else if (plant is Monster2D monster) exceptTargets.Add(monster);
        if (CGameRoot.HasSystemOn2()) return;   // a page that has opened in this frame would be closed or covered
        if (hasArrived && plant.HadPlant && IsWithinReach(plant)) plant.OnReached(this);
    }

    bool IsWithinReach(Plant2D plant) => Vector2.Distance(plant.Position, agent.Position) <= plant.GetRadio + ReachTolerance;

    /// <summary>Shows two seconds of work at a map object; a step away ends it.</summary>
    /// <param name="label">Number of the text on the progress bar.</param>
    /// <param name="done">Called with true when the work was finished, with false when it was interrupted.</param>
    public void Work(AnimationType movement, Plant2D at, int label, uint sound, Action<bool> done)
    {
        agent.PlayAnimation(movement, at.Position - agent.Position);
        SoundSource? loop = AudioManager.Instance.PlayLoopAudio(sound, WorkSoundSeconds);
        ProgressSys.Show(GameUtil.GetText(label), WorkSeconds, true, isDone =>
        {
            workedAt = null;
            AudioManager.Instance.StopLoopAudio(loop);
            if (agent.Exists()) agent.PlayAnimation(AnimationType.Idle);
            done(isDone);
        });
        workedAt = at;   // not earlier: Show has just ended the work before, which clears the field
    }

    /// <summary>Shows for a moment where the player has tapped.</summary>
    void Mark(Vector2 place)
    {
        if (ResPoolMgr.CreateGoRes(TapMark) is not { } mark || Map.gridMapMgr is not { } map) return;
        mark.obj.MoveTo(map.Object, keepPlace: false);
        mark.obj.LocalPosition = new(place, 0);
        if (mark.obj.GetBelow<SpriteRenderer>() is { } picture)
        {
            picture.Order = FootLine.Ground;
            picture.Colour = SKColors.White.WithAlpha(map.mapData!.IsCovered(place) ? CoveredAlpha : byte.MaxValue);
        }
        if (mark.obj.GetBelow<Animator>() is { } animator) animator.Speed = 2;
        mark.obj.GetOrAdd<DelayDestroyObject>().Init(mark, 0);
    }

    bool IWalker.HasReach => workedAt == null && AtHand != null;
    void IWalker.WalkTo(Vector2 pixel) => Clickmove(pixel);
    void IWalker.Stop() => RoleStopMove();

    void IWalker.UseNearest()
    {
        if (workedAt != null || !ProgressSys.TryInterrupt()) return;
        if (AtHand is not { } plant) return;
        RoleStopMove();
        FinishWalk(plant, hasArrived: true);
    }

    void IWalker.Step(Vector2 way)
    {
        if (!mCanMove || IsJump || !ProgressSys.TryInterrupt()) return;
        autoLockTarget = null;
        agent.SetDestination(agent.Position + way, PointReach);
    }
}
