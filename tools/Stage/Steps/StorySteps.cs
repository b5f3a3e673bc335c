namespace Qelmarch.Stage;

/// <summary>Steps in which the stage's player plays the main story by taps alone.</summary>
static class StorySteps
{
    [Step("play [TASK]", "plays the main line by taps until that task is done, or the one that he is at; keeps a diary beside the pictures")]
    static void Play(Session game, uint last = 0) => game.Player.Play(last);

    [Step("break", "plays on into the next fight, quits in the middle of it and comes back; fails when anything was lost or given")]
    static void Break(Session game) => game.Player.BreakOff();
}
