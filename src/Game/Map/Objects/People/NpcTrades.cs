namespace Qelmarch.Game;

/// <summary>What somebody does for the player once he has said his piece.</summary>
static class NpcTrades
{
    const uint ShopLevel = 5;

    public static void Open(TabNPCData person)
    {
        switch (person.npc_type)
        {
            case NPCType.E_ShopOneNpc or NPCType.E_ShopTwoNpc when CNetSys.Instance.accountCS.level < ShopLevel:
                MessageTipSys.ShowMessage(Because.BelowFive);
                break;
        }
    }
}
