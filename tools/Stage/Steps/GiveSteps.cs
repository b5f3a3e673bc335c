using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Stage;

/// <summary>An account that has come further, by the operations that would have brought it there.</summary>
static class GiveSteps
{
    /// <summary>More than any page shows at once.</summary>
    const uint Plenty = 200;

    static readonly Dictionary<string, Action<CNetSys, uint>> Gifts = new()
    {
        ["gold"] = static (account, amount) => account.AddMoney(ECoinType.Gold, amount),
        ["diamonds"] = static (account, amount) => account.AddMoney(ECoinType.Diamond, amount),
        ["level"] = static (account, level) => account.ImproveLevel(CNetSys.MainHero, level),
        ["task"] = static (account, task) => account.SetCurrentTask(TaskType.E_Main, task, anew: true),
        ["heroes"] = static (account, most) =>
        {
            foreach (ResHeroData hero in TableResMgr.All<ResHeroData>().Take((int)most)) account.AddHeroOne(hero.data.id);
        },
        ["items"] = static (account, count) => account.AddItems(
            TableResMgr.All<ResItemData>().Where(static item => item.type != ItemType.E_Hero).Select(item => new KeyPairVal(item.data.id, count)), notify: false),
    };

    [Step("give WHAT [count]", "the id of an item or hero, or gold, diamonds, level, task, heroes, items (all there are)")]
    static void Give(Session game, string what, uint count = 1) => game.Do(() =>
    {
        CNetSys account = CNetSys.Instance;
        if (!account.IsGameBegun) throw new StepException("Nobody is in the game yet");
        if (Gifts.TryGetValue(what, out Action<CNetSys, uint>? gift)) gift(account, count == 1 && what is "heroes" or "items" ? Plenty : count);
        else if (!uint.TryParse(what, out uint id)) throw new StepException($"There are {string.Join(", ", Gifts.Keys)}, and ids");
        else if (TableResMgr.GetRecordById<ResHeroData>(id) != null) account.AddHeroOne(id);
        else if (TableResMgr.GetRecordById<ResItemData>(id) != null) account.AddItemOne(id, count);
        else throw new StepException($"Nothing has the id {id}");
    });

    [Step("show PATH", "a hidden part of a page")]
    static void Show(Session game, string path) => game.Do(() =>
    {
        SceneObject part = UIManager.Instance.uiRoot.Children.Reverse().Where(static page => page.Active)
            .SelectMany(static page => page.AllBelow<Component>().Select(static any => any.Object).Prepend(page))
            .Select(thing => thing.Find(path)).FirstOrDefault(static found => found != null) ?? throw new StepException($"No open page has {path}");
        part.Active = true;
    });
}
