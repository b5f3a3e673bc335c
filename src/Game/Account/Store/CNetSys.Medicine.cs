namespace Qelmarch.Game;

// Medicines. They change one hero for good, or all heroes for a time; of each type only one works at once.
public sealed partial class CNetSys
{
    /// <summary>Seconds of weakness for each death of the day.</summary>
    public const uint WeakAddTime = 30;
    /// <summary>Most seconds of weakness.</summary>
    public const uint WeakMaxTime = 600;
    /// <summary>Weakness after a death.</summary>
    [Ref(typeof(ResItemInfo))] public const uint WeakDebuffId = 180028;
    /// <summary>Soup that ends the weakness.</summary>
    [Ref(typeof(ResItemInfo))] public const uint UnWeakDebuffId = 180027;
    /// <summary>Medicine that lets the role walk faster.</summary>
    [Ref(typeof(ResItemInfo))] public const uint SpeedBuffId = 180029;

    public List<MedicineOneCS> GetAccountMedicine() => accountCS.medicine_lst;

    /// <summary>Uses medicines. True when that was done; false also when the player is asked first.</summary>
    public bool UseMedicine(ResGoodsMedicineData? medicine, uint count, uint heroId = 0)
    {
        if (medicine == null) return false;
        if (count == 0 || AmountOf(medicine.data.id) < count) return Refuse(MissingTexts.Item);
        if (IsNeedlessCure(medicine)) return Refuse(RefusalTexts.LegsAreWell);
        if (medicine.item.sub_type == ItemType.E_Medicine) AudioManager.Instance.PlaySound(Sounds.Medicine);
        if (medicine.item.sub_type == ItemType.E_Cooking) AudioManager.Instance.PlaySound(Sounds.Food);

        if (medicine.medi_type == EMedicineType.Perpetual) return GiveMedicines(medicine, count, heroId);
        if (TryGetMedicineWithSameType(medicine) is not { } old || old.id == medicine.data.id) return StartMedicine(medicine, count);

        string question = medicine.data.id == UnWeakDebuffId
            ? GameUtil.GetText(Questions.CureWeakness)
            : GameUtil.GetText(Questions.ReplaceMedicine, GameUtil.GetItemName(old.id));
        Notify.Event.Fire(GameMsgID.E_Question, new Question(question, GameUtil.GetText(Words.Use), () => StartMedicine(medicine, count)));
        return false;
    }

    /// <summary>Seconds of weakness that a death brings.</summary>
    /// <param name="deaths">Deaths of the day, with this one.</param>
    public static uint WeaknessAfter(int deaths) => (uint)Math.Min(deaths * (long)WeakAddTime, WeakMaxTime);

    /// <summary>Starts or prolongs the weakness after a death. Later deaths of the day weaken longer.</summary>
    public void UseWeakMedicine()
    {
        uint seconds = WeaknessAfter(accountCS.dead_count);
        if (accountCS.medicine_lst.Find(effect => effect.id == WeakDebuffId) is not { } weakness) AddAccountMedicineNew(WeakDebuffId, seconds);
        else
        {
            weakness.spawn_interval = Math.Min(weakness.spawn_interval + seconds, WeakMaxTime);
            LocalSave(SaveRequestId.E_AccountDataCS);
        }
    }

    /// <summary>Number of deaths that the rest of the weakness stands for. The latest ones took longest.</summary>
    public int GetWeakStacks()
    {
        float left = GameTimeGlobal.Instance.GetMedicineLeftTime(WeakDebuffId);
        int stacks = 0;
        for (; left > 0 && stacks < accountCS.dead_count; stacks++) left -= (accountCS.dead_count - stacks) * WeakAddTime;
        return stacks;
    }

    /// <summary>Starts a medicine in place of another one of its type, or prolongs it when it works already.</summary>
    public void AddAccountMedicine(ResGoodsMedicineData medicine, uint count = 1)
    {
        uint seconds = 0u.Plus((ulong)medicine.data.last_time * count);
        MedicineOneCS? effect = TryGetMedicineWithSameType(medicine);
        if (effect == null) AddAccountMedicineNew(medicine.data.id, seconds);
        else if (effect.id == medicine.data.id) effect.spawn_interval = effect.spawn_interval.Plus(seconds);
        else
        {
            GameTimeGlobal.Instance.RemoveMedicineRefresh(effect.id);
            effect.id = medicine.data.id;
            effect.last_die_time = Now;
            effect.spawn_interval = seconds;
            GameTimeGlobal.Instance.AddMedicineRefresh(effect, notify: true);
        }
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>Starts a medicine, though another one of its type may work.</summary>
    public void AddAccountMedicineNew(uint id, uint seconds)
    {
        var effect = new MedicineOneCS { id = id, last_die_time = Now, spawn_interval = seconds };
        accountCS.medicine_lst.Add(effect);
        LocalSave(SaveRequestId.E_AccountDataCS);
        GameTimeGlobal.Instance.AddMedicineRefresh(effect, notify: true);
    }

    /// <summary>Medicine of the same type that works now; null when there is none.</summary>
    public MedicineOneCS? TryGetMedicineWithSameType(ResGoodsMedicineData medicine) =>
        accountCS.medicine_lst.Find(effect => TableResMgr.GetRecordById<ResGoodsMedicineData>(effect.id)?.data.type == medicine.data.type);

    /// <summary>Ends a medicine. Scripts may have started it several times.</summary>
    public void CleanAccountMedicine(MedicineOneCS medicine)
    {
        accountCS.medicine_lst.RemoveAll(effect => effect.id == medicine.id);
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>True for the medicine against weakness while there is no weakness.</summary>
    bool IsNeedlessCure(ResGoodsMedicineData medicine) =>
        medicine.data.id == UnWeakDebuffId && TryGetMedicineWithSameType(medicine)?.id != WeakDebuffId;

    /// <summary>Uses medicines up, whose effect starts now.</summary>
    bool StartMedicine(ResGoodsMedicineData medicine, uint count)
    {
        // The weakness may have ended, and the bag may have changed, while the player was asked.
        if (IsNeedlessCure(medicine)) return Refuse(RefusalTexts.LegsAreWell);
        if (!ReduceItemOne(medicine.data.id, count)) return Refuse(MissingTexts.Item);
        AddAccountMedicine(medicine, count);
        ShowMedicineUsedTip(medicine, count);
        return true;
    }

    /// <summary>Gives a hero medicines that work for good, as many as the hero can take. False when it was none.</summary>
    bool GiveMedicines(ResGoodsMedicineData medicine, uint count, uint heroId)
    {
        if (GetHero(heroId) is not { } hero) return false;
        uint level = hero.level;
        uint taken = 0;
        while (taken < count && GiveMedicine(medicine, hero)) taken++;
        if (taken == 0) return false;
        ReduceItemOne(medicine.data.id, taken);
        ShowMedicineUsedTip(medicine, taken);
        if (hero.level > level) Tips.Send(NoticeTexts.HeroRose, GameUtil.GetItemName(heroId), hero.level);
        SaveHeroes(hero);
        return true;
    }

    /// <summary>Gives a hero one medicine. When the hero can't take it, tells the player and changes nothing.</summary>
    bool GiveMedicine(ResGoodsMedicineData medicine, HeroOneCS hero)
    {
        bool feeds = medicine.attr_list.Exists(MedicineRules.IsExperience);
        bool strengthens = medicine.attr_list.Exists(attr => !MedicineRules.IsExperience(attr));
        if (feeds && hero.is_player) return Refuse(RefusalTexts.OnlyCompanionsAreFed);
        if (feeds && hero.level >= Math.Min(accountCS.level, RemoteSetControl.VersionLevelLimit))
            return Refuse(RefusalTexts.YourLevelReached, GameUtil.GetItemName(hero.id));
        if (strengthens && MedicineRules.RoomFor(hero, medicine.data.id) == 0) return Refuse(RefusalTexts.MedicineLimitReached);

        foreach (MedicineAttr attr in medicine.attr_list.Where(MedicineRules.IsExperience)) ImproveHeroExp(hero.id, attr.value);
        if (!strengthens) return true;
        if (hero.medicine_lst.Find(effect => effect.itemId == medicine.data.id) is { } taken) taken.num++;
        else hero.medicine_lst.Add(new() { itemId = medicine.data.id, num = 1 });
        return true;
    }

    static void ShowMedicineUsedTip(ResGoodsMedicineData medicine, uint count)
    {
        if (medicine.data.id == UnWeakDebuffId) Tips.Send(NoticeTexts.SoupHelped);
        else Tips.Send(NoticeTexts.Used, GameUtil.GetItemName(medicine.data.id) + (count > 1 ? $"x{count}" : ""));
    }

    /// <summary>Joins the entries of each medicine in the heroes' lists, which older accounts have several times.</summary>
    void InitMedicineCount()
    {
        foreach (HeroOneCS hero in heroDataCS.heros)
            hero.medicine_lst =
            [
                .. hero.medicine_lst.GroupBy(effect => effect.itemId)
                    .Select(same => new AttrMedicineCs { itemId = same.Key, num = (uint)same.Sum(effect => effect.num) }),
            ];
    }
}
