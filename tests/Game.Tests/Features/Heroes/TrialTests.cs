/*
 * Plays through the growth of a hero and logs the numbers for a person to read; it asserts
 * nothing, so it fails by an exception alone. The first half takes the main hero through the
 * equipment of each quality, from low to high level, and compares each tier with what he wears
 * before Wardrobe.Dress chooses. The second half gives a companion chips and food and measures
 * WholeTeam.Grow. Both halves write to one log, which is saved at the end.
 */
using Qelmarch.Game.Account;
using Qelmarch.Game.Tests.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Game.Tests;

public sealed class TrialTests : AccountFixture
{
    [Fact]
    public void Dress_and_grow()
    {
        var log = new System.Text.StringBuilder();
        Account.ImproveLevel(CNetSys.MainHero, 100);
        HeroOneCS hero = Account.GetHero(CNetSys.MainHero)!;
        // Keeps equipment up to quality 5 that fits the main hero, without Duskfangs, jades and
        // keepsakes.
        ResEquipData[] all = [.. TableResMgr.All<ResEquipData>().Where(one => CNetSys.GetItemData(one.data.id) is { type: ItemType.E_Equip, quality: <= 5 } item
            && item.Fits(hero.id) && item.sub_type is not (ItemType.E_Duskfang or ItemType.E_Jade) && Keepsakes.Find(one.data.id) == null)];
        foreach (int quality in (int[])[2, 3, 4, 5])
        {
            // The tiers must rise by level, because each is measured against what the hero kept
            // from those before it.
            var tiers = all.Where(one => CNetSys.GetItemData(one.data.id)!.quality == quality)
                .GroupBy(one => one.data.need_level).OrderBy(g => g.Key).ToArray();
            log.Append($"q{quality}: ");
            foreach (var tier in tiers)
            {
                // Remembers what was worn before dressing, so that the log can count the newly
                // worn pieces.
                HashSet<int> worn = [.. CNetSys.Getarmlist(hero).Select(p => p.guid)];
                foreach (var piece in tier.DistinctBy(one => CNetSys.GetItemData(one.data.id)!.slots)) Account.AddItemOne(piece.data.id, 1);
                string change = "";
                // Asks how far the worn pieces would have to be enhanced to match the new tier,
                // which is taken without enhancement.
                foreach (uint blows in (uint[])[0, 5, 10, 15, 20])
                {
                    // Works on copies, so the trial levels don't touch the pieces that the hero
                    // really wears.
                    List<ItemOneCs> old = [.. CNetSys.Getarmlist(hero).Select(p => new ItemOneCs { itemId = p.itemId, enhance_lv = blows })];
                    List<ItemOneCs> next = [.. tier.DistinctBy(one => CNetSys.GetItemData(one.data.id)!.slots)
                        .Select(p => new ItemOneCs { itemId = p.data.id })];
                    // Nothing is worn at the first tier of a quality, so there is nothing to
                    // compare with.
                    if (old.Count == 0) break;
                    HeroAttrSheet a = HeroAttrSheet.Compute(hero, old), b = HeroAttrSheet.Compute(hero, next);
                    // Attack and life of the new tier in percent of the old: 100 means equal, and
                    // 12000 against 10000 gives 120.
                    change += $"{(b.magAttack + b.attack) * 100 / (a.magAttack + a.attack)},{b.hp * 100L / a.hp};";
                }
                // The notice must come before Dress, so that the bag's lists hold the pieces just
                // added.
                NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);
                Wardrobe.Dress(hero);
                log.Append(change);
                log.Append($"{tier.Key}:{CNetSys.Getarmlist(hero)
                    .Count(p => !worn.Contains(p.guid))}/{tier.DistinctBy(one => CNetSys.GetItemData(one.data.id)!.slots).Count()} ");
            }
            // Strips the hero and empties the bag of equipment, so that the next quality starts
            // from nothing. The loops run over copies because their bodies change the lists.
            foreach (ItemOneCs piece in CNetSys.Getarmlist(hero).ToArray()) Account.TakeOffEquip(hero.id, piece);
            foreach (ItemOneCs piece in Account.bagCS.array.ToArray())
                if (CNetSys.GetItemData(piece.itemId)!.type == ItemType.E_Equip) Account.bagCS.array.Remove(piece);
            log.AppendLine();
        }
        Account.AddHeros(20001, 1);
        HeroOneCS friend = Account.GetHero(20001)!;
        Account.ChangeHeroStation(20001, 4, true);
        Account.AddItemOne(CNetSys.GetItemData(20001)!.data.chip_id, 100);
        foreach (ResGoodsMedicineData meal in HeroGrowSys.Food.Value) Account.AddItemOne(meal.data.id, 50);
        // The time covers both questions to IsWorthIt as well as Grow itself.
        var t = System.Diagnostics.Stopwatch.StartNew();
        (uint level, uint star) = (friend.level, friend.star);
        bool worth = WholeTeam.IsWorthIt;
        WholeTeam.Grow();
        log.AppendLine($"grow: worth {worth}, level {level}->{friend.level}, star {star}->{friend.star}, "
            + $"then {WholeTeam.IsWorthIt}, {t.ElapsedMilliseconds}ms");
        // The folder must exist already: WriteAllText creates the file but not its folder.
        System.IO.File.WriteAllText("/tmp/w/m-heroes-scripts/trial.log", log.ToString());
    }
}
