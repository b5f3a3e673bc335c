using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>What the game says to the player, shown without playing up to it.</summary>
static class DialogSteps
{
    [Step("tip \"text\"", "shows a floating tip")]
    static void Tip(Session game, string text)
    {
        game.EnsureRunning();
        MessageTipSys.ShowMessage(text);
        game.Pass(.3);
    }

    [Step("ask \"text\"", "opens the window that asks")]
    static void Ask(Session game, string text)
    {
        game.EnsureRunning();
        ConfirmWinSys.OpenSys("", text, "", null);
        game.Pass(.3);
    }

    [Step("mask \"text\"", "opens the sheet that waits for long work")]
    static void Mask(Session game, string text)
    {
        game.EnsureRunning();
        UIMaskSys.OpenSys(text);
        game.Pass(.3);
    }

    [Step("guide ID", "starts a guide at a step of its table")]
    static void Guide(Session game, uint id)
    {
        game.EnsureRunning();
        GuideSys.Instance.StartGuide(id);
        game.Pass(.3);
    }
}
