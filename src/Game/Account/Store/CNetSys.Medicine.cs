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
}
