/*
 * Starts an effect by its id, then lets 0.25 seconds of game time pass.
 */
using Qelmarch.Game;

namespace Qelmarch.Stage;

static class EffectSteps
{
    [Step("effect ID", "plays an effect of the resource table in the middle")]
    static void Effect(Session game, uint id)
    {
        game.EnsureRunning();
        UICommonSys.PlayEffectAtAnchor(id, EffectAnchor.E_Center);
        game.Pass(.25);
    }
}
