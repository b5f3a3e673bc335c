namespace Qelmarch.Stage;

/// <summary>Steps in which the stage's player plays the main story by taps alone.</summary>
static class StorySteps
{
    [Step("play [TASK]", "plays the main story until this task is done, or the current one; writes a diary beside the pictures")]
    static void Play(Session game, uint last = 0) => game.Player.Play(last);

    [Step("break", "plays on into the next fight, quits there and starts again; fails when anything was lost or given twice")]
    static void Break(Session game) => game.Player.BreakOff();
}
