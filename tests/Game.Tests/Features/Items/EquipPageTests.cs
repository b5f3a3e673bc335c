/*
 * Tests that a double click on a button that rolls new attributes pays once. It dresses the main
 * hero with a piece, opens the equipment page at the right tab and clicks the real button.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed class EquipPageTests : AccountFixture
{
    const uint JadeWater = 90037;

    [Theory]
    [InlineData(40058, ETabType.Equip_Tunshi, "TunshiChangeBtn_Button", CNetSys.Mouthwash)]
    [InlineData(40058, ETabType.Equip_Xilian, "XiLianChangeBtn_Button", CNetSys.Soap)]
    [InlineData(510003, ETabType.Jed_Wash, "JadeRollBtn", JadeWater)]
    public void Double_click_rolls_new_attributes_once(uint item, ETabType tab, string button, uint material)
    {
        Account.ImproveLevel(CNetSys.MainHero, 80);
        Game.Begin();
        Game.Run(1);
        ItemOneCs piece = Add(item);
        Account.PutOnEquip(CNetSys.MainHero, piece);
        Account.GetEquipOneCs(piece.guid)!.eatLevel = 1;
        Pay(1_000_000, [new(material, 9)]);
        // The jade wash lies below the jade tab, so that tab is opened first and the notice then
        // picks the page within it.
        EquipSys.OpenSys(tab == ETabType.Jed_Wash ? ETabType.Equip_Jade : tab);
        Notify.Event.Fire(GameMsgID.E_GroupTab, new GameNotify { intContent = (int)tab });
        Game.Run(1);
        DoubleClick(UIManager.Instance.uiRoot.FindByName(button)!);
        // Nine pieces of material less one roll; a second roll would leave seven.
        Assert.Equal(8u, Have(material));
    }
}
