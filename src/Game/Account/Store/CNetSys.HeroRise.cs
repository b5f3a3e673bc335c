namespace Qelmarch.Game.Account;

// Seven steps of tempering, each fed, paid and left to luck, then a breakthrough that lifts the caps.
public sealed partial class CNetSys
{
    const int Breakthrough = 8;

    public HeroRiseOneCS? GetHeroRiseOne(uint heroId) => GetHero(heroId)?.rise;

    /// <summary>What has been fed, by its worth.</summary>
    public void SetHeroRise_Eatnum(uint heroId, int worth)
    {
        if (GetHeroRiseOne(heroId) is not { } rise) return;
        rise.eat_num = (int)Math.Clamp((long)rise.eat_num + worth, 0, int.MaxValue);
        LocalSave(SaveRequestId.E_HeroDataCS);
    }

    /// <summary>Puts materials into the vat: all of them, or none. What is too much stays for the next step.</summary>
    public bool FeedHeroRise(uint heroId, IReadOnlyCollection<KeyPairVal> materials)
    {
        if (GetHeroRiseOne(heroId) == null) return false;
        if (!ReduceItems(materials)) return Refuse(ShortOf.Item);
        SetHeroRise_Eatnum(heroId, (int)materials.Sum(material => (GetItemData(material.id)?.data.rise_num ?? 0) * (long)material.itemNum));
        AudioManager.Instance.PlaySound(Sounds.Medicine);
        TellHero(GetHero(heroId));
        return true;
    }

    /// <summary>The next step of tempering. Extra true qi makes it likelier; a failure costs as much. True: it was tried.</summary>
    public bool SetHeroRise_LevelUp(uint heroId, int invest)
    {
        if (GetHero(heroId) is not { } hero) return Refuse("侠客没找到!");
        HeroRiseOneCS rise = hero.rise;
        if (RiseRow(rise.level + 1) is not { data.rise_mat_max: > 0 } row) return Refuse("淬体到头了，该突破了。");
        if (rise.eat_num < row.data.rise_mat_max) return Refuse("淬炼的材料数量不足!");
        if (!PayRise(hero, row, invest)) return false;

        if (row.data.gas_2_okrate * invest + row.data.up_okrate >= Chance.Whole(0, 100))
        {
            rise.level++;
            rise.eat_num -= (int)row.data.rise_mat_max;
            AudioManager.Instance.PlaySound(Sounds.HeroUp);
            MessageTipSys.ShowMessage("侠客淬体成功!");
        }
        else
        {
            AudioManager.Instance.PlaySound(Sounds.Failed);
            MessageTipSys.ShowMessage("成功率不足，失败!");
        }
        HeroChanged();
        return true;
    }

    /// <summary>The last step, which always succeeds.</summary>
    public bool SetHeroRise_Rise(uint heroId, int invest)
    {
        if (GetHero(heroId) is not { } hero) return false;
        if (hero.rise.level != Breakthrough - 1 || RiseRow(Breakthrough) is not { } row) return Refuse("未达到先天境界!");
        if (!PayRise(hero, row, invest)) return false;
        hero.rise.level = Breakthrough;
        hero.rise.is_rise = true;
        AudioManager.Instance.PlaySound(Sounds.HeroUp);
        HeroChanged();
        return true;
    }

    /// <summary>Takes everything that a step costs, or nothing.</summary>
    bool PayRise(HeroOneCS hero, TabHeroRiseData row, int invest)
    {
        List<KeyPairVal> materials = [.. row.up_mats.Select(mat => new KeyPairVal(mat.id, (uint)mat.count))];
        if (!HasItems(materials)) return Refuse("材料不足，失败!");
        long cost = row.data.up_gas_need + (long)Math.Max(invest, 0);
        if (hero.gong_exp < cost) return Refuse("角色的真气值不足!");
        ReduceItems(materials);
        return Pay(hero, (int)cost);   // what is left may still be enough for his vision
    }

    static TabHeroRiseData? RiseRow(int step) => TableResMgr.GetRecordById<TabHeroRiseData>(step);
}
