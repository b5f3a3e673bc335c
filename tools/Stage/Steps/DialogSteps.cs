/*
 * Opens messages and windows of the game straight from a script line, without the role walking to
 * anybody. StepBook finds the methods by their attribute and converts the words before the step is
 * played. The methods pass their call to Session.Do, which starts the game if needed, runs the
 * action and lets 0.3 seconds pass.
 */
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Steps that open talks, guides, shops and messages at once, however far the player is.</summary>
static class DialogSteps
{
    [Step("tip \"text\"", "shows a tip")]
    static void Tip(Session game, string text) => game.Do(() => MessageTipSys.ShowMessage(text));

    /// <summary>
    /// The action given with the question is empty, so agreeing to it changes nothing.
    /// </summary>
    [Step("ask \"text\"", "opens a question")]
    static void Ask(Session game, string text) => game.Do(() => ConfirmWinSys.Ask(text, static () => { }));

    [Step("mask \"text\"", "shows the page on which players wait for long work")]
    static void Mask(Session game, string text) => game.Do(() => UIMaskSys.OpenSys(text));

    /// <summary>
    /// PURPOSE is a name from AdType in upper or lower case; a number is refused when the line is
    /// read.
    /// </summary>
    [Step("advert PURPOSE", "asks for an advert, as pages do")]
    static void Advert(Session game, AdType purpose) =>
        game.Do(() => AdController.Instance.ShowPosAds(purpose, null, () => Log.Info($"Watched for {purpose}")));

    [Step("guide ID", "starts a guide at this row of the table Guide")]
    static void Guide(Session game, uint id) => game.Do(() => GuideSys.Instance.StartGuide(id));

    [Step("talk ID", "starts a talk at this row of the table Story")]
    static void Talk(Session game, uint id) => game.Do(() => StorySys.OpenStoryUI(id));

    [Step("shop KIND", "opens a merchant: ShopOne, ShopTwo or Purgatory")]
    static void Shop(Session game, MerchantKind kind) => game.Do(() => ShopSys.Open(kind));

    [Step("effect ID", "plays an effect of the table GameRes in the middle of the screen")]
    static void Effect(Session game, uint id) => game.Do(() => UICommonSys.PlayEffectAtAnchor(id, EffectAnchor.E_Center));
}
