/*
 * Changes the account by one word of a script, then lets three frames pass. Fixed words are tried
 * first; anything else must be the id of a row in the item table, which holds heroes too. An
 * unknown word or id ends the step with a StepException.
 */
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Steps that give items, heroes and levels through the account's own operations.</summary>
static class GiveSteps
{
    [Step("give WHAT [COUNT]", "gives gold, diamonds, level, heroes (all), items (all), task (of the main story), or an item or hero by id")]
    static void Give(Session game, string what, uint count = 1)
    {
        game.EnsureRunning();
        CNetSys account = CNetSys.Instance;
        switch (what)
        {
            case "gold": account.AddMoney(ECoinType.Gold, count); break;
            case "diamonds": account.AddMoney(ECoinType.Diamond, count); break;
            case "level": account.ImproveLevel(ResHeroData.MainHero, count); break;
            case "heroes":
                // COUNT plays no part here.
                foreach (ResHeroData hero in GameUtil.GetHeroList()) account.AddHeroOne(hero.data.id);
                break;
            case "items":
                // Heroes have rows in this table as well and are left out, because "give heroes"
                // adds them.
                account.AddItems(TableResMgr.All<ResItemData>().Where(static item => item.type != ItemType.E_Hero)
                    .Select(item => new KeyPairVal(item.data.id, count)));
                break;
            case "task":
                // COUNT is the task itself, not an amount: "give task 12" sets task 12, and
                // without a number task 1.
                account.SetCurrentTask(TaskType.E_Main, count, anew: true);
                Notify.Event.Fire(GameMsgID.E_StoryGoesOn);
                break;
            default:
                if (!uint.TryParse(what, out uint id) || TableResMgr.GetRecordById<ResItemData>(id) is not { } item)
                    throw new StepException($"There is no \"{what}\" to give");
                // The type of the row decides whether the id is added as a hero or as an item.
                if (item.type == ItemType.E_Hero) account.AddHeros(id, count);
                else account.AddItemOne(id, count);
                break;
        }
        game.Pass(.05);
    }
}
