namespace Qelmarch.Game;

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
        EquipEnhanceSys.Open(item, 0);
    }

    void Use()
    {
        if (item.Type == ItemType.E_Equip && callback is { } chosen)
        {
            Close();
            chosen();
        }
        else if (hero is { Record: { } record })
        {
            if (item.Type == ItemType.E_Equip) Wear(record);
            else if (item.Type == ItemType.E_Consume) Take(record);
        }
    }

    void Wear(HeroOneCS wearer)
    {
        if (!Account.PutOnEquip(wearer.id, item.ItemRecord))
        {
            AudioManager.Instance.PlaySound(Sounds.Refused);
            return;
        }
        MessageTipSys.ShowMessage(News.PutOn, GameUtil.GetItemName(wearer.id), GameUtil.GetItemName(item.TableId));
        Close();
    }

    void Take(HeroOneCS patient)
    {
        if (TableResMgr.GetRecordById<ResGoodsMedicineData>(item.TableId) is { } medicine)
        {
            uint most = BagSys.Instance.GetItemCount(item.TableId);
            if (!CNetSys.IsMeal(item.TableId)) AskCount(most, Swallow);
            else if (!Account.CanBeFed(patient.id, item.TableId)) Swallow(1);   // says why not
            else AskCount(MealsFor(patient, medicine, most), Swallow, count => Fed(patient, medicine, count));
        }
        else if (item.TableId == CNetSys.XiuLianEgg && Account.CountEggsOrTell(patient.id) is > 0 and var eggs)
            AskCount(eggs, count => Account.UseXiuLianEgg(patient.id, count));

        void Swallow(int count) => Account.UseMedicine(medicine, (uint)count, patient.id);
    }

    /// <summary>More than he can grow on isn't offered.</summary>
    static uint MealsFor(HeroOneCS eater, ResGoodsMedicineData meal, uint have)
    {
        uint count = 1;
        while (count < Math.Min(have, BatchUseSys.MostAtOnce) && Account.LevelAfter(eater, meal, (int)count) < AccountMag.Level) count++;
        return count;
    }

    static string Fed(HeroOneCS eater, ResGoodsMedicineData meal, int count)
    {
        uint level = Account.LevelAfter(eater, meal, count);
        return $"{GameUtil.GetItemName(eater.id)}{(level > eater.level ? $"升到{level}级" : "还差一点升级")}";
    }

    void AskCount(uint most, Action<int> use, Func<int, string>? worth = null) => BatchUseSys.AskToUse(item, Math.Min(most, BatchUseSys.MostAtOnce), count =>
    {
        use(count);
        Close();
    }, worth);
}
