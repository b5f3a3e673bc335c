/*
 * Carries out the buttons of the chosen item: AddFunction ties Compound, BreakUp, Sell and Use to
 * them, and ActionsOf says which are shown. Each handler tests the shared field chosen again and
 * keeps it in a local, item, which its callbacks hold on to. So a redraw that changes chosen while
 * a question is open doesn't change what is sold or combined. Account does the work itself.
 */
namespace Qelmarch.Game;

// What the player can do with the chosen item. Steps that can't be undone ask first.
public sealed partial class BagSys
{
    void Compound()
    {
        // Bind pads the page with empty cells, so chosen may be an item without a record as well
        // as null; the pattern turns both away.
        if (chosen is not { HasNoRecord: false } item) return;
        if (item.SubType == ItemType.E_Map) Ask(PriceValues.MapsForNextMap, () => Account.CompoundMap(item.TableId));
        else if (item.SubType is ItemType.E_DuskfangChip or ItemType.E_Jadechip)
            Ask(item.SubType == ItemType.E_Jadechip ? PriceValues.ChipsForJade : PriceValues.ChipsForPiece, () => Account.CompoundEquip(item.TableId));

        void Ask(uint price, Action then)
        {
            string name = GameUtil.ColorText(item.DisplayName, item.Quality);
            ConfirmWinSys.Ask(GameUtil.GetText(ItemTexts.AskToCombine, GameUtil.GetControlValInt(price), name), then);
        }
    }

    void BreakUp()
    {
        // ItemData must be there because the question reads chip_id from it. The two kinds are
        // those for which ActionsOf sets BreakUp.
        if (chosen is not { ItemData: { } row, SubType: ItemType.E_Duskfang or ItemType.E_Jade } item) return;
        string chips = GameUtil.GetText(Words.Portions, CNetSys.ChipsOfAPiece, GameUtil.GetItemName(row.data.chip_id));
        string question = GameUtil.GetText(ItemTexts.AskToBreakUp, GameUtil.GetItemNameText(item), chips);
        ConfirmWinSys.Ask(question, () => Account.ComposeEquip(item));
    }

    void Sell()
    {
        if (chosen is not { HasNoRecord: false } item) return;
        // A single item needs no choice of number. For a stack, the chosen number comes back
        // through AskToSell, so both ways end in the same question.
        if (item.Num < 2) AskToSell(1);
        else BatchUseSys.Open(BatchUseKind.sell, 1, (int)Math.Min(item.Num, BatchUseSys.MostAtOnce), item, AskToSell, Worth);

        void AskToSell(int count)
        {
            string what = GameUtil.ColorText($"{item.DisplayName}*{count}", item.Quality);
            ConfirmWinSys.Ask(GameUtil.GetText(ItemTexts.AskToSell, what, Worth(count)), () => Account.SellItem(item.Guid, (uint)count));
        }

        string Worth(int count) => GameUtil.GetText(Words.SoMuchGold, ItemPrices.Worth(item.ItemRecord!, (uint)count));
    }

    void Use()
    {
        // The event E_Guide_3003 calls this without a button, so ActionsOf is asked again here.
        if (chosen is not { HasNoRecord: false } item || !ActionsOf(item).Use) return;
        if (item.Type == ItemType.E_Equip || item.TableId == CNetSys.XiuLianEgg) RapidUseSys.Open(item, showActions: true, showHeroList: true);
        else if (item.SubType == ItemType.E_Map) FollowMap(item);
        else if (item.SubType == ItemType.E_Box) OpenBox(item);
        else if (TableResMgr.GetRecordById<ResGoodsMedicineData>(item.TableId) is { } medicine)
        {
            if (medicine.medi_type == EMedicineType.Perpetual) RapidUseSys.Open(item, showActions: true, showHeroList: true);
            else Account.UseMedicine(medicine, 1);
        }
    }

    /// <summary>Leads to the treasure, and uses up the map once the role has arrived.</summary>
    void FollowMap(BagItem item)
    {
        string question = GameUtil.GetText(ItemTexts.AskToFollowMap, GameUtil.GetItemName(item.TableId), GuardsOf(item.TableId));
        ConfirmWinSys.Ask(question, () => MapSceneSys.Instance.AskToLeave(() =>
        {
            // Time passes between question and departure, so the map is counted again. The last
            // digit of its id picks the place: an id ending in 3 gives 3. The map is taken after
            // ChangeTreasuremap has returned true, so a refusal doesn't use it up.
            if (Account.GetItemCount(item.TableId) == 0 || !MapSceneSys.Instance.ChangeTreasuremap((int)(item.TableId % 10))) return;
            Account.ReduceItemOne(item.TableId, 1);
            Close();
        }));
    }

    /// <summary>Level of the monsters where a treasure map leads, red when it is above the player's.</summary>
    static string GuardsOf(uint map)
    {
        uint level = MapSceneSys.GetTreasureLevel((int)(map % 10));
        return GameUtil.ColorText(GameUtil.GetText(Words.Level, level), level > AccountMag.Level ? ETextColor.Normal_Red : ETextColor.Normal_Green);
    }

    static void OpenBox(BagItem item)
    {
        if (!CNetSys.MayOpen(item.TableId)) return;
        if (BoxContents.HasChoice(item.TableId)) Account.UseBox(item.TableId, 1);
        else BatchUseSys.AskToUse(item, Math.Min(item.Num, BatchUseSys.MostAtOnce), count => Account.UseBox(item.TableId, (uint)count));
    }

    /// <summary>Lets the player choose what a box gives.</summary>
    static void OfferChoice(uint boxId)
    {
        // Reached through the event E_BoxHasChoice, which SysInit registers, and not from OpenBox
        // directly.
        if (boxId == CNetSys.JadeBox) CGameRoot.OverlapState(SystemEnum.ChooseReward);
        else SelItemSys.Open(BoxContents.ChoicesIn(boxId).Select(static id => new RewardEntry(id, 1)), choice => Account.ChooseFromBox(boxId, choice.id));
    }
}
