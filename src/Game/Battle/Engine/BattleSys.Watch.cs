namespace Qelmarch.Game;

// No player waits for ever because two skills of some table keep each other going.
public sealed partial class BattleSys
{
    /// <summary>Seconds without anybody beginning anything, and those of a whole half-round with nine on each side.</summary>
    const float LongestPause = 20, LongestHalfRound = 300;

    double lastCast, halfRoundBegan;

    internal void NoteCast() => lastCast = Now;

    void NoteHalfRound() => lastCast = halfRoundBegan = Now;

    void EndIfStuck()
    {
        if (batState != BattleState.E_Update || Now < lastCast + LongestPause && Now < halfRoundBegan + LongestHalfRound) return;
        string who = string.Join(", ", actorOrder.Where(role => !role.IsIdle).Select(role => $"{role.resId} {role.state.One} {role.attack.skill?.skill_id}"));
        Log.Error($"A fight stood still in round {Round} and was ended. Not at rest: {who}.");
        End(BattleEnd.StoodStill);
    }
}
