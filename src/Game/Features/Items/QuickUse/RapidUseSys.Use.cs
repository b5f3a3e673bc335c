/*
 * Carries out the lock, enhance and use buttons of the item window. Use runs the caller's callback
 * for equipment if there is one; otherwise it needs a chosen hero, who wears the equipment or
 * takes the medicine or eggs.
 */
namespace Qelmarch.Game;

// The buttons of the window.
public sealed partial class RapidUseSys
{
    void SwitchLock()
    {
        if (item.EquipRecord == null) return;
        if (item.IsLocked) Account.UnLockEquip(item.Guid);
        else Account.LockEquip(item.Guid);
        Close();
    }

    void Enhance()
    {
        Close();
        // The item is still set after Close, as SysLeave clears only callback and patient.
        EquipEnhanceSys.Open(item, 0);
    }

    void Use()
    {
        // Copies the callback before Close, because SysLeave sets the field to null.
        if (item.Type == ItemType.E_Equip && callback is { } then)
        {
            Close();
            then();
        }
        else if (hero is { Record: { } record })
        {
            if (item.Type == ItemType.E_Equip) Wear(record);
            else if (item.Type == ItemType.E_Consume) TakeMedicine(record);
        }
    }

    void Wear(HeroOneCS wearer)
    {
        if (!Account.PutOnEquip(wearer.id, item.ItemRecord!))
        {
            // The window stays open after a refusal, so another hero can be chosen.
            AudioManager.Instance.PlaySound(Sounds.Refused);
            return;
        }
        MessageTipSys.ShowMessage(NoticeTexts.PutOn, GameUtil.GetItemName(wearer.id), GameUtil.GetItemName(item.TableId));
        Close();
    }

    /// <summary>Gives a hero medicines or eggs, after asking how many.</summary>
    void TakeMedicine(HeroOneCS patient)
    {
        if (TableResMgr.GetRecordById<ResGoodsMedicineData>(item.TableId) is { } medicine)
        {
            uint owned = BagSys.Instance.GetItemCount(item.TableId);
            // Owning 350 offers at most 200; owning 1 uses it without asking.
            AskCount(Math.Min(owned, BatchUseSys.MostAtOnce), count => Account.UseMedicine(medicine, (uint)count, patient.id));
        }
        else if (item.TableId == CNetSys.XiuLianEgg)
        {
            uint eggs = Account.CountEggsOrTell(patient.id);
            if (eggs > 0) AskCount(eggs, count => Account.UseXiuLianEgg(patient.id, count));
        }
    }

    /// <summary>
    /// This window closes only after the number is used; cancelling the question leaves it open.
    /// </summary>
    void AskCount(uint most, Action<int> use) => BatchUseSys.AskToUse(item, most, count =>
    {
        use(count);
        Close();
    });
}
