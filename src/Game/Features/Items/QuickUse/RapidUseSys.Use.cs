namespace Qelmarch.Game;

public sealed partial class RapidUseSys
{
    const uint Egg = 180030, EggWorth = 42001, MostGongExp = 42002;
    const uint MostAtOnce = 200;

    void SwitchLock()
    {
        if (item.EquipRecord == null) return;
        if (item.IsLocked) CNetSys.Instance.UnLockEquip(item.Guid);
        else CNetSys.Instance.LockEquip(item.Guid);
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
        if (!CNetSys.Instance.PutOnEquip(wearer.id, item.ItemRecord))
        {
            AudioManager.Instance.PlaySound(Sounds.Refused);
            return;
        }
        MessageTipSys.ShowMessage(News.PutOn, GameUtil.GetItemName(wearer.id), GameUtil.GetItemName(item.TableId));
        Close();
    }

    void Take(HeroOneCS patient)
    {
        uint held = BagSys.Instance.GetItemCount(item.TableId);
        if (TableResMgr.GetRecordById<ResGoodsMedicineData>(item.TableId) is { } medicine)
            AskCount(held, count => CNetSys.Instance.UseMedicine(medicine, count, patient.id));
        else if (item.TableId == Egg)
        {
            int room = GameUtil.GetControlValInt(MostGongExp) - patient.gong_exp, worth = GameUtil.GetControlValInt(EggWorth);
            if (room < worth || worth <= 0) MessageTipSys.ShowMessage(ItemTexts.PoolIsTooFull);
            else AskCount(Math.Min(held, (uint)(room / worth)), count => CNetSys.Instance.UseXiuLianEgg(patient.id, (int)count));
        }
    }

    /// <summary>A single one is used without a word.</summary>
    void AskCount(uint most, Action<uint> use)
    {
        if (most < 2) Then(1);
        else BatchUseSys.Open(BatchUseKind.use, 1, (int)Math.Min(most, MostAtOnce), item, count => Then((uint)count));

        void Then(uint count)
        {
            use(count);
            Close();
        }
    }
}
