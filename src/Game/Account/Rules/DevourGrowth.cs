namespace Qelmarch.Game;

/// <summary>How equipment grows by eating other pieces.</summary>
static class DevourGrowth
{
    /// <summary>Experience from this level to the next; 0 at the last one.</summary>
    public static uint ExpNeeded(uint level) => TableResMgr.GetRecordById<TabEquipDevourExpData>(level + 1)?.tab_data.exp ?? 0;

    public static bool IsFull(EquipOneCs equip) => GameUtil.FindDevour(equip.eatID)?.tab_data.next_id == 0 || ExpNeeded(equip.eatLevel) == 0;

    /// <summary>Adds experience, and returns the number of levels that it reaches. At the top, experience beyond a full bar is lost.</summary>
    public static int AddExp(EquipOneCs equip, ulong exp)
    {
        int levels = 0;
        exp += equip.eatExp;
        for (uint need = ExpNeeded(equip.eatLevel); exp >= need; need = ExpNeeded(equip.eatLevel))
        {
            // level 1 is the trait's own row, later levels have rows of their own
            uint next = equip.eatLevel == 0 ? equip.eatID : GameUtil.FindDevour(equip.eatID)!.tab_data.next_id;
            if (need == 0 || next == 0)
            {
                exp = need;
                break;
            }
            equip.eatID = next;
            equip.eatLevel++;
            exp -= need;
            levels++;
        }
        equip.eatExp = (uint)exp;
        return levels;
    }
}
