using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Tables;
using Qelmarch.Game.Account;

namespace Qelmarch.Stage;

/// <summary>Steps that open talks, guides, shops and messages at once, however far the player is.</summary>
static class DialogSteps
{
    [Step("tip \"text\"", "shows a floating tip")]
    static void Tip(Session game, string text) => game.Do(() => MessageTipSys.ShowMessage(text));

    [Step("ask \"text\"", "opens the window that asks")]
    static void Ask(Session game, string text) => game.Do(() => ConfirmWinSys.Ask(text, static () => { }));

    [Step("mask \"text\"", "opens the sheet that waits for long work")]
    static void Mask(Session game, string text) => game.Do(() => UIMaskSys.OpenSys(text));

    [Step("advert PURPOSE", "asks for an advert, as a page does")]
    static void Advert(Session game, AdType purpose) =>
        game.Do(() => AdController.Instance.ShowPosAds(purpose, null, () => Log.Info($"Watched for {purpose}")));

    [Step("guide ID", "starts a guide at a step of its table")]
    static void Guide(Session game, uint id) => game.Do(() => GuideSys.Instance.StartGuide(id));

    [Step("talk ID", "begins a talk of the story at one of its lines")]
    static void Talk(Session game, uint id) => game.Do(() => StorySys.OpenStoryUI(id));

    [Step("shop KIND", "goes to a merchant: ShopOne, ShopTwo, Purgatory")]
    static void Shop(Session game, MerchantKind kind) => game.Do(() => ShopSys.Open(kind));

    [Step("effect ID", "plays an effect of the resource table in the middle")]
    static void Effect(Session game, uint id) => game.Do(() => UICommonSys.PlayEffectAtAnchor(id, EffectAnchor.E_Center));
}
