using System.Collections;
using System.Numerics;

namespace Qelmarch.Game;

// Left alone, he looks for the next fight, if the player wishes so.
public sealed partial class ClickToMove
{
    const float IdleSeconds = 1, LongestJumpSeconds = 1.5f, JumpSecondsPerUnit = .1f, JumpHeight = 2.5f;
    /// <summary>A jump to somebody ends this far in front of him.</summary>
    const float LandBefore = 2;
    /// <summary>Whoever has shut a page, or is at the buttons around the map, may want the next one.</summary>
    const float LookRound = 2, BetweenWords = 20;

    readonly List<Monster2D> exceptTargets = [];
    double roleAutoBeginTime, saidEmpty = double.MinValue;

    /// <summary>He walks, or has something in hand.</summary>
    public bool IsBusy => isPressed || agent.IsWalking || CGameRoot.SystemIsOn(SystemEnum.Progress);

    /// <summary>Nothing is asked of him any more.</summary>
    public void RoleRelax(bool free)
    {
        if (free) roleAutoBeginTime = Math.Max(roleAutoBeginTime, Clock.SinceStart);
    }

    /// <summary>The player has told him to stop looking for fights.</summary>
    public void onStopAuto()
    {
        if (Aim.Now is not Hunted) return;
        Aim.Now = null;
        RoleStopMove();
    }

    /// <summary>The player is busy around the map: nobody runs into a fight meanwhile.</summary>
    public void WaitForPlayer()
    {
        onStopAuto();
        roleAutoBeginTime = Clock.SinceStart + LookRound;
    }

    void UpdateRoleAuto()
    {
        if (!MainGamePageSys.Instance.autoMove) return;
        if (CGameRoot.mCurState == SystemEnum.Main && (CGameRoot.HasSystemOn() || MainGamePageSys.Instance.HasPanelOpen)) WaitForPlayer();
        else if (Aim.Now is Hunted) return;
        // What was won wants to be seen, too.
        else if (!mCanMove || IsBusy || Aim.Now is Tapped || CGameRoot.HasSystemOn()) RoleRelax(true);
        else if (Clock.SinceStart - roleAutoBeginTime > IdleSeconds && mapdata is { } map) LookForFight(map);
    }

    void LookForFight(MapData map)
    {
        if (map.GetNearMonster2D(agent.Position, exceptTargets) is { } near) Aim.Now = new Hunted(near);
        else if (map.GetNearMonster2D(agent.Position, []) is { } far)
        {
            // Nobody is left whom he could walk to: he leaps to the nearest one.
            exceptTargets.Clear();
            LeapTo(far);
        }
        else if (Clock.SinceStart - saidEmpty > BetweenWords)
        {
            saidEmpty = Clock.SinceStart;   // his hour runs on, and the player looks up only now and then
            MessageTipSys.ShowMessage("这儿眼下没有对手，换个地方走走？");
        }
    }

    void LeapTo(Monster2D target)
    {
        if (WalkArea.Current is not { } area) return;
        Vector2 away = agent.Position - target.Position;
        if (away.Length() > 1e-5f) away = Vector2.Normalize(away);
        JumpTo(area.Nearest(target.Position + away * LandBefore), LongestJumpSeconds);
    }

    /// <summary>Through the air, over whatever lies between.</summary>
    public void JumpTo(Vector2 end, float longest) => Run(FlyToPos(agent.Position, end, longest));

    IEnumerator FlyToPos(Vector2 begin, Vector2 end, float longest)
    {
        float seconds = Math.Min(Vector2.Distance(begin, end) * JumpSecondsPerUnit, longest);
        agent.Stop();
        Aim.Meet(Incident.Carried);
        IsJump = true;
        agent.PlayAnimation(AnimationType.Jump, end - begin);
        AudioManager.Instance.PlaySound(Sounds.Jump);
        for (float passed = 0; passed < seconds; passed += Clock.Step)
        {
            float share = passed / seconds;
            Object.WorldPosition = new(Vector2.Lerp(begin, end, share) + new Vector2(0, JumpHeight * MathF.Sin(MathF.PI * share)), 0);
            yield return null;
        }
        Object.WorldPosition = new(end, 0);
        agent.PlayAnimation(AnimationType.Idle, end - begin);
        AudioManager.Instance.PlaySound(Sounds.Land);
        yield return null;   // where he lands he touches something: that must not send him on
        IsJump = false;
        RoleRelax(true);
    }
}
