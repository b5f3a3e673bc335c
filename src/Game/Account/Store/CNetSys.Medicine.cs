namespace Qelmarch.Game.Account;

// The effects that last for a while.
public sealed partial class CNetSys
{
    public void CleanAccountMedicine(MedicineOneCS medicine)
    {
        int at = accountCS.medicine_lst.FindIndex(m => m.id == medicine.id);
        if (at < 0) return;
        accountCS.medicine_lst.RemoveAt(at);
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>Each medicine stands once in a hero's list, with how many he took.</summary>
    void InitMedicineCount()
    {
        foreach (HeroOneCS hero in heroDataCS.heros)
            hero.medicine_lst = [.. hero.medicine_lst.GroupBy(one => one.itemId).Select(same => new AttrMedicineCs { itemId = same.Key, num = (uint)same.Sum(one => one.num) })];
    }
}
