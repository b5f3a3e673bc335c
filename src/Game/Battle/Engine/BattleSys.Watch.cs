namespace Qelmarch.Game;

// Ends fights that hang, for example because two skills of the tables trigger each other.
public sealed partial class BattleSys
{
    /// <summary>Seconds without a new skill after which a fight is ended.</summary>
    const float LongestPause = 20;
    /// <summary>Seconds of a half-round after which a fight is ended; nine fighters on each side need less.</summary>
    const float LongestHalfRound = 300;

    double lastCast, halfRoundBegan;

    internal void NoteCast() => lastCast = Now;

    void NoteHalfRound() => lastCast = halfRoundBegan = Now;

    void EndIfStuck()
    {
        if (batState != BattleState.E_Update) return;
        if (Now < lastCast + LongestPause && Now < halfRoundBegan + LongestHalfRound) return;
        string who = string.Join(", ", actorOrder.Where(role => !role.IsIdle).Select(role => $"{role.resId} {role.state.One} {role.attack.skill?.skill_id}"));
        Log.Error($"A fight stood still in round {Round} and was ended. Not at rest: {who}.");
        End(BattleEnd.StoodStill);
    }
}
