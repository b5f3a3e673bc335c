namespace Qelmarch.Game.Account;

// Medicines change a hero for good, or everybody for a while. Of each family only one works at a time.
public sealed partial class CNetSys
{
    /// <summary>Seconds of weak knees for each death of the day, and at most.</summary>
    public const uint WeakAddTime = 30, WeakMaxTime = 600;
    /// <summary>Weak legs after a death, the soup against them, and quick feet.</summary>
    public const uint WeakDebuffId = 180028, UnWeakDebuffId = 180027, SpeedBuffId = 180029;

    public List<MedicineOneCS> GetAccountMedicine() => accountCS.medicine_lst;

    /// <summary>True when something was taken. A question to the player isn't an answer yet.</summary>
    public bool UseMedicine(ResGoodsMedicineData? medicine, uint count, uint heroId = 0)
    {
        if (medicine == null) return false;
        if (count == 0 || Holding(medicine.data.id) < count) return Refuse(ShortOf.Item);
        if (medicine.data.id == UnWeakDebuffId && TryGetMedicineWithSameType(medicine)?.id != WeakDebuffId) return Refuse("腿不软，汤先留着。");
        if (medicine.item.sub_type == ItemType.E_Medicine) AudioManager.Instance.PlaySound(Sounds.Medicine);
        if (medicine.item.sub_type == ItemType.E_Cooking) AudioManager.Instance.PlaySound(Sounds.Food);

        if (medicine.medi_type == EMedicineType.Perpetual) return TreatHero(medicine, count, heroId);
        if (TryGetMedicineWithSameType(medicine) is not { } old || old.id == medicine.data.id) return TakeBuff(medicine, count);

        string question = medicine.data.id == UnWeakDebuffId
            ? GameUtil.GetText(Questions.CureWeakness)
            : GameUtil.GetText(Questions.ReplaceMedicine, GameUtil.GetItemName(old.id));
        ConfirmWinSys.Ask(question, () => TakeBuff(medicine, count), yes: GameUtil.GetText(Words.Use));
        return false;
    }

    /// <summary>As many as the hero needs to reach the player's level, and no more; but one, however much is in it.</summary>
    public bool UseMoreExpMed(ResGoodsMedicineData? medicine, uint heroId)
    {
        if (medicine == null) return false;
        uint count = GetItemCount(medicine.data.id);
        return count > 0 ? BatchUseExpMed(heroId, medicine, count) : Refuse(ShortOf.Item);
    }

    public bool BatchUseExpMed(uint heroId, ResGoodsMedicineData medicine, uint most)
    {
        if (GetHero(heroId) is not { is_player: false } hero) return false;
        (uint value, uint missing) = (WorthOf(medicine), Hunger(hero));
        uint count = value > 0 && missing > 0 ? Math.Min(Math.Min(most, GetItemCount(medicine.data.id)), Math.Max(1, missing / value)) : 0;
        if (count == 0) return Refuse(Because.YourLevelReached, GameUtil.GetItemName(heroId));
        AudioManager.Instance.PlaySound(Sounds.Food);
        uint level = hero.level;
        ImproveHeroExp(heroId, value * count);
        if (hero.level > level) MessageTipSys.ShowMessage(News.HeroRose, GameUtil.GetItemName(heroId), hero.level);
        return ReduceItemOne(medicine.data.id, count);
    }

    /// <summary>There is such a meal, and he needs at least half of what is in it: richer ones he only gets when somebody chooses them for him.</summary>
    public bool IsFitFor(HeroOneCS hero, ResGoodsMedicineData meal) =>
        GetItemCount(meal.data.id) > 0 && Hunger(hero) is > 0 and var missing && missing >= WorthOf(meal) / 2;

    static uint WorthOf(ResGoodsMedicineData meal) => meal.attr_list.LastOrDefault(IsExperience)?.value ?? 0;

    /// <summary>What he can still learn by eating: nobody outgrows the player that way, and one's own hero learns by living.</summary>
    uint Hunger(HeroOneCS hero) => hero.is_player || hero.level >= Math.Min(accountCS.level, RemoteSetControl.VersionLevelLimit) ? 0
        : GameUtil.SumLevelExp(hero.level, accountCS.level, hero.exp, player: false);

    /// <summary>Each death of the day makes the legs weaker for longer.</summary>
    public void UseWeakMedicine()
    {
        uint seconds = (uint)Math.Min(accountCS.dead_count * (long)WeakAddTime, WeakMaxTime);
        if (accountCS.medicine_lst.Find(one => one.id == WeakDebuffId) is not { } weakness) AddAccountMedicineNew(WeakDebuffId, seconds);
        else
        {
            weakness.spawn_interval = Math.Min(weakness.spawn_interval + seconds, WeakMaxTime);
            LocalSave(SaveRequestId.E_AccountDataCS);
        }
    }

    /// <summary>How weak the legs are: the time that is left, counted in deaths. The latest took longest.</summary>
    public int GetWeakStacks()
    {
        float left = GameTimeGlobal.Instance.GetMedicineLeftTime(WeakDebuffId);
        int stacks = 0;
        for (; left > 0 && stacks < accountCS.dead_count; stacks++) left -= (accountCS.dead_count - stacks) * WeakAddTime;
        return stacks;
    }

    /// <summary>Replaces one of the same family, and lengthens what already works.</summary>
    public void AddAccountMedicine(ResGoodsMedicineData medicine, uint count = 1)
    {
        uint seconds = 0u.Plus((ulong)medicine.data.last_time * count);
        MedicineOneCS? one = TryGetMedicineWithSameType(medicine);
        if (one == null) AddAccountMedicineNew(medicine.data.id, seconds);
        else if (one.id == medicine.data.id) one.spawn_interval = one.spawn_interval.Plus(seconds);
        else
        {
            uint old = one.id;
            GameTimeGlobal.Instance.RemoveMedicineRefresh(old);
            (one.id, one.last_die_time, one.spawn_interval) = (medicine.data.id, Now, seconds);
            GameTimeGlobal.Instance.AddMedicineRefresh(one, notify: true);
        }
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    public void AddAccountMedicineNew(uint id, uint seconds)
    {
        var one = new MedicineOneCS { id = id, last_die_time = Now, spawn_interval = seconds };
        accountCS.medicine_lst.Add(one);
        LocalSave(SaveRequestId.E_AccountDataCS);
        GameTimeGlobal.Instance.AddMedicineRefresh(one, notify: true);
    }

    public MedicineOneCS? TryGetMedicineWithSameType(ResGoodsMedicineData medicine) =>
        accountCS.medicine_lst.Find(one => TableResMgr.GetRecordById<ResGoodsMedicineData>(one.id)?.data.type == medicine.data.type);

    public void CleanAccountMedicine(MedicineOneCS medicine)
    {
        int at = accountCS.medicine_lst.FindIndex(one => one.id == medicine.id);
        if (at < 0) return;
        accountCS.medicine_lst.RemoveAt(at);
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    bool TakeBuff(ResGoodsMedicineData medicine, uint count)
    {
        // The bag may have changed while the player was asked.
        if (!ReduceItemOne(medicine.data.id, count)) return Refuse(ShortOf.Item);
        AddAccountMedicine(medicine, count);
        ShowMedicineUsedTip(medicine, count);
        return true;
    }

    bool TreatHero(ResGoodsMedicineData medicine, uint count, uint heroId)
    {
        if (GetHero(heroId) is not { } hero) return false;
        (uint level, uint taken) = (hero.level, 0);
        while (taken < count && Treat(medicine, hero)) taken++;
        if (taken == 0) return false;
        ReduceItemOne(medicine.data.id, taken);
        ShowMedicineUsedTip(medicine, taken);
        if (hero.level > level) MessageTipSys.ShowMessage(News.HeroRose, GameUtil.GetItemName(heroId), hero.level);
        HeroChanged(hero);
        return true;
    }

    /// <summary>One spoonful. What the hero can't take is refused before anything happens.</summary>
    bool Treat(ResGoodsMedicineData medicine, HeroOneCS hero)
    {
        bool feeds = medicine.attr_list.Exists(IsExperience), strengthens = medicine.attr_list.Exists(attr => !IsExperience(attr));
        if (feeds && hero.is_player) return Refuse(Because.OnlyCompanionsAreFed);
        if (feeds && hero.level >= Math.Min(accountCS.level, RemoteSetControl.VersionLevelLimit))
            return Refuse(Because.YourLevelReached, GameUtil.GetItemName(hero.id));
        if (strengthens && MainPlayerSys.IsMedicineFull(hero.id, medicine.data.id)) return Refuse(Because.MedicineLimitReached);

        foreach (MedicineAttr attr in medicine.attr_list.Where(IsExperience)) ImproveHeroExp(hero.id, attr.value);
        if (!strengthens) return true;
        if (hero.medicine_lst.Find(one => one.itemId == medicine.data.id) is { } taken) taken.num++;
        else hero.medicine_lst.Add(new() { itemId = medicine.data.id, num = 1 });
        return true;
    }

    static bool IsExperience(MedicineAttr attr) => attr.type == HeroAttrEnum.E_Exp;

    static void ShowMedicineUsedTip(ResGoodsMedicineData medicine, uint count)
    {
        if (medicine.data.id == UnWeakDebuffId) MessageTipSys.ShowMessage(News.SoupHelped);
        else MessageTipSys.ShowMessage(News.Used, GameUtil.GetItemName(medicine.data.id) + (count > 1 ? $"x{count}" : ""));
    }

    /// <summary>Each medicine stands once in a hero's list, with how many he took.</summary>
    void InitMedicineCount()
    {
        foreach (HeroOneCS hero in heroDataCS.heros)
            hero.medicine_lst =
            [
                .. hero.medicine_lst.GroupBy(one => one.itemId)
                    .Select(same => new AttrMedicineCs { itemId = same.Key, num = (uint)same.Sum(one => one.num) }),
            ];
    }
}
